import { burst, polygon } from "@quillfield/design-system/geometry";

export const STAR = polygon(...burst(5, 30, 13));

export const BOLT = polygon([88, 44], [54, 86], [76, 86], [71, 116], [108, 72], [85, 72]);

/** Around a target, across its ring. */
export const TARGET_TICKS = "M80 47V53M80 107V113M47 80H53M107 80H113";
