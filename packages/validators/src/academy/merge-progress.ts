import type { AcademyAttemptSummary } from "./academy-calls";
import type {
  AcademyChapterProgress,
  AcademyLessonProgress,
  AcademyResumeBody,
  AcademyTheoryBody,
} from "./academy-records";

// How progress from several machines becomes one: the same on each of them and on the service.

/** Of two values the lower, or the only one that is set. */
export const earliest = (a: number | null, b: number | null): number | null =>
  a === null || b === null ? (a ?? b) : Math.min(a, b);

/** Of two values the higher, or the only one that is set. */
export const furthest = (a: number | null, b: number | null): number | null =>
  a === null || b === null ? (a ?? b) : Math.max(a, b);

export const untouchedLesson = (lessonOrdinal: number): AcademyLessonProgress => ({
  lessonOrdinal,
  passedScreens: [],
  attemptCount: 0,
  bestWpmNet: null,
  bestAccuracy: null,
  firstPassedAt: null,
  lastAttemptAt: null,
  theoryCompletedAt: null,
  quizCorrect: null,
  quizTotal: null,
  resumeStep: null,
});

type AttemptFigures = Pick<
  AcademyLessonProgress,
  | "passedScreens"
  | "attemptCount"
  | "bestWpmNet"
  | "bestAccuracy"
  | "firstPassedAt"
  | "lastAttemptAt"
>;

/**
 * Both sides may have counted the same attempts, so the larger count holds and never the sum. A
 * best of 0 is none.
 */
export const withAttempts = (
  lesson: AcademyLessonProgress,
  attempts: AttemptFigures,
): AcademyLessonProgress => ({
  ...lesson,
  passedScreens: [...new Set([...lesson.passedScreens, ...attempts.passedScreens])].sort(
    (a, b) => a - b,
  ),
  attemptCount: Math.max(lesson.attemptCount, attempts.attemptCount),
  bestWpmNet: Math.max(lesson.bestWpmNet ?? 0, attempts.bestWpmNet ?? 0) || null,
  bestAccuracy: Math.max(lesson.bestAccuracy ?? 0, attempts.bestAccuracy ?? 0) || null,
  firstPassedAt: earliest(lesson.firstPassedAt, attempts.firstPassedAt),
  lastAttemptAt: furthest(lesson.lastAttemptAt, attempts.lastAttemptAt),
});

/** The same for one attempt that isn't counted yet. */
export const withNewAttempt = (
  lesson: AcademyLessonProgress,
  attempt: Omit<AcademyAttemptSummary, "id" | "lessonOrdinal" | "verdict">,
): AcademyLessonProgress => {
  const { screenOrdinal, wpmNet, accuracy, passed, gradedAt } = attempt;
  return withAttempts(lesson, {
    passedScreens: passed ? [screenOrdinal] : [],
    attemptCount: lesson.attemptCount + 1,
    bestWpmNet: wpmNet,
    bestAccuracy: accuracy,
    firstPassedAt: passed ? gradedAt : null,
    lastAttemptAt: gradedAt,
  });
};

export const withTheory = (
  lesson: AcademyLessonProgress,
  { correct, total, completedAt }: Omit<AcademyTheoryBody, "lessonOrdinal">,
): AcademyLessonProgress => ({
  ...lesson,
  theoryCompletedAt: lesson.theoryCompletedAt ?? completedAt,
  quizCorrect: Math.max(lesson.quizCorrect ?? 0, correct),
  quizTotal: total,
});

export const withResume = (
  lesson: AcademyLessonProgress,
  { step }: Omit<AcademyResumeBody, "lessonOrdinal">,
): AcademyLessonProgress => ({ ...lesson, resumeStep: Math.max(lesson.resumeStep ?? 0, step) });

/** A chapter that was never written before takes what is given. */
export const mergeChapter = (
  stored: AcademyChapterProgress | null,
  given: AcademyChapterProgress,
): AcademyChapterProgress =>
  stored
    ? {
        chapterId: given.chapterId,
        completedAt: earliest(stored.completedAt, given.completedAt),
        quizCorrect: furthest(stored.quizCorrect, given.quizCorrect),
        quizTotal: furthest(stored.quizTotal, given.quizTotal),
        resumeStep: Math.max(stored.resumeStep ?? 0, given.resumeStep ?? 0),
      }
    : given;
