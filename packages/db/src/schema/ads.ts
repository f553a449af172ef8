/*
 * Stores ads and what hangs off them: day ranges, placements and image files. The other three
 * tables point back through adId with a cascading delete, so an ad row must exist first and its
 * removal clears the rest. Placements and assets have no key to each other; they can be matched
 * only by adId plus creativeSet, which defaults to 1 on both sides.
 */
import { index, integer, sqliteTable, text, unique } from "drizzle-orm/sqlite-core";
import { user } from "./accounts";
import { nowSeconds } from "./columns";

/**
 * Deleting the account in createdBy or updatedBy only nulls that column, so an ad outlives its
 * authors. The enum lists narrow the TypeScript types but add no CHECK to the database. The
 * updatedAt default applies on insert alone, so an update has to set it.
 */
export const ad = sqliteTable(
  "ad",
  {
    id: text("id").primaryKey(),
    kind: text("kind", { enum: ["text", "image"] }).notNull(),
    status: text("status", { enum: ["draft", "scheduled"] })
      .notNull()
      .default("draft"),
    badgeLabel: text("badge_label"),
    title: text("title").notNull(),
    subtitle: text("subtitle"),
    message: text("message").notNull(),
    ctaLabel: text("cta_label").notNull(),
    ctaUrl: text("cta_url").notNull(),
    createdBy: text("created_by").references(() => user.id, { onDelete: "set null" }),
    updatedBy: text("updated_by").references(() => user.id, { onDelete: "set null" }),
    createdAt: integer("created_at").notNull().default(nowSeconds),
    updatedAt: integer("updated_at").notNull().default(nowSeconds),
  },
  (table) => [index("ad_status_idx").on(table.status)],
);

/**
 * Days are text, so range queries compare strings. That agrees with calendar order only for a
 * fixed-width, year-first form, where "2025-03-09" sorts before "2025-03-10".
 */
export const adSlot = sqliteTable(
  "ad_slot",
  {
    id: text("id").primaryKey(),
    adId: text("ad_id")
      .notNull()
      .references(() => ad.id, { onDelete: "cascade" }),
    startDay: text("start_day").notNull(),
    endDay: text("end_day").notNull(),
    createdAt: integer("created_at").notNull().default(nowSeconds),
  },
  (table) => [
    index("ad_slot_range_idx").on(table.startDay, table.endDay),
    index("ad_slot_ad_idx").on(table.adId),
  ],
);

/**
 * An ad has one row per placement: a second "sidebar" row for it conflicts even with another
 * layout or creativeSet.
 */
export const adPlacement = sqliteTable(
  "ad_placement",
  {
    id: text("id").primaryKey(),
    adId: text("ad_id")
      .notNull()
      .references(() => ad.id, { onDelete: "cascade" }),
    placement: text("placement", {
      enum: ["sidebar", "dashboard", "compete-detail", "global-view", "academy", "roadmap"],
    }).notNull(),
    layout: text("layout", { enum: ["text", "image-top", "image-left"] }).notNull(),
    creativeSet: integer("creative_set").notNull().default(1),
  },
  (table) => [
    unique("ad_placement_ad_placement_idx").on(table.adId, table.placement),
    index("ad_placement_ad_idx").on(table.adId),
  ],
);

/**
 * The key admits one file per ad, set and variant. Set 1 can hold one wide and one square image,
 * and set 2 another pair; replacing an image means updating or deleting its row.
 */
export const adAsset = sqliteTable(
  "ad_asset",
  {
    id: text("id").primaryKey(),
    adId: text("ad_id")
      .notNull()
      .references(() => ad.id, { onDelete: "cascade" }),
    variant: text("variant", { enum: ["wide", "square"] }).notNull(),
    creativeSet: integer("creative_set").notNull().default(1),
    objectKey: text("object_key").notNull(),
    hash: text("hash").notNull(),
    mimeType: text("mime_type", { enum: ["image/png", "image/jpeg", "image/webp"] }).notNull(),
    width: integer("width").notNull(),
    height: integer("height").notNull(),
    sizeBytes: integer("size_bytes").notNull(),
    createdAt: integer("created_at").notNull().default(nowSeconds),
  },
  (table) => [unique("ad_asset_ad_variant_idx").on(table.adId, table.creativeSet, table.variant)],
);
