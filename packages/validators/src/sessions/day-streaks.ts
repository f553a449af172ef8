import { DayShape, isRealCalendarDay } from "../fields";

const MS_PER_DAY = 86_400_000;

export interface DayStreaks {
  /** The run of days that ends on the latest one, however long ago that was. */
  current: number;
  longest: number;
}

/** Counts days in a row. Repeated days count once, and what is no day doesn't count. */
export function computeDayStreaks(days: readonly string[]): DayStreaks {
  // As midnights in UTC, two days in a row are always equally far apart.
  const midnights = [...new Set(days)]
    .filter((day) => DayShape.safeParse(day).success && isRealCalendarDay(day))
    .map((day) => Date.parse(day))
    .sort((a, b) => a - b);
  const streaks = { current: 0, longest: 0 };
  midnights.forEach((midnight, at) => {
    const goesOn = midnight - (midnights[at - 1] ?? Number.NaN) === MS_PER_DAY;
    streaks.current = goesOn ? streaks.current + 1 : 1;
    streaks.longest = Math.max(streaks.longest, streaks.current);
  });
  return streaks;
}
