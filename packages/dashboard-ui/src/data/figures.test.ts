/*
 * Checks the calculations behind the dashboard with fixed inputs and without rendering: the fold
 * of daily stats, the heat of the keys and the two duration texts. The current day and time are
 * passed in, so the results don't depend on when the tests run.
 */
import { type DailyStats, heatBucket } from "@quillfield/typing-ui";
import { expect, test } from "vitest";
import { closesIn, formatMinutes } from "../cards/duration-texts";
import { foldDashboardStats } from "./fold-dashboard-stats";
import { keyHeatFromStats } from "./key-heat";

/**
 * Months count from 0, so this is noon on 29 March 2026, local time.
 */
const today = new Date(2026, 2, 29, 12);
const typedOn = (day: string, fields: Partial<DailyStats> = {}): DailyStats => ({
  day,
  sessionCount: 1,
  totalKeystrokes: 0,
  totalCorrect: 0,
  wpmNetSum: 40,
  totalSeconds: 0,
  bestWpmNet: 40,
  ...fields,
});

test("the week's figures weigh keystrokes, and the year's best may be older", () => {
  // The week runs from the 23rd to the 29th and holds the first two rows. Their 905 correct of
  // 1010 keystrokes make 89.6%, where averaging the days' 50% and 90% would give 70%. Their 89
  // seconds round to 1 minute. The 22nd lies outside the week but still supplies the best of 90,
  // and the 20th, having no session, counts for nothing.
  const days = [
    typedOn("2026-03-29", { totalKeystrokes: 10, totalCorrect: 5, totalSeconds: 30 }),
    typedOn("2026-03-23", { totalKeystrokes: 1000, totalCorrect: 900, totalSeconds: 59 }),
    typedOn("2026-03-22", { totalKeystrokes: 500, totalSeconds: 600, bestWpmNet: 90 }),
    typedOn("2026-03-21", { sessionCount: 2, wpmNetSum: 100, bestWpmNet: 60 }),
    typedOn("2026-03-20", { sessionCount: 0, bestWpmNet: 200 }),
  ];
  const stats = foldDashboardStats(days, today);
  expect(stats).toMatchObject({
    bestWpm: 90,
    streak: { current: 1, longest: 3 },
    minutesThisWeek: 1,
    activeDays: 4,
  });
  expect(stats.accuracy7d).toBeCloseTo(89.6, 1);
  // Oldest day first, though the rows came newest first: the 21st gives 100 / 2 = 50, the other
  // days 40 each.
  expect(stats.trend).toEqual([50, 40, 40, 40].map((y, x) => ({ x, y })));
  expect(foldDashboardStats([], today)).toMatchObject({ bestWpm: null, accuracy7d: null });
});

test("each key is judged by fixed standards, not against the worst one", () => {
  const typed = (unit: string, attempts: number, errors: number, latencyMs = 200) => ({
    unit,
    unitType: unit.length === 1 ? ("key" as const) : ("bigram" as const),
    attempts,
    errors,
    latencySumMs: latencyMs * attempts,
    latencyCount: attempts,
  });
  // Errors of 2%, 4% and 10% spread `a` to `c` over the buckets, while `d` peaks on its 500 ms
  // alone. Neither `e`, with 4 attempts, nor the bigram `ab` gets a cell.
  const heat = keyHeatFromStats([
    typed("a", 1000, 20),
    typed("b", 1000, 40),
    typed("c", 1000, 100),
    typed("d", 1000, 0, 500),
    typed("e", 4, 4),
    typed("ab", 1000, 1000),
  ]);
  expect(Object.fromEntries(Object.keys(heat).map((key) => [key, heatBucket(heat[key])]))).toEqual({
    a: "low",
    b: "mid",
    c: "peak",
    d: "peak",
  });
  expect(heat.a?.summary).toMatchObject({ errorRate: 0.02, avgLatencyMs: 200, p95LatencyMs: 200 });
});

test.each([
  [0, "—"],
  [45, "45m"],
  [120, "2h"],
  [125, "2h 5m"],
])("%d minutes read %s", (minutes, text) => {
  expect(formatMinutes(minutes)).toBe(text);
});

// Minutes left, counted from a `now` of 0.
test.each([
  [0, "Closed"],
  [59, "Closing soon"],
  [61, "Closes in 1 hour"],
  [23 * 60 + 59, "Closes in 23 hours"],
  [35 * 60, "Closes in 1 day"],
  [36 * 60, "Closes in 2 days"],
])("with %d minutes left: %s", (minutes, text) => {
  expect(closesIn(minutes * 60_000, 0)).toBe(text);
});
