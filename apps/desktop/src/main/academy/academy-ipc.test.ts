/*
 * Runs the academy's IPC handlers and its flush together against a service started for each test.
 * setUp signs in, mounts the handlers and returns the means to disturb them: cut and restore for
 * the line, refusal for the flush's answers, and the machine's hooks for acting while a request is
 * on its way. Handlers and flush share one store, so a test can compare three views: progress as
 * the page gets it, queued for what waits here, and remote for what has arrived.
 */
import { signIn, startTestService } from "@quillfield/service/testing";
import {
  type AcademyDashboardResult,
  AcademyProgressResponse,
  type AcademyProgressResult,
  AcademyRecordAttemptInput,
} from "@quillfield/validators/academy";
import { IPC } from "@quillfield/validators/ipc";
import { typedRun } from "@quillfield/validators/testing";
import { beforeEach, describe, expect, onTestFinished, test, vi } from "vitest";
import { lessonAttempt } from "../../../test/academy-attempt";
import { callMain } from "../../../test/electron";
import { createMachine } from "../../../test/machine";
import { temporaryFolder } from "../../../test/temporary-folder";
import { createRunCredits } from "../core/run-credits";
import { createAcademyFlush } from "./academy-flush";
import { mountAcademyIpc } from "./academy-ipc";
import { createAcademyStore } from "./academy-store";
import { fileAttempt } from "./file-attempt";

beforeEach(() => {
  // Failed sends and store errors are logged, which would clutter the output. The spy on warn is
  // also what the test of a refused chapter reads.
  vi.spyOn(console, "warn").mockReturnValue();
  vi.spyOn(console, "error").mockReturnValue();
});

/** A machine that is signed in to the real service, whose line can be cut. */
async function setUp() {
  const service = await startTestService();
  onTestFinished(() => service.close());
  const cookie = await signIn(service, "ada");
  const machine = createMachine({ url: service.url, cookie, folder: temporaryFolder() });
  const { identity, hooks, signedFetch } = machine;

  const store = createAcademyStore(machine.raw);
  mountAcademyIpc({ store: () => store, signedFetch, identity });
  /** While it has a status, that is the answer to all that the flush sends. */
  const refusal = { status: 0 };
  // The batch of 3 is small enough for a few rows to need a second run. Only the flush gets the
  // refusing fetch; the handlers keep the plain one, so refusal doesn't touch what a recording
  // call sends at once.
  const flush = createAcademyFlush({
    store: () => store,
    signedFetch: async (path, options) =>
      refusal.status ? new Response(null, refusal) : signedFetch(path, options),
    identity,
    batchSize: 3,
  });

  /** Every request fails whose path starts so. */
  const cut = (start: string) => {
    hooks.onSend = async (path) => {
      if (path.startsWith(start)) throw new TypeError("fetch failed");
    };
  };
  // Request paths start with a slash, so this prefix matches none and everything goes through
  // again.
  const restore = () => cut("nothing");
  const remote = async () =>
    AcademyProgressResponse.parse(await (await signedFetch("/api/academy/progress")).json());
  const { userId } = (await identity.getActiveContext()) ?? { userId: "" };
  const me = await (await signedFetch("/api/me")).json();
  // The limit of 99 is far above what a test queues, so this shows the whole queue of a profile,
  // whatever the batch size of the flush.
  const queued = (contextId = "personal") => store.listOutbox(99, userId, contextId);
  return {
    ...machine,
    flush,
    refusal,
    cut,
    restore,
    remote,
    queued,
    club: me.organizations[0].id as string,
  };
}

const progress = () => callMain(IPC.academyProgress) as Promise<AcademyProgressResult>;
const record = (changes?: Parameters<typeof lessonAttempt>[0]) =>
  callMain(IPC.academyRecordAttempt, lessonAttempt(changes));

describe("the academy", () => {
  test("goes on without the service, which hears of everything later and once", async () => {
    const { flush, cut, restore, remote, queued } = await setUp();
    expect(await progress()).toEqual({ lessons: [], chapters: [], everFetched: true });
    // This prefix takes in every path, so the app can't ask who is signed in either and has to go
    // by the profile it last knew.
    cut("/");
    for (const screenOrdinal of [1, 2]) expect(await record({ screenOrdinal })).toBe(true);
    expect(await callMain(IPC.academyRecordResume, { lessonOrdinal: 1, step: 3 })).toBe(true);
    const chapter = { chapterId: "ch1", correct: 4, total: 5, completedAt: 9 };
    expect(await callMain(IPC.academyRecordChapter, chapter)).toBe(true);
    expect(await progress()).toMatchObject({
      lessons: [{ passedScreens: [1, 2], resumeStep: 3 }],
      chapters: [{ chapterId: "ch1", completedAt: 9 }],
    });
    // With the whole line cut, the run ends before it tries a row, so nothing counts as failed and
    // all four rows stay.
    expect(await flush.runOnce()).toEqual({ sent: 0, dropped: 0, failed: 0 });

    restore();
    // Two attempts, one resume step and one chapter make four rows: a batch of 3, then the one
    // left over.
    expect(await flush.runOnce()).toMatchObject({ sent: 3 });
    expect(await flush.runOnce()).toMatchObject({ sent: 1 });
    expect(queued()).toEqual([]);
    const expected = {
      lessons: [{ passedScreens: [1, 2], attemptCount: 2, resumeStep: 3 }],
      chapters: [{ quizCorrect: 4, quizTotal: 5 }],
    };
    expect(await remote()).toMatchObject(expected);
    expect(await progress()).toMatchObject(expected);
  });

  test("keeps what was typed before a hanging service has answered", async () => {
    const { hooks, queued } = await setUp();
    let answer = () => {};
    // The request hangs until answer is called, which lets the test look at the queue while the
    // service is still silent.
    hooks.onSend = () =>
      new Promise((resolve) => {
        answer = resolve;
      });
    const recorded = record();
    // The row has to be there although record hasn't returned. If the handler sent first and wrote
    // afterwards, this would time out.
    await vi.waitFor(() => expect(queued()).toHaveLength(1));
    // Lifted before the answer is given, so that a request that follows doesn't hang in its turn.
    hooks.onSend = async () => {};
    answer();
    expect(await recorded).toBe(true);
  });

  test("tells the service at once as well, which counts the attempt once", async () => {
    const { flush, remote } = await setUp();
    await record();
    expect(await remote()).toMatchObject({ lessons: [{ attemptCount: 1 }] });
    // The direct send leaves the row in the queue, so the flush posts the same attempt a second
    // time. The count that stays at 1 shows that the service recognises the repeat.
    expect(await flush.runOnce()).toMatchObject({ sent: 1 });
    expect(await remote()).toMatchObject({ lessons: [{ attemptCount: 1 }] });
  });

  test("counts a drill at the next start when the app died behind its run", async () => {
    const { raw, file, queued } = await setUp();
    const store = createAcademyStore(raw);
    // Files a typed run together with a credit that holds the attempt, as it stands when the run
    // is stored but the academy hasn't recorded it yet.
    const type = async () => {
      const run = typedRun({ mode: "drill" });
      const attempt = lessonAttempt({ typingSessionId: run.summary.session_id });
      await file({ ...run, credit: { feature: "academy", input: attempt } });
      return attempt;
    };
    // The first drill is only filed, as if the app had died there. The second is filed and
    // recorded, so recovery must not count it again.
    await type();
    await record(await type());
    // Two starts, because a credit that was made good at the first must not be counted at the
    // second. Two drills therefore give two rows and an attemptCount of 2.
    for (let start = 0; start < 2; start++) {
      await createRunCredits(raw).recover("academy", AcademyRecordAttemptInput, (owner, attempt) =>
        fileAttempt(store, owner, attempt),
      );
    }
    expect(queued()).toHaveLength(2);
    expect((await progress()).lessons).toMatchObject([{ passedScreens: [1], attemptCount: 2 }]);
  });

  test("keeps profiles apart", async () => {
    const { flush, cut, restore, remote, queued, switchProfile, club } = await setUp();
    // Only the academy's paths fail. The identity and the switch of profiles still reach the
    // service.
    cut("/api/academy");
    await record({ screenOrdinal: 1 });
    await switchProfile(club);
    expect((await progress()).lessons).toEqual([]);
    await record({ screenOrdinal: 2 });
    restore();
    await flush.runOnce();
    expect(await remote()).toMatchObject({ lessons: [{ passedScreens: [2] }] });
    // The flush ran under the club, so screen 1 of the personal profile is still waiting and goes
    // out after the switch back.
    expect(queued()).toHaveLength(1);
    await switchProfile(null);
    await flush.runOnce();
    expect(await remote()).toMatchObject({ lessons: [{ passedScreens: [1] }] });
  });

  test("waits with an attempt when the service has another profile active than was known", async () => {
    const { remote, queued, signedFetch, club } = await setUp();
    // As after a switch whose answer was lost.
    const body = JSON.stringify({ organizationId: club });
    // Sent past switchProfile, so the app still takes the personal profile for the active one
    // while the service has turned to the club.
    await signedFetch("/api/auth/organization/set-active", { method: "POST", body });
    expect(await record()).toBe(true);
    // The handler writes under the last known profile, then learns that the club is active and
    // doesn't send. The club's progress stays empty and the row waits for the personal profile.
    expect((await remote()).lessons).toEqual([]);
    expect(queued()).toHaveLength(1);
  });

  test("sends nothing to the wrong profile when it is switched in the middle", async () => {
    const { flush, hooks, cut, restore, remote, queued, switchProfile, club } = await setUp();
    cut("/api/academy");
    for (const screenOrdinal of [1, 2, 3]) await record({ screenOrdinal });
    restore();
    let switched: Promise<unknown> = Promise.resolve();
    // Acts on the first attempt alone, since restore puts another hook in its place. The switch is
    // started but not awaited here; its promise is kept and awaited after the run.
    hooks.onSend = async (path) => {
      if (path !== "/api/academy/attempts") return;
      restore();
      switched = switchProfile(club);
    };
    // One of three rows goes out, and the run stops instead of sending the other two to the club.
    // They count as neither dropped nor failed.
    expect(await flush.runOnce()).toEqual({ sent: 1, dropped: 0, failed: 0 });
    await switched;
    expect((await remote()).lessons).toEqual([]);
    expect(queued()).toHaveLength(2);

    // The page asks while the service turns back to the personal profile.
    hooks.onAnswer = async (path) => {
      if (path !== "/api/me") return;
      hooks.onAnswer = async () => {};
      void switchProfile(null);
    };
    // The call began for the club and must answer for it, even though the personal profile becomes
    // active meanwhile. Its lessons would show up here if they were stored under the wrong
    // profile.
    expect((await progress()).lessons).toEqual([]);
    // The service knows screen 1 alone, yet the two that still wait in the queue are kept in the
    // progress shown.
    expect((await progress()).lessons).toMatchObject([{ passedScreens: [1, 2, 3] }]);
    expect(await remote()).toMatchObject({ lessons: [{ passedScreens: [1] }] });
  });

  test("doesn't let a row that keeps failing hold up the others", async () => {
    const { flush, hooks, cut, queued } = await setUp();
    cut("/api/academy");
    // Each step is for another lesson, because a later step for the same lesson would take the
    // place of the queued one. This fills a whole batch of 3 with rows that will fail.
    for (let step = 0; step < 3; step++) {
      await callMain(IPC.academyRecordResume, { lessonOrdinal: step + 1, step });
    }
    for (let count = 0; count < 3; count++) await record();
    hooks.onSend = async (path) => {
      if (path === "/api/academy/resume") throw new TypeError("fetch failed");
    };
    expect(await flush.runOnce()).toEqual({ sent: 0, dropped: 0, failed: 3 });
    // The failed rows now have a retry count of 1 and give way to the attempts at 0. Without that
    // order the same three would fill every batch.
    expect(await flush.runOnce()).toEqual({ sent: 3, dropped: 0, failed: 0 });
    expect(queued().map(({ retryCount }) => retryCount)).toEqual([1, 1, 1]);
  });

  test("gives up what the service refuses for good", async () => {
    const { flush, queued } = await setUp();
    // Six right out of five passes the check in the app, so it is stored and queued, but the
    // service answers it with 400.
    const chapter = { chapterId: "ch1", correct: 6, total: 5 };
    expect(await callMain(IPC.academyRecordChapter, chapter)).toBe(true);
    expect(await flush.runOnce()).toEqual({ sent: 0, dropped: 1, failed: 0 });
    expect(queued()).toEqual([]);
    expect(console.warn).toHaveBeenCalledWith(expect.stringMatching(/dropping chapter .* 400$/));
  });

  test.each([401, 403, 429, 500])("sends again what was answered with %i", async (status) => {
    const { flush, refusal, cut, restore, remote } = await setUp();
    // Keeps the direct send from delivering the attempt, so that the flush alone decides whether
    // it arrives.
    cut("/api/academy");
    await record();
    restore();
    refusal.status = status;
    expect(await flush.runOnce()).toEqual({ sent: 0, dropped: 0, failed: 1 });
    refusal.status = 0;
    expect(await flush.runOnce()).toEqual({ sent: 1, dropped: 0, failed: 0 });
    expect(await remote()).toMatchObject({ lessons: [{ attemptCount: 1 }] });
  });

  test("keeps what was written while the one before was on its way", async () => {
    const { flush, hooks, cut, restore, remote } = await setUp();
    const resume = (step: number) => callMain(IPC.academyRecordResume, { lessonOrdinal: 1, step });
    cut("/");
    await resume(2);
    restore();
    // Runs when the service has taken step 2 but the flush hasn't yet removed its row. The new
    // step overwrites that row, and the cut line keeps step 5 from going out directly.
    hooks.onAnswer = async (path) => {
      if (path !== "/api/academy/resume") return;
      cut("/");
      await resume(5);
      restore();
      hooks.onAnswer = async () => {};
    };
    // The row now holds step 5, which differs from the payload sent, so it isn't removed and the
    // second run delivers it.
    await flush.runOnce();
    expect((await remote()).lessons).toMatchObject([{ resumeStep: 2 }]);
    await flush.runOnce();
    expect((await remote()).lessons).toMatchObject([{ resumeStep: 5 }]);
  });

  test("grades the latest attempts and the keys in them", async () => {
    await setUp();
    // Half a text is incomplete whatever its speed; the next attempt is complete but far too slow.
    // Neither passes its screen, so attemptCount is 2 with no passed screens.
    await record({ completion: 0.5 });
    const slow = { ...lessonAttempt().metrics, wpmNet: 1 };
    await record({ metrics: slow });
    const dashboard = (await callMain(IPC.academyDashboard)) as AcademyDashboardResult;
    // The latest attempt comes first. The readings of both attempts are added up, and the 160 for
    // f equal the total, so f is the one key in them.
    expect(dashboard).toMatchObject({
      lessons: [{ attemptCount: 2, passedScreens: [] }],
      recentAttempts: [{ verdict: "speed_short" }, { verdict: "incomplete" }],
      keySummaries: { f: { attempts: 160, grade: "ok" } },
      keyTotalAttempts: 160,
      baselineLatencyMs: 200,
    });
    expect(dashboard.recentAttempts[0]).not.toHaveProperty("keyReadings");
    const attempts = await callMain(IPC.academyLessonAttempts, { lessonOrdinal: 1 });
    expect(attempts).toEqual(dashboard.recentAttempts);
  });

  test("answers nothing and writes nothing for nobody", async () => {
    const { signOut, queued } = await setUp();
    // The store still exists after signing out, so the empty answers come from the missing owner
    // and not from a failed read.
    signOut();
    expect(await record()).toBe(false);
    expect(await progress()).toEqual({ lessons: [], chapters: [], everFetched: false });
    expect(await callMain(IPC.academyDashboard)).toMatchObject({ lessons: [], keySummaries: {} });
    expect(await callMain(IPC.academyLessonAttempts, { lessonOrdinal: 1 })).toEqual([]);
    expect(queued()).toEqual([]);
  });
});
