/*
 * Times the session store on a database that already holds 50,000 runs. One run is saved through
 * the store and multiplied in SQL, which spares 50,000 calls of `saveSession`. On that database
 * `medianTime` takes the median of filing new runs, listing replays in each order, finding what to
 * sync and reading the dashboard's figures. The filing comes first, so the later figures are taken
 * with its 200 runs saved as well.
 */
import { mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { openDatabase, PERSONAL_CONTEXT } from "@quillfield/db";
import { REPLAY_SORT_KEYS } from "@quillfield/validators/sessions";
import { typedRun } from "@quillfield/validators/testing";
import type { Database } from "better-sqlite3";
import { type Measure, percentile } from "../../../scripts/measure.ts";
import { createSessionStore } from "../src/main/sessions/session-store";

const FILED = 50_000;
const USER = "user";
// A minute's typing at 75 words a minute.
const TEXT = `${"The typist watches the words and not the keys; a slow start ends in a steady rhythm. "
  .repeat(5)
  .slice(0, 374)}.`;

export async function bench(): Promise<Measure[]> {
  const folder = mkdtempSync(join(tmpdir(), "quillfield-bench-"));
  const { raw } = openDatabase(join(folder, "quillfield.db"));
  try {
    const store = createSessionStore({ raw, logsDir: join(folder, "logs") });
    const nextRun = () => typedRun({}, { text: TEXT });
    // Exactly one run has to be there before the copying, which joins the filed rows with the
    // counter: two would give 100,000 copies with every id twice.
    store.saveSession(USER, nextRun());
    fillWithCopies(raw);

    // The runs are made beforehand, so that only saving them is timed.
    const runs = Array.from({ length: 200 }, nextRun);
    const filing = medianTime(runs, (run) => store.saveSession(USER, run));
    // `map` skips the holes of a bare `Array(20)`, and nothing would be measured; `fill` makes
    // them real items, whose value is ignored.
    const pages = REPLAY_SORT_KEYS.map((sort) =>
      medianTime(Array(20).fill(0), () => store.listReplays(USER, null, { sort, limit: 51 })),
    );
    const outbox = medianTime(Array(20).fill(0), () => {
      store.listUnsynced(USER, null);
      store.listUnsyncedLogs(USER, null, 20);
    });
    const dashboard = medianTime(Array(20).fill(0), () => {
      store.listDailyStats(USER, PERSONAL_CONTEXT);
      store.listKeyStats(USER, PERSONAL_CONTEXT);
    });
    const count = FILED.toLocaleString("en");
    return [
      { name: `filing a run with ${count} filed`, value: filing, unit: "ms", goal: 5 },
      {
        name: "a page of the replay list, slowest order",
        value: Math.max(...pages),
        unit: "ms",
        goal: 10,
      },
      { name: `finding what to sync with ${count} pulled`, value: outbox, unit: "ms", goal: 5 },
      { name: `the dashboard's figures of ${count} runs`, value: dashboard, unit: "ms", goal: 50 },
    ];
  } finally {
    raw.close();
    rmSync(folder, { recursive: true });
  }
}

/** Copies the one filed run, each with a time and a speed of its own, as if pulled by a sync. */
function fillWithCopies(raw: Database): void {
  // The columns are read from the table itself, so one that is added later is copied along with
  // its value unchanged, unless `own` gives an expression for it.
  const columns = raw.prepare("SELECT name FROM pragma_table_info('typing_session')").pluck().all();
  // Copy 1 ends ten minutes before the filed run and is 31.9 words a minute faster, as 7919 % 400
  // is 319. 144 steps of ten minutes make a day, and n / 144 is a whole number, so copy 143 keeps
  // the day, copy 144 moves one back and copy 50,000 moves 347 back.
  const own: Record<string, string> = {
    session_id: "printf('00000000-0000-7000-8000-%012d', n)",
    ended_at: "ended_at - n * 600000",
    wpm_net: "wpm_net + n * 7919 % 400 / 10.0",
    accuracy: "accuracy - n * 104729 % 150 / 10.0",
    duration_seconds: "duration_seconds + n * 15485863 % 300 / 10.0",
    local_day: "date(local_day, -(n / 144) || ' days')",
  };
  const counter = `WITH RECURSIVE copy (n) AS (
    SELECT 1 UNION ALL SELECT n + 1 FROM copy WHERE n < ${FILED})`;
  const copied = (columns as string[]).map((name) => own[name] ?? name);
  // The order matters: the daily figures are summed from the sessions, so they are deleted and
  // rebuilt after the copies are in. The letters give 26 * 26 = 676 pairs, and `OR IGNORE` keeps a
  // row that is there already.
  raw.exec(`
    INSERT INTO typing_session (${columns.join(", ")})
      ${counter} SELECT ${copied.join(", ")} FROM typing_session, copy;
    INSERT INTO session_analysis (session_id, user_id, source_text, analysis)
      ${counter} SELECT ${own.session_id}, user_id, source_text, '{}' FROM session_analysis, copy;
    INSERT INTO sync_state (session_id, synced_at, log_here)
      ${counter} SELECT ${own.session_id}, 1, 0 FROM copy;
    DELETE FROM user_daily_stats;
    INSERT INTO user_daily_stats
      (user_id, context_id, day, session_count, total_keystrokes, total_correct,
       wpm_net_sum, best_wpm_net, total_seconds)
      SELECT user_id, '${PERSONAL_CONTEXT}', local_day, count(*), sum(total_keystrokes),
        sum(correct_keystrokes), sum(wpm_net), max(wpm_net), sum(duration_seconds)
      FROM typing_session GROUP BY user_id, local_day;
    WITH RECURSIVE letter (code) AS (
      SELECT 97 UNION ALL SELECT code + 1 FROM letter WHERE code < 122)
    INSERT OR IGNORE INTO user_key_stats (user_id, context_id, unit, unit_type, attempts)
      SELECT '${USER}', '${PERSONAL_CONTEXT}', char(one.code, other.code), 'bigram', 1
      FROM letter AS one, letter AS other`);
}

/**
 * `work` has to be synchronous: of a promise, only the time to create it would count.
 */
function medianTime<Item>(items: Item[], work: (item: Item) => void): number {
  const times = items.map((item) => {
    const startedAt = performance.now();
    work(item);
    return performance.now() - startedAt;
  });
  return percentile(times, 50);
}
