import type { Database } from "better-sqlite3";
import type { ProfileOwner } from "../core/identity";

export type AcademyOutboxKind = "attempt" | "theory" | "resume" | "chapter";

export interface AcademyOutboxRow {
  id: string;
  kind: AcademyOutboxKind;
  /** The body to send, as it stands. */
  payload: string;
  retryCount: number;
}

interface NewOutboxRow extends Omit<AcademyOutboxRow, "payload" | "retryCount"> {
  /** 0 for a chapter. */
  lessonOrdinal: number;
  body: object;
}

/** The academy's writes that the service hasn't acknowledged. */
export function createAcademyOutbox(raw: Database) {
  createTable(raw);
  const prepareInsert = (onConflict: "IGNORE" | "REPLACE") =>
    raw.prepare(`
      INSERT OR ${onConflict} INTO academy_outbox
        (id, kind, user_id, context_id, lesson_ordinal, payload, queued_at)
      VALUES (@id, @kind, @userId, @contextId, @lessonOrdinal, @payload, @queuedAt)`);
  const insert = prepareInsert("IGNORE");
  const replace = prepareInsert("REPLACE");
  // What failed least comes first: a row that the service keeps refusing mustn't hold up the rest.
  const select = raw.prepare(`
    SELECT id, kind, payload, retry_count AS retryCount FROM academy_outbox
    WHERE user_id = ? AND context_id = ? ORDER BY retry_count, queued_at, rowid LIMIT ?`);
  const remove = raw.prepare("DELETE FROM academy_outbox WHERE id = ? AND payload = ?");
  const addRetry = raw.prepare(
    "UPDATE academy_outbox SET retry_count = retry_count + 1 WHERE id = ?",
  );

  const toRow = ({ userId, contextId }: ProfileOwner, { body, ...row }: NewOutboxRow) => ({
    ...row,
    userId,
    contextId,
    payload: JSON.stringify(body),
    queuedAt: Date.now(),
  });

  return {
    /** Queues what is sent once; an id that is queued already stays as it is. */
    queueOnce: (owner: ProfileOwner, row: NewOutboxRow) => void insert.run(toRow(owner, row)),
    /** Queues the latest state of something, in place of an earlier one. */
    queueLatest: (owner: ProfileOwner, row: NewOutboxRow) => void replace.run(toRow(owner, row)),

    listOutbox: (limit: number, userId: string, contextId: string) =>
      select.all(userId, contextId, limit) as AcademyOutboxRow[],
    /** Removes a row, unless it has come to hold something else than the payload that was sent. */
    dropOutbox: (id: string, payload: string) => void remove.run(id, payload),
    incrementOutboxRetry: (id: string) => void addRetry.run(id),
  };
}

function createTable(raw: Database): void {
  raw.exec(`
    CREATE TABLE IF NOT EXISTS academy_outbox (
      id TEXT PRIMARY KEY,
      kind TEXT NOT NULL,
      user_id TEXT NOT NULL,
      context_id TEXT NOT NULL DEFAULT 'personal',
      lesson_ordinal INTEGER NOT NULL,
      payload TEXT NOT NULL,
      queued_at INTEGER NOT NULL,
      retry_count INTEGER NOT NULL DEFAULT 0
    )`);
  // Earlier builds knew one profile alone.
  const columns = raw.prepare("SELECT name FROM pragma_table_info('academy_outbox')").pluck().all();
  if (!columns.includes("context_id")) {
    raw.exec(`
      ALTER TABLE academy_outbox ADD COLUMN context_id TEXT NOT NULL DEFAULT 'personal';
      DROP INDEX IF EXISTS academy_outbox_user_queued_idx`);
  }
  raw.exec(`
    CREATE INDEX IF NOT EXISTS academy_outbox_user_queued_idx
      ON academy_outbox (user_id, context_id, queued_at)`);
}
