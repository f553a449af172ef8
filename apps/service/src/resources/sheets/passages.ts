/*
 * Lays out the passages two to a page, each broken into lines here and not by the PDF library,
 * with a running count of words at the right edge.
 */
import { PASSAGES } from "@quillfield/academy/passages";
import type { Content } from "pdfmake/interfaces";
import { FONT, SOFT } from "./look";
import { MARGIN, pageSize, type SheetPage, sheetDocument, textAt } from "./page";

const INNER = pageSize("portrait").width - 2 * MARGIN;
const PER_PAGE = 2;
const TOPS = [126, 462];
const LINE_LENGTH = 66;
const LINE_HEIGHT = 1.34;
/** As every speed is counted, spaces included. */
const STROKES_PER_WORD = 5;

export const passagesToCopy = () => {
  // The number of passages must be even: `Array.from` cuts a length of 3.5 down to 3, and the last
  // passage would have no page.
  const pages = Array.from({ length: PASSAGES.length / PER_PAGE }, (_, index): SheetPage => {
    const first = index * PER_PAGE;
    return {
      title: `Passages to copy, ${first + 1} and ${first + 2}`,
      intro:
        "Stand the page beside your screen and type it in any program. The figures count the words so far, five strokes to a word: divide the last one by your minutes, and you have your speed.",
      content: PASSAGES.slice(first, first + PER_PAGE).flatMap((passage, place) =>
        drawPassage(passage, TOPS[place] ?? 0),
      ),
    };
  });
  return sheetDocument("portrait", pages);
};

function drawPassage({ title, text }: { title: string; text: string }, top: number): Content[] {
  const lines = breakLines(text);
  // Joining with a space counts the stroke between two lines as well. Two full lines of 66 give 13
  // and then 133 / 5, so 26. Text and counts share top, font, size and line height, which keeps
  // each figure beside its line.
  const counts = lines.map((_, index) =>
    Math.floor(lines.slice(0, index + 1).join(" ").length / STROKES_PER_WORD),
  );
  return [
    textAt(MARGIN, top, INNER, { text: title, font: FONT.display, fontSize: 15 }),
    textAt(MARGIN, top + 28, INNER, {
      text: lines.join("\n"),
      font: FONT.mono,
      fontSize: 11,
      lineHeight: LINE_HEIGHT,
    }),
    textAt(MARGIN, top + 28, INNER, {
      text: counts.join("\n"),
      font: FONT.mono,
      color: SOFT,
      fontSize: 11,
      lineHeight: LINE_HEIGHT,
      alignment: "right",
    }),
  ];
}

/**
 * Fills each line as far as it goes: after 60 characters a word of 5 still fits, one of 6 starts a
 * new line. A word longer than the limit stays whole on its own line, and an empty text gives one
 * empty line.
 */
export function breakLines(text: string): string[] {
  const lines = [""];
  for (const word of text.split(" ")) {
    const line = lines.at(-1) ?? "";
    if (line === "") lines[lines.length - 1] = word;
    else if (line.length + 1 + word.length <= LINE_LENGTH)
      lines[lines.length - 1] = `${line} ${word}`;
    else lines.push(word);
  }
  return lines;
}
