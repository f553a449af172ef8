import { drawing, label, line, rect } from "@quillfield/typing-ui/print";
import type { Content, TDocumentDefinitions } from "pdfmake/interfaces";
import { ACCENT, FONT, INK, RULE, SOFT } from "./look";

/** A4 in points; US Letter prints it a little smaller. */
const SHORT = 595.28;
const LONG = 841.89;
export const MARGIN = 40;

export const pageSize = (orientation: "portrait" | "landscape") =>
  orientation === "portrait" ? { width: SHORT, height: LONG } : { width: LONG, height: SHORT };

export interface SheetPage {
  title: string;
  /** Says what to do with the page. */
  intro: string;
  /** The page from the top left corner of the paper; the title takes the first 120 points. */
  content: Content[];
}

export const at = (x: number, y: number, content: object): Content =>
  ({ ...content, absolutePosition: { x, y } }) as Content;

/** Text in a column of its own. */
export const textAt = (x: number, y: number, width: number, content: Content): Content =>
  at(x, y, { columns: [{ width, stack: [content] }] });

/** Pages on which everything has its own place. */
export function plainDocument(
  orientation: "portrait" | "landscape",
  title: string,
  ...pages: Content[][]
): TDocumentDefinitions {
  return {
    info: { title, author: "Quillfield" },
    pageSize: pageSize(orientation),
    pageMargins: [MARGIN, 0, MARGIN, 0],
    defaultStyle: { font: FONT.sans, fontSize: 10.5, lineHeight: 1.25, color: INK },
    content: pages.flatMap((page, index): Content[] => [
      // What has a place of its own doesn't begin a page by itself.
      { text: " ", fontSize: 1, ...(index > 0 && { pageBreak: "before" as const }) },
      ...page,
    ]),
  };
}

export function sheetDocument(
  orientation: "portrait" | "landscape",
  pages: readonly SheetPage[],
): TDocumentDefinitions {
  const { width, height } = pageSize(orientation);
  const inner = width - 2 * MARGIN;
  return plainDocument(
    orientation,
    pages[0]?.title ?? "",
    ...pages.map((page, index): Content[] => [
      at(0, 0, frame(width, height, pages.length > 1 ? `${index + 1} / ${pages.length}` : "")),
      textAt(MARGIN, 36, inner, {
        text: page.title,
        font: FONT.display,
        fontSize: 30,
        lineHeight: 1,
      }),
      textAt(MARGIN, 76, inner, { text: page.intro, color: SOFT }),
      ...page.content,
    ]),
  );
}

const frame = (width: number, height: number, number: string) =>
  drawing(
    width,
    height,
    rect(MARGIN, 26, 28, 4, { fill: ACCENT }),
    line(MARGIN, height - 34, width - MARGIN, height - 34, { stroke: RULE, "stroke-width": 0.5 }),
    label("Quillfield", MARGIN, height - 21, {
      "font-family": FONT.display,
      "font-size": 9,
      fill: INK,
    }),
    label(number, width - MARGIN, height - 21, {
      "font-family": FONT.sans,
      "font-size": 8,
      "text-anchor": "end",
      fill: SOFT,
    }),
  );
