import {
  computeDayStreaks,
  type DayStreaks,
  type StatsDailyResult,
  toLocalDay,
} from "@quillfield/validators/sessions";

export const WEEKS = 53;
export const DAYS_PER_WEEK = 7;

export const MONTH_LABELS = [
  "Jan",
  "Feb",
  "Mar",
  "Apr",
  "May",
  "Jun",
  "Jul",
  "Aug",
  "Sep",
  "Oct",
  "Nov",
  "Dec",
] as const;

export type ActivityBucket = 0 | 1 | 2 | 3 | 4;
export type DailyStats = StatsDailyResult["days"][number];

export interface ActivityDay {
  day: string;
  sessionCount: number;
  totalKeystrokes: number;
  bucket: ActivityBucket;
}

/** A year of days, a column for each week from Sunday to Saturday. */
export interface ActivityGrid {
  /** Null for a day still to come. */
  weeks: readonly (readonly (ActivityDay | null)[])[];
  months: readonly { label: string; column: number }[];
  totalSessions: number;
  activeDays: number;
  fromDay: string;
}

/** On the calendar, so that a change of the clocks neither skips nor repeats a day. */
const addDays = (date: Date, days: number): Date => {
  const moved = new Date(date);
  moved.setDate(moved.getDate() + days);
  return moved;
};

/** The Sunday with which the grid of a day begins. */
export const gridStart = (today: Date): Date =>
  addDays(today, -today.getDay() - (WEEKS - 1) * DAYS_PER_WEEK);

export function activityBucket(sessionCount: number): ActivityBucket {
  if (sessionCount <= 0) return 0;
  if (sessionCount <= 2) return 1;
  if (sessionCount <= 4) return 2;
  return sessionCount <= 7 ? 3 : 4;
}

export function buildActivityGrid(days: readonly DailyStats[], today: Date): ActivityGrid {
  const byDay = new Map(days.map((row) => [row.day, row]));
  const start = gridStart(today);
  const lastDay = toLocalDay(today);
  const months: { label: string; column: number }[] = [];
  let labelled = -1;
  let totalSessions = 0;
  let activeDays = 0;

  const dayAt = (column: number, weekday: number): ActivityDay | null => {
    const date = addDays(start, column * DAYS_PER_WEEK + weekday);
    const day = toLocalDay(date);
    if (day > lastDay) return null;
    const { sessionCount = 0, totalKeystrokes = 0 } = byDay.get(day) ?? {};
    if (sessionCount > 0) {
      totalSessions += sessionCount;
      activeDays += 1;
    }
    const month = date.getMonth();
    if (month !== labelled && date.getDate() <= DAYS_PER_WEEK) {
      months.push({ label: MONTH_LABELS[month] ?? "", column });
      labelled = month;
    }
    return { day, sessionCount, totalKeystrokes, bucket: activityBucket(sessionCount) };
  };
  const weeks = Array.from({ length: WEEKS }, (_, column) =>
    Array.from({ length: DAYS_PER_WEEK }, (_, weekday) => dayAt(column, weekday)),
  );
  return { weeks, months, totalSessions, activeDays, fromDay: toLocalDay(start) };
}

/**
 * The current run of days lasts until a whole day has passed without typing. Days later than today
 * come from a wrong clock.
 */
export function activityStreaks(days: readonly DailyStats[], today: Date): DayStreaks {
  const lastDay = toLocalDay(today);
  const active = days
    .filter(({ day, sessionCount }) => sessionCount > 0 && day <= lastDay)
    .map(({ day }) => day);
  const { current, longest } = computeDayStreaks(active);
  const latest = active.toSorted().at(-1);
  const isLive = latest === lastDay || latest === toLocalDay(addDays(today, -1));
  return { current: isLive ? current : 0, longest };
}
