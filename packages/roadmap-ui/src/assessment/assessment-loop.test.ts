// @vitest-environment jsdom
import type { AssessmentView, StartedRun } from "@quillfield/validators/roadmap";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { type AssessmentLoop, startAssessmentLoop } from "./assessment-loop";
import { useRoadmap } from "./use-roadmap";

/**
 * The answers of submit and assessment are set before each test; the ones given here hold for all
 * tests.
 */
const roadmap = {
  submit: vi.fn(),
  assessment: vi.fn(),
  current: vi.fn(async () => null),
  build: vi.fn(),
  openCoach: vi.fn(async () => true),
  closeCoach: vi.fn(async () => true),
  // Returns a function because the loop calls what it got back when it stops.
  onCoachDelta: () => () => {},
};
const save = vi.fn();
const accepted = { ok: true, metrics: { wpmNet: 1 }, analysisStatus: "pending" };
const run = {
  sessionId: "run",
  attemptId: "one",
  ordinal: 1,
  totalExpected: 3,
  passage: "ab",
  keyboardLayout: "qwerty",
} as StartedRun;
/** What the service tells of the passage before, while the next one is typed. */
const before = {
  submittedCount: 1,
  pendingAttempt: { id: "one", ordinal: 2, passage: "ab" },
  latestAnalysis: { status: "ready", analysis: {} },
} as AssessmentView;

let loop: AssessmentLoop;
/**
 * Set when the loop subscribes to roadmap updates; calling it plays a push from the service, which
 * makes the loop ask for news.
 */
let pushUpdate: () => void;
const state = useRoadmap.getState;
/**
 * Advancing by 0 ms lets waiting promises go on without bringing the 20-second backstop nearer.
 */
const settle = () => vi.advanceTimersByTimeAsync(0);

beforeEach(async () => {
  // Comes before the loop starts, so that its interval is a fake one too.
  vi.useFakeTimers();
  vi.spyOn(console, "warn").mockReturnValue();
  // Clearing the mocks forgets their calls but not their answers, so whatever the last test set is
  // overwritten here.
  save.mockResolvedValue(true);
  roadmap.submit.mockResolvedValue(accepted);
  roadmap.assessment.mockResolvedValue(null);
  Object.assign(window, {
    api: {
      roadmap,
      session: { save },
      window: { isFullscreen: async () => true, setFullscreen: async () => {} },
      app: {
        onRoadmapUpdated(listener: () => void) {
          pushUpdate = listener;
          return () => {};
        },
      },
    },
  });
  // The true replaces the whole state instead of merging, so nothing is left of the last test. It
  // must precede the start of the loop, which at once launches the passage of the run it finds.
  useRoadmap.setState({ ...useRoadmap.getInitialState(), phase: "typing", run }, true);
  loop = startAssessmentLoop();
  await settle();
});
afterEach(() => {
  // Stopped while the timers are still fake, as its interval was made by them.
  loop.stop();
  vi.clearAllMocks();
  vi.useRealTimers();
});

/**
 * Two keys finish the passage "ab"; settling then lets the save, the submission and the question
 * after it go through.
 */
async function type() {
  for (const key of "ab") loop.typing.getState().handleKey(key);
  await settle();
}

// The session handed in has to be the one just saved. The push leads to the review, and leaving
// the analysis gives the single closing of the coach: none was open at the start, so none was
// closed then.
test("hands in a finished passage while its coach is heard", async () => {
  expect(loop.typing.getState()).toMatchObject({ phase: "armed", text: "ab", locked: true });
  await type();
  expect(roadmap.submit).toHaveBeenCalledExactlyOnceWith({
    attemptId: "one",
    sessionId: save.mock.lastCall?.[0].summary.session_id,
  });
  expect(save.mock.lastCall?.[0].summary).toMatchObject({ mode_variant: "assessment" });
  expect(roadmap.openCoach).toHaveBeenCalledExactlyOnceWith({ attemptId: "one" });
  expect(state()).toMatchObject({ phase: "analysing", submittedCount: 1 });
  roadmap.assessment.mockResolvedValue(before);
  pushUpdate();
  await settle();
  expect(state().phase).toBe("reviewing");
  expect(roadmap.closeCoach).toHaveBeenCalledTimes(1);
});

// The submission is held open for 25 seconds, past the backstop, while the service still offers
// the analysis of the passage before. Taking that one would end the wait with the wrong words.
test("takes no earlier analysis for the one of a run that is still on its way", async () => {
  roadmap.assessment.mockResolvedValue(before);
  // The promise's executor runs at once, so this is the real resolver before the first key is
  // typed.
  let answer = (_: unknown) => {};
  roadmap.submit.mockReturnValue(
    new Promise((resolve) => {
      answer = resolve;
    }),
  );
  await type();
  await vi.advanceTimersByTimeAsync(25_000);
  expect(state().phase).toBe("analysing");
  roadmap.assessment.mockResolvedValue(null);
  answer(accepted);
  await settle();
  expect(state().phase).toBe("analysing");
});

// The save ends only after the stop, so the loop must drop it by itself. The phase is put back by
// hand to show that nothing moves it afterwards.
test("a run that was closed is not handed in, nor heard of again", async () => {
  let finish = (_: boolean) => {};
  save.mockReturnValue(
    new Promise((resolve) => {
      finish = resolve;
    }),
  );
  await type();
  loop.stop();
  useRoadmap.setState({ phase: "typing" });
  finish(true);
  await settle();
  expect(roadmap.submit).not.toHaveBeenCalled();
  expect(state().phase).toBe("typing");
});

// An implausible run is lost, so its passage is armed again and nothing more is sent. After a
// network failure the same session goes in a second time, and the typed passage stays complete.
test.each([
  ["implausible", "armed", 1],
  ["network", "complete", 2],
])("after %s the passage is %s again", async (code, phase, submissions) => {
  roadmap.submit.mockResolvedValueOnce({ ok: false, code });
  await type();
  expect(state()).toMatchObject({ phase: "error", errorCode: code });
  loop.retry();
  await settle();
  expect(loop.typing.getState().phase).toBe(phase);
  expect(roadmap.submit).toHaveBeenCalledTimes(submissions);
});

// The run was accepted the first time, so the second answer isn't applied and the count stays at
// 1.
test("a run that is analysed once more counts once", async () => {
  await type();
  state().applyServerUpdate({ ...before, latestAnalysis: { status: "failed" } } as AssessmentView);
  loop.retry();
  await settle();
  expect(roadmap.submit).toHaveBeenCalledTimes(2);
  expect(state()).toMatchObject({ phase: "analysing", submittedCount: 1 });
});

// Retrying takes up the attempt that the service holds; its id "two" shows that the run in the
// state was replaced.
test("a busy service is asked for the run that it keeps", async () => {
  useRoadmap.setState({ phase: "error", errorCode: "in_progress", errorOrigin: "onboarding" });
  roadmap.assessment.mockResolvedValue({
    ...before,
    pendingAttempt: { ...before.pendingAttempt, id: "two" },
  });
  loop.retry();
  await settle();
  expect(state()).toMatchObject({ phase: "typing", run: { attemptId: "two" } });
});
