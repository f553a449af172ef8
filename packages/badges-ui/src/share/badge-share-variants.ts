import type { BadgeId } from "@quillfield/badges";

export interface BadgeShareVariant {
  key: "wide" | "square";
  width: number;
  height: number;
}

export const BADGE_SHARE_VARIANTS: readonly BadgeShareVariant[] = [
  { key: "wide", width: 1200, height: 630 },
  { key: "square", width: 1080, height: 1080 },
];

/** The main process saves a download of this name without asking. */
export const badgeShareFilename = (badgeId: BadgeId, { width, height }: BadgeShareVariant) =>
  `quillfield-badge-${badgeId.replaceAll("_", "-")}-${width}x${height}.png`;
