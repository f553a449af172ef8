/*
 * Feeds typed runs made by typedRun into writeReview and checks the sentences that come out. Most
 * tests go through the review helper, which parses the result with SessionReview, so they also
 * check that the review fits its schema.
 */
import { SessionReview } from "@quillfield/validators/sessions";
import { typedRun } from "@quillfield/validators/testing";
import { describe, expect, test } from "vitest";
import { writeReview } from "./write-review";

const text = "The quick brown fox jumps over the lazy dog while the other dogs look on. ".repeat(3);

const review = (
  source: string,
  missEvery = 0,
  earlier = [] as { wpmNet: number; accuracy: number }[],
) => {
  // missEvery of 0 gives a run without misses.
  const { summary, analysis } = typedRun({}, { text: source, missEvery });
  return SessionReview.parse(writeReview(summary, analysis, earlier));
};

describe("writeReview", () => {
  test("praises a clean run and finds no misses in it", () => {
    const { summary, strengths, focus, trendNote } = review(text);
    expect(summary).toContain("Not one keystroke went wrong.");
    expect(strengths).toContain("Every keystroke was right at once.");
    expect(JSON.stringify(focus)).not.toContain("missed");
    expect(trendNote).toBe("");
  });

  test("names what was missed and words to practise", () => {
    // A miss at every seventh key brings accuracy below 90, which is what selects this headline.
    const { summary, focus, nextSteps, headline, roadmapReason } = review(text, 7);
    expect(summary).toContain("corrected them all; they still count against accuracy.");
    expect(headline).toBe("Your fingers are ahead of your eyes");
    expect(focus[0]?.why).toMatch(/^missed \d+ of \d+ times/);
    expect(nextSteps[1]).toMatch(/ten times over: \w+/);
    expect(roadmapReason).toContain(focus[0]?.target);
  });

  test("speaks of one slip and one word as one", () => {
    // The text has 10 characters and one z; typing x for it adds one wrong keystroke, which makes
    // the 11 expected below.
    const { summary, analysis } = typedRun(
      {},
      { text: "a lazy dog", missEvery: 0, misses: { z: "x" } },
    );
    const { summary: sentences, nextSteps } = writeReview(summary, analysis, []);
    expect(sentences).toContain("1 keystroke of 11 went wrong, and you corrected it; it still");
    expect(nextSteps).toContainEqual("Type this word as a custom text, ten times over: lazy");
  });

  test("compares with earlier runs of the kind", () => {
    const slower = [{ wpmNet: 1, accuracy: 80 }];
    expect(review(text, 0, slower)).toMatchObject({
      headline: "Your fastest run of this kind so far",
      trendNote: expect.stringMatching(
        /^\d+ WPM faster than your last run of this kind, with better/,
      ),
    });
    // The mean of 300, 1 and 1 is about 101 WPM, so the typed run has to stay below that.
    const faster = [{ wpmNet: 300, accuracy: 100 }, ...slower, ...slower];
    expect(review(text, 0, faster).trendNote).toContain("slower than your last 3 runs");
  });

  // Extremes of length: a single letter, nothing but whitespace, one word of 300 letters, and
  // words of 120 letters each. The second call misses often, so that long units reach the focus
  // list and the practice words.
  test.each([["a"], [" \n \n \n \n"], ["x".repeat(300)], [`${"ab".repeat(60)} `.repeat(4)]])(
    "stays within the record for %.10s",
    (source) => {
      expect(() => review(source)).not.toThrow();
      expect(() => review(source, 2)).not.toThrow();
    },
  );
});
