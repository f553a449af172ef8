import { badgeShareFilename } from "./badge-share-variants";
import type { BadgeShareData } from "./draw-badge-share-image";
import { renderBadgeShareImages } from "./render-badge-share-images";

/** Between two downloads: one that follows at once can be lost. */
const PAUSE_MS = 150;
/** Long enough for the file to have been read. */
const RELEASE_AFTER_MS = 10_000;

/** Saves the badge as a wide and a square picture. Fails before the first if one can't be drawn. */
export async function downloadBadgeShareImages(data: BadgeShareData): Promise<void> {
  for (const { variant, png } of await renderBadgeShareImages(data)) {
    const url = URL.createObjectURL(png);
    const link = document.createElement("a");
    link.href = url;
    link.download = badgeShareFilename(data.badgeId, variant);
    link.click();
    setTimeout(() => URL.revokeObjectURL(url), RELEASE_AFTER_MS);
    await new Promise((resolve) => setTimeout(resolve, PAUSE_MS));
  }
}
