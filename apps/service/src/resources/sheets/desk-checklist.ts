/*
 * Builds a one-page portrait sheet: a drawing of someone at a desk with numbered discs, and under
 * it the checks in two columns of five. They are paired by index alone, so reordering `CHECKS`
 * means reordering `MARKS` in the same way. Drawing and text both count from the top left corner
 * of the paper, which lets the tick boxes and the texts share `placeOf`. The arrow functions
 * further down run only once `deskChecklist` is called, when every constant has been set.
 */
import { colour, typistAtDesk } from "@quillfield/academy/posture";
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

type Place = readonly [x: number, y: number];

/** Where each number stands in the drawing, and what it points to, in the drawing's own units. */
const MARKS: readonly { disc: Place; to: Place }[] = [
  { disc: [236, 606], to: [310, 564] },
  { disc: [470, 628], to: [499, 562] },
  { disc: [686, 690], to: [612, 714] },
  { disc: [206, 446], to: [294, 450] },
  { disc: [426, 470], to: [354, 402] },
  { disc: [620, 486], to: [606, 412] },
  { disc: [500, 320], to: [478, 380] },
  { disc: [570, 176], to: [570, 176] },
  { disc: [740, 226], to: [800, 190] },
  { disc: [950, 240], to: [950, 240] },
];

/**
 * Points on paper for one unit of the drawing. The figure and the discs must both use it, or the
 * pointers miss their targets.
 */
const SCALE = 0.56;
const FLOOR = 478;
/**
 * The height in the drawing that `py` puts on `FLOOR`: 727 lands on 478, and 606 on 478 - 121 *
 * 0.56 = 410.24.
 */
const FLOOR_IN_FIGURE = 727;
const LEFT = -36;
const LIST_TOP = 518;
const ROW = 53;
/**
 * 267.64 points. The second column starts at 307.64, and its text ends at 551.28, just inside the
 * margin at 555.28.
 */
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

/**
 * Fills one column downwards, then the next: index 7 is column 1, row 2, so x = 307.64 and y = 518
 * + 2 * 53 = 624. An eleventh check would start a third column beyond the margin.
 */
const placeOf = (index: number) => ({
  x: MARGIN + Math.floor(index / 5) * COLUMN,
  y: LIST_TOP + (index % 5) * ROW,
});

const box = (_check: unknown, index: number) => {
  const { x, y } = placeOf(index);
  return rect(x, y + 2, 15, 15, { rx: 3, fill: "#FFFFFF", stroke: INK });
};

const px = (x: number) => LEFT + x * SCALE;
const py = (y: number) => FLOOR + (y - FLOOR_IN_FIGURE) * SCALE;

/**
 * The line goes first so that the disc covers its start. Where `disc` equals `to`, the line has no
 * length and the disc sits on the thing itself.
 */
function mark({ disc: [x, y], to }: (typeof MARKS)[number], index: number): string {
  return (
    line(px(x), py(y), px(to[0]), py(to[1]), { stroke: INK, "stroke-width": 0.8 }) +
    element("circle", { cx: px(x), cy: py(y), r: 9.5, fill: ACCENT }) +
    label(`${index + 1}`, px(x), py(y) + 4, {
      "font-family": FONT.display,
      "font-size": 11,
      "text-anchor": "middle",
      fill: INK,
    })
  );
}

const frame = { stroke: "#C9C9D0", "stroke-width": 5 };

/** Behind the desk in the drawing, and so beside whoever sits there. */
const sideWindow = [
  rect(876, 140, 148, 200, { rx: 6, fill: "#FFFFFF", ...frame }),
  line(950, 140, 950, 340, frame),
  line(876, 240, 1024, 240, frame),
];

const sightLine = line(356, 168, 806, 184, {
  stroke: ACCENT,
  "stroke-width": 3,
  "stroke-dasharray": "8 7",
});

/**
 * The transform is `px` and `py` once more, written for a whole group. Order is depth here: the
 * window lies behind the typist, the sight line in front.
 */
const figure = () =>
  rect(MARGIN, 132, width - 2 * MARGIN, FLOOR - 132 + 14, { rx: 12, fill: WASH }) +
  element(
    "g",
    { transform: `translate(${px(0)} ${py(0)}) scale(${SCALE})` },
    [...sideWindow, ...typistAtDesk.map(draw), sightLine].join(""),
  );

/**
 * Turns camel case into the hyphens of SVG, `strokeWidth` into `stroke-width`. Every string value
 * passes through `colour`, not just fills; numbers stay as they are.
 */
const draw = ({ tag, attrs }: (typeof typistAtDesk)[number]) =>
  element(
    tag,
    Object.fromEntries(
      Object.entries(attrs).map(([name, value]) => [
        name.replace(/[A-Z]/g, (capital) => `-${capital.toLowerCase()}`),
        typeof value === "string" ? colour(value) : value,
      ]),
    ),
  );
