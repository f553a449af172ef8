/*
 * Runs score submission against a test service and breaks the network at chosen points. A test
 * gets a machine from setUp, files a run typed from the current competition's text, and submits it
 * as its page would (submit) or as the sync would (submitOpen). It then checks the answer, the
 * attempts the service has counted or the refusals kept for the user. Faults come either from
 * hooks that throw around a request or from a portal that answers in the service's place.
 */
import { signIn, startTestService } from "@quillfield/service/testing";
import {
  CompetitionCurrentResponse,
  CompetitionTextResponse,
} from "@quillfield/validators/competitions";
import { typedRun } from "@quillfield/validators/testing";
import { expect, onTestFinished, test, vi } from "vitest";
import { createMachine } from "../../../test/machine";
import { temporaryFolder } from "../../../test/temporary-folder";
import { createPushRunWithLog, createSyncSessionNow } from "../sessions/sync/sync-session-now";
import { createScoreSubmission } from "./score-submission";
import { createSubmittedRuns } from "./submitted-runs";

async function setUp() {
  const service = await startTestService();
  onTestFinished(service.close);
  const cookie = await signIn(service, "ada");
  // Machines share the service and the cookie but not the folder, so a second one stands for the
  // same user on another computer.
  const startMachine = () => {
    const machine = createMachine({ url: service.url, cookie, folder: temporaryFolder() });
    const { store, identity } = machine;
    // With status 0 requests pass through; any other status makes paths with this ending get the
    // HTML page, and the service never sees them. The object is also the init of that Response, so
    // its field has to be called status.
    const portal = { status: 0, path: "/score" };
    const signedFetch: typeof machine.signedFetch = async (path, options) =>
      portal.status && path.endsWith(portal.path)
        ? new Response("<h1>Welcome to our hotel</h1>", portal)
        : machine.signedFetch(path, options);
    const submitted = createSubmittedRuns(machine.raw);
    const onRefused = vi.fn();
    const shared = { signedFetch, getActiveContext: identity.getActiveContext };
    const runs = { ...shared, ...identity, store };
    const submission = createScoreSubmission({
      ...shared,
      submitted: () => submitted,
      onRefused,
      sessionStore: store,
      identity,
      pushRunWithLog: createPushRunWithLog({ ...runs, syncSessionNow: createSyncSessionNow(runs) }),
    });
    // The copy still shares the hooks object with the original machine: tests must set fields on
    // it, since a replaced object would not reach signedFetch.
    return { ...machine, ...submission, onRefused, portal };
  };

  const machine = startMachine();
  // Uses the machine's own signedFetch and not the wrapped one, so these reads go past the portal,
  // though not past the hooks.
  const read = async (path: string) => (await machine.signedFetch(path)).json();
  const current = async () => {
    const answer = CompetitionCurrentResponse.parse(await read("/api/competitions/current"));
    const [weekly] = answer.competitions;
    if (!weekly) throw new Error("nothing is on");
    return weekly;
  };
  const { id: competitionId } = await current();
  const path = `/api/competitions/${competitionId}/text?language=en`;
  const { body: text } = CompetitionTextResponse.parse(await read(path));
  const typeRun = async () => {
    const summary = {
      mode: "challenge",
      challenge_id: competitionId,
      ended_at: Date.now(),
    } as const;
    return { competitionId, sessionId: await machine.file(typedRun(summary, { text })) };
  };
  const attemptsUsed = async () => (await current()).attemptsUsed;
  return { machine, startMachine, typeRun, attemptsUsed };
}

test("a run is scored once, whether its page or the sync asks, and how often", async () => {
  const { machine, startMachine, typeRun, attemptsUsed } = await setUp();
  const run = await typeRun();
  // Depending on timing, submitOpen finds the run under way and shares its promise, or finds it
  // settled and leaves it out.
  const [answer] = await Promise.all([machine.submit(run), machine.submitOpen()]);
  expect(answer).toMatchObject({ ok: true, result: { status: "recorded", rank: 1 } });
  // submit doesn't look at the settled mark, so this asks the service a second time; the count
  // below shows that it took the run once.
  expect(await machine.submit(run)).toEqual(answer);
  expect(await attemptsUsed()).toBe(1);

  const other = startMachine();
  await other.backfill();
  const sent = vi.fn(async () => {});
  for (const each of [machine, other]) {
    each.hooks.onSend = sent;
    await each.submitOpen();
  }
  // Each machine only asks who is signed in. The first has settled the run, and the other has no
  // log for it, so neither posts a score.
  expect(sent.mock.calls).toEqual([["/api/me"], ["/api/me"]]);
});

test.each([
  ["/api/me", "before"],
  ["/api/sessions/sync", "before"],
  ["/log", "before"],
  ["/score", "before"],
  ["/score", "after"],
] as const)("a score outlives a network that breaks at %s, %s it arrives", async (path, moment) => {
  vi.spyOn(console, "error").mockReturnValue();
  const { machine, typeRun, attemptsUsed } = await setUp();
  const run = await typeRun();
  // With "before" the request never leaves. With "after" the service has already scored the run
  // and only its answer is lost, so the retry must not use up a second attempt.
  const hook = moment === "before" ? "onSend" : "onAnswer";
  machine.hooks[hook] = async (sent) => {
    if (sent.endsWith(path)) throw new Error("offline");
  };
  expect(await machine.submit(run)).toEqual({ ok: false, code: "network" });
  machine.hooks[hook] = async () => {};
  await machine.submitOpen();
  expect(await attemptsUsed()).toBe(1);
  expect(await machine.submit(run)).toMatchObject({ ok: true, result: { status: "recorded" } });
});

// The page sent with 200 passes the ok check, but parsing it as JSON throws before the run is
// settled, which gives "network". The one sent with 403 has a verdict's status but no code, which
// gives "score_failed". Both leave the run open for the next submitOpen.
test.each([
  [200, "network"],
  [403, "score_failed"],
])("a network's own page that answers with %i is no verdict", async (status, code) => {
  vi.spyOn(console, "error").mockReturnValue();
  const { machine, typeRun, attemptsUsed } = await setUp();
  const run = await typeRun();
  machine.portal.status = status;
  expect(await machine.submit(run)).toEqual({ ok: false, code });
  machine.portal.status = 0;
  await machine.submitOpen();
  expect(await attemptsUsed()).toBe(1);
});

test.each([429, 500, 503])("a score waits for a log that was answered with %i", async (status) => {
  const { machine, typeRun, attemptsUsed } = await setUp();
  const run = await typeRun();
  // Only the log upload is blocked: pushRunWithLog then reports something other than "synced", and
  // send returns before it posts a score.
  Object.assign(machine.portal, { status, path: "/log" });
  expect(await machine.submit(run)).toEqual({ ok: false, code: "log_upload_failed" });
  machine.portal.status = 0;
  await machine.submitOpen();
  expect(await attemptsUsed()).toBe(1);
});

test("a refusal that no page waits for is kept until it is told, and told once", async () => {
  const { machine, typeRun } = await setUp();
  const { sessionId } = await typeRun();
  const refused = (code: string) => ({ endedAt: expect.any(Number), code });
  // Points the stored run at a competition that the service answers with not_found.
  machine.raw.exec("UPDATE typing_session SET challenge_id = 'weekly-2001-01-01'");
  await machine.submitOpen();
  // The first call settled the run along with its refusal, so this one finds nothing open and
  // onRefused isn't called again.
  await machine.submitOpen();
  expect(machine.onRefused).toHaveBeenCalledTimes(1);
  expect(machine.takeRefused()).toEqual([refused("not_found")]);
  expect(machine.takeRefused()).toEqual([]);

  // Opens the run again. This time submit marks it as watched, so the refusal goes to the caller
  // and none is noted for later.
  machine.raw.exec("DELETE FROM competition_submission");
  const shown = await machine.submit({ competitionId: "weekly-2001-01-01", sessionId });
  expect(shown).toEqual({ ok: false, code: "not_found" });
  expect(machine.takeRefused()).toEqual([]);
});

test("what can't be submitted says why", async () => {
  const { machine, typeRun } = await setUp();
  const run = await typeRun();
  // The id belongs to a freshly made run that was never filed on this machine.
  const missing = { ...run, sessionId: typedRun().summary.session_id };
  expect(await machine.submit(missing)).toEqual({ ok: false, code: "session_missing" });
  const closed = { ...run, competitionId: "weekly-2001-01-01" };
  expect(await machine.submit(closed)).toEqual({ ok: false, code: "not_found" });
  // This must forget the last known user too: while one is known, nameOffline turns "signed_out"
  // into "network".
  machine.signOut();
  expect(await machine.submit(run)).toEqual({ ok: false, code: "signed_out" });
});
