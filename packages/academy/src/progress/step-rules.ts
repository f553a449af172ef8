import { clamp } from "@quillfield/engine";
import type { ChapterStep } from "./chapter-steps";
import type { LessonStep } from "./lesson-steps";

type Steps = readonly (LessonStep | ChapterStep)[];

/** Only a drill can hold the learner, until it or the whole lesson is passed. */
export const canAdvance = (
  step: LessonStep | ChapterStep,
  { passedScreens, lessonPassed }: { passedScreens: readonly number[]; lessonPassed: boolean },
): boolean =>
  step.kind !== "practice" || lessonPassed || passedScreens.includes(step.screenOrdinal);

/** Fits a stored place to the steps of today; one past their end opens the last step to do. */
export function clampResume(steps: Steps, stored: number | null | undefined): number {
  if (stored == null || !Number.isFinite(stored) || stored <= 0) return 0;
  if (stored < steps.length) return Math.floor(stored);
  return Math.max(0, steps.length - (steps.at(-1)?.kind === "summary" ? 2 : 1));
}

/** The fill of a runner's bar, from 0 to 1. */
export const stepProgress = (steps: Steps, index: number): number =>
  steps.length <= 1 ? 1 : clamp(index / (steps.length - 1), 0, 1);
