import type { Database } from "better-sqlite3";
import { addColumn } from "./add-column";
import type { ProfileOwner } from "./identity";
import { columnOf, insertFields, selectFields } from "./record-columns";

/**
 * What a feature filed here and the service hasn't acknowledged yet, in a table of its own: one
 * column for each field of an entry, the first of which is its key.
 */
export function createOutbox<Entry extends object>(
  raw: Database,
  table: string,
  types: Readonly<Record<keyof Entry & string, "TEXT" | "INTEGER">>,
) {
  const fields = Object.keys(types);
  const [key = ""] = fields.map(columnOf);
  createTable(raw, table, types);

  const into = `INTO ${table} ${insertFields([...fields, "userId", "contextId", "queuedAt"])}`;
  const insert = raw.prepare(`INSERT OR IGNORE ${into}`);
  const replace = raw.prepare(`INSERT OR REPLACE ${into}`);
  // What failed least comes first: an entry that the service keeps refusing mustn't hold up the rest.
  const select = raw.prepare(`
    SELECT ${selectFields([...fields, "retryCount"])} FROM ${table}
    WHERE user_id = ? AND context_id = ? ORDER BY retry_count, queued_at, rowid LIMIT ?`);
  const addRetry = raw.prepare(
    `UPDATE ${table} SET retry_count = retry_count + 1 WHERE ${key} = ?`,
  );

  return {
    /** Queues what is sent once: an entry that is queued already stays as it is. */
    queueOnce: ({ userId, contextId }: ProfileOwner, entry: Entry, queuedAt = Date.now()) =>
      void insert.run({ ...entry, userId, contextId, queuedAt }),
    /** Queues the latest state of something, in place of an earlier one. */
    queueLatest: ({ userId, contextId }: ProfileOwner, entry: Entry, queuedAt = Date.now()) =>
      void replace.run({ ...entry, userId, contextId, queuedAt }),

    listOutbox: (limit: number, userId: string, contextId: string) =>
      select.all(userId, contextId, limit) as (Entry & { retryCount: number })[],
    incrementOutboxRetry: (id: string) => void addRetry.run(id),
  };
}

/** Earlier builds knew no profiles, and the earliest no users. */
function createTable(raw: Database, table: string, types: Readonly<Record<string, string>>): void {
  const columns = Object.entries(types).map(
    ([field, type], index) =>
      `${columnOf(field)} ${type} ${index === 0 ? "PRIMARY KEY" : "NOT NULL"}`,
  );
  const profile = "context_id TEXT NOT NULL DEFAULT 'personal'";
  const owner = "user_id TEXT NOT NULL DEFAULT ''";
  raw.exec(`
    CREATE TABLE IF NOT EXISTS ${table} (
      ${columns.join(", ")}, ${owner}, ${profile},
      queued_at INTEGER NOT NULL,
      retry_count INTEGER NOT NULL DEFAULT 0
    )`);
  if (addColumn(raw, table, profile)) raw.exec(`DROP INDEX IF EXISTS ${table}_user_queued_idx`);
  // Nobody can tell whose the earlier rows are.
  if (addColumn(raw, table, owner)) raw.exec(`DELETE FROM ${table}`);
  raw.exec(`
    CREATE INDEX IF NOT EXISTS ${table}_user_queued_idx
      ON ${table} (user_id, context_id, queued_at)`);
}
