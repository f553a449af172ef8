import { expect, test } from "vitest";
import { computeDayStreaks } from "./day-streaks";

test.each([
  [[], 0, 0],
  [["2025-01-30"], 1, 1],
  [["2025-02-03", "2025-01-30", "2025-02-01", "2025-01-31"], 1, 3],
  [["2024-02-28", "2024-02-29", "2024-02-30", "2024-03-01", "2024-03-01"], 3, 3],
])("%j: %i days now, %i at most", (days, current, longest) => {
  expect(computeDayStreaks(days)).toEqual({ current, longest });
});
