import type { Database } from "better-sqlite3";
import type { ProfileOwner } from "../core/identity";

export interface DrillCompletion {
  drillId: string;
  typingSessionId: string;
}

export interface RoadmapOutboxRow extends DrillCompletion {
  retryCount: number;
}

/** The passed drills that the service hasn't acknowledged, one row each. */
export function createRoadmapOutbox(raw: Database) {
  createTable(raw);
  const insert = raw.prepare(`
    INSERT OR IGNORE INTO roadmap_completion_outbox
      (drill_id, user_id, context_id, typing_session_id, queued_at)
    VALUES (@drillId, @userId, @contextId, @typingSessionId, @queuedAt)`);
  const select = raw.prepare(`
    SELECT drill_id AS drillId, typing_session_id AS typingSessionId, retry_count AS retryCount,
      queued_at AS queuedAt
    FROM roadmap_completion_outbox
    WHERE user_id = ? AND context_id = ? ORDER BY queued_at, rowid LIMIT ?`);
  const remove = raw.prepare("DELETE FROM roadmap_completion_outbox WHERE drill_id = ?");
  const addRetry = raw.prepare(
    "UPDATE roadmap_completion_outbox SET retry_count = retry_count + 1 WHERE drill_id = ?",
  );

  return {
    /** A drill that is queued already keeps its first completion. */
    queue: (owner: ProfileOwner, completion: DrillCompletion, queuedAt: number) =>
      void insert.run({ ...owner, ...completion, queuedAt }),
    listQueued: ({ userId, contextId }: ProfileOwner) =>
      select.all(userId, contextId, -1) as (DrillCompletion & { queuedAt: number })[],

    listOutbox: (limit: number, userId: string, contextId: string): RoadmapOutboxRow[] =>
      (select.all(userId, contextId, limit) as RoadmapOutboxRow[]).map(
        ({ drillId, typingSessionId, retryCount }) => ({ drillId, typingSessionId, retryCount }),
      ),
    dropOutbox: (drillId: string) => void remove.run(drillId),
    incrementOutboxRetry: (drillId: string) => void addRetry.run(drillId),
  };
}

function createTable(raw: Database): void {
  raw.exec(`
    CREATE TABLE IF NOT EXISTS roadmap_completion_outbox (
      drill_id TEXT PRIMARY KEY,
      user_id TEXT NOT NULL DEFAULT '',
      context_id TEXT NOT NULL DEFAULT 'personal',
      typing_session_id TEXT NOT NULL,
      queued_at INTEGER NOT NULL,
      retry_count INTEGER NOT NULL DEFAULT 0
    )`);
  const columns = raw
    .prepare("SELECT name FROM pragma_table_info('roadmap_completion_outbox')")
    .pluck()
    .all();
  if (!columns.includes("context_id")) {
    raw.exec(`
      ALTER TABLE roadmap_completion_outbox
      ADD COLUMN context_id TEXT NOT NULL DEFAULT 'personal'`);
  }
  if (!columns.includes("user_id")) {
    // Nobody can tell whose the earlier rows are.
    raw.exec(`
      ALTER TABLE roadmap_completion_outbox ADD COLUMN user_id TEXT NOT NULL DEFAULT '';
      DELETE FROM roadmap_completion_outbox WHERE user_id = ''`);
  }
}
