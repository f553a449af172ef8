/*
 * Keeps finished runs in two places: a row in the database for what lists show, and a gzipped JSON
 * file, named by the run's id, for the telemetry. Saving writes the file and then the row, and
 * takes the file back if the row fails. Reading goes by the owner, so a list or a run's telemetry
 * is given out for the profile that it was saved under.
 */
import { readFileSync, rmSync } from "node:fs";
import { join } from "node:path";
import { gunzipSync, gzipSync } from "node:zlib";
import type { GameSaveRunInput, SkillScore } from "@quillfield/validators/game-calls";
import type { RunTelemetry } from "@quillfield/validators/games";
import type { Database } from "better-sqlite3";
import { v7 as uuidv7 } from "uuid";
import { writeWholeFile } from "../core/write-whole-file";

const LIST_LIMIT = 100;

interface Owner {
  userId: string;
  /** Null in the personal profile. */
  organizationId: string | null;
}

export interface StoredRun extends Owner {
  runId: string;
  gameId: string;
  sessionId: string | null;
  score: number | null;
  gameData: Record<string, unknown> | null;
  skillScores: SkillScore[];
  createdAt: number;
}

/**
 * A row as SQLite holds it: the two structured fields are JSON text until a list parses them.
 */
type RunRow = Omit<StoredRun, "gameData" | "skillScores"> & {
  gameData: string | null;
  skillScores: string;
};

export type GameRunStore = ReturnType<typeof createGameRunStore>;

/** The runs of games on this machine: a row each, and a file with all that was shown and typed. */
export function createGameRunStore({ raw, folder }: { raw: Database; folder: string }) {
  // Has to run before the statements below are prepared, since SQLite looks up the table while
  // preparing. The index follows the list's filter and order.
  raw.exec(`
    CREATE TABLE IF NOT EXISTS game_run (
      run_id TEXT PRIMARY KEY,
      user_id TEXT NOT NULL,
      organization_id TEXT,
      game_id TEXT NOT NULL,
      session_id TEXT,
      score REAL,
      game_data TEXT,
      skill_scores TEXT NOT NULL,
      created_at INTEGER NOT NULL
    );
    CREATE INDEX IF NOT EXISTS game_run_ctx_idx
      ON game_run (user_id, organization_id, created_at DESC)`);
  // The values go in by position, so their order must stay that of the table's columns.
  const insert = raw.prepare(`
    INSERT INTO game_run VALUES (@runId, @userId, @organizationId, @gameId, @sessionId, @score,
      @gameData, @skillScores, @createdAt)`);
  // "IS" and not "=": the personal profile's organization is null, and "= NULL" matches no row.
  // Runs of the same millisecond are ordered by their id, which keeps the list stable.
  const select = raw.prepare(`
    SELECT run_id AS runId, user_id AS userId, organization_id AS organizationId,
      game_id AS gameId, session_id AS sessionId, score, game_data AS gameData,
      skill_scores AS skillScores, created_at AS createdAt
    FROM game_run WHERE user_id = @userId AND organization_id IS @organizationId
    ORDER BY created_at DESC, run_id DESC LIMIT @limit`);
  const isOwn = raw
    .prepare("SELECT 1 FROM game_run WHERE run_id = ? AND user_id = ? AND organization_id IS ?")
    .pluck();

  const fileOf = (runId: string) => join(folder, `${runId}.json.gz`);

  return {
    /** Keeps a run whole or not at all; answers its id. */
    saveRun({ userId, organizationId }: Owner, run: GameSaveRunInput): string {
      const runId = uuidv7();
      // First: a run without its telemetry would pass for a saved one.
      writeWholeFile(fileOf(runId), gzipSync(JSON.stringify(run.telemetry)));
      try {
        insert.run({
          runId,
          userId,
          organizationId,
          gameId: run.gameId,
          sessionId: run.sessionId ?? null,
          score: run.score ?? null,
          gameData: run.gameData ? JSON.stringify(run.gameData) : null,
          skillScores: JSON.stringify(run.skillScores),
          createdAt: Date.now(),
        });
      } catch (error) {
        // The file is there without its row, and nothing would ever lead to it. "force" keeps a
        // missing file from hiding the error that is thrown on.
        rmSync(fileOf(runId), { force: true });
        throw error;
      }
      return runId;
    },

    /** Newest first. */
    listRuns({ userId, organizationId }: Owner, limit = LIST_LIMIT): StoredRun[] {
      const rows = select.all({ userId, organizationId, limit }) as RunRow[];
      return rows.map((row) => ({
        ...row,
        gameData: row.gameData === null ? null : JSON.parse(row.gameData),
        skillScores: JSON.parse(row.skillScores),
      }));
    },

    getTelemetry({ userId, organizationId }: Owner, runId: string): RunTelemetry | null {
      // The row decides whose run it is, as the file doesn't say. An id without a row of this
      // owner never becomes a path.
      if (!isOwn.get(runId, userId, organizationId)) return null;
      try {
        return JSON.parse(gunzipSync(readFileSync(fileOf(runId))).toString());
      } catch (error) {
        // A lost or damaged file answers null, just as an unknown run does; the log alone tells
        // them apart.
        console.error("[game-run-store] getTelemetry read failed", error);
        return null;
      }
    },
  };
}
