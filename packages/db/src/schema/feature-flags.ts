/*
 * Stores feature flags with separate general and staff overrides, both nullable so that "not set"
 * differs from any stored text.
 */
import { index, integer, sqliteTable, text } from "drizzle-orm/sqlite-core";
import { nowSeconds } from "./columns";

/**
 * key is unique across active and archived rows alike, so an archived flag still occupies its key.
 * updatedBy is plain text and survives account deletion.
 */
export const featureFlag = sqliteTable(
  "feature_flag",
  {
    id: text("id").primaryKey(),
    key: text("key").notNull().unique(),
    overrideValue: text("override_value"),
    staffOverrideValue: text("staff_override_value"),
    status: text("status", { enum: ["active", "archived"] })
      .notNull()
      .default("active"),
    archivedAt: integer("archived_at"),
    updatedBy: text("updated_by"),
    createdAt: integer("created_at").notNull().default(nowSeconds),
    updatedAt: integer("updated_at").notNull().default(nowSeconds),
  },
  (table) => [index("feature_flag_status_key_idx").on(table.status, table.key)],
);
