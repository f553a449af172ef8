import { MS_PER_DAY, toUtcMidnight } from "@quillfield/badges/progress";
import { type BadgeStats, BadgeStatsDto, emptyBadgeStats } from "@quillfield/validators/badges";
import { z } from "zod";

export interface CountedRun {
  mode: string;
  modeVariant: string;
  /** The text's own, as far as it is known. */
  language: string;
  gameId: string | null;
  wpmNet: number;
  accuracy: number;
  uncorrectedErrors: number;
  totalKeystrokes: number;
  durationSeconds: number;
  /** By the calendar of whoever typed it. */
  localDay: string | null;
  endedAt: number;
  /** Grows in the order in which the runs were filed. */
  filing: number;
}

/** A few quick keys are no speed. */
const SPEED_SECONDS = 10;
const TIMED_DURATIONS = new Set(["timed:15", "timed:30", "timed:60", "timed:120"]);

/** Goes up with every change of what counts: the figures that were kept are then counted anew. */
const RULES = 2;

/** By how much the day begins sooner than in UTC where it begins first. */
const EARLIEST_DAY_MS = 14 * 60 * 60 * 1000;

/** The figures of all runs so far, with what the next run needs to be added to them. */
export const KeptStats = BadgeStatsDto.extend({
  counted: z.object({
    rules: z.literal(RULES),
    latestEndedAt: z.number(),
    latestFiling: z.number(),
    accurateRow: z.number(),
    days: z.array(z.number()),
    modes: z.array(z.string()),
    durations: z.array(z.string()),
    languages: z.array(z.string()),
    games: z.array(z.string()),
  }),
});
export type KeptStats = z.infer<typeof KeptStats>;

/** Counts a user's runs of one profile, in their order, on top of those that were kept. */
export function createRunCount(now: number, kept?: KeptStats) {
  const latestDay = new Date(now + EARLIEST_DAY_MS).toISOString().slice(0, 10);
  const { counted, ...stats } = kept ?? { ...emptyBadgeStats(), counted: undefined };
  const days = createDayCount(counted?.days);
  const modes = new Set(counted?.modes);
  const durations = new Set(counted?.durations);
  const languages = new Set(counted?.languages);
  const games = new Set(counted?.games);
  let latestEndedAt = counted?.latestEndedAt ?? 0;
  let latestFiling = counted?.latestFiling ?? 0;
  let accurateRow = counted?.accurateRow ?? 0;

  function countTyping(run: CountedRun) {
    const { wpmNet, accuracy } = run;
    const hasSpeed = run.durationSeconds >= SPEED_SECONDS;
    if (hasSpeed) stats.bestWpm = Math.max(stats.bestWpm, wpmNet);
    if (hasSpeed && accuracy >= 98) stats.cleanWpm = Math.max(stats.cleanWpm, wpmNet);
    stats.bestAccuracy = Math.max(stats.bestAccuracy, accuracy);
    if (accuracy > 99) stats.highAccuracyRuns += 1;
    if (run.uncorrectedErrors === 0) stats.perfectRuns += 1;
    accurateRow = accuracy >= 95 ? accurateRow + 1 : 0;
    stats.accuracyRunStreak = Math.max(stats.accuracyRunStreak, accurateRow);
    stats.modesPlayed = modes.add(run.mode).size;
    stats.languagesTyped = languages.add(run.language).size;
    if (TIMED_DURATIONS.has(run.modeVariant)) durations.add(run.modeVariant);
    stats.timedDurations = durations.size;
  }

  return {
    /** Answers the figures as they stand with this run, all but the current streak. */
    add(run: CountedRun): Readonly<BadgeStats> {
      // A clock that was ahead would make every later run a late one.
      latestEndedAt = Math.max(latestEndedAt, Math.min(run.endedAt, now));
      latestFiling = Math.max(latestFiling, run.filing);
      stats.totalRuns += 1;
      stats.totalChars += run.totalKeystrokes;
      stats.totalMinutes += run.durationSeconds / 60;
      // One that has begun nowhere yet was typed by a wrong clock.
      if (run.localDay && run.localDay <= latestDay) days.add(run.localDay);
      stats.activeDays = days.size();
      stats.longestStreak = days.longest();
      if (run.gameId) stats.gamesPlayed = games.add(run.gameId).size;
      // A run without a keystroke has no errors either, and is no record.
      if (run.mode !== "game" && run.totalKeystrokes > 0) countTyping(run);
      return stats;
    },
    /** The figures on the day that it is for the user. */
    read: (today: string): BadgeStats => ({ ...stats, currentStreak: days.current(today) }),
    keep: (): KeptStats => ({
      ...stats,
      counted: {
        rules: RULES,
        latestEndedAt,
        latestFiling,
        accurateRow,
        days: days.list(),
        modes: [...modes],
        durations: [...durations],
        languages: [...languages],
        games: [...games],
      },
    }),
  };
}

/** Counts days in any order: a traveller's calendar can step back. */
function createDayCount(counted: readonly number[] = []) {
  /** For each day, the length of its streak; right for the first and the last day of one. */
  const streaks = new Map<number, number>();
  let longest = 0;
  let latest = 0;

  function count(day: number) {
    if (streaks.has(day)) return;
    const before = streaks.get(day - 1) ?? 0;
    const after = streaks.get(day + 1) ?? 0;
    const length = before + 1 + after;
    for (const edge of [day, day - before, day + after]) streaks.set(edge, length);
    longest = Math.max(longest, length);
    latest = Math.max(latest, day);
  }
  counted.forEach(count);

  return {
    add(localDay: string) {
      const day = numberOf(localDay);
      if (day !== null) count(day);
    },
    size: () => streaks.size,
    list: () => [...streaks.keys()],
    longest: () => longest,
    /** Somebody who typed yesterday can still go on today. */
    current: (today: string) =>
      latest >= (numberOf(today) ?? 0) - 1 ? (streaks.get(latest) ?? 0) : 0,
  };
}

function numberOf(day: string): number | null {
  const midnight = toUtcMidnight(day);
  return midnight === null ? null : midnight / MS_PER_DAY;
}
