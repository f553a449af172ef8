type Point = readonly [x: number, y: number];

const GOLD = "#ECBB22";
const SHADE = "#D39C14";
const LIGHT = "#F9DF80";
const FOOT = "#A9770E";

const FRAMES = 71;
const CENTRE = 250;

const still = (k: unknown) => ({ a: 0, k });

/** A value that moves through these keys, slowly at both ends of each step. */
const moving = (...keys: readonly [frame: number, value: readonly number[]][]) => ({
  a: 1,
  k: keys.map(([t, s]) => ({ t, s, i: { x: [0.5], y: [1] }, o: { x: [0.5], y: [0] } })),
});

const channels = (hex: string) =>
  [1, 3, 5].map((at) => Number.parseInt(hex.slice(at, at + 2), 16) / 255);
const fill = (hex: string, opacity = 100) => ({
  ty: "fl",
  c: still([...channels(hex), 1]),
  o: still(opacity),
});

const AT_REST = {
  o: still(100),
  r: still(0),
  p: still([0, 0, 0]),
  a: still([0, 0, 0]),
  s: still([100, 100, 100]),
};

const group = (items: object[], transform: object = {}) => ({
  ty: "gr",
  it: [...items, { ty: "tr", ...AT_REST, ...transform }],
});

const box = (middle: Point, size: Point, radius: number, color: string) =>
  group([{ ty: "rc", p: still(middle), s: still(size), r: still(radius) }, fill(color)]);

const handle = (middle: Point, color: string) =>
  group([
    { ty: "el", p: still(middle), s: still([112, 124]) },
    { ty: "st", c: still([...channels(color), 1]), o: still(100), w: still(24), lc: 2, lj: 2 },
  ]);

/** Straight below the rim, then round down to the stem. */
const BOWL = {
  c: true,
  v: [
    [150, 96],
    [350, 96],
    [350, 170],
    [CENTRE, 306],
    [150, 170],
  ],
  i: [
    [0, 0],
    [0, 0],
    [0, 0],
    [58, 0],
    [0, 78],
  ],
  o: [
    [0, 0],
    [0, 0],
    [0, 78],
    [-58, 0],
    [0, 0],
  ],
};

const layer = (name: string, shapes: object[], transform: object = {}, more: object = {}) => ({
  ty: 4,
  nm: name,
  ip: 0,
  op: FRAMES,
  st: 0,
  ks: { ...AT_REST, ...transform },
  shapes,
  ...more,
});

const star = (points: number, outer: number, inner: number, color: string) =>
  group([
    {
      ty: "sr",
      sy: 1,
      d: 1,
      p: still([0, 0]),
      r: still(0),
      pt: still(points),
      or: still(outer),
      ir: still(inner),
      os: still(0),
      is: still(0),
    },
    fill(color),
  ]);

const sparkle = (at: Point, size: number, from: number) =>
  layer("Sparkle", [star(4, size, size / 4, LIGHT)], {
    p: still([...at, 0]),
    s: moving([from, [0, 0, 100]], [from + 9, [100, 100, 100]], [from + 20, [0, 0, 100]]),
  });

const gleam = group(
  [{ ty: "rc", p: still([0, 0]), s: still([46, 420]), r: still(0) }, fill("#FFFFFF", 50)],
  { p: moving([14, [40, 200]], [44, [460, 200]]), r: still(20) },
);

/** Its sides and the light that passes over it all end at its outline. */
const bowl = layer(
  "Bowl",
  [gleam, box([300, 200], [100, 240], 0, SHADE), box([CENTRE, 200], [200, 240], 0, GOLD)],
  {},
  {
    hasMask: true,
    masksProperties: [{ mode: "a", inv: false, pt: still(BOWL), o: still(100), x: still(0) }],
  },
);

const base = layer("Base", [
  box([CENTRE, 314], [92, 24], 12, LIGHT),
  box([CENTRE, 346], [40, 70], 0, SHADE),
  box([CENTRE, 388], [140, 36], 12, GOLD),
  box([CENTRE, 426], [204, 52], 14, FOOT),
  handle([150, 168], GOLD),
  handle([350, 168], SHADE),
]);

/** A cup over which a light passes, as an animation document. It ends as it began, at rest. */
export const trophy = {
  v: "5.8.1",
  nm: "Trophy",
  fr: 30,
  ip: 0,
  op: FRAMES,
  w: 500,
  h: 500,
  ddd: 0,
  assets: [],
  layers: [
    sparkle([392, 66], 42, 36),
    sparkle([96, 262], 30, 46),
    layer("Star", [star(5, 46, 21, LIGHT)], { p: still([CENTRE, 190, 0]) }),
    layer("Rim", [box([CENTRE, 96], [232, 34], 17, LIGHT)]),
    bowl,
    base,
  ],
};
