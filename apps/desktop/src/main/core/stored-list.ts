import type { Database } from "better-sqlite3";
import type { z } from "zod";
import { parseJson } from "./parse-json";

/**
 * The last list that the service gave of something, in a table of its own, for when there is no
 * service. An entry that can't be read any more is left out.
 */
export function createStoredList<Entry extends { id: string }>(
  raw: Database,
  table: string,
  schema: z.ZodType<Entry>,
) {
  raw.exec(`
    CREATE TABLE IF NOT EXISTS ${table} (
      id TEXT PRIMARY KEY,
      payload TEXT NOT NULL,
      position INTEGER NOT NULL,
      fetched_at INTEGER NOT NULL
    )`);
  const selectAll = raw.prepare(`SELECT payload FROM ${table} ORDER BY position`).pluck();
  const selectOne = raw.prepare(`SELECT payload FROM ${table} WHERE id = ?`).pluck();
  const deleteAll = raw.prepare(`DELETE FROM ${table}`);
  const insert = raw.prepare(`INSERT INTO ${table} VALUES (?, ?, ?, ?)`);

  const toEntry = (payload: unknown): Entry | null =>
    schema.safeParse(parseJson(String(payload))).data ?? null;

  return {
    read: (): Entry[] => selectAll.all().flatMap((payload) => toEntry(payload) ?? []),
    find: (id: string): Entry | null => toEntry(selectOne.get(id)),
    /** Replaces the whole list, or fails and leaves it as it was. */
    write: raw.transaction((entries: readonly Entry[]): void => {
      const fetchedAt = Date.now();
      deleteAll.run();
      entries.forEach((entry, position) => {
        insert.run(entry.id, JSON.stringify(entry), position, fetchedAt);
      });
    }),
  };
}
