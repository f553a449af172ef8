/*
 * Gives the page an api whose calls go to the main process over ipcRenderer, and which hands
 * pushed values to the page's callbacks.
 */
import { contextBridge, ipcRenderer } from "electron";

contextBridge.exposeInMainWorld("api", {
  platform: { os: process.platform, version: process.getSystemVersion() },
  echo: (...values: unknown[]) => ipcRenderer.invoke("echo", ...values),
  fail: () => ipcRenderer.invoke("fail"),
  onPush(callback: (...values: unknown[]) => void) {
    // Keeps the event object from the page. The wrapper has a name because removing it takes the
    // same function.
    const listener = (_event: unknown, ...values: unknown[]) => callback(...values);
    ipcRenderer.on("push", listener);
    return () => void ipcRenderer.off("push", listener);
  },
});
