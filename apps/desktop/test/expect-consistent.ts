/*
 * Reads the database and the log folder directly and throws through `expect` at the first
 * mismatch. Row counts and log files come first, then the daily totals against the runs, then the
 * key totals against the stored analyses. It only reads, so a test can call it between saves or
 * after a killed process.
 */
import { readFileSync } from "node:fs";
import { join } from "node:path";
import { gunzipSync } from "node:zlib";
import { unpackJson } from "@quillfield/db";
import { KeystrokeLogSchema } from "@quillfield/engine";
import type { Database } from "better-sqlite3";
import { expect } from "vitest";

const COUNTED = ["attempts", "errors", "latencySumMs", "latencyCount"] as const;
type Unit = Record<(typeof COUNTED)[number], number>;
type Analysis = Record<"keys" | "bigrams", Record<string, Unit>>;

/**
 * Checks that every filed run is whole (analysis, outbox row and log) and that the statistics are
 * the sum of the runs, no more and no less. Answers the number of runs.
 */
export function expectConsistent(raw: Database, logsDir: string): number {
  const count = (table: string) => raw.prepare(`SELECT count(*) FROM ${table}`).pluck().get();
  const ids = raw.prepare("SELECT session_id FROM typing_session").pluck().all() as string[];
  expect([count("session_analysis"), count("sync_state")]).toEqual([ids.length, ids.length]);
  for (const id of ids) {
    // A missing or cut-off log throws here, before the schema sees it.
    const log = gunzipSync(readFileSync(join(logsDir, `${id}.json.gz`))).toString();
    expect(KeystrokeLogSchema.safeParse(JSON.parse(log)).success).toBe(true);
  }

  // The run count needs `coalesce` because a sum over no rows is null while `count(*)` is 0. The
  // keystroke sums are both null then, and so already equal.
  const totals = "coalesce(sum(session_count), 0) AS runs, sum(total_keystrokes) AS keystrokes";
  expect(raw.prepare(`SELECT ${totals} FROM user_daily_stats`).get()).toEqual(
    raw
      .prepare("SELECT count(*) AS runs, sum(total_keystrokes) AS keystrokes FROM typing_session")
      .get(),
  );
  const analyses = raw.prepare("SELECT analysis FROM session_analysis").pluck().all() as Buffer[];
  const units = analyses
    .map((stored) => unpackJson(stored) as Analysis)
    .flatMap(({ keys, bigrams }) => [...Object.values(keys), ...Object.values(bigrams)]);
  const sums = COUNTED.map((field) => units.reduce((sum, unit) => sum + unit[field], 0));
  const columns = ["attempts", "errors", "latency_sum_ms", "latency_count"];
  // Inside the query the array becomes a comma-separated list, and `raw()` answers an array, so
  // these columns must keep the order of `COUNTED`.
  const stored = columns.map((column) => `coalesce(sum(${column}), 0)`);
  expect(raw.prepare(`SELECT ${stored} FROM user_key_stats`).raw().get()).toEqual(sums);
  return ids.length;
}
