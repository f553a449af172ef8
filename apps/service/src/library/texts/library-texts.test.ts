import { isTypeable, KEYBOARD_LAYOUTS } from "@quillfield/engine";
import { LibraryImportFile } from "@quillfield/validators/library";
import { sanitizeTypingText } from "@quillfield/validators/text";
import { expect, test } from "vitest";
import { findUntypable } from "../../languages/testing";
import { LIBRARY_TEXTS } from "./library-texts";

const variants = LIBRARY_TEXTS.flatMap((text) =>
  text.variants.map((variant) => ({ ...variant, id: text.id, name: text.name, level: text.level })),
);

test("the library is large enough to choose from, in every language", () => {
  const countIn = (language: string) =>
    variants.filter((variant) => variant.language === language).length;
  expect(LIBRARY_TEXTS.length).toBeGreaterThanOrEqual(40);
  expect(countIn("en")).toBeGreaterThanOrEqual(30);
  for (const language of ["de", "es", "fr", "it", "pt"]) {
    expect(countIn(language), language).toBeGreaterThanOrEqual(4);
  }
  for (const level of ["easy", "medium", "hard", "super_hard", "numbers"]) {
    const ofLevel = LIBRARY_TEXTS.filter((text) => text.level === level);
    expect(ofLevel.length, level).toBeGreaterThanOrEqual(3);
  }
});

test("a race of a minute finds a text of every level, and one in every language", () => {
  const short = variants.filter(({ body }) => body.length <= 35 * 5);
  const inEnglish = short.filter(({ language }) => language === "en");
  for (const level of ["easy", "medium", "hard", "super_hard", "numbers"]) {
    expect(inEnglish.filter((text) => text.level === level).length, level).toBeGreaterThan(2);
  }
  expect(new Set(short.map(({ language }) => language)).size).toBe(6);
});

test("every text is a record that the library accepts, under an id and a name of its own", () => {
  const passages = LIBRARY_TEXTS.map(({ name, level, category, variants }) => ({
    name,
    level,
    categoryId: category.id,
    variants: variants.map(({ language, body, difficultyMultiplier }) => ({
      language,
      body,
      difficultyMultiplier,
    })),
  }));
  expect(LibraryImportFile.safeParse({ version: 1, passages }).error).toBeUndefined();
  for (const key of ["id", "name"] as const) {
    expect(new Set(LIBRARY_TEXTS.map((text) => text[key])).size).toBe(LIBRARY_TEXTS.length);
  }
});

test.each(variants)("$id in $language can be typed as it stands, on every layout", (variant) => {
  const { body, language } = variant;
  expect(sanitizeTypingText(body, { language })).toMatchObject({ text: body, fixes: [], ok: true });
  expect(body).not.toMatch(/^\s|\s$| {2}|\n\n| \n|\n /);
  expect(body.length).toBeGreaterThanOrEqual(150);
  expect(body.length).toBeLessThanOrEqual(2500);
  expect(findUntypable(body, language)).toEqual([]);
  for (const layout of KEYBOARD_LAYOUTS) {
    expect([...body].filter((char) => /\S/.test(char) && !isTypeable(char, layout))).toEqual([]);
  }
});

test("no text repeats another", () => {
  const phrasesOf = (body: string) => {
    const words = body.toLowerCase().match(/[\p{L}\d']+/gu) ?? [];
    return new Set(words.slice(6).map((_, start) => words.slice(start, start + 7).join(" ")));
  };
  const seen = new Map<string, string>();
  const repeated: string[] = [];
  for (const { id, body } of variants) {
    for (const phrase of phrasesOf(body)) {
      const earlier = seen.get(phrase);
      if (earlier) repeated.push(`${earlier} ~ ${id}: ${phrase}`);
      seen.set(phrase, id);
    }
  }
  expect(repeated).toEqual([]);
});
