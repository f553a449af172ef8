/*
 * Zod schemas for progress through a typing course, most of them exported with the type inferred
 * from them under the same name. The bodies carry single events inward: an attempt, a resume step,
 * a theory result or a chapter write. The progress rows and responses carry the accumulated state
 * back, with null for what hasn't happened yet. The functions that merge progress take and return
 * these row types, so a changed field reaches them too.
 */
import { z } from "zod";
import { boundedText } from "../fields";
import { ComputedMetricsSchema, RoadmapKeyboardLayout } from "../roadmap";

/**
 * Counted from 1: 0 and 73 are refused. Progress rows use it as well, so one row out of range
 * fails the whole answer.
 */
export const AcademyLessonOrdinal = z.int().min(1).max(72);
export const AcademyScreenOrdinal = z.int().min(1).max(20);

export const AcademyVerdict = z.enum([
  "passed",
  "accuracy_short",
  "speed_short",
  "both_short",
  "incomplete",
]);
export type AcademyVerdict = z.infer<typeof AcademyVerdict>;

/**
 * A closed list for reads too: one chapter row with another id fails all of
 * `AcademyProgressResponse`, lessons included, because the default there fills only a missing
 * list.
 */
export const AcademyChapterId = z.enum(["ch1", "ch2", "ch3", "ch4", "practice-paragraphs"]);
export type AcademyChapterId = z.infer<typeof AcademyChapterId>;

const Count = z.int().min(0);

/**
 * `errorRate` is a share, not a percentage: 3 errors in 12 attempts is 0.25, and 25 would be
 * refused.
 */
export const AcademyKeyReading = z.object({
  key: boundedText(1, 8),
  attempts: Count,
  errorRate: z.number().min(0).max(1),
  avgLatencyMs: z.number().min(0),
});
export type AcademyKeyReading = z.infer<typeof AcademyKeyReading>;

export const AcademyAttemptBody = z.object({
  /** Minted by the client. The service stores each id once, so a repeat never counts twice. */
  attemptId: boundedText(1, 64),
  lessonOrdinal: AcademyLessonOrdinal,
  screenOrdinal: AcademyScreenOrdinal,
  metrics: ComputedMetricsSchema,
  keyboardLayout: RoadmapKeyboardLayout,
  drillLength: z.int().positive(),
  completion: z.number().min(0).max(1).default(1),
  typingSessionId: boundedText(1, 64).optional(),
  keyReadings: z.array(AcademyKeyReading).max(60).default([]),
  attemptedAt: z.int().positive(),
});
/**
 * The type after parsing: `completion` and `keyReadings` are required here because their defaults
 * (1 and an empty list) have been filled in.
 */
export type AcademyAttemptBody = z.infer<typeof AcademyAttemptBody>;

export const AcademyResumeBody = z.object({
  lessonOrdinal: AcademyLessonOrdinal,
  step: z.int().min(0).max(64),
});
export type AcademyResumeBody = z.infer<typeof AcademyResumeBody>;

/**
 * `correct` may be 0 but `total` may not, so a share of the two never divides by zero.
 */
export const AcademyTheoryBody = z.object({
  lessonOrdinal: AcademyLessonOrdinal,
  correct: Count,
  total: z.int().positive(),
  completedAt: z.int().positive(),
});
export type AcademyTheoryBody = z.infer<typeof AcademyTheoryBody>;

/** Quiz figures are summed over the chapter. `completedAt` is set by the completing write alone. */
export const AcademyChapterBody = z
  .object({
    chapterId: AcademyChapterId,
    resumeStep: z.int().min(0).max(64).optional(),
    correct: Count.optional(),
    total: z.int().positive().optional(),
    completedAt: z.int().positive().nullish(),
  })
  .refine(({ correct, total }) => (correct === undefined) === (total === undefined), {
    message: "correct and total travel together",
  })
  .refine(
    ({ correct, total }) => correct === undefined || total === undefined || correct <= total,
    { message: "a score cannot beat the paper" },
  )
  .refine(
    ({ resumeStep, correct, completedAt }) =>
      resumeStep !== undefined || correct !== undefined || completedAt != null,
    { message: "nothing to record" },
  );
export type AcademyChapterBody = z.infer<typeof AcademyChapterBody>;

/**
 * `resumeStep` has no upper bound here, unlike the 64 of the bodies, so a higher stored step
 * doesn't fail the read.
 */
export const AcademyLessonProgress = z.object({
  lessonOrdinal: AcademyLessonOrdinal,
  passedScreens: z.array(AcademyScreenOrdinal),
  attemptCount: Count,
  bestWpmNet: z.number().nullable(),
  bestAccuracy: z.number().nullable(),
  firstPassedAt: z.int().nullable(),
  lastAttemptAt: z.int().nullable(),
  theoryCompletedAt: z.int().nullable(),
  quizCorrect: z.int().nullable(),
  quizTotal: z.int().nullable(),
  /** A hint: the course may have changed, so the reader clamps it. */
  resumeStep: Count.nullable(),
});
export type AcademyLessonProgress = z.infer<typeof AcademyLessonProgress>;

export const AcademyChapterProgress = z.object({
  chapterId: AcademyChapterId,
  completedAt: z.int().nullable(),
  quizCorrect: z.int().nullable(),
  quizTotal: z.int().nullable(),
  resumeStep: Count.nullable(),
});
export type AcademyChapterProgress = z.infer<typeof AcademyChapterProgress>;

export const AcademyProgressResponse = z.object({
  lessons: z.array(AcademyLessonProgress),
  // An older service knows no chapters, and its answer must still refresh the lessons.
  chapters: z.array(AcademyChapterProgress).default([]),
  fetchedAt: z.int(),
});
export type AcademyProgressResponse = z.infer<typeof AcademyProgressResponse>;

/**
 * `progress` is the whole row of the lesson, not a difference to add to one.
 */
export const AcademyAttemptResponse = z.object({
  attemptId: z.string(),
  passed: z.boolean(),
  verdict: AcademyVerdict,
  progress: AcademyLessonProgress,
});
export type AcademyAttemptResponse = z.infer<typeof AcademyAttemptResponse>;
