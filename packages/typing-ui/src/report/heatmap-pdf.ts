/*
 * Draws the keyboard of a report as one SVG: a cap for each key, coloured by its heat, and a
 * centred legend beneath. Characters are first joined into cells per key, then each row is laid
 * out from left to right by the widths of its caps. All positions derive from the constants below,
 * so the legend and the drawing's height follow a change of cap size.
 */
import type { HeatCell } from "@quillfield/engine";
import { buildCapCells, type CharHeatmap, hasMissedKey } from "../keyboard/cap-cells";
import { HEAT_LEGEND, heatBucket } from "../keyboard/heat-bucket";
import { isChromeCap, type KeyCap } from "../keyboard/key-cap";
import { KEYBOARD_ROWS, ROW_UNITS } from "../keyboard/key-rows";
import { CONTENT_WIDTH, FONT, fillForBucket, PALETTE, textForBucket } from "./report-look";
import { drawing, label, rect } from "./svg";

/** A quarter of a standard key. */
const QUARTER = 6.5;
const GAP = 2;
const CAP_HEIGHT = 24;
/**
 * The last row has no gap below it, hence the subtraction before the 6 points of space. Five rows
 * give 5 × 26 − 2 + 6 = 134.
 */
const LEGEND_TOP = KEYBOARD_ROWS.length * (CAP_HEIGHT + GAP) - GAP + 6;
const LEGEND_HEIGHT = 8;

/** As wide as its quarters with the gaps between them, so that the rows line up. */
export const capWidth = (units: number): number => units * QUARTER + (units - 1) * GAP;

/** Always the QWERTY keyboard, whatever the run was typed on. */
export function heatmapPdf(heatmap: CharHeatmap) {
  // Scores are scaled against the weakest key only if a measured key has an error; otherwise they
  // are drawn as stored.
  const cells = buildCapCells(heatmap, "qwerty", { renormalize: hasMissedKey(heatmap) });
  const left = (CONTENT_WIDTH - capWidth(ROW_UNITS)) / 2;
  const caps = KEYBOARD_ROWS.flatMap((row, rowIndex) => {
    let x = left;
    return row.map((cap) => {
      const drawn = drawCap(cap, cells.get(cap.id), x, rowIndex * (CAP_HEIGHT + GAP));
      // A cap and its gap take 8.5 points per unit, 34 for 4 units, so where a key starts depends
      // only on the units before it.
      x += capWidth(cap.units) + GAP;
      return drawn;
    });
  });
  return drawing(CONTENT_WIDTH, LEGEND_TOP + LEGEND_HEIGHT, ...caps, legend());
}

function drawCap(cap: KeyCap, cell: HeatCell | undefined, x: number, y: number): string {
  const isChrome = isChromeCap(cap);
  const bucket = heatBucket(cell);
  const width = capWidth(cap.units);
  // A label of several characters is set as a word: smaller, spaced out and in its own case. A
  // single character is capitalised.
  const isWord = cap.label.length > 1;
  // The outline is centred on the edge of its rectangle, so insetting by 0.25, half the stroke,
  // keeps it within the cap.
  return (
    rect(x + 0.25, y + 0.25, width - 0.5, CAP_HEIGHT - 0.5, {
      rx: 3,
      fill: isChrome ? PALETTE.heatChromeBg : fillForBucket(bucket),
      stroke: isChrome ? PALETTE.ruleGrey : "#000000",
      "stroke-opacity": isChrome ? 1 : 0.25,
      "stroke-width": 0.5,
    }) +
    label(isWord ? cap.label : cap.label.toUpperCase(), x + width / 2, y + CAP_HEIGHT / 2 + 2, {
      "font-family": isWord ? FONT.sans : FONT.mono,
      "font-size": isWord ? 5.5 : 7.5,
      "letter-spacing": isWord ? 0.4 : undefined,
      "text-anchor": "middle",
      fill: isChrome ? PALETTE.heatChromeText : textForBucket(bucket),
    })
  );
}

const LEGEND_ENTRIES = [
  ...HEAT_LEGEND.map(({ bucket, label }) => ({ fill: fillForBucket(bucket), text: label })),
  { fill: PALETTE.heatChromeBg, text: "not measured" },
];

function legend(): string {
  const fontSize = 6;
  // Close to this face's mean width: the row only has to look centred.
  const widthOf = (text: string) => 9 + text.length * fontSize * 0.47;
  const gaps = 10 * (LEGEND_ENTRIES.length - 1);
  // Starts from the gaps, one fewer than there are entries, and adds the width of each entry.
  const total = LEGEND_ENTRIES.reduce((sum, { text }) => sum + widthOf(text), gaps);
  let x = (CONTENT_WIDTH - total) / 2;
  return LEGEND_ENTRIES.map(({ fill, text }) => {
    const swatch = { rx: 1.5, fill, stroke: PALETTE.ruleGrey, "stroke-width": 0.25 };
    const drawn =
      rect(x, LEGEND_TOP + 1, 6, 6, swatch) +
      label(text, x + 9, LEGEND_TOP + 6, {
        "font-family": FONT.sans,
        "font-size": fontSize,
        fill: PALETTE.mutedText,
      });
    x += widthOf(text) + 10;
    return drawn;
  }).join("");
}
