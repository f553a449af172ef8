import SQLite from "better-sqlite3";
import { migrate } from "./migrate";

/**
 * Opens the file (":memory:" for one that lives in memory), creating it when absent, and brings it
 * up to date.
 *
 * References are enforced only when asked for: a desktop holds rows whose parents exist on the
 * service alone.
 */
export function openFile(file: string, options: { foreignKeys?: boolean } = {}): SQLite.Database {
  const raw = new SQLite(file);
  try {
    // Off during migrations in any case: rebuilding a table would otherwise cascade into its children.
    raw.pragma("foreign_keys = OFF");
    raw.pragma("journal_mode = WAL");
    migrate(raw);
    if (options.foreignKeys) raw.pragma("foreign_keys = ON");
    return raw;
  } catch (error) {
    // Whoever deals with the failure may want to move the file.
    raw.close();
    throw error;
  }
}
