import { toLocalDay } from "../sessions/local-day";
import type { RoadmapDrillView, RoadmapView } from "./roadmap-view";

/** The least share of a drill that must be typed for its run to be graded. */
export const COMPLETION_FLOOR = 0.9;

interface PlanDrill {
  week: number;
  day: number;
  completedAt: number | null;
}

export interface DrillMark {
  passWpm?: number | null | undefined;
  passAccuracy?: number | null | undefined;
}

type PlanDay = Pick<PlanDrill, "week" | "day">;

export const byWeekThenDay = (a: PlanDay, b: PlanDay): number => a.week - b.week || a.day - b.day;

/** The first open drill of the plan, whatever order the list is in. */
export const currentDrill = <Drill extends PlanDrill>(drills: readonly Drill[]): Drill | null =>
  drills.toSorted(byWeekThenDay).find(({ completedAt }) => completedAt === null) ?? null;

const countDone = (drills: readonly PlanDrill[]): number =>
  drills.filter(({ completedAt }) => completedAt !== null).length;

export function roadmapProgress(drills: readonly PlanDrill[]): RoadmapView["progress"] {
  return {
    done: countDone(drills),
    total: drills.length,
    currentWeek: currentDrill(drills)?.week ?? Math.max(1, ...drills.map(({ week }) => week)),
  };
}

export function weekProgress(
  drills: readonly PlanDrill[],
  week: number,
): { done: number; total: number } {
  const ofWeek = drills.filter((drill) => drill.week === week);
  return { done: countDone(ofWeek), total: ofWeek.length };
}

/** How far the plan is open, as a 1-based position. Only the leading run of done drills counts. */
export function unlockedThroughDrill(drills: readonly PlanDrill[]): number {
  const firstOpen = drills
    .toSorted(byWeekThenDay)
    .findIndex(({ completedAt }) => completedAt === null);
  return firstOpen === -1 ? Math.max(1, drills.length) : firstOpen + 1;
}

export function drillLock(
  drill: { position: number } & Pick<RoadmapDrillView, "completedAt" | "passageStatus">,
  { unlockedThrough }: { unlockedThrough: number },
): { curriculum: boolean; pending: boolean } {
  return {
    curriculum: drill.completedAt === null && drill.position > unlockedThrough,
    pending: drill.passageStatus === "pending",
  };
}

export const isGated = ({ passWpm, passAccuracy }: DrillMark): boolean =>
  passWpm != null || passAccuracy != null;

/** How far a value reaches its target, from 0 to 1. Without a target it is reached. */
export const ratio = (actual: number, target: number | null): number =>
  target === null || !(target > 0) ? 1 : Math.min(1, Math.max(0, actual / target));

export const meanOf = (values: readonly number[]): number | null =>
  values.length === 0 ? null : values.reduce((sum, value) => sum + value, 0) / values.length;

export const localDayKey = (instant: number): string => toLocalDay(new Date(instant));

export function nextDay(day: string): string {
  const [year = 0, month = 1, date = 1] = day.split("-").map(Number);
  return new Date(Date.UTC(year, month - 1, date + 1)).toISOString().slice(0, 10);
}

export const DEFAULT_ROADMAP_ANALYSIS_OPTIONS = {
  aheadRatio: 1,
  onTrackRatio: 0.9,
  recentWindow: 10,
  dayKey: localDayKey,
};

export const EMPTY_PLAN: Pick<RoadmapView, "createdAt" | "targets" | "weeks" | "drills"> = {
  createdAt: 0,
  targets: { netWpm: 0, accuracy: 0 },
  weeks: [],
  drills: [],
};
