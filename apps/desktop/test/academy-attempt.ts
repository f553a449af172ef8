import type { AcademyRecordAttemptInput } from "@quillfield/validators/academy";
import { v7 as uuidv7 } from "uuid";

/** An attempt on the first drill of lesson 1 that passes, as the page records it. */
export const lessonAttempt = (
  changes: Partial<AcademyRecordAttemptInput> = {},
): AcademyRecordAttemptInput => ({
  attemptId: uuidv7(),
  lessonOrdinal: 1,
  screenOrdinal: 1,
  metrics: {
    wpmGross: 32,
    wpmNet: 30,
    accuracy: 98,
    consistency: null,
    durationMs: 60_000,
    totalKeystrokes: 160,
    correctKeystrokes: 157,
    incorrectKeystrokes: 3,
    uncorrectedErrors: 1,
  },
  keyboardLayout: "qwerty",
  drillLength: 160,
  completion: 1,
  keyReadings: [{ key: "f", attempts: 80, errorRate: 0.025, avgLatencyMs: 200 }],
  attemptedAt: 1,
  ...changes,
});
