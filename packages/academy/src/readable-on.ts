import { HEAT_HEX } from "@quillfield/design-system";

const HEX_COLOR = /^#[0-9a-f]{6}$/i;

/** The relative luminance of the accessibility guidelines, of a colour written as "#RRGGBB". */
function luminance(hex: string): number {
  const [red, green, blue] = [1, 3, 5].map((at) => {
    const channel = Number.parseInt(hex.slice(at, at + 2), 16) / 255;
    return channel <= 0.03928 ? channel / 12.92 : ((channel + 0.055) / 1.055) ** 2.4;
  }) as [number, number, number];
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}

function contrast(one: string, other: string): number {
  const [lighter, darker] = [luminance(one), luminance(other)].sort((a, b) => b - a) as [
    number,
    number,
  ];
  return (lighter + 0.05) / (darker + 0.05);
}

/** Ink or white, whichever reads better on a solid fill. */
export function readableOn(fill: string): string {
  if (!HEX_COLOR.test(fill)) return HEAT_HEX.ink;
  return contrast(fill, HEAT_HEX.ink) >= contrast(fill, "#FFFFFF") ? HEAT_HEX.ink : "#FFFFFF";
}
