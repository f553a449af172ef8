/*
 * Draws a list of weak units as a framed SVG table, with a row for each entry under a grey head.
 * Every place is computed, since SVG text neither wraps nor pushes its neighbours: rows follow
 * from their index, number columns from shares of the width, and the box around a unit from its
 * length in the mono face. The colour of a row's dot is relative to the highest score in the same
 * list.
 */
import type { WeaknessEntry } from "@quillfield/engine";
import { scoreBucket } from "../keyboard/heat-bucket";
import { FONT, fillForBucket, PALETTE } from "./report-look";
import { type Attributes, drawing, element, label, rect } from "./svg";

const HEAD_HEIGHT = 16;
const ROW_HEIGHT = 21;
const PADDING = 8;
const TOKEN_SIZE = 8.5;
/** Every character of the mono face is this wide. */
const MONO_WIDTH = TOKEN_SIZE * 0.6;

/** A unit in print: the report's fonts have no signs for a space or a line break. */
export const unitLabel = (unit: string): string =>
  unit === " " ? "space" : unit.replaceAll("\n", "enter");

/** A framed table of one list, drawn as wide as asked. */
export function weaknessTablePdf(entries: readonly WeaknessEntry[], width: number) {
  // An empty list still takes one row, for its message: 16 + 21 = 37 high.
  const rows = entries.length || 1;
  const height = HEAD_HEIGHT + rows * ROW_HEIGHT;
  // Scores of 4 and 2 become severities 1 and 0.5. When the list is empty or its scores are all 0,
  // the divisor is 1, which avoids 0 / 0.
  const highest = Math.max(0, ...entries.map((entry) => entry.score)) || 1;
  const frame = { rx: 6, fill: "none", stroke: PALETTE.ruleGrey, "stroke-width": 0.5 };
  const body =
    entries.length > 0
      ? entries.map((entry, index) => drawRow(entry, index, entry.score / highest, width))
      : [
          label("not enough data", PADDING, HEAD_HEIGHT + 13.5, {
            "font-family": FONT.sans,
            "font-size": 8,
            fill: PALETTE.grey,
          }),
        ];
  // The clip rounds off the fills of the head and the striped rows at the corners. The frame is
  // drawn after them and outside the group, so no fill covers it.
  return drawing(
    width,
    height,
    element("clipPath", { id: "frame" }, rect(0.25, 0.25, width - 0.5, height - 0.5, { rx: 6 })),
    element("g", { "clip-path": "url(#frame)" }, drawHead(width) + body.join("")),
    rect(0.25, 0.25, width - 0.5, height - 0.5, frame),
  );
}

/** The right edges of the three columns of numbers. */
const numberEdges = (width: number) => [0.6, 0.8, 1].map((share) => width * share - PADDING);

function drawHead(width: number): string {
  const look: Attributes = {
    "font-family": FONT.sans,
    "font-size": 6.5,
    "font-weight": "bold",
    "letter-spacing": 0.6,
    fill: PALETTE.grey,
  };
  // Same order as the values in drawRow: both are matched to numberEdges by position.
  const names = ["LATENCY", "ERR", "REPS"];
  const numbers = numberEdges(width).map((x, index) =>
    label(names[index] ?? "", x, 10.3, { ...look, "text-anchor": "end" }),
  );
  return (
    rect(0, 0, width, HEAD_HEIGHT, { fill: "#F4F4F6" }) +
    label("UNIT", PADDING, 10.3, look) +
    numbers.join("")
  );
}

function drawRow(entry: WeaknessEntry, index: number, severity: number, width: number): string {
  const top = HEAD_HEIGHT + index * ROW_HEIGHT;
  const middle = top + ROW_HEIGHT / 2;
  const baseline = middle + 3;
  const tokenLeft = PADDING + 10;
  // At a width of 240 this leaves 96 - 18 - 10 = 68 points, room for 13 characters of 5.1. The box
  // around them is then 76.3 wide and ends at 94.3, before the 40% mark.
  const text = fit(unitLabel(entry.unit), width * 0.4 - tokenLeft - 10);
  const tokenWidth = text.length * MONO_WIDTH + 10;
  const values = [
    `${Math.round(entry.avgLatencyMs)}ms`,
    `${Math.round(entry.errorRate * 100)}%`,
    `${entry.attempts}×`,
  ];
  const numbers = numberEdges(width).map((x, column) =>
    label(values[column] ?? "", x, baseline, {
      "font-family": FONT.sans,
      "font-size": 8.5,
      "text-anchor": "end",
      fill: PALETTE.ink,
    }),
  );
  // The stripe of every second row goes first, under the dot, the box and the text.
  return [
    index % 2 === 1 ? rect(0, top, width, ROW_HEIGHT, { fill: "#FAFAFB" }) : "",
    element("circle", {
      cx: PADDING + 3,
      cy: middle,
      r: 3,
      fill: fillForBucket(scoreBucket(severity)),
    }),
    rect(tokenLeft, middle - 6.5, tokenWidth, 13, { rx: 3, fill: "#F0F0F2" }),
    ...drawMono(text, tokenLeft + 5, baseline),
    ...numbers,
  ].join("");
}

/** Letter by letter: set as a whole, "fi" shrinks into one and spaces at the ends get lost. */
const drawMono = (text: string, x: number, baseline: number): string[] =>
  Array.from(text, (character, index) =>
    character === " "
      ? ""
      : label(character, x + index * MONO_WIDTH, baseline, {
          "font-family": FONT.mono,
          "font-size": TOKEN_SIZE,
          fill: PALETTE.ink,
        }),
  );

/**
 * A text that just fits stays whole. A longer one gives up one more place for the ellipsis: with
 * room for 13, it keeps 12 characters and "…".
 */
function fit(text: string, width: number): string {
  const room = Math.floor(width / MONO_WIDTH);
  return text.length <= room ? text : `${text.slice(0, room - 1)}…`;
}
