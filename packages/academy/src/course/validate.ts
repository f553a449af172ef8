/*
 * Checks a curriculum at run time, lesson by lesson, and stops at the first fault by throwing.
 */
import { type Curriculum, SCREEN_KINDS } from "./course-types";
import { gatingScreenOrdinal } from "./gating-screen";

const screenKinds: ReadonlySet<string> = new Set(SCREEN_KINDS);

/** Answers the curriculum it was given, or fails with its first fault. */
export function validate(curriculum: Curriculum): Curriculum {
  const { lessons } = curriculum;
  if (!Array.isArray(lessons) || lessons.length === 0) {
    throw new Error("Academy curriculum has no lessons");
  }
  for (const [index, lesson] of curriculum.lessons.entries()) {
    const { ordinal, stage, screens } = lesson;
    // Ordinals run from 1 without gaps; this comes first, so later messages can name the lesson by
    // its ordinal.
    if (ordinal !== index + 1) {
      throw new Error(`Academy lesson ${index + 1} is out of order (ordinal ${ordinal})`);
    }
    // The negated range also refuses undefined and NaN.
    if (!(stage >= 1 && stage <= 4)) {
      throw new Error(`Academy lesson ${ordinal} has stage ${stage}`);
    }
    for (const { kind } of screens) {
      if (!screenKinds.has(kind)) {
        throw new Error(`Academy lesson ${ordinal} has unknown screen kind "${kind}"`);
      }
    }
    // Called for its error when no screen can be practised; the result is not needed.
    gatingScreenOrdinal(lesson);
  }
  return curriculum;
}
