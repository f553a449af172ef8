/*
 * Lets a page change and query the fullscreen state of its own window and put text on the
 * clipboard. The window is found by the sender of the message, so a page can't name another one.
 */
import { IPC } from "@quillfield/validators/ipc";
import { ClipboardWriteInput, SetFullscreenInput } from "@quillfield/validators/window";
import { BrowserWindow, clipboard } from "electron";
import { handle, handleRequest } from "../core/handle";
import { awaitFullscreenTransition } from "../core/window/fullscreen";

export function mountWindowIpc(): void {
  handle(
    IPC.windowSetFullscreen,
    { input: SetFullscreenInput, empty: false },
    ({ fullscreen }, { sender }) => {
      const window = BrowserWindow.fromWebContents(sender);
      // The sender may belong to no window, or to one destroyed in the meantime.
      if (!window || window.isDestroyed()) return false;
      // Listening comes first: a shell may report the change before the call returns.
      const settled = awaitFullscreenTransition(window, fullscreen);
      if (window.isFullScreen() !== fullscreen) window.setFullScreen(fullscreen);
      return settled;
    },
  );

  handleRequest(IPC.windowIsFullscreen, ({ sender }) => {
    const window = BrowserWindow.fromWebContents(sender);
    return window !== null && !window.isDestroyed() && window.isFullScreen();
  });

  // Text that doesn't fit ClipboardWriteInput never reaches this function, and the page gets
  // false.
  handle(IPC.clipboardWriteText, { input: ClipboardWriteInput, empty: false }, ({ text }) => {
    clipboard.writeText(text);
    return true;
  });
}
