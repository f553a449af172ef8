/*
 * Describes the ad that is being shown and the snapshot kept of it for a day, and picks the layout
 * for a surface. An ad lists its placements, each naming a layout and a set of images, and
 * `resolveLayout` checks that choice against the images in `assets`.
 */
import { z } from "zod";
import {
  AdCreativeSet,
  AdImageMimeType,
  AdImageVariant,
  AdKind,
  AdLayout,
  AdPlacement,
  layoutNeedsVariant,
} from "./ad-vocabulary";

export const AdImageMeta = z.object({
  hash: z.string(),
  mimeType: AdImageMimeType,
  width: z.int().positive(),
  height: z.int().positive(),
  sizeBytes: z.int().min(0),
});
export type AdImageMeta = z.infer<typeof AdImageMeta>;

/**
 * Object keys are text, hence "1" and "2" for the numeric sets. Sets and variants may each be
 * missing, but a key "3" is refused.
 */
export const AdAssetsBySet = z.partialRecord(
  z.enum(["1", "2"]),
  z.partialRecord(AdImageVariant, AdImageMeta),
);
export type AdAssetsBySet = z.infer<typeof AdAssetsBySet>;

export const AdPlacementRow = z.object({
  placement: AdPlacement,
  layout: AdLayout,
  creativeSet: AdCreativeSet,
});
export type AdPlacementRow = z.infer<typeof AdPlacementRow>;

export const ActiveAd = z.object({
  id: z.string(),
  kind: AdKind,
  badgeLabel: z.string().nullable(),
  title: z.string(),
  subtitle: z.string().nullable(),
  message: z.string(),
  ctaLabel: z.string(),
  ctaUrl: z.string(),
  placements: z.array(AdPlacementRow),
  assets: AdAssetsBySet,
});
export type ActiveAd = z.infer<typeof ActiveAd>;

export const ActiveAdResponse = z.object({ ad: ActiveAd.nullable() });
export type ActiveAdResponse = z.infer<typeof ActiveAdResponse>;

/** The ad of one UTC day, its images turned into data URLs under their `assetKey`. */
export const AdSnapshot = z.object({
  ad: ActiveAd.nullable(),
  imageDataUrl: z.record(z.string(), z.string()),
  fetchedDay: z.string(),
});
export type AdSnapshot = z.infer<typeof AdSnapshot>;

export const emptyAdSnapshot = (fetchedDay: string): AdSnapshot => ({
  ad: null,
  imageDataUrl: {},
  fetchedDay,
});

/**
 * `toISOString` is in UTC, so at 23:30 on 10 March in a UTC-5 zone this gives 11 March.
 */
export const todayUtc = (now: Date = new Date()): string => now.toISOString().slice(0, 10);

/** The layout to show on a surface: null when the ad doesn't run there, text without its image. */
export function resolveLayout(ad: ActiveAd, placement: AdPlacement): AdLayout | null {
  const row = ad.placements.find((candidate) => candidate.placement === placement);
  if (!row) return null;
  const variant = layoutNeedsVariant(row.layout);
  // With only a wide image in set 2, "image-left" needs the square one and becomes "text". A text
  // layout needs no variant and is returned as it is.
  return variant && !ad.assets[`${row.creativeSet}`]?.[variant] ? "text" : row.layout;
}
