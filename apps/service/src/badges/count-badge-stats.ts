import { MS_PER_DAY, toUtcMidnight } from "@quillfield/badges/progress";
import { type BadgeStats, emptyBadgeStats } from "@quillfield/validators/badges";

export interface CountedRun {
  mode: string;
  modeVariant: string;
  language: string;
  gameId: string | null;
  wpmNet: number;
  accuracy: number;
  uncorrectedErrors: number;
  totalKeystrokes: number;
  durationSeconds: number;
  localDay: string | null;
}

/** A few quick keys are no speed. */
const SPEED_SECONDS = 10;
const TIMED_DURATIONS = new Set(["timed:15", "timed:30", "timed:60", "timed:120"]);

/**
 * What a user's runs of one profile, the oldest first, amount to. `onCounted` sees the figures as
 * they stood after each run, all but the current streak.
 */
export function countBadgeStats<Run extends CountedRun>(
  runs: readonly Run[],
  now: number,
  onCounted?: (stats: Readonly<BadgeStats>, run: Run) => void,
): BadgeStats {
  const stats = emptyBadgeStats();
  const days = createDayCount();
  const modes = new Set<string>();
  const durations = new Set<string>();
  const languages = new Set<string>();
  const games = new Set<string>();
  let accurateRow = 0;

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

  for (const run of runs) {
    stats.totalRuns += 1;
    stats.totalChars += run.totalKeystrokes;
    stats.totalMinutes += run.durationSeconds / 60;
    if (run.localDay) days.add(run.localDay);
    stats.activeDays = days.size();
    stats.longestStreak = days.longest();
    if (run.gameId) stats.gamesPlayed = games.add(run.gameId).size;
    // A run without a keystroke has no errors either, and is no record.
    if (run.mode !== "game" && run.totalKeystrokes > 0) countTyping(run);
    onCounted?.(stats, run);
  }
  return { ...stats, currentStreak: days.current(now) };
}

/** Counts days in any order: a traveller's calendar can step back. */
function createDayCount() {
  /** For each day, the length of its streak; right for the first and the last day of one. */
  const streaks = new Map<number, number>();
  let longest = 0;
  let latest = 0;
  return {
    add(localDay: string) {
      const midnight = toUtcMidnight(localDay);
      if (midnight === null) return;
      const day = midnight / MS_PER_DAY;
      if (streaks.has(day)) return;
      const before = streaks.get(day - 1) ?? 0;
      const after = streaks.get(day + 1) ?? 0;
      const length = before + 1 + after;
      for (const edge of [day, day - before, day + after]) streaks.set(edge, length);
      longest = Math.max(longest, length);
      latest = Math.max(latest, day);
    },
    size: () => streaks.size,
    longest: () => longest,
    /** Somebody who typed yesterday can still go on today. */
    current(now: number) {
      const date = new Date(now);
      // The user's own day: this service runs on their machine.
      const today = Date.UTC(date.getFullYear(), date.getMonth(), date.getDate()) / MS_PER_DAY;
      return latest >= today - 1 ? (streaks.get(latest) ?? 0) : 0;
    },
  };
}
