/*
 * Builds a Lottie animation as a plain object: a robot whose head and hands sway while its eyes
 * read, and its shadow on a second layer. The motions end on the values they began with, so a
 * repeat shows no jump. Shapes listed first lie on top, which is why the eyes come before the
 * face. The shadow is widest at the middle frame, when the robot is lowest.
 */
import {
  box,
  ellipse,
  fill,
  group,
  line,
  moving,
  type Point,
  shapeLayer,
  stroke,
} from "@quillfield/design-system/animation-parts";
import { ACCENT, DIM, FRAME, INK, PLATE, SHADE } from "./colors";

const SIZE = 1080;
/**
 * In frames; at about 29.97 a second this is three seconds.
 */
const LENGTH = 90.0000036657751;
const HALF = 45;

/** There and back again. */
const sway = (from: number | number[], to: number | number[]) =>
  moving([0, from], [HALF, to], [LENGTH, from]);

/**
 * Each lies 84 to one side of the canvas's middle, 540.
 */
const EYES: readonly Point[] = [
  [456, 400],
  [624, 400],
];

/** Both eyes read two lines, from left to right, and blink before the second. */
const eye = (center: Point) =>
  group([group([ellipse(center, 58, 78), fill(INK)], { anchor: center, scale: blink() })], {
    position: moving(
      [0, [-44, 0]],
      [36, [44, 0]],
      [46, [-44, 0]],
      [82, [44, 0]],
      [LENGTH, [-44, 0]],
    ),
  });

/**
 * Squeezes the height to a tenth and back between frames 36 and 46, just while the eye returns
 * from the right to the left. It has to be defined before head, which calls it through eye.
 */
const blink = () => moving([36, [100, 100]], [41, [100, 10]], [46, [100, 100]]);

/**
 * The offsets are added to the center's height: 720 with 26 and -26 moves from 746 up to 694 and
 * back. The anchor is the center too, so the position says where the center lands.
 */
const hand = (center: Point, from: number, to: number) =>
  group([ellipse(center, 104), fill(SHADE)], {
    position: sway([center[0], center[1] + from], [center[0], center[1] + to]),
    anchor: center,
  });

/**
 * Tilts three degrees to either side about a point low on the face, not about its middle.
 */
const head = group(
  [
    ...EYES.map(eye),
    group([box([540, 400], 392, 248, 92), fill(PLATE)]),
    group([box([540, 400], 500, 356, 140), fill(FRAME)]),
    group([box([282, 400], 84, 150, 36), box([798, 400], 84, 150, 36), fill(SHADE)]),
    group([ellipse([540, 146], 76), fill(ACCENT)]),
    group([line([540, 160], [540, 240]), stroke(FRAME, 26)]),
  ],
  { anchor: [540, 580], rotation: sway(-3, 3) },
);

/**
 * The hands get opposite offsets, so one rises while the other sinks.
 */
const body = [
  hand([322, 720], 26, -26),
  hand([758, 720], -26, 26),
  group([
    line([482, 772], [482, 738]),
    line([540, 772], [540, 700]),
    line([598, 772], [598, 718]),
    stroke(INK, 30),
  ]),
  group([box([540, 736], 300, 250, 96), fill(FRAME)]),
];

/** A small robot that reads along, above its shadow. */
export const analystCharacter = {
  v: "5.9.6",
  fr: 29.9700012207031,
  ip: 0,
  op: LENGTH,
  w: SIZE,
  h: SIZE,
  nm: "Analyst",
  ddd: 0,
  assets: [],
  layers: [
    shapeLayer([head, ...body], { length: LENGTH, position: sway([0, -14], [0, 26]) }),
    shapeLayer([group([ellipse([540, 980], 300, 48), fill(DIM)])], {
      length: LENGTH,
      opacity: 35,
      anchor: [540, 980],
      scale: sway([100, 100], [148, 100]),
    }),
  ],
  markers: [],
};
