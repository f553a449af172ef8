import { isTypeable, KEYBOARD_LAYOUTS } from "@quillfield/engine";
import { sanitizeTypingText } from "@quillfield/validators/text";
import { expect, test } from "vitest";
import { findUntypable } from "../../../languages/testing";
import { coachLanguage } from "../languages";
import { LEVELS } from "./typing-texts";

test.each(["de", "en", "es", "fr", "it", "pt"])("the texts in %s can be typed", (language) => {
  const { passages, sentences, words, names } = coachLanguage(language).texts;
  const all = LEVELS.flatMap((level) => Object.values(passages[level]));
  for (const passage of all) {
    const letters = new Set(passage.toLowerCase());
    expect([..."abcdefghijklmnopqrstuvwxyz"].filter((letter) => !letters.has(letter))).toEqual([]);
  }
  for (const text of [...all, ...sentences, ...words, ...names]) {
    expect(sanitizeTypingText(text, { language })).toMatchObject({ text, fixes: [], ok: true });
    expect(findUntypable(text, language), text).toEqual([]);
    for (const layout of KEYBOARD_LAYOUTS) {
      const missing = [...text].filter((letter) => letter !== " " && !isTypeable(letter, layout));
      expect(missing, `${text} on ${layout}`).toEqual([]);
    }
  }
  expect(new Set([...all, ...sentences]).size).toBe(all.length + sentences.length);
});
