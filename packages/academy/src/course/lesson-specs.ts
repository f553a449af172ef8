import type { CourseLesson, LessonScreen, StageOrdinal } from "./course-types";
import { LESSONS } from "./curriculum";
import { gatingScreenOrdinal, isPractiseable } from "./gating-screen";

/** What progress, locks and grading need of a lesson. */
export interface LessonSpec {
  ordinal: number;
  stage: StageOrdinal;
  /** Net words a minute. */
  passWpm: number;
  /** From 0 to 100. */
  passAccuracy: number;
  /** The ordinals of the screens with a text to type. */
  practiceScreens: readonly number[];
  /** The screen whose pass passes the lesson. */
  gatingScreen: number;
}

export const specOf = (lesson: CourseLesson): LessonSpec => ({
  ordinal: lesson.ordinal,
  stage: lesson.stage,
  passWpm: lesson.passWpm,
  passAccuracy: lesson.passAccuracy,
  practiceScreens: lesson.screens.filter(isPractiseable).map(({ ordinal }) => ordinal),
  gatingScreen: gatingScreenOrdinal(lesson),
});

export const LESSON_SPECS: readonly LessonSpec[] = LESSONS.map(specOf);

const specs = new Map(LESSON_SPECS.map((spec) => [spec.ordinal, spec]));
const lessons = new Map(LESSONS.map((lesson) => [lesson.ordinal, lesson]));

export const specByOrdinal = (ordinal: number): LessonSpec | undefined => specs.get(ordinal);

export const lessonByOrdinal = (ordinal: number): CourseLesson | undefined => lessons.get(ordinal);

export const screenByOrdinal = (lesson: CourseLesson, ordinal: number): LessonScreen | undefined =>
  lesson.screens.find((screen) => screen.ordinal === ordinal);
