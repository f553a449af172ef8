/*
 * Turns a lesson into the list of steps its runner goes through: a brief, one step per screen in
 * order, and a summary. A lesson of 7 screens has 9 steps, at indexes 0 to 8.
 */
import type { CourseLesson } from "../course/course-types";
import { isPractiseable } from "../course/gating-screen";
import { lessonByOrdinal } from "../course/lesson-specs";

export type LessonStep =
  | { kind: "brief" }
  | { kind: "practice"; screenOrdinal: number }
  /** A screen to read, with nothing to type. */
  | { kind: "audit"; screenOrdinal: number }
  | { kind: "summary" };

export const buildSteps = ({ screens }: Pick<CourseLesson, "screens">): LessonStep[] => [
  { kind: "brief" },
  ...screens.map(
    (screen): LessonStep => ({
      kind: isPractiseable(screen) ? "practice" : "audit",
      screenOrdinal: screen.ordinal,
    }),
  ),
  { kind: "summary" },
];

export function stepsForLesson(ordinal: number): LessonStep[] {
  const lesson = lessonByOrdinal(ordinal);
  // An unknown ordinal gives an empty list, without brief or summary.
  return lesson ? buildSteps(lesson) : [];
}
