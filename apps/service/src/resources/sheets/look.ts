/*
 * Holds the fonts, greys and finger colours that the sheets share, and mixes paler shades of them.
 */
import { signal } from "@quillfield/design-system/data-colors";

/**
 * The names under which `render-pdf.ts` registers the font files.
 */
export const FONT = { display: "Bricolage", sans: "Hanken", mono: "Plex" } as const;

export const INK = "#1A1A1E";
export const SOFT = "#5C5C66";
export const RULE = "#D9D9DE";
export const WASH = "#F4F4F6";
export const ACCENT = "#EAB308";

/** The colour mixed into white paper. */
export function pale(color: string, share: number): string {
  // Needs the form `#rrggbb`. A share of 1 keeps the colour and 0 gives white; `#EAB308` at 0.3
  // has the channels 249, 232 and 181, so `#f9e8b5`. The padding keeps a channel below 16 at two
  // digits.
  const channels = [1, 3, 5].map((start) => {
    const value = Number.parseInt(color.slice(start, start + 2), 16);
    return Math.round(255 + (value - 255) * share);
  });
  return `#${channels.map((value) => value.toString(16).padStart(2, "0")).join("")}`;
}

/** From left to right, in the colours that they have in the app. */
export const FINGERS = {
  left_pinky: { name: "Little", color: signal.blueDark, ink: "#FFFFFF" },
  left_ring: { name: "Ring", color: signal.blue, ink: INK },
  left_middle: { name: "Middle", color: signal.cyan, ink: INK },
  left_index: { name: "Index", color: signal.teal, ink: INK },
  thumbs: { name: "Thumbs", color: signal.slate, ink: "#FFFFFF" },
  right_index: { name: "Index", color: signal.amber, ink: INK },
  right_middle: { name: "Middle", color: signal.orange, ink: INK },
  right_ring: { name: "Ring", color: signal.pink, ink: INK },
  right_pinky: { name: "Little", color: signal.purple, ink: "#FFFFFF" },
} as const;

/**
 * Follows the keys above, so a new finger there also has to be given to the records typed by it.
 */
export type Finger = keyof typeof FINGERS;
