/*
 * Names the colours, fonts and page measures that the report's drawings share. Heat colours come
 * from the design system, while the other greys and the yellow are fixed here.
 */
import { HEAT_HEX } from "@quillfield/design-system";
import type { HeatBucket } from "../keyboard/heat-bucket";

export const PALETTE = {
  yellow: "#EAB308",
  ink: "#1A1A1E",
  grey: "#8A8A92",
  mutedText: "#6B6B72",
  ruleGrey: "#E2E2E6",
  heatChromeBg: HEAT_HEX.chrome,
  heatChromeText: HEAT_HEX.inkSoft,
} as const;

export const FONT = { sans: "SourceSans3", mono: "CutiveMono" } as const;

export const SIDE_MARGIN = 48;
/** US Letter less its margins; A4 prints it whole as well. */
export const CONTENT_WIDTH = 612 - 2 * SIDE_MARGIN;

export const fillForBucket = (bucket: HeatBucket): string => HEAT_HEX[bucket];

/**
 * An empty bucket gets the softer ink, every other one the full ink.
 */
export const textForBucket = (bucket: HeatBucket): string =>
  bucket === "none" ? HEAT_HEX.inkSoft : HEAT_HEX.ink;
