import { KEYBOARD_LAYOUTS } from "@quillfield/engine";
import { index, integer, primaryKey, real, sqliteTable, text } from "drizzle-orm/sqlite-core";
import { user } from "./accounts";
import { contextId, nowMilliseconds } from "./columns";

export const academyLessonProgress = sqliteTable(
  "academy_lesson_progress",
  {
    userId: text("user_id")
      .notNull()
      .references(() => user.id, { onDelete: "cascade" }),
    contextId,
    lessonOrdinal: integer("lesson_ordinal").notNull(),
    passedScreens: text("passed_screens", { mode: "json" }).notNull().default([]),
    attemptCount: integer("attempt_count").notNull().default(0),
    bestWpmNet: real("best_wpm_net"),
    bestAccuracy: real("best_accuracy"),
    firstPassedAt: integer("first_passed_at"),
    lastAttemptAt: integer("last_attempt_at"),
    theoryCompletedAt: integer("theory_completed_at"),
    quizCorrect: integer("quiz_correct"),
    quizTotal: integer("quiz_total"),
    resumeStep: integer("resume_step"),
    updatedAt: integer("updated_at").notNull().default(nowMilliseconds),
  },
  (table) => [primaryKey({ columns: [table.userId, table.contextId, table.lessonOrdinal] })],
);

export const academyAttempt = sqliteTable(
  "academy_attempt",
  {
    id: text("id").primaryKey(),
    userId: text("user_id")
      .notNull()
      .references(() => user.id, { onDelete: "cascade" }),
    contextId,
    lessonOrdinal: integer("lesson_ordinal").notNull(),
    screenOrdinal: integer("screen_ordinal").notNull(),
    typingSessionId: text("typing_session_id"),
    wpmNet: real("wpm_net").notNull(),
    wpmGross: real("wpm_gross").notNull(),
    accuracy: real("accuracy").notNull(),
    consistency: real("consistency"),
    durationMs: real("duration_ms").notNull(),
    totalKeystrokes: integer("total_keystrokes").notNull(),
    correctKeystrokes: integer("correct_keystrokes").notNull(),
    uncorrectedErrors: integer("uncorrected_errors").notNull(),
    passed: integer("passed", { mode: "boolean" }).notNull(),
    verdict: text("verdict", {
      enum: ["passed", "accuracy_short", "speed_short", "both_short", "incomplete"],
    }).notNull(),
    keyboardLayout: text("keyboard_layout", { enum: KEYBOARD_LAYOUTS }).notNull(),
    keyReadings: text("key_readings", { mode: "json" }).notNull().default([]),
    attemptedAt: integer("attempted_at").notNull(),
    gradedAt: integer("graded_at").notNull().default(nowMilliseconds),
  },
  (table) => [
    index("academy_attempt_user_lesson_idx").on(
      table.userId,
      table.contextId,
      table.lessonOrdinal,
      table.gradedAt,
    ),
  ],
);

export const academyChapterProgress = sqliteTable(
  "academy_chapter_progress",
  {
    userId: text("user_id")
      .notNull()
      .references(() => user.id, { onDelete: "cascade" }),
    contextId,
    chapterId: text("chapter_id").notNull(),
    completedAt: integer("completed_at"),
    quizCorrect: integer("quiz_correct"),
    quizTotal: integer("quiz_total"),
    resumeStep: integer("resume_step"),
    updatedAt: integer("updated_at").notNull().default(nowMilliseconds),
  },
  (table) => [primaryKey({ columns: [table.userId, table.contextId, table.chapterId] })],
);
