/*
 * A real service is driven over HTTP and WebSocket, with its data in a temporary folder and its
 * clock in the hands of the test. Signing in through the as helper gives a client for one person,
 * whose methods follow the way of a real run: begin, type the passage, send the session and its
 * log, submit the session's id, wait for the analysis and build the plan. Closing the service and
 * starting it on the same folder plays a restart, after which people have to sign in again because
 * clients hold on to the old address.
 */
import { mkdtempSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { gzipSync } from "node:zlib";
import {
  AssessmentView,
  type CoachStreamFrame,
  RoadmapHistoryEntry,
  RoadmapView,
  type StartedRun,
} from "@quillfield/validators/roadmap";
import { typedRun } from "@quillfield/validators/testing";
import { afterEach, beforeEach, describe, expect, test, vi } from "vitest";
import { WebSocket } from "ws";
import { createService, type Service } from "../server";
import { enterClub, signIn } from "../testing";
import { type Hands, PROFILE } from "./testing";

const DAY_MS = 24 * 60 * 60 * 1000;

describe("the roadmap's service", () => {
  let dataFolder: string;
  let service: Service;
  // The service reads this through a function, so raising it moves the clock of one that is
  // already running. It isn't set back between tests, which is why times are reckoned from it.
  let now = Date.UTC(2025, 2, 3);
  // Also used for restarts in the middle of a test: the folder stays, only the port and the pace
  // of the coach may differ. Port 0 lets the system choose a free one.
  const start = async (coachWordMs = 0) => {
    service = await createService({ port: 0, dataFolder, now: () => now, coachWordMs });
  };
  beforeEach(async () => {
    dataFolder = mkdtempSync(join(tmpdir(), "quillfield-roadmap-"));
    await start();
  });
  afterEach(async () => {
    // Closed before its folder goes. After a restart the variable holds the newest service, so a
    // test has to close the earlier one itself.
    await service.close();
    rmSync(dataFolder, { recursive: true });
  });

  async function as(name: string, isInClub = false) {
    const headers = { cookie: await signIn(service, name) };
    if (isInClub) await enterClub(service, headers.cookie);
    // A body makes it a POST, even an empty object. Bytes go out as they are, anything else as
    // JSON.
    const send = (path: string, body?: object | Uint8Array<ArrayBuffer>) =>
      fetch(`${service.url}/api/${path}`, {
        headers,
        ...(body && {
          method: "POST",
          body: body instanceof Uint8Array ? body : JSON.stringify(body),
        }),
      });
    const read = async (path: string) => (await send(path)).json();
    const answers = { profile: PROFILE, language: "en", keyboardLayout: "qwerty" };

    /** Types a text as an ordinary run, and answers its id once it lies on the service. */
    async function type(text: string, hands: Hands = {}) {
      // The hands are spread last, so a test can override the default of no chance errors. The run
      // ended a day before now, as if it had been typed offline.
      const run = typedRun(
        { mode: "assessment", ended_at: now - DAY_MS },
        { text, missEvery: 0, ...hands },
      );
      const { summary, analysis, sourceText, log } = run;
      // The session goes first and its log after it under the same id. Both are awaited, so
      // whoever gets the id can submit it at once.
      await send("sessions/sync", { sessions: [{ summary, analysis, source_text: sourceText }] });
      const bytes = new Uint8Array(gzipSync(JSON.stringify(log)));
      await send(`sessions/${summary.session_id}/log`, bytes);
      return summary.session_id;
    }
    const submit = (attemptId: string, sessionId: string) =>
      send(`roadmap/attempts/${attemptId}/submit`, { sessionId });
    // Parsing with the shared schema makes each look at the assessment a check of the answer's
    // shape too.
    const assessment = async () =>
      AssessmentView.nullable().parse((await read("roadmap/assessment")).assessment);
    // Tries again until the callback gives something truthy, and answers that value, which is why
    // the view itself stands at the end of the condition.
    const whenRead = () =>
      vi.waitUntil(async () => {
        const view = await assessment();
        return view?.latestAnalysis?.status === "ready" && view;
      });

    return {
      send,
      type,
      submit,
      assessment,
      whenRead,
      begin: (change: object = {}) => send("roadmap/sessions", { ...answers, ...change }),
      current: async () => RoadmapView.nullable().parse((await read("roadmap/current")).roadmap),
      history: async () =>
        RoadmapHistoryEntry.array().parse((await read("roadmap/history")).roadmaps),
      /** Every frame of the coach until the socket is closed. */
      follow: (attemptId: string) =>
        new Promise<CoachStreamFrame[]>((resolve, reject) => {
          const frames: CoachStreamFrame[] = [];
          const url = service.url.replace("http", "ws");
          // Settles only when the service closes the socket, so await it after whatever makes the
          // coach finish.
          new WebSocket(`${url}/api/roadmap/attempts/${attemptId}/coach/ws`, { headers })
            .on("message", (frame) => frames.push(JSON.parse(String(frame))))
            .on("close", () => resolve(frames))
            .on("error", reject);
        }),

      /** The whole way from the questions to a plan. */
      async assess(hands: Hands): Promise<RoadmapView> {
        const run: StartedRun = await (await send("roadmap/sessions", answers)).json();
        let next: { id: string; passage: string } | null = {
          id: run.attemptId,
          passage: run.passage,
        };
        // The service decides how many passages there are: the loop ends when the analysis leaves
        // no further attempt pending.
        while (next) {
          expect((await submit(next.id, await type(next.passage, hands))).status).toBe(200);
          next = (await whenRead()).pendingAttempt;
        }
        expect((await send(`roadmap/sessions/${run.sessionId}/build`, {})).status).toBe(200);
        const plan = (await read("roadmap/current")).roadmap;
        return RoadmapView.parse(plan);
      },
    };
  }

  test("coaches from the first question to the last drill", async () => {
    const ada = await as("ada");
    const plan = await ada.assess({ misses: { b: "v" } });
    expect(plan).toMatchObject({ status: "active", progress: { done: 0, total: 20 } });
    expect(plan.title).toContain("“b”");
    // Building the plan ends the assessment, so there is none to go on with.
    expect(await ada.assessment()).toBeNull();
    const ben = await as("ben");
    expect(await ben.current()).toBeNull();
    // The same name inside the club sees no plan: what belongs to the club is kept apart from what
    // is personal.
    expect(await (await as("ada", true)).current()).toBeNull();

    const [first] = plan.drills;
    expect((await ben.send(`roadmap/drills/${first?.id}/complete`, {})).status).toBe(404);
    const complete = (drillId: string | undefined, body: object) =>
      ada.send(`roadmap/drills/${drillId}/complete`, body);
    // The right text but a tenth of the pace, which is too slow for the drill's mark: 422 for a
    // run that doesn't pass, 404 for one that doesn't exist.
    const slow = await ada.type(first?.passage ?? "", { pace: 0.1 });
    expect((await complete(first?.id, { typingSessionId: slow })).status).toBe(422);
    expect((await complete(first?.id, { typingSessionId: "gone" })).status).toBe(404);
    const typingSessionId = await ada.type(first?.passage ?? "");
    // Sending the same completion twice has to be harmless: both calls succeed, and the attempt is
    // counted once.
    for (let time = 0; time < 2; time++) {
      expect((await complete(first?.id, { typingSessionId })).status).toBe(204);
    }
    expect((await ada.current())?.drills[0]).toMatchObject({
      // Typed offline, and sent a day later.
      completedAt: now - DAY_MS,
      typingSessionId,
      attemptCount: 1,
    });

    // An empty body completes a drill without a run. The first is done already and goes through
    // again, yet the count ends at 20.
    for (const { id } of plan.drills) expect((await complete(id, {})).status).toBe(204);
    expect(await ada.current()).toMatchObject({ status: "complete", progress: { done: 20 } });
    expect((await (await ada.send("me/badges")).json()).stats).toMatchObject({
      roadmapsCreated: 1,
      roadmapsCompleted: 1,
      roadmapDrillsDone: 20,
    });

    // A plan that is done may be followed by another at once, and is compared with it.
    now += DAY_MS;
    const next = await ada.assess({ misses: { y: "u" } });
    expect((await ada.current())?.id).toBe(next.id);
    const [past] = await ada.history();
    expect(past).toMatchObject({ id: plan.id, status: "archived" });
    // The past plan is compared with the assessment that followed it. The “b” missed before
    // belongs to the left index finger and the “y” missed now doesn't, so its errors fall to zero.
    const changeOf = (skill: string) => past?.diff.find((delta) => delta.skill === skill);
    expect(changeOf("left_index")?.before?.errorRate).toBeGreaterThan(0.05);
    expect(changeOf("left_index")?.after?.errorRate).toBe(0);
    // The clock hasn't moved since the second assessment, so the wait is exactly seven days.
    const refused = await ada.begin();
    expect([refused.status, await refused.json()]).toEqual([
      429,
      { error: { code: "rate_limited", retryAfterMs: 7 * DAY_MS } },
    ]);
  });

  test("writes an analysis word by word for whoever listened from before it", async () => {
    const ada = await as("ada");
    const { attemptId, passage }: StartedRun = await (await ada.begin()).json();
    // Not awaited here, since it would wait for a coach who has nothing to read before the
    // submission below.
    const following = ada.follow(attemptId);
    await ada.submit(attemptId, await ada.type(passage, { misses: { b: "v" } }));
    const frames = await following;
    expect(frames[0]).toEqual({ type: "snapshot", text: "", done: false });
    expect(frames.at(-1)).toEqual({ type: "done" });
    const deltas = frames.flatMap((frame) => (frame.type === "delta" ? frame.delta : []));
    // Shows that the analysis came in many pieces, not as one long delta.
    expect(deltas.length).toBeGreaterThan(30);
    const { latestAnalysis } = await ada.whenRead();
    expect(JSON.parse(deltas.join(""))).toEqual(latestAnalysis?.analysis);
    // Whoever comes after the end gets the whole text in a single snapshot, with no deltas to
    // follow.
    expect(await ada.follow(attemptId)).toEqual([
      { type: "snapshot", text: deltas.join(""), done: true },
    ]);
    // For somebody else's attempt the socket closes without a frame.
    expect(await (await as("ben")).follow(attemptId)).toEqual([]);
  });

  test("goes on where it was when it stops in the middle of an analysis", async () => {
    const ada = await as("ada");
    const run: StartedRun = await (await ada.begin()).json();
    await service.close();
    // A minute for each word, so that the analysis is surely unfinished when the service is closed
    // below.
    await start(60_000);
    const again = await as("ada");
    // An open assessment is resumed, not replaced: the answer is the same run although another
    // language was asked for.
    const resumed = await again.begin({ language: "de" });
    expect([resumed.status, await resumed.json()]).toEqual([200, run]);
    const sessionId = await again.type(run.passage);
    await again.submit(run.attemptId, sessionId);
    // While the analysis is still being written there is no passage to hand out, hence a conflict.
    expect((await again.begin()).status).toBe(409);
    await service.close();
    await start();
    const { pendingAttempt, submittedCount } = await (await as("ada")).whenRead();
    // The analysis that was cut off has been made after the restart without a second submission:
    // one run counts, and the second passage is waiting.
    expect([pendingAttempt?.ordinal, submittedCount]).toEqual([2, 1]);
  });

  test("starts again when an analysis can't be made", async () => {
    await service.close();
    await start(60_000);
    const ada = await as("ada");
    const { attemptId, passage }: StartedRun = await (await ada.begin()).json();
    const sessionId = await ada.type(passage);
    expect((await ada.submit(attemptId, sessionId)).status).toBe(200);
    // The service must be down before the log is swapped, so that the analysis meets the new
    // content only at the next start.
    await service.close();
    // From before logs were checked on their way in.
    const log = gzipSync(`[${"0,".repeat(15_000_000)}0]`);
    writeFileSync(join(dataFolder, "logs", `${sessionId}.gz`), log);
    vi.spyOn(console, "error").mockReturnValueOnce();
    await start();
    // Read directly, for whenRead waits for “ready” and would run out of time on a failure.
    expect((await (await as("ada")).assessment())?.latestAnalysis?.status).toBe("failed");
  });

  test("takes only a whole run of the passage", async () => {
    const ada = await as("ada");
    const { attemptId, sessionId, passage }: StartedRun = await (await ada.begin()).json();
    const refusal = async (run: string) => {
      const response = await ada.submit(attemptId, run);
      return [response.status, (await response.json()).error.code];
    };
    expect(await refusal("gone")).toEqual([400, "log_missing"]);
    // Each refusal has one cause: first no such run, then a run of another text, then the right
    // text at an impossible pace.
    expect(await refusal(await ada.type("Another text."))).toEqual([400, "text_mismatch"]);
    expect(await refusal(await ada.type(passage, { pace: 9 }))).toEqual([422, "implausible"]);
    // None of the refused runs counted, so there is nothing to build a plan from.
    const build = await ada.send(`roadmap/sessions/${sessionId}/build`, {});
    expect(build.status).toBe(409);
    const ben = await as("ben");
    // His run of the passage is a good one, so the 404 comes from the attempt being hers.
    expect((await ben.submit(attemptId, await ben.type(passage))).status).toBe(404);
    expect((await ben.begin({ language: "xx" })).status).toBe(400);
  });
});
