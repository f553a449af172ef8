/*
 * Holds timed competitions, the scored attempts made in them and the settings for choosing weekly
 * texts. An attempt ties together a competition, a user in a context, a language and one text
 * variant, so those rows must exist before it. Competitions name a text group, while attempts name
 * the exact variant typed.
 */
import { index, integer, real, sqliteTable, text } from "drizzle-orm/sqlite-core";
import { user } from "./accounts";
import { contextId, nowSeconds } from "./columns";
import { language, textVariant } from "./library";

/**
 * textGroupId carries no foreign key, so the database neither checks it nor reacts when the group
 * goes. Times are in seconds by the createdAt default. The status index ends in endsAt, so active
 * rows past their end can be found by range.
 */
export const competition = sqliteTable(
  "competition",
  {
    id: text("id").primaryKey(),
    type: text("type", { enum: ["weekly", "special"] }).notNull(),
    title: text("title").notNull(),
    textGroupId: text("text_group_id").notNull(),
    startsAt: integer("starts_at").notNull(),
    endsAt: integer("ends_at").notNull(),
    status: text("status", { enum: ["scheduled", "active", "closed"] })
      .notNull()
      .default("scheduled"),
    createdBy: text("created_by").references(() => user.id, { onDelete: "set null" }),
    createdAt: integer("created_at").notNull().default(nowSeconds),
  },
  (table) => [
    index("competition_status_ends_idx").on(table.status, table.endsAt),
    index("competition_text_group_idx").on(table.textGroupId, table.endsAt),
  ],
);

/**
 * A user may have several attempts in one competition, since no key forbids it; a board that shows
 * one per user must pick it in the query. difficultyMultiplier is stored with the attempt, so a
 * later change on the text variant leaves this value alone. Deleting that variant removes the
 * attempt too.
 */
export const competitionAttempt = sqliteTable(
  "competition_attempt",
  {
    id: text("id").primaryKey(),
    competitionId: text("competition_id")
      .notNull()
      .references(() => competition.id, { onDelete: "cascade" }),
    userId: text("user_id")
      .notNull()
      .references(() => user.id, { onDelete: "cascade" }),
    contextId,
    language: text("language")
      .notNull()
      .references(() => language.code),
    textId: text("text_id")
      .notNull()
      .references(() => textVariant.id, { onDelete: "cascade" }),
    sessionId: text("session_id").notNull(),
    wpm: integer("wpm").notNull(),
    accuracy: real("accuracy").notNull(),
    difficultyMultiplier: real("difficulty_multiplier").notNull(),
    score: real("score").notNull(),
    submittedAt: integer("submitted_at").notNull().default(nowSeconds),
  },
  (table) => [
    index("competition_attempt_board_idx").on(table.competitionId, table.language, table.score),
    index("competition_attempt_overall_idx").on(table.language, table.score),
    index("competition_attempt_user_idx").on(table.competitionId, table.userId, table.contextId),
  ],
);

/**
 * id has no default and nothing limits the table to one row, so callers must agree on which id
 * they read and write. Null level and category are allowed.
 */
export const competitionWeeklyConfig = sqliteTable("competition_weekly_config", {
  id: text("id").primaryKey(),
  textSource: text("text_source", { enum: ["random_from_library", "ai", "custom", "upload_queue"] })
    .notNull()
    .default("random_from_library"),
  level: text("level", { enum: ["easy", "medium", "hard", "super_hard", "numbers"] }),
  category: text("category"),
  customTextGroupId: text("custom_text_group_id"),
  updatedBy: text("updated_by").references(() => user.id, { onDelete: "set null" }),
  updatedAt: integer("updated_at").notNull().default(nowSeconds),
});
