/*
 * Lays the drills of a plan out as one row of cells a week, with the state of each drill, its run
 * and how that run stands to its mark. The current drill and the reach of the unlocking are worked
 * out once from the whole list, then a single pass in plan order fills the rows.
 */
import {
  byWeekThenDay,
  currentDrill,
  drillLock,
  isGated,
  type RoadmapDrillRun,
  type RoadmapDrillView,
  type RoadmapView,
  unlockedThroughDrill,
} from "@quillfield/validators/roadmap";
import { bandOf, type RoadmapAnalysisOptions } from "./band";
import type { RoadmapCellState, RoadmapGridCell } from "./roadmap-report";

/** A row of days for each week, in order. */
export function buildGrid(
  { drills, targets }: Pick<RoadmapView, "drills" | "targets">,
  runOf: (drillId: string) => RoadmapDrillRun | undefined,
  options: RoadmapAnalysisOptions,
): RoadmapGridCell[][] {
  const current = currentDrill(drills);
  const unlockedThrough = unlockedThroughDrill(drills);
  const rows = new Map<number, RoadmapGridCell[]>();

  // The sorted order carries the rest: the index gives the lock its position, counted from 1 over
  // the whole plan, and the weeks enter the Map in the order their rows come out.
  for (const [index, drill] of drills.toSorted(byWeekThenDay).entries()) {
    const { id: drillId, week, day, title, skills, minutes } = drill;
    const { passWpm = null, passAccuracy = null } = drill;
    const gated = isGated(drill);
    const lock = drillLock({ ...drill, position: index + 1 }, { unlockedThrough });
    const run = runOf(drillId) ?? null;
    // A missing half of a drill's own mark becomes 0, which bandOf leaves out. With passWpm 30
    // alone, a run at 28 WPM is judged by 28 / 30, whatever its accuracy.
    const mark = gated ? { netWpm: passWpm ?? 0, accuracy: passAccuracy ?? 0 } : targets;
    const row = rows.get(week) ?? [];
    rows.set(week, row);
    row.push({
      week,
      day,
      drillId,
      title,
      skills,
      minutes,
      state: stateOf(drill, { locked: gated && lock.curriculum, isCurrent: drill === current }),
      run,
      band: run && bandOf(run, mark, options),
      mark: gated ? { passWpm, passAccuracy } : null,
    });
  }
  return [...rows.values()];
}

function stateOf(
  { completedAt, passageStatus }: RoadmapDrillView,
  { locked, isCurrent }: { locked: boolean; isCurrent: boolean },
): RoadmapCellState {
  // The order of the checks is the precedence: a completed drill is done even if locked, and the
  // current one hides that its passage is pending.
  if (completedAt !== null) return "done";
  if (locked) return "locked";
  if (isCurrent) return "current";
  return passageStatus === "pending" ? "pending" : "todo";
}
