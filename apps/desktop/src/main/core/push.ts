import type { PushChannel } from "@quillfield/validators/ipc";
import { BrowserWindow } from "electron";

/** A signal carries nothing. */
type Carried<Payload> = [Payload] extends [undefined] ? [] : [payload: Payload];

/** Sends a push to one window's page, if it is still there. */
export function push<Payload>(
  window: BrowserWindow,
  channel: PushChannel<Payload>,
  ...payload: Carried<Payload>
): void {
  if (window.isDestroyed() || window.webContents.isDestroyed()) return;
  window.webContents.send(channel, ...payload);
}

/** Sends a push to the page of every window. */
export function broadcast<Payload>(
  channel: PushChannel<Payload>,
  ...payload: Carried<Payload>
): void {
  for (const window of BrowserWindow.getAllWindows()) push(window, channel, ...payload);
}
