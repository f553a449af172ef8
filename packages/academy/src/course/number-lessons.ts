import type { CourseLesson, StageOrdinal, WrittenLesson } from "./course-types";

export interface WrittenStage {
  ordinal: StageOrdinal;
  passAccuracy: number;
  lessons: readonly WrittenLesson[];
}

const LESSON_MINUTES = 20;

/** Gives the written lessons what follows from their place in the course. */
export function numberLessons(stages: readonly WrittenStage[]): CourseLesson[] {
  const known = new Set<string>();
  return stages
    .flatMap(({ ordinal: stage, passAccuracy, lessons }) =>
      lessons.map((lesson) => ({ stage, passAccuracy, lesson })),
    )
    .map(({ stage, passAccuracy, lesson }, index) => {
      const { title, kind, newKeys = [], skills, passWpm, screens } = lesson;
      for (const key of newKeys) if (/^[A-Z]$/.test(key)) known.add(key.toLowerCase());
      return {
        ordinal: index + 1,
        stage,
        title,
        kind,
        newKeys,
        knownLetters: [...known].sort().join(""),
        skills,
        minutes: LESSON_MINUTES,
        passWpm,
        passAccuracy,
        screens: screens.map(({ kind, label, note, body = [], deck = [] }, position) => ({
          ordinal: position + 1,
          kind,
          label,
          note,
          body: body.join("\n"),
          deck,
        })),
      };
    });
}
