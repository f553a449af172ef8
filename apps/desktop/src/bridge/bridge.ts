import { setupRenderer } from "@better-auth/electron/preload";
import { createApi } from "@quillfield/validators/ipc";
import { contextBridge, type IpcRendererEvent, ipcRenderer } from "electron";
import { DEBUG_TOOLS_ENABLED } from "../shared/environment";
import { readPlatformFacts } from "./platform-facts";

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
  debugTools: DEBUG_TOOLS_ENABLED,
});

if (process.contextIsolated) {
  setupRenderer({ channelPrefix: "auth" });
  contextBridge.exposeInMainWorld("api", api);
} else {
  console.error("[bridge] context isolation must be on; the bridges were not exposed");
}
