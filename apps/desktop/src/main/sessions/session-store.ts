import type { Database } from "better-sqlite3";
import { createAppMeta } from "../core/app-meta";
import { createSessionFiling } from "./session-filing";
import { createSessionLogFiles } from "./session-log-files";
import { createSessionReads } from "./session-reads";
import { createOutboxTable, createSyncOutbox } from "./sync-outbox";

export type SessionStore = ReturnType<typeof createSessionStore>;

const fetchedKey = (userId: string) => `runs_fetched:${userId}`;

/** Every finished run on this machine: its record, analysis, log and share in the statistics. */
export function createSessionStore({ raw, logsDir }: { raw: Database; logsDir: string }) {
  createOutboxTable(raw);
  const meta = createAppMeta(raw);
  const logs = createSessionLogFiles(logsDir);
  const reads = createSessionReads(raw);

  const outbox = createSyncOutbox(raw, logs);

  return {
    ...createSessionFiling(raw, logs),
    ...reads,
    ...outbox,

    getLogPath(userId: string, organizationId: string | null, sessionId: string): string | null {
      const readable =
        reads.ownsSessionInContext(userId, organizationId, sessionId) && logs.has(sessionId);
      return readable ? logs.pathOf(sessionId) : null;
    },

    /** Keeps the service's copy of a run's log, if the run is the user's in that profile. */
    cacheRemoteLog(
      userId: string,
      organizationId: string | null,
      sessionId: string,
      bytes: Uint8Array,
    ): void {
      if (reads.ownsSessionInContext(userId, organizationId, sessionId)) {
        logs.write(sessionId, bytes);
        outbox.noteLogHere(sessionId, true);
      }
    },

    /** Clears up after a process that died while it filed a run. Never rejects. */
    removeStrayLogs: () =>
      logs
        .removeStrays(reads.isFiled)
        .catch((error: unknown) => console.error("[sessions] stray logs were left", error)),

    /** Whether the user's runs on the service have all come to this machine once. */
    hasEverFetched: (userId: string): boolean => meta.get(fetchedKey(userId)) !== null,
    markFetched: (userId: string) => meta.set(fetchedKey(userId), "done"),

    getMeta: meta.get,
    setMeta: meta.set,
  };
}
