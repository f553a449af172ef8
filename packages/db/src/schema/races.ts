/*
 * Stores throwdowns, which are multiplayer typing races, with their players and invitations. The
 * throwdown row comes first and holds the text and the start rules; participants and invites hang
 * off it and vanish with it. An invite is keyed by its token and may name only an email, while a
 * participant must be an existing user.
 */
import { index, integer, real, sqliteTable, text, unique } from "drizzle-orm/sqlite-core";
import { user } from "./accounts";
import { contextId, nowSeconds } from "./columns";
import { language, textGroup } from "./library";

/**
 * The text is copied into textBody, so deleting the source group only nulls sourceTextGroupId and
 * the race keeps its words. joinCode is unique over all statuses, so a finished race still holds
 * its code. Absolute times such as createdAt are in seconds, but roundDurationMs is in
 * milliseconds: a 60-second round is 60000. The status index helps find waiting races whose
 * scheduled start has come.
 */
export const throwdown = sqliteTable(
  "throwdown",
  {
    id: text("id").primaryKey(),
    creatorId: text("creator_id")
      .notNull()
      .references(() => user.id, { onDelete: "cascade" }),
    contextId,
    title: text("title").notNull().default(""),
    leagueId: text("league_id"),
    sourceTextGroupId: text("source_text_group_id").references(() => textGroup.id, {
      onDelete: "set null",
    }),
    joinCode: text("join_code").notNull(),
    textBody: text("text_body").notNull(),
    wordCount: integer("word_count").notNull(),
    language: text("language")
      .notNull()
      .references(() => language.code),
    textSource: text("text_source", { enum: ["library", "custom", "ai"] }).notNull(),
    maxPlayers: integer("max_players").notNull().default(4),
    attempts: integer("attempts").notNull().default(1),
    isPublic: integer("is_public", { mode: "boolean" }).notNull().default(false),
    status: text("status", { enum: ["waiting", "racing", "complete", "cancelled", "expired"] })
      .notNull()
      .default("waiting"),
    startBehaviour: text("start_behaviour", { enum: ["manual", "auto_when_full", "scheduled"] })
      .notNull()
      .default("manual"),
    scheduledStartAt: integer("scheduled_start_at"),
    startPolicy: text("start_policy", { enum: ["require_players", "exact", "grace_then_start"] }),
    mode: text("mode", { enum: ["timed", "wait_for_all", "open_join"] })
      .notNull()
      .default("wait_for_all"),
    roundDurationMs: integer("round_duration_ms"),
    reminderSentAt: integer("reminder_sent_at"),
    startedAt: integer("started_at"),
    completedAt: integer("completed_at"),
    createdAt: integer("created_at").notNull().default(nowSeconds),
  },
  (table) => [
    unique("throwdown_join_code_idx").on(table.joinCode),
    index("throwdown_status_scheduled_idx").on(table.status, table.scheduledStartAt),
    index("throwdown_creator_idx").on(table.creatorId),
  ],
);

/**
 * One row per user and throwdown, so joining twice conflicts. The maxPlayers limit lives on the
 * parent row and is not a constraint here, so the code that adds players has to count them.
 * Results start null, which keeps "not finished" apart from a real 0.
 */
export const throwdownParticipant = sqliteTable(
  "throwdown_participant",
  {
    id: text("id").primaryKey(),
    throwdownId: text("throwdown_id")
      .notNull()
      .references(() => throwdown.id, { onDelete: "cascade" }),
    userId: text("user_id")
      .notNull()
      .references(() => user.id, { onDelete: "cascade" }),
    displayName: text("display_name").notNull(),
    wpm: integer("wpm"),
    accuracy: real("accuracy"),
    finishRank: integer("finish_rank"),
    startedAt: integer("started_at"),
    finishedAt: integer("finished_at"),
    joinedAt: integer("joined_at").notNull().default(nowSeconds),
  },
  (table) => [unique("throwdown_participant_unique").on(table.throwdownId, table.userId)],
);

/**
 * Only the token is unique, so one address can be invited twice to the same throwdown.
 * invitedUserId is optional and carries no foreign key, so deleting that account leaves the invite
 * in place.
 */
export const throwdownInvite = sqliteTable(
  "throwdown_invite",
  {
    id: text("id").primaryKey(),
    throwdownId: text("throwdown_id")
      .notNull()
      .references(() => throwdown.id, { onDelete: "cascade" }),
    email: text("email").notNull(),
    invitedUserId: text("invited_user_id"),
    token: text("token").notNull(),
    status: text("status", { enum: ["pending", "accepted", "declined", "expired"] })
      .notNull()
      .default("pending"),
    createdAt: integer("created_at").notNull().default(nowSeconds),
    respondedAt: integer("responded_at"),
  },
  (table) => [
    unique("throwdown_invite_token_idx").on(table.token),
    index("throwdown_invite_throwdown_idx").on(table.throwdownId),
  ],
);
