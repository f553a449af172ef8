/*
 * Stores help videos, which are links with an optional thumbnail, and downloadable resources,
 * which may carry a file. Neither table depends on the other. Deleting the account that made an
 * entry nulls the author column and keeps the entry.
 */
import { index, integer, sqliteTable, text } from "drizzle-orm/sqlite-core";
import { user } from "./accounts";
import { nowSeconds } from "./columns";

/**
 * The index serves listing one status in sortOrder. New rows all start at 0, so a stable listing
 * needs a second sort column to break ties. The thumbnail columns are separately nullable and
 * should be written or cleared as a group. durationSeconds is null when unknown, not 0.
 */
export const helpVideo = sqliteTable(
  "help_video",
  {
    id: text("id").primaryKey(),
    status: text("status", { enum: ["draft", "published", "archived"] })
      .notNull()
      .default("draft"),
    title: text("title").notNull(),
    description: text("description").notNull().default(""),
    url: text("url").notNull(),
    provider: text("provider", { enum: ["youtube", "vimeo", "loom", "other"] })
      .notNull()
      .default("other"),
    durationSeconds: integer("duration_seconds"),
    category: text("category"),
    relatedDocSlug: text("related_doc_slug"),
    sortOrder: integer("sort_order").notNull().default(0),
    thumbObjectKey: text("thumb_object_key"),
    thumbHash: text("thumb_hash"),
    thumbMimeType: text("thumb_mime_type", { enum: ["image/png", "image/jpeg", "image/webp"] }),
    thumbWidth: integer("thumb_width"),
    thumbHeight: integer("thumb_height"),
    thumbSizeBytes: integer("thumb_size_bytes"),
    createdBy: text("created_by").references(() => user.id, { onDelete: "set null" }),
    updatedBy: text("updated_by").references(() => user.id, { onDelete: "set null" }),
    createdAt: integer("created_at").notNull().default(nowSeconds),
    updatedAt: integer("updated_at").notNull().default(nowSeconds),
  },
  (table) => [index("help_video_status_sort_idx").on(table.status, table.sortOrder)],
);

/**
 * The file columns are nullable, so a resource can be saved with its title before a file is
 * attached; readers must handle a null objectKey.
 */
export const resource = sqliteTable("resource", {
  id: text("id").primaryKey(),
  title: text("title").notNull(),
  description: text("description").notNull().default(""),
  fileName: text("file_name"),
  objectKey: text("object_key"),
  contentHash: text("content_hash"),
  mimeType: text("mime_type", {
    enum: ["application/pdf", "application/zip", "image/png", "image/jpeg"],
  }),
  sizeBytes: integer("size_bytes"),
  createdBy: text("created_by").references(() => user.id, { onDelete: "set null" }),
  updatedAt: integer("updated_at").notNull().default(nowSeconds),
  createdAt: integer("created_at").notNull().default(nowSeconds),
});
