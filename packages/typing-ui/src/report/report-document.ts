/*
 * Describes a run's report as a pdfmake document: headline figures, speed chart, heatmap and the
 * tables of weakest keys, key pairs and words. Nothing is rendered here; the functions return
 * plain content objects, and the charts come in as SVG from their own modules. `section` and
 * `weaknesses` give the parts a common frame, while pdfmake calls the header and footer for each
 * page.
 */
import { WEB_ADDRESS } from "@quillfield/app-state";
import { formatPercent, formatWpm, type SessionAnalysis } from "@quillfield/engine";
import type { Column, Content, TDocumentDefinitions } from "pdfmake/interfaces";
import type { CharHeatmap } from "../keyboard/cap-cells";
import { heatmapPdf } from "./heatmap-pdf";
import { CONTENT_WIDTH, FONT, PALETTE, SIDE_MARGIN } from "./report-look";
import type { ReportMeta } from "./report-meta";
import { speedChartPdf } from "./speed-chart-pdf";
import { drawing, label, rect } from "./svg";
import { weaknessTablePdf } from "./weakness-table-pdf";

/**
 * The space between the two tables that stand side by side.
 */
const TABLE_GAP = 18;

export function reportDocument(analysis: SessionAnalysis, meta: ReportMeta): TDocumentDefinitions {
  // Two halves and the gap add up to the full content width, so the pair ends flush with the table
  // of words below.
  const half = (CONTENT_WIDTH - TABLE_GAP) / 2;
  return {
    info: { title: `Quillfield typing report — ${meta.dateLabel}`, author: "Quillfield" },
    pageSize: "LETTER",
    pageMargins: [SIDE_MARGIN, 88, SIDE_MARGIN, 48],
    defaultStyle: { font: FONT.sans, fontSize: 10, color: PALETTE.ink },
    // Wrapped, because pdfmake calls it with page numbers while `header` expects the meta data.
    // The footer does take the page and the page count, so it is passed directly.
    header: () => header(meta),
    footer,
    content: [
      ...heroStats(meta),
      section("Speed over time", speedChartPdf(analysis.series)),
      section("Keyboard heatmap", heatmapPdf(analysis.heatmap as CharHeatmap)),
      {
        unbreakable: true,
        columnGap: TABLE_GAP,
        columns: [
          weaknesses("Weakest keys", "Slowest & least accurate", analysis.weakKeys, half),
          weaknesses("Weakest key-bindings", "Two-key transitions", analysis.weakBigrams, half),
        ],
      },
      weaknesses("Weakest words", "Where you slowed or slipped", analysis.weakWords, CONTENT_WIDTH),
    ],
  };
}

/** Lines break between words alone; by itself the layout breaks "Moby-Dick" at its hyphen. */
const wholeWords = (text: string) =>
  text.split(/(?<= )/).map((word) => ({ text: word, noWrap: true }));

/**
 * A canvas line has a fixed length, so it is drawn as wide as the content and relies on its parent
 * for the side margin.
 */
const rule = (color: string, lineWidth: number): Content => ({
  canvas: [{ type: "line", x1: 0, y1: 0, x2: CONTENT_WIDTH, y2: 0, lineWidth, lineColor: color }],
});

function header({ mode, dateLabel }: ReportMeta): Content {
  const monogram = drawing(
    20,
    20,
    rect(0, 0, 20, 20, { rx: 4, fill: PALETTE.yellow }),
    label("Q", 10, 14.2, {
      "font-family": FONT.mono,
      "font-size": 13,
      "text-anchor": "middle",
      fill: PALETTE.ink,
    }),
  );
  // pdfmake places headers against the page edge, not within the page margins, so the side margin
  // is repeated. The header has to fit into the 88 points that the document keeps free at the top.
  return {
    margin: [SIDE_MARGIN, 32, SIDE_MARGIN, 0],
    stack: [
      {
        columnGap: 7,
        columns: [
          { width: 20, ...monogram },
          {
            width: "auto",
            margin: [0, 2, 0, 0],
            fontSize: 12,
            bold: true,
            text: ["Quill", { text: "field", color: PALETTE.yellow }],
          },
          {
            width: "*",
            margin: [0, 1, 0, 0],
            alignment: "right",
            color: PALETTE.grey,
            stack: [
              { text: "TYPING REPORT", fontSize: 7, bold: true, characterSpacing: 1 },
              { text: wholeWords(`${mode} · ${dateLabel}`), fontSize: 8 },
            ],
          },
        ],
        margin: [0, 0, 0, 7],
      },
      rule(PALETTE.yellow, 1.5),
    ],
  };
}

/**
 * Drawn within the bottom margin of 48 points, which limits its height in the same way.
 */
function footer(page: number, pages: number): Content {
  return {
    margin: [SIDE_MARGIN, 10, SIDE_MARGIN, 0],
    fontSize: 7,
    color: PALETTE.grey,
    stack: [
      rule(PALETTE.ruleGrey, 0.5),
      {
        margin: [0, 5, 0, 0],
        columns: [WEB_ADDRESS, { text: `Page ${page} / ${pages}`, alignment: "right" }],
      },
    ],
  };
}

function heroStats(meta: ReportMeta): Content[] {
  const { correct, incorrect, extra, uncorrected } = meta.characters;
  // The number is set in the monospaced face and its unit small beside it, in one text so that
  // they share a baseline.
  const figure = (value: string, unit: string): Column => ({
    width: "auto",
    text: [
      { text: value, font: FONT.mono, fontSize: 30 },
      { text: ` ${unit}`, fontSize: 9, color: PALETTE.grey },
    ],
  });
  // The value is split so that it wraps between words only; each piece keeps its trailing space,
  // and bold is added piece by piece.
  const stat = (name: string, value: string): Column => ({
    width: "auto",
    fontSize: 8,
    text: [
      { text: `${name} `, color: PALETTE.mutedText },
      ...wholeWords(value).map((word) => ({ ...word, bold: true })),
    ],
  });
  // Two rows: the main figures, then the details. A consistency of null prints a dash, so a
  // missing value isn't mistaken for 0%. The character counts are joined in a fixed order: 212
  // correct, 4 incorrect, 1 extra and 2 uncorrected print as 212/4/1/2.
  return [
    {
      columnGap: 32,
      columns: [
        figure(formatWpm(meta.wpm), "wpm"),
        figure(`${formatPercent(meta.accuracy)}%`, "acc"),
      ],
    },
    {
      margin: [0, 6, 0, 10],
      columnGap: 14,
      columns: [
        stat("RAW", formatWpm(meta.rawWpm)),
        stat(
          "CONSISTENCY",
          meta.consistency === null ? "—" : `${formatPercent(meta.consistency)}%`,
        ),
        stat("TIME", `${meta.durationSeconds}s`),
        stat("MODE", meta.mode),
        stat("CHARS", [correct, incorrect, extra, uncorrected].join("/")),
      ],
    },
  ];
}

const sectionTitle = (title: string): Content => ({
  text: title.toUpperCase(),
  fontSize: 9,
  bold: true,
  characterSpacing: 0.8,
  color: PALETTE.mutedText,
});

/**
 * Unbreakable, so that a title never stands at the foot of a page with its drawing on the next.
 * The margin comes after the spread and so wins over one that the content might bring.
 */
const section = (title: string, content: { svg: string }): Content => ({
  unbreakable: true,
  margin: [0, 0, 0, 12],
  stack: [sectionTitle(title), { ...content, margin: [0, 20, 0, 20] }],
});

/**
 * Serves keys, key pairs and words alike, since their entries have the same shape. The caller
 * passes the width, because the table stands either in a half column or across the page.
 */
const weaknesses = (
  title: string,
  subtitle: string,
  entries: SessionAnalysis["weakKeys"],
  width: number,
): Content => ({
  unbreakable: true,
  margin: [0, 0, 0, 8],
  stack: [
    sectionTitle(title),
    { text: subtitle, fontSize: 8, color: PALETTE.grey, margin: [0, 0, 0, 6] },
    { ...weaknessTablePdf(entries, width), margin: [0, 4, 0, 20] },
  ],
});
