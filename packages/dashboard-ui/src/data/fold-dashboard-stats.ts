import { activityStreaks, type DailyStats } from "@quillfield/typing-ui";
import { type DayStreaks, toLocalDay } from "@quillfield/validators/sessions";

export interface DashboardStats {
  bestWpm: number | null;
  /** Over the last seven days, each keystroke weighing the same; null without one. */
  accuracy7d: number | null;
  streak: DayStreaks;
  minutesThisWeek: number;
  /** The mean speed of each day with a run; `x` counts those days from 0. */
  trend: readonly { x: number; y: number }[];
  activeDays: number;
}

const sum = (rows: readonly DailyStats[], read: (row: DailyStats) => number): number =>
  rows.reduce((total, row) => total + read(row), 0);

/** The headline figures of all days, given in any order. */
export function foldDashboardStats(days: readonly DailyStats[], today: Date): DashboardStats {
  const typed = days
    .filter(({ sessionCount }) => sessionCount > 0)
    .toSorted((one, other) => (one.day < other.day ? -1 : 1));
  const firstOfWeek = toLocalDay(
    new Date(today.getFullYear(), today.getMonth(), today.getDate() - 6),
  );
  const week = typed.filter(({ day }) => day >= firstOfWeek && day <= toLocalDay(today));
  const keystrokes = sum(week, ({ totalKeystrokes }) => totalKeystrokes);
  return {
    bestWpm: typed.length ? Math.max(...typed.map(({ bestWpmNet }) => bestWpmNet)) : null,
    accuracy7d: keystrokes
      ? (100 * sum(week, ({ totalCorrect }) => totalCorrect)) / keystrokes
      : null,
    streak: activityStreaks(typed, today),
    minutesThisWeek: Math.round(sum(week, ({ totalSeconds }) => totalSeconds) / 60),
    trend: typed.map(({ wpmNetSum, sessionCount }, x) => ({ x, y: wpmNetSum / sessionCount })),
    activeDays: typed.length,
  };
}
