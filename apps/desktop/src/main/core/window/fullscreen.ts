/*
 * Waits for a window to enter or leave fullscreen, ended by its event or by a timer, whichever
 * comes first.
 */
import type { BrowserWindow } from "electron";

const FULLSCREEN_TRANSITION_TIMEOUT_MS = 2_000;

type FullscreenWindow = Pick<BrowserWindow, "isDestroyed" | "isFullScreen" | "on" | "off">;

/** Answers the window's state once it has reported the wanted one, or when time is up. */
export function awaitFullscreenTransition(
  window: FullscreenWindow,
  wanted: boolean,
  timeoutMs = FULLSCREEN_TRANSITION_TIMEOUT_MS,
): Promise<boolean> {
  if (window.isFullScreen() === wanted) return Promise.resolve(wanted);

  return new Promise((resolve) => {
    const settle = () => {
      clearTimeout(timer);
      // An Electron window throws when used after its destruction, so this check comes before the
      // window is asked or its listener removed.
      if (window.isDestroyed()) return resolve(false);
      if (wanted) window.off("enter-full-screen", settle);
      else window.off("leave-full-screen", settle);
      resolve(window.isFullScreen());
    };
    const timer = setTimeout(settle, timeoutMs);
    if (wanted) window.on("enter-full-screen", settle);
    else window.on("leave-full-screen", settle);
  });
}
