/*
 * Runs computeDayStreaks over short day lists and checks both counts.
 */
import { expect, test } from "vitest";
import { computeDayStreaks } from "./day-streaks";

// The repeated 2024-02-29 counts once. 2023-02-29 is no real day, so 28 February and 1 March still
// adjoin.
test.each([
  [[], 0, 0],
  [["2025-02-03", "2025-01-31", "2025-02-01", "2025-01-30"], 1, 3],
  [["2024-02-28", "2024-02-29", "2024-03-01", "2024-02-29"], 3, 3],
  [["2023-02-28", "2023-02-29", "2023-03-01", "yesterday"], 2, 2],
])("%j: %d days at the end, %d at best", (days, current, longest) => {
  expect(computeDayStreaks(days)).toEqual({ current, longest });
});
