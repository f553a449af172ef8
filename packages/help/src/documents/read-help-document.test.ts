/*
 * Checks what is read from a document's body, which front matter is refused, and how reading times
 * and dates are written.
 */
import { expect, test } from "vitest";
import { helpDoc } from "../testing/help-doc";
import { formatUpdated, readingMinutes } from "./describe-doc";
import { readBody } from "./read-help-document";

test("a body is read as its reader would", () => {
  const body = `# Races

_Two
words_, \`Esc\`, my_own_name and **bold**: [a link](help:sign-in).

<!-- screenshot:
a race -->

## Solo → together, it's "on"

| Key | Does |
| --- | ---- |
| **A** | one |

\`\`\`
## no heading
\`\`\`
`;
  // Words are whatever stands between blanks, so the arrow and the two dashed cells of the table
  // count too, which makes 20.
  expect(readBody(body)).toEqual({
    plainText:
      'Races Two words, Esc, my_own_name and bold: a link. Solo → together, it\'s "on" Key Does --- ---- A one',
    headings: [{ depth: 2, text: 'Solo → together, it\'s "on"', id: "solo-together-its-on" }],
    wordCount: 20,
  });
});

test.each([
  [{ more: "titel: x" }, "titel"],
  [{ more: "faq: true" }, "faqOrder"],
  [{ title: "One: two" }, "mappings"],
])("a file with %j ends the build", (changes, reason) => {
  expect(() => helpDoc("one", changes)).toThrow(reason);
});

// 299 / 200 rounds to 1 and 300 / 200 = 1.5 rounds to 2, while a single word rounds to 0 and is
// lifted to 1.
test.each([
  [0, null],
  [2.5, null],
  [undefined, null],
  [1, "1 min read"],
  [299, "1 min read"],
  [300, "2 min read"],
])("%s words take %s", (words, time) => expect(readingMinutes(words)).toBe(time));

test("a day is written the same everywhere", () => {
  expect(formatUpdated("2026-09-08")).toBe("8 Sep 2026");
});
