/*
 * Serves a user's progress through the lessons and chapters of the academy, kept apart for each
 * profile. Every write reads the stored row, lets a function from the shared validators work out
 * the new state, and puts the whole row back. Attempts take a longer way: they are graded first,
 * then filed under the client's id, and only a new id changes the lesson. The owner comes from the
 * request's identity, never from its body.
 */
import { academyAttempt, academyChapterProgress, academyLessonProgress } from "@quillfield/db";
import {
  AcademyAttemptBody,
  type AcademyAttemptResponse,
  AcademyChapterBody,
  AcademyChapterProgress,
  AcademyLessonProgress,
  type AcademyProgressResponse,
  AcademyResumeBody,
  AcademyTheoryBody,
  mergeChapter,
  untouchedLesson,
  withNewAttempt,
  withResume,
  withTheory,
} from "@quillfield/validators/academy";
import { and, asc, eq } from "drizzle-orm";
import { type Owner, ownerOf } from "../accounts/owner-of";
import type { Feature, FeatureContext } from "../feature";
import { done, readJson, route } from "../http/route";
import { ServiceError } from "../http/service-error";

type Grade = Pick<AcademyAttemptResponse, "passed" | "verdict">;

export function createAcademy({ database, now }: FeatureContext): Feature {
  const lessons = academyLessonProgress;
  const chapters = academyChapterProgress;
  // Both halves are needed: the user's id alone would mix the progress of all their profiles.
  const lessonsOf = ({ userId, contextId }: Owner) =>
    and(eq(lessons.userId, userId), eq(lessons.contextId, contextId));
  const chaptersOf = ({ userId, contextId }: Owner) =>
    and(eq(chapters.userId, userId), eq(chapters.contextId, contextId));

  // Answers a fresh lesson when there is no row, so callers needn't tell a first visit from a
  // later one. Reading stores nothing.
  function readLesson(owner: Owner, lessonOrdinal: number): AcademyLessonProgress {
    const row = database
      .select()
      .from(lessons)
      .where(and(lessonsOf(owner), eq(lessons.lessonOrdinal, lessonOrdinal)))
      .get();
    return row ? AcademyLessonProgress.parse(row) : untouchedLesson(lessonOrdinal);
  }

  // Inserts or overwrites the one row for this user, profile and lesson. It replaces the fields
  // with those of `lesson`, so pass a state built from `readLesson`, not a part of one.
  function writeLesson(owner: Owner, lesson: AcademyLessonProgress): void {
    const row = { ...lesson, updatedAt: now() };
    database
      .insert(lessons)
      .values({ ...owner, ...row })
      .onConflictDoUpdate({
        target: [lessons.userId, lessons.contextId, lessons.lessonOrdinal],
        set: row,
      })
      .run();
  }

  /** Whatever the client made of it. */
  async function grade({ lessonOrdinal, metrics, completion }: AcademyAttemptBody): Promise<Grade> {
    // Loaded when the first attempt is graded; later calls get the module that is already in
    // memory.
    const { gradeAttempt, specByOrdinal } = await import("@quillfield/academy/specs");
    const spec = specByOrdinal(lessonOrdinal);
    // Thrown before anything is written, so an attempt at an unknown lesson leaves no trace.
    if (!spec) throw new ServiceError(422, "no_such_lesson");
    const { passed, verdict } = gradeAttempt({ spec, metrics, completion });
    return { passed, verdict };
  }

  /** Files an attempt, unless its id is known, and counts it into its lesson. */
  function file(owner: Owner, attempt: AcademyAttemptBody, grade: Grade): AcademyAttemptResponse {
    const { attemptId, lessonOrdinal, screenOrdinal, metrics } = attempt;
    const { passed } = grade;
    // The attempt's row keeps this time, while the lesson gets the earlier of it and
    // `attemptedAt`. At 5000, an attempt typed at 1 counts from 1, and one from a client whose
    // clock says 9000 counts from 5000.
    const gradedAt = now();
    // The insert itself tells whether the id is new, through `changes`. `grade` is spread after
    // `attempt`, so the service's verdict wins over a field of the same name.
    const { changes } = database
      .insert(academyAttempt)
      .values({ id: attemptId, ...owner, ...attempt, ...metrics, ...grade, gradedAt })
      .onConflictDoNothing()
      .run();
    const lesson = readLesson(owner, lessonOrdinal);
    // For a repeated id the lesson comes back as it stands, so a client that missed the first
    // answer can send again without being counted twice. The grade is that of the body just sent.
    if (changes === 0) return { attemptId, ...grade, progress: lesson };

    const { wpmNet, accuracy } = metrics;
    const progress = withNewAttempt(lesson, {
      screenOrdinal,
      wpmNet,
      accuracy,
      passed,
      // It may have been typed offline, days ago.
      gradedAt: Math.min(attempt.attemptedAt, gradedAt),
    });
    writeLesson(owner, progress);
    return { attemptId, ...grade, progress };
  }

  // Merges what the client sent into the stored chapter. Fields it left out go in as null, and a
  // chapter without a row is merged with null.
  function mergeIntoChapter(owner: Owner, body: AcademyChapterBody): void {
    const { chapterId } = body;
    const row = database
      .select()
      .from(chapters)
      .where(and(chaptersOf(owner), eq(chapters.chapterId, chapterId)))
      .get();
    // With 3 of 4 stored, a later report of 1 of 4 leaves the 3 in place.
    const merged = mergeChapter(row ? AcademyChapterProgress.parse(row) : null, {
      chapterId,
      completedAt: body.completedAt ?? null,
      quizCorrect: body.correct ?? null,
      quizTotal: body.total ?? null,
      resumeStep: body.resumeStep ?? null,
    });
    // `values` leaves out the owner, which is part of the conflict's target and so can't differ in
    // the row that is updated.
    const values = { ...merged, updatedAt: now() };
    database
      .insert(chapters)
      .values({ ...owner, ...values })
      .onConflictDoUpdate({
        target: [chapters.userId, chapters.contextId, chapters.chapterId],
        set: values,
      })
      .run();
  }

  return {
    routes: [
      route("GET", "/api/academy/progress", ({ identity }) => {
        // Lessons come sorted by ordinal; chapters have no set order, so a client must go by
        // `chapterId`.
        const owner = ownerOf(identity);
        const progress: AcademyProgressResponse = {
          lessons: database
            .select()
            .from(lessons)
            .where(lessonsOf(owner))
            .orderBy(asc(lessons.lessonOrdinal))
            .all()
            .map((row) => AcademyLessonProgress.parse(row)),
          chapters: database
            .select()
            .from(chapters)
            .where(chaptersOf(owner))
            .all()
            .map((row) => AcademyChapterProgress.parse(row)),
          fetchedAt: now(),
        };
        return Response.json(progress);
      }),

      route("POST", "/api/academy/attempts", async ({ identity, body }) => {
        const attempt = readJson(body, AcademyAttemptBody);
        // Grading waits for an import, so it has to be over before the transaction, whose callback
        // runs without a pause.
        const graded = await grade(attempt);
        // The attempt and its lesson are written together or not at all. If the attempt stayed
        // behind alone, sending it again would find its id known and never count it.
        return Response.json(database.transaction(() => file(ownerOf(identity), attempt, graded)));
      }),

      route("POST", "/api/academy/theory", ({ identity, body }) => {
        const theory = readJson(body, AcademyTheoryBody);
        const owner = ownerOf(identity);
        // There is no `await` between the read and the write, so no other request in this process
        // can change the lesson in between.
        writeLesson(owner, withTheory(readLesson(owner, theory.lessonOrdinal), theory));
        return done();
      }),

      route("POST", "/api/academy/resume", ({ identity, body }) => {
        const resume = readJson(body, AcademyResumeBody);
        const owner = ownerOf(identity);
        writeLesson(owner, withResume(readLesson(owner, resume.lessonOrdinal), resume));
        return done();
      }),

      route("POST", "/api/academy/chapters", ({ identity, body }) => {
        mergeIntoChapter(ownerOf(identity), readJson(body, AcademyChapterBody));
        return done();
      }),
    ],
  };
}
