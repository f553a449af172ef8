import type { Database } from "better-sqlite3";
import { addColumn } from "../core/add-column";
import type { SessionLogFiles } from "./session-log-files";

interface OutboxEntry {
  sessionId: string;
  retryCount: number;
}

/**
 * `log_here` sets the runs that have their log on this machine apart from those pulled from the
 * service: all of these would wait for an upload otherwise, and be looked at in every sync.
 */
export function createOutboxTable(raw: Database): void {
  raw.exec(`
    CREATE TABLE IF NOT EXISTS sync_state (
      session_id TEXT PRIMARY KEY,
      synced_at INTEGER,
      log_synced_at INTEGER,
      retry_count INTEGER NOT NULL DEFAULT 0,
      log_here INTEGER NOT NULL DEFAULT 1
    )`);
  addColumn(raw, "sync_state", "log_here INTEGER NOT NULL DEFAULT 1");
  raw.exec(`
    CREATE INDEX IF NOT EXISTS sync_state_unsynced_idx ON sync_state (session_id)
      WHERE synced_at IS NULL;
    DROP INDEX IF EXISTS sync_state_unsynced_log_idx;
    CREATE INDEX IF NOT EXISTS sync_state_waiting_log_idx
      ON sync_state (retry_count, session_id DESC)
      WHERE log_synced_at IS NULL AND log_here = 1`);
}

/** Which runs, and which of their logs, the service doesn't have yet. */
export function createSyncOutbox(raw: Database, logs: SessionLogFiles) {
  // What failed least comes first: an item that the service keeps refusing mustn't hold up the rest.
  // CROSS keeps the tables in this order: few runs wait here, among all that the user has.
  // A run's id tells when it ended, so that the order is that of the index on waiting logs.
  const prepareCandidates = (condition: string) =>
    raw.prepare(`
      SELECT session_id AS sessionId, retry_count AS retryCount
      FROM sync_state CROSS JOIN typing_session USING (session_id)
      WHERE ${condition} AND user_id = ? AND organization_id IS ?
      ORDER BY retry_count, session_id DESC LIMIT ?`);
  const selectUnsynced = prepareCandidates("synced_at IS NULL");
  const selectUnsyncedLogs = prepareCandidates(
    "synced_at IS NOT NULL AND log_synced_at IS NULL AND log_here = 1",
  );
  const setLogHere = raw.prepare("UPDATE sync_state SET log_here = ? WHERE session_id = ?");
  const setSynced = raw.prepare("UPDATE sync_state SET synced_at = ? WHERE session_id = ?");
  const setLogSynced = raw.prepare("UPDATE sync_state SET log_synced_at = ? WHERE session_id = ?");
  const addRetry = raw.prepare(
    "UPDATE sync_state SET retry_count = retry_count + 1 WHERE session_id = ?",
  );
  const moveUnsynced = raw.prepare(`
    UPDATE typing_session SET organization_id = ?
    WHERE user_id = ? AND organization_id IS NULL
      AND session_id IN (SELECT session_id FROM sync_state WHERE synced_at IS NULL)`);

  const noteLogHere = (sessionId: string, isHere: boolean) =>
    void setLogHere.run(Number(isHere), sessionId);

  return {
    /** The profile's runs that are still to be pushed; without a limit, all of them. */
    listUnsynced: (userId: string, organizationId: string | null, limit = -1) =>
      selectUnsynced.all(userId, organizationId, limit) as OutboxEntry[],

    /**
     * The profile's pushed runs whose log is still to be uploaded. Runs that came from the service
     * have no log here until they are replayed.
     */
    listUnsyncedLogs: raw.transaction(
      (userId: string, organizationId: string | null, limit: number) => {
        while (true) {
          const found = selectUnsyncedLogs.all(userId, organizationId, limit) as OutboxEntry[];
          const lost = found.filter(({ sessionId }) => !logs.has(sessionId));
          if (lost.length === 0) return found;
          // Noted, so that they hold up the others only once.
          for (const { sessionId } of lost) noteLogHere(sessionId, false);
        }
      },
    ),

    noteLogHere,

    markSynced: (sessionId: string, at: number) => void setSynced.run(at, sessionId),
    markLogSynced: (sessionId: string, at: number) => void setLogSynced.run(at, sessionId),
    incrementRetry: (sessionId: string) => void addRetry.run(sessionId),

    /** Moves the user's personal runs that were never pushed into an organisation's profile. */
    backfillLegacyContext(userId: string, organizationId: string | null): void {
      if (organizationId !== null) moveUnsynced.run(organizationId, userId);
    },
  };
}
