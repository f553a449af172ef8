import { gzipSync } from "node:zlib";
import { packJson } from "@quillfield/db";
import {
  FILED_WITHOUT_LOG,
  type RemoteSessionSummary,
  type SessionSaveInput,
  type SessionSummary,
} from "@quillfield/validators/sessions";
import type { Database } from "better-sqlite3";
import type { z } from "zod";
import { createRunCredits } from "../core/run-credits";
import { computeRollupMutations, createRollupWriter } from "./rollups";
import type { SessionLogFiles } from "./session-log-files";
import { INSERT_SESSION, summaryToRow } from "./session-row";

type SaveInput = z.output<typeof SessionSaveInput>;
type Run = Pick<SaveInput, "analysis" | "sourceText"> & { summary: SessionSummary };
type RemoteRun = Run & { summary: RemoteSessionSummary };

/** What takes runs in: those typed here and those that only the service has. */
export function createSessionFiling(raw: Database, logs: SessionLogFiles) {
  const insertSession = raw.prepare(INSERT_SESSION);
  const insertAnalysis = raw.prepare(`
    INSERT INTO session_analysis (session_id, user_id, source_text, analysis)
    VALUES (?, ?, ?, ?) ON CONFLICT (session_id) DO NOTHING`);
  const insertSyncState = raw.prepare(`
    INSERT INTO sync_state (session_id, synced_at, log_here)
    VALUES (?, ?, ?) ON CONFLICT (session_id) DO NOTHING`);
  const moveSession = raw.prepare(`
    UPDATE typing_session SET organization_id = @organizationId
    WHERE session_id = @sessionId AND user_id = @userId
      AND organization_id IS NOT @organizationId`);
  const addToTotals = createRollupWriter(raw);
  const credits = createRunCredits(raw);

  /** False, with nothing written, for a run that is filed already. */
  function insertRun(
    userId: string,
    organizationId: string | null,
    { summary, analysis, sourceText }: Run,
    syncedAt: number | null,
  ): boolean {
    const row = summaryToRow(summary, userId, organizationId);
    if (insertSession.run(row).changes === 0) return false;
    insertAnalysis.run(summary.session_id, userId, sourceText, packJson(analysis));
    addToTotals(computeRollupMutations(summary, analysis, userId, organizationId));
    // What the service has already, it has from another machine, where the log was written.
    insertSyncState.run(summary.session_id, syncedAt, syncedAt === null ? 1 : 0);
    return true;
  }

  function refileSessionContext(
    userId: string,
    sessionId: string,
    organizationId: string | null,
  ): boolean {
    return moveSession.run({ userId, sessionId, organizationId }).changes > 0;
  }

  return {
    refileSessionContext,

    /**
     * Files a run with its statistics and its log; a run that is filed already stays as it is.
     * When only the log can't be written, the run is filed without it and the failure is thrown.
     */
    saveSession(userId: string, input: SaveInput, organizationId: string | null = null): void {
      const { session_id: sessionId } = input.summary;
      let logWritten = false;
      let logFailure: Error | null = null;

      const file = raw.transaction(() => {
        if (!insertRun(userId, organizationId, input, null)) return;
        if (input.credit) credits.add(sessionId, input.credit);
        // Before the commit: whatever moment the process dies at, no run is left without its log.
        try {
          logs.write(sessionId, gzipSync(JSON.stringify(input.log ?? null)));
          logWritten = true;
        } catch (error) {
          logFailure = new Error(`${FILED_WITHOUT_LOG}: ${error}`, { cause: error });
        }
      });
      try {
        file();
      } catch (error) {
        if (logWritten) logs.remove(sessionId);
        throw error;
      }
      if (logFailure) throw logFailure;
    },

    /** Takes in runs from the service, each under the profile that the service has it in. */
    applyRemoteSessions: raw.transaction((userId: string, runs: RemoteRun[], now: number) => {
      const inserted: string[] = [];
      const skipped: string[] = [];
      for (const run of runs) {
        const { session_id: sessionId, organization_id: organizationId = null } = run.summary;
        if (insertRun(userId, organizationId, run, now)) {
          inserted.push(sessionId);
        } else {
          refileSessionContext(userId, sessionId, organizationId);
          skipped.push(sessionId);
        }
      }
      return { inserted, skipped };
    }),
  };
}
