import { earnedColors, medalStyles } from "./medal-styles";
import type { BadgeTone } from "./tones";

/** The drawn medal of an earned badge as a document of its own, with its colours. */
export const buildMedalSvg = (markup: string, tone: BadgeTone): string =>
  markup.replace(
    /^<svg[^>]*>/,
    () =>
      `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 160 160" width="640" height="640"><style>${medalStyles(earnedColors(tone))}</style>`,
  );
