import type { ComputedMetrics } from "@quillfield/engine";
import { expect, test } from "vitest";
import { coachLanguage } from "../languages/languages";
import { type Typist, writePlan } from "../plan/write-plan";
import { type Hands, typist } from "../testing";
import { writeAnalysis } from "./write-analysis";

function read(hands: Hands, metrics: Partial<ComputedMetrics> = {}, language = "en") {
  return readTypist(typist(hands, { language }), metrics, language);
}

function readTypist(person: Typist, metrics: Partial<ComputedMetrics> = {}, language = "en") {
  const { wpm, accuracy } = person;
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
    typist: { ...person, consistency: 80, ...metrics },
    earlier: null,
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

test("tells who errs in a hurry of the hurry alone, from the headline to the first week", () => {
  const { typing, ...person } = typist({ missEvery: 12, misses: { b: "v" } });
  const readWhen = (isRushing: boolean) => {
    const hurried = { ...person, typing: { ...typing, isRushing } };
    const { headline, summary, coachingTip } = readTypist(hurried);
    const { title, weeks } = writePlan(coachLanguage("en"), hurried);
    return [headline, summary.split(". ")[1], coachingTip, title, weeks[0]?.theme];
  };
  const key = expect.stringMatching(/“.”/);
  expect(readWhen(false)).toEqual([key, key, key, key, "The keys that cost you most"]);
  expect(readWhen(true)).toEqual([
    "Your fingers run ahead of your aim",
    expect.stringContaining("fastest stretches"),
    expect.stringContaining("Slow down"),
    "Four weeks to more speed",
    "A speed you can steer",
  ]);
});

test.each([
  ["de", "ü", "u"],
  ["fr", "é", "e"],
  ["pt", "ã", "a"],
])("names no finger in %s for “%s”, which has no key of its own", (language, letter, instead) => {
  const person = typist({ misses: { [letter]: instead } }, { language });
  const { voice } = coachLanguage(language);
  const { headline, coachingTip, weakSkills, summary } = readTypist(person, {}, language);
  expect(headline).toBe(voice.headline.key(letter));
  expect(weakSkills).toEqual([]);
  const drills = writePlan(coachLanguage(language), person).weeks.flatMap((week) => week.drills);
  const own = drills.filter(({ title }) => title.includes(letter));
  expect(own.length).toBeGreaterThan(2);
  const said = [
    coachingTip,
    summary,
    ...own.map(({ title, instructions }) => title + instructions),
  ];
  for (const words of [...Object.values(voice.fingers), ...Object.values(voice.drills.reach)]) {
    expect(said.join(" ")).not.toContain(words);
  }
});

test.each(["de", "en", "es", "fr", "it", "pt"])("keeps to the record in %s", (language) => {
  for (const hands of [{}, { missEvery: 3 }, { misses: { a: "s", e: "r", n: "m" } }]) {
    expect(() => read(hands, { consistency: 40, accuracy: 80 }, language)).not.toThrow();
  }
});
