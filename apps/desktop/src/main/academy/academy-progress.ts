import type { AcademyChapterProgress, AcademyLessonProgress } from "@quillfield/validators/academy";
import type { Database } from "better-sqlite3";
import type { ProfileOwner } from "../core/identity";
import { parseJson } from "../core/parse-json";

const LESSON_COLUMNS = {
  attemptCount: "attempt_count",
  bestWpmNet: "best_wpm_net",
  bestAccuracy: "best_accuracy",
  firstPassedAt: "first_passed_at",
  lastAttemptAt: "last_attempt_at",
  theoryCompletedAt: "theory_completed_at",
  quizCorrect: "quiz_correct",
  quizTotal: "quiz_total",
  resumeStep: "resume_step",
  lessonOrdinal: "lesson_ordinal",
  passedScreens: "passed_screens",
} satisfies Record<keyof AcademyLessonProgress, string>;

const CHAPTER_COLUMNS = {
  chapterId: "chapter_id",
  completedAt: "completed_at",
  quizCorrect: "quiz_correct",
  quizTotal: "quiz_total",
  resumeStep: "resume_step",
} satisfies Record<keyof AcademyChapterProgress, string>;

/** How far each lesson and chapter has come, one row each a user and profile. */
export function createAcademyProgress(raw: Database) {
  const lessons = prepareTable(raw, "academy_lesson_progress", "lesson_ordinal", LESSON_COLUMNS);
  const chapters = prepareTable(raw, "academy_chapter_progress", "chapter_id", CHAPTER_COLUMNS);

  const toLesson = (row: unknown) => {
    const lesson = row as AcademyLessonProgress & { passedScreens: string };
    return { ...lesson, passedScreens: parseList<number>(lesson.passedScreens) };
  };

  return {
    readLesson(owner: ProfileOwner, lessonOrdinal: number): AcademyLessonProgress | null {
      const row = lessons.selectOne.get({ ...owner, key: lessonOrdinal });
      return row ? toLesson(row) : null;
    },
    readLessons: (owner: ProfileOwner): AcademyLessonProgress[] =>
      lessons.selectAll.all(owner).map(toLesson),
    writeLesson(owner: ProfileOwner, lesson: AcademyLessonProgress): void {
      const passedScreens = JSON.stringify(lesson.passedScreens);
      lessons.write.run({ ...owner, ...lesson, passedScreens, updatedAt: Date.now() });
    },

    readChapter: (owner: ProfileOwner, chapterId: string) =>
      (chapters.selectOne.get({ ...owner, key: chapterId }) ??
        null) as AcademyChapterProgress | null,
    readChapters: (owner: ProfileOwner) =>
      chapters.selectAll.all(owner) as AcademyChapterProgress[],
    writeChapter: (owner: ProfileOwner, chapter: AcademyChapterProgress) =>
      void chapters.write.run({ ...owner, ...chapter, updatedAt: Date.now() }),
  };
}

/** The rows of a table by user, profile and one key more, as records. */
function prepareTable(raw: Database, table: string, key: string, names: Record<string, string>) {
  const fields = Object.entries(names).map(([field, column]) => `${column} AS ${field}`);
  const columns = [...Object.values(names), "updated_at"];
  const values = [...Object.keys(names), "updatedAt"].map((field) => `@${field}`);
  const select = `SELECT ${fields.join(", ")} FROM ${table}
    WHERE user_id = @userId AND context_id = @contextId`;
  return {
    selectOne: raw.prepare(`${select} AND ${key} = @key`),
    selectAll: raw.prepare(`${select} ORDER BY ${key}`),
    write: raw.prepare(`
      INSERT OR REPLACE INTO ${table} (user_id, context_id, ${columns.join(", ")})
      VALUES (@userId, @contextId, ${values.join(", ")})`),
  };
}

/** A stored list; an unreadable one is empty. */
export function parseList<Item>(text: string): Item[] {
  const value = parseJson(text);
  return Array.isArray(value) ? value : [];
}
