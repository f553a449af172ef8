import { mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { openDatabase } from "@quillfield/db";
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
    store.saveSession(USER, nextRun());
    fillWithCopies(raw);

    const runs = Array.from({ length: 200 }, nextRun);
    const filing = medianTime(runs, (run) => store.saveSession(USER, run));
    const pages = REPLAY_SORT_KEYS.map((sort) =>
      medianTime(Array(20).fill(0), () => store.listReplays(USER, null, { sort, limit: 51 })),
    );
    const outbox = medianTime(Array(20).fill(0), () => {
      store.listUnsynced(USER, null);
      store.listUnsyncedLogs(USER, null, 20);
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
    ];
  } finally {
    raw.close();
    rmSync(folder, { recursive: true });
  }
}

/** Copies the one filed run, each with a time and a speed of its own, as if pulled by a sync. */
function fillWithCopies(raw: Database): void {
  const columns = raw.prepare("SELECT name FROM pragma_table_info('typing_session')").pluck().all();
  const own: Record<string, string> = {
    session_id: "printf('00000000-0000-7000-8000-%012d', n)",
    ended_at: "ended_at - n * 600000",
    wpm_net: "wpm_net + n * 7919 % 400 / 10.0",
    accuracy: "accuracy - n * 104729 % 150 / 10.0",
    duration_seconds: "duration_seconds + n * 15485863 % 300 / 10.0",
  };
  const counter = `WITH RECURSIVE copy (n) AS (
    SELECT 1 UNION ALL SELECT n + 1 FROM copy WHERE n < ${FILED})`;
  const copied = (columns as string[]).map((name) => own[name] ?? name);
  raw.exec(`
    INSERT INTO typing_session (${columns.join(", ")})
      ${counter} SELECT ${copied.join(", ")} FROM typing_session, copy;
    INSERT INTO session_analysis (session_id, user_id, source_text, analysis)
      ${counter} SELECT ${own.session_id}, user_id, source_text, '{}' FROM session_analysis, copy;
    INSERT INTO sync_state (session_id, synced_at, log_here)
      ${counter} SELECT ${own.session_id}, 1, 0 FROM copy`);
}

function medianTime<Item>(items: Item[], work: (item: Item) => void): number {
  const times = items.map((item) => {
    const startedAt = performance.now();
    work(item);
    return performance.now() - startedAt;
  });
  return percentile(times, 50);
}
