/*
 * Draws a practice sheet on one landscape page: ten rows of ten common words, each row with three
 * circles to tick. The constants fix the grid, and drawRow turns a row and its index into markup.
 * commonWords joins the rows into one drawing and hands it over with the title and intro.
 */
import { signal } from "@quillfield/design-system/data-colors";
import { drawing, element, label, line, rect } from "@quillfield/typing-ui/print";
import { FONT, INK, pale, RULE, SOFT } from "./look";
import { at, MARGIN, pageSize, sheetDocument } from "./page";

/** By use in written English, the forms of a word counted together. */
const ROWS = [
  "the be to of and a in that have I",
  "it for not on with he as you do at",
  "this but his by from they we say her she",
  "or an will my one all would there their what",
  "so up out if about who get which go me",
  "when make can like time no just him know take",
  "people into year your good some could them see other",
  "than then now look only come its over think also",
  "back after use two how our work first well way",
  "even new want because any these give day most us",
].map((row) => row.split(" "));

const { width, height } = pageSize("landscape");
const RIGHT = width - MARGIN;
const TOP = 134;
/**
 * Ten rows take 390, so the last ends at 134 + 390 = 524. A taller row or another one needs that
 * much more of the page.
 */
const ROW_HEIGHT = 39;
const WORDS_LEFT = MARGIN + 12;
/**
 * The tenth word starts 9 * 68 = 612 to the right of the first and has to end before the circles.
 */
const COLUMN = 68;
/**
 * The third circle reaches 12 + 46 + 7.5 = 65.5 from here, which leaves 4.5 before the right
 * margin.
 */
const TICKS_LEFT = RIGHT - 70;

/**
 * The drawing has the size of the page and sits at 0, 0, so drawRow can reckon in page
 * coordinates.
 */
export const commonWords = () =>
  sheetDocument("landscape", [
    {
      title: "A hundred words, half the page",
      intro:
        "These words make up half of written English, and the first row alone a quarter, if “is” and “was” count as “be”. Take a row a day. Type each word five times, always with the space behind it, and tick the row when it runs by itself. After three ticks leave it alone.",
      content: [at(0, 0, drawing(width, height, ...ROWS.map(drawRow)))],
    },
  ]);

/**
 * The first row gets a tinted band, which comes before the words so that it lies beneath them.
 * Later rows get a line along their top, with width 0 for the second, where the band already marks
 * the border.
 */
function drawRow(words: string[], index: number): string {
  const top = TOP + index * ROW_HEIGHT;
  // Text stands on its baseline, so 6 below the middle makes it look centred: the third row has
  // its top at 212 and its baseline at 212 + 19.5 + 6 = 237.5.
  const baseline = top + ROW_HEIGHT / 2 + 6;
  return [
    index === 0
      ? rect(MARGIN, top, RIGHT - MARGIN, ROW_HEIGHT, { rx: 6, fill: pale(signal.amber, 0.3) })
      : line(MARGIN, top, RIGHT, top, { stroke: RULE, "stroke-width": index === 1 ? 0 : 0.5 }),
    ...words.map((word, column) =>
      label(word, WORDS_LEFT + column * COLUMN, baseline, {
        "font-family": FONT.display,
        "font-size": 14.5,
        fill: INK,
      }),
    ),
    ...Array.from({ length: 3 }, (_, tick) =>
      element("circle", {
        cx: TICKS_LEFT + 12 + tick * 23,
        cy: top + ROW_HEIGHT / 2,
        r: 7.5,
        fill: "#FFFFFF",
        stroke: SOFT,
        "stroke-width": 0.8,
      }),
    ),
  ].join("");
}
