import type { AcademyLessonProgress } from "@quillfield/validators/academy";
import { LESSON_SPECS } from "../course/lesson-specs";

export const lessonRow = (
  lessonOrdinal: number,
  overrides: Partial<AcademyLessonProgress> = {},
): AcademyLessonProgress => ({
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
  ...overrides,
});

/** The rows of a learner who has passed these lessons and nothing else. */
export const passedRows = (...ordinals: number[]): AcademyLessonProgress[] =>
  LESSON_SPECS.filter(({ ordinal }) => ordinals.includes(ordinal)).map(
    ({ ordinal, gatingScreen }) =>
      lessonRow(ordinal, { attemptCount: 1, passedScreens: [gatingScreen] }),
  );
