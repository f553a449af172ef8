import {
  type AcademyAttemptSummary,
  type AcademyChapterProgress,
  type AcademyLessonProgress,
  mergeChapter,
  untouchedLesson,
  withNewAttempt,
  withResume,
} from "@quillfield/validators/academy";

export interface ProgressRows {
  lessons: readonly AcademyLessonProgress[];
  chapters: readonly AcademyChapterProgress[];
}

function changeLesson(
  lessons: ProgressRows["lessons"],
  lessonOrdinal: number,
  change: (row: AcademyLessonProgress) => AcademyLessonProgress,
): ProgressRows["lessons"] {
  const rows = new Map(lessons.map((row) => [row.lessonOrdinal, row]));
  const row = rows.get(lessonOrdinal) ?? untouchedLesson(lessonOrdinal);
  return [...rows.set(lessonOrdinal, change(row)).values()];
}

/** Going back loses no place: the furthest step counts. */
export const reachLessonStep = (
  lessons: ProgressRows["lessons"],
  lessonOrdinal: number,
  step: number,
): ProgressRows["lessons"] =>
  changeLesson(lessons, lessonOrdinal, (row) => withResume(row, { step }));

export const countAttempt = (
  lessons: ProgressRows["lessons"],
  attempt: AcademyAttemptSummary,
): ProgressRows["lessons"] =>
  changeLesson(lessons, attempt.lessonOrdinal, (row) => withNewAttempt(row, attempt));

export function writeChapter(
  chapters: ProgressRows["chapters"],
  written: Pick<AcademyChapterProgress, "chapterId"> & Partial<AcademyChapterProgress>,
): ProgressRows["chapters"] {
  const rows = new Map(chapters.map((row) => [row.chapterId, row]));
  const { chapterId } = written;
  const row = mergeChapter(rows.get(chapterId) ?? null, {
    completedAt: null,
    quizCorrect: null,
    quizTotal: null,
    resumeStep: null,
    ...written,
  });
  return [...rows.set(chapterId, row).values()];
}

/** Rows that were read while the learner went on must not take them back. */
export function keepPlaces(read: ProgressRows, known: ProgressRows): ProgressRows {
  let { lessons, chapters } = read;
  for (const { lessonOrdinal, resumeStep } of known.lessons) {
    if (resumeStep) lessons = reachLessonStep(lessons, lessonOrdinal, resumeStep);
  }
  for (const { chapterId, resumeStep, completedAt } of known.chapters) {
    chapters = writeChapter(chapters, { chapterId, resumeStep, completedAt });
  }
  return { lessons, chapters };
}
