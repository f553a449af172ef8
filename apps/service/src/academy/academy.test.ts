/*
 * Runs the academy's endpoints over HTTP against a test service, with two signed-in users. The
 * first test follows attempts from grading to the lesson's counts, the second sends progress in an
 * unhelpful order and expects the best of it to remain. Answers are parsed with the shared
 * schemas, so a change in their shape fails here too.
 */
import {
  type AcademyAttemptBody,
  AcademyAttemptResponse,
  AcademyProgressResponse,
} from "@quillfield/validators/academy";
import { expect, onTestFinished, test } from "vitest";
import { signIn, startTestService } from "../testing";

async function setUp() {
  // The clock stands at 5000, which is later than the `attemptedAt` of 1 below; that makes it
  // visible which of the two times is kept.
  const service = await startTestService({ now: () => 5_000 });
  onTestFinished(() => service.close());
  const as = async (name: string) => {
    const headers = { cookie: await signIn(service, name) };
    const url = `${service.url}/api/academy`;
    return {
      post: (path: string, body: object) =>
        fetch(`${url}/${path}`, { method: "POST", headers, body: JSON.stringify(body) }),
      progress: async () =>
        AcademyProgressResponse.parse(await (await fetch(`${url}/progress`, { headers })).json()),
    };
  };
  return { ada: await as("ada"), ben: await as("ben") };
}

const attempt = (attemptId: string, wpmNet: number): Partial<AcademyAttemptBody> => ({
  attemptId,
  lessonOrdinal: 1,
  screenOrdinal: 5,
  metrics: {
    wpmGross: wpmNet,
    wpmNet,
    accuracy: 97,
    consistency: null,
    durationMs: 60_000,
    totalKeystrokes: 100,
    correctKeystrokes: 97,
    incorrectKeystrokes: 3,
    uncorrectedErrors: 0,
  },
  keyboardLayout: "dvorak",
  drillLength: 100,
  attemptedAt: 1,
});

test("an attempt is graded here and counts once, for whoever sent it first", async () => {
  const { ada, ben } = await setUp();
  const send = async (body: object, user = ada) =>
    AcademyAttemptResponse.parse(await (await user.post("attempts", body)).json());
  // The client's own `passed: true` must not count: at 1 word per minute the service finds the
  // attempt too slow.
  expect(await send({ ...attempt("a", 1), passed: true })).toMatchObject({
    verdict: "speed_short",
    progress: { attemptCount: 1, passedScreens: [], firstPassedAt: null },
  });
  expect(await send({ ...attempt("b", 40), completion: 0.5 })).toMatchObject({
    verdict: "incomplete",
  });
  // Three attempts, since the two that failed count as well. `firstPassedAt` is 1, the time of
  // typing, not 5000, the time of grading.
  const passed = {
    passed: true,
    progress: { attemptCount: 3, passedScreens: [5], bestWpmNet: 40, firstPassedAt: 1 },
  };
  expect(await send(attempt("c", 40))).toMatchObject(passed);
  // The same id with a better speed: neither the count nor the best of 40 may move.
  expect(await send(attempt("c", 99))).toMatchObject(passed);
  // An id is taken for all users, so Ben's attempt with Ada's id leaves him no lesson.
  await send(attempt("c", 40), ben);
  expect((await ben.progress()).lessons).toEqual([]);
  expect(await ada.progress()).toMatchObject({ lessons: [passed.progress], fetchedAt: 5_000 });
});

test("two machines' progress becomes the furthest of both", async () => {
  const { ada } = await setUp();
  // The later, smaller step must not pull the lesson back from 4 to 2.
  for (const step of [4, 2]) await ada.post("resume", { lessonOrdinal: 2, step });
  for (const correct of [3, 1]) {
    // Gives 3 right at time 7, then 1 right at time 9. The better score and the earlier time both
    // come from the first, so the second must change nothing.
    const result = { correct, total: 4, completedAt: 10 - correct };
    await ada.post("theory", { lessonOrdinal: 2, ...result });
    await ada.post("chapters", { chapterId: "ch1", ...result, resumeStep: correct });
  }
  const quiz = { quizCorrect: 3, quizTotal: 4 };
  expect(await ada.progress()).toMatchObject({
    lessons: [{ lessonOrdinal: 2, resumeStep: 4, theoryCompletedAt: 7, ...quiz }],
    chapters: [{ chapterId: "ch1", completedAt: 7, resumeStep: 3, ...quiz }],
  });
  // A chapter's id with nothing to record about it is refused.
  expect((await ada.post("chapters", { chapterId: "ch1" })).status).toBe(400);
});
