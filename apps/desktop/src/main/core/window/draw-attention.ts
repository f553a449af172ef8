import type { BrowserWindow } from "electron";

const flashing = new WeakSet<BrowserWindow>();

/** Flashes a window in the background until it has the focus. */
export function drawAttention(window: BrowserWindow | null): void {
  if (!window || window.isDestroyed() || window.isFocused()) return;
  if (!flashing.has(window)) {
    flashing.add(window);
    window.once("focus", () => {
      flashing.delete(window);
      window.flashFrame(false);
    });
  }
  window.flashFrame(true);
}
