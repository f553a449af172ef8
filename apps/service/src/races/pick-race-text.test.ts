/*
 * Checks how a race's text is chosen by topic, length and language.
 */
import { expect, test } from "vitest";
import { pickRaceText } from "./pick-race-text";

test("a text is about what was asked for, and can be typed in the time there is", () => {
  const pick = (prompt: string, minutes: number | null, language = "en") =>
    pickRaceText({ language, prompt, raceDurationMs: minutes && minutes * 60_000 });
  expect(pick("rice, salt and water", null)).toContain("basmati");
  expect(pick("rice, salt and water", 1)).not.toContain("basmati");
  expect(pick("umbrellas", 1)).toContain("Umbrellas");
  for (const language of ["en", "de", "es", "fr", "it", "pt"]) {
    // One minute at 35 words of five keys gives 175 characters.
    expect(pick("", 1, language)?.length, language).toBeLessThanOrEqual(175);
  }
  // However short the time, the shortest text of the language stays eligible.
  expect(pick("", 0.25)).not.toBeNull();
  expect(pick("", 1, "xx")).toBeNull();
});
