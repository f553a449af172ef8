/**
 * Reads colours written as oklch or hex, converts them to linear sRGB, blends them and measures
 * how far two of them stand apart. The linear triple, with channels from 0 to 1, is the common
 * form: both readers lead to it, and blending and contrast take it. The way back to oklch lets a
 * caller change lightness alone and convert again. The functions are pure and share no state.
 */
type LinearRgb = [red: number, green: number, blue: number];
export interface Oklch {
  l: number;
  c: number;
  h: number;
}

const clip = (channel: number) => Math.min(1, Math.max(0, channel));

/**
 * Text of another form gives fewer than three parts and throws with that text in the message, so a
 * caller can pass a placeholder that names the missing token.
 */
export function parseOklch(color: string): Oklch {
  const [l, c, h] = (color.match(/^oklch\(([^)]*)\)$/)?.[1] ?? "").split(" ").map(Number);
  if (l === undefined || c === undefined || h === undefined) throw new Error(`not oklch: ${color}`);
  return { l, c, h };
}

/** Colours outside sRGB are clipped by channel, as the browser does. */
export function oklchToLinear({ l, c, h }: Oklch): LinearRgb {
  const a = c * Math.cos((h * Math.PI) / 180);
  const b = c * Math.sin((h * Math.PI) / 180);
  const long = (l + 0.3963377774 * a + 0.2158037573 * b) ** 3;
  const medium = (l - 0.1055613458 * a - 0.0638541728 * b) ** 3;
  const short = (l - 0.0894841775 * a - 1.291485548 * b) ** 3;
  return [
    clip(4.0767416621 * long - 3.3077115913 * medium + 0.2309699292 * short),
    clip(-1.2684380046 * long + 2.6097574011 * medium - 0.3413193965 * short),
    clip(-0.0041960863 * long - 0.7034186147 * medium + 1.707614701 * short),
  ];
}

/**
 * `decode` and `encode` undo each other; both are straight near black and a power curve above it.
 */
const decode = (s: number) => (s <= 0.04045 ? s / 12.92 : ((s + 0.055) / 1.055) ** 2.4);
const encode = (s: number) => (s <= 0.0031308 ? s * 12.92 : 1.055 * s ** (1 / 2.4) - 0.055);

/**
 * The offsets skip the hash and take two digits each: in #ff8000 the middle pair is 128, which is
 * 0.502 of 255 and decodes to about 0.216.
 */
export const hexToLinear = (hex: string): LinearRgb =>
  [1, 3, 5].map((at) => decode(Number.parseInt(hex.slice(at, at + 2), 16) / 255)) as LinearRgb;

export function linearToOklch([r, g, b]: LinearRgb): Oklch {
  const long = Math.cbrt(0.4122214708 * r + 0.5363325363 * g + 0.0514459929 * b);
  const medium = Math.cbrt(0.2119034982 * r + 0.6806995451 * g + 0.1073969566 * b);
  const short = Math.cbrt(0.0883024619 * r + 0.2817188376 * g + 0.6299787005 * b);
  const a = 1.9779984951 * long - 2.428592205 * medium + 0.4505937099 * short;
  const y = 0.0259040371 * long + 0.7827717662 * medium - 0.808675766 * short;
  // The hue comes out between -180 and 180 degrees; a negative one works in `oklchToLinear`, since
  // sine and cosine repeat.
  return {
    l: 0.2104542553 * long + 0.793617785 * medium - 0.0040720468 * short,
    c: Math.hypot(a, y),
    h: (Math.atan2(y, a) * 180) / Math.PI,
  };
}

/** The colour laid over the ground at this share, as `color-mix` in sRGB does. */
export const mix = (color: LinearRgb, share: number, ground: LinearRgb): LinearRgb =>
  color.map((channel, at) =>
    decode(encode(channel) * share + encode(ground[at] as number) * (1 - share)),
  ) as LinearRgb;

const luminance = ([r, g, b]: LinearRgb) => 0.2126 * r + 0.7152 * g + 0.0722 * b;

/** The contrast ratio of the accessibility guidelines, from 1 to 21. */
export function contrast(one: LinearRgb, other: LinearRgb): number {
  // Sorting makes the order of the arguments irrelevant. Black and white give 1.05 / 0.05 = 21,
  // two equal colours give 1.
  const [darker, lighter] = [luminance(one), luminance(other)].sort((a, b) => a - b) as [
    number,
    number,
  ];
  return (lighter + 0.05) / (darker + 0.05);
}
