/*
 * Splits a notification into one shared content row and a row per recipient that holds the read
 * state. The content row must be written first, and deleting it removes its recipient rows.
 */
import { index, integer, primaryKey, sqliteTable, text } from "drizzle-orm/sqlite-core";
import { user } from "./accounts";
import { nowSeconds } from "./columns";

/**
 * audienceKind sits beside the JSON audience as its own nullable column so it can be indexed with
 * createdAt. Writers must set the two consistently, because nothing derives one from the other.
 */
export const notification = sqliteTable(
  "notification",
  {
    id: text("id").primaryKey(),
    kind: text("kind").notNull(),
    level: text("level", { enum: ["info", "success", "warning", "critical"] }).notNull(),
    title: text("title").notNull(),
    body: text("body"),
    data: text("data", { mode: "json" }),
    audience: text("audience", { mode: "json" }).notNull(),
    audienceKind: text("audience_kind"),
    createdBy: text("created_by").references(() => user.id, { onDelete: "set null" }),
    createdAt: integer("created_at").notNull().default(nowSeconds),
  },
  (table) => [
    index("notification_kind_created_idx").on(table.kind, table.createdAt),
    index("notification_audience_kind_created_idx").on(table.audienceKind, table.createdAt),
  ],
);

/**
 * The pair key stops a user receiving the same notification twice. readAt has no default, so a new
 * row starts null and one index finds a user's unread rows.
 */
export const notificationRecipient = sqliteTable(
  "notification_recipient",
  {
    notificationId: text("notification_id")
      .notNull()
      .references(() => notification.id, { onDelete: "cascade" }),
    userId: text("user_id")
      .notNull()
      .references(() => user.id, { onDelete: "cascade" }),
    readAt: integer("read_at"),
  },
  (table) => [
    primaryKey({ columns: [table.notificationId, table.userId] }),
    index("notification_recipient_user_read_idx").on(table.userId, table.readAt),
  ],
);
