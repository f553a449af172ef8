/*
 * Stores each typing run and the figures built from it. A run goes into typingSession first; its
 * analysis and AI review are one-to-one rows that are deleted with it. Key, daily and
 * personal-best tables keep totals per user and context, so reads need not scan all runs, and
 * sessionRollupApplied marks sessions by id. Default times are in milliseconds.
 */
import { INPUT_POLICIES, KEYBOARD_LAYOUTS, SESSION_MODES } from "@quillfield/engine";
import { index, integer, primaryKey, real, sqliteTable, text } from "drizzle-orm/sqlite-core";
import { user } from "./accounts";
import { contextId, nowMilliseconds } from "./columns";
import { language } from "./library";
import { packedJson } from "./packed-json";

/**
 * The caller supplies sessionId, so sending the same run twice conflicts instead of duplicating
 * it. organizationId may be null here, while the contextId of the total tables never is, so code
 * moving between them must map null to a context. startedAt and endedAt have no default and must
 * come with the run. Each index starts with userId, so a query across all users gains little from
 * them.
 */
export const typingSession = sqliteTable(
  "typing_session",
  {
    sessionId: text("session_id").primaryKey(),
    userId: text("user_id")
      .notNull()
      .references(() => user.id, { onDelete: "cascade" }),
    organizationId: text("organization_id"),
    schemaVersion: integer("schema_version").notNull().default(1),
    mode: text("mode", { enum: SESSION_MODES }).notNull(),
    inputPolicy: text("input_policy", { enum: INPUT_POLICIES }).notNull(),
    language: text("language")
      .notNull()
      .references(() => language.code),
    keyboardLayout: text("keyboard_layout", { enum: KEYBOARD_LAYOUTS }),
    wpmGross: real("wpm_gross").notNull(),
    wpmNet: real("wpm_net").notNull(),
    accuracy: real("accuracy").notNull(),
    consistency: real("consistency"),
    durationSeconds: real("duration_seconds").notNull(),
    totalKeystrokes: integer("total_keystrokes").notNull(),
    correctKeystrokes: integer("correct_keystrokes").notNull(),
    errorCount: integer("error_count").notNull(),
    uncorrectedErrors: integer("uncorrected_errors").notNull(),
    modeVariant: text("mode_variant").notNull(),
    textPreview: text("text_preview").notNull(),
    localDay: text("local_day"),
    textRef: text("text_ref"),
    textHash: text("text_hash"),
    gameId: text("game_id"),
    drillType: text("drill_type"),
    challengeId: text("challenge_id"),
    isBaseline: integer("is_baseline", { mode: "boolean" }).notNull().default(false),
    isCertificationAttempt: integer("is_certification_attempt", { mode: "boolean" })
      .notNull()
      .default(false),
    aiFeedback: text("ai_feedback"),
    startedAt: integer("started_at").notNull(),
    endedAt: integer("ended_at").notNull(),
    createdAt: integer("created_at").notNull().default(nowMilliseconds),
    replaySyncedAt: integer("replay_synced_at"),
  },
  (table) => [
    index("typing_session_user_ended_idx").on(table.userId, table.endedAt),
    index("typing_session_user_org_ended_idx").on(
      table.userId,
      table.organizationId,
      table.endedAt,
    ),
    index("typing_session_user_variant_wpm_idx").on(table.userId, table.modeVariant, table.wpmNet),
    index("typing_session_user_challenge_idx").on(table.userId, table.challengeId),
  ],
);

/**
 * Indexing by every key and reading name gives a union of database names, such as "wpm_net" rather
 * than wpmNet.
 */
type SessionColumns = (typeof typingSession)["_"]["columns"];
/** A run's record is filed field by field, each in the column of its name. */
export type SessionColumn = SessionColumns[keyof SessionColumns]["_"]["name"];

/**
 * Keeps the bulky text and analysis out of typingSession, so listing runs does not load them. The
 * packed analysis cannot be queried with SQLite's JSON functions unless it was stored as plain
 * JSON.
 */
export const sessionAnalysis = sqliteTable("session_analysis", {
  sessionId: text("session_id")
    .primaryKey()
    .references(() => typingSession.sessionId, { onDelete: "cascade" }),
  userId: text("user_id")
    .notNull()
    .references(() => user.id, { onDelete: "cascade" }),
  sourceText: text("source_text").notNull(),
  analysis: packedJson("analysis").notNull(),
});

/**
 * One review row per session, so a retry updates it. attempts starts at 1 because the insert
 * counts as the first request; a retry must add to it.
 */
export const sessionAiReview = sqliteTable(
  "session_ai_review",
  {
    sessionId: text("session_id")
      .primaryKey()
      .references(() => typingSession.sessionId, { onDelete: "cascade" }),
    userId: text("user_id")
      .notNull()
      .references(() => user.id, { onDelete: "cascade" }),
    status: text("status", { enum: ["pending", "ready", "failed"] })
      .notNull()
      .default("pending"),
    review: text("review", { mode: "json" }),
    model: text("model"),
    attempts: integer("attempts").notNull().default(1),
    requestedAt: integer("requested_at").notNull().default(nowMilliseconds),
    generatedAt: integer("generated_at"),
  },
  (table) => [index("session_ai_review_user_requested_idx").on(table.userId, table.requestedAt)],
);

/**
 * Keeps a sum and a count instead of an average, so new runs can be added in: 600 ms over 4
 * samples gives 150 ms. Divide by latencyCount, not attempts, and check for 0 first. unitType is
 * in the key, so a key and a bigram never share a row.
 */
export const userKeyStats = sqliteTable(
  "user_key_stats",
  {
    userId: text("user_id")
      .notNull()
      .references(() => user.id, { onDelete: "cascade" }),
    contextId,
    unit: text("unit").notNull(),
    unitType: text("unit_type", { enum: ["key", "bigram"] }).notNull(),
    attempts: integer("attempts").notNull().default(0),
    errors: integer("errors").notNull().default(0),
    latencySumMs: real("latency_sum_ms").notNull().default(0),
    latencyCount: integer("latency_count").notNull().default(0),
  },
  (table) => [primaryKey({ columns: [table.userId, table.contextId, table.unit, table.unitType] })],
);

/**
 * wpmNetSum is for averaging: runs of 60 and 80 store 140 with sessionCount 2, giving 70. When
 * merging a run, add to the sums but take the maximum for bestWpmNet. The day is text and must be
 * formatted the same way by every writer, or one day splits into two rows.
 */
export const userDailyStats = sqliteTable(
  "user_daily_stats",
  {
    userId: text("user_id")
      .notNull()
      .references(() => user.id, { onDelete: "cascade" }),
    contextId,
    day: text("day").notNull(),
    sessionCount: integer("session_count").notNull().default(0),
    totalKeystrokes: integer("total_keystrokes").notNull().default(0),
    totalCorrect: integer("total_correct").notNull().default(0),
    wpmNetSum: real("wpm_net_sum").notNull().default(0),
    bestWpmNet: real("best_wpm_net").notNull().default(0),
    totalSeconds: integer("total_seconds").notNull().default(0),
  },
  (table) => [primaryKey({ columns: [table.userId, table.contextId, table.day] })],
);

/**
 * One best per user, context and modeVariant. sessionId has no delete action, so with foreign keys
 * enforced the run behind a best cannot be deleted until this row points elsewhere or goes.
 */
export const userPersonalBest = sqliteTable(
  "user_personal_best",
  {
    userId: text("user_id")
      .notNull()
      .references(() => user.id, { onDelete: "cascade" }),
    contextId,
    modeVariant: text("mode_variant").notNull(),
    bestWpmNet: real("best_wpm_net").notNull(),
    bestAccuracy: real("best_accuracy").notNull(),
    sessionId: text("session_id")
      .notNull()
      .references(() => typingSession.sessionId),
    achievedAt: integer("achieved_at").notNull(),
  },
  (table) => [primaryKey({ columns: [table.userId, table.contextId, table.modeVariant] })],
);

/**
 * Sums cannot show whether a run is already in them, so a marker is needed. A second insert of the
 * same sessionId conflicts; writing it in one transaction with the totals keeps a retry from
 * counting twice. There is no foreign key, so the marker outlives a deleted session.
 */
export const sessionRollupApplied = sqliteTable("session_rollup_applied", {
  sessionId: text("session_id").primaryKey(),
  appliedAt: integer("applied_at").notNull().default(nowMilliseconds),
});
