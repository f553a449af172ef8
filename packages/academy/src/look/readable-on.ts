import { HEAT_HEX } from "@quillfield/design-system/data-colors";

const WHITE = "#FFFFFF";

/** From 0 for black to 1 for white; the colour is "#" and six hexadecimal digits. */
export function luminance(color: string): number {
  const [red = 0, green = 0, blue = 0] = [1, 3, 5].map((start) => {
    const channel = Number.parseInt(color.slice(start, start + 2), 16) / 255;
    return channel <= 0.03928 ? channel / 12.92 : ((channel + 0.055) / 1.055) ** 2.4;
  });
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}

/** The contrast ratio of the accessibility guidelines, from 1 to 21. */
export function contrast(one: string, other: string): number {
  const [a, b] = [luminance(one), luminance(other)];
  return (Math.max(a, b) + 0.05) / (Math.min(a, b) + 0.05);
}

/** Ink or white, whichever reads better on the fill. */
export function readableOn(fill: string): string {
  if (!/^#[0-9a-f]{6}$/i.test(fill)) return HEAT_HEX.ink;
  return contrast(fill, HEAT_HEX.ink) >= contrast(fill, WHITE) ? HEAT_HEX.ink : WHITE;
}
