/*
 * Compares the plan with the newest one before it: which skills got better or worse, and how far
 * the speed target moved.
 */
import { compareText } from "@quillfield/engine";
import type { RoadmapHistoryEntry } from "@quillfield/validators/roadmap";
import type { RoadmapPreviousReport, RoadmapSkillMove } from "./roadmap-report";

export function compareWithPrevious(
  targetWpm: number,
  history: readonly RoadmapHistoryEntry[],
): RoadmapPreviousReport | null {
  // The sort is stable, so of entries with equal times the first one given is taken.
  const [newest] = history.toSorted((a, b) => b.createdAt - a.createdAt);
  if (!newest) return null;
  // A skill without both summaries has no difference and drops out. From 0.1 to 0.04 gives 0.06,
  // an improvement; a difference of 0 lands in neither list.
  const moves = newest.diff.flatMap(({ skill, before, after }): RoadmapSkillMove[] =>
    before && after
      ? [{ skill, before, after, errorRateDelta: before.errorRate - after.errorRate }]
      : [],
  );
  // Compares sizes without their sign, so one order serves both lists; equal moves go by skill
  // name.
  const largestFirst = (a: RoadmapSkillMove, b: RoadmapSkillMove) =>
    Math.abs(b.errorRateDelta) - Math.abs(a.errorRateDelta) || compareText(a.skill, b.skill);
  return {
    count: history.length,
    lastCreatedAt: newest.createdAt,
    improvedSkills: moves.filter((move) => move.errorRateDelta > 0).sort(largestFirst),
    regressedSkills: moves.filter((move) => move.errorRateDelta < 0).sort(largestFirst),
    wpmTargetDelta: targetWpm - newest.targets.netWpm,
  };
}
