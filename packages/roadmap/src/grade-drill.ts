/*
 * Turns the figures of a typing run into a grade: a verdict, the distance to each target, a score
 * and a line of advice. gradeDrill compares speed and accuracy with the mark separately, and
 * findVerdict combines the two results with the share that was typed. Nothing is stored, so the
 * same input gives the same grade.
 */
import {
  COMPLETION_FLOOR,
  type DrillMark,
  isGated,
  type RoadmapDrillVerdict,
  ratio,
} from "@quillfield/validators/roadmap";

export interface DrillGrade {
  /**
   * True for an ungated drill as well, so it doesn't prove that a target was met.
   */
  passed: boolean;
  verdict: RoadmapDrillVerdict;
  wpmNet: number;
  wpmTarget: number | null;
  accuracy: number;
  accuracyTarget: number | null;
  /** How far below each target the run stayed; 0 without a target. */
  shortfall: { wpm: number; accuracy: number };
  /** How near the farther target is, from 0 to 1: speed never makes up for accuracy. */
  score: number;
  advice: string;
}

/**
 * The Record type demands an entry for each verdict, so a new one doesn't compile until it has its
 * advice.
 */
const ADVICE: Readonly<Record<RoadmapDrillVerdict, string>> = {
  passed: "Mark hit. The next day is open.",
  ungated: "Recorded. This drill sets no target of its own.",
  accuracy_short:
    "Type it again, more slowly: a slip counts even when you correct it. Accuracy is the target here, and speed comes after it.",
  speed_short:
    "Your accuracy is already where it should be. Repeat the drill with the same control and the pace will come.",
  both_short:
    "Go slower than feels natural and get the keys right first: the speed target follows once your accuracy holds.",
  incomplete:
    "This run ended early, so there is nothing to grade. Type the drill to its end and it counts.",
};

export const adviceFor = (verdict: RoadmapDrillVerdict): string => ADVICE[verdict];

/** Grades a run against its drill's mark. A drill without one passes however far it was typed. */
export function gradeDrill({
  mark,
  metrics: { wpmNet, accuracy },
  completion = 1,
}: {
  mark: DrillMark;
  metrics: { wpmNet: number; accuracy: number };
  /** The share of the drill's text that was typed, from 0 to 1. */
  completion?: number | undefined;
}): DrillGrade {
  const wpmTarget = mark.passWpm ?? null;
  const accuracyTarget = mark.passAccuracy ?? null;
  // Worked out for an unfinished run too: 40 WPM against 50 is 10 short even when the verdict is
  // "incomplete".
  const shortfall = {
    wpm: shortOf(wpmNet, wpmTarget),
    accuracy: shortOf(accuracy, accuracyTarget),
  };
  // A target that is missing counts as met. With only a speed target, 45 WPM against 50 is
  // "speed_short", however low the accuracy.
  const verdict = findVerdict(isGated(mark), completion, {
    isFast: meets(wpmNet, wpmTarget),
    isAccurate: meets(accuracy, accuracyTarget),
  });
  return {
    passed: verdict === "passed" || verdict === "ungated",
    verdict,
    wpmNet,
    wpmTarget,
    accuracy,
    accuracyTarget,
    shortfall,
    score: Math.min(ratio(wpmNet, wpmTarget), ratio(accuracy, accuracyTarget)),
    advice: adviceFor(verdict),
  };
}

/**
 * The order matters: a drill without a mark is never "incomplete", and a run that ended early
 * isn't judged on speed or accuracy.
 */
function findVerdict(
  gated: boolean,
  completion: number,
  { isFast, isAccurate }: { isFast: boolean; isAccurate: boolean },
): RoadmapDrillVerdict {
  if (!gated) return "ungated";
  if (completion < COMPLETION_FLOOR) return "incomplete";
  if (isFast) return isAccurate ? "passed" : "accuracy_short";
  return isAccurate ? "speed_short" : "both_short";
}

/**
 * Reaching the target exactly is enough, and a target of 0 is met by any run.
 */
const meets = (actual: number, target: number | null): boolean =>
  target === null || target <= 0 || actual >= target;

/**
 * Never negative: against a target of 50, 45 is 5 short and 60 is 0 short.
 */
const shortOf = (actual: number, target: number | null): number =>
  target === null ? 0 : Math.max(0, target - actual);
