/*
 * Puts the roadmap's IPC handlers through whole journeys and single answers, calling them by
 * channel as the app's window would. One suite runs against a real test service, the other against
 * a service whose answers are set route by route and can be changed in the middle of a test. Both
 * go through `setUp`, which mounts the handlers over a new machine and hands back its store, its
 * queue, a flush and a switch that cuts the line. A journey keeps to an order: assess, build, read
 * the plan, file a typed run, complete the drill with that run's id, then send the queue.
 */
import { signIn, startTestService } from "@quillfield/service/testing";
import { IPC } from "@quillfield/validators/ipc";
import {
  type AssessmentView,
  RoadmapCompleteDrillInput,
  type RoadmapDrillView,
  type RoadmapPlanResult,
  type RoadmapStartResult,
} from "@quillfield/validators/roadmap";
import { planDrill, plan as planView, typedRun } from "@quillfield/validators/testing";
import { v7 as uuidv7 } from "uuid";
import { beforeEach, describe, expect, onTestFinished, test, vi } from "vitest";
import { callMain } from "../../../test/electron";
import { createMachine } from "../../../test/machine";
import { type Answer, startService } from "../../../test/service";
import { temporaryFolder } from "../../../test/temporary-folder";
import { createRunCredits } from "../core/run-credits";
import { createPushRunWithLog, createSyncSessionNow } from "../sessions/sync/sync-session-now";
import { fileAttempt } from "./plan-calls";
import { createRoadmapFlush } from "./roadmap-flush";
import { mountRoadmapIpc } from "./roadmap-ipc";
import { createRoadmapStore } from "./roadmap-store";

/**
 * Has to pass the input check of `roadmapStart`: were it refused, the cases below would all get
 * `bad_input` and never reach the service's answer.
 */
const ANSWERS = {
  profile: { typesMost: "emails", goal: "speed", minutesPerDay: 5, selfRated: "okay" },
  language: "en",
  keyboardLayout: "qwerty",
} as const;

// Keeps the output quiet, since many cases make calls fail on purpose.
beforeEach(() => {
  vi.spyOn(console, "warn").mockReturnValue();
  vi.spyOn(console, "error").mockReturnValue();
});

/** A machine that is signed in to the service at `url`, whose line can be cut. */
async function setUp(url: string, cookie: string) {
  const machine = createMachine({ url, cookie, folder: temporaryFolder() });
  const { identity, hooks, signedFetch, store: sessionStore } = machine;
  const { getActiveContext, resolveIdentity, watch: watchIdentity, withFixedProfile } = identity;
  const store = createRoadmapStore(machine);
  const shared = { signedFetch, getActiveContext, watchIdentity, withFixedProfile };
  // In `runs`, `store` is the session store; the plain `store` of this function is the roadmap's.
  const runs = { ...shared, store: sessionStore };
  const coach = { start: vi.fn(), stop: vi.fn() };
  mountRoadmapIpc({
    ...shared,
    lastKnownContext: identity.lastKnownContext,
    resolveIdentity,
    pushRunWithLog: createPushRunWithLog({ ...runs, syncSessionNow: createSyncSessionNow(runs) }),
    roadmapStore: () => store,
    coach,
  });
  const flush = createRoadmapFlush({ identity, store: () => store, signedFetch });

  /** Every request fails whose path starts so. */
  const cut = (start: string) => {
    // Throws what Node's `fetch` throws when it gets no connection. Each call replaces the hook,
    // so one prefix is cut at a time: `cut("/")` stops every path, and `restore` cuts "nothing",
    // with which no path starts.
    hooks.onSend = async (path) => {
      if (path.startsWith(start)) throw new TypeError("fetch failed");
    };
  };
  // Asked for before a test cuts the line or sets a hook, so that `queued` can name the owner
  // later without a request.
  const userId = (await identity.getCurrentUserId()) ?? "";
  const queued = () => store.listOutbox(99, userId, "personal");
  return { ...machine, store, coach, flush, cut, restore: () => cut("nothing"), queued, userId };
}

async function setUpReal() {
  const service = await startTestService({ coachWordMs: 0 });
  // Registered before the sign-in, so the service is closed even when that or the test itself
  // fails.
  onTestFinished(() => service.close());
  return setUp(service.url, await signIn(service, "ada"));
}

const plan = () => callMain(IPC.roadmapPlan) as Promise<RoadmapPlanResult>;
const submit = (attemptId: string, sessionId: string) =>
  callMain(IPC.roadmapSubmit, { attemptId, sessionId });
/**
 * The default metrics clear the mark that `planDrill` gives a drill, 30 words a minute at an
 * accuracy of 90. A test passes `metrics` to change a single one of them.
 */
const complete = (drillId: string, typingSessionId: string, metrics: object = {}) =>
  callMain(IPC.roadmapCompleteDrill, {
    drillId,
    typingSessionId,
    metrics: { wpmNet: 60, accuracy: 99, ...metrics },
  });

describe("the roadmap with the real service", () => {
  type Machine = Awaited<ReturnType<typeof setUpReal>>;

  // Types passage after passage until the service asks for no more, then has the plan built. The
  // plan has drills to practise only after this.
  async function assess({ file }: Machine): Promise<void> {
    const started = (await callMain(IPC.roadmapStart, ANSWERS)) as RoadmapStartResult;
    if (!started.ok) throw new Error(started.code);
    const { run } = started;
    let next: { id: string; passage: string } | null = { id: run.attemptId, passage: run.passage };
    while (next) {
      // Makes the same mistake in every passage, so that the plan has a weak key to find: the
      // first drill's title is expected to name “b”.
      const typed = typedRun({ mode: "assessment" }, { text: next.passage, misses: { b: "v" } });
      const answer = await submit(next.id, await file(typed));
      expect(answer).toMatchObject({ ok: true, analysisStatus: "pending" });
      // Submitting only starts the analysis, so this polls until it is ready. The callback returns
      // the view itself instead of `true`, which makes it the result of the wait.
      const view = await vi.waitUntil(async () => {
        const now = (await callMain(IPC.roadmapAssessment)) as AssessmentView | null;
        return now?.latestAnalysis?.status === "ready" && now;
      });
      // Null once no passage is left, which ends the loop.
      next = view.pendingAttempt;
    }
    expect(await callMain(IPC.roadmapBuild, { sessionId: run.sessionId })).toMatchObject({
      ok: true,
      roadmapId: expect.any(String),
    });
  }

  /** Types a drill to its mark and files the run. */
  const practise = ({ file }: Machine, { passage }: RoadmapDrillView) =>
    file(typedRun({ mode: "drill" }, { text: passage ?? "", missEvery: 0 }));

  test("leads from the questions to a passed drill that every machine sees", async () => {
    const machine = await setUpReal();
    // The service was reached and has no plan, hence `everFetched` is true beside a null roadmap.
    expect(await plan()).toEqual({ roadmap: null, everFetched: true });
    await assess(machine);
    const { roadmap } = await plan();
    const [drill, next] = roadmap?.drills ?? [];
    if (!drill || !next) throw new Error("no drills");
    expect(drill.title).toContain("“b”");

    // One word a minute misses the mark, yet the attempt counts: it is the first of the two in
    // `attemptCount` below.
    expect(await complete(drill.id, uuidv7(), { wpmNet: 1 })).toMatchObject({
      passed: false,
      synced: false,
      verdict: "speed_short",
    });
    // The run is on its way to the service while the drill is already reported.
    const typingSessionId = await practise(machine, drill);
    expect(await complete(drill.id, typingSessionId)).toMatchObject({
      passed: true,
      synced: false,
    });
    expect((await plan()).roadmap?.drills[0]).toMatchObject({ typingSessionId, attemptCount: 2 });
    // The run goes up first, then the completion that names it.
    await machine.worker.runOnce();
    expect(await machine.flush.runOnce()).toEqual({ sent: 1, dropped: 0, failed: 0 });
    expect(machine.queued()).toEqual([]);
    expect(await callMain(IPC.roadmapCurrent)).toMatchObject({ progress: { done: 1 } });
    expect(await callMain(IPC.roadmapDashboard)).toMatchObject({
      runs: [{ drillId: drill.id }],
      history: [],
    });
  });

  test("never loses a drill that was passed while the service was away", async () => {
    const machine = await setUpReal();
    await assess(machine);
    const [drill] = (await plan()).roadmap?.drills ?? [];
    if (!drill) throw new Error("no drills");
    const typingSessionId = await practise(machine, drill);
    // Sends the run while the line still holds, so that the completion is all the service lacks
    // afterwards.
    await machine.worker.runOnce();
    machine.cut("/");
    expect(await submit(uuidv7(), typingSessionId)).toEqual({ ok: false, code: "network" });
    expect(await complete(drill.id, typingSessionId)).toMatchObject({
      passed: true,
      synced: false,
    });
    expect((await plan()).roadmap?.drills[0]).toMatchObject({ typingSessionId });
    // The runs are read from this machine and are still listed. The history has to come from the
    // service, and is null rather than empty when that can't be reached.
    expect(await callMain(IPC.roadmapDashboard)).toMatchObject({
      runs: [{ drillId: drill.id }],
      history: null,
    });
    // With the line cut the flush reports no failure either; the pass has to be there for the next
    // one.
    expect(await machine.flush.runOnce()).toEqual({ sent: 0, dropped: 0, failed: 0 });
    machine.restore();
    // This plan comes from a service that hasn't heard of the pass, so the queued completion must
    // be laid over the answer.
    expect((await plan()).roadmap?.drills[0]).toMatchObject({ typingSessionId });
    await machine.flush.runOnce();
    expect(await callMain(IPC.roadmapCurrent)).toMatchObject({ progress: { done: 1 } });
  });
});

describe("the roadmap's calls", () => {
  // Without an active organization the plans belong to the context `personal`, which the store
  // calls below name.
  const ME = {
    user: { id: "ada", email: "ada@example.com", name: "Ada", emailVerified: true, image: null },
    activeOrganizationId: null,
    analyticsUserId: "a",
    orgRole: null,
    organizations: [],
  };

  async function setUpAnswers(answers: Record<string, Answer>) {
    const service = await startService({ "GET /api/me": { json: ME }, ...answers });
    const machine = await setUp(service.identity.apiBaseUrl, "session=1");
    // The service's fields come last and win where both objects have one of the same name.
    // `answers` stays live: a route set later in a test counts from the next request.
    return { ...machine, ...service };
  }
  const error = (code: string, details: object = {}) => ({ error: { code, ...details } });

  // The status decides first: a 429 is `rate_limited` whatever its code, and a 409 with an
  // unreadable body is still `in_progress`. A wait is passed on only as a number, so 5 is kept and
  // "5" is left out. An unknown 400 and a 200 of the wrong shape both end as `network`.
  test.each<[Answer, object]>([
    [
      { status: 429, json: error("x", { retryAfterMs: 5 }) },
      { code: "rate_limited", retryAfterMs: 5 },
    ],
    [{ status: 429, json: error("x", { retryAfterMs: "5" }) }, { code: "rate_limited" }],
    [{ status: 409, bytes: Buffer.from("<") }, { code: "in_progress" }],
    [{ status: 409, json: error("assessment_analysis_failed") }, { code: "analysis_failed" }],
    [{ status: 400, json: error("invalid_language") }, { code: "invalid_language" }],
    [{ status: 400, json: error("other") }, { code: "network" }],
    [{ status: 200, json: { sessionId: 1 } }, { code: "network" }],
  ])("a start answered with %j", async (answer, expected) => {
    await setUpAnswers({ "POST /api/roadmap/sessions": answer });
    expect(await callMain(IPC.roadmapStart, ANSWERS)).toEqual({ ok: false, ...expected });
  });

  // Here a 400 with an unknown code means `log_missing`, unlike at the start, where it means
  // `network`. The last case has no error status, but a body that doesn't hold what is needed.
  test.each<[Answer, object]>([
    [{ status: 400, json: error("text_mismatch") }, { code: "text_mismatch" }],
    [{ status: 400, json: error("other") }, { code: "log_missing" }],
    [{ status: 422 }, { code: "implausible" }],
    [{ status: 500 }, { code: "network" }],
    [{ json: { metrics: {}, analysisStatus: "ready" } }, { code: "network" }],
  ])("a passage answered with %j", async (answer, expected) => {
    const { answers, file, routes } = await setUpAnswers({ "POST /api/sessions/sync": {} });
    const sessionId = await file();
    // Only the sync has an answer so far, so the upload of the log fails and the attempt isn't
    // submitted.
    expect(await submit("one", sessionId)).toEqual({ ok: false, code: "log_upload_failed" });
    answers[`POST /api/sessions/${sessionId}/log`] = {};
    answers["POST /api/roadmap/attempts/one/submit"] = answer;
    expect(await submit("one", sessionId)).toEqual({ ok: false, ...expected });
    // The second submit starts over with the sync, and submits the attempt only once the log is
    // up, since the service judges the passage by it.
    expect(routes().slice(-3)).toEqual([
      "POST /api/sessions/sync",
      `POST /api/sessions/${sessionId}/log`,
      "POST /api/roadmap/attempts/one/submit",
    ]);
  });

  // Null is the service's word that there is no assessment. A 503 has to reject, or a failed read
  // would look like a user who never began.
  test("tell no assessment from one that can't be read", async () => {
    const route = "GET /api/roadmap/assessment";
    const { answers } = await setUpAnswers({ [route]: { json: { assessment: null } } });
    expect(await callMain(IPC.roadmapAssessment)).toBeNull();
    answers[route] = { status: 503 };
    await expect(callMain(IPC.roadmapAssessment)).rejects.toThrow();
  });

  test("refuse what they can't use, and answer nobody", async () => {
    const { coach, signOut, routes, requests } = await setUpAnswers({});
    // Forgets the requests that `setUp` made, so that `routes()` shows only what the calls below
    // cause.
    requests.length = 0;
    // A URL resolves dot segments even when the id was encoded: with "..",
    // `/api/roadmap/attempts/../submit` would become `/api/roadmap/submit`.
    for (const attemptId of ["", ".", ".."]) {
      expect(await submit(attemptId, uuidv7())).toEqual({ ok: false, code: "bad_input" });
    }
    expect(await complete("drill", uuidv7())).toEqual({ ok: false, code: "not_found" });
    expect(await callMain(IPC.roadmapOpenCoach, { attemptId: "one" })).toBe(false);
    // All the refusals above were settled on this machine, without a request.
    expect(routes()).toEqual([]);
    const attemptId = uuidv7();
    expect(await callMain(IPC.roadmapOpenCoach, { attemptId })).toBe(true);
    expect(await callMain(IPC.roadmapCloseCoach)).toBe(true);
    // One start with the accepted id and one stop without arguments; the refused id never got to
    // the coach.
    expect([coach.start.mock.calls, coach.stop.mock.calls]).toEqual([[[attemptId]], [[]]]);

    // With nobody signed in, the calls give fixed answers instead of throwing.
    signOut();
    expect(await submit("one", uuidv7())).toEqual({ ok: false, code: "session_missing" });
    expect(await complete(attemptId, uuidv7())).toEqual({ ok: false, code: "not_found" });
    expect(await callMain(IPC.roadmapDashboard)).toEqual({ runs: [], history: null });
  });

  test("answer the plan that lies here when the service's can't be read", async () => {
    const { store, userId, answers } = await setUpAnswers({});
    const older = planView([planDrill()]);
    // Put straight into the store, which doesn't mark a plan as fetched, so `everFetched` begins
    // as false.
    store.replaceCurrent(userId, "personal", older);
    expect(await plan()).toMatchObject({ roadmap: { id: older.id }, everFetched: false });
    // A plan that lacks its fields counts as not read: the local one stays, and so does the false
    // flag.
    answers["GET /api/roadmap/current"] = { json: { roadmap: { id: "odd" } } };
    expect(await plan()).toMatchObject({ roadmap: { id: older.id }, everFetched: false });
    // Now the read succeeds. The flag turns true, but an answer of no plan doesn't remove the one
    // that lies here.
    answers["GET /api/roadmap/current"] = { json: { roadmap: null } };
    expect(await plan()).toMatchObject({ roadmap: { id: older.id }, everFetched: true });
  });

  test("a pass is filed before the service has said who is using the app", async () => {
    const { store, userId, hooks, queued } = await setUpAnswers({});
    const drill = planDrill();
    store.replaceCurrent(userId, "personal", planView([drill]));
    const { promise: answered, resolve: answer } = Promise.withResolvers<void>();
    // Holds every request back until `answer` is called.
    hooks.onSend = () => answered;
    // Not awaited, since it can't finish before the service answers. The wait below proves that
    // the pass is queued in the meantime, under the owner last known here.
    const result = complete(drill.id, uuidv7());
    await vi.waitUntil(() => queued().length === 1);
    answer();
    expect(await result).toMatchObject({ ok: true, passed: true });
    // Learning the owner afterwards must not file the same attempt a second time.
    expect(store.readCurrent(userId, "personal")?.drills[0]?.attemptCount).toBe(1);
  });

  test("a drill whose run was filed is counted at the next start, if it wasn't before", async () => {
    const { store, userId, raw, file, queued } = await setUpAnswers({});
    const [lost, told] = [planDrill(), planDrill()];
    store.replaceCurrent(userId, "personal", planView([lost, told]));
    const metrics = { wpmNet: 60, accuracy: 99 };
    // Files a run together with the credit it is owed, the input of the completion still to come.
    // That is what is left when the app ends between filing a run and reporting the drill.
    const type = async (drillId: string) => {
      const run = typedRun({ mode: "drill" });
      const typingSessionId = run.summary.session_id;
      const input = { drillId, typingSessionId, metrics };
      return file({ ...run, credit: { feature: "roadmap", input } });
    };
    const lostRun = await type(lost.id);
    // Completing the drill settles its credit, so the recovery below has only `lost` to count.
    await complete(told.id, await type(told.id));
    // Recovers twice, like two starts of the app. The second must find nothing, or `lost` would
    // end with two attempts.
    for (let start = 0; start < 2; start++) {
      await createRunCredits(raw).recover("roadmap", RoadmapCompleteDrillInput, (owner, input) =>
        fileAttempt(store, owner, input),
      );
    }
    expect(store.readCurrent(userId, "personal")?.drills).toMatchObject([
      { typingSessionId: lostRun, attemptCount: 1 },
      { attemptCount: 1 },
    ]);
    expect(queued()).toHaveLength(2);
  });

  test("a completion is sent again without its run, and given up after two 404s", async () => {
    const machine = await setUpAnswers({});
    const { store, userId, answers, flush, queued, requests, hooks } = machine;
    // Without marks a drill is `ungated`: it passes even with a completion of 0, and so gets into
    // the queue.
    const drills = ["linked", "gone", "busy"].map(() =>
      planDrill({ passWpm: null, passAccuracy: null }),
    );
    // The middle drill is skipped because its route never gets an answer, which makes every try a
    // 404.
    const [linked, , busy] = drills.map(({ id }) => `POST /api/roadmap/drills/${id}/complete`);
    store.replaceCurrent(userId, "personal", planView(drills));
    for (const { id } of drills) {
      expect(await complete(id, uuidv7(), { completion: 0 })).toMatchObject({
        verdict: "ungated",
        required: null,
        synced: false,
      });
    }
    // The 404s of a session that has just ended say nothing about the drills.
    hooks.onAnswer = async (path) => void (path.endsWith("/complete") && machine.signOut());
    // All three stay queued, with nothing dropped or counted as failed.
    expect(await flush.runOnce()).toEqual({ sent: 0, dropped: 0, failed: 0 });
    hooks.onAnswer = async () => {};
    expect(queued()).toHaveLength(3);

    // Accepts only an empty body. The first try names the run and gets a 404, the second leaves it
    // out and gets the 204.
    answers[linked ?? ""] = (_request, response) =>
      response.writeHead(requests.at(-1)?.body === "{}" ? 204 : 404).end();
    answers[busy ?? ""] = { status: 503 };
    // `linked` is sent at its second try, `gone` is dropped after two 404s, and `busy` fails with
    // its 503 and stays with one retry counted.
    expect(await flush.runOnce()).toEqual({ sent: 1, dropped: 1, failed: 1 });
    expect(queued()).toMatchObject([{ drillId: drills[2]?.id, retryCount: 1 }]);
  });
});
