import type Electron from "electron";
import { FROM_MAIN, LINK_EVENT, type MainMessage, type PageMessage, TO_MAIN } from "./wire/names";
import { decodeValue, encodeValue } from "./wire/values";
import { createWorldLink } from "./wire/world-link";

type Listener = (event: Electron.IpcRendererEvent, ...args: unknown[]) => void;

const world = globalThis as unknown as {
  [TO_MAIN](text: string): void;
  [FROM_MAIN](text: string): void;
};
const send = (message: PageMessage) => world[TO_MAIN](encodeValue(message));

const calls = new Map<number, PromiseWithResolvers<unknown>>();
const listeners = new Map<string, Listener[]>();
let lastCall = 0;

world[FROM_MAIN] = (text) => {
  const message = decodeValue(text) as MainMessage;
  if (message.kind === "push") {
    const event = { sender: ipcRenderer, ports: [] } as unknown as Electron.IpcRendererEvent;
    for (const listener of listeners.get(message.channel) ?? []) {
      // One listener's failure must not keep the push from the others.
      try {
        listener(event, ...message.args);
      } catch (error) {
        reportError(error);
      }
    }
    return;
  }
  const call = calls.get(message.id);
  calls.delete(message.id);
  if (message.kind === "answer") call?.resolve(message.value);
  else call?.reject(new Error(message.message));
};

const removeListener = (channel: string, listener: Listener) => {
  const present = listeners.get(channel) ?? [];
  const index = present.lastIndexOf(listener);
  // A new list each time: a listener may remove itself while the old one is being walked.
  if (index >= 0) listeners.set(channel, present.toSpliced(index, 1));
  return ipcRenderer;
};

export const ipcRenderer = {
  invoke(channel: string, ...args: unknown[]) {
    const call = Promise.withResolvers<unknown>();
    const id = ++lastCall;
    send({ kind: "invoke", id, channel, args });
    calls.set(id, call);
    return call.promise;
  },
  on(channel: string, listener: Listener) {
    listeners.set(channel, [...(listeners.get(channel) ?? []), listener]);
    return ipcRenderer;
  },
  off: removeListener,
  removeListener,
} as unknown as Pick<Electron.IpcRenderer, "invoke" | "on" | "off" | "removeListener">;

const port = new EventTarget();
dispatchEvent(new MouseEvent(LINK_EVENT, { relatedTarget: port }));
const link = createWorldLink(port, { send: "to-page", receive: "to-bridge" }, () => {});

export const contextBridge = {
  exposeInMainWorld: link.expose,
} satisfies Pick<Electron.ContextBridge, "exposeInMainWorld">;

export default { ipcRenderer, contextBridge };
