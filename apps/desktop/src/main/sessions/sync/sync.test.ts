/*
 * Checks the push worker and the backfill from two sides. The first three groups run whole
 * machines against a real test service, and compare what both sides hold after syncs in parallel,
 * kills, sign-outs and profile switches. The last group runs one worker against a stub whose
 * answers each test writes into `answers`, to follow batch sizes, retries and log uploads. In the
 * test process a sync is one call of `runOnce`, so each test decides the order of filing, syncing
 * and pulling.
 */
import { spawn } from "node:child_process";
import { once } from "node:events";
import { join } from "node:path";
import { setTimeout as wait } from "node:timers/promises";
import { openDatabase } from "@quillfield/db";
import { buildSessionAnalysis, KeystrokeLogSchema } from "@quillfield/engine";
import { signIn, startTestService } from "@quillfield/service/testing";
import { PREFERENCE_DEFAULTS, PreferencesResult } from "@quillfield/validators/preferences";
import { MAX_SYNC_BYTES } from "@quillfield/validators/sessions";
import { typedRun } from "@quillfield/validators/testing";
import { beforeEach, describe, expect, onTestFinished, test, vi } from "vitest";
import { bundleScript } from "../../../../test/bundle-script";
import { expectConsistent } from "../../../../test/expect-consistent";
import { createMachine } from "../../../../test/machine";
import { startService } from "../../../../test/service";
import { temporaryFolder } from "../../../../test/temporary-folder";
import { fetchRecord } from "../../core/api-client";
import type { SignedFetch } from "../../core/signed-fetch";
import { createSessionStore } from "../session-store";
import { createSyncWorker } from "./sync-worker";

// Damaged runs and failed uploads are provoked below, and the code under test logs them.
beforeEach(() => {
  vi.spyOn(console, "warn").mockReturnValue();
  vi.spyOn(console, "error").mockReturnValue();
});

const PREFERENCES = "/api/me/preferences";

/** The real service, with machines that sign in to it. */
async function startRealService() {
  const service = await startTestService();
  onTestFinished(() => service.close());

  // Gives each run as its id and its organisation in one string, "null" for a personal run, so
  // that a run filed under the wrong profile shows up in a plain comparison. It sees one page of
  // at most 100 runs, those of whoever the cookie belongs to.
  async function list(signedFetch: SignedFetch) {
    const answer = await (await signedFetch("/api/sessions?limit=100")).json();
    return (answer.sessions as { session_id: string; organization_id: string | null }[]).map(
      ({ session_id, organization_id }) => `${session_id} ${organization_id}`,
    );
  }
  return {
    url: service.url,
    signIn: (name: string) => signIn(service, name),
    // Each machine gets a folder of its own, so two with the same cookie share nothing but the
    // service.
    createMachine: (cookie: string) =>
      createMachine({ url: service.url, cookie, folder: temporaryFolder() }),
    list,
  };
}

describe("two machines with one account", () => {
  test("end up with every run and its log exactly once", async () => {
    const { signIn, createMachine, list } = await startRealService();
    const desk = createMachine(await signIn("ada"));
    const laptop = createMachine(await signIn("ada"));
    const ids: string[] = [];
    // Five runs on each machine, ten in all.
    for (let count = 0; count < 5; count++) ids.push(await desk.file(), await laptop.file());

    await Promise.all([desk.worker.runOnce(), laptop.worker.runOnce()]);
    // One of the desk's five runs is left for this second sync, and one log, so the first sync
    // must have stopped at four of each.
    expect(await desk.worker.runOnce()).toMatchObject({ pushed: 1, logsUploaded: 1 });
    await laptop.worker.runOnce();
    // The desk finds its own five runs on the list too. They are neither pulled again nor counted
    // as refiled, since their profile hasn't changed.
    expect(await desk.backfill()).toEqual({ backfilled: 5, refiled: 0, pages: 5 });
    await laptop.backfill();
    expect(await desk.backfill()).toMatchObject({ backfilled: 0 });

    expect((await list(desk.signedFetch)).sort()).toEqual(ids.map((id) => `${id} null`).sort());
    const userId = (await desk.identity.getCurrentUserId()) ?? "";
    for (const { store } of [desk, laptop]) {
      const runs = store.listSessions(userId, { limit: 100 });
      expect(runs.map((run) => run.session_id).sort()).toEqual([...ids].sort());
      expect(store.listDailyStats(userId, "personal")).toMatchObject([{ sessionCount: 10 }]);
      // Pulled runs must not wait in the outbox, or each machine would push the other's runs back.
      expect(store.listUnsynced(userId, null)).toEqual([]);
    }
  });

  /** What the other machine has of a run after one sync. */
  async function carryOver(run: ReturnType<typeof typedRun>) {
    const { signIn, createMachine } = await startRealService();
    const desk = createMachine(await signIn("ada"));
    const laptop = createMachine(await signIn("ada"));
    const id = await desk.file(run);
    expect(await desk.worker.runOnce()).toMatchObject({ pushed: 1 });
    expect(await laptop.backfill()).toMatchObject({ backfilled: 1 });
    const userId = (await desk.identity.getCurrentUserId()) ?? "";
    const pulled = laptop.store.getSession(userId, id);
    expect(pulled?.summary).toEqual(desk.store.getSession(userId, id)?.summary);
    // The series is left out on both sides, because `toSyncItem` may thin it out. The callers
    // judge it, and the text, by what they expect to survive.
    expect({ ...pulled?.analysis, series: [] }).toEqual({ ...run.analysis, series: [] });
    return { series: pulled?.analysis.series ?? [], text: pulled?.sourceText ?? "" };
  }

  const HOUR_MS = 60 * 60 * 1000;

  /** A run whose last key came so much later. */
  function leftOpen(hours: number) {
    const run = typedRun();
    const log = KeystrokeLogSchema.parse(run.log);
    // Only the last two records move, which leaves an idle gap of that length before them. The
    // analysis is then built anew from the changed log.
    for (const record of log.slice(-2)) record.timestampMs += hours * HOUR_MS;
    return { ...run, log, analysis: buildSessionAnalysis(log) };
  }

  test("share a run that fits a request as it is", async () => {
    const run = leftOpen(1);
    expect(await carryOver(run)).toEqual({ series: run.analysis.series, text: run.sourceText });
  });

  test("share a run that was left open for a weekend, with every second of its typing", async () => {
    const run = leftOpen(64);
    const { series, text } = await carryOver(run);
    // Idle seconds all look alike, so thinning may drop the middle of such a stretch. What must
    // arrive is each second with typing and the last sample, which has no successor and is
    // therefore kept.
    const typing = run.analysis.series.filter(({ rawWpm }) => rawWpm > 0);
    expect(series).toEqual(expect.arrayContaining([...typing, run.analysis.series.at(-1)]));
    expect(text).toBe(run.sourceText);
  });

  test("share a run with a key that was stuck for a weekend", async () => {
    const run = leftOpen(64);
    // The speed alternates between 360 and 372, so no sample equals its neighbours and there is no
    // level stretch to drop. Only the step in `thinOut` can shorten this series: 64 hours are
    // about 230,400 seconds, and divided by 20,000 and rounded up that gives every twelfth sample.
    for (const sample of run.analysis.series) sample.rawWpm = 360 + (sample.tSeconds % 2) * 12;
    const { series } = await carryOver(run);
    // Taking every twelfth sample can lose the very last one, but the series must still reach into
    // the final hour. Cutting it off after 20,000 samples would end it after less than six hours.
    expect(series.at(-1)?.tSeconds).toBeGreaterThan((63 * HOUR_MS) / 1000);
  });

  test("share a run on the first page of a whole shelf of books", async () => {
    const run = typedRun();
    // Pads the text to six million characters. A shortened run keeps the first million, so only
    // the part that was there before the padding is compared.
    const { text } = await carryOver({ ...run, sourceText: run.sourceText.padEnd(6e6, " more") });
    expect(text.slice(0, run.sourceText.length)).toBe(run.sourceText);
  });
});

describe("a machine that is killed again and again", () => {
  test("has every run whole or absent, and on the service once", async () => {
    const { url, signIn, createMachine: createFresh, list } = await startRealService();
    const cookie = await signIn("ada");
    const folder = temporaryFolder();
    const script = await bundleScript("file-and-sync.ts");
    let told = "";
    // Milliseconds from the child's first output to its end, varied so that the kill hits
    // different moments of filing and syncing. All children work in the same folder, each on what
    // the one before left behind.
    for (const lifetime of [0, 10, 35, 60, 90, 140]) {
      const child = spawn(process.execPath, [script, folder, url, cookie], {
        stdio: ["ignore", "pipe", "inherit"],
      });
      child.stdout.setEncoding("utf8").on("data", (text: string) => {
        told += text;
      });
      // Waiting for output makes sure that the child got as far as reporting something. The
      // listener above is attached first and collects this chunk as well.
      await once(child.stdout, "data");
      await wait(lifetime);
      // SIGKILL can't be caught, so the child has no chance to tidy up. Waiting for "close" rather
      // than "exit" also lets the rest of its output arrive in `told`.
      child.kill("SIGKILL");
      await once(child, "close");
    }

    const machine = createMachine({ url, cookie, folder });
    const filed = expectConsistent(machine.raw, join(folder, "logs"));
    const { userId } = (await machine.identity.getActiveContext()) ?? { userId: "" };
    // One sync pushes a limited batch, so it is repeated until the outbox is empty.
    while (machine.store.listUnsynced(userId, null).length > 0) await machine.worker.runOnce();
    const here = machine.store.listSessions(userId, { limit: 999 }).map((run) => run.session_id);
    expect(here).toHaveLength(filed);
    // A run may be filed without having been reported before the kill, so there can be more runs
    // here than `told` names, but none that was reported may be absent.
    expect(here).toEqual(expect.arrayContaining(told.trim().split("\n")));
    expect((await list(machine.signedFetch)).sort()).toEqual(here.map((id) => `${id} null`).sort());
    expect(await createFresh(cookie).backfill()).toMatchObject({ backfilled: filed });
  });
});

describe("a user who leaves in the middle of a sync", () => {
  test("has no run pushed or pulled under the next user", async () => {
    const { signIn, createMachine, list } = await startRealService();
    const machine = createMachine(await signIn("ada"));
    const bob = await signIn("bob");
    const ids = [await machine.file(), await machine.file()];
    const ada = (await machine.identity.getCurrentUserId()) ?? "";

    // Lets the user leave as soon as an answer to a matching path is in. The hook disarms itself
    // first, so that it strikes once, and then swaps the cookie: whatever the machine sends from
    // there on would count as Bob's.
    const leaveAt = (wanted: string) => {
      machine.hooks.onAnswer = async (path) => {
        if (!path.startsWith(wanted)) return;
        machine.hooks.onAnswer = async () => {};
        machine.signOut();
        machine.session.cookie = bob;
      };
    };
    // The prefix fits the preferences path too, but `/api/me` is what a sync asks first. The
    // answer is Ada's while the watch already reports a change, so the sync ends before it touches
    // a run.
    leaveAt("/api/me");
    expect(await machine.worker.runOnce()).toMatchObject({ accountResolved: false, pushed: 0 });
    expect(await list(machine.signedFetch)).toEqual([]);

    machine.session.cookie = await signIn("ada");
    // The preferences are read after the runs are pushed and before the logs are uploaded. Hence
    // both runs go out, no log does, and neither run is charged with a retry for it.
    leaveAt(PREFERENCES);
    expect(await machine.worker.runOnce()).toMatchObject({ pushed: 2, logsUploaded: 0 });
    expect(machine.store.listUnsyncedLogs(ada, null, 9).map((row) => row.retryCount)).toEqual([
      0, 0,
    ]);

    const empty = createMachine(await signIn("ada"));
    // The run's detail has arrived when the user leaves. The backfill checks the user after
    // reading the body and throws, so the run isn't filed.
    empty.hooks.onAnswer = async (path) => {
      if (!path.startsWith(`/api/sessions/${ids[0]}`)) return;
      empty.signOut();
      empty.session.cookie = bob;
    };
    await expect(empty.backfill()).rejects.toThrow("signed out");
    expect(empty.store.hasSession(ada, ids[0] ?? "")).toBe(false);
  });

  test("switches profiles without taking runs along", async () => {
    const { signIn, createMachine, list } = await startRealService();
    const machine = createMachine(await signIn("ada"));
    // This sync has nothing to push, but it uses up the one-time `backfillLegacyContext` while the
    // personal profile is active. Otherwise the first sync in the club would move the unsent
    // personal runs there.
    await machine.worker.runOnce();
    const id = await machine.file();
    const club = "inkwell-typing-club";
    // Switches after the worker has learnt the profile and before it pushes. That sync must give
    // up, and `id` waits until the personal profile is active again.
    machine.hooks.onAnswer = async (path) => {
      if (path !== "/api/me") return;
      machine.hooks.onAnswer = async () => {};
      await machine.switchProfile(club);
    };
    await machine.worker.runOnce();
    const inClub = await machine.file();
    await machine.worker.runOnce();
    await machine.switchProfile(null);
    const late = await machine.file();
    let switched: Promise<unknown> = Promise.resolve();
    // Starts the switch while the runs are being sent. `withFixedProfile` has to hold it back
    // until the answer is in, or the service would file them under the club.
    machine.hooks.onSend = async (path) => {
      if (path !== "/api/sessions/sync") return;
      switched = machine.switchProfile(club);
      // Long enough for the switch to overtake the runs, if nothing held it back.
      await wait(200);
    };
    await machine.worker.runOnce();
    await switched;
    expect(await machine.identity.getActiveContext()).toMatchObject({ organizationId: club });

    // The next one is on its way already when the sync asks for the profile, and comes before it.
    machine.hooks.onSend = async () => {};
    await machine.file();
    const asked = Promise.withResolvers<void>();
    // Occupies the profile so that the switch on the next line has to queue. The sync's first
    // answer releases it, which puts the switch ahead of the worker's own `withFixedProfile`. The
    // worker therefore has to check the profile again inside that call, and pushes nothing.
    void machine.identity.withFixedProfile(() => asked.promise);
    switched = machine.switchProfile(null);
    machine.hooks.onAnswer = async () => asked.resolve();
    expect(await machine.worker.runOnce()).toMatchObject({ pushed: 0 });
    await switched;
    // The run filed last, in the club, is missing here on purpose: it was never pushed.
    expect((await list(machine.signedFetch)).sort()).toEqual(
      [`${id} null`, `${inClub} ${club}`, `${late} null`].sort(),
    );
  });
});

/** A worker against a service that answers what the test says. */
async function setUpWorker(batchSize?: number) {
  // Only `/api/me` has an answer from the start. Until a test adds one for the preferences, the
  // worker reads none and uploads no logs.
  const service = await startService({
    "GET /api/me": {
      json: {
        user: { id: "user", email: "a@example.com", name: "Ada", emailVerified: true },
        activeOrganizationId: null,
        organizations: [],
      },
    },
  });
  const { raw } = openDatabase(":memory:");
  const store = createSessionStore({ raw, logsDir: join(temporaryFolder(), "logs") });
  // The user never changes here, so a failed push is always charged to the runs in it.
  const watchIdentity = () => ({ isSameUser: () => true, isSameProfile: () => true });
  const onSynced = vi.fn();
  const worker = createSyncWorker({
    store,
    onSynced,
    signedFetch: service.signedFetch,
    watchIdentity,
    withFixedProfile: (work) => work(),
    readPreferences: () => fetchRecord(service.signedFetch, PREFERENCES, PreferencesResult),
    ...(batchSize && { batchSize }),
  });
  const file = (text?: string) => {
    const run = typedRun({}, { text });
    store.saveSession("user", run);
    return run.summary.session_id;
  };
  return { ...service, raw, store, worker, onSynced, file };
}

const SYNC = "POST /api/sessions/sync";

describe("createSyncWorker", () => {
  test("delivers every run but the one that the service refuses", async () => {
    // Thirteen runs with room for eight in a request. A refusal halves the size, from 8 to 4, 2
    // and 1, and charges a retry to each run sent, which moves the refused run and its companions
    // behind the others. A success doubles the size again, up to 8.
    const { answers, requests, store, worker, onSynced, file } = await setUpWorker(8);
    const others = Array.from({ length: 6 }, () => file());
    const refused = file();
    for (let count = 0; count < 6; count++) others.push(file());
    answers[SYNC] = (_request, response) => {
      const { sessions } = JSON.parse(requests.at(-1)?.body ?? "");
      const ids = sessions.map(
        ({ summary }: { summary: { session_id: string } }) => summary.session_id,
      );
      if (ids.includes(refused)) return response.writeHead(400).end();
      response.end(JSON.stringify({ accepted: ids, duplicates: [] }));
    };
    // Twelve syncs leave room for the refusals on the way: the good runs would fit into two
    // requests.
    for (let run = 0; run < 12; run++) await worker.runOnce();
    expect(store.listUnsynced("user", null)).toMatchObject([{ sessionId: refused }]);
    expect(others).toHaveLength(12);
    // Told of each delivery, and of no attempt in vain.
    const deliveries = onSynced.mock.calls.length;
    expect(deliveries).toBeGreaterThan(0);
    await worker.runOnce();
    expect(onSynced).toHaveBeenCalledTimes(deliveries);
    // A new run has no retries and so comes before the refused one, which has collected several.
    // With the request size down to one after the last refusal, it travels alone.
    const later = file();
    await worker.runOnce();
    await worker.runOnce();
    expect(store.listUnsynced("user", null)).not.toContainEqual(
      expect.objectContaining({ sessionId: later }),
    );
  });

  test.each<[string, { status?: number; json?: unknown; bytes?: Uint8Array }]>([
    ["a failure", { status: 500 }],
    ["no JSON", { bytes: Buffer.from("<html>") }],
    ["another shape", { json: { accepted: "all" } }],
  ])("sends the runs again after %s", async (_name, answer) => {
    const { answers, store, worker, file } = await setUpWorker();
    const ids = [file(), file()];
    answers[SYNC] = answer;
    // Both runs fail together, which halves the request size from two runs to one.
    expect(await worker.runOnce()).toMatchObject({ failures: 2, pushed: 0 });
    // The answer names both runs and a stranger each time, but only the one that was sent may be
    // marked. The newer run goes first, so `ids[0]` is left after the next sync.
    answers[SYNC] = { json: { accepted: [ids[0], "never sent"], duplicates: [ids[1]] } };
    // One at a time after the failure, whatever the answer names.
    await worker.runOnce();
    expect(store.listUnsynced("user", null)).toMatchObject([{ sessionId: ids[0] }]);
    await worker.runOnce();
    expect(store.listUnsynced("user", null)).toEqual([]);
    const later = [file(), file()];
    answers[SYNC] = { json: { accepted: later, duplicates: [] } };
    // Two successes have raised the size from 1 to 2 and then 4, so both runs fit into one request
    // again.
    expect(await worker.runOnce()).toMatchObject({ pushed: 2 });
  });

  test("sends no more at once than the service takes", async () => {
    const { answers, requests, raw, worker, file } = await setUpWorker();
    const ids = [file(), file(), file()];
    // Gives each run a text of three million characters. Two of them fit into `MAX_SYNC_BYTES` and
    // a third doesn't, so `takeBatch` stops before the oldest run.
    raw.exec("UPDATE session_analysis SET source_text = printf('%.*c', 3000000, 'x')");
    answers[SYNC] = { json: { accepted: ids.slice(1), duplicates: [] } };
    expect(await worker.runOnce()).toMatchObject({ pushed: 2 });
    const { body = "" } = requests.find(({ route }) => route === SYNC) ?? {};
    expect(body.length).toBeLessThan(MAX_SYNC_BYTES);
    expect(JSON.parse(body).sessions).toHaveLength(2);
  });

  test("passes over a damaged run, and sends nothing when there is no other", async () => {
    const { answers, routes, raw, store, worker, file } = await setUpWorker(1);
    file();
    // Cuts off the stored JSON, so that reading the run back throws. `readSession` turns that into
    // null, and the worker counts the run as skipped without a retry.
    raw.exec(`UPDATE session_analysis SET analysis = '{"keys":'`);
    expect(await worker.runOnce()).toMatchObject({ skipped: 1, failures: 0 });
    expect(routes()).not.toContain(SYNC);

    // The batch size of one counts runs that could be read, so the damaged run doesn't take the
    // place of this one. It stays in the outbox itself.
    const id = file();
    answers[SYNC] = { json: { accepted: [id], duplicates: [] } };
    expect(await worker.runOnce()).toMatchObject({ pushed: 1 });
    expect(store.listUnsynced("user", null)).toHaveLength(1);
  });

  test("uploads whole logs alone, and gives up on one that is refused for good", async () => {
    const { answers, store, worker, file, routes } = await setUpWorker();
    const [good, damaged, large, strange] = [file(), file(), file(), file()];
    // `failing` gets no answer for its log. `lost` gets a 200 with a web page, which must not pass
    // for an upload.
    const [failing, lost] = [file(), file()];
    const ids = [good, damaged, large, strange, failing, lost];
    answers[SYNC] = { json: { accepted: ids, duplicates: [] } };
    answers[`POST /api/sessions/${good}/log`] = { status: 200 };
    answers[`POST /api/sessions/${large}/log`] = { status: 413 };
    answers[`POST /api/sessions/${strange}/log`] = { status: 422 };
    answers[`POST /api/sessions/${lost}/log`] = (_request, response) =>
      response.writeHead(200, { "content-type": "text/html" }).end("<p>Sign in to the network");
    // Replaces the stored log with four bytes that are no whole gzip file, so the worker turns it
    // down before sending anything.
    store.cacheRemoteLog("user", null, damaged, Buffer.from([0x1f, 0x8b, 8, 0]));

    // The runs go out, but without preferences no log is offered yet.
    expect(await worker.runOnce()).toMatchObject({ pushed: 6, logsUploaded: 0 });
    answers[`GET ${PREFERENCES}`] = { json: PREFERENCE_DEFAULTS };
    expect(await worker.runOnce()).toMatchObject({ logsUploaded: 1 });
    expect(routes()).not.toContain(`POST /api/sessions/${damaged}/log`);
    const left = store.listUnsyncedLogs("user", null, 9);
    // `large` and `strange` are off the list although they weren't uploaded: 413 and 422 mark a
    // log as done without counting it. The other three keep their place, with one retry each.
    expect(left.map(({ sessionId }) => sessionId).sort()).toEqual([damaged, failing, lost].sort());
    expect(left.map(({ retryCount }) => retryCount)).toEqual([1, 1, 1]);
  });

  // These answers may change with time, unlike 413 and 422, so the log must stay on the list for
  // the next sync.
  test.each([429, 500, 503])("uploads a log again that was answered with %i", async (status) => {
    const { answers, worker, file } = await setUpWorker();
    const id = file();
    const upload = `POST /api/sessions/${id}/log`;
    answers[`GET ${PREFERENCES}`] = { json: PREFERENCE_DEFAULTS };
    answers[SYNC] = { json: { accepted: [id], duplicates: [] } };
    answers[upload] = { status };
    expect(await worker.runOnce()).toMatchObject({ pushed: 1, logsUploaded: 0 });
    answers[upload] = { status: 200 };
    expect(await worker.runOnce()).toMatchObject({ logsUploaded: 1 });
  });

  test("blames no run while the service is down", async () => {
    const { store, server, worker, file } = await setUpWorker();
    file();
    // Open connections are dropped first, since "close" is emitted only once none is left.
    server.closeAllConnections();
    server.close();
    await once(server, "close");
    // The sync already fails at `/api/me`, before a batch is taken, so the run's retry count stays
    // at zero and it keeps its place in the order.
    expect(await worker.runOnce()).toMatchObject({ accountResolved: false, failures: 0 });
    expect(store.listUnsynced("user", null)).toMatchObject([{ retryCount: 0 }]);
  });
});
