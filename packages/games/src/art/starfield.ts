import { circle, sparkle } from "@quillfield/design-system/geometry";

export const STARFIELD_SIZE = { width: 520, height: 470 };

/** Steps that spread points evenly without letting them fall into rows. */
const [STEP_X, STEP_Y] = [0.7548777, 0.5698403];
const stars = Array.from({ length: 52 }, (_, index) => {
  const x = 8 + Math.round(((index * STEP_X) % 1) * 504);
  const y = 8 + Math.round(((index * STEP_Y) % 1) * 454);
  return index % 13 === 5 ? sparkle(x, y, 5) : circle(x, y, [0.8, 1.4, 1, 1.8][index % 4] ?? 1);
});

const { width, height } = STARFIELD_SIZE;

/** A tile that repeats without a seam, for a mask: the page gives the stars their colour. */
export const starfield = (half: 0 | 1): string => {
  const shown = stars.filter((_, index) => index % 2 === half).join("");
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}"><path d="${shown}"/></svg>`;
  return `url("data:image/svg+xml,${encodeURIComponent(svg)}")`;
};
