/*
 * Works out all badge figures of a profile in one pass over a finished list of runs, keeping
 * nothing between calls. Days and streaks come from countDays, the longest accurate row from
 * longestRow, and the rest from small reducers over the list. The order of the runs matters only
 * for the accurate row, as days are sorted here.
 */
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

const DAY_MS = 24 * 60 * 60 * 1000;
const TIMED_DURATIONS = new Set(["timed:15", "timed:30", "timed:60", "timed:120"]);

/**
 * An item that does not continue the row sets it back to 0, while the longest row so far stays. An
 * empty list gives 0.
 */
function longestRow<Item>(items: readonly Item[], continues: (item: Item) => boolean) {
  let row = 0;
  let longest = 0;
  for (const item of items) {
    row = continues(item) ? row + 1 : 0;
    longest = Math.max(longest, row);
  }
  return longest;
}

function countDays(runs: readonly CountedRun[], now: number) {
  // Days become whole numbers since 1970, so that neighbours differ by exactly 1. Runs without a
  // day drop out, as do texts that do not parse, since NaN is no integer.
  const days = [...new Set(runs.flatMap(({ localDay }) => localDay ?? []))]
    .map((day) => Date.parse(day) / DAY_MS)
    .filter(Number.isInteger)
    .sort((first, second) => first - second);
  const streaks: number[] = [];
  for (const [index, day] of days.entries()) {
    // Each entry is the length of the streak up to that day: days 10, 11 and 13 give 1, 2 and 1.
    // The first day has no predecessor, and its infinite distance starts a streak of 1.
    const follows = day - (days[index - 1] ?? Number.NEGATIVE_INFINITY) === 1;
    streaks.push(follows ? (streaks[index - 1] ?? 0) + 1 : 1);
  }
  // Somebody who typed yesterday can still go on today, and east of here it is tomorrow already.
  const isGoing = (days.at(-1) ?? 0) >= Math.floor(now / DAY_MS) - 1;
  return {
    activeDays: days.length,
    longestStreak: Math.max(0, ...streaks),
    currentStreak: isGoing ? (streaks.at(-1) ?? 0) : 0,
  };
}

/** What a user's runs of one profile, the oldest first, amount to. */
export function countBadgeStats(runs: readonly CountedRun[], now: number): BadgeStats {
  // Games stay out of speed, accuracy, mode and language figures, but still count towards runs,
  // keystrokes, minutes and days.
  const typed = runs.filter(({ mode }) => mode !== "game");
  const most = (values: number[]) => values.reduce((high, value) => Math.max(high, value), 0);
  const sum = (values: number[]) => values.reduce((total, value) => total + value, 0);
  // Null and empty texts are dropped before counting, so they are not a value of their own.
  const distinct = (values: (string | null)[]) => new Set(values.filter(Boolean)).size;

  return {
    ...emptyBadgeStats(),
    ...countDays(runs, now),
    bestWpm: most(typed.map(({ wpmNet }) => wpmNet)),
    cleanWpm: most(typed.filter(({ accuracy }) => accuracy >= 98).map(({ wpmNet }) => wpmNet)),
    bestAccuracy: most(typed.map(({ accuracy }) => accuracy)),
    highAccuracyRuns: typed.filter(({ accuracy }) => accuracy > 99).length,
    perfectRuns: typed.filter(({ uncorrectedErrors }) => uncorrectedErrors === 0).length,
    accuracyRunStreak: longestRow(typed, ({ accuracy }) => accuracy >= 95),
    totalRuns: runs.length,
    totalChars: sum(runs.map(({ totalKeystrokes }) => totalKeystrokes)),
    totalMinutes: sum(runs.map(({ durationSeconds }) => durationSeconds)) / 60,
    modesPlayed: distinct(typed.map(({ mode }) => mode)),
    timedDurations: distinct(
      typed.map(({ modeVariant }) => (TIMED_DURATIONS.has(modeVariant) ? modeVariant : null)),
    ),
    languagesTyped: distinct(typed.map(({ language }) => language)),
    gamesPlayed: distinct(runs.map(({ gameId }) => gameId)),
  };
}
