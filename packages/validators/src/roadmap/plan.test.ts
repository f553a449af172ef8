/*
 * Checks the plan's helpers on small made-up plans: progress, the open drill, locks, ratios, marks
 * and day arithmetic.
 */
import { describe, expect, test } from "vitest";
import {
  currentDrill,
  drillLock,
  isGated,
  nextDay,
  ratio,
  roadmapProgress,
  unlockedThroughDrill,
  weekProgress,
} from ".";

/**
 * Puts two days in a week: indexes 0 and 1 are days 1 and 2 of week 1, index 2 is day 1 of week 2.
 */
const plan = (...done: boolean[]) =>
  done.map((isDone, index) => ({
    week: 1 + Math.floor(index / 2),
    day: 1 + (index % 2),
    completedAt: isDone ? 1 : null,
  }));

describe("the plan", () => {
  // In the third case 3 drills are done, but the open one in third place ends the leading run, so
  // the plan is open through 3. In the last none is open, so the highest week and the length stand
  // in.
  test.each([
    [plan(), { done: 0, total: 0, currentWeek: 1 }, 1],
    [plan(false, false, false), { done: 0, total: 3, currentWeek: 1 }, 1],
    [plan(true, true, false, true), { done: 3, total: 4, currentWeek: 2 }, 3],
    [plan(true, true, true), { done: 3, total: 3, currentWeek: 2 }, 3],
  ])("case %# counts its progress and what is open", (drills, progress, unlocked) => {
    expect(roadmapProgress(drills)).toEqual(progress);
    expect(unlockedThroughDrill(drills)).toBe(unlocked);
  });

  test("finds the earliest open drill in any order and leaves the list as it is", () => {
    // Reversed, the list has week 2 first, so a search without sorting would return the wrong
    // drill.
    const drills = plan(true, false, false).reverse();
    const order = [...drills];
    expect(currentDrill(drills)).toMatchObject({ week: 1, day: 2 });
    expect(drills).toEqual(order);
    expect(weekProgress(drills, 1)).toEqual({ done: 1, total: 2 });
  });

  test("never locks a drill that was done", () => {
    const context = { unlockedThrough: 1 };
    const drill = { position: 5, completedAt: 1, passageStatus: "pending" } as const;
    // Position 5 lies beyond 1, yet completion lifts the curriculum lock. The pending lock is
    // independent of it.
    expect(drillLock(drill, context)).toEqual({ curriculum: false, pending: true });
    expect(drillLock({ ...drill, completedAt: null }, context).curriculum).toBe(true);
  });
});

test.each([
  [20, 40, 0.5],
  [50, 40, 1],
  [-5, 40, 0],
  [5, 0, 1],
  [0, null, 1],
])("%s reaches %s by %s", (actual, target, reached) => {
  expect(ratio(actual, target)).toBe(reached);
});

test("a mark of zero still gates a drill", () => {
  expect(isGated({ passWpm: 0, passAccuracy: null })).toBe(true);
  expect(isGated({ passWpm: null })).toBe(false);
});

test("the next day rolls over months, years and leap days", () => {
  // Date.UTC carries the overflow: December 32 becomes January 1, while February 29 exists in 2024
  // and stays.
  expect(["2024-02-28", "2023-12-31"].map(nextDay)).toEqual(["2024-02-29", "2024-01-01"]);
});
