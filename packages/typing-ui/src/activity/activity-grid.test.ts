/*
 * Checks the year's grid and the streaks against one fixed "today", so that the results don't
 * depend on when the tests run. The expected days, month columns and totals all follow from that
 * date.
 */
import { describe, expect, test } from "vitest";
import {
  activityBucket,
  activityStreaks,
  buildActivityGrid,
  type DailyStats,
  gridStart,
} from "./activity-grid";

const typedOn = (day: string, sessionCount = 1): DailyStats => ({
  day,
  sessionCount,
  totalKeystrokes: 100,
  totalCorrect: 95,
  wpmNetSum: 40,
  totalSeconds: 60,
  bestWpmNet: 40,
});

/**
 * Months count from 0, so this is 29 March 2026. The late local hour would expose a day taken from
 * UTC, which is already the 30th in zones west of it.
 */
const sunday = new Date(2026, 2, 29, 23, 30);

describe("the year's grid", () => {
  test("ends with today, and begins 52 weeks before this one", () => {
    const grid = buildActivityGrid([], sunday);
    expect(grid.fromDay).toBe("2025-03-30");
    // 4 April is the Saturday of the same week, so its grid starts on the same Sunday.
    expect(gridStart(new Date(2026, 3, 4))).toEqual(new Date(2025, 2, 30));
    // The six empty places are the null cells of the days after today.
    expect(grid.weeks.at(-1)?.map((cell) => cell?.day)).toEqual(["2026-03-29", ...Array(6)]);
    const days = grid.weeks.flat().flatMap((cell) => cell?.day ?? []);
    // 52 full weeks and one Sunday make 365. The set would come out smaller if a day were
    // repeated.
    expect(new Set(days).size).toBe(365);
  });

  test("labels a month over the week that holds its first day", () => {
    const { months } = buildActivityGrid([], sunday);
    // The first column runs from 30 March to 5 April. March gets no label there, as its 30th is
    // past the first seven days of the month.
    expect(months.slice(0, 2)).toEqual([
      { label: "Apr", column: 0 },
      { label: "May", column: 4 },
    ]);
    expect(months).toHaveLength(12);
  });

  test("counts the days that it shows and no others", () => {
    // The rows with 9 sessions lie one day outside the grid at either end, so the total is 2 + 8.
    const days = [
      typedOn("2025-03-29", 9),
      typedOn("2025-03-30", 2),
      typedOn("2026-03-29", 8),
      typedOn("2026-03-30", 9),
    ];
    const grid = buildActivityGrid(days, sunday);
    expect(grid).toMatchObject({ totalSessions: 10, activeDays: 2 });
    expect(grid.weeks[0]?.[0]).toMatchObject({ sessionCount: 2, bucket: 1 });
  });

  test("grades a day by its sessions", () => {
    expect([0, 1, 2, 3, 4, 5, 7, 8].map(activityBucket)).toEqual([0, 1, 1, 2, 2, 3, 3, 4]);
  });
});

test.each([
  ["2026-03-29", 3],
  ["2026-03-28", 3],
  ["2026-03-27", 0],
])("three days up to %s are a streak of %d today", (last, current) => {
  const end = Date.parse(last);
  // The days come out of order, to show that the streak doesn't rely on sorted rows. Parsing and
  // printing both use UTC here, so no zone shifts them.
  const days = [2, 0, 1].map((back) =>
    typedOn(new Date(end - back * 86_400_000).toISOString().slice(0, 10)),
  );
  const idle = typedOn("2026-03-29", 0);
  // Typed by a clock that was ahead.
  const later = typedOn("2028-01-06");
  // A streak that ended yesterday still counts, and one that ended the day before is over. The
  // idle row is left out when today was typed on, which would give that day two rows.
  expect(activityStreaks([later, ...days, ...(last === idle.day ? [] : [idle])], sunday)).toEqual({
    current,
    longest: 3,
  });
});
