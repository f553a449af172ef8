/*
 * Checks the countdown texts, the card states and the blobs through plain function calls, without
 * rendering. Instants are passed in as numbers, so nothing depends on the real clock.
 */
import { expect, test } from "vitest";
import { blobPalette, blobPath, blobSeed, SPECIAL_HUES, WEEKLY_HUES } from "./blob-shape";
import { competitionActionLabel, competitionCardState, stateLine } from "./card-state";
import { countdownUrgency, formatCountdown } from "./countdown";

const SECOND = 1000;
const HOUR = 3600 * SECOND;
const DAY = 24 * HOUR;

// The rows sit on the edges: exactly one hour is still "imminent" and one millisecond more is
// "soon". The last shows that 5.9 hours are cut to 5, not rounded to 6.
test.each([
  [0, "Closed", "over"],
  [999, "0s", "imminent"],
  [60 * SECOND - 1, "59s", "imminent"],
  [60 * SECOND, "1m 0s", "imminent"],
  [HOUR, "1h 0m", "imminent"],
  [HOUR + 1, "1h 0m", "soon"],
  [DAY, "1d 0h", "soon"],
  [2 * DAY + 5.9 * HOUR, "2d 5h", "far"],
])("%i ms before the end it says %s, and is %s", (left, text, urgency) => {
  expect(formatCountdown(left)).toBe(text);
  expect(countdownUrgency(left)).toBe(urgency);
});

// Each row is judged at instant 50. With 100 as the end, 50 ms are left, hence "Ends in 0s".
test.each([
  ["active", 0, 100, 2, "Start attempt", "Ends in 0s"],
  ["scheduled", 50, 100, 2, "Start attempt", "Ends in 0s"],
  ["active", 0, 100, 0, "No attempts remaining", "Ends in 0s"],
  ["scheduled", 51, 100, 0, "Not open yet", `Opens ${new Date(51).toLocaleDateString()}`],
  ["active", 0, 50, 0, "Competition closed", "Closed"],
  ["closed", 0, 100, 2, "Competition closed", "Closed"],
] as const)(
  "one stored as %s from %i to %i, with %i attempts left, is offered at 50 with: %s",
  (status, startsAt, endsAt, attemptsRemaining, label, line) => {
    const state = competitionCardState({ status, startsAt, endsAt, attemptsRemaining }, 50);
    expect(competitionActionLabel(state)).toBe(label);
    expect(stateLine(state, endsAt, 50)).toBe(line);
  },
);

test("every competition has a blob of its own, always the same, within its box", () => {
  const ids = Array.from({ length: 200 }, (_, index) => `weekly-${index}`);
  const paths = ids.map((id) => blobPath(blobSeed(id)));
  expect(new Set(paths).size).toBe(ids.length);
  expect(blobPath(blobSeed("weekly-7"))).toBe(paths[7]);
  for (const path of paths) {
    const numbers = path.match(/-?[\d.]+/g)?.map(Number) ?? [];
    // One start point of 2 numbers and 8 curves of 2 points each: 2 + 8 × 4 = 34.
    expect(numbers).toHaveLength(34);
    expect(Math.min(...numbers)).toBeGreaterThanOrEqual(0);
    expect(Math.max(...numbers)).toBeLessThanOrEqual(200);
  }
  expect(new Set(ids.map((id) => blobPalette(id, "weekly")))).toEqual(new Set(WEEKLY_HUES));
  // The type picks the set of hues, even where the id begins with "weekly".
  expect(SPECIAL_HUES).toContain(blobPalette("weekly-7", "special"));
});
