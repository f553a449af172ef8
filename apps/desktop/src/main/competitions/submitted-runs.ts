/*
 * Keeps two small tables beside the typed runs: one marks runs that have had their verdict, the
 * other holds refusals the user hasn't been told of. A run is open as long as it has no mark, so
 * nothing needs to be written when it is typed. Settling takes it off the open list for good,
 * while a refusal lasts until it is taken.
 */
import type { RefusedRun } from "@quillfield/validators/competitions";
import type { Database } from "better-sqlite3";

export interface CompetitionRun {
  sessionId: string;
  competitionId: string;
}

export type SubmittedRuns = ReturnType<typeof createSubmittedRuns>;

/** Which of the runs typed for a competition the service has judged. */
export function createSubmittedRuns(raw: Database) {
  // The index is built on typing_session, which isn't created here, so that table must exist
  // before this runs.
  raw.exec(`
    CREATE TABLE IF NOT EXISTS competition_submission (
      session_id TEXT PRIMARY KEY,
      settled_at INTEGER NOT NULL
    );
    CREATE TABLE IF NOT EXISTS competition_refusal (
      session_id TEXT PRIMARY KEY,
      code TEXT NOT NULL
    );
    CREATE INDEX IF NOT EXISTS competition_run_idx
      ON typing_session (user_id, organization_id, ended_at) WHERE challenge_id IS NOT NULL`);
  // The organization is compared with IS because the personal profile is stored as null, and "=
  // NULL" would match no row.
  const selectOpen = raw.prepare(`
    SELECT session_id AS sessionId, challenge_id AS competitionId FROM typing_session
    WHERE user_id = ? AND organization_id IS ? AND ended_at >= ? AND challenge_id IS NOT NULL
      AND session_id NOT IN (SELECT session_id FROM competition_submission)
    ORDER BY ended_at`);
  // A run settled twice keeps its first time; without OR IGNORE the second insert would throw on
  // the primary key.
  const insert = raw.prepare("INSERT OR IGNORE INTO competition_submission VALUES (?, ?)");
  const insertRefusal = raw.prepare("INSERT OR IGNORE INTO competition_refusal VALUES (?, ?)");
  // Covers all of the user's profiles, unlike the open list. The join drops a refusal whose run is
  // no longer stored.
  const selectRefused = raw.prepare(`
    SELECT session_id AS sessionId, ended_at AS endedAt, code
    FROM competition_refusal JOIN typing_session USING (session_id)
    WHERE user_id = ? ORDER BY ended_at`);
  const removeRefusal = raw.prepare("DELETE FROM competition_refusal WHERE session_id = ?");

  return {
    /** The profile's runs without a verdict, the oldest first. */
    listOpen: (userId: string, organizationId: string | null, since: number) =>
      selectOpen.all(userId, organizationId, since) as CompetitionRun[],
    settle: (sessionId: string, at: number) => void insert.run(sessionId, at),

    /** Keeps a refusal until the user can be told. */
    noteRefusal: (sessionId: string, code: string) => void insertRefusal.run(sessionId, code),
    takeRefused: raw.transaction((userId: string): RefusedRun[] => {
      // Reading and deleting share one transaction: if a delete throws, all the refusals stay for
      // the next call.
      const refused = selectRefused.all(userId) as (RefusedRun & { sessionId: string })[];
      return refused.map(({ sessionId, ...run }) => {
        removeRefusal.run(sessionId);
        return run;
      });
    }),
  };
}
