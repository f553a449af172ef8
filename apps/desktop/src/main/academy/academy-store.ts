/*
 * Keeps course progress in the local SQLite database and queues what the learner does for the
 * service. The record calls read the stored lesson or chapter, fold the new fact in with a merge
 * helper, write the result and queue a payload; each runs as one better-sqlite3 transaction, so a
 * throw undoes the row and its queue entry together. The replace calls go the other way: they
 * merge the service's rows with the stored ones and queue nothing. Rows belong to a user and
 * context together.
 */
import {
  type AcademyChapterProgress,
  type AcademyLessonProgress,
  type AcademyRecordChapterInput,
  type AcademyRecordResumeInput,
  type AcademyRecordTheoryInput,
  mergeChapter,
  untouchedLesson,
  withAttempts,
  withResume,
  withTheory,
} from "@quillfield/validators/academy";
import type { Database } from "better-sqlite3";
import { createAppMeta } from "../core/app-meta";
import type { ProfileOwner } from "../core/identity";
import { createRunCredits } from "../core/run-credits";
import { createAcademyAttempts, type NewAcademyAttempt } from "./academy-attempts";
import { createAcademyOutbox } from "./academy-outbox";
import { createAcademyProgress } from "./academy-progress";

export type AcademyStore = ReturnType<typeof createAcademyStore>;

/**
 * What this machine knows of the learner's course: the service's answers with the machine's own
 * attempts over them. Each write is queued for the service in the same transaction.
 */
export function createAcademyStore(raw: Database) {
  const progress = createAcademyProgress(raw);
  // The queueing functions are held back from the spread below, so callers of the store can't
  // queue an entry without the progress write that belongs to it. The same goes for add and sumUp.
  const { queueOnce, queueLatest, ...outbox } = createAcademyOutbox(raw);
  const { add, sumUp, ...attempts } = createAcademyAttempts(raw);
  const meta = createAppMeta(raw);
  const credits = createRunCredits(raw);
  // Keyed by user alone, unlike the progress rows, so one answer counts for all of the user's
  // contexts.
  const fetchedKey = (userId: string) => `academy_fetched:${userId}`;

  // A lesson without a row reads as an untouched one, so the merge helpers get a full lesson even
  // on the first write.
  const readLesson = (owner: ProfileOwner, lessonOrdinal: number) =>
    progress.readLesson(owner, lessonOrdinal) ?? untouchedLesson(lessonOrdinal);

  /** Folds the attempts typed here into their lesson. */
  function recompute(owner: ProfileOwner, lessonOrdinal: number): void {
    const sums = sumUp(owner, lessonOrdinal);
    progress.writeLesson(owner, withAttempts(readLesson(owner, lessonOrdinal), sums));
  }

  return {
    ...outbox,
    ...attempts,

    recordAttempt: raw.transaction(
      (attempt: NewAcademyAttempt & { drillLength: number; completion: number }): void => {
        // drillLength and completion go into the queued payload only; the stored attempt is kept
        // without them.
        const { drillLength, completion, ...stored } = attempt;
        const { attemptId, lessonOrdinal, metrics } = attempt;
        add(stored);
        // Settled inside the transaction, so a later throw also rolls back what this wrote through
        // the same connection. An attempt without a typing session has nothing to settle.
        if (attempt.typingSessionId) credits.settle(attempt.typingSessionId);
        // The attempt's own id names the entry. The payload gets its incorrect keystrokes from the
        // other two counts: 200 in total with 190 correct gives 10. A null typingSessionId becomes
        // undefined, which JSON.stringify leaves out.
        queueOnce(attempt, {
          id: attemptId,
          kind: "attempt",
          lessonOrdinal,
          payload: JSON.stringify({
            attemptId,
            lessonOrdinal,
            screenOrdinal: attempt.screenOrdinal,
            metrics: {
              ...metrics,
              incorrectKeystrokes: metrics.totalKeystrokes - metrics.correctKeystrokes,
            },
            keyboardLayout: attempt.keyboardLayout,
            drillLength,
            completion,
            typingSessionId: attempt.typingSessionId ?? undefined,
            keyReadings: attempt.keyReadings,
            attemptedAt: attempt.attemptedAt,
          }),
        });
        // Has to come after add, because the sums are read back from the stored attempts and would
        // otherwise lack this one.
        recompute({ userId: attempt.userId, contextId: attempt.contextId }, lessonOrdinal);
      },
    ),

    recordTheory: raw.transaction(
      ({ userId, contextId, ...theory }: ProfileOwner & AcademyRecordTheoryInput): void => {
        const owner = { userId, contextId };
        const { lessonOrdinal } = theory;
        progress.writeLesson(owner, withTheory(readLesson(owner, lessonOrdinal), theory));
        // The id holds no part that changes between writes, so a second theory entry for the same
        // lesson and owner comes with the id of the first.
        queueLatest(owner, {
          id: `theory:${userId}:${contextId}:${lessonOrdinal}`,
          kind: "theory",
          lessonOrdinal,
          payload: JSON.stringify(theory),
        });
      },
    ),

    recordResume: raw.transaction(
      ({ userId, contextId, ...resume }: ProfileOwner & AcademyRecordResumeInput): void => {
        const owner = { userId, contextId };
        const { lessonOrdinal } = resume;
        progress.writeLesson(owner, withResume(readLesson(owner, lessonOrdinal), resume));
        // The prefix keeps this entry apart from the theory entry of the same lesson, which has
        // the same three parts after it.
        queueLatest(owner, {
          id: `resume:${userId}:${contextId}:${lessonOrdinal}`,
          kind: "resume",
          lessonOrdinal,
          payload: JSON.stringify(resume),
        });
      },
    ),

    recordChapter: raw.transaction(
      ({ userId, contextId, ...written }: ProfileOwner & AcademyRecordChapterInput): void => {
        const owner = { userId, contextId };
        const { chapterId, completedAt = null, resumeStep = null } = written;
        const stored = progress.readChapter(owner, chapterId);
        // With 1,000 stored as completedAt and 2,000 coming in, 1,000 goes into the merge. Fields
        // that the input leaves out arrive as null.
        const merged = mergeChapter(stored, {
          chapterId,
          // A chapter is completed once; reading it again changes nothing.
          completedAt: stored?.completedAt ?? completedAt,
          quizCorrect: written.correct ?? null,
          quizTotal: written.total ?? null,
          resumeStep,
        });
        progress.writeChapter(owner, merged);
        // Built from the merged row and not from the input, unlike theory and resume, so a write
        // that brings only a resume step also sends the completion and quiz result that the merge
        // kept. The chapter is named by the id and the payload, not by lessonOrdinal.
        queueLatest(owner, {
          id: `chapter:${userId}:${contextId}:${chapterId}`,
          kind: "chapter",
          lessonOrdinal: 0,
          payload: JSON.stringify(chapterBody(merged)),
        });
      },
    ),

    readProgress: (userId: string, contextId: string) =>
      progress.readLessons({ userId, contextId }),
    readChapterProgress: (userId: string, contextId: string) =>
      progress.readChapters({ userId, contextId }),

    /**
     * Takes over the service's lessons. The ones that it doesn't name stay as they are, and nothing
     * that was passed or reached is taken back: the service may have answered before it heard of it.
     */
    replaceProgress: raw.transaction(
      (userId: string, contextId: string, lessons: AcademyLessonProgress[]): void => {
        const owner = { userId, contextId };
        for (const lesson of lessons) {
          // Reads the row directly instead of through readLesson, because a missing row has to be
          // told from an untouched lesson: without one, the service's lesson is written as it
          // came.
          const stored = progress.readLesson(owner, lesson.lessonOrdinal);
          // The service's lesson is the base. The stored lesson is folded in as if it were a set
          // of attempt sums, then its resume step, where null counts as step 0.
          const merged = stored
            ? withResume(withAttempts(lesson, stored), { step: stored.resumeStep ?? 0 })
            : lesson;
          progress.writeLesson(owner, merged);
        }
      },
    ),
    replaceChapterProgress: raw.transaction(
      (userId: string, contextId: string, chapters: AcademyChapterProgress[]): void => {
        const owner = { userId, contextId };
        for (const chapter of chapters) {
          const stored = progress.readChapter(owner, chapter.chapterId);
          // The stored chapter goes first and the incoming one second, the same order as in
          // recordChapter.
          progress.writeChapter(owner, mergeChapter(stored, chapter));
        }
      },
    ),

    /** Whether the service ever answered this user's progress here, in whatever profile. */
    hasEverFetched: (userId: string): boolean => meta.get(fetchedKey(userId)) === "1",
    markEverFetched: (userId: string) => meta.set(fetchedKey(userId), "1"),
  };
}

/** Only what is set: the service refuses a right answer without its questions. */
const chapterBody = (chapter: AcademyChapterProgress) => ({
  chapterId: chapter.chapterId,
  resumeStep: chapter.resumeStep ?? undefined,
  ...(chapter.quizTotal !== null && {
    correct: chapter.quizCorrect ?? 0,
    total: chapter.quizTotal,
  }),
  completedAt: chapter.completedAt ?? undefined,
});
