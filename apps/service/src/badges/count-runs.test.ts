/*
 * Checks the running count of badge figures: what counts as typing, what counts as speed, how
 * figures grow run by run, and how days form streaks. Each case goes through countRuns, which
 * stops halfway, stores the count as JSON and resumes from it, so state that keep fails to carry
 * over can show up as a wrong figure.
 */
import type { BadgeStats } from "@quillfield/validators/badges";
import { describe, expect, test } from "vitest";
import { type CountedRun, createRunCount, KeptStats } from "./count-runs";

/**
 * The defaults sit between thresholds: an accuracy of 96 continues the accurate row, which needs
 * 95, but is too low for cleanWpm, which needs 98. One uncorrected error keeps the run from being
 * perfect.
 */
const run = (overrides: Partial<CountedRun>): CountedRun => ({
  mode: "timed",
  modeVariant: "timed:30",
  language: "en",
  gameId: null,
  wpmNet: 50,
  accuracy: 96,
  uncorrectedErrors: 1,
  totalKeystrokes: 100,
  durationSeconds: 30,
  localDay: "2024-02-28",
  endedAt: 0,
  filing: 0,
  ...overrides,
});

function countRuns(
  runs: CountedRun[],
  today: string,
  onCounted: (stats: Readonly<BadgeStats>) => void = () => {},
): BadgeStats {
  const now = Date.parse(`${today}T12:00Z`);
  const first = createRunCount(now);
  // Rounded up, so that five runs split into three and two, and a single run is counted before the
  // break.
  const half = Math.ceil(runs.length / 2);
  for (const each of runs.slice(0, half)) onCounted(first.add(each));
  // The figures rest in the database between any two runs.
  const kept = KeptStats.parse(JSON.parse(JSON.stringify(first.keep())));
  const count = createRunCount(now, kept);
  for (const each of runs.slice(half)) onCounted(count.add(each));
  return count.read(today);
}

describe("the count of runs", () => {
  test("keeps games out of the typing records but counts their volume", () => {
    const stats = countRuns(
      [
        run({ wpmNet: 70, accuracy: 94 }),
        run({ wpmNet: 60, accuracy: 99.5, uncorrectedErrors: 0 }),
        run({ mode: "game", gameId: "g", modeVariant: "g", wpmNet: 200, accuracy: 100 }),
        run({ modeVariant: "timed:45" }),
        run({ accuracy: 100, uncorrectedErrors: 0, totalKeystrokes: 0 }),
      ],
      "2024-02-28",
    );
    // The accurate row starts anew after 94, then 99.5 and the default 96 make 2; the game and the
    // run without keystrokes neither extend nor break it. All five runs give 5 × 30 / 60 = 2.5
    // minutes.
    expect(stats).toMatchObject({
      bestWpm: 70,
      cleanWpm: 60,
      perfectRuns: 1,
      highAccuracyRuns: 1,
      accuracyRunStreak: 2,
      bestAccuracy: 99.5,
      totalRuns: 5,
      totalMinutes: 2.5,
      timedDurations: 1,
      modesPlayed: 1,
      gamesPlayed: 1,
    });
  });

  test("takes no speed from a few quick keys", () => {
    const quick = run({ wpmNet: 165, accuracy: 100, durationSeconds: 1.6 });
    // Ten seconds is exactly enough for a speed, so the second run's 50 counts while the 165 does
    // not.
    const stats = countRuns([quick, run({ durationSeconds: 10, accuracy: 99 })], "2024-02-28");
    expect(stats).toMatchObject({ bestWpm: 50, cleanWpm: 50, totalRuns: 2 });
  });

  test("tells how the figures stood after each run", () => {
    const runs = [80, 99, 99.5, 90].map((accuracy) => run({ accuracy }));
    const seen: number[] = [];
    countRuns(runs, "2024-02-28", ({ accuracyRunStreak }) => seen.push(accuracyRunStreak));
    // The last run breaks the row, yet the figure stays at 2 because it is the longest so far.
    expect(seen).toEqual([0, 1, 2, 2]);
  });

  test.each([
    ["2024-03-01", 3],
    ["2024-03-02", 3],
    ["2024-03-03", 0],
  ])("on %s the streak that ended on 1 March is %i days", (today, currentStreak) => {
    // Out of order on purpose, with one day twice. The day in 2025 lies ahead of the clock and is
    // ignored, which leaves four days; 28 and 29 February and 1 March form the streak of 3.
    const days = [
      "2025-01-06",
      "2024-02-20",
      "2024-02-28",
      "2024-03-01",
      "2024-02-29",
      "2024-02-29",
    ];
    const stats = countRuns(
      days.map((localDay) => run({ localDay })),
      today,
    );
    expect(stats).toMatchObject({ activeDays: 4, longestStreak: 3, currentStreak });
  });
});
