/*
 * Lays out one landscape page as two cards: the parts of a twenty-minute session on the left,
 * typical slips on the right. It goes through `plainDocument`, so it has no numbered frame and
 * sets its own headings. Coloured marks and large words are part of one drawing, while the
 * explanations are text placed over it. Both are positioned from the same index and constants, so
 * a mark and its note have to be moved together.
 */
import { signal } from "@quillfield/design-system/data-colors";
import { drawing, element, label, line, rect } from "@quillfield/typing-ui/print";
import type { Content, TDocumentDefinitions } from "pdfmake/interfaces";
import { FONT, INK, SOFT } from "./look";
import { at, pageSize, plainDocument, textAt } from "./page";

const { width, height } = pageSize("landscape");
const CARD = width / 2;
const PADDING = 36;
/**
 * 420.945 - 72 = 348.945 points, the same on both cards, so each keeps its padding once they are
 * cut apart.
 */
const INNER = CARD - 2 * PADDING;
const BAR_TOP = 102;
const ROWS_TOP = 146;
const SLIPS_TOP = 112;
const SLIP_PITCH = 112;

/**
 * The minutes add up to the 20 by which `bar` divides. Change one and another has to give way, or
 * the bar no longer fills its width.
 */
const PARTS = [
  {
    minutes: 0.5,
    color: signal.slate,
    name: "Sit down",
    text: "Feet, back, screen. Feel for the two ridges.",
  },
  {
    minutes: 2.5,
    color: signal.emerald,
    name: "Warm up",
    text: "Keys you know well, slowly enough to be right.",
  },
  {
    minutes: 2,
    color: signal.blue,
    name: "One weak key",
    text: "The one you chose yesterday, and no other.",
  },
  {
    minutes: 10,
    color: signal.amber,
    name: "Today’s lesson",
    text: "Guessing? Hands off for ten seconds, then start the line again.",
  },
  {
    minutes: 4,
    color: signal.orange,
    name: "Real text",
    text: "A passage, a letter, an email you owe somebody.",
  },
  {
    minutes: 1,
    color: signal.purple,
    name: "Read and stop",
    text: "Look at the figures, choose tomorrow’s key, leave it there.",
  },
] as const;

/**
 * Each slip has to fit its explanation on QWERTY: in `yjr` every letter of `the` is one key too
 * far right, t to y, h to j and e to r.
 */
const SLIPS = [
  {
    typed: "teh",
    meant: "the",
    text: "One hand overtook the other. Type the word slowly until the order is right.",
  },
  {
    typed: "thr",
    meant: "the",
    text: "The finger started from the wrong place. Find both ridges again.",
  },
  {
    typed: "dey",
    meant: "key",
    text: "Right finger, wrong hand. It passes; leave your eyes on the text.",
  },
  {
    typed: "yjr",
    meant: "the",
    text: "The hands sit one key too far right. Feel for the ridges and start again.",
  },
] as const;

/** Two cards of half a page each, to cut apart or to fold back to back. */
export const sessionCard = (): TDocumentDefinitions =>
  plainDocument("landscape", "Twenty minutes", [
    at(0, 0, drawing(width, height, cut(), bar(), ...PARTS.map(partMark), ...SLIPS.map(slipMark))),
    ...heading(0, "Twenty minutes", "One session, part by part"),
    ...PARTS.flatMap(({ name, text }, index) =>
      note(PADDING + 62, ROWS_TOP + index * 66, INNER - 62, name, text),
    ),
    ...heading(CARD, "When it goes wrong", "What a slip on QWERTY tells you"),
    ...SLIPS.map(({ text }, index) =>
      textAt(CARD + PADDING, SLIPS_TOP + index * SLIP_PITCH + 38, INNER, {
        text,
        color: SOFT,
        fontSize: 12,
      }),
    ),
  ]);

/**
 * `left` is the edge of the card, 0 or `CARD`, and the padding is added here.
 */
const heading = (left: number, title: string, subtitle: string): Content[] => [
  textAt(left + PADDING, 36, INNER, {
    text: title,
    font: FONT.display,
    fontSize: 26,
    lineHeight: 1,
  }),
  textAt(left + PADDING, 70, INNER, { text: subtitle, color: SOFT }),
];

const note = (x: number, y: number, noteWidth: number, name: string, text: string): Content[] => [
  textAt(x, y, noteWidth, {
    stack: [
      { text: name, font: FONT.display, fontSize: 14 },
      { text, color: SOFT, fontSize: 11 },
    ],
  }),
];

const cut = () =>
  line(CARD, 0, CARD, height, {
    stroke: "#A9A9B2",
    "stroke-width": 0.7,
    "stroke-dasharray": "5 5",
  });

/** The whole session, each part as long as it takes. */
function bar(): string {
  let x = PADDING;
  return PARTS.map(({ minutes, color }) => {
    // Ten minutes take half of the width, 174.47 points, and half a minute 8.72.
    const part = (minutes / 20) * INNER;
    // Drawn 1.5 points short to leave a thin gap, while `x` moves on by the full part, so the gaps
    // don't add up.
    const drawn = rect(x, BAR_TOP, part - 1.5, 16, { fill: color });
    x += part;
    return drawn;
  }).join("");
}

function partMark({ color, minutes }: (typeof PARTS)[number], index: number): string {
  // The same step of 66 as for the notes in `sessionCard`; the sixth part starts at 146 + 330 =
  // 476.
  const y = ROWS_TOP + index * 66;
  // 0.5 gives ½, 2.5 gives 2½ and 10 gives 10. Any other fraction would show as a half too, so the
  // minutes must be whole or halves.
  const amount = minutes < 1 ? "½" : `${Math.floor(minutes)}${minutes % 1 ? "½" : ""}`;
  return (
    rect(PADDING, y + 2, 5, 46, { rx: 2.5, fill: color }) +
    label(amount, PADDING + 14, y + 21, {
      "font-family": FONT.display,
      "font-size": 20,
      fill: INK,
    }) +
    label("min", PADDING + 14, y + 35, { "font-family": FONT.sans, "font-size": 9, fill: SOFT })
  );
}

function slipMark({ typed, meant }: (typeof SLIPS)[number], index: number): string {
  const x = CARD + PADDING;
  // The explanation starts 14 points below this, at 38 from the top of the slip.
  const y = SLIPS_TOP + index * SLIP_PITCH + 24;
  const mono = { "font-family": FONT.mono, "font-size": 26 };
  // The arrow starts 60 points in and the right word at 94, whatever the length of `typed`, so a
  // longer word would run into the arrow.
  return (
    label(typed, x, y, { ...mono, fill: signal.red }) +
    element("path", {
      d: `M${x + 60} ${y - 8}h18m-6 -5l6 5l-6 5`,
      fill: "none",
      stroke: SOFT,
      "stroke-width": 1.4,
    }) +
    label(meant, x + 94, y, { ...mono, fill: INK })
  );
}
