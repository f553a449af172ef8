import {
  type ActiveAd,
  type AdLayout,
  type AdPlacement,
  type AdSnapshot,
  assetKey,
  layoutNeedsVariant,
  resolveLayout,
} from "@quillfield/validators/ads";

export interface PlacedAd {
  ad: ActiveAd;
  layout: AdLayout;
  /** A data URL; null for text alone. */
  imageSrc: string | null;
}

/** Whether and how the day's ad shows on a surface. A missing image never hides it. */
export function selectAdFor(
  { ad, imageDataUrl }: AdSnapshot,
  placement: AdPlacement,
): PlacedAd | null {
  const layout = ad && resolveLayout(ad, placement);
  if (!ad || !layout) return null;
  const set = ad.placements.find((row) => row.placement === placement)?.creativeSet ?? 1;
  const variant = layoutNeedsVariant(layout);
  const imageSrc = variant ? (imageDataUrl[assetKey(set, variant)] ?? null) : null;
  return { ad, layout: imageSrc === null ? "text" : layout, imageSrc };
}
