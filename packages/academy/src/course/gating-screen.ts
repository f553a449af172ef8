import type { CourseLesson, LessonScreen } from "./course-types";

export const isPractiseable = ({ body }: Pick<LessonScreen, "body">): boolean => body.trim() !== "";

/** The screen that decides the lesson: its check run, else its last drill, else its warm-up. */
export function gatingScreenOrdinal({
  ordinal,
  screens,
}: Pick<CourseLesson, "ordinal" | "screens">): number {
  const drills = screens.filter(isPractiseable);
  const gate =
    drills.find(({ kind }) => kind === "timed") ??
    drills.findLast(({ kind }) => kind !== "warmup") ??
    drills.at(-1);
  if (!gate) throw new Error(`Lesson ${ordinal} has no practisable screen`);
  return gate.ordinal;
}
