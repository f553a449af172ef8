/*
 * Keeps graded lesson attempts in a SQLite table, separated by user and context. The statements
 * are prepared once, when the store is created, and put together from shared conditions, so that
 * listing and pruning agree on which attempts are the latest. Booleans and lists are stored as
 * numbers and JSON text, and turned back on reading.
 */
import type { KeyboardLayout } from "@quillfield/engine";
import type {
  AcademyAttemptSummary,
  AcademyKeyReading,
  AcademyLessonProgress,
  AcademyVerdict,
} from "@quillfield/validators/academy";
import type { Database } from "better-sqlite3";
import type { ProfileOwner } from "../core/identity";
import { parseList } from "./academy-progress";

export interface StoredAcademyAttempt extends AcademyAttemptSummary {
  keyReadings: AcademyKeyReading[];
}

export interface NewAcademyAttempt extends ProfileOwner {
  attemptId: string;
  lessonOrdinal: number;
  screenOrdinal: number;
  /** Null when the run itself wasn't filed. */
  typingSessionId: string | null;
  /**
   * Spread into the insert's named parameters by add, so these names must match the placeholders
   * there.
   */
  metrics: {
    wpmNet: number;
    wpmGross: number;
    accuracy: number;
    consistency: number | null;
    durationMs: number;
    totalKeystrokes: number;
    correctKeystrokes: number;
    uncorrectedErrors: number;
  };
  passed: boolean;
  verdict: AcademyVerdict;
  keyboardLayout: KeyboardLayout;
  keyReadings: AcademyKeyReading[];
  /**
   * Comes from the caller and is only stored. Order, limits and the sums go by the grading time,
   * which add takes from this machine's clock.
   */
  attemptedAt: number;
}

/**
 * The part of a lesson's progress that attempts alone can tell. The column aliases in the sum
 * query have to match these names.
 */
type LessonAttempts = Omit<
  AcademyLessonProgress,
  "lessonOrdinal" | "theoryCompletedAt" | "quizCorrect" | "quizTotal" | "resumeStep"
>;

/** The attempts typed on this machine, the latest of each lesson. */
export function createAcademyAttempts(raw: Database) {
  const inProfile = "user_id = @userId AND context_id = @contextId";
  const inLesson = `${inProfile} AND lesson_ordinal = @lessonOrdinal`;
  // By row id where times are equal, so that the index alone finds the latest.
  const latest = (condition: string) => `
    SELECT rowid FROM academy_attempt WHERE ${condition}
    ORDER BY graded_at DESC, rowid DESC LIMIT @limit`;

  // OR IGNORE makes a repeated add harmless, but it also skips a row that breaks a NOT NULL or
  // CHECK constraint, without an error.
  const insert = raw.prepare(`
    INSERT OR IGNORE INTO academy_attempt (id, user_id, context_id, lesson_ordinal, screen_ordinal,
      typing_session_id, wpm_net, wpm_gross, accuracy, consistency, duration_ms, total_keystrokes,
      correct_keystrokes, uncorrected_errors, passed, verdict, keyboard_layout, key_readings,
      attempted_at, graded_at)
    VALUES (@attemptId, @userId, @contextId, @lessonOrdinal, @screenOrdinal, @typingSessionId,
      @wpmNet, @wpmGross, @accuracy, @consistency, @durationMs, @totalKeystrokes,
      @correctKeystrokes, @uncorrectedErrors, @passed, @verdict, @keyboardLayout, @keyReadings,
      @attemptedAt, @gradedAt)`);

  // The inner query picks the latest rows up to the limit. The outer one sorts again, since IN
  // keeps no order.
  const prepareList = (condition: string) =>
    raw.prepare(`
      SELECT id, lesson_ordinal AS lessonOrdinal, screen_ordinal AS screenOrdinal,
        wpm_net AS wpmNet, accuracy, passed, verdict, key_readings AS keyReadings,
        graded_at AS gradedAt
      FROM academy_attempt WHERE rowid IN (${latest(condition)})
      ORDER BY graded_at DESC, rowid DESC`);
  const selectOfLesson = prepareList(inLesson);
  const selectRecent = prepareList(inProfile);

  // Without GROUP BY this gives one row even for a lesson with no attempts: a count of 0, nulls
  // for the bests and times, and an empty JSON list. Passes on screens 1, 2 and 2 give a list of
  // two screens.
  const sum = raw.prepare(`
    SELECT count(*) AS attemptCount, max(wpm_net) AS bestWpmNet, max(accuracy) AS bestAccuracy,
      max(graded_at) AS lastAttemptAt, min(graded_at) FILTER (WHERE passed = 1) AS firstPassedAt,
      json_group_array(DISTINCT screen_ordinal) FILTER (WHERE passed = 1) AS passedScreens
    FROM academy_attempt WHERE ${inLesson}`);

  // The limit is the number to keep: with 12 attempts and a limit of 10, the two oldest go. A
  // limit of 0 deletes all of the lesson's attempts. sumUp reads the same table, so its figures
  // cover only what has been kept.
  const prune = raw.prepare(
    `DELETE FROM academy_attempt WHERE ${inLesson} AND rowid NOT IN (${latest(inLesson)})`,
  );

  // SQLite hands back 1 or 0 for passed and text for the key readings, whatever the row type says.
  const toAttempts = (rows: unknown[]) =>
    (rows as (StoredAcademyAttempt & { keyReadings: string })[]).map(
      (row): StoredAcademyAttempt => ({
        ...row,
        passed: Boolean(row.passed),
        keyReadings: parseList(row.keyReadings),
      }),
    );

  return {
    /** An id that is stored already stays as it is. */
    add: ({ metrics, passed, keyReadings, ...attempt }: NewAcademyAttempt) =>
      void insert.run({
        ...attempt,
        ...metrics,
        passed: passed ? 1 : 0,
        keyReadings: JSON.stringify(keyReadings),
        gradedAt: Date.now(),
      }),

    /** What the attempts say about their lesson. */
    sumUp({ userId, contextId }: ProfileOwner, lessonOrdinal: number): LessonAttempts {
      const sums = sum.get({ userId, contextId, lessonOrdinal }) as LessonAttempts & {
        passedScreens: string;
      };
      return { ...sums, passedScreens: parseList(sums.passedScreens) };
    },

    // The limit counts attempts at this one lesson, over all its screens together.
    readAttempts: (userId: string, contextId: string, lessonOrdinal: number, limit = 10) =>
      toAttempts(selectOfLesson.all({ userId, contextId, lessonOrdinal, limit })),
    /** Over all lessons. */
    readRecentAttempts: (userId: string, contextId: string, limit = 60) =>
      toAttempts(selectRecent.all({ userId, contextId, limit })),
    pruneAttempts: (userId: string, contextId: string, lessonOrdinal: number, keep = 10) =>
      void prune.run({ userId, contextId, lessonOrdinal, limit: keep }),
  };
}
