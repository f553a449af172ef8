import { type AcademyLessonProgress, untouchedLesson } from "@quillfield/validators/academy";
import { LESSON_SPECS } from "../course/lesson-specs";

export const lessonRow = (
  lessonOrdinal: number,
  overrides: Partial<AcademyLessonProgress> = {},
): AcademyLessonProgress => ({ ...untouchedLesson(lessonOrdinal), ...overrides });

/** The rows of a learner who has passed these lessons and nothing else. */
export const passedRows = (...ordinals: number[]): AcademyLessonProgress[] =>
  LESSON_SPECS.filter(({ ordinal }) => ordinals.includes(ordinal)).map(
    ({ ordinal, gatingScreen }) =>
      lessonRow(ordinal, { attemptCount: 1, passedScreens: [gatingScreen] }),
  );
