/*
 * Keeps one handler for each channel and runs it when answerInvoke is called. A second
 * registration throws until removeHandler has cleared the first. As answerInvoke is async, a
 * missing or throwing handler becomes a rejected promise.
 */
import type Electron from "electron";

type Handler = Parameters<Electron.IpcMain["handle"]>[1];

const handlers = new Map<string, Handler>();

export const ipcMain = {
  handle(channel, handler) {
    if (handlers.has(channel)) {
      throw new Error(`Attempted to register a second handler for '${channel}'`);
    }
    handlers.set(channel, handler);
  },
  removeHandler: (channel) => void handlers.delete(channel),
} satisfies Pick<Electron.IpcMain, "handle" | "removeHandler">;

export async function answerInvoke(
  event: Electron.IpcMainInvokeEvent,
  channel: string,
  args: unknown[],
): Promise<unknown> {
  const handler = handlers.get(channel);
  if (!handler) throw new Error(`No handler registered for '${channel}'`);
  return handler(event, ...args);
}
