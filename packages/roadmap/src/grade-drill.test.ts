/*
 * Runs gradeDrill over a table of marks and runs, and compares the verdict, shortfalls, score and
 * advice of each grade.
 */
import { expect, test } from "vitest";
import { adviceFor, gradeDrill } from "./grade-drill";

const both = { passWpm: 50, passAccuracy: 95 };

// The undefined completion falls back to 1. The rows at 0.9 and 0.89 stand on either side of the
// completion floor, and the one at 500 WPM shows that speed doesn't raise a score held down by
// accuracy.
test.each([
  [{ passWpm: null, passAccuracy: null }, 1, 1, 0, "ungated", [0, 0], 1],
  [{ passWpm: 50 }, 50, 10, 1, "passed", [0, 0], 1],
  [{ passWpm: 50 }, 45, 10, undefined, "speed_short", [5, 0], 0.9],
  [both, 60, 90, 1, "accuracy_short", [0, 5], 90 / 95],
  [both, 500, 80, 1, "accuracy_short", [0, 15], 80 / 95],
  [both, 40, 99, 1, "speed_short", [10, 0], 0.8],
  [both, 40, 90, 1, "both_short", [10, 5], 0.8],
  [both, 60, 99, 0.9, "passed", [0, 0], 1],
  [both, 40, 99, 0.89, "incomplete", [10, 0], 0.8],
  [{ passWpm: 0, passAccuracy: 95 }, 0, 96, 1, "passed", [0, 0], 1],
] as const)("%j at %d WPM and %d%%, typed to %s: %s", (...row) => {
  const [mark, wpmNet, accuracy, completion, verdict, [wpm, accuracyShort], score] = row;
  const grade = gradeDrill({ mark, metrics: { wpmNet, accuracy }, completion });
  expect(grade).toMatchObject({
    verdict,
    passed: verdict === "passed" || verdict === "ungated",
    shortfall: { wpm, accuracy: accuracyShort },
    advice: adviceFor(verdict),
  });
  expect(grade.score).toBeCloseTo(score);
});
