/*
 * Pins the edges of the time helpers: how a countdown reads and which phase it is in, how a race's
 * length is told, and how long to wait before the feed is read again.
 */
import { expect, test } from "vitest";
import { nextScheduledRefreshDelayMs } from "../hub/next-scheduled-refresh";
import { describeMode } from "../lobby/describe-mode";
import { countdownPhase, formatCountdown } from "./countdown";

// Text and phase are checked as a pair because they round differently. 59_001 ms already reads as
// a full minute, and one millisecond short of a day already reads as a day.
test.each([
  [0, "0:00", "started"],
  [1, "0:01", "imminent"],
  [30_000, "0:30", "imminent"],
  [59_001, "01:00", "soon"],
  [300_000, "05:00", "far"],
  [3_661_000, "01:01:01", "far"],
  [86_399_999, "1d 00:00", "far"],
  [191_221_000, "2d 05:07", "far"],
])("%i ms left reads %s", (ms, text, phase) => {
  expect([formatCountdown(ms), countdownPhase(ms)]).toEqual([text, phase]);
});

test("a race's length is told in minutes where it has whole ones", () => {
  expect(describeMode("timed", 60_000)).toBe("Timed · 1 min for the whole race");
  expect(describeMode("timed", 90_000)).toBe("Timed · 90s for the whole race");
  expect(describeMode("timed", null)).toBe(describeMode("wait_for_all", null));
});

test("the feed is read again behind the next start, by the service's clock", () => {
  const race = (scheduledStartAt: number | null, label = "scheduled" as const) => ({
    label,
    scheduledStartAt,
  });
  const entries = [race(null), race(1_000), race(9_000), race(5_000)];
  // The nearest start after 3_000 is 5_000, which is 2_000 away, so the expected delay ends 2_000
  // ms behind it.
  expect(nextScheduledRefreshDelayMs(entries, 3_000, 0)).toBe(4_000);
  expect(nextScheduledRefreshDelayMs(entries, 0, 9_000)).toBeNull();
  // Timers hold their delay in a signed 32-bit number, so a start further off has to be capped at
  // its maximum.
  expect(nextScheduledRefreshDelayMs([race(2 ** 40)], 0, 0)).toBe(2 ** 31 - 1);
});
