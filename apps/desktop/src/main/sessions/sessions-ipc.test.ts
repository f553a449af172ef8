/*
 * Runs the registered IPC handlers through callMain, with a store in memory and a local test
 * service behind them. A test scripts the service by filling answers under a method and path, and
 * looks at routes or requests to see what was sent. The handlers share one mutable state object
 * that they consult on each call, so a test can sign the user out or switch profile after
 * registration. The cases cover saving and reading runs, AI reviews and custom texts.
 */
import { join } from "node:path";
import { setImmediate } from "node:timers/promises";
import { gunzipSync, gzipSync } from "node:zlib";
import { openDatabase } from "@quillfield/db";
import { IPC } from "@quillfield/validators/ipc";
import type { SessionSummary } from "@quillfield/validators/sessions";
import { typedRun } from "@quillfield/validators/testing";
import { v4 as uuidv4 } from "uuid";
import { beforeEach, describe, expect, test, vi } from "vitest";
import { callMain } from "../../../test/electron";
import { startService } from "../../../test/service";
import { temporaryFolder } from "../../../test/temporary-folder";
import type { ActiveContext } from "../core/identity";
import { registerCustomTextIpc } from "./custom-text-ipc";
import { createCustomTextStore } from "./custom-text-store";
import { registerReplayIpc } from "./replay-ipc";
import { registerSessionIpc } from "./session-ipc";
import { registerSessionReviewIpc } from "./session-review-ipc";
import { createSessionStore } from "./session-store";
import { registerStatsIpc } from "./stats-ipc";
import { createSyncSessionNow } from "./sync/sync-session-now";

const personal: ActiveContext = { userId: "user", organizationId: null, contextId: "personal" };
const school: ActiveContext = { userId: "user", organizationId: "org", contextId: "org" };

const MEGABYTE = 1024 * 1024;

async function setUp() {
  const service = await startService();
  const { raw } = openDatabase(":memory:");
  const store = createSessionStore({ raw, logsDir: join(temporaryFolder(), "logs") });
  // The active context may be a promise. The async getter below adopts it, so a test can hold back
  // the answer about who is signed in and settle it later.
  const state = {
    active: personal as ActiveContext | null | Promise<ActiveContext>,
    lastKnown: null as ActiveContext | null,
    isSameProfile: true,
  };
  const getActiveContext = async () => state.active;
  // The last known context is used only once the active one has come back as null. While the
  // active one is pending, this waits too.
  const resolveIdentity = async () => (await state.active) ?? state.lastKnown;
  const onSaved = vi.fn();
  const signedFetch = service.signedFetch;
  const identity = {
    getActiveContext,
    resolveIdentity,
    lastKnownContext: () => state.lastKnown,
    // The profile check reads the state when it is called, not when the watch begins, so a test
    // can switch profile in between.
    watch: () => ({ isSameUser: () => true, isSameProfile: () => state.isSameProfile }),
  };
  registerSessionIpc({ store, identity, signedFetch, onSaved });
  registerReplayIpc({ store, resolveIdentity });
  registerStatsIpc({ store, resolveIdentity });
  const syncSessionNow = createSyncSessionNow({
    store,
    signedFetch,
    getActiveContext,
    // Nothing switches profile during a push in these tests, so the work simply runs.
    withFixedProfile: (work) => work(),
  });
  registerSessionReviewIpc({ signedFetch, getActiveContext, syncSessionNow });
  registerCustomTextIpc({ store: createCustomTextStore(raw), resolveIdentity });

  // Saving goes through the IPC call, so the run lands in whichever profile the state names at
  // that moment.
  const save = async (summary?: Partial<SessionSummary>) => {
    const run = typedRun(summary);
    expect(await callMain(IPC.sessionSave, run)).toBe(true);
    return run.summary.session_id;
  };
  return { ...service, store, state, onSaved, save };
}

// The void matters: vitest treats a function returned from beforeEach as a cleanup step, and the
// spy is itself a function.
beforeEach(() => void vi.spyOn(console, "error").mockReturnValue());

describe("the session calls", () => {
  test("file a run finished offline for the last known user, and none after a sign-out", async () => {
    const { state, store, save, onSaved } = await setUp();
    state.active = null;
    expect(await callMain(IPC.sessionSave, typedRun())).toBe(false);
    state.lastKnown = school;
    // A callback that throws after the run is filed must not turn the save into a failure. It is
    // called once in all, since the refused save above never reaches it.
    onSaved.mockImplementation(() => {
      throw new Error("no scheduler");
    });
    const id = await save();
    expect(store.ownsSessionInContext("user", "org", id)).toBe(true);
    expect(onSaved).toHaveBeenCalledTimes(1);
  });

  test("file a run before the service has said whose it is, and correct its profile later", async () => {
    const { state, store } = await setUp();
    state.lastKnown = school;
    // The open promise plays a service that hasn't answered yet. The save must come back true
    // without waiting for it, filed under the last known profile.
    const answer = Promise.withResolvers<ActiveContext>();
    state.active = answer.promise;
    const run = typedRun();
    expect(await callMain(IPC.sessionSave, run)).toBe(true);
    const isFiledIn = (organizationId: string | null) =>
      store.ownsSessionInContext("user", organizationId, run.summary.session_id);
    expect(isFiledIn("org")).toBe(true);
    answer.resolve(personal);
    // The correction happens after the save has already answered, so the test has to poll for it.
    await vi.waitFor(() => expect(isFiledIn(null)).toBe(true));
  });

  test("leave a run where it was typed when the profile is switched right after it", async () => {
    const { state, store, save } = await setUp();
    state.lastKnown = school;
    const answer = Promise.withResolvers<ActiveContext>();
    state.active = answer.promise;
    const id = await save();
    // The profile has changed since the run was typed, so the late answer describes the new
    // profile and says nothing about where this run belongs.
    state.isSameProfile = false;
    answer.resolve(personal);
    // This lets the callbacks of the settled promise run first. Without it the check could pass
    // before a wrong move had had time to happen.
    await setImmediate();
    expect(store.ownsSessionInContext("user", "org", id)).toBe(true);
  });

  test.each([IPC.sessionGet, IPC.sessionGetLog])(
    "%s refuses an id that the app didn't mint",
    async (channel) => {
      const { requests } = await setUp();
      // The first id is well formed but belongs to no filed run, and the second is a path that
      // climbs out of the folder. Neither may lead to a request.
      for (const sessionId of [uuidv4(), "../../auth-storage"]) {
        expect(await callMain(channel, { sessionId })).toBeNull();
      }
      expect(requests).toEqual([]);
    },
  );

  test("page through sessions and replays", async () => {
    const { save } = await setUp();
    for (let count = 0; count < 3; count++) await save();
    // The empty objects match any session, but the array length must agree, so this asks for
    // exactly two on the first page.
    const page = { nextCursor: expect.any(String), sessions: [{}, {}] };
    const first = (await callMain(IPC.sessionList, { limit: 2 })) as { nextCursor: string };
    expect(first).toMatchObject(page);
    const rest = await callMain(IPC.sessionList, { limit: 2, cursor: first.nextCursor });
    expect(rest).toMatchObject({ sessions: [{}], nextCursor: null });
    expect(await callMain(IPC.sessionList, { limit: 201 })).toBeNull();

    // Replays page by position, so after two items the cursor is "2", whereas sessions are paged
    // by the cursor that the first answer gave.
    expect(await callMain(IPC.replayList, { limit: 2 })).toMatchObject({ nextCursor: "2" });
    expect(await callMain(IPC.replayList, { limit: 2, offset: 2, cursor: "2" })).toMatchObject({
      items: [{ syncStatus: "local" }],
      nextCursor: null,
    });
  });

  test("answer for the active profile alone", async () => {
    const { state, store, save } = await setUp();
    const sessionId = await save();
    state.active = school;
    expect(await callMain(IPC.replayList, {})).toEqual({
      items: [],
      nextCursor: null,
      isPartial: true,
    });
    // The mark is kept per user and not per profile. It turns isPartial from true to false here
    // even though the school has no runs.
    store.markFetched("user");
    expect(await callMain(IPC.statsDaily, {})).toEqual({ days: [], isPartial: false });
    expect(await callMain(IPC.statsKeys)).toEqual({ keys: [] });
    expect(await callMain(IPC.sessionGetLog, { sessionId })).toBeNull();
    // A run's record is found by its owner alone, so it still opens under another profile, while
    // its log just above does not.
    expect(await callMain(IPC.sessionGet, { sessionId })).toMatchObject({ summary: {} });
    state.active = null;
    expect(await callMain(IPC.statsKeys)).toBeNull();
  });

  test("replace a damaged log by the service's copy, if that is sound, fetched once", async () => {
    const { answers, routes, store, save } = await setUp();
    const sessionId = await save();
    const read = () => callMain(IPC.sessionGetLog, { sessionId }) as Promise<Uint8Array | null>;
    expect(JSON.parse(gunzipSync((await read()) ?? "").toString())).not.toHaveLength(0);

    // Fifteen bytes hold the gzip header and only the start of the data, so unpacking fails.
    const half = gzipSync("[]".repeat(99)).subarray(0, 15);
    // Zeros pack down to very little, so the size of the download gives no hint of the 130 MB
    // inside.
    const bomb = gzipSync(new Uint8Array(130 * MEGABYTE), { level: 1 });
    store.cacheRemoteLog("user", null, sessionId, half);
    expect(await read()).toBeNull();
    answers[`GET /api/sessions/${sessionId}/log`] = { bytes: half };
    expect(await read()).toBeNull();
    answers[`GET /api/sessions/${sessionId}/log`] = { bytes: bomb };
    expect(await read()).toBeNull();
    answers[`GET /api/sessions/${sessionId}/log`] = { bytes: new Uint8Array(9 * MEGABYTE) };
    expect(await read()).toBeNull();
    answers[`GET /api/sessions/${sessionId}/log`] = { bytes: gzipSync("[]") };
    expect(gunzipSync((await read()) ?? "").toString()).toBe("[]");
    await read();
    // The first read finds a good log and asks for nothing. The next four fail and each ask once,
    // the sixth fetches the sound copy, and the seventh finds it on disk: five requests for seven
    // reads.
    expect(routes()).toHaveLength(5);
  });
});

describe("the review calls", () => {
  const ready = { status: "pending", review: null, generatedAt: null };

  // Each row pairs the service's answer with the result the caller gets. A 409 with an unreadable
  // body falls back to "too_many_attempts", and a retry time that isn't a number is left out while
  // the refusal stays.
  test.each([
    [{ json: ready }, { ok: true, ...ready }],
    [{ json: { review: null } }, { ok: false, code: "network" }],
    [{ status: 404 }, { ok: false, code: "not_found" }],
    [
      { status: 409, json: { error: { code: "not_reviewable" } } },
      { ok: false, code: "not_reviewable" },
    ],
    [
      { status: 409, bytes: Buffer.from("no") },
      { ok: false, code: "too_many_attempts" },
    ],
    [
      { status: 429, json: { error: { retryAfterMs: 60_000 } } },
      { ok: false, code: "rate_limited", retryAfterMs: 60_000 },
    ],
    [
      { status: 429, json: { error: { retryAfterMs: "soon" } } },
      { ok: false, code: "rate_limited" },
    ],
    [{ status: 500 }, { ok: false, code: "network" }],
  ])("turn %j into %j", async (answer, result) => {
    const { answers } = await setUp();
    // The run is never saved here: reading a review needs an active context but no local copy.
    const sessionId = typedRun().summary.session_id;
    answers[`GET /api/sessions/${sessionId}/ai-review`] = answer;
    expect(await callMain(IPC.sessionAiReview, { sessionId })).toEqual(result);
  });

  test("push the run before they ask for its review", async () => {
    const { answers, routes, state, save } = await setUp();
    const sessionId = await save();
    const ask = () => callMain(IPC.sessionRequestAiReview, { sessionId });
    // The run belongs to the personal profile, so under the school it counts as not there, and the
    // refusal comes before any request.
    state.active = school;
    expect(await ask()).toEqual({ ok: false, code: "session_missing" });
    expect(routes()).toEqual([]);
    state.active = personal;
    // The service has no answer set for the sync route yet, so the push fails and the review isn't
    // asked for.
    expect(await ask()).toEqual({ ok: false, code: "sync_failed" });
    answers["POST /api/sessions/sync"] = {};
    answers[`POST /api/sessions/${sessionId}/ai-review`] = { json: ready };
    expect(await ask()).toEqual({ ok: true, ...ready });
    state.active = null;
    expect(await ask()).toEqual({ ok: false, code: "signed_out" });
    // Input without a session id fails the schema, and the handler answers with its configured
    // refusal even though nobody is signed in.
    expect(await callMain(IPC.sessionRequestAiReview, {})).toEqual({
      ok: false,
      code: "bad_input",
    });
  });
});

describe("the custom-text calls", () => {
  test("work offline for the last known user, and for nobody after a sign-out", async () => {
    const { state } = await setUp();
    state.active = null;
    // With no user at all, remembering gives null but listing gives an empty array. The refused
    // text isn't kept either, as the later list holds only the saved one.
    expect(await callMain(IPC.customTextRemember, { text: "a text" })).toBeNull();
    expect(await callMain(IPC.customTextList)).toEqual([]);
    state.lastKnown = personal;
    const saved = await callMain(IPC.customTextRemember, { text: "a text" });
    expect(await callMain(IPC.customTextList)).toEqual([saved]);
    const { id } = saved as { id: string };
    expect(await callMain(IPC.customTextDelete, { id })).toBe(true);
    // Deleting the same text twice tells the caller that nothing was there the second time.
    expect(await callMain(IPC.customTextDelete, { id })).toBe(false);
  });
});
