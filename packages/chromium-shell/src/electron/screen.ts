/*
 * Keeps a copy of the primary display so that screen can answer without waiting. readDisplays must
 * have filled it first, or getPrimaryDisplay throws; the copy changes only when readDisplays runs
 * again.
 */
import type Electron from "electron";
import type { BrowserPage } from "../chromium/browser";

type Display = Pick<
  Electron.Display,
  "bounds" | "id" | "scaleFactor" | "size" | "workArea" | "workAreaSize"
>;

let primary: Display | null = null;

/** Asks the browser for the displays; `screen` answers from it afterwards. */
export async function readDisplays({ session }: BrowserPage): Promise<void> {
  const { screenInfos } = await session.send("Emulation.getScreenInfos");
  // Without a display marked as primary the first one serves; an empty list leaves the earlier
  // copy as it was.
  const info = screenInfos.find(({ isPrimary }) => isPrimary) ?? screenInfos[0];
  if (!info) return;
  const size = { width: info.width, height: info.height };
  const workAreaSize = { width: info.availWidth, height: info.availHeight };
  primary = {
    id: Number(info.id),
    scaleFactor: info.devicePixelRatio,
    size,
    bounds: { x: info.left, y: info.top, ...size },
    workAreaSize,
    workArea: { x: info.availLeft, y: info.availTop, ...workAreaSize },
  };
}

export const screen = {
  getPrimaryDisplay(): Display {
    if (!primary) throw new Error("The screen can't be read before the app is ready");
    return primary;
  },
};
