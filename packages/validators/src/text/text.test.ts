/*
 * Checks the cleaning of typing texts by itself, then inside a zod record that refuses, cleans and
 * measures a text, and last the fitting of a text to a keyboard layout. Expected values depend on
 * the order of the replacement steps and on walking texts by code point.
 */
import { describe, expect, test } from "vitest";
import { z } from "zod";
import {
  adaptTextToLayout,
  addTypingTextIssues,
  checkSanitizedLength,
  sanitizedTypingText,
  sanitizeTypingText,
  specialCharacters,
  TYPOGRAPHIC_REPLACEMENTS,
} from ".";

describe("sanitizeTypingText", () => {
  // "\r\n" is replaced before "\r", or each pair would turn into two breaks. The last row is empty
  // and still ok, since length is checkSanitizedLength's concern.
  test.each([
    ["  plain text\n", "plain text"],
    ["a\r\n\r\nb\rc\td", "a\n\nb\nc d"],
    ["a\fb\vc\u2028d\u2029e\f", "a\nb\nc\nd\ne"],
    ["\u201cWait\u2026\u201d \u2014 she said\u00a0\u2018no\u2019", "\"Wait...\" - she said 'no'"],
    ["\u00a0zero\u200bwidth\u00ad\ufeff\u00a0", "zerowidth"],
    ["cafe\u0301", "caf\u00e9"],
    ["\u200b \ufeff", ""],
  ])("turns %j into %j", (raw, text) => {
    expect(sanitizeTypingText(raw)).toMatchObject({ text, ok: true });
  });

  test("lists its fixes in table order with their counts", () => {
    // The text runs through the steps backwards, which shows that the fixes follow the steps and
    // not the text. "\r\r\n" counts as one pair and one lone "\r".
    const { fixes } = sanitizeTypingText("\u2026\u201d\u201c\u2014\u2014\r\r\n");
    expect(fixes.map(({ from, count }) => [from, count])).toEqual([
      ["\r\n", 1],
      ["\r", 1],
      ["\u2014", 2],
      ["\u201c", 1],
      ["\u201d", 1],
      ["\u2026", 1],
    ]);
    // Adding or removing a table row changes this number.
    expect(TYPOGRAPHIC_REPLACEMENTS).toHaveLength(42);
  });

  // "en_US" has no hyphen to split at, so it is an unknown tag and gets the default letters, ñ
  // among them. The backtick and caret are in no charset, but pass as printable ASCII.
  test.each([
    ["é", "en", false],
    ["é", "fr-CA", true],
    ["ñ", "de", false],
    ["ñ", "ES", true],
    ["ñ", "en_US", true],
    ["ñ", "", true],
    ["×", "fr", false],
    ["`^", "en", true],
    ["я", "", false],
  ])("%s in language %j is allowed: %s", (text, language, ok) => {
    expect(sanitizeTypingText(text, { language }).ok).toBe(ok);
  });

  test("reports each unsupported character once, at its place in code points", () => {
    // Counted in UTF-16 units, U+0007 would sit at 4, since the emoji before it takes two. U+0085
    // is "unsupported" because "control" covers only codes below 0x20 and 0x7F.
    expect(sanitizeTypingText("a😀b\u0007c😀\u2600\u0085\u0008d").violations).toEqual([
      { char: "😀", codePoint: "U+1F600", offset: 1, kind: "emoji" },
      { char: "\u0007", codePoint: "U+0007", offset: 3, kind: "control" },
      { char: "\u2600", codePoint: "U+2600", offset: 6, kind: "emoji" },
      { char: "\u0085", codePoint: "U+0085", offset: 7, kind: "unsupported" },
      { char: "\u0008", codePoint: "U+0008", offset: 8, kind: "control" },
    ]);
  });
});

describe("a record that accepts a typing text", () => {
  // Measuring comes last because cleaning changes the length: one "…" becomes three characters. An
  // issue in the first step keeps the later ones from running.
  const record = z
    .object({ language: z.string(), body: z.string() })
    .superRefine((value, check) =>
      addTypingTextIssues(check, value.body, { language: value.language, path: ["body"] }),
    )
    .transform((value) => ({ ...value, body: sanitizedTypingText(value.body, value.language) }))
    .superRefine((value, check) => checkSanitizedLength(check, value.body, ["body"]));

  test("keeps the sanitised text", () => {
    expect(record.parse({ language: "en", body: " it\u2019s " }).body).toBe("it's");
    expect(record.safeParse({ language: "en", body: "x".repeat(20_000) }).success).toBe(true);
  });

  // The second body has no unsupported character, so it passes the first step and is refused only
  // once cleaning leaves nothing.
  test.each([
    [
      "é😀\u0007",
      'Text contains characters the typing system does not support: U+00E9 "é" at position 0 is not on any supported keyboard; emoji U+1F600 at position 1 — remove it; control character U+0007 at position 2 — remove it',
    ],
    [" \u200b ", "Text is empty once unsupported formatting characters are removed"],
    ["x".repeat(20_001), "Text is 20001 characters after auto-fix, over the 20000 limit"],
  ])("refuses %j with one issue at the field", (body, message) => {
    const issues = record.safeParse({ language: "en", body }).error?.issues;
    expect(issues).toMatchObject([{ code: "custom", path: ["body"], message }]);
  });
});

describe("adaptTextToLayout", () => {
  // "≠" decomposes to "=" and a mark, so it counts as replaced; "й" leaves a Cyrillic base that
  // qwerty can't type, so it is dropped. A lone combining mark has no base left and is dropped as
  // well.
  test.each([
    ["\u01ce \u2260 \u0439!", "a = !", 2, 1],
    ["e\u0301", "e", 0, 1],
    ["Straße, piñata\n", "Straße, piñata\n", 0, 0],
  ])("fits %j to qwerty", (text, adapted, replaced, dropped) => {
    expect(adaptTextToLayout(text, "qwerty")).toEqual({ text: adapted, replaced, dropped });
  });

  // Upper and lower case count as two characters, in order of first appearance.
  test("lists special characters once, without spaces", () => {
    expect(specialCharacters("Ça va, garçon\u00a0? Ç")).toEqual(["Ç", "ç"]);
  });
});
