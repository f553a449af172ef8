/*
 * Owns the single main window: the others get it through the module's reference, which is set at
 * creation and cleared on close. A new window is hardened and given its listeners before its page
 * loads, and stays hidden until the page is ready to show.
 */
import { IPC } from "@quillfield/validators/ipc";
import { BrowserWindow, screen } from "electron";
import { ENV_NAME } from "../../../shared/environment";
import { push } from "../push";
import { hardenWindow, loadRenderer, secureWebPreferences } from "./harden-window";

const OPENING_SIZE = { width: 1570, height: 1000 };

let mainWindowRef: BrowserWindow | null = null;

export function getMainWindow(): BrowserWindow | null {
  return mainWindowRef;
}

/** Brings the main window to the front and answers it, if there is one. */
export function showMainWindow(): BrowserWindow | null {
  if (!mainWindowRef || mainWindowRef.isDestroyed()) return null;
  if (mainWindowRef.isMinimized()) mainWindowRef.restore();
  mainWindowRef.show();
  mainWindowRef.focus();
  return mainWindowRef;
}

/** Opens the main window, or focuses the one that is open. */
export function createMainWindow(): BrowserWindow {
  if (mainWindowRef && !mainWindowRef.isDestroyed()) {
    mainWindowRef.focus();
    return mainWindowRef;
  }

  // Many laptop screens are smaller than the opening size.
  const room = screen.getPrimaryDisplay().workAreaSize;
  // On a work area of 1280 by 760 the window opens at that size, which is also its minimum; a
  // larger screen gives 1570 by 1000.
  const width = Math.min(OPENING_SIZE.width, room.width);
  const height = Math.min(OPENING_SIZE.height, room.height);
  const window = new BrowserWindow({
    title: windowTitle(),
    width,
    height,
    minWidth: width,
    minHeight: height,
    show: false,
    autoHideMenuBar: true,
    webPreferences: secureWebPreferences(),
  });
  // Must come before loadRenderer, so that no page runs without the limits.
  hardenWindow(window);

  const reportFullscreen = () => {
    push(window, IPC.windowOnFullscreenChange, { fullscreen: window.isFullScreen() });
  };
  window.on("enter-full-screen", reportFullscreen);
  window.on("leave-full-screen", reportFullscreen);
  window.once("ready-to-show", () => window.show());
  window.on("closed", () => {
    // A newer window may already have taken the place of a destroyed one; its reference must stay.
    if (mainWindowRef === window) mainWindowRef = null;
  });

  mainWindowRef = window;
  loadRenderer(window);
  return window;
}

function windowTitle(): string {
  return ENV_NAME === "production" ? "Quillfield" : `Quillfield — ${ENV_NAME.toUpperCase()}`;
}
