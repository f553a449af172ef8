import type { SkillTag } from "@quillfield/engine";
import type { RoadmapDrillRun, RoadmapView, SkillSummary } from "@quillfield/validators/roadmap";
import type { RoadmapBand } from "./band";

// Nothing in a report is rounded. Shares go from 0 to 1, accuracies from 0 to 100.

export type RoadmapCellState = "done" | "locked" | "current" | "pending" | "todo";

export interface RoadmapGridCell {
  week: number;
  day: number;
  drillId: string;
  title: string;
  skills: SkillTag[];
  minutes: number;
  state: RoadmapCellState;
  run: RoadmapDrillRun | null;
  band: RoadmapBand | null;
  /** Null for a drill without a mark of its own. */
  mark: { passWpm: number | null; passAccuracy: number | null } | null;
}

export interface RoadmapWeekReport {
  week: number;
  theme: string;
  goal: string;
  done: number;
  total: number;
  percent: number;
  avgWpmNet: number | null;
  avgAccuracy: number | null;
  band: RoadmapBand | null;
}

export interface RoadmapTrendPoint {
  /** The run's place among all measured ones, from 1. */
  x: number;
  /** Its net WPM. */
  y: number;
  drillId: string;
  week: number;
  day: number;
  endedAt: number;
  accuracy: number;
}

export interface RoadmapSkillReport {
  skill: SkillTag;
  drills: number;
  doneDrills: number;
  minutes: number;
  /** Of all that the plan trains, so that the shares of all skills add up to 1. */
  share: number;
  avgWpmNet: number | null;
  avgAccuracy: number | null;
  band: RoadmapBand | null;
  /** Whether it got worse since the previous plan. */
  flaggedWeak: boolean;
}

export interface RoadmapSkillMove {
  skill: SkillTag;
  before: SkillSummary;
  after: SkillSummary;
  /** Positive when there are fewer errors now. */
  errorRateDelta: number;
}

export interface RoadmapPreviousReport {
  count: number;
  lastCreatedAt: number;
  improvedSkills: RoadmapSkillMove[];
  regressedSkills: RoadmapSkillMove[];
  wpmTargetDelta: number;
}

export interface RoadmapSessionReport {
  progress: RoadmapView["progress"] & { percent: number };
  totals: {
    runs: number;
    keystrokes: number;
    minutesPractised: number;
    activeDays: number;
    currentStreak: number;
    longestStreak: number;
    firstRunAt: number | null;
    lastRunAt: number | null;
  };
  bests: {
    wpmNet: number | null;
    wpmNetDrillId: string | null;
    accuracy: number | null;
    accuracyDrillId: string | null;
  };
  averages: {
    wpmNet: number | null;
    accuracy: number | null;
    consistency: number | null;
    recentWpmNet: number | null;
    recentAccuracy: number | null;
  };
  targets: {
    netWpm: number;
    accuracy: number;
    /** Of the recent runs; negative below the target. */
    wpmGap: number | null;
    accuracyGap: number | null;
    band: RoadmapBand | null;
  };
  weeks: RoadmapWeekReport[];
  /** A row for each week, which may differ in length. */
  grid: RoadmapGridCell[][];
  trend: RoadmapTrendPoint[];
  paceLine: number;
  skills: RoadmapSkillReport[];
  previous: RoadmapPreviousReport | null;
}
