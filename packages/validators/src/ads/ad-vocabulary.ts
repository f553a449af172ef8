/*
 * The fixed words for ads, and the tables that tie them together: which layouts a surface allows
 * and which image variant a layout needs. Form validation uses the first table, the choice of a
 * layout at display time the second.
 */
import { z } from "zod";

export const AdKind = z.enum(["text", "image"]);
export type AdKind = z.infer<typeof AdKind>;

export const AdPlacement = z.enum([
  "sidebar",
  "dashboard",
  "compete-detail",
  "global-view",
  "academy",
  "roadmap",
]);
export type AdPlacement = z.infer<typeof AdPlacement>;

export const AdLayout = z.enum(["text", "image-top", "image-left"]);
export type AdLayout = z.infer<typeof AdLayout>;

export const AdImageVariant = z.enum(["wide", "square"]);
export type AdImageVariant = z.infer<typeof AdImageVariant>;

/** An ad carries up to two sets of images, so one booking can differ from surface to surface. */
export const AdCreativeSet = z.union([z.literal(1), z.literal(2)]);
export type AdCreativeSet = z.infer<typeof AdCreativeSet>;

export const AdImageMimeType = z.enum(["image/png", "image/jpeg", "image/webp"]);
export type AdImageMimeType = z.infer<typeof AdImageMimeType>;

export const AD_IMAGE_MAX_BYTES = 512 * 1024;

/**
 * Leaves out "image-left", which only the dashboard allows.
 */
const narrow: readonly AdLayout[] = ["text", "image-top"];

/**
 * The `Record` type demands an entry for each placement, so a new surface doesn't compile until
 * its layouts are listed.
 */
export const LAYOUTS_BY_PLACEMENT: Readonly<Record<AdPlacement, readonly AdLayout[]>> = {
  sidebar: narrow,
  dashboard: ["text", "image-top", "image-left"],
  "compete-detail": narrow,
  "global-view": narrow,
  academy: narrow,
  roadmap: narrow,
};

export const isLayoutAllowed = (placement: AdPlacement, layout: AdLayout): boolean =>
  LAYOUTS_BY_PLACEMENT[placement].includes(layout);

/**
 * `as const` keeps the literal values, without which the lookup below wouldn't fit
 * `AdImageVariant`.
 */
const VARIANT_BY_LAYOUT = { text: null, "image-top": "wide", "image-left": "square" } as const;

export const layoutNeedsVariant = (layout: AdLayout): AdImageVariant | null =>
  VARIANT_BY_LAYOUT[layout];

/**
 * Set 2 with the square variant gives "2:square".
 */
export const assetKey = (set: AdCreativeSet, variant: AdImageVariant): string =>
  `${set}:${variant}`;
