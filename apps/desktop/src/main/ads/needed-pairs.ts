import {
  type ActiveAd,
  type AdCreativeSet,
  type AdImageMeta,
  type AdImageVariant,
  assetKey,
  layoutNeedsVariant,
} from "@quillfield/validators/ads";

export interface ImagePair {
  set: AdCreativeSet;
  variant: AdImageVariant;
}

/** The images that the ad's placements show, each once, in the order of first need. */
export function neededPairs(ad: ActiveAd): ImagePair[] {
  const pairs = new Map<string, ImagePair>();
  for (const { layout, creativeSet: set } of ad.placements) {
    const variant = layoutNeedsVariant(layout);
    if (variant) pairs.set(assetKey(set, variant), { set, variant });
  }
  return [...pairs.values()];
}

export function assetFor(ad: ActiveAd, { set, variant }: ImagePair): AdImageMeta | undefined {
  return ad.assets[`${set}`]?.[variant];
}
