/*
 * Loads the bridge with Electron mocked and looks at what it exposes to the page. The mocks record
 * each exposed name in one shared map, and an ordinary event emitter plays the messenger, so a
 * test can push messages as the main process would.
 */
import { EventEmitter } from "node:events";
import { type Api, IPC } from "@quillfield/validators/ipc";
import { beforeEach, expect, test, vi } from "vitest";

/**
 * Hoisted because the mock factories are moved above the imports and need the map.
 */
const exposed = vi.hoisted(() => new Map<string, unknown>());
const ipcRenderer = new EventEmitter();

vi.mock("electron", () => ({
  ipcRenderer,
  contextBridge: {
    exposeInMainWorld: (name: string, value: unknown) => void exposed.set(name, value),
  },
}));
vi.mock("@better-auth/electron/preload", () => ({
  setupRenderer: () => void exposed.set("getUser", () => {}),
}));

async function loadBridge({ contextIsolated }: { contextIsolated: boolean }) {
  Object.assign(process, { contextIsolated });
  await import("./bridge");
  return exposed.get("api") as Api;
}

beforeEach(() => {
  exposed.clear();
  // The bridge does its work while it is being imported. Without a reset, the second test would
  // get the cached module and nothing would run.
  vi.resetModules();
});

test("a listener gets the payload alone, and its end hands out nothing of the shell", async () => {
  const api = await loadBridge({ contextIsolated: true });
  const [first, second] = [vi.fn(), vi.fn()];
  const stopFirst = api.window.onFullscreenChange(first);
  api.window.onFullscreenChange(second);
  const push = (fullscreen: boolean) =>
    ipcRenderer.emit(IPC.windowOnFullscreenChange, { sender: ipcRenderer }, { fullscreen });

  push(true);
  // Ending twice does no harm, and neither call returns the emitter, which `off` itself would.
  expect([stopFirst(), stopFirst()]).toEqual([undefined, undefined]);
  push(false);
  expect(first.mock.calls).toEqual([[{ fullscreen: true }]]);
  expect(second).toHaveBeenCalledTimes(2);
});

test("a page that isn't isolated gets nothing at all", async () => {
  const log = vi.spyOn(console, "error").mockReturnValue();
  await loadBridge({ contextIsolated: false });
  // The mocked setupRenderer records a name as well, so an empty map proves that both bridges were
  // held back.
  expect([...exposed.keys()]).toEqual([]);
  expect(log).toHaveBeenCalledOnce();
});
