import type { ComputedMetrics } from "@quillfield/engine";
import { expect, test } from "vitest";
import { coachLanguage } from "../languages/languages";
import { type Hands, typist } from "../testing";
import { writeAnalysis } from "./write-analysis";

function read(hands: Hands, metrics: Partial<ComputedMetrics> = {}, language = "en") {
  const { typing, layout, wpm, accuracy } = typist(hands, { language });
  return writeAnalysis(coachLanguage(language).voice, {
    metrics: {
      wpmGross: wpm,
      wpmNet: wpm,
      accuracy,
      consistency: 80,
      durationMs: 60_000,
      totalKeystrokes: 300,
      correctKeystrokes: 290,
      incorrectKeystrokes: 10,
      uncorrectedErrors: 0,
      ...metrics,
    },
    typing,
    earlier: null,
    layout,
  });
}

test("names the key that always goes wrong, what comes instead and whose it is", () => {
  const { headline, summary, weakSkills, coachingTip } = read({ misses: { b: "v" } });
  expect(headline).toBe("“b” is the key to work on");
  expect(summary).toMatch(
    /You've missed “b” on (\d+) of \1 tries so far\. What came out was mostly “v”\./,
  );
  expect(summary).not.toContain("hand");
  expect(weakSkills[0]).toBe("left_index");
  expect(coachingTip).toContain("left index finger");
});

test("finds nothing to mend in a clean run, and stops in an uneven one", () => {
  expect(read({}).headline).toBe("Clean and in control, ready for more speed");
  const uneven = read({}, { consistency: 40 });
  expect(uneven.headline).toBe("Accurate, with some stops and starts");
  expect(uneven.summary).toContain("Your pace is uneven");
});

test.each(["de", "en", "es", "fr", "it", "pt"])("keeps to the record in %s", (language) => {
  for (const hands of [{}, { missEvery: 3 }, { misses: { a: "s", e: "r", n: "m" } }]) {
    expect(() => read(hands, { consistency: 40, accuracy: 80 }, language)).not.toThrow();
  }
});
