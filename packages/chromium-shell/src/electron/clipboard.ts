import type Electron from "electron";
import { BrowserWindow } from "./browser-window";

export const clipboard = {
  async writeText(text) {
    // Any window will do, but a hidden one may not be allowed to.
    const window = BrowserWindow.getFocusedWindow() ?? BrowserWindow.getAllWindows()[0];
    await window?.webContents.copyText(text);
  },
} satisfies Pick<Electron.Clipboard, "writeText">;
