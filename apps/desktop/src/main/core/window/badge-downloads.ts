import { app, type DownloadItem, type Session, shell } from "electron";
import { uniqueName } from "../unique-name";

const BADGE_IMAGE_NAME = /^quillfield-badge-[a-z0-9-]+-(?:1200x630|1080x1080)\.png$/;

// The windows share one session, and each of them asks.
const handled = new WeakSet<Session>();

/** Saves badge share images straight into the Downloads folder and shows them there. */
export function installBadgeDownloadHandler(session: Session): void {
  if (handled.has(session)) return;
  handled.add(session);

  session.on("will-download", (_event, item) => {
    if (!isBadgeImageDownload(item)) return;
    const path = badgeImageSavePath(app.getPath("downloads"), item.getFilename());
    item.setSavePath(path);
    item.once("done", (_doneEvent, state) => {
      if (state === "completed") shell.showItemInFolder(path);
    });
  });
}

export function isBadgeImageDownload(item: Pick<DownloadItem, "getURL" | "getFilename">): boolean {
  return item.getURL().startsWith("blob:") && BADGE_IMAGE_NAME.test(item.getFilename());
}

export const badgeImageSavePath = uniqueName;
