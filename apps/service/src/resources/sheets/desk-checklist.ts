import { drawing, element, label, line, rect } from "@quillfield/typing-ui/print";
import { ACCENT, FONT, INK, SOFT, WASH } from "./look";
import { at, MARGIN, pageSize, sheetDocument, textAt } from "./page";

const { width, height } = pageSize("portrait");

/** In the order of setting up, as each step gives the height for the next. */
const CHECKS = [
  { name: "Seat", text: "Hands level with the keys when the upper arms hang. Thighs about level." },
  { name: "Seat edge", text: "A few fingers’ room, about 5 cm, behind the knee." },
  { name: "Feet", text: "Flat on the floor. If they don’t reach, put a box under them." },
  { name: "Lower back", text: "Touching the backrest, or a cushion." },
  { name: "Elbows", text: "By your ribs, bent a right angle or a little more." },
  { name: "Keyboard", text: "B in front of your navel, the little feet folded in." },
  { name: "Wrists", text: "In one line with the forearms. They float while you type." },
  { name: "Screen", text: "Straight ahead, an arm’s length away." },
  { name: "Top edge", text: "At eye height or just under; lower with bifocals." },
  { name: "Light", text: "Window to the side, no lamp mirrored in the screen." },
] as const;

/** Where each number stands in the drawing, in its centimetres. */
const MARKS: readonly (readonly [x: number, y: number])[] = [
  [14, 31],
  [36, 39],
  [66, 5],
  [-22, 66],
  [3, 73],
  [63, 73],
  [36, 83],
  [50, 131],
  [88, 139],
  [121, 108],
];

const SCALE = 2.3;
const FLOOR = 478;
const LEFT = 158;
const LIST_TOP = 518;
const ROW = 53;
const COLUMN = (width - 2 * MARGIN + 20) / 2;

export const deskChecklist = () =>
  sheetDocument("portrait", [
    {
      title: "Ten minutes at your desk",
      intro:
        "Go through the numbers in order, because each step sets the height for the next. Then move about as you like: this is where to start from, not a pose to hold.",
      content: [
        at(0, 0, drawing(width, height, figure(), ...MARKS.map(mark), ...CHECKS.map(box))),
        ...CHECKS.map(({ name, text }, index) => {
          const { x, y } = placeOf(index);
          return textAt(x + 26, y, COLUMN - 50, {
            stack: [
              { text: `${index + 1}  ${name}`, font: FONT.display, fontSize: 12 },
              { text, color: SOFT, fontSize: 10, lineHeight: 1.15 },
            ],
          });
        }),
      ],
    },
  ]);

const placeOf = (index: number) => ({
  x: MARGIN + Math.floor(index / 5) * COLUMN,
  y: LIST_TOP + (index % 5) * ROW,
});

const box = (_check: unknown, index: number) => {
  const { x, y } = placeOf(index);
  return rect(x, y + 2, 15, 15, { rx: 3, fill: "#FFFFFF", stroke: INK });
};

// Lengths in centimetres from the hip's place on the floor, so that the drawing keeps its own advice.
const px = (x: number) => LEFT + x * SCALE;
const py = (y: number) => FLOOR - y * SCALE;

function mark([x, y]: readonly [number, number], index: number): string {
  return (
    element("circle", { cx: px(x), cy: py(y), r: 9.5, fill: ACCENT }) +
    label(`${index + 1}`, px(x), py(y) + 4, {
      "font-family": FONT.display,
      "font-size": 11,
      "text-anchor": "middle",
      fill: INK,
    })
  );
}

/** A stroke with round ends through points, each "x,y". */
const limb = (points: string, thickness: number, color: string) =>
  element("path", {
    d: `M${points
      .split(" ")
      .map((point) => point.split(",").map(Number))
      .map(([x = 0, y = 0]) => `${px(x)} ${py(y)}`)
      .join("L")}`,
    fill: "none",
    stroke: color,
    "stroke-width": thickness * SCALE,
    "stroke-linecap": "round",
    "stroke-linejoin": "round",
  });

const BODY = "#8FA3B8";
const NEAR = "#52647A";
const WOOD = "#C9C9D0";

const frame = { stroke: WOOD, "stroke-width": 3 };

const figure = () =>
  [
    rect(MARGIN, 132, width - 2 * MARGIN, FLOOR - 132 + 14, { rx: 12, fill: WASH }),
    line(MARGIN + 20, FLOOR, width - MARGIN - 20, FLOOR, { stroke: SOFT, "stroke-width": 1 }),
    // Behind the desk in the drawing, and so beside whoever sits there.
    rect(px(102), py(142), 38 * SCALE, 52 * SCALE, { rx: 4, fill: "#FFFFFF", ...frame }),
    line(px(121), py(142), px(121), py(90), frame),
    line(px(102), py(116), px(140), py(116), frame),
    // Desk, screen and keyboard.
    limb("34,66 124,66", 3, WOOD),
    limb("118,65 118,2", 3, WOOD),
    limb("86,68 98,68", 2, INK),
    limb("92,69 92,100", 2, INK),
    limb("88,97 88,131", 3, INK),
    limb("38,69.5 56,69.5", 2.4, INK),
    // Chair.
    limb("-12,40 30,40", 5, WOOD),
    limb("-13,47 -16,92", 4, WOOD),
    limb("4,38 4,8", 3, WOOD),
    limb("-16,4 24,4", 3, WOOD),
    // Whoever sits there.
    limb("0,51 42,51 44,8", 11, BODY),
    limb("44,5 58,4", 7, BODY),
    limb("0,53 -2,100", 17, BODY),
    limb("0,108 1,118", 8, BODY),
    element("circle", { cx: px(3), cy: py(129), r: 11 * SCALE, fill: BODY }),
    limb("-1,101 4,73 34,73", 8, NEAR),
    limb("34,73 46,73.5", 5, NEAR),
    // From the eyes to the top edge of the screen.
    line(px(16), py(131), px(85), py(131), {
      stroke: ACCENT,
      "stroke-width": 1.5,
      "stroke-dasharray": "4 4",
    }),
  ].join("");
