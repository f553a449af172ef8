/*
 * Describes the inputs and results of the academy calls as zod schemas. Most schemas share their
 * name with a type inferred from them, so one import serves for both parsing and typing, and a
 * changed field reaches the type by itself. Inputs put bounds on many of their values, while the
 * summaries sent back mostly check only the kind of value.
 */
import { KeyboardLayoutSchema } from "@quillfield/engine";
import { z } from "zod";
import { boundedText, Id } from "../fields";
import {
  AcademyChapterId,
  AcademyChapterProgress,
  AcademyLessonOrdinal,
  AcademyLessonProgress,
  AcademyResumeBody,
  AcademyScreenOrdinal,
  AcademyTheoryBody,
} from "./academy-records";

/** Looser than the body that the service takes: the main process grades the metrics itself. */
export const AcademyRecordAttemptInput = z.object({
  attemptId: Id,
  lessonOrdinal: AcademyLessonOrdinal,
  screenOrdinal: AcademyScreenOrdinal,
  metrics: z.object({
    wpmGross: z.number(),
    wpmNet: z.number(),
    accuracy: z.number(),
    consistency: z.number().nullable(),
    durationMs: z.number(),
    totalKeystrokes: z.int(),
    correctKeystrokes: z.int(),
    incorrectKeystrokes: z.int(),
    uncorrectedErrors: z.int(),
  }),
  keyboardLayout: KeyboardLayoutSchema,
  drillLength: z.int().positive(),
  completion: z.number().min(0).max(1),
  typingSessionId: Id.optional(),
  keyReadings: z
    .array(
      z.object({
        key: boundedText(1, 8),
        attempts: z.int().min(0),
        errorRate: z.number(),
        avgLatencyMs: z.number(),
      }),
    )
    .max(60),
  attemptedAt: z.int().positive(),
});
/**
 * `consistency` must be present but may be null, whereas `typingSessionId` may be left out.
 * `keyReadings` is required too, though it may be empty and holds at most 60 entries.
 */
export type AcademyRecordAttemptInput = z.infer<typeof AcademyRecordAttemptInput>;

/**
 * The same schema object under the name of the call: a change to the body changes this input as
 * well.
 */
export const AcademyRecordTheoryInput = AcademyTheoryBody;
export type AcademyRecordTheoryInput = AcademyTheoryBody;

/**
 * Only the chapter is required, so a call can send a resume step without a score. `correct` may be
 * 0, but `total` starts at 1, and `resumeStep` runs from 0 to 64 inclusive.
 */
export const AcademyRecordChapterInput = z.object({
  chapterId: AcademyChapterId,
  resumeStep: z.int().min(0).max(64).optional(),
  correct: z.int().min(0).optional(),
  total: z.int().positive().optional(),
  completedAt: z.int().positive().optional(),
});
export type AcademyRecordChapterInput = z.infer<typeof AcademyRecordChapterInput>;

export const AcademyRecordResumeInput = AcademyResumeBody;
export type AcademyRecordResumeInput = AcademyResumeBody;

export const AcademyLessonInput = z.object({ lessonOrdinal: AcademyLessonOrdinal });
export type AcademyLessonInput = z.infer<typeof AcademyLessonInput>;

export const AcademyProgressResult = z.object({
  lessons: z.array(AcademyLessonProgress),
  chapters: z.array(AcademyChapterProgress),
  everFetched: z.boolean(),
});
export type AcademyProgressResult = z.infer<typeof AcademyProgressResult>;

/**
 * `verdict` and `id` accept any string here, and the ordinals any integer, unlike the ordinals in
 * the attempt input.
 */
export const AcademyAttemptSummary = z.object({
  id: z.string(),
  lessonOrdinal: z.int(),
  screenOrdinal: z.int(),
  wpmNet: z.number(),
  accuracy: z.number(),
  passed: z.boolean(),
  verdict: z.string(),
  gradedAt: z.int(),
});
export type AcademyAttemptSummary = z.infer<typeof AcademyAttemptSummary>;

/**
 * The schema checks each number alone and doesn't recompute one from another. As an example of the
 * ratio, 300 ms against a median of 200 ms is 1.5.
 */
export const AcademyKeySummary = z.object({
  attempts: z.int(),
  errorRate: z.number(),
  avgLatencyMs: z.number(),
  /** The key's latency over the learner's own median: 1 is typical. */
  latencyRatio: z.number(),
  accuracySeverity: z.number(),
  speedSeverity: z.number(),
  /** The worse of the two severities: 0 is perfect, 1 the worst. */
  score: z.number(),
  grade: z.enum(["solid", "ok", "shaky", "needs-work"]),
});
export type AcademyKeySummary = z.infer<typeof AcademyKeySummary>;

/**
 * `keySummaries` may be an empty object, but the totals and the baseline must still be numbers.
 */
export const AcademyDashboardResult = z.object({
  lessons: z.array(AcademyLessonProgress),
  everFetched: z.boolean(),
  recentAttempts: z.array(AcademyAttemptSummary),
  keySummaries: z.record(z.string(), AcademyKeySummary),
  keyTotalAttempts: z.int(),
  baselineLatencyMs: z.number(),
});
export type AcademyDashboardResult = z.infer<typeof AcademyDashboardResult>;
