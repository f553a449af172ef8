import { isDrillOf, type SavedRun } from "@quillfield/typing-ui";
import type { AcademyRecordAttemptInput } from "@quillfield/validators/academy";
import { v7 as uuidv7 } from "uuid";
import { specByOrdinal } from "../course/lesson-specs";
import { allReadings } from "../grading/key-readings";
import { type AcademyPracticeTarget, armKey } from "./use-academy-practice";

/** How a run of the course is filed. */
export const practiceVariant = (target: AcademyPracticeTarget): string =>
  `academy:${armKey(target)}`;

/**
 * The attempt at a drill that a run was; null for a run that counts for nothing. A run may be filed
 * when the next drill is already open, and an error leads to a setup that offers any text.
 */
export function attemptOf(
  { sessionId, session, saved }: SavedRun,
  target: AcademyPracticeTarget | null,
  attemptedAt: number,
): AcademyRecordAttemptInput | null {
  const { record, sourceText, analysis, modeVariant } = session;
  if (target?.kind !== "lesson" || !specByOrdinal(target.lessonOrdinal)) return null;
  if (modeVariant !== practiceVariant(target) || !isDrillOf(session, target.body)) return null;
  return {
    attemptId: uuidv7(),
    lessonOrdinal: target.lessonOrdinal,
    screenOrdinal: target.screenOrdinal,
    metrics: {
      wpmGross: record.wpm_gross,
      wpmNet: record.wpm_net,
      accuracy: record.accuracy,
      consistency: record.consistency,
      durationMs: record.duration_seconds * 1000,
      totalKeystrokes: record.total_keystrokes,
      correctKeystrokes: record.correct_keystrokes,
      incorrectKeystrokes: record.error_count,
      uncorrectedErrors: record.uncorrected_errors,
    },
    keyboardLayout: target.layout,
    drillLength: sourceText.length,
    completion: 1,
    ...(saved && { typingSessionId: sessionId }),
    keyReadings: allReadings(analysis.keys),
    attemptedAt,
  };
}
