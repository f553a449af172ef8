/*
 * Files generated runs in an in-memory SQLite database and a temporary logs folder, then checks
 * what the store answers against what the tables and the folder hold. The tests build on each
 * other's subject: filing a run with its statistics and log, reading it back in pages and filters,
 * and merging runs that come from the service. Each test makes its own store, so no rows or files
 * pass from one to the next.
 */
import { existsSync, readdirSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { openDatabase } from "@quillfield/db";
import { typedRun } from "@quillfield/validators/testing";
import { describe, expect, test } from "vitest";
import { expectConsistent } from "../../../test/expect-consistent";
import { temporaryFolder } from "../../../test/temporary-folder";
import { createSessionStore } from "./session-store";

const USER = "user";
const ORGANIZATION = "school";

/**
 * The logs folder is only named here, not created. dump reads six tables whole, so two equal dumps
 * mean that neither the run nor a statistic or outbox row has changed.
 */
function setUp() {
  const logsDir = join(temporaryFolder(), "logs");
  const { raw } = openDatabase(":memory:");
  const store = createSessionStore({ raw, logsDir });
  const dump = () =>
    ["typing_session", "session_analysis", "user_key_stats", "user_daily_stats"]
      .concat("user_personal_best", "sync_state")
      .map((table) => raw.prepare(`SELECT * FROM ${table}`).all());
  const bests = () => raw.prepare("SELECT * FROM user_personal_best ORDER BY context_id").all();
  return { raw, logsDir, store, dump, bests };
}

describe("filing a run", () => {
  test("counts it once, however often it is filed", () => {
    const { raw, logsDir, store, dump } = setUp();
    // The text contains names that plain objects inherit, which would upset code that tallied
    // words in such an object.
    const run = typedRun({}, { text: "__proto__ the constructor" });
    store.saveSession(USER, run);
    const before = dump();
    // The second filing names another profile and still changes nothing: a known session id is
    // left alone, along with its place in the statistics.
    store.saveSession(USER, run, ORGANIZATION);
    expect(dump()).toEqual(before);
    expect(expectConsistent(raw, logsDir)).toBe(1);
  });

  test("keeps the owner and the profile that the caller names", () => {
    const { store } = setUp();
    const run = typedRun();
    // These extra fields stand for a summary that claims another owner. summaryToRow writes the
    // caller's ids last, so the claim has no effect.
    Object.assign(run.summary, { user_id: "somebody", organization_id: "elsewhere" });
    store.saveSession(USER, run, ORGANIZATION);
    const id = run.summary.session_id;
    expect(store.ownsSessionInContext(USER, ORGANIZATION, id)).toBe(true);
    expect(store.ownsSessionInContext(USER, null, id)).toBe(false);
    expect(store.hasSession("somebody", id)).toBe(false);
    expect(store.listKeyStats(USER, "personal")).toEqual([]);
    expect(store.listKeyStats(USER, ORGANIZATION).length).toBeGreaterThan(0);
  });

  test("adds up a day's runs and keeps the best speed of each mode and profile", () => {
    const { store, bests } = setUp();
    const file = (wpm: number, seconds: number, more = {}, organization: string | null = null) => {
      const run = typedRun({ wpm_net: wpm, duration_seconds: seconds, ...more });
      store.saveSession(USER, run, organization);
      return run.summary;
    };
    const first = file(60, 30.5);
    file(40, 12.25);
    // This ties the first run at 60 with a better accuracy. The record below keeps the first run's
    // accuracy and id, so a tie doesn't replace it.
    file(60, 1, { accuracy: 100 });
    file(90, 1, { mode: "drill" });
    // The day counts all four runs, the drill included: 30.5 + 12.25 + 1 + 1 = 44.75 seconds, and
    // 60 + 40 + 60 + 90 = 250 for the speed sum.
    const [day] = store.listDailyStats(USER, "personal");
    expect(day).toMatchObject({ sessionCount: 4, totalSeconds: 44.75, bestWpmNet: 90 });
    expect(day?.wpmNetSum).toBe(250);
    const best = {
      context_id: "personal",
      best_wpm_net: 60,
      best_accuracy: first.accuracy,
      session_id: first.session_id,
    };
    // A single row is expected, so the drill at 90 sets no personal best although it is the day's
    // best speed.
    expect(bests()).toMatchObject([best]);

    // Speed alone decides a record: 61 beats 60 even though the accuracy falls to 80, and the row
    // takes both values from the new run.
    const faster = file(61, 1, { accuracy: 80 });
    const elsewhere = file(20, 1, {}, ORGANIZATION);
    expect(store.listDailyStats(USER, "personal")).toMatchObject([
      { sessionCount: 5, bestWpmNet: 90 },
    ]);
    expect(bests()).toMatchObject([
      { best_wpm_net: 61, best_accuracy: 80, session_id: faster.session_id },
      { context_id: ORGANIZATION, best_wpm_net: 20, session_id: elsewhere.session_id },
    ]);
    expect(store.listDailyStats(USER, "personal", { fromDay: "2999-01-01" })).toEqual([]);
  });

  test("leaves nothing behind when the disk is full, and works again when it isn't", () => {
    const { raw, logsDir, store, dump } = setUp();
    store.saveSession(USER, typedRun());
    const before = dump();
    const run = typedRun({}, { text: "a run too long for the disk ".repeat(400) });
    // Capping the database at its present page count makes SQLite report a full disk as soon as it
    // needs another page. The 11,200 characters of text above make sure that it does.
    raw.pragma(`max_page_count = ${raw.pragma("page_count", { simple: true })}`);
    expect(() => store.saveSession(USER, run)).toThrow(/full/);
    expect(dump()).toEqual(before);
    // The log has to go together with the rows, or a file would remain for a run that the database
    // doesn't know.
    expect(existsSync(join(logsDir, `${run.summary.session_id}.json.gz`))).toBe(false);

    raw.pragma("max_page_count = 1000000");
    store.saveSession(USER, run);
    expect(expectConsistent(raw, logsDir)).toBe(2);
  });

  test("removes the log of a run that was never filed, and no other", async () => {
    const { raw, logsDir, store } = setUp();
    // No run has been filed yet, so the logs folder doesn't exist. The call must still resolve.
    await store.removeStrayLogs();
    store.saveSession(USER, typedRun());
    const kept = readdirSync(logsDir);
    // One name carries the id of a run that was never filed, the other the ending of a
    // half-written file. Both must go, while the filed run's log stays.
    for (const name of [`${typedRun().summary.session_id}.json.gz`, "0.json.gz.tmp"]) {
      writeFileSync(join(logsDir, name), "left by a process that was killed");
    }
    await store.removeStrayLogs();
    expect(readdirSync(logsDir)).toEqual(kept);
    expect(expectConsistent(raw, logsDir)).toBe(1);
  });

  test("keeps a run whose log can't be written, and says so", () => {
    const { logsDir, store } = setUp();
    // A plain file at the folder's path makes writing a log fail while the database still works.
    // Unlike the full disk above, this keeps the run, and the error tells the caller that only the
    // log was lost.
    writeFileSync(logsDir, "a file where the folder should be");
    const run = typedRun();
    const id = run.summary.session_id;
    expect(() => store.saveSession(USER, run)).toThrow(
      /^The run is filed without .*(EEXIST|ENOTDIR)/,
    );
    expect(store.getSession(USER, id)).not.toBeNull();
    expect(store.getLogPath(USER, null, id)).toBeNull();
  });
});

describe("reading runs back", () => {
  test("pages through runs that ended together, without a gap or a repeat", () => {
    const { store } = setUp();
    const runs = Array.from({ length: 5 }, () => typedRun());
    for (const run of runs) store.saveSession(USER, run);
    const ids = runs.map(({ summary }) => summary.session_id).sort();
    const first = store.listSessions(USER, { limit: 3 });
    const last = first.at(-1);
    // The cursor joins the end time and the id of the last run seen. With equal end times the id
    // alone has to separate the pages, here three runs and then two.
    const rest = store.listSessions(USER, {
      limit: 3,
      cursor: `${last?.ended_at}_${last?.session_id}`,
    });
    // Ties are listed by descending id, hence the reversed order.
    expect([...first, ...rest].map((run) => run.session_id)).toEqual(ids.reverse());
    expect(store.listSessions(USER, { limit: 3, mode: "quote" })).toEqual([]);
  });

  test("gives back what was filed", () => {
    const { raw, store } = setUp();
    const run = typedRun({ game_id: "rain", is_baseline: true });
    const id = run.summary.session_id;
    store.saveSession(USER, run, ORGANIZATION);
    // A row without a layout has to read back as "qwerty", the value that toSummaryDto fills in.
    raw.exec("UPDATE typing_session SET keyboard_layout = NULL");
    const { schema_version: _, ...summary } = run.summary;
    // The two nulls are optional fields that the run leaves out: summaryToRow stores an absent
    // value as null, and it comes back as null. The schema version is dropped above because it is
    // never read back.
    const filed = {
      summary: { ...summary, drill_type: null, challenge_id: null },
      analysis: run.analysis,
      sourceText: run.sourceText,
    };
    expect(store.getSession(USER, id)).toEqual(filed);
    // As earlier versions stored it.
    raw.prepare("UPDATE session_analysis SET analysis = ?").run(JSON.stringify(run.analysis));
    expect(store.getSession(USER, id)).toEqual(filed);
    expect(store.getSession("somebody", id)).toBeNull();
  });

  test("takes a few kilobytes for a run of 200 characters", () => {
    const { raw, store } = setUp();
    const text = "The quick brown fox jumps over the lazy dog, and nobody minds. ".repeat(4);
    store.saveSession(USER, typedRun({}, { text: text.slice(0, 200), missEvery: 9 }));
    // SQLite's length counts characters in text but bytes in a blob, so the cast is what makes
    // this a measure of storage.
    const size = raw.prepare("SELECT length(CAST(analysis AS BLOB)) FROM session_analysis");
    expect(size.pluck().get()).toBeLessThan(6_000);
  });

  test("filters and sorts the replays of one profile", () => {
    const { store } = setUp();
    // The duration falls as the speed rises, so 40, 50 and 60 wpm last 60, 50 and 40 seconds.
    // Sorting by date, accuracy and duration then gives three different orders, and a sort that
    // was ignored would show.
    const file = (
      wpm: number,
      accuracy: number,
      day: string,
      organization: string | null = null,
    ) => {
      const run = typedRun({
        wpm_net: wpm,
        accuracy,
        duration_seconds: 100 - wpm,
        ended_at: Date.parse(day),
      });
      store.saveSession(USER, run, organization);
    };
    file(40, 99, "2025-01-01");
    file(50, 90, "2025-01-02");
    file(60, 95, "2025-01-03");
    // The newest, fastest and most accurate run belongs to another profile. It would head several
    // of the lists below if the profile weren't applied.
    file(70, 100, "2025-01-04", ORGANIZATION);
    const speeds = (options: Partial<Parameters<typeof store.listReplays>[2]>) =>
      store.listReplays(USER, null, { limit: 10, ...options }).map(({ wpmNet }) => wpmNet);
    expect(speeds({})).toEqual([60, 50, 40]);
    expect(speeds({ sort: "accuracy" })).toEqual([40, 60, 50]);
    expect(speeds({ sort: "duration" })).toEqual([40, 50, 60]);
    expect(speeds({ sort: "wpm", limit: 1, offset: 1 })).toEqual([50]);
    // Equal bounds still find the run at 40, so both ends of the range are inclusive.
    expect(speeds({ minWpm: 40, maxWpm: 40 })).toEqual([40]);
    expect(speeds({ minAccuracy: 95, fromDay: "2025-01-02" })).toEqual([60]);
    expect(speeds({ maxAccuracy: 90, toDay: "2025-01-02" })).toEqual([50]);
    expect(speeds({ mode: "quote" })).toEqual([]);
  });

  test("calls a replay synced only when its log is", () => {
    const { store } = setUp();
    const run = typedRun();
    const id = run.summary.session_id;
    store.saveSession(USER, run);
    const status = () => store.listReplays(USER, null, { limit: 1 })[0]?.syncStatus;
    // Marking the run itself as synced isn't enough, because its log still waits. The status moves
    // from "local" to "failed" after a retry, and to "synced" once the log is marked too.
    store.markSynced(id, 1);
    expect(status()).toBe("local");
    store.incrementRetry(id);
    expect(status()).toBe("failed");
    store.markLogSynced(id, 2);
    expect(status()).toBe("synced");
  });
});

describe("runs from the service", () => {
  test("wait for no upload until their log is here, in an outbox of an older build too", () => {
    const logsDir = join(temporaryFolder(), "logs");
    const { raw } = openDatabase(":memory:");
    const store = createSessionStore({ raw, logsDir });
    const [here, pulled] = [typedRun(), typedRun()];
    store.saveSession(USER, here);
    store.markSynced(here.summary.session_id, 1);
    // The pulled run arrives without its log, so there is nothing to upload for it and only the
    // other run's log is listed as waiting.
    store.applyRemoteSessions(USER, [pulled], 1);
    const expected = [{ sessionId: here.summary.session_id, retryCount: 0 }];
    expect(store.listUnsyncedLogs(USER, null, 1)).toEqual(expected);
    const replays = store.listReplays(USER, null, { limit: 2 });
    const statusOf = ({ summary }: typeof here) =>
      replays.find(({ sessionId }) => sessionId === summary.session_id)?.syncStatus;
    expect([here, pulled].map(statusOf)).toEqual(["local", "synced"]);

    // The index goes first, since SQLite won't drop a column that an index uses. Creating the
    // store again must restore the column and still tell the two runs apart.
    raw.exec(`DROP INDEX sync_state_waiting_log_idx; ALTER TABLE sync_state DROP COLUMN log_here`);
    const upgraded = createSessionStore({ raw, logsDir });
    expect(upgraded.listUnsyncedLogs(USER, null, 1)).toEqual(expected);
    // Caching the log notes that it is here now, which puts the pulled run among the waiting logs
    // as well.
    upgraded.cacheRemoteLog(USER, null, pulled.summary.session_id, new Uint8Array(1));
    expect(upgraded.listUnsyncedLogs(USER, null, 9)).toHaveLength(2);
  });

  test("are counted once, and only move when they are here already", () => {
    const { store } = setUp();
    const here = typedRun();
    const there = typedRun();
    store.saveSession(USER, here);
    // The service reports both runs under the school, although the first was filed here as
    // personal.
    const remote = [here, there].map((run) => ({
      ...run,
      summary: { ...run.summary, organization_id: ORGANIZATION },
    }));
    expect(store.applyRemoteSessions(USER, remote, 5)).toEqual({
      inserted: [there.summary.session_id],
      skipped: [here.summary.session_id],
    });
    expect(store.ownsSessionInContext(USER, ORGANIZATION, here.summary.session_id)).toBe(true);
    // The moved run stays counted under the personal profile, where it was first filed. The
    // school's count of one is the newly inserted run.
    expect(store.listDailyStats(USER, "personal")).toMatchObject([{ sessionCount: 1 }]);
    expect(store.listDailyStats(USER, ORGANIZATION)).toMatchObject([{ sessionCount: 1 }]);
    // Only the run typed here still waits for its upload, and it is now listed under the profile
    // it moved to.
    expect(store.listUnsynced(USER, ORGANIZATION)).toEqual([
      { sessionId: here.summary.session_id, retryCount: 0 },
    ]);
    expect(store.refileSessionContext("somebody", here.summary.session_id, null)).toBe(false);
  });
});
