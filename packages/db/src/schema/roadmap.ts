/*
 * Stores personal practice plans from assessment to daily drills. A roadmap session collects
 * ordered attempts, then leads to at most one roadmap, which is broken into drills by week and
 * day. Deletes cascade down that chain. Attempts and drills can also point at the typing session
 * that was recorded for them, and default times are in milliseconds.
 */
import { KEYBOARD_LAYOUTS } from "@quillfield/engine";
import { index, integer, real, sqliteTable, text, unique } from "drizzle-orm/sqlite-core";
import { user } from "./accounts";
import { contextId, nowMilliseconds } from "./columns";
import { language } from "./library";
import { typingSession } from "./sessions";

/**
 * A user may have several sessions in a context, and the index reads them in creation order.
 * attemptCount is a stored number, so whoever adds an attempt must raise it too.
 */
export const roadmapSession = sqliteTable(
  "roadmap_session",
  {
    id: text("id").primaryKey(),
    userId: text("user_id")
      .notNull()
      .references(() => user.id, { onDelete: "cascade" }),
    contextId,
    status: text("status", { enum: ["assessing", "planning", "ready", "failed", "abandoned"] })
      .notNull()
      .default("assessing"),
    profile: text("profile", { mode: "json" }).notNull(),
    language: text("language")
      .notNull()
      .references(() => language.code),
    keyboardLayout: text("keyboard_layout", { enum: KEYBOARD_LAYOUTS }).notNull(),
    attemptCount: integer("attempt_count").notNull().default(0),
    createdAt: integer("created_at").notNull().default(nowMilliseconds),
    updatedAt: integer("updated_at").notNull().default(nowMilliseconds),
  },
  (table) => [
    index("roadmap_session_user_created_idx").on(table.userId, table.contextId, table.createdAt),
  ],
);

/**
 * Ordinals are unique within a session, so two writers that both compute ordinal 3 cannot both
 * succeed. typingSessionId has no delete action: with foreign keys enforced, a linked typing
 * session cannot be deleted on its own. Deleting a user who owns both still works, since SQLite
 * checks this at the end of the statement.
 */
export const roadmapAttempt = sqliteTable(
  "roadmap_attempt",
  {
    id: text("id").primaryKey(),
    roadmapSessionId: text("roadmap_session_id")
      .notNull()
      .references(() => roadmapSession.id, { onDelete: "cascade" }),
    ordinal: integer("ordinal").notNull(),
    passage: text("passage").notNull(),
    passageSkills: text("passage_skills", { mode: "json" }).notNull(),
    typingSessionId: text("typing_session_id").references(() => typingSession.sessionId),
    metrics: text("metrics", { mode: "json" }),
    skillStats: text("skill_stats", { mode: "json" }),
    analysis: text("analysis", { mode: "json" }),
    analysisStatus: text("analysis_status", { enum: ["pending", "ready", "failed"] })
      .notNull()
      .default("pending"),
    submittedAt: integer("submitted_at"),
    createdAt: integer("created_at").notNull().default(nowMilliseconds),
  },
  (table) => [
    unique("roadmap_attempt_session_ordinal_unique").on(table.roadmapSessionId, table.ordinal),
  ],
);

/**
 * The unique roadmapSessionId means a rebuild after "failed" must update or delete the old row
 * first. title, overview, weeks and targets are required even while the status is "building", so
 * the insert needs values for them. userId and contextId repeat the session's so a user's roadmaps
 * can be listed without a join.
 */
export const roadmap = sqliteTable(
  "roadmap",
  {
    id: text("id").primaryKey(),
    roadmapSessionId: text("roadmap_session_id")
      .notNull()
      .references(() => roadmapSession.id, { onDelete: "cascade" }),
    userId: text("user_id")
      .notNull()
      .references(() => user.id, { onDelete: "cascade" }),
    contextId,
    status: text("status", { enum: ["building", "active", "complete", "archived", "failed"] })
      .notNull()
      .default("building"),
    title: text("title").notNull(),
    overview: text("overview").notNull(),
    weeks: text("weeks", { mode: "json" }).notNull(),
    targets: text("targets", { mode: "json" }).notNull(),
    language: text("language")
      .notNull()
      .references(() => language.code),
    keyboardLayout: text("keyboard_layout", { enum: KEYBOARD_LAYOUTS }).notNull(),
    createdAt: integer("created_at").notNull().default(nowMilliseconds),
    completedAt: integer("completed_at"),
    archivedAt: integer("archived_at"),
  },
  (table) => [
    index("roadmap_user_created_idx").on(table.userId, table.contextId, table.createdAt),
    unique("roadmap_roadmap_session_unique").on(table.roadmapSessionId),
  ],
);

/**
 * Each week and day of a roadmap holds one drill, so a second drill for week 2, day 3 conflicts.
 * passageStatus is separate from the nullable passage, letting a drill exist before its text. The
 * best results start null rather than 0, so the first attempt must be stored without comparing it
 * to a number. As with attempts, a linked typing session cannot be deleted alone.
 */
export const roadmapDrill = sqliteTable(
  "roadmap_drill",
  {
    id: text("id").primaryKey(),
    roadmapId: text("roadmap_id")
      .notNull()
      .references(() => roadmap.id, { onDelete: "cascade" }),
    week: integer("week").notNull(),
    day: integer("day").notNull(),
    title: text("title").notNull(),
    skills: text("skills", { mode: "json" }).notNull(),
    minutes: integer("minutes").notNull(),
    instructions: text("instructions").notNull(),
    passage: text("passage"),
    passageStatus: text("passage_status", { enum: ["pending", "ready", "fallback"] })
      .notNull()
      .default("pending"),
    completedAt: integer("completed_at"),
    typingSessionId: text("typing_session_id").references(() => typingSession.sessionId),
    passWpm: real("pass_wpm"),
    passAccuracy: real("pass_accuracy"),
    attemptCount: integer("attempt_count").notNull().default(0),
    bestWpmNet: real("best_wpm_net"),
    bestAccuracy: real("best_accuracy"),
    lastAttemptAt: integer("last_attempt_at"),
  },
  (table) => [
    unique("roadmap_drill_week_day_unique").on(table.roadmapId, table.week, table.day),
    index("roadmap_drill_roadmap_idx").on(table.roadmapId),
  ],
);
