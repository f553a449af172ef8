/*
 * Checks how the academy store counts, merges, prunes and queues, on a database in memory and
 * without a service. The record helper writes an attempt through the store, and lesson, chapter
 * and queued read back the progress and the bodies waiting to be sent. The clock is faked and
 * moves by one millisecond for each recorded attempt, so times and order can be stated exactly.
 * Replacing progress stands for an answer from the service.
 */
import { openDatabase } from "@quillfield/db";
import { untouchedLesson } from "@quillfield/validators/academy";
import type { Database } from "better-sqlite3";
import { afterEach, beforeEach, describe, expect, test, vi } from "vitest";
import { lessonAttempt } from "../../../test/academy-attempt";
import { type AcademyStore, createAcademyStore } from "./academy-store";

const me = { userId: "user", contextId: "personal" };
const school = { userId: "user", contextId: "school" };

describe("createAcademyStore", () => {
  let raw: Database;
  let store: AcademyStore;

  beforeEach(() => {
    // Starts at 1000, so the first attempt recorded falls on 1001 and the second on 1002.
    vi.useFakeTimers({ now: 1_000 });
    raw = openDatabase(":memory:").raw;
    store = createAcademyStore(raw);
  });
  afterEach(() => void vi.useRealTimers());

  const record = (
    changes: { attemptId?: string; screenOrdinal?: number; wpmNet?: number; passed?: boolean } = {},
    owner = me,
  ) => {
    const { wpmNet = 30, passed = true, ...rest } = changes;
    const attempt = lessonAttempt(rest);
    // The store gets the metrics without this number, yet the queued body is expected to hold it,
    // so the store has to put it back.
    const { incorrectKeystrokes: _, ...metrics } = { ...attempt.metrics, wpmNet };
    const verdict = passed ? ("passed" as const) : ("speed_short" as const);
    // Gives each attempt a time of its own; with equal times the latest couldn't be told.
    vi.advanceTimersByTime(1);
    store.recordAttempt({ ...attempt, ...owner, typingSessionId: null, metrics, passed, verdict });
  };
  const lesson = (owner = me) => store.readProgress(owner.userId, owner.contextId)[0];
  const chapter = () => store.readChapterProgress("user", "personal")[0];
  const queued = (owner = me) =>
    store.listOutbox(99, owner.userId, owner.contextId).map(({ payload }) => JSON.parse(payload));

  test("counts an attempt once, and a miss without passing its screen", () => {
    record({ attemptId: "one", screenOrdinal: 3, wpmNet: 0, passed: false });
    expect(lesson()).toMatchObject({ passedScreens: [], bestWpmNet: null, firstPassedAt: null });
    record({ attemptId: "two", screenOrdinal: 2 });
    // The same id again, now with screen 4: neither the screen nor the count changes. The clock
    // still moves, so the last attempt falls on 1004 while the first pass stays at 1002.
    record({ attemptId: "two", screenOrdinal: 4 });
    record({ screenOrdinal: 1 });
    expect(lesson()).toEqual({
      ...untouchedLesson(1),
      passedScreens: [1, 2],
      attemptCount: 3,
      bestWpmNet: 30,
      bestAccuracy: 98,
      firstPassedAt: 1_002,
      lastAttemptAt: 1_004,
    });
    expect(queued()).toHaveLength(3);
    expect(queued()[1]).toMatchObject({ screenOrdinal: 2, metrics: { incorrectKeystrokes: 3 } });
  });

  test("keeps the ten latest attempts and what the others had passed", () => {
    for (let screenOrdinal = 1; screenOrdinal <= 12; screenOrdinal++) {
      record({ attemptId: `${screenOrdinal}`, screenOrdinal });
      // Pruning after every attempt means that the rows of screens 1 and 2 are gone by the end.
      store.pruneAttempts("user", "personal", 1);
    }
    const ids = store.readRecentAttempts("user", "personal").map(({ id }) => id);
    expect(ids).toEqual(["12", "11", "10", "9", "8", "7", "6", "5", "4", "3"]);
    expect(store.readAttempts("user", "personal", 1, 2).map(({ id }) => id)).toEqual(["12", "11"]);
    // The 11 fits the ten rows left by the pruning before, plus the twelfth attempt. The first
    // pass and all twelve screens outlast the rows they came from.
    expect(lesson()).toMatchObject({ attemptCount: 11, firstPassedAt: 1_001 });
    expect(lesson()?.passedScreens).toHaveLength(12);
  });

  test("merges each part of the theory by a rule of its own", () => {
    store.recordTheory({ ...me, lessonOrdinal: 1, correct: 3, total: 4, completedAt: 10 });
    store.recordTheory({ ...me, lessonOrdinal: 1, correct: 1, total: 2, completedAt: 5 });
    store.recordResume({ ...me, lessonOrdinal: 1, step: 4 });
    store.recordResume({ ...me, lessonOrdinal: 1, step: 3 });
    // The earlier completion doesn't replace 10, the better 3 stays, the total takes the new 2,
    // and the step doesn't go back from 4 to 3.
    expect(lesson()).toMatchObject({
      theoryCompletedAt: 10,
      quizCorrect: 3,
      quizTotal: 2,
      resumeStep: 4,
    });
    // The queue holds one row for each kind and lesson, with the latest call as it was made and
    // not the merged values.
    expect(queued()).toEqual([
      { lessonOrdinal: 1, correct: 1, total: 2, completedAt: 5 },
      { lessonOrdinal: 1, step: 3 },
    ]);
  });

  test("queues the whole of a chapter, and no quiz before one was taken", () => {
    store.recordChapter({ ...me, chapterId: "ch1" });
    expect(queued()).toEqual([{ chapterId: "ch1" }]);
    store.recordChapter({ ...me, chapterId: "ch1", resumeStep: 5 });
    expect(queued()).toEqual([{ chapterId: "ch1", resumeStep: 5 }]);
    store.recordChapter({ ...me, chapterId: "ch1", correct: 4, total: 5, completedAt: 20 });
    store.recordChapter({ ...me, chapterId: "ch1", correct: 3, total: 6, completedAt: 10 });
    // A chapter is queued as merged, unlike theory: the step from the second call, the better 4,
    // the new total 6 and the completion at 20 all travel in one body.
    const body = { chapterId: "ch1", resumeStep: 5, correct: 4, total: 6, completedAt: 20 };
    expect(queued()).toEqual([body]);
    const fromService = { quizCorrect: null, quizTotal: 17, resumeStep: null };
    store.replaceChapterProgress("user", "personal", [
      { chapterId: "ch1", completedAt: 15, ...fromService },
    ]);
    // Nulls from the service leave the local 4 and 5 in place, while its values win elsewhere: 17
    // over 6, and 15 over 20.
    expect(chapter()).toEqual({
      chapterId: "ch1",
      completedAt: 15,
      quizCorrect: 4,
      quizTotal: 17,
      resumeStep: 5,
    });
  });

  test("takes the service's word, with what it can't know yet folded in", () => {
    record({ screenOrdinal: 2 });
    store.recordTheory({ ...me, lessonOrdinal: 1, correct: 3, total: 4, completedAt: 10 });
    store.recordResume({ ...me, lessonOrdinal: 1, step: 4 });
    const remote = { ...untouchedLesson(1), passedScreens: [5, 1], attemptCount: 7, resumeStep: 2 };
    store.replaceProgress("user", "personal", [
      { ...remote, bestWpmNet: 44, firstPassedAt: 500 },
      { ...untouchedLesson(2), resumeStep: null },
    ]);
    // Screen 2 from here joins 5 and 1 in ascending order. The higher count 7, the faster 44 and
    // the earlier 500 are the service's, and its null for the theory replaces the local 10, but
    // step 4 stays over 2.
    expect(lesson()).toMatchObject({
      passedScreens: [1, 2, 5],
      attemptCount: 7,
      bestWpmNet: 44,
      firstPassedAt: 500,
      theoryCompletedAt: null,
      resumeStep: 4,
    });
    // An empty answer deletes nothing; both lessons remain.
    store.replaceProgress("user", "personal", []);
    expect(store.readProgress("user", "personal")).toHaveLength(2);
  });

  test("takes back no screen when the service answers from before an outage", () => {
    for (let screenOrdinal = 1; screenOrdinal <= 12; screenOrdinal++) {
      record({ screenOrdinal });
      store.pruneAttempts("user", "personal", 1);
    }
    const passed = lesson();
    // The service knows screen 1 alone and the kept attempts cover 3 to 12, so screen 2 survives
    // only if the stored progress row is merged in as well.
    store.replaceProgress("user", "personal", [
      { ...untouchedLesson(1), passedScreens: [1], attemptCount: 1, resumeStep: 0 },
    ]);
    expect(lesson()).toEqual({ ...passed, resumeStep: 0 });
  });

  test("keeps profiles apart, in the queue as well", () => {
    // Both profiles use the same user, lesson and chapter, so rows would overwrite each other if
    // the profile weren't part of their identity. Each ends with four: attempt, resume step,
    // theory and chapter.
    for (const [step, owner] of [me, school].entries()) {
      record({ screenOrdinal: step + 1 }, owner);
      store.recordResume({ ...owner, lessonOrdinal: 1, step });
      store.recordTheory({ ...owner, lessonOrdinal: 1, correct: step, total: 4, completedAt: 1 });
      store.recordChapter({ ...owner, chapterId: "ch1", resumeStep: step });
    }
    expect([queued().length, queued(school).length]).toEqual([4, 4]);
    expect([lesson()?.passedScreens, lesson(school)?.passedScreens]).toEqual([[1], [2]]);
  });

  test("reads damaged lists as empty ones", () => {
    record({ screenOrdinal: 2 });
    // One value is broken JSON and the other is valid but no list; both must read as empty without
    // throwing.
    raw.exec("UPDATE academy_lesson_progress SET passed_screens = '[1'");
    raw.exec("UPDATE academy_attempt SET key_readings = '{}'");
    expect(lesson()?.passedScreens).toEqual([]);
    expect(store.readRecentAttempts("user", "personal")[0]?.keyReadings).toEqual([]);
    record({ screenOrdinal: 3 });
    // The damaged list can't supply screen 2, so it comes back from the attempt that is still
    // stored.
    expect(lesson()?.passedScreens).toEqual([2, 3]);
  });

  test("takes over a queue from before there were profiles", () => {
    // Builds the queue table without a column for the profile, holding one row. Creating the store
    // again has to bring the table up to date and keep that row.
    raw.exec(`
      DROP TABLE academy_outbox;
      CREATE TABLE academy_outbox (id TEXT PRIMARY KEY, kind TEXT NOT NULL, user_id TEXT NOT NULL,
        lesson_ordinal INTEGER NOT NULL, payload TEXT NOT NULL, queued_at INTEGER NOT NULL,
        retry_count INTEGER NOT NULL DEFAULT 0);
      CREATE INDEX academy_outbox_user_queued_idx ON academy_outbox (user_id, queued_at);
      INSERT INTO academy_outbox VALUES ('old', 'resume', 'user', 1, '{}', 1, 0)`);
    store = createAcademyStore(raw);
    // A row that named no profile is found under the personal one.
    expect(store.listOutbox(9, "user", "personal")).toMatchObject([{ id: "old" }]);
  });
});
