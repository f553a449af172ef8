/*
 * Assembles a Lottie animation of a gold cup on a canvas of 500 by 500, 71 frames at 30 a second,
 * so about 2.4 seconds. Small helpers make coloured shapes, which are gathered into layers. Lottie
 * draws the first layer on top, so the order in the document counts: sparkles, star, rim, bowl,
 * and the base behind them all.
 */
import {
  box,
  ellipse,
  fill,
  group,
  moving,
  type Point,
  shapeLayer,
  still,
  stroke,
} from "@quillfield/design-system/animation-parts";

const GOLD = "#ECBB22";
const SHADE = "#D39C14";
const LIGHT = "#F9DF80";
const FOOT = "#A9770E";

/**
 * Ends the document and its layers alike, so motion has to be over by then.
 */
const FRAMES = 71;
const CENTRE = 250;

const block = (middle: Point, [width, height]: Point, radius: number, color: string) =>
  group([box(middle, width, height, radius), fill(color)]);

/**
 * An outline without a fill, so the hole stays open. The inner half lies behind the bowl, whose
 * layer comes before the base.
 */
const handle = (middle: Point, color: string) =>
  group([ellipse(middle, 112, 124), stroke(color, 24)]);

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

/**
 * Centred on the origin of its layer, so the layer's position places it.
 */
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

/**
 * Grows to full size in 9 frames and is gone 11 later. The one that starts at 46 ends at 66,
 * before the last frame.
 */
const sparkle = (at: Point, size: number, from: number) =>
  shapeLayer([star(4, size, size / 4, LIGHT)], {
    length: FRAMES,
    position: still(at),
    scale: moving([from, [0, 0]], [from + 9, [100, 100]], [from + 20, [0, 0]]),
  });

/**
 * Crosses from x 40 to 460 between frames 14 and 44. Both ends lie clear of the bowl, which spans
 * 150 to 350, so the mask hides the bar before and after.
 */
const gleam = group([box([0, 0], 46, 420, 0), fill("#FFFFFF", 50)], {
  position: moving([14, [40, 200]], [44, [460, 200]]),
  rotation: still(20),
});

/** Its sides and the light that passes over it all end at its outline. */
const bowl = {
  ...shapeLayer(
    [gleam, block([300, 200], [100, 240], 0, SHADE), block([CENTRE, 200], [200, 240], 0, GOLD)],
    { length: FRAMES },
  ),
  hasMask: true,
  masksProperties: [{ mode: "a", inv: false, pt: { a: 0, k: BOWL }, o: still(100), x: still(0) }],
};

/**
 * The collar, from y 302 to 326, covers the joint between the bowl's lowest point at 306 and the
 * top of the stem at 311.
 */
const base = shapeLayer(
  [
    block([CENTRE, 314], [92, 24], 12, LIGHT),
    block([CENTRE, 346], [40, 70], 0, SHADE),
    block([CENTRE, 388], [140, 36], 12, GOLD),
    block([CENTRE, 426], [204, 52], 14, FOOT),
    handle([150, 168], GOLD),
    handle([350, 168], SHADE),
  ],
  { length: FRAMES },
);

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
    shapeLayer([star(5, 46, 21, LIGHT)], { length: FRAMES, position: still([CENTRE, 190]) }),
    shapeLayer([block([CENTRE, 96], [232, 34], 17, LIGHT)], { length: FRAMES }),
    bowl,
    base,
  ],
};
