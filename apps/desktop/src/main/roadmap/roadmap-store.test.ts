/*
 * Checks the roadmap store's rules for merging plans, counting attempts and queueing passes, on a
 * new in-memory database for each test. The helpers act for `me` unless given another owner, which
 * is how the tests show that profiles don't see each other's plans. The last test uses a file
 * instead, and kills the process that writes to it to see what survives.
 */
import { spawn } from "node:child_process";
import { once } from "node:events";
import { join } from "node:path";
import { setTimeout as wait } from "node:timers/promises";
import { openDatabase } from "@quillfield/db";
import { plan, planDrill, typedRun } from "@quillfield/validators/testing";
import { beforeEach, describe, expect, test } from "vitest";
import { bundleScript } from "../../../test/bundle-script";
import { temporaryFolder } from "../../../test/temporary-folder";
import { createSessionStore } from "../sessions/session-store";
import { createRoadmapStore, type RoadmapStore } from "./roadmap-store";

const me = { userId: "user", contextId: "personal" };

describe("createRoadmapStore", () => {
  let database: ReturnType<typeof openDatabase>;
  let store: RoadmapStore;

  beforeEach(() => {
    database = openDatabase(":memory:");
    store = createRoadmapStore(database);
  });

  const replace = (view: ReturnType<typeof plan>, owner = me) =>
    store.replaceCurrent(owner.userId, owner.contextId, view);
  const current = (owner = me) => store.readCurrent(owner.userId, owner.contextId);
  // The run's id follows from the time, so an attempt at 20 is `run-20`. `passed` is simply told
  // to the store, which doesn't compare the metrics with the mark. `changes` comes last and can
  // replace any field.
  const attempt = (drillId: string, now: number, changes: object = {}, owner = me) =>
    store.recordDrillAttempt({
      ...owner,
      drillId,
      typingSessionId: `run-${now}`,
      passed: true,
      metrics: { wpmNet: 44, accuracy: 95 },
      now,
      ...changes,
    });
  const queued = (owner = me) => store.listOutbox(9, owner.userId, owner.contextId);

  test("gives back the plan it was given, with the progress counted here", () => {
    const drills = [planDrill({ completedAt: 5, typingSessionId: "run" }), planDrill()];
    const view = plan(drills);
    replace(view);
    // The progress isn't stored but counted from the drills: one of the two is completed.
    expect(current()).toMatchObject({ ...view, progress: { done: 1, total: 2, currentWeek: 1 } });
    expect(current({ ...me, contextId: "school" })).toBeNull();
  });

  test("counts every attempt, and takes the first pass for good", () => {
    const drill = planDrill();
    replace(plan([drill]));
    // A failed attempt still sets a best: its 50 outlasts the 44 of both later passes, while their
    // accuracy of 95 replaces its 80. The two bests can thus come from different runs.
    attempt(drill.id, 10, { passed: false, metrics: { wpmNet: 50, accuracy: 80 } });
    expect(current()?.drills[0]).toMatchObject({ completedAt: null, bestWpmNet: 50 });
    expect(queued()).toEqual([]);
    attempt(drill.id, 20);
    attempt(drill.id, 30);
    expect(current()?.drills[0]).toMatchObject({
      completedAt: 20,
      typingSessionId: "run-20",
      attemptCount: 3,
      bestWpmNet: 50,
      bestAccuracy: 95,
      lastAttemptAt: 30,
    });
    // The pass at 30 changed neither the completion nor the queue, which still names the first
    // run.
    expect(queued()).toEqual([{ drillId: drill.id, typingSessionId: "run-20", retryCount: 0 }]);
    expect(attempt(drill.id, 40, {}, { ...me, contextId: "school" })).toBe("not_found");
  });

  test("lets no pass that the service keeps refusing hold up the others", () => {
    const [refused, waiting] = [planDrill(), planDrill()];
    replace(plan([refused, waiting]));
    attempt(refused.id, 10);
    attempt(waiting.id, 20);
    // One refusal is enough to put the entry behind those with fewer retries, though it was queued
    // first.
    store.incrementOutboxRetry(refused.id);
    expect(queued().map(({ drillId }) => drillId)).toEqual([waiting.id, refused.id]);
  });

  test("keeps what the service can't know yet when the plan comes again", () => {
    const [passed, tried, linked, gone] = [planDrill(), planDrill(), planDrill(), planDrill()];
    const view = plan([passed, tried, linked, gone]);
    replace(view);
    attempt(passed.id, 20);
    attempt(tried.id, 30, { passed: false });
    attempt(linked.id, 40);
    // Stands for the service having acknowledged the pass. From here on no queue entry can restore
    // it.
    store.dropOutbox(linked.id);

    // Each field takes the better side: 46.5 beats the local 44 and two attempts beat one, while
    // the null accuracy leaves the local 95.
    const answered = { attemptCount: 2, bestWpmNet: 46.5, bestAccuracy: null };
    const again = plan([passed, { ...tried, ...answered }, { ...linked, completedAt: 99 }]);
    // Keeps the id of the first plan, so this replaces it instead of adding a second. `gone` is
    // missing from the answer and must disappear.
    replace({ ...view, drills: again.drills });
    const drills = current()?.drills ?? [];
    // `passed` gets its completion back from the queue. `linked` takes the service's time of 99
    // but keeps the local run, since the answer names none.
    expect(drills).toMatchObject([
      { completedAt: 20, typingSessionId: "run-20" },
      { attemptCount: 2, bestWpmNet: 46.5, bestAccuracy: 95, lastAttemptAt: 30 },
      { completedAt: 99, typingSessionId: "run-40" },
    ]);
    expect(drills).toHaveLength(3);
  });

  test("answers the newest plan, and still takes attempts at the older one", () => {
    const [older, newer] = [planDrill(), planDrill()];
    // The newer plan is stored first, so the answer must go by `createdAt` and not by the order of
    // arrival.
    replace(plan([newer], { createdAt: 2_000 }));
    replace(plan([older], { createdAt: 1_000 }));
    expect(current()?.drills[0]?.id).toBe(newer.id);
    expect(store.readDrillMark("user", "personal", older.id)).toEqual({
      passWpm: 30,
      passAccuracy: 90,
    });
    expect(attempt(older.id, 10)).toBe("ok");
  });

  test("changes nothing at all when it can't take a plan or a pass whole", () => {
    const first = plan([planDrill()]);
    replace(first);
    const before = current();
    // A new plan with the session of the first one is refused, and the first has to stay as it
    // was.
    expect(() =>
      replace(plan([planDrill()], { roadmapSessionId: first.roadmapSessionId })),
    ).toThrow();
    // Makes the last write of a passed attempt fail, when it has already been counted and the
    // drill completed. Both must be rolled back.
    database.raw.exec(`
      CREATE TRIGGER broken BEFORE INSERT ON roadmap_completion_outbox
      BEGIN SELECT RAISE(ABORT, 'disk full'); END`);
    expect(() => attempt(first.drills[0]?.id ?? "", 10)).toThrow("disk full");
    expect(current()).toEqual(before);
  });

  test("lists the runs that completed the plan and lie here", () => {
    const folder = temporaryFolder();
    const sessions = createSessionStore({ raw: database.raw, logsDir: folder });
    const run = typedRun({ ended_at: 5_000 });
    sessions.saveSession("user", run);
    const drills = [planDrill(), planDrill()];
    const view = plan(drills);
    replace(view);
    attempt(drills[0]?.id ?? "", 10, { typingSessionId: run.summary.session_id });
    // Completed by `run-10`, which was never saved as a session, so this drill has no run to list.
    attempt(drills[1]?.id ?? "", 10);
    expect(store.readDrillRuns("user", "personal", view.id)).toMatchObject([
      { drillId: drills[0]?.id, endedAt: 5_000, wpmNet: run.summary.wpm_net },
    ]);
    expect(store.readDrillRuns("other", "personal", view.id)).toEqual([]);
  });

  test("drops a queue from before it had owners, and keeps one from before profiles", () => {
    const columns = "drill_id TEXT PRIMARY KEY, typing_session_id TEXT NOT NULL, queued_at INTEGER";
    // Builds the table as it was with fewer columns. Creating the store again is what brings it up
    // to date.
    const rebuild = (owner: string, values: string) =>
      database.raw.exec(`
        DROP TABLE roadmap_completion_outbox;
        CREATE TABLE roadmap_completion_outbox
          (${columns}, retry_count INTEGER NOT NULL DEFAULT 0 ${owner});
        INSERT INTO roadmap_completion_outbox VALUES ('drill', 'run', 1, 0 ${values})`);
    // Without a user column nobody can be named as the owner, so the entry goes.
    rebuild("", "");
    store = createRoadmapStore(database);
    expect(queued()).toEqual([]);
    // Has a user but no context; the entry must turn up under `personal`, where `queued` looks.
    rebuild(", user_id TEXT NOT NULL DEFAULT ''", ", 'user'");
    store = createRoadmapStore(database);
    expect(queued()).toMatchObject([{ drillId: "drill" }]);
  });
});

test("a pass is queued whenever the app dies", async () => {
  const file = join(temporaryFolder(), "quillfield.db");
  const script = await bundleScript("pass-drills.ts");
  let told = "";
  // Milliseconds between the first report and the kill, varied so that the process dies at
  // different points. Every child opens the same file and goes on from what the last one left.
  for (const lifetime of [0, 7, 20, 45]) {
    const child = spawn(process.execPath, [script, file], { stdio: ["ignore", "pipe", "inherit"] });
    child.stdout.setEncoding("utf8").on("data", (text: string) => {
      told += text;
    });
    // Waits for the first output, so that each process has reported something before it is killed.
    await once(child.stdout, "data");
    await wait(lifetime);
    // SIGKILL can't be caught, so the process gets no chance to finish a write or close the
    // database.
    child.kill("SIGKILL");
    // `close` comes after the output has ended, so `told` then holds all that the child got out.
    await once(child, "close");
  }
  const { raw } = openDatabase(file);
  const list = (sql: string) => raw.prepare(sql).pluck().all() as string[];
  const passed = list("SELECT id FROM roadmap_drill WHERE completed_at IS NOT NULL ORDER BY id");
  const waiting = list("SELECT drill_id FROM roadmap_completion_outbox ORDER BY drill_id");
  // Holds both ways: no drill is passed without an entry, and no entry is there without its pass.
  expect(waiting).toEqual(passed);
  // Whatever a child had reported as passed must be in the file as well.
  expect(passed).toEqual(expect.arrayContaining(told.trim().split("\n")));
});
