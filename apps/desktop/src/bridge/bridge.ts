import { setupRenderer } from "@better-auth/electron/preload";
import { createApi } from "@quillfield/validators/ipc";
import { contextBridge, type IpcRendererEvent, ipcRenderer } from "electron";
import { readPlatformFacts } from "./platform-facts";

// Straight from the build, which the main process has checked: the checks would be loaded here with
// every page, before its first line.
declare const __QF_ENV_NAME__: string;

const api = createApi({
  invoke: (channel, ...payload) => ipcRenderer.invoke(channel, ...payload),
  subscribe(channel, listener) {
    const receive = (_event: IpcRendererEvent, payload: unknown) => listener(payload);
    ipcRenderer.on(channel, receive);
    return () => {
      // Without an answer: `off` answers the renderer's whole messenger, which no page may have.
      ipcRenderer.off(channel, receive);
    };
  },
  platform: readPlatformFacts(process),
  debugTools: __QF_ENV_NAME__ !== "production",
});

if (process.contextIsolated) {
  setupRenderer({ channelPrefix: "auth" });
  contextBridge.exposeInMainWorld("api", api);
} else {
  console.error("[bridge] context isolation must be on; the bridges were not exposed");
}
