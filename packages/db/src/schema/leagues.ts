/*
 * Stores leagues and their members. A league must exist before anyone joins, and deleting it drops
 * the memberships.
 */
import { index, integer, sqliteTable, text, unique } from "drizzle-orm/sqlite-core";
import { user } from "./accounts";
import { contextId, nowSeconds } from "./columns";

/**
 * createdBy is required and cascades, so deleting that account removes the league and, through it,
 * every membership, not just the creator's own.
 */
export const league = sqliteTable("league", {
  id: text("id").primaryKey(),
  contextId,
  name: text("name").notNull(),
  description: text("description"),
  rankingMetric: text("ranking_metric", { enum: ["placement_points"] })
    .notNull()
    .default("placement_points"),
  createdBy: text("created_by")
    .notNull()
    .references(() => user.id, { onDelete: "cascade" }),
  createdAt: integer("created_at").notNull().default(nowSeconds),
});

/**
 * A user joins a league once; changing role is an update. The unique key starts with leagueId, so
 * finding one user's leagues needs the separate userId index.
 */
export const leagueMember = sqliteTable(
  "league_member",
  {
    id: text("id").primaryKey(),
    leagueId: text("league_id")
      .notNull()
      .references(() => league.id, { onDelete: "cascade" }),
    userId: text("user_id")
      .notNull()
      .references(() => user.id, { onDelete: "cascade" }),
    role: text("role", { enum: ["member", "manager"] })
      .notNull()
      .default("member"),
    joinedAt: integer("joined_at").notNull().default(nowSeconds),
  },
  (table) => [
    unique("league_member_unique").on(table.leagueId, table.userId),
    index("league_member_user_idx").on(table.userId),
  ],
);
