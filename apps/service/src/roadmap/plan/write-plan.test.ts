/*
 * Plans are written for typists whose misses and pace the test chooses, so it is known beforehand
 * which keys a plan has to be about. The typist helper types passages with those hands and
 * measures them, planFor writes the plan in a language, and drillsOf puts the drills of all weeks
 * in one row. The texts are those of the languages themselves, so a change to them can fail a test
 * here too.
 */
import { describe, expect, test } from "vitest";
import { coachLanguage } from "../languages/languages";
import { typist } from "../testing";
import { density } from "./write-drill";
import { choosePurposes, type Typist, writePlan } from "./write-plan";

const planFor = (person: Typist, language = "en") => writePlan(coachLanguage(language), person);
const drillsOf = (plan: ReturnType<typeof planFor>) => plan.weeks.flatMap(({ drills }) => drills);

/** The keys and pairs that the coach names in a title. */
const namedIn = (title: string) =>
  [...title.matchAll(/[“„«]\s?(\p{L}{1,2})\s?[”“»]/gu)].map(([, unit]) => unit ?? "");

/**
 * With all 26 letters among the misses no key stands out, and the plan must still come to texts of
 * a fitting length.
 */
const everywhere = Object.fromEntries([..."abcdefghijklmnopqrstuvwxyz"].map((key) => [key, "#"]));

describe("a plan", () => {
  test.each(["de", "en", "es", "fr", "it", "pt"])(
    "in %s has drills that are full of what they name",
    (language) => {
      const { passages } = coachLanguage(language).texts;
      const prose = Object.values(passages).flatMap(({ emails, essays }) => [emails, essays]);
      const plan = planFor(
        typist({ misses: { b: "v", m: "n" }, pace: 0.8 }, { language }),
        language,
      );
      // A title with two units gives two entries with the same passage, and one that names none
      // gives no entry.
      const named = drillsOf(plan).flatMap(({ title, passage }) =>
        namedIn(title).map((unit) => ({ title, unit, passage })),
      );
      // Without this the loop below would pass on an empty list, for instance if a voice used
      // quotation marks that namedIn doesn't know.
      expect(new Set(named.map(({ unit }) => unit)).size).toBeGreaterThan(7);
      for (const { title, unit, passage } of named) {
        // The yardstick is the language's own prose: where a letter makes up 2 percent of that,
        // the passage needs more than 3 percent.
        const usual = density(prose.join(" "), [unit]);
        expect(density(passage, [unit]) / usual, `${unit} in ${title}`).toBeGreaterThan(1.5);
      }
    },
  );

  test("is about the keys that its typist misses, and the same for the same figures", () => {
    const one = planFor(typist({ misses: { b: "v" } }));
    const other = planFor(typist({ misses: { y: "u", p: "o" } }));
    expect(one.title).toBe("Four weeks for “b”");
    expect(other.title).toMatch(/^Four weeks for “[py]” and “[py]”$/);
    expect(one.weeks[0]?.drills[0]).toMatchObject({
      title: "The way to “b”",
      skills: ["left_index", "bottom_row"],
      instructions: expect.stringContaining("Watch out for “v”"),
    });
    // Both end with the same passage, as they began.
    const passages = new Set(drillsOf(one).map(({ passage }) => passage));
    expect(drillsOf(other).filter(({ passage }) => passages.has(passage))).toHaveLength(1);
    // What has been used is counted anew in each call of writePlan, so an earlier plan must not
    // change a later one.
    expect(planFor(typist({ misses: { b: "v" } }))).toEqual(one);
  });

  test("opens with what holds the typist back", () => {
    const steady = typist({});
    const purposes = (change: Partial<Typist>) => choosePurposes({ ...steady, ...change });
    expect(purposes({ wpm: 12 })[0]).toBe("map");
    const rushing = { ...steady.typing, isRushing: true };
    expect(purposes({ typing: rushing, accuracy: 91 })[0]).toBe("control");
    // The same rushing hands get the weeks of a typist without a lead once accuracy is 98: hurry
    // counts only where it costs something.
    expect(purposes({ typing: rushing, accuracy: 98 })).toEqual(["join", "burst", "pace", "use"]);
    expect(purposes({ consistency: 50 })[0]).toBe("pace");
    const missesB = typist({ misses: { b: "v" } }).typing;
    // Only the measurement comes from the hands that miss “b”. The accuracy is still the steady
    // typist's, hence “burst” and not “pace” in the third place.
    expect(purposes({ typing: missesB })).toEqual(["aim", "join", "burst", "use"]);
  });

  test("sends a finger the way to the key, and never to a pair that isn't one", () => {
    const instructionsFor = (key: string) =>
      drillsOf(planFor(typist({ misses: { [key]: "x" } })))[0]?.instructions;
    expect(instructionsFor("h")).toContain("sideways");
    expect(instructionsFor("j")).toContain("is there already");
    const titles = drillsOf(planFor(typist({}))).map(({ title }) => title);
    expect(titles.filter((title) => /“(.)\1”/.test(title))).toEqual([]);
    // All the letters that this finger has are “p”, which has drills of its own.
    expect(titles).not.toContain("Work for your right little finger");
  });

  test("sets marks that its typist can reach, and ends at the plan's own", () => {
    const person = typist({ misses: { b: "v" } });
    const plan = planFor(person);
    const drills = drillsOf(plan);
    // The first week's pace of 0.85 alone wouldn't bring the mark under 0.8 of the typist's speed,
    // so the forecast for this text has to be slower as well.
    const [first, last] = [drills[0], drills.at(-1)];
    // A fifth of the first text is the key that always goes wrong.
    expect(first?.passWpm).toBeLessThan(person.wpm * 0.8);
    expect(first?.passAccuracy).toBeLessThan(93);
    expect(last).toMatchObject({
      passWpm: plan.targets.netWpm,
      passAccuracy: plan.targets.accuracy,
    });
    expect(plan.targets.netWpm).toBeGreaterThan(person.wpm);
    for (const { passAccuracy } of drills) expect(passAccuracy).toBeLessThanOrEqual(98);
  });

  test.each([
    ["five minutes of a beginner", { pace: 0.15 }, 5, 180, 400],
    ["twenty minutes of a fast typist", { pace: 2 }, 20, 500, 1300],
    ["somebody who misses everything", { misses: everywhere }, 10, 180, 1300],
  ] as const)("fits %s", (_name, hands, minutesPerDay, least, most) => {
    const plan = planFor(typist(hands, { minutesPerDay }));
    for (const { passage, minutes } of drillsOf(plan).slice(0, 10)) {
      expect(passage.length).toBeGreaterThan(least);
      // The upper bounds leave room above the length asked for, since pick stops only once it is
      // reached and the last sentence may run over it.
      expect(passage.length).toBeLessThan(most);
      expect(minutes).toBeLessThanOrEqual(minutesPerDay);
    }
  });
});
