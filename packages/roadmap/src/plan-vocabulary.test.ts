/*
 * Pins the words and colours of a plan at their edges: weeks outside 1 to 4, unknown skills,
 * missing marks and cells without a band.
 */
import { expect, test } from "vitest";
import { markLabel, skillLabel, toneOf, weekOrdinal, weekTint } from "./plan-vocabulary";

test("a week beyond the plan's four takes the colour of the nearest", () => {
  // Rounding comes before the clamp: 1.4 goes to 1 and 2.5 to 3, while 0 is lifted to 1 and 7
  // lowered to 4.
  expect([0, 1.4, 2.5, 7].map(weekOrdinal)).toEqual([1, 1, 3, 4]);
  expect(weekTint(9)).toBe("color-mix(in srgb, #9151B8 14%, var(--card))");
});

test("a skill from a newer service stands under its own name", () => {
  expect(skillLabel("same_finger_bigram")).toBe("Same-finger runs");
  // Plain objects inherit "constructor", so a bare lookup in the labels would give a function here
  // instead of the name.
  expect(["thumbs", "constructor"].map(skillLabel)).toEqual(["thumbs", "constructor"]);
});

test.each([
  [null, 95, "Target 95% accuracy"],
  [40, undefined, "Target 40 WPM"],
  [39.5, 94.5, "Target 40 WPM at 95%"],
  [undefined, null, null],
])("the mark %s, %s reads %s", (passWpm, passAccuracy, label) => {
  expect(markLabel(passWpm, passAccuracy)).toBe(label);
});

test.each([
  ["current", null, "todo"],
  ["todo", null, "todo"],
  ["locked", "ahead", "locked"],
  ["pending", null, "pending"],
  ["done", "on_track", "on_track"],
  ["done", null, "done"],
] as const)("a %s cell in band %s has the tone %s", (state, band, tone) => {
  expect(toneOf({ state, band })).toBe(tone);
});
