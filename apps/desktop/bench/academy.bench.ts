/*
 * Times the store work behind opening the course. A database file in a temporary folder is filled
 * with attempts, closed and opened again, and the clock then covers creating the store, writing
 * the progress that stands in `answer`, and reading progress and dashboard back. Filling and
 * measuring share `OWNER`, so both concern the same user and context. The folder goes in the end,
 * even after an error.
 */
import { mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { openDatabase } from "@quillfield/db";
import { untouchedLesson, withAttempts } from "@quillfield/validators/academy";
import type { Measure } from "../../../scripts/measure.ts";
import { readDashboard } from "../src/main/academy/academy-dashboard";
import { type AcademyStore, createAcademyStore } from "../src/main/academy/academy-store";

const LESSONS = 72;
const ATTEMPTS = 5_000;
const OWNER = { userId: "user", contextId: "personal" };

export async function bench(): Promise<Measure[]> {
  const folder = mkdtempSync(join(tmpdir(), "quillfield-bench-"));
  const file = join(folder, "quillfield.db");
  try {
    const filled = openDatabase(file).raw;
    fill(createAcademyStore(filled));
    filled.close();

    // As after a start: nothing of the database has been read yet.
    const { raw } = openDatabase(file);
    // The clock starts after the file is opened, so opening it is not counted, but creating the
    // store is.
    const startedAt = performance.now();
    const store = createAcademyStore(raw);
    // The writes come before the reads, so what is read back already includes this answer.
    store.replaceProgress(OWNER.userId, OWNER.contextId, answer);
    store.replaceChapterProgress(OWNER.userId, OWNER.contextId, []);
    store.readProgress(OWNER.userId, OWNER.contextId);
    readDashboard(store, OWNER);
    const value = performance.now() - startedAt;
    raw.close();
    const name = `opening the course with ${LESSONS} lessons passed and 5,000 attempts`;
    return [{ name, value, unit: "ms", goal: 100 }];
  } finally {
    rmSync(folder, { recursive: true });
  }
}

/** What the service answers. */
const answer = Array.from({ length: LESSONS }, (_, index) =>
  withAttempts(untouchedLesson(index + 1), {
    passedScreens: [1, 2, 3, 4, 5],
    attemptCount: Math.ceil(ATTEMPTS / LESSONS),
    bestWpmNet: 60,
    bestAccuracy: 99,
    firstPassedAt: 1,
    lastAttemptAt: 2,
  }),
);

function fill(store: AcademyStore): void {
  const keyReadings = Array.from({ length: 60 }, (_, index) => ({
    key: String.fromCharCode(65 + index),
    attempts: 12,
    errorRate: 0.0416666666666667,
    avgLatencyMs: 181.333333333333,
  }));
  // 72 and 5 share no factor, so the two remainders meet in all 360 pairs of lesson and screen,
  // each 13 or 14 times. Count 72, for example, is lesson 1 again, but screen 3.
  for (let count = 0; count < ATTEMPTS; count++) {
    store.recordAttempt({
      ...OWNER,
      attemptId: `attempt ${count}`,
      lessonOrdinal: (count % LESSONS) + 1,
      screenOrdinal: (count % 5) + 1,
      typingSessionId: null,
      metrics: {
        wpmNet: 60,
        wpmGross: 62,
        accuracy: 98,
        consistency: 80,
        durationMs: 60_000,
        totalKeystrokes: 300,
        correctKeystrokes: 294,
        uncorrectedErrors: 2,
      },
      passed: true,
      verdict: "passed",
      keyboardLayout: "qwerty",
      keyReadings,
      drillLength: 300,
      completion: 1,
      attemptedAt: count + 1,
    });
  }
}
