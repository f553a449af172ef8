import type { SessionRecord } from "@quillfield/engine";
import type { LessonSpec } from "../course/lesson-specs";
import { gradeAttempt } from "../grading/grade-attempt";

type Run = Pick<SessionRecord, "wpm_net" | "accuracy" | "error_count" | "uncorrected_errors">;

/** What to do after a run that fell short, with the reason when its text was right in the end. */
export function adviceAfter(spec: Pick<LessonSpec, "passWpm" | "passAccuracy">, run: Run): string {
  const { advice, shortfall } = gradeAttempt({
    spec,
    metrics: { wpmNet: run.wpm_net, accuracy: run.accuracy },
  });
  const hasCorrected = run.error_count > run.uncorrected_errors;
  return shortfall.accuracy > 0 && hasCorrected
    ? `${advice} Slips you corrected count too.`
    : advice;
}
