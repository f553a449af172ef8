/*
 * Checks bandOf and streaks alone, then whole reports made from small builders. The builders fill
 * in neutral values and each test changes just what it is about, so their defaults are part of the
 * expected numbers. Most tests go through analyze, which chains plan, runs and report with days
 * cut in UTC; the others build the analyzer themselves to set a time zone, a history or nothing at
 * all.
 */
import type { SkillTag } from "@quillfield/engine";
import type {
  RoadmapDrillRun,
  RoadmapDrillView,
  RoadmapHistoryEntry,
  SkillSummary,
} from "@quillfield/validators/roadmap";
import { describe, expect, test } from "vitest";
import { bandOf, RoadmapSessionAnalyzer, streaks } from "..";

const DAY_MS = 24 * 60 * 60 * 1000;
/**
 * Date.UTC counts months from 0, so 1 is February. Noon keeps the instant well away from a change
 * of day.
 */
const START = Date.UTC(2025, 1, 27, 12);
const dayKey = (instant: number) => new Date(instant).toISOString().slice(0, 10);

/**
 * Week and day are read from the first two characters of the id: "21" is week 2, day 1. A longer
 * id such as "112" still falls on week 1, day 1.
 */
const drill = (id: string, changes: Partial<RoadmapDrillView> = {}): RoadmapDrillView => ({
  id,
  week: Number(id[0]),
  day: Number(id[1]),
  title: `Drill ${id}`,
  skills: ["home_row"],
  minutes: 10,
  instructions: "",
  passage: "a",
  passageStatus: "ready",
  completedAt: null,
  ...changes,
});

/**
 * The speed and accuracy equal the default targets of plan, so an unchanged run has a ratio of
 * exactly 1 on both.
 */
const run = (drillId: string, changes: Partial<RoadmapDrillRun> = {}): RoadmapDrillRun => ({
  drillId,
  endedAt: START,
  wpmNet: 40,
  wpmGross: 41,
  accuracy: 95,
  consistency: null,
  durationSeconds: 90,
  totalKeystrokes: 300,
  errorCount: 15,
  uncorrectedErrors: 1,
  ...changes,
});

/**
 * Only week 1 has a heading, which lets drills of week 2 show what a week without one gets.
 */
const plan = (drills: RoadmapDrillView[], targets = { netWpm: 40, accuracy: 95 }) => ({
  createdAt: START,
  targets,
  weeks: [{ week: 1, theme: "Aim", goal: "Hit them" }],
  drills,
});

const analyze = (drills: RoadmapDrillView[], runs: RoadmapDrillRun[] = [], now = START) =>
  new RoadmapSessionAnalyzer({ dayKey }).plan(plan(drills)).addAll(runs).report(now);

const skill = (name: SkillTag, errorRate: number): SkillSummary => ({
  skill: name,
  attempts: 20,
  errorRate,
  avgLatencyMs: 200,
  medianLatencyMs: 190,
});

/**
 * A null before stands for a skill with no earlier summary. The target of 30 WPM lies 10 below
 * that of plan.
 */
const pastPlan = (createdAt: number, diff: [SkillTag, number | null, number][]) =>
  ({
    createdAt,
    targets: { netWpm: 30, accuracy: 95 },
    diff: diff.map(([name, before, after]) => ({
      skill: name,
      before: before === null ? null : skill(name, before),
      after: skill(name, after),
    })),
  }) as RoadmapHistoryEntry;

describe("bandOf", () => {
  // The rows touch the limits: 36 / 40 is exactly 0.9 and still on track. In the next row 80 WPM
  // is twice its target, but 80.75 / 95 = 0.85 is the lower ratio and decides.
  const options = { aheadRatio: 1, onTrackRatio: 0.9 };
  test.each([
    [40, 95, { netWpm: 40, accuracy: 95 }, "ahead"],
    [36, 99, { netWpm: 40, accuracy: 95 }, "on_track"],
    [80, 80.75, { netWpm: 40, accuracy: 95 }, "behind"],
    [1, 95, { netWpm: 0, accuracy: 95 }, "ahead"],
    [45, 80, { netWpm: 40, accuracy: 0 }, "ahead"],
    [null, null, { netWpm: 40, accuracy: 95 }, null],
    [40, 95, { netWpm: 0, accuracy: 0 }, null],
  ])("%s WPM at %s%% against %j is %s", (wpmNet, accuracy, targets, band) => {
    expect(bandOf({ wpmNet, accuracy }, targets, options)).toBe(band);
  });
});

test("streaks go over a month's end, and yesterday's is still the current one", () => {
  const days = ["2025-03-01", "2025-02-27", "2025-02-28", "2025-02-28", "2025-02-20"];
  // The repeated day counts once, and the three days around the month's end make the streak; the
  // lone earlier day is a streak of 1.
  expect(streaks(days, "2025-03-02")).toEqual({ current: 3, longest: 3 });
  expect(streaks(days, "2025-03-03")).toEqual({ current: 0, longest: 3 });
  // The added day lies after today and is filtered out. Left in, it would be the last day and end
  // the current streak.
  expect(streaks([...days, "2026-01-06"], "2025-03-02").current).toBe(3);
  expect(streaks([], "2025-03-02")).toEqual({ current: 0, longest: 0 });
});

test("a streak outlives the long day on which the clocks go back", () => {
  // The en-CA format writes year, month and day in that order, so the keys sort as text and match
  // those of streaks.
  const zone = new Intl.DateTimeFormat("en-CA", { timeZone: "America/Los_Angeles" });
  const analyzer = new RoadmapSessionAnalyzer({ dayKey: (instant) => zone.format(instant) });
  // That Sunday has 25 hours, so 24 hours before 23:30 is 00:30 on the same day. Going back by
  // milliseconds would miss Saturday; stepping from one day key to the next doesn't.
  const saturday = Date.parse("2025-11-01T12:00-07:00");
  const { totals } = analyzer
    .plan(plan([drill("11")]))
    .add(run("11", { endedAt: saturday }))
    .report(Date.parse("2025-11-02T23:30-08:00"));
  expect(totals.currentStreak).toBe(1);
});

describe("the report", () => {
  test("holds neutral values where there is nothing to tell", () => {
    const empty = new RoadmapSessionAnalyzer().report(START);
    expect(empty).toMatchObject({
      progress: { done: 0, total: 0, currentWeek: 1, percent: 0 },
      totals: { runs: 0, minutesPractised: 0, currentStreak: 0, firstRunAt: null },
      bests: { wpmNet: null, accuracyDrillId: null },
      averages: { wpmNet: null, consistency: null },
      targets: { wpmGap: null, band: null },
      previous: null,
    });
    expect([empty.weeks, empty.grid, empty.trend, empty.skills]).toEqual([[], [], [], []]);
  });

  test("measures one run a drill of the plan, in the order in which they ended", () => {
    // Of five runs two count. The second run of "11" replaces the one at 99 WPM, the run without a
    // finite end is refused, and "gone" is no drill of the plan.
    const drills = [drill("11", { completedAt: 1 }), drill("12", { completedAt: 1 }), drill("21")];
    const report = analyze(
      drills,
      [
        run("11", { wpmNet: 99 }),
        run("11", { endedAt: START + DAY_MS, consistency: 80 }),
        run("12", { accuracy: 97 }),
        run("21", { endedAt: Number.NaN }),
        run("gone", { wpmNet: 200 }),
      ],
      START + 2 * DAY_MS,
    );
    expect(report.trend.map(({ x, drillId, week, day }) => [x, drillId, week, day])).toEqual([
      [1, "12", 1, 2],
      [2, "11", 1, 1],
    ]);
    // Two runs of 300 keystrokes and 90 seconds give 600 and 3 minutes. The last run was yesterday
    // as seen from the report, so the streak of 2 is still current.
    expect(report.totals).toEqual({
      runs: 2,
      keystrokes: 600,
      minutesPractised: 3,
      activeDays: 2,
      currentStreak: 2,
      longestStreak: 2,
      firstRunAt: START,
      lastRunAt: START + DAY_MS,
    });
    // Both runs have 40 WPM, and the tie goes to "12", which ended a day earlier.
    expect(report.bests).toEqual({
      wpmNet: 40,
      wpmNetDrillId: "12",
      accuracy: 97,
      accuracyDrillId: "12",
    });
    // The one run with a consistency sets the average; counting the missing one as 0 would give
    // 40.
    expect(report.averages).toMatchObject({ accuracy: 96, consistency: 80 });
    expect(report.weeks).toMatchObject([
      { week: 1, theme: "Aim", done: 2, total: 2, percent: 1, avgAccuracy: 96, band: "ahead" },
      { week: 2, theme: "", goal: "", done: 0, percent: 0, avgWpmNet: null, band: null },
    ]);
  });

  test("judges by the ten latest runs", () => {
    const ids = Array.from({ length: 12 }, (_, index) => `1${index + 1}`);
    // The ends go backwards, so the first ten ids are the latest runs. Ten at 50 and two at 10
    // make 520 WPM over 12 runs, while the recent average stays at 50.
    const runs = ids.map((id, index) =>
      run(id, { endedAt: START - index, wpmNet: index < 10 ? 50 : 10 }),
    );
    const { averages, targets } = analyze(
      ids.map((id) => drill(id)),
      runs,
    );
    expect(averages).toMatchObject({ recentWpmNet: 50, wpmNet: 520 / 12 });
    expect(targets).toMatchObject({ wpmGap: 10, accuracyGap: 0, band: "ahead" });
  });

  test("opens the days of a plan one by one, those without a mark at once", () => {
    // Only a speed mark, so accuracy plays no part for these drills. They are passed out of order
    // to show that the grid sorts them.
    const gated = { passWpm: 30 };
    const { grid } = analyze(
      [
        drill("21", gated),
        drill("12", { ...gated, passageStatus: "pending" }),
        drill("11", { ...gated, completedAt: 1 }),
        drill("13"),
        drill("14", { passageStatus: "pending" }),
      ],
      [run("11", { wpmNet: 28, accuracy: 10 }), run("13", { wpmNet: 10 })],
    );
    // "12" is current although its passage is pending, and "21" stays locked behind it. "13" and
    // "14" have no mark and so no lock.
    expect(grid.map((row) => row.map(({ state }) => state))).toEqual([
      ["done", "current", "todo", "pending"],
      ["locked"],
    ]);
    // "11" is judged by its own mark, 28 / 30 or about 0.93, despite 10% accuracy. "13" has none
    // and is held to the plan's targets, where 10 / 40 is far behind.
    expect(grid[0]?.map(({ band }) => band)).toEqual(["on_track", null, "behind", null]);
    expect(grid[0]?.map(({ mark }) => mark)).toEqual([
      { passWpm: 30, passAccuracy: null },
      { passWpm: 30, passAccuracy: null },
      null,
      null,
    ]);
  });

  test("shares the plan among its skills and flags what got worse since the last one", () => {
    const analyzer = new RoadmapSessionAnalyzer().plan(
      plan([
        drill("11", { skills: ["top_row", "capitals"], completedAt: 1 }),
        drill("12", { skills: ["top_row", "bottom_row"], minutes: 5 }),
      ]),
    );
    // Two past plans share the newest time and the first one counts, so the jump of capitals in
    // the oldest is ignored.
    const { skills, previous } = analyzer
      .add(run("11", { wpmNet: 30 }))
      .history([
        pastPlan(5, [
          ["top_row", 0.02, 0.05],
          ["capitals", 0.1, 0.1],
          ["bottom_row", 0.1, 0.04],
          ["home_row", 0.3, 0.1],
          ["symbols", null, 0.9],
        ]),
        pastPlan(5, []),
        pastPlan(4, [["capitals", 0, 1]]),
      ])
      .report(START);
    // Two drills with two skills each make four slots: top_row fills two of them, the others one.
    // Equal shares go by name.
    expect(skills).toMatchObject([
      { skill: "top_row", drills: 2, doneDrills: 1, minutes: 15, share: 0.5, flaggedWeak: true },
      { skill: "bottom_row", share: 0.25, avgWpmNet: null, band: null, flaggedWeak: false },
      { skill: "capitals", share: 0.25, avgWpmNet: 30, band: "behind" },
    ]);
    expect(previous).toMatchObject({ count: 3, lastCreatedAt: 5, wpmTargetDelta: 10 });
    // home_row moved by 0.2 and bottom_row by 0.06. The unchanged capitals are in neither list,
    // and symbols has no before.
    expect(previous?.improvedSkills.map((move) => move.skill)).toEqual(["home_row", "bottom_row"]);
    expect(previous?.regressedSkills.map((move) => move.skill)).toEqual(["top_row"]);
  });
});
