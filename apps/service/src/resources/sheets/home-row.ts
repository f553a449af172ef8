/*
 * Makes the second page of the finger map: three rows of ten large letter keys, with four numbered
 * steps below. `homeRow` cuts each keyboard row down to its letters with `tenColumns`, and
 * `drawRow` draws what is left. It returns a page and not a document, so the caller decides what
 * stands around it. Shapes and step numbers go into one drawing of the page's size, and the step
 * texts are laid over it at the same coordinates.
 */
import type { KeyboardLayout } from "@quillfield/engine";
import { drawing, label, rect } from "@quillfield/typing-ui/print";
import { type FingerKey, fingerKeys } from "./keyboard";
import { FINGERS, FONT, INK, pale, SOFT } from "./look";
import { at, MARGIN, pageSize, type SheetPage, textAt } from "./page";

const { width, height } = pageSize("landscape");
const COLUMNS = 10;
const GAP = 6;
/**
 * The added `GAP` makes up for the one that the last key doesn't need: 767.89 / 10 = 76.789, and
 * the tenth key ends exactly on the right margin, at 801.89.
 */
const PITCH = (width - 2 * MARGIN + GAP) / COLUMNS;
const TOP = 116;
const HOME_HEIGHT = 136;
const REACH_HEIGHT = 76;

const STEPS = [
  ["Stay", "The other fingers keep touching their home keys."],
  ["Reach", "One finger stretches or curls. The palm hardly moves."],
  ["Tap", "A light tap is enough. A hard one types the same letter."],
  ["Return", "The finger goes back until it feels its own key."],
] as const;

/** The letters alone, large enough to read from across the room. */
export function homeRow(layout: KeyboardLayout, ridged: string[]): SheetPage {
  // Skips row 0 and ignores whatever follows row 3. The defaults leave a row empty if the keyboard
  // has fewer.
  const [, upper = [], home = [], lower = []] = fingerKeys(layout).map(tenColumns);
  // 116 + 76 + 136 + 12 = 340. The steps hang from this value too, so they move along when a row
  // grows.
  const lowerTop = TOP + REACH_HEIGHT + HOME_HEIGHT + 2 * GAP;
  return {
    title: "Out and back",
    intro: `Eight fingers live on the strong colours. Each has a column of its own, the index fingers two, and the ridges on ${ridged.join(" and ")} show the way home.`,
    content: [
      at(
        0,
        0,
        drawing(
          width,
          height,
          drawRow(upper, TOP, REACH_HEIGHT),
          drawRow(home, TOP + REACH_HEIGHT + GAP, HOME_HEIGHT),
          drawRow(lower, lowerTop, REACH_HEIGHT),
          ...STEPS.map((_, index) =>
            label(`${index + 1}`, stepLeft(index), lowerTop + 143, {
              "font-family": FONT.display,
              "font-size": 44,
              fill: "#C9C9D0",
            }),
          ),
        ),
      ),
      ...STEPS.map(([name, text], index) =>
        textAt(stepLeft(index) + 36, lowerTop + 109, 138, {
          stack: [
            { text: name, font: FONT.display, fontSize: 15 },
            { text, color: SOFT, fontSize: 10.5 },
          ],
        }),
      ),
    ],
  };
}

const stepLeft = (index: number) => MARGIN + (index * (width - 2 * MARGIN)) / STEPS.length;

/** The letters' part of a row, five keys a hand. */
function tenColumns(row: FingerKey[]): FingerKey[] {
  // Starts one key before the first left ring finger key, at the little finger's letter. For Tab,
  // Q, W that is 2 - 1 = 1, so Tab falls away, as does anything else further left.
  const first = row.findIndex(({ finger }) => finger === "left_ring") - 1;
  return row.slice(first, first + COLUMNS);
}

function drawRow(keys: FingerKey[], top: number, rowHeight: number): string {
  return keys
    .map(({ cap, finger, isHome, isRidged }, index) => {
      const { color, ink } = FINGERS[finger];
      const x = MARGIN + index * PITCH;
      const fill = isHome ? ink : INK;
      // 0.46 * 136 = 62.56 for a home key and 0.44 * 76 = 33.44 for the others.
      const size = rowHeight * (isHome ? 0.46 : 0.44);
      return [
        rect(x, top, PITCH - GAP, rowHeight, {
          rx: 9,
          fill: isHome ? color : pale(color, 0.28),
          stroke: color,
        }),
        label(cap.label, x + (PITCH - GAP) / 2, top + rowHeight / 2 + size * 0.35, {
          "font-family": FONT.display,
          "font-size": size,
          "text-anchor": "middle",
          fill,
        }),
        isRidged
          ? rect(x + PITCH / 2 - GAP / 2 - 13, top + rowHeight - 15, 26, 4, { rx: 2, fill })
          : "",
      ].join("");
    })
    .join("");
}
