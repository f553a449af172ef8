/*
 * Draws a page to fill in by hand: a table of eight weeks with seven circles and three boxes each,
 * and an empty chart below. `tableHead`, `weeks` and `chart` each return SVG for one drawing of
 * the page's size, and the running text is placed over it. Head and rows take their columns from
 * the same constants, so the letters stay above their circles. The heights are fixed, so a change
 * to one part has to leave room for the next.
 */
import { signal } from "@quillfield/design-system/data-colors";
import { drawing, element, label, line, rect } from "@quillfield/typing-ui/print";
import { FONT, INK, RULE, SOFT, WASH } from "./look";
import { at, MARGIN, pageSize, sheetDocument, textAt } from "./page";

const { width, height } = pageSize("portrait");
const RIGHT = width - MARGIN;
const WEEKS = 8;

const ROWS_TOP = 150;
/**
 * Eight rows end at 150 + 8 * 43 = 494, and the heading of the chart starts at 512.
 */
const ROW_HEIGHT = 43;
const DAYS_LEFT = MARGIN + 42;
/**
 * Seven days take 217 points and end at 299, before the first box at 316.
 */
const DAY_PITCH = 31;
const FIGURES = [
  { name: "Words a minute", left: 316, width: 62 },
  { name: "Accuracy", left: 388, width: 62 },
  { name: "Next week’s key", left: 460, width: RIGHT - 460 },
];

/**
 * Keep `highest` a multiple of ten, as there is a line for every ten words and the last must fall
 * on `top`.
 */
const CHART = { top: 552, bottom: 748, left: MARGIN + 42, highest: 80 };

const small = { "font-family": FONT.sans, "font-size": 8.5, fill: SOFT };

export const practiceLog = () =>
  sheetDocument("portrait", [
    {
      title: "Eight weeks of practice",
      intro:
        "Tick the days on which you practised. At the end of a week type a text you don’t know, write the figures down, and choose one key to work on.",
      content: [
        at(0, 0, drawing(width, height, tableHead(), ...weeks(), chart())),
        textAt(MARGIN, 512, RIGHT - MARGIN, {
          text: "Your speed, week by week",
          font: FONT.display,
          fontSize: 15,
        }),
        textAt(MARGIN, 780, RIGHT - MARGIN, {
          text: "Missed a day? Go on with the next one. In a study of new habits, a single gap made no real difference.",
          fontSize: 9.5,
          color: SOFT,
        }),
      ],
    },
  ]);

function tableHead(): string {
  const y = ROWS_TOP - 8;
  return [
    ..."MTWTFSS"
      .split("")
      .map((day, index) =>
        label(day, DAYS_LEFT + (index + 0.5) * DAY_PITCH, y, { ...small, "text-anchor": "middle" }),
      ),
    ...FIGURES.map(({ name, left }) => label(name, left, y, small)),
  ].join("");
}

/**
 * Each row has its rule at the top only. Circles and number are set from `middle`, while the boxes
 * leave 8 points free above and below.
 */
const weeks = () =>
  Array.from({ length: WEEKS }, (_, index) => {
    const top = ROWS_TOP + index * ROW_HEIGHT;
    const middle = top + ROW_HEIGHT / 2;
    return [
      line(MARGIN, top, RIGHT, top, { stroke: RULE, "stroke-width": 0.5 }),
      label(`${index + 1}`, MARGIN, middle + 8, {
        "font-family": FONT.display,
        "font-size": 22,
        fill: INK,
      }),
      ...Array.from({ length: 7 }, (_day, day) =>
        element("circle", {
          cx: DAYS_LEFT + (day + 0.5) * DAY_PITCH,
          cy: middle,
          r: 11,
          fill: "#FFFFFF",
          stroke: day < 5 ? signal.emerald : "#A9A9B2",
        }),
      ),
      ...FIGURES.map((figure) =>
        rect(figure.left, top + 8, figure.width, ROW_HEIGHT - 16, { rx: 5, fill: WASH }),
      ),
    ].join("");
  });

/** Empty, with room for one dot a week. */
function chart(): string {
  const { top, bottom, left, highest } = CHART;
  const column = (RIGHT - left) / WEEKS;
  const lines = Array.from({ length: highest / 10 + 1 }, (_, index) => {
    // Upwards on paper means a smaller y. The nine lines are 196 / 8 = 24.5 points apart, so 40
    // words lie at 748 - 98 = 650.
    const y = bottom - (index * (bottom - top)) / (highest / 10);
    return (
      line(left, y, RIGHT, y, { stroke: index === 0 ? INK : RULE, "stroke-width": 0.6 }) +
      label(`${index * 10}`, left - 8, y + 3, { ...small, "text-anchor": "end" })
    );
  });
  const names = Array.from({ length: WEEKS }, (_, index) => {
    // Half a column in, so that a dot sits in the middle of its week: the first at 82 + 29.58 =
    // 111.58.
    const x = left + (index + 0.5) * column;
    return (
      line(x, top, x, bottom, { stroke: RULE, "stroke-width": 0.6, "stroke-dasharray": "1 3" }) +
      label(`${index + 1}`, x, bottom + 12, { ...small, "text-anchor": "middle" })
    );
  });
  return [...lines, ...names].join("");
}
