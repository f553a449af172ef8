/*
 * Describes a seated typist, the furniture and the measurements as a list of shapes plus text
 * positions. Joints and other fixed points come first, and limbs, guide lines and angle arcs are
 * derived from them, so moving a joint moves what is attached to it. Outlines written as path
 * strings, and the labels, have their own coordinates and must be moved by hand. Later shapes
 * cover earlier ones, which makes the order of the lists part of the drawing.
 */
import {
  angleArc,
  angleTo,
  area,
  circle,
  curve,
  dashed,
  joined,
  limb,
  line,
  type Point,
  polar,
  rect,
  type Shape,
} from "./shapes";

interface Label {
  x: number;
  y: number;
  anchor: "start" | "middle";
  /** In pixels at the authored width. */
  size: number;
  /**
   * The diagram uses 700 when this is left out.
   */
  weight?: number;
  text: string;
}

/**
 * Starts at x by default. A label that differs spreads this result and overrides a field after it.
 */
const label = (x: number, y: number, size: number, text: string): Label => ({
  x,
  y,
  anchor: "start",
  size,
  text,
});

// Five units are about a centimetre. The person faces right.
const EYE: Point = [352, 168];
const HEAD: Point = [315, 166];
const SHOULDER: Point = [318, 256];
const ARM_TOP: Point = [328, 260];
const ELBOW: Point = [350, 398];
/**
 * On the straight line from elbow to knuckles, which keeps the wrist unbent: 398 - 10 × 124 / 160
 * is about 390.3.
 */
const WRIST: Point = [474, 390.3];
const KNUCKLES: Point = [510, 388];
const HIP: Point = [335, 516];
const KNEE: Point = [534, 540];
// A little forward, so that the knee is one round.
const SHIN_TOP: Point = [538, 540];
const ANKLE: Point = [540, 690];
const INSTEP: Point = [552, 702];
/** Where the sight line meets the screen. */
const SIGHT: Point = [784.5, 304];
/**
 * Degrees by which the top of the screen leans away from the eye.
 */
const SCREEN_TILT = 12;

const FLOOR_Y = 727;
/**
 * The keyboard, 399 + 15, and the foot of the monitor, 406 + 8, both end at this height.
 */
const DESK_Y = 414;
const KEYBOARD: Point = [523, 399];

/**
 * Thirteen marks, 0 to 144. With the offset of 8 used below and a mark width of 8, they leave 8
 * units free at either end of the 168 wide keyboard.
 */
const KEY_MARKS = Array.from({ length: 13 }, (_, at) => at * 12);

/**
 * Upward is -90 degrees, so this runs at -78 and ends near (809.4, 186.6), below the eye at 168.
 * The lower end runs the opposite way, at 102, which keeps the screen one straight line through
 * the sight point.
 */
const screenTop = polar(SIGHT, 120, SCREEN_TILT - 90);
const screenBottom = polar(SIGHT, 88, SCREEN_TILT + 90);
/**
 * Moves a point 11 units at right angles to the screen, away from the person, for the monitor's
 * casing.
 */
const behindScreen = (point: Point) => polar(point, 11, SCREEN_TILT);

const room: Shape[] = [
  rect([180, FLOOR_Y], 830, 14, "furniture", { opacity: 0.12 }),
  line([180, FLOOR_Y], [1010, FLOOR_Y], "furniture", 4, { strokeLinecap: "butt" }),
];

const chair: Shape[] = [
  curve("M 306 556 C 274 520 298 470 289 420 C 283 390 276 350 268 318", "furniture", 22),
  curve("M 297 484 C 299 464 298 440 295 420", "annotation", 12, { opacity: 0.85 }),
  rect([284, 545], 204, 29, "furniture", { rx: 12 }),
  rect([384, 574], 18, 112, "furniture", { opacity: 0.62 }),
  rect([306, 686], 174, 12, "furniture", { rx: 6, opacity: 0.62 }),
  circle([320, 712], 12, "furniture", { opacity: 0.62 }),
  circle([466, 712], 12, "furniture", { opacity: 0.62 }),
];

const desk: Shape[] = [
  rect([488, DESK_Y], 500, 14, "furniture", { rx: 3 }),
  // The rail under the top, the column and its foot.
  area(
    "M 520 428 L 956 428 L 956 438 L 870 438 L 870 713 L 964 713 L 964 725 L 754 725 L 754 713 L 848 713 L 848 438 L 520 438 Z",
    "furniture",
    { opacity: 0.62 },
  ),
];

const keyboard: Shape[] = [
  rect(KEYBOARD, 168, 15, "ink", { rx: 3 }),
  rect(KEYBOARD, 168, 4, "annotation", { rx: 2 }),
  ...KEY_MARKS.map((x) =>
    rect([KEYBOARD[0] + 8 + x, KEYBOARD[1] + 7], 8, 3, "keycap", { opacity: 0.5 }),
  ),
];

const monitor: Shape[] = [
  line(behindScreen(screenTop), behindScreen(screenBottom), "furniture", 18, { opacity: 0.62 }),
  line(screenTop, screenBottom, "sight", 7),
  rect([796, 316], 16, 92, "furniture", { rx: 3 }),
  rect([756, 406], 96, 8, "furniture", { rx: 3 }),
];

const FINGERS = "M 506 384 C 526 380 544 383 548 395";

/**
 * Two joined groups: the trunk, head and leg first, the arm later. The arm's halo therefore falls
 * on the trunk and sets the arm off from it. The face has no halo of its own and is painted
 * between them, over the head.
 */
const person: Shape[] = [
  ...joined(
    limb(HIP, SHOULDER, 56, "body"),
    limb([320, 246], [326, 196], 32, "body"),
    [circle(HEAD, 41, "keycap"), circle(HEAD, 37.5, "body")],
    limb(HIP, KNEE, 48, "body"),
    limb(SHIN_TOP, ANKLE, 38, "body"),
    limb(ANKLE, INSTEP, 30, "body"),
    [
      area("M 518 690 L 562 690 C 574 704 632 700 633 725 L 518 725 Z", "keycap"),
      area("M 521 690 L 556 690 C 580 704 628 700 629 725 L 527 725 Q 521 725 521 719 Z", "body"),
    ],
  ),
  area(
    "M 315 128.5 C 340 127 357 140 358 156 C 358 161 360 165 362 169 L 370 183 C 371 186 369 188 364 188 L 364 192 C 367 194 367 198 364 200 C 366 208 360 214 350 213 C 344 212 342 212 338 216 L 310 203 Z",
    "body",
  ),
  circle([349, 168], 3.2, "ink"),
  circle([312, 172], 8, "ink", { opacity: 0.13 }),
  ...joined(
    limb(ARM_TOP, ELBOW, 36, "arm"),
    limb(ELBOW, WRIST, 24, "arm"),
    limb(WRIST, KNUCKLES, 22, "arm"),
    [curve(FINGERS, "keycap", 18), curve(FINGERS, "arm", 12)],
  ),
  circle(ARM_TOP, 6, "keycap", { opacity: 0.4 }),
];

/**
 * Painted after the person, so the guides stay visible across the body.
 */
const references: Shape[] = [
  dashed(EYE, [900, EYE[1]], "furniture", "7 6"),
  dashed(EYE, SIGHT, "annotation", "7 5", 2.2),
  dashed(HIP, [594, HIP[1]], "furniture", "7 6"),
  // Under the forearm, where it shows.
  dashed([366, 420], [484, 420], "furniture", "7 6"),
  line(ELBOW, KNUCKLES, "keycap", 1.8, { strokeDasharray: "5 5", opacity: 0.7 }),
];

/**
 * The arrow spans 784.5 - 352 = 432.5 units, about 86 cm, which lies within the range on its
 * label. The light plate comes last, as a ground for that text.
 */
const viewingDistance: Shape[] = [
  line([EYE[0], 140], [SIGHT[0], 140], "annotation", 1.8, {
    markerStart: "start",
    markerEnd: "end",
  }),
  line([EYE[0], 130], [EYE[0], 160], "annotation", 1.8),
  line([SIGHT[0], 130], [SIGHT[0], 298], "annotation", 1.8, { opacity: 0.5 }),
  rect([448, 98], 244, 30, "keycap", { rx: 6 }),
];

/**
 * The two directions must be given in clockwise order, less than a half turn apart. At the elbow
 * they are about -102.7 and -3.6 degrees, an angle of 99, inside the labelled 90–120°.
 */
const angles: Shape[] = [
  angleArc(EYE, 176, 0, angleTo(EYE, SIGHT)),
  angleArc(ELBOW, 60, angleTo(ELBOW, SHOULDER), angleTo(ELBOW, WRIST)),
  angleArc(HIP, 98, angleTo(HIP, SHOULDER), angleTo(HIP, KNEE)),
  angleArc(KNEE, 54, angleTo(KNEE, ANKLE), angleTo(KNEE, HIP)),
  angleArc(ANKLE, 42, angleTo(ANKLE, KNEE), 0),
];

/**
 * The numbers must keep to the order of the legend, which counts its own entries from 1. "disc" is
 * the centre of the numbered disc, "to" the spot it points at.
 */
const CALLOUTS: readonly { n: number; disc: Point; to: Point }[] = [
  { n: 1, disc: [216, 140], to: [274, 152] },
  { n: 2, disc: [200, 256], to: [296, 256] },
  { n: 3, disc: [208, 412], to: [334, 400] },
  { n: 4, disc: [534, 316], to: [480, 376] },
  { n: 5, disc: [672, 452], to: [552, 400] },
  { n: 6, disc: [200, 336], to: [280, 388] },
  { n: 7, disc: [206, 556], to: [286, 562] },
  { n: 8, disc: [622, 620], to: [556, 556] },
  { n: 9, disc: [696, 706], to: [626, 714] },
];

/** Who sits where, before anything is measured. */
export const typistAtDesk: readonly Shape[] = [
  ...room,
  ...chair,
  ...desk,
  ...keyboard,
  ...monitor,
  ...person,
];

/**
 * The diagram scales type by the authored width, tells labels apart by their x and y, and gives
 * wider letter spacing to the exact text "EYE LEVEL". Callout numbers sit 7 below the centre of
 * their disc, because y is the baseline of the text.
 */
export const figure: {
  viewBox: string;
  authoredWidth: number;
  drawing: readonly Shape[];
  labels: readonly Label[];
  callouts: readonly { n: number; x: number; y: number }[];
} = {
  viewBox: "168 92 858 684",
  authoredWidth: 542,
  // Painted in this order.
  drawing: [
    ...typistAtDesk,
    ...references,
    ...viewingDistance,
    ...angles,
    dashed([831, 192], [831, 280], "annotation", "4 4"),
    ...CALLOUTS.flatMap(({ disc, to }) => [
      line(disc, to, "annotation", 1.6, { strokeDasharray: "4 4", opacity: 0.9 }),
      circle(disc, 17, "annotation"),
    ]),
  ],
  labels: [
    { ...label(906, 173, 9.5, "EYE LEVEL"), weight: 700 },
    { ...label(570, 119, 11, "50–100 cm from your eye"), anchor: "middle" },
    label(548, 208, 12.5, "15–20°"),
    label(414, 334, 12.5, "90–120°"),
    label(432, 464, 12.5, "100–120°"),
    label(600, 558, 12.5, "90–110°"),
    label(596, 684, 11, "≈90°"),
    label(520, 348, 12, "0–15°"),
    label(520, 367, 9, "max 30°"),
    label(838, 250, 9, "tilt back"),
    label(838, 269, 11, "10–20°"),
    label(838, 302, 9, "top of screen"),
    label(838, 321, 11, "just below"),
    label(838, 339, 9, "eye level"),
  ],
  callouts: CALLOUTS.map(({ n, disc: [x, y] }) => ({ n, x, y: y + 7 })),
};
