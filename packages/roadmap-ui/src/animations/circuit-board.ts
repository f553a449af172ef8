import {
  assetLayer,
  box,
  ellipse,
  fill,
  gliding,
  group,
  line,
  moving,
  type Point,
  shapeLayer,
  stroke,
  trim,
} from "@quillfield/design-system/animation-parts";
import { DIM, FRAME, INK, PLATE } from "./colors";

const SIZE = 520;
const LENGTH = 92;
const MIDDLE: Point = [260, 260];

/** From the chip to the plate's edge, as steps from the middle. */
const SIDES: readonly Point[][] = [
  [
    [0, -76],
    [0, -158],
  ],
  [
    [76, 0],
    [158, 0],
  ],
  [
    [0, 76],
    [0, 158],
  ],
  [
    [-76, 0],
    [-158, 0],
  ],
];
const CORNERS: readonly Point[][] = [
  [1, -1],
  [1, 1],
  [-1, 1],
  [-1, -1],
].map(([x = 0, y = 0]) => [
  [46 * x, 76 * y],
  [46 * x, 92 * y],
  [104 * x, 150 * y],
]);

const place = (trace: readonly Point[]): Point[] =>
  trace.map(([x, y]) => [MIDDLE[0] + x, MIDDLE[1] + y]);

/** A dot that leaves the chip at a frame and runs to the edge. */
const dot = (trace: readonly Point[], start: number) =>
  group([
    line(...place(trace)),
    trim(
      gliding([start + 5, 0], [start + 22, 100]),
      gliding([start, 0], [start + 5, 24], [start + 18, 100]),
    ),
    stroke(INK, 15),
  ]);

const traces = [...SIDES, ...CORNERS];

const board = [
  group([
    line([222, 290], [240, 230], [258, 290]),
    line([228, 272], [252, 272]),
    line([290, 230], [290, 290]),
    stroke(PLATE, 13),
  ]),
  group([box(MIDDLE, 152, 152, 30), fill(FRAME)]),
  ...SIDES.flatMap((trace) => [dot(trace, 16), dot(trace, 48)]),
  ...CORNERS.flatMap((trace) => [dot(trace, 30), dot(trace, 62)]),
  group([...traces.map((trace) => ellipse(place(trace).at(-1) ?? MIDDLE, 34)), fill(DIM)]),
  group([...traces.map((trace) => line(...place(trace))), stroke(DIM, 12)]),
  group([box(MIDDLE, 388, 388, 62), fill(PLATE)]),
  group([box(MIDDLE, 424, 424, 78), fill(FRAME)]),
];

/** A chip that sends dots along its traces. Comes, stays and goes, as small as it came. */
export const circuitBoard = {
  v: "4.8.0",
  fr: 30,
  ip: 0,
  op: LENGTH,
  w: SIZE,
  h: SIZE,
  nm: "Circuit board",
  ddd: 0,
  meta: { g: "Quillfield" },
  assets: [{ id: "board", layers: [shapeLayer(board, { length: LENGTH })] }],
  layers: [
    assetLayer("board", SIZE, {
      length: LENGTH,
      anchor: MIDDLE,
      scale: moving(
        [0, [40, 40]],
        [13, [120, 120]],
        [20, [100, 100]],
        [80, [100, 100]],
        [LENGTH, [40, 40]],
      ),
    }),
  ],
  markers: [],
};

/** Ends when the board has come: what stands still is seen whole. */
export const stillCircuitBoard = { ...circuitBoard, op: 21 };
