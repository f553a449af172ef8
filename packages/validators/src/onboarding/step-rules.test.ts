/*
 * Checks the step order with and without the notifications primer: the neighbours of every step,
 * the moves allowed between them, and what a step missing from the sequence resolves to.
 */
import { expect, test } from "vitest";
import { isLegalMove, nextStep, numberedSteps, previousStep, resolveStep } from ".";

const withPrimer = { notificationsPrimer: true };
const withoutPrimer = { notificationsPrimer: false };

// After the step come its next with and without the primer, then its previous with and without.
// Without the primer `notifications` isn't in the sequence: indexOf gives -1, the slice is empty,
// and the previous step is null.
test.each([
  ["welcome", "usageData", "usageData", null, null],
  ["usageData", "signIn", "signIn", "welcome", "welcome"],
  ["signIn", "keyboardGoal", "keyboardGoal", "usageData", "usageData"],
  ["keyboardGoal", "notifications", "warmUp", "usageData", "usageData"],
  ["notifications", "warmUp", "warmUp", "keyboardGoal", null],
  ["warmUp", "done", "done", "notifications", "keyboardGoal"],
  ["done", "done", "done", "warmUp", "warmUp"],
] as const)("the neighbours of %s", (step, next, nextWithout, previous, previousWithout) => {
  expect([nextStep(step, withPrimer), nextStep(step, withoutPrimer)]).toEqual([next, nextWithout]);
  expect([previousStep(step, withPrimer), previousStep(step, withoutPrimer)]).toEqual([
    previous,
    previousWithout,
  ]);
});

test("a move leads one step on or back, and never out of the end", () => {
  expect(isLegalMove("keyboardGoal", "usageData", withPrimer)).toBe(true);
  expect(isLegalMove("keyboardGoal", "keyboardGoal", withPrimer)).toBe(true);
  // Going back skips the sign-in and lands on `usageData`, so `signIn` itself is refused. `warmUp`
  // is refused because `notifications` comes first while the primer is on.
  expect(isLegalMove("keyboardGoal", "signIn", withPrimer)).toBe(false);
  expect(isLegalMove("keyboardGoal", "warmUp", withPrimer)).toBe(false);
  expect(isLegalMove("done", "warmUp", withPrimer)).toBe(false);
  expect(isLegalMove("done", "done", withPrimer)).toBe(false);
});

test("a step that has gone stands for the next one, and has no dot", () => {
  expect(resolveStep("notifications", withPrimer)).toBe("notifications");
  expect(resolveStep("notifications", withoutPrimer)).toBe("warmUp");
  // Seven steps less `signIn` and `done` leave 5; without the primer `notifications` goes too,
  // which leaves 4.
  expect(numberedSteps(withPrimer)).toHaveLength(5);
  expect(numberedSteps(withoutPrimer)).toHaveLength(4);
});
