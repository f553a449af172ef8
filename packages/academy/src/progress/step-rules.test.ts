/*
 * Checks the steps built from real chapters and lessons, and the rules applied to them: where to
 * resume, whether the learner may go on and how full the bar is. The expected counts follow the
 * course's content and change with it.
 */
import { expect, test } from "vitest";
import { buildChapterSteps } from "./chapter-steps";
import { stepsForLesson } from "./lesson-steps";
import { canAdvance, clampResume, stepProgress } from "./step-rules";

// For ch1, 8 sections to read, 8 checks and the summary make 17.
test.each([
  ["ch1", 17, 8],
  ["ch2", 21, 10],
  ["ch3", 13, 6],
  ["ch4", 15, 7],
  ["practice-paragraphs", 7, 0],
  ["ch9", 0, 0],
])("chapter %s has %i steps, %i of them checks", (chapterId, count, checks) => {
  const steps = buildChapterSteps(chapterId);
  expect(steps).toHaveLength(count);
  expect(steps.filter(({ kind }) => kind === "check")).toHaveLength(checks);
  if (count === 0) return;
  expect(steps[0]).toEqual({
    kind: "read",
    sectionId: `${chapterId}-s1`,
    heading: "Before you start",
  });
  expect(steps.at(-1)).toEqual({ kind: "summary" });
});

/**
 * Has 9 steps, at indexes 0 to 8, with the summary last; the numbers below depend on that.
 */
const lesson2 = stepsForLesson(2);

// A stored 8 opens the summary itself, but 9 is past the end and falls back to 7, the step before
// it. The list cut to 5 steps has no summary, so there 9 opens its last step, 4.
test.each([
  [lesson2, null, 0],
  [lesson2, -1, 0],
  [lesson2, Number.NaN, 0],
  [lesson2, 2.7, 2],
  [lesson2, 8, 8],
  [lesson2, 9, 7],
  [lesson2.slice(0, 5), 9, 4],
  [[], 3, 0],
])("a stored place opens a step that exists (%#)", (steps, stored, index) => {
  expect(clampResume(steps, stored)).toBe(index);
});

test("only a drill that isn't passed holds the learner", () => {
  const drill = { kind: "practice", screenOrdinal: 2 } as const;
  expect(canAdvance(drill, { passedScreens: [1, 3], lessonPassed: false })).toBe(false);
  expect(canAdvance(drill, { passedScreens: [2], lessonPassed: false })).toBe(true);
  expect(canAdvance(drill, { passedScreens: [3], lessonPassed: true })).toBe(true);
  const others = [...lesson2, ...buildChapterSteps("ch1")].filter(
    ({ kind }) => kind !== "practice",
  );
  for (const step of others) {
    expect(canAdvance(step, { passedScreens: [], lessonPassed: false })).toBe(true);
  }
});

test("the bar fills from the first step to the last", () => {
  expect([0, 4, 8, 12].map((index) => stepProgress(lesson2, index))).toEqual([0, 0.5, 1, 1]);
  // A single step counts as full; dividing by the steps after the first would mean dividing by 0.
  expect(stepProgress(lesson2.slice(0, 1), 0)).toBe(1);
});
