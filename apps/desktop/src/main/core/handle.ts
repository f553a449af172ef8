import type { CallChannel } from "@quillfield/validators/ipc";
import { type IpcMainInvokeEvent, ipcMain } from "electron";
import type { z } from "zod";
import { ownPages } from "./own-pages";

type Work<Input, Answer> = (input: Input, event: IpcMainInvokeEvent) => Answer | Promise<Answer>;

/** Only the app's own pages may call: a game's frame or a web page gets an error, never an answer. */
export function assertOwnedFrame(event: Pick<IpcMainInvokeEvent, "senderFrame">): void {
  const url = event.senderFrame?.url ?? "";
  if (!ownPages.owns(url)) throw new Error(`[ipc] forbidden sender frame: ${url}`);
}

/**
 * Answers a call of the app's pages. A payload that fails `input` gets `empty`, without any work;
 * a failure of the work itself is logged and rejects the call.
 */
export function handle<Payload, Answer, Schema extends z.ZodType>(
  channel: CallChannel<Payload, Answer>,
  options: { input: Schema; empty: NoInfer<Answer> },
  work: Work<z.output<Schema>, NoInfer<Answer>>,
): void {
  answerCalls(channel, (payload, event) => {
    const input = options.input.safeParse(payload);
    return input.success ? work(input.data, event) : options.empty;
  });
}

/** Answers a call that carries no payload. */
export function handleRequest<Answer>(
  channel: CallChannel<undefined, Answer>,
  work: (event: IpcMainInvokeEvent) => Answer | Promise<Answer>,
): void {
  answerCalls(channel, (_payload, event) => work(event));
}

function answerCalls(channel: string, answer: Work<unknown, unknown>): void {
  ipcMain.handle(channel, async (event, payload: unknown) => {
    assertOwnedFrame(event);
    try {
      return await answer(payload, event);
    } catch (error) {
      console.error(`[ipc] ${channel} failed`, error);
      throw error;
    }
  });
}
