/*
 * Turns the numbers of one finished run into a grade: a verdict, the distance to each target, the
 * keys and skills that need work, and a line of advice. Completion is checked first, and a run
 * below the floor is called incomplete whatever its speed and accuracy. The per-key lists come
 * from the reading helpers, and the worst key found there feeds the advice. Nothing is stored, so
 * the same input gives the same grade.
 */
import {
  clamp,
  type KeyboardLayout,
  type KeyReading,
  skillStatsFromUnits,
  skillWeakness,
  type TextMap,
  type UnitStats,
} from "@quillfield/engine";
import type { AcademyVerdict } from "@quillfield/validators/academy";
import type { KeyToken } from "../course/course-types";
import type { LessonSpec } from "../course/lesson-specs";
import { readingsFor, troubleFrom } from "./key-readings";

/** The least share of a drill that must have been typed for it to be graded. */
export const COMPLETION_FLOOR = 0.9;

export interface AttemptToGrade {
  spec: Pick<LessonSpec, "passWpm" | "passAccuracy">;
  metrics: { wpmNet: number; accuracy: number };
  /** The share of the drill that was typed, from 0 to 1. */
  completion?: number;
  /**
   * Without these the grade still has its verdict and score, but its key lists are empty. The weak
   * skills need the layout as well.
   */
  keys?: TextMap<UnitStats>;
  newKeys?: readonly KeyToken[];
  layout?: KeyboardLayout;
}

export interface AttemptGrade {
  passed: boolean;
  verdict: AcademyVerdict;
  wpmNet: number;
  accuracy: number;
  wpmTarget: number;
  accuracyTarget: number;
  shortfall: { wpm: number; accuracy: number };
  /** How near the farther target is, from 0 to 1. */
  score: number;
  newKeys: KeyReading[];
  troubleKeys: KeyReading[];
  weakSkills: ReturnType<typeof skillWeakness>;
  advice: string;
}

/**
 * The score and shortfall ignore completion: 30 WPM at 99% on 0.89 of a drill scores 1 against
 * targets of 20 and 95, yet is incomplete. Go by the verdict or passed to decide whether a run
 * counts.
 */
export function gradeAttempt({
  spec: { passWpm: wpmTarget, passAccuracy: accuracyTarget },
  metrics: { wpmNet, accuracy },
  completion = 1,
  keys,
  newKeys: lessonKeys = [],
  layout,
}: AttemptToGrade): AttemptGrade {
  const verdict =
    completion >= COMPLETION_FLOOR
      ? verdictOf(wpmNet >= wpmTarget, accuracy >= accuracyTarget)
      : "incomplete";
  const newKeys = keys ? readingsFor(keys, lessonKeys) : [];
  // Sorted worst first, and the advice relies on that order when it takes the first entry.
  const troubleKeys = keys ? troubleFrom(keys) : [];
  return {
    passed: verdict === "passed",
    verdict,
    wpmNet,
    accuracy,
    wpmTarget,
    accuracyTarget,
    shortfall: {
      wpm: Math.max(0, wpmTarget - wpmNet),
      accuracy: Math.max(0, accuracyTarget - accuracy),
    },
    score: Math.min(shareOf(wpmNet, wpmTarget), shareOf(accuracy, accuracyTarget)),
    newKeys,
    troubleKeys,
    weakSkills: keys && layout ? skillWeakness(skillStatsFromUnits(keys, layout), { topN: 3 }) : [],
    advice: adviceFor(verdict, troubleKeys[0] ?? newKeys[0]),
  };
}

function verdictOf(isFastEnough: boolean, isAccurateEnough: boolean): AcademyVerdict {
  if (isFastEnough) return isAccurateEnough ? "passed" : "accuracy_short";
  return isAccurateEnough ? "speed_short" : "both_short";
}

/**
 * A target of zero or less counts as met, which also avoids dividing by zero. The clamp keeps
 * speed above the target from raising the share past 1.
 */
const shareOf = (actual: number, target: number): number =>
  target <= 0 ? 1 : clamp(actual / target, 0, 1);

const ADVICE: Readonly<Record<AcademyVerdict, string>> = {
  passed: "Target met. Move on — repeating a screen you have passed buys very little.",
  accuracy_short:
    "Slow down and run it again. Accuracy is the target that matters at this stage; speed follows it, never the other way round.",
  speed_short:
    "Accuracy is where it needs to be, so this one is just repetition. Keep the same control and let the pace come up on its own.",
  both_short:
    "Take it slower than feels natural and get the keys right first — the speed target moves on its own once accuracy holds.",
  incomplete:
    "This run ended early, so there is nothing to grade yet. Finish the drill and it will count.",
};

/**
 * The key is named only for a graded run that missed a target. A passed or incomplete run gets the
 * plain sentence even when a worst key is given.
 */
export function adviceFor(verdict: AcademyVerdict, worst?: KeyReading): string {
  const isShort = verdict !== "passed" && verdict !== "incomplete";
  return worst && isShort
    ? `${ADVICE[verdict]} ${worst.key} is costing you the most.`
    : ADVICE[verdict];
}
