/*
 * Keeps badge progress for each user and context as awards, a JSON stats document and named
 * counters. The tables do not reference one another; userId and contextId are what they share, and
 * deleting the user clears them all.
 */
import { index, integer, primaryKey, sqliteTable, text, unique } from "drizzle-orm/sqlite-core";
import { user } from "./accounts";
import { contextId, nowMilliseconds, nowSeconds } from "./columns";

/**
 * The unique key makes a repeat award conflict, so granting can be retried with an ignored
 * conflict. The nullable context column is outside that key and cannot make a second award
 * distinct.
 */
export const badgeAward = sqliteTable(
  "badge_award",
  {
    id: text("id").primaryKey(),
    userId: text("user_id")
      .notNull()
      .references(() => user.id, { onDelete: "cascade" }),
    contextId,
    badgeId: text("badge_id").notNull(),
    context: text("context"),
    earnedAt: integer("earned_at").notNull().default(nowSeconds),
  },
  (table) => [
    unique("badge_award_user_badge_unique").on(table.userId, table.contextId, table.badgeId),
    index("badge_award_user_idx").on(table.userId, table.contextId),
  ],
);

/**
 * One row per user and context, so recomputing replaces it. computedAt is in milliseconds, unlike
 * earnedAt in seconds.
 */
export const userBadgeStats = sqliteTable(
  "user_badge_stats",
  {
    userId: text("user_id")
      .notNull()
      .references(() => user.id, { onDelete: "cascade" }),
    contextId,
    stats: text("stats", { mode: "json" }).notNull(),
    computedAt: integer("computed_at").notNull().default(nowMilliseconds),
  },
  (table) => [primaryKey({ columns: [table.userId, table.contextId] })],
);

/**
 * The three-part key lets an increment be an upsert on one metric.
 */
export const badgeCounter = sqliteTable(
  "badge_counter",
  {
    userId: text("user_id")
      .notNull()
      .references(() => user.id, { onDelete: "cascade" }),
    contextId,
    metric: text("metric").notNull(),
    value: integer("value").notNull().default(0),
  },
  (table) => [primaryKey({ columns: [table.userId, table.contextId, table.metric] })],
);
