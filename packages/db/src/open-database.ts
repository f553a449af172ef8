import SQLite from "better-sqlite3";
import { drizzle } from "drizzle-orm/better-sqlite3";
import { migrate } from "./migrate";
import * as schema from "./schema";

export type LocalDatabase = ReturnType<typeof openDatabase>;

/**
 * Opens the file (":memory:" for one that lives in memory), creating it when absent, and brings it
 * up to date. `db` and `raw` are one connection: a transaction of either covers both.
 *
 * References are enforced only when asked for: a desktop holds rows whose parents exist on the
 * service alone.
 */
export function openDatabase(file: string, options: { foreignKeys?: boolean } = {}) {
  const raw = new SQLite(file);
  // Off during migrations in any case: rebuilding a table would otherwise cascade into its children.
  raw.pragma("foreign_keys = OFF");
  raw.pragma("journal_mode = WAL");
  const db = drizzle(raw, { schema });
  migrate(raw);
  if (options.foreignKeys) raw.pragma("foreign_keys = ON");
  return { db, raw };
}
