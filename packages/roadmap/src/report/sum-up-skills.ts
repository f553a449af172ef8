/*
 * Groups the drills of a plan by the skills they train, then gives each skill its counts, minutes,
 * share and averages. The averaging of runs is also used for whole plans, recent runs and weeks,
 * so a change to it shifts those figures too.
 */
import { compareText, type SkillTag } from "@quillfield/engine";
import {
  meanOf,
  type RoadmapDrillRun,
  type RoadmapDrillView,
  type RoadmapView,
} from "@quillfield/validators/roadmap";
import { bandOf, type RoadmapAnalysisOptions } from "./band";
import type { RoadmapSkillReport } from "./roadmap-report";

/** What the plan trains, the most trained first. A drill counts in full for each of its skills. */
export function sumUpSkills(
  { drills, targets }: Pick<RoadmapView, "drills" | "targets">,
  runOf: (drillId: string) => RoadmapDrillRun | undefined,
  regressed: ReadonlySet<SkillTag>,
  options: RoadmapAnalysisOptions,
): RoadmapSkillReport[] {
  const drillsOf = new Map<SkillTag, RoadmapDrillView[]>();
  for (const drill of drills) {
    for (const skill of drill.skills) {
      const known = drillsOf.get(skill);
      if (known) known.push(drill);
      else drillsOf.set(skill, [drill]);
    }
  }
  // Counts pairs of drill and skill, not drills: two drills with two skills each make 4, and a
  // skill in both has 2 / 4 = 0.5. If it is 0 there are no skills either, so nothing is divided by
  // it.
  const slots = drills.reduce((sum, { skills }) => sum + skills.length, 0);

  return [...drillsOf]
    .map(([skill, ofSkill]): RoadmapSkillReport => {
      // Drills not yet run are left out of the averages instead of counting as 0.
      const averages = averagesOf(ofSkill.flatMap(({ id }) => runOf(id) ?? []));
      return {
        skill,
        drills: ofSkill.length,
        doneDrills: ofSkill.filter(({ completedAt }) => completedAt !== null).length,
        minutes: ofSkill.reduce((sum, { minutes }) => sum + minutes, 0),
        share: ofSkill.length / slots,
        avgWpmNet: averages.wpmNet,
        avgAccuracy: averages.accuracy,
        band: bandOf(averages, targets, options),
        flaggedWeak: regressed.has(skill),
      };
    })
    .sort((a, b) => b.share - a.share || compareText(a.skill, b.skill));
}

export const averagesOf = (runs: readonly RoadmapDrillRun[]) => ({
  wpmNet: meanOf(runs.map(({ wpmNet }) => wpmNet)),
  accuracy: meanOf(runs.map(({ accuracy }) => accuracy)),
});
