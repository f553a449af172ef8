/*
 * Takes an attempt from input to graded record: find the spec, grade, record, then prune that
 * lesson's attempts.
 */
import type { AcademyRecordAttemptInput } from "@quillfield/validators/academy";
import type { ProfileOwner } from "../core/identity";
import type { AcademyStore } from "./academy-store";
import { loadSpecs } from "./load-specs";

/** Grades an attempt and keeps it; false when there is no such lesson. */
export async function fileAttempt(
  store: AcademyStore,
  { userId, contextId }: ProfileOwner,
  attempt: AcademyRecordAttemptInput,
): Promise<boolean> {
  const { gradeAttempt, specByOrdinal } = await loadSpecs();
  const { lessonOrdinal, completion, typingSessionId = null } = attempt;
  const spec = specByOrdinal(lessonOrdinal);
  // Leaves before anything is written, so an unknown lesson gets no row and no queue entry.
  if (!spec) return false;
  // The incorrect count is dropped here because recordAttempt works it out again from the total
  // and correct keystrokes.
  const { incorrectKeystrokes: _, ...metrics } = attempt.metrics;
  const { passed, verdict } = gradeAttempt({ spec, metrics, completion });
  store.recordAttempt({
    ...attempt,
    userId,
    contextId,
    typingSessionId,
    metrics,
    passed,
    verdict,
  });
  store.pruneAttempts(userId, contextId, lessonOrdinal);
  return true;
}
