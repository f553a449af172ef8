/*
 * Stores games with their bundle details, plus one save and one score per player for each. Saves
 * and scores share the same three-part key of user, context and game, so a player has separate
 * progress in each context. Deleting a game or a user removes the dependent rows.
 */
import { index, integer, primaryKey, real, sqliteTable, text } from "drizzle-orm/sqlite-core";
import { user } from "./accounts";
import { contextId, nowSeconds } from "./columns";

/**
 * The bundle fields are required, so a row cannot be inserted before its key, hash and size are
 * known. The thumbnail fields are nullable one by one, so a writer must set or clear them
 * together.
 */
export const game = sqliteTable("game", {
  id: text("id").primaryKey(),
  title: text("title").notNull(),
  version: text("version").notNull(),
  bundleKey: text("bundle_key").notNull(),
  contentHash: text("content_hash").notNull(),
  sizeBytes: integer("size_bytes").notNull(),
  slug: text("slug"),
  description: text("description"),
  sdkVersion: text("sdk_version").notNull().default("0"),
  thumbnailKey: text("thumbnail_key"),
  thumbnailHash: text("thumbnail_hash"),
  thumbnailMime: text("thumbnail_mime", {
    enum: ["image/png", "image/jpeg", "image/webp", "image/svg+xml", "text/html"],
  }),
  thumbnailWidth: integer("thumbnail_width"),
  thumbnailHeight: integer("thumbnail_height"),
  thumbnailSizeBytes: integer("thumbnail_size_bytes"),
  updatedAt: integer("updated_at").notNull().default(nowSeconds),
  createdAt: integer("created_at").notNull().default(nowSeconds),
});

/**
 * A later save has to overwrite the existing row; a plain second insert conflicts.
 */
export const gameSave = sqliteTable(
  "game_save",
  {
    userId: text("user_id")
      .notNull()
      .references(() => user.id, { onDelete: "cascade" }),
    contextId,
    gameId: text("game_id")
      .notNull()
      .references(() => game.id, { onDelete: "cascade" }),
    data: text("data").notNull(),
    updatedAt: integer("updated_at").notNull().default(nowSeconds),
  },
  (table) => [primaryKey({ columns: [table.userId, table.contextId, table.gameId] })],
);

/**
 * This is one standing score, not a history. After a stored 120, a 150 must update the row, and
 * the comparison is left to the writer. The extra index lists one game's scores in order.
 */
export const gameScore = sqliteTable(
  "game_score",
  {
    userId: text("user_id")
      .notNull()
      .references(() => user.id, { onDelete: "cascade" }),
    contextId,
    gameId: text("game_id")
      .notNull()
      .references(() => game.id, { onDelete: "cascade" }),
    score: real("score").notNull(),
    wpm: real("wpm"),
    accuracy: real("accuracy"),
    sessionId: text("session_id"),
    achievedAt: integer("achieved_at").notNull().default(nowSeconds),
  },
  (table) => [
    primaryKey({ columns: [table.userId, table.contextId, table.gameId] }),
    index("game_score_game_score_idx").on(table.gameId, table.score),
  ],
);
