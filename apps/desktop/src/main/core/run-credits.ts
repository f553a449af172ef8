import { PERSONAL_CONTEXT } from "@quillfield/db";
import type { RunCredit } from "@quillfield/validators/sessions";
import type { Database } from "better-sqlite3";
import type { z } from "zod";
import { parseJson } from "./parse-json";

interface OpenCredit {
  sessionId: string;
  userId: string;
  contextId: string;
  input: string;
}

/**
 * What filed runs still have to be counted for. A row comes with its run and goes with the record
 * that it asked for, each in one transaction: whenever the app dies, neither is without the other.
 */
export function createRunCredits(raw: Database) {
  raw.exec(`
    CREATE TABLE IF NOT EXISTS run_credit (
      session_id TEXT PRIMARY KEY,
      feature TEXT NOT NULL,
      input TEXT NOT NULL
    )`);
  const insert = raw.prepare("INSERT OR IGNORE INTO run_credit VALUES (?, ?, ?)");
  const remove = raw.prepare("DELETE FROM run_credit WHERE session_id = ?");
  const select = raw.prepare(`
    SELECT session_id AS sessionId, user_id AS userId, input,
      coalesce(organization_id, '${PERSONAL_CONTEXT}') AS contextId
    FROM run_credit JOIN typing_session USING (session_id)
    WHERE feature = ? ORDER BY ended_at`);

  const settle = (sessionId: string) => void remove.run(sessionId);

  return {
    add: (sessionId: string, { feature, input }: RunCredit) =>
      void insert.run(sessionId, feature, JSON.stringify(input)),
    settle,

    /**
     * Records what the app died before. Only for its start: later, a page may be about to ask for
     * the same record.
     */
    async recover<Schema extends z.ZodType>(
      feature: RunCredit["feature"],
      schema: Schema,
      record: (owner: Pick<OpenCredit, "userId" | "contextId">, input: z.output<Schema>) => unknown,
    ): Promise<void> {
      for (const { sessionId, input, ...owner } of select.all(feature) as OpenCredit[]) {
        try {
          const { data } = schema.safeParse(parseJson(input));
          if (data) await record(owner, data);
          settle(sessionId);
        } catch (error) {
          console.error(`[${feature}] run ${sessionId} could not be counted`, error);
        }
      }
    },
  };
}
