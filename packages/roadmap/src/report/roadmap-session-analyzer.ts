/*
 * Collects a plan, its runs and the plans before it through chained calls, and computes nothing
 * until report is asked for, so those calls may come in any order. The report starts from the
 * plan's drills and looks up their runs, which leaves out stored runs of other drills. One list of
 * runs in order of time feeds the totals, bests, averages and trend, while weeks, grid and skills
 * look runs up by drill id.
 */
import { compareText } from "@quillfield/engine";
import {
  DEFAULT_ROADMAP_ANALYSIS_OPTIONS,
  EMPTY_PLAN,
  meanOf,
  type RoadmapDrillRun,
  type RoadmapHistoryEntry,
  roadmapProgress,
  weekProgress,
} from "@quillfield/validators/roadmap";
import { bandOf, type RoadmapAnalysisOptions } from "./band";
import { buildGrid } from "./build-grid";
import { compareWithPrevious } from "./compare-with-previous";
import type { RoadmapSessionReport, RoadmapWeekReport } from "./roadmap-report";
import { streaks } from "./streaks";
import { averagesOf, sumUpSkills } from "./sum-up-skills";

type Plan = typeof EMPTY_PLAN;

/** Folds a plan, the runs that completed its drills and the plans before it into one report. */
export class RoadmapSessionAnalyzer {
  private readonly options: RoadmapAnalysisOptions;
  private readonly runs = new Map<string, RoadmapDrillRun>();
  private current: Plan = EMPTY_PLAN;
  private pastPlans: readonly RoadmapHistoryEntry[] = [];

  constructor(options: Partial<RoadmapAnalysisOptions> = {}) {
    this.options = { ...DEFAULT_ROADMAP_ANALYSIS_OPTIONS, ...options };
  }

  plan(plan: Plan): this {
    // Replaces the plan but keeps the runs added so far; those whose drill ids are in the new plan
    // count towards it.
    this.current = plan;
    return this;
  }

  /** A drill has one run: the last one added. */
  add(run: RoadmapDrillRun): this {
    // An end of NaN would upset the sort by time and has no day, so such a run is skipped and an
    // earlier one of the same drill stays.
    if (Number.isFinite(run.endedAt)) this.runs.set(run.drillId, run);
    return this;
  }

  addAll(runs: readonly RoadmapDrillRun[]): this {
    for (const run of runs) this.add(run);
    return this;
  }

  history(pastPlans: readonly RoadmapHistoryEntry[]): this {
    // A copy, so that later changes to the caller's array don't reach the report.
    this.pastPlans = [...pastPlans];
    return this;
  }

  report(now: number): RoadmapSessionReport {
    const { options, current: plan } = this;
    const { drills, targets } = plan;
    const runOf = (drillId: string) => this.runs.get(drillId);
    // Drills without a run add nothing. The drill id settles equal ends, so the order doesn't
    // depend on that of the drills; the recent window, the trend and the ties among the bests rely
    // on it.
    const runs = drills
      .flatMap(({ id }) => runOf(id) ?? [])
      .sort((a, b) => a.endedAt - b.endedAt || compareText(a.drillId, b.drillId));
    // The list ascends in time, so its tail holds the latest runs; when there are fewer than the
    // window, it takes them all.
    const recent = averagesOf(runs.slice(-options.recentWindow));
    const previous = compareWithPrevious(targets.netWpm, this.pastPlans);
    // Without a previous plan this is a Set of undefined, which is empty, and no skill is flagged.
    const regressed = new Set(previous?.regressedSkills.map(({ skill }) => skill));
    const progress = roadmapProgress(drills);

    return {
      progress: { ...progress, percent: shareOf(progress) },
      totals: this.sumUp(runs, now),
      bests: findBests(runs),
      averages: {
        ...averagesOf(runs),
        consistency: meanOf(runs.flatMap(({ consistency }) => consistency ?? [])),
        recentWpmNet: recent.wpmNet,
        recentAccuracy: recent.accuracy,
      },
      targets: {
        netWpm: targets.netWpm,
        accuracy: targets.accuracy,
        wpmGap: recent.wpmNet === null ? null : recent.wpmNet - targets.netWpm,
        accuracyGap: recent.accuracy === null ? null : recent.accuracy - targets.accuracy,
        band: bandOf(recent, targets, options),
      },
      weeks: this.reportWeeks(),
      grid: buildGrid(plan, runOf, options),
      trend: this.findTrend(runs),
      paceLine: targets.netWpm,
      skills: sumUpSkills(plan, runOf, regressed, options),
      previous,
    };
  }

  private sumUp(runs: readonly RoadmapDrillRun[], now: number): RoadmapSessionReport["totals"] {
    // Taken off the options and called on its own, so a dayKey passed in can't rely on this. Runs
    // and now go through the same function, or their days couldn't be compared.
    const { dayKey } = this.options;
    const days = runs.map(({ endedAt }) => dayKey(endedAt));
    const { current, longest } = streaks(days, dayKey(now));
    return {
      runs: runs.length,
      keystrokes: runs.reduce((sum, run) => sum + run.totalKeystrokes, 0),
      minutesPractised: runs.reduce((sum, run) => sum + run.durationSeconds, 0) / 60,
      activeDays: new Set(days).size,
      currentStreak: current,
      longestStreak: longest,
      firstRunAt: runs[0]?.endedAt ?? null,
      lastRunAt: runs.at(-1)?.endedAt ?? null,
    };
  }

  private reportWeeks(): RoadmapWeekReport[] {
    const { drills, weeks, targets } = this.current;
    const headings = new Map(weeks.map((heading) => [heading.week, heading]));
    // The weeks come from the drills: a heading without drills gives no row, and a week without a
    // heading gets empty texts. The comparison is needed because a plain sort goes by text and
    // puts 10 before 2.
    const numbers = [...new Set(drills.map(({ week }) => week))].sort((a, b) => a - b);
    return numbers.map((week) => {
      const progress = weekProgress(drills, week);
      const ofWeek = drills.filter((drill) => drill.week === week);
      const averages = averagesOf(ofWeek.flatMap(({ id }) => this.runs.get(id) ?? []));
      return {
        week,
        theme: headings.get(week)?.theme ?? "",
        goal: headings.get(week)?.goal ?? "",
        ...progress,
        percent: shareOf(progress),
        avgWpmNet: averages.wpmNet,
        avgAccuracy: averages.accuracy,
        band: bandOf(averages, targets, this.options),
      };
    });
  }

  private findTrend(runs: readonly RoadmapDrillRun[]): RoadmapSessionReport["trend"] {
    const drillOf = new Map(this.current.drills.map((drill) => [drill.id, drill]));
    // x is the place in the whole list of runs, so it relies on the order that report gave them.
    return runs.flatMap(({ drillId, endedAt, wpmNet, accuracy }, index) => {
      const drill = drillOf.get(drillId);
      if (!drill) return [];
      const { week, day } = drill;
      return [{ x: index + 1, y: wpmNet, drillId, week, day, endedAt, accuracy }];
    });
  }
}

/**
 * A share from 0 to 1. Without the check an empty plan would give 0 / 0, which is NaN.
 */
const shareOf = ({ done, total }: { done: number; total: number }): number =>
  total === 0 ? 0 : done / total;

/** The earlier of equals is the best. */
function findBests(runs: readonly RoadmapDrillRun[]): RoadmapSessionReport["bests"] {
  // Sorting a copy leaves the shared list in order of time. The sort is stable, so among equal
  // speeds the run that ended first stays in front; an empty list leaves nulls.
  const [fastest] = runs.toSorted((a, b) => b.wpmNet - a.wpmNet);
  const [cleanest] = runs.toSorted((a, b) => b.accuracy - a.accuracy);
  return {
    wpmNet: fastest?.wpmNet ?? null,
    wpmNetDrillId: fastest?.drillId ?? null,
    accuracy: cleanest?.accuracy ?? null,
    accuracyDrillId: cleanest?.drillId ?? null,
  };
}
