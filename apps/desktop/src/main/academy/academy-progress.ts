/*
 * Reads and writes the progress of lessons and chapters in two SQLite tables of the same build.
 * prepareTable derives three statements for each from the field names of its Zod schema, and the
 * methods bind owner and key to them. Passed screens are kept as JSON text, so lessons are
 * converted both ways while chapters pass as they are. Nothing is merged here: a write replaces
 * the whole row, so callers must pass a complete record.
 */
import { AcademyChapterProgress, AcademyLessonProgress } from "@quillfield/validators/academy";
import type { Database } from "better-sqlite3";
import type { z } from "zod";
import type { ProfileOwner } from "../core/identity";
import { parseJson } from "../core/parse-json";
import { insertFields, selectFields } from "../core/record-columns";

/** How far each lesson and chapter has come, one row each a user and profile. */
export function createAcademyProgress(raw: Database) {
  const lessons = prepareTable(
    raw,
    "academy_lesson_progress",
    "lesson_ordinal",
    AcademyLessonProgress,
  );
  const chapters = prepareTable(
    raw,
    "academy_chapter_progress",
    "chapter_id",
    AcademyChapterProgress,
  );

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
      // The text has to come after the lesson's fields to override the array of the same name,
      // which SQLite can't bind.
      lessons.write.run({ ...owner, ...lesson, passedScreens, updatedAt: Date.now() });
    },

    // better-sqlite3 gives undefined for a missing row, which becomes null here.
    readChapter: (owner: ProfileOwner, chapterId: string) =>
      (chapters.selectOne.get({ ...owner, key: chapterId }) ??
        null) as AcademyChapterProgress | null,
    readChapters: (owner: ProfileOwner) =>
      chapters.selectAll.all(owner) as AcademyChapterProgress[],
    writeChapter: (owner: ProfileOwner, chapter: AcademyChapterProgress) =>
      void chapters.write.run({ ...owner, ...chapter, updatedAt: Date.now() }),
  };
}

/** The records of a table by user, profile and one key more. */
function prepareTable(raw: Database, table: string, key: string, record: z.ZodObject) {
  const fields = Object.keys(record.shape);
  const select = `SELECT ${selectFields(fields)} FROM ${table}
    WHERE user_id = @userId AND context_id = @contextId`;
  // Table and key names can't be bound as parameters, so they are part of the SQL and must come
  // from code. Preparing fails if the table doesn't exist yet.
  return {
    selectOne: raw.prepare(`${select} AND ${key} = @key`),
    selectAll: raw.prepare(`${select} ORDER BY ${key}`),
    write: raw.prepare(`
      INSERT OR REPLACE INTO ${table}
        ${insertFields([...fields, "userId", "contextId", "updatedAt"])}`),
  };
}

/** A stored list; an unreadable one is empty. */
export function parseList<Item>(text: string): Item[] {
  // Both broken JSON such as "[1" and a valid value that is no list, such as "{}", end as an empty
  // list. The items themselves aren't checked.
  const value = parseJson(text);
  return Array.isArray(value) ? value : [];
}
