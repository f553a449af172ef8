/*
 * Holds the languages, typing texts and categories, along with each user's recently opened texts.
 * A text group carries level, category and status, while its variants hold the actual body, one
 * per language. Other tables refer to a language by its unique code, not by its id.
 */
import { sql } from "drizzle-orm";
import {
  index,
  integer,
  primaryKey,
  real,
  sqliteTable,
  text,
  unique,
  uniqueIndex,
} from "drizzle-orm/sqlite-core";
import { user } from "./accounts";
import { contextId, nowMilliseconds, nowSeconds } from "./columns";

/**
 * With foreign keys enforced, a language cannot be deleted while a text variant or other
 * referencing row uses its code. Setting active to false retires it without touching those rows.
 */
export const language = sqliteTable(
  "language",
  {
    id: text("id").primaryKey(),
    code: text("code").notNull().unique(),
    name: text("name").notNull(),
    active: integer("active", { mode: "boolean" }).notNull().default(true),
    sortOrder: integer("sort_order").notNull().default(0),
    createdAt: integer("created_at").notNull().default(nowSeconds),
    updatedAt: integer("updated_at").notNull().default(nowSeconds),
  },
  (table) => [index("language_active_sort_idx").on(table.active, table.sortOrder)],
);

/**
 * Null weeklyQueuePosition means not queued, and the partial index lets many groups share that
 * state while queued positions stay distinct. SQLite checks uniqueness row by row, so swapping
 * positions 1 and 2 must pass through null or an unused number.
 */
export const textGroup = sqliteTable(
  "text_group",
  {
    id: text("id").primaryKey(),
    name: text("name").notNull(),
    level: text("level", { enum: ["easy", "medium", "hard", "super_hard", "numbers"] }).notNull(),
    category: text("category").notNull(),
    status: text("status", { enum: ["draft", "ready"] })
      .notNull()
      .default("draft"),
    weeklyQueuePosition: integer("weekly_queue_position"),
    createdBy: text("created_by")
      .notNull()
      .references(() => user.id, { onDelete: "cascade" }),
    createdAt: integer("created_at").notNull().default(nowSeconds),
    updatedAt: integer("updated_at").notNull().default(nowSeconds),
  },
  (table) => [
    index("text_group_status_idx").on(table.status),
    index("text_group_level_category_idx").on(table.level, table.category),
    uniqueIndex("text_group_weekly_queue_idx")
      .on(table.weeklyQueuePosition)
      .where(sql`weekly_queue_position IS NOT NULL`),
  ],
);

/**
 * groupId has no foreign key, so deleting a group does not delete its variants; the caller has to
 * do both. Deleting the creator's account removes the variant, and competition attempts made on it
 * follow.
 */
export const textVariant = sqliteTable(
  "text_variant",
  {
    id: text("id").primaryKey(),
    groupId: text("group_id").notNull(),
    language: text("language")
      .notNull()
      .references(() => language.code),
    body: text("body").notNull(),
    wordCount: integer("word_count").notNull(),
    difficultyMultiplier: real("difficulty_multiplier").notNull().default(1),
    source: text("source", { enum: ["manual", "ai"] })
      .notNull()
      .default("manual"),
    createdBy: text("created_by")
      .notNull()
      .references(() => user.id, { onDelete: "cascade" }),
    createdAt: integer("created_at").notNull().default(nowSeconds),
    updatedAt: integer("updated_at").notNull().default(nowSeconds),
  },
  (table) => [
    unique("text_variant_group_language_idx").on(table.groupId, table.language),
    index("text_variant_group_idx").on(table.groupId),
  ],
);

/**
 * Text groups store their category as plain text with no reference here, so a rename does not
 * reach them.
 */
export const libraryCategory = sqliteTable("library_category", {
  id: text("id").primaryKey(),
  name: text("name").notNull(),
  createdAt: integer("created_at").notNull().default(nowSeconds),
  updatedAt: integer("updated_at").notNull().default(nowSeconds),
});

/**
 * The same group opened in two languages gives two entries. Reopening one must update openedAt,
 * which is in milliseconds so that quick successive opens still sort.
 */
export const libraryRecent = sqliteTable(
  "library_recent",
  {
    userId: text("user_id")
      .notNull()
      .references(() => user.id, { onDelete: "cascade" }),
    contextId,
    groupId: text("group_id").notNull(),
    language: text("language").notNull(),
    openedAt: integer("opened_at").notNull().default(nowMilliseconds),
  },
  (table) => [
    primaryKey({ columns: [table.userId, table.contextId, table.groupId, table.language] }),
    index("library_recent_user_opened_idx").on(table.userId, table.contextId, table.openedAt),
  ],
);
