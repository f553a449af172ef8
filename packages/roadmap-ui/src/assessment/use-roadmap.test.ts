/*
 * Drives the assessment store through its own actions, with the three roadmap calls mocked, and
 * checks the state after each step. The tests follow a run from a refused start or a parked run
 * through typing, analysis and review to the finished plan. They share one store, so it is put
 * back to its initial state before each test. The fixtures describe a single run whose first
 * passage is analysed and whose second is pending.
 */
import type { AssessmentView, AttemptAnalysis, StartedRun } from "@quillfield/validators/roadmap";
import { plan, planDrill } from "@quillfield/validators/testing";
import { beforeEach, expect, test, vi } from "vitest";
import { dotCount, useRoadmap } from "./use-roadmap";

const roadmap = { start: vi.fn(), assessment: vi.fn(), build: vi.fn() };
const state = useRoadmap.getState;

const run: StartedRun = {
  sessionId: "run",
  attemptId: "one",
  ordinal: 1,
  totalExpected: 3,
  passage: "a b",
  language: "en",
  keyboardLayout: "qwerty",
  resumed: false,
};
/**
 * The store checks just that an analysis is there and passes it on whole, so a headline is enough
 * here.
 */
const analysis = { headline: "“b” slips" } as AttemptAnalysis;
const two = { id: "two", ordinal: 2, passage: "c d" };
const latest = { attemptId: "one", ordinal: 1, status: "ready", analysis } as const;
/**
 * The same run as the service reports it: one passage handed in, its analysis ready, and the
 * second passage waiting to be typed.
 */
const view: AssessmentView = {
  ...run,
  status: "assessing",
  profile: { typesMost: "code", goal: "speed", minutesPerDay: 5, selfRated: "fast" },
  submittedCount: 1,
  pendingAttempt: two,
  latestAnalysis: latest,
};

beforeEach(() => {
  vi.stubGlobal("window", { api: { roadmap } });
  roadmap.build.mockResolvedValue({ ok: true, roadmapId: null });
  // The second argument replaces the state instead of merging it, so nothing that an earlier test
  // set is left over.
  useRoadmap.setState(useRoadmap.getInitialState(), true);
});

test("a start that is refused says when to come back, and leads back to the questions", async () => {
  roadmap.start.mockResolvedValue({ ok: false, code: "rate_limited", retryAfterMs: 5 });
  await state().start({} as never);
  expect(state()).toMatchObject({ phase: "error", errorCode: "rate_limited", retryAfterMs: 5 });
  // The failed start noted "onboarding" as its origin, and that is the phase the dismissal returns
  // to.
  state().dismissError();
  expect(state()).toMatchObject({ phase: "onboarding", errorCode: null, retryAfterMs: null });
  // A rejected call has no code of its own. The store turns it into "network", so start itself
  // doesn't reject.
  roadmap.start.mockRejectedValue(new Error("gone"));
  await state().start({} as never);
  expect(state()).toMatchObject({ phase: "error", errorCode: "network" });
});

// Each row gives a name, what differs from the view above, the state expected after resuming, and
// how many times the plan is asked for.
test.each<[string, Partial<AssessmentView>, object, number]>([
  ["types the next passage", {}, { phase: "typing", run: { attemptId: "two", resumed: true } }, 0],
  [
    "waits for an analysis that is being written",
    { pendingAttempt: null, latestAnalysis: { ...latest, status: "pending", analysis: null } },
    { phase: "analysing", run: { attemptId: "one" } },
    0,
  ],
  [
    "asks for the plan",
    { pendingAttempt: null, submittedCount: 3 },
    { phase: "building", runComplete: true, run: { attemptId: "", passage: "", ordinal: 3 } },
    1,
  ],
  [
    "waits for a plan that is asked for",
    { pendingAttempt: null, status: "planning" },
    { phase: "building" },
    0,
  ],
])("a parked run %s", async (_, change, expected, builds) => {
  // Nothing is parked before the first read, so resuming has to leave the store idle.
  state().resume();
  expect(state().phase).toBe("idle");
  roadmap.assessment.mockResolvedValue({ ...view, ...change });
  await state().refreshParked();
  state().resume();
  expect(state()).toMatchObject({ ...expected, parked: null });
  expect(roadmap.build).toHaveBeenCalledTimes(builds);
});

test("an analysis is reviewed once it is written, and the count never falls", () => {
  // The count starts at 2 while the view knows of 1. The store takes the larger, so 2 must still
  // stand after the review begins.
  useRoadmap.setState({ phase: "typing", run, submittedCount: 2 });
  // Views and coach texts count only in the "analysing" phase, so both calls have to pass without
  // a trace while the user types.
  state().applyServerUpdate(view);
  state().setCoachText("early");
  expect(state()).toMatchObject({ phase: "typing", coachText: "" });

  state().beginSubmit();
  state().setCoachText("words");
  state().applyServerUpdate({ ...view, latestAnalysis: { ...latest, status: "pending" } });
  expect(state()).toMatchObject({ phase: "analysing", coachText: "words" });
  state().applyServerUpdate(view);
  expect(state()).toMatchObject({
    phase: "reviewing",
    analysis,
    submittedCount: 2,
    runComplete: false,
    run: { sessionId: "run", attemptId: "two", passage: "c d" },
  });
  state().advance();
  expect(state()).toMatchObject({ phase: "typing", analysis: null });

  // With no pending passage in the view the run is complete, so the next advance leads to
  // "building" and not back to typing.
  state().beginSubmit();
  state().applyServerUpdate({ ...view, pendingAttempt: null });
  expect(state()).toMatchObject({ phase: "reviewing", runComplete: true });
  state().advance();
  expect(state().phase).toBe("building");
});

test("only the run's own plan is the new one", () => {
  useRoadmap.setState({ phase: "building", run });
  const drills = [planDrill(), planDrill()];
  // Neither of these two may end the wait: the first belongs to another session, and the second to
  // this run but is still being written.
  state().applyRoadmapUpdate(plan(drills));
  state().applyRoadmapUpdate(plan(drills, { roadmapSessionId: "run", status: "building" }));
  expect(state().phase).toBe("building");
  state().applyRoadmapUpdate(plan(drills, { roadmapSessionId: "run" }));
  expect(state()).toMatchObject({ phase: "ready", drillCount: 2 });
});

test("an answer that comes after the overlay was closed opens nothing", async () => {
  useRoadmap.setState({ phase: "reviewing", run });
  roadmap.build.mockResolvedValue({ ok: false, code: "network" });
  // Not awaited, so that close() comes between the call and its answer. Closing clears the run,
  // and build() drops a failure when the run is no longer the one it began with.
  const building = state().build();
  state().close();
  await building;
  state().applySubmit({ ok: false, code: "network" });
  expect(state().phase).toBe("idle");

  // The same failure with the run still in place does show, and leads back to "building".
  useRoadmap.setState({ run });
  await state().build();
  expect(state()).toMatchObject({ phase: "error", errorOrigin: "building" });
});

test.each([
  [null, 0, 1],
  [3, 1, 3],
  [3, 2, 3],
  [3, 3, 4],
  [5, 2, 5],
])(
  "a run of at least %s passages has, after %d, %d dots",
  (totalExpected, submittedCount, dots) => {
    // The dots are the larger of the expected total and one more than the count handed in: 3
    // expected and 3 done give 4, while 5 expected and 2 done stay at 5.
    const begun = totalExpected === null ? null : { ...run, totalExpected };
    expect(dotCount({ run: begun, submittedCount })).toBe(dots);
  },
);
