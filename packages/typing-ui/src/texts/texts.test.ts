/*
 * Pins down the built-in text pools, the word generator, the cleaning of custom text and the
 * provider that joins them. The pool tests guard the content itself, so an edited word, quote or
 * snippet can fail them without any change in logic. Random picks are either replaced by a fixed
 * function or checked only for what holds for each possible pick.
 */
import { describe, expect, test } from "vitest";
import { CODE_SNIPPETS } from "./code-snippets";
import { COMMON_WORDS } from "./common-words";
import { customTextReport, normalizeCustomText } from "./custom-text";
import { generateWords, timedWordCount } from "./generate-words";
import { DEFAULT_MODE_CONFIG, type ModeConfig } from "./mode-config";
import { PARAGRAPHS } from "./paragraphs";
import { QUOTES } from "./quotes";
import { builtinTextProvider } from "./text-provider";

/**
 * Space to tilde, at least one character: line breaks, tabs and curly quotes all fail.
 */
const ONE_ASCII_LINE = /^[\x20-\x7e]+$/;
/**
 * Both ends count as inside.
 */
const within = (low: number, value: number, high: number) => low <= value && value <= high;

describe("the built-in texts", () => {
  test("are 180 distinct words of easy letters", () => {
    // The set shows that no word occurs twice; the length check alone would miss a duplicate that
    // hides a lost word.
    expect(new Set(COMMON_WORDS).size).toBe(180);
    expect(COMMON_WORDS).toHaveLength(180);
    // The class leaves out q, x and z. Comparing the filtered list with `[]` makes a failure print
    // the offending words.
    expect(COMMON_WORDS.filter((word) => !/^[a-pr-wy]{1,8}$/.test(word))).toEqual([]);
  });

  test.each([
    ["short", 16, 117],
    ["medium", 170, 224],
    ["long", 240, 351],
  ] as const)("have three %s quotes of %i to %i characters", (length, low, high) => {
    const texts = QUOTES.filter((quote) => quote.length === length).map(({ text }) => text);
    expect(texts).toHaveLength(3);
    expect(texts.every((text) => within(low, text.length, high))).toBe(true);
    expect(texts.every((text) => ONE_ASCII_LINE.test(text))).toBe(true);
  });

  test("have four paragraphs of even length", () => {
    expect(PARAGRAPHS).toHaveLength(4);
    for (const paragraph of PARAGRAPHS) {
      expect(paragraph).toMatch(ONE_ASCII_LINE);
      // The second argument is the failure message, so the paragraph at fault is shown.
      expect(within(278, paragraph.length, 340), paragraph).toBe(true);
      expect(within(50, paragraph.split(" ").length, 54), paragraph).toBe(true);
    }
  });

  test.each([
    ["typescript", 2],
    ["python", 4],
    ["go", 4],
  ] as const)("have two %s snippets indented by %i spaces", (language, indent) => {
    expect(CODE_SNIPPETS[language]).toHaveLength(2);
    for (const snippet of CODE_SNIPPETS[language]) {
      const lines = snippet.split("\n");
      expect(within(4, lines.length, 7)).toBe(true);
      expect(within(71, snippet.length, 145)).toBe(true);
      expect(snippet).toMatch(/^[\x20-\x7e\n]+$/);
      // `search` gives the index of the first visible character, which is the indent. A blank line
      // gives -1 and fails, as -1 % 2 and -1 % 4 are both -1.
      expect(lines.every((line) => line.search(/\S/) % indent === 0)).toBe(true);
    }
  });
});

describe("generateWords", () => {
  test("never repeats a word at once", () => {
    // The index is 0 each time. The second pick would repeat `a` and moves on to `b`; the third
    // follows `b`, so `a` stands again.
    expect(generateWords(["a", "b", "c"], 5, () => 0)).toBe("a b a b a");
    // 0.99 * 3 floors to 2, the last word, whose repeat wraps round to index 0.
    expect(generateWords(["a", "b", "c"], 4, () => 0.99)).toBe("c a c a");
    // With a single word the replacement is (0 + 1) % 1 = 0, so the repeat can't be avoided.
    expect(generateWords(["a"], 2, () => 0)).toBe("a a");
  });

  // At 300 words a minute, 15 seconds come to 75 words and are raised to the minimum of 100; 30
  // and 120 seconds give 150 and 600.
  test.each([
    [15, 100],
    [30, 150],
    [120, 600],
  ])("a run of %i seconds gets %i words", (seconds, words) => {
    expect(timedWordCount(seconds)).toBe(words);
  });
});

describe("normalizeCustomText", () => {
  test.each([
    ["one\u000btwo\u000cthree\u2028four\u2029five", "one\ntwo\nthree\nfour\nfive"],
    ["😀 \u201chello\u201d 😀", '"hello"'],
    ["😀", ""],
  ])("turns %j into %j", (raw, text) => {
    expect(normalizeCustomText(raw)).toBe(text);
  });

  test("the report counts every fix and lists what stays unsupported", () => {
    const { fixCount, violations } = customTextReport("a\tb\tc\u2014 ☀");
    // Sums the `count` of each fix, not the number of fix entries.
    expect(fixCount).toBe(3);
    expect(violations.map(({ char }) => char)).toEqual(["☀"]);
  });
});

describe("builtinTextProvider", () => {
  const getText = (config: Partial<ModeConfig>) =>
    builtinTextProvider.getText({ config: { ...DEFAULT_MODE_CONFIG, ...config } });

  test("gives every mode its text and label", async () => {
    const timed = await getText({});
    expect(timed.label).toBe("time 30");
    expect(timed.text.split(" ")).toHaveLength(150);
    expect((await getText({ mode: "word_count", wordCount: 10 })).text.split(" ")).toHaveLength(10);
    expect((await getText({ mode: "quote", quoteLength: "long" })).label).toMatch(/^quote · \w/);
    expect(PARAGRAPHS).toContain((await getText({ mode: "paragraph" })).text);
    expect(await getText({ mode: "code", codeLanguage: "go" })).toMatchObject({
      label: "code · go",
      text: expect.stringContaining("func"),
    });
  });

  test("fits a user's text to the layout and leaves a host's text as it is", async () => {
    // Qwerty gets `a` for the accented letter and loses both euro signs; the space this leaves at
    // the end is trimmed.
    const customText = "\u01ce coin: \u20ac\u20ac";
    expect(await getText({ mode: "custom", customText })).toEqual({
      text: "a coin:",
      label: "custom",
    });
    // The euro sign occurs twice in the text but once in `unsupported`, which goes through a set.
    expect(await getText({ mode: "drill", customText })).toEqual({
      text: customText,
      label: "drill",
      unsupported: ["\u01ce", "\u20ac"],
    });
    // Neither the space nor the line break counts as unsupported.
    expect((await getText({ mode: "challenge", customText: "a b\nc" })).unsupported).toEqual([]);
  });

  test.each([
    ["custom", " \u20ac ", "Custom text is empty"],
    ["challenge", " ", "Challenge text is empty"],
    ["assessment", "😀", "Assessment text is empty"],
    ["drill", "", "Drill text is empty"],
  ] as const)("refuses an empty %s text", async (mode, customText, message) => {
    // The provider rejects instead of throwing, so the assertion must be awaited.
    await expect(getText({ mode, customText })).rejects.toThrow(message);
  });
});
