// The parts of an animation document that the app's animations are made of. Angles are in degrees,
// scales and opacities in percent.

type Value = number | readonly number[];

export interface Animated {
  a: 0 | 1;
  k: unknown;
}

// Nothing is used twice in a document: the player writes into it.
const copy = (value: Value) => (typeof value === "number" ? value : [...value]);

export const still = (value: Value): Animated => ({ a: 0, k: copy(value) });

/** Goes from value to value, slowing down at each. */
export const moving = (...keys: readonly (readonly [frame: number, value: Value])[]): Animated => ({
  a: 1,
  k: keys.map(([frame, value]) => ({
    t: frame,
    s: [value].flat(),
    i: { x: [0.5], y: [1] },
    o: { x: [0.5], y: [0] },
  })),
});

/** Goes on at one pace. */
export const gliding = (
  ...keys: readonly (readonly [frame: number, value: Value])[]
): Animated => ({
  a: 1,
  k: keys.map(([frame, value]) => ({
    t: frame,
    s: [value].flat(),
    i: { x: [1], y: [1] },
    o: { x: [0], y: [0] },
  })),
});

export type Point = readonly [x: number, y: number];

const color = (hex: string): Animated =>
  still([1, 3, 5].map((at) => Number.parseInt(hex.slice(at, at + 2), 16) / 255).concat(1));

export const ellipse = (center: Point, width: number, height = width) => ({
  ty: "el",
  p: still(center),
  s: still([width, height]),
});

export const box = (center: Point, width: number, height: number, radius: number) => ({
  ty: "rc",
  p: still(center),
  s: still([width, height]),
  r: still(radius),
});

export const line = (...points: readonly Point[]) => {
  const corners = () => points.map(() => [0, 0]);
  return {
    ty: "sh",
    ks: { a: 0, k: { v: points.map(copy), i: corners(), o: corners(), c: false } },
  };
};

export const fill = (hex: string, opacity = 100) => ({
  ty: "fl",
  c: color(hex),
  o: still(opacity),
});

export const stroke = (hex: string, width: number) => ({
  ty: "st",
  c: color(hex),
  o: still(100),
  w: still(width),
  lc: 2,
  lj: 2,
});

/** Shows only a part of the lines beside it, from one percentage of their length to another. */
export const trim = (start: Animated, end: Animated) => ({
  ty: "tm",
  s: start,
  e: end,
  o: still(0),
  m: 1,
});

interface Transform {
  position?: Animated;
  /** The point that the position moves, and that it turns and grows about. */
  anchor?: Point;
  scale?: Animated;
  rotation?: Animated;
}

const transform = (
  { position, anchor = [0, 0], scale = still([100, 100]), rotation = still(0) }: Transform,
  opacity = 100,
) => ({
  p: position ?? still(anchor),
  a: still(anchor),
  s: scale,
  r: rotation,
  o: still(opacity),
});

/** Shapes that share their paint, which comes last. */
export const group = (shapes: readonly object[], change: Transform = {}) => ({
  ty: "gr",
  it: [...shapes, { ty: "tr", ...transform(change), sk: still(0), sa: still(0) }],
});

interface LayerOptions extends Transform {
  length: number;
  opacity?: number;
}

const layer = ({ length, opacity, ...change }: LayerOptions) => ({
  ip: 0,
  op: length,
  st: 0,
  sr: 1,
  bm: 0,
  ddd: 0,
  ks: transform(change, opacity),
});

/** The first group lies on top. */
export const shapeLayer = (shapes: readonly object[], options: LayerOptions) => ({
  ty: 4,
  ...layer(options),
  shapes,
});

/** Plays one of the document's assets. */
export const assetLayer = (refId: string, size: number, options: LayerOptions) => ({
  ty: 0,
  refId,
  w: size,
  h: size,
  ...layer(options),
});
