/*
 * Keeps at most one debug window and holds it in a reference that other code reads through a
 * getter. A second call restores and focuses the open window instead of making another.
 */
import { BrowserWindow } from "electron";
import { ENV_NAME } from "../../shared/environment";
import { hardenWindow, loadRenderer, secureWebPreferences } from "../core/window/harden-window";
import { getMainWindow } from "../core/window/main-window";

let debugWindow: BrowserWindow | null = null;

export const getDebugWindow = (): BrowserWindow | null => debugWindow;

/** Opens the developers' window, or focuses the one that is open. */
export function openDebugWindow(): void {
  if (debugWindow && !debugWindow.isDestroyed()) {
    if (debugWindow.isMinimized()) debugWindow.restore();
    debugWindow.focus();
    return;
  }

  const window = new BrowserWindow({
    title: `Quillfield — Debug (${ENV_NAME.toUpperCase()})`,
    width: 1100,
    height: 750,
    minWidth: 720,
    minHeight: 480,
    show: false,
    autoHideMenuBar: true,
    webPreferences: secureWebPreferences(),
  });
  hardenWindow(window);

  const mainWindow = getMainWindow();
  // Ties this window's life to the main one's; without a main window nothing is tied.
  const closeWithIt = () => {
    if (!window.isDestroyed()) window.close();
  };
  mainWindow?.once("closed", closeWithIt);
  window.once("ready-to-show", () => window.show());
  // Taking the listener off again keeps closed debug windows from piling up on the main window.
  // The reference is cleared only while it is still this window's, so that a late event can't drop
  // a newer one.
  window.on("closed", () => {
    mainWindow?.off("closed", closeWithIt);
    if (debugWindow === window) debugWindow = null;
  });

  debugWindow = window;
  loadRenderer(window, "debug");
}
