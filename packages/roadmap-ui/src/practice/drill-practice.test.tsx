// @vitest-environment jsdom
import { useSession } from "@quillfield/app-state";
import { TooltipProvider } from "@quillfield/design-system";
import { planDrill } from "@quillfield/validators/testing";
import { act, cleanup, fireEvent, render, screen } from "@testing-library/react";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { DrillPracticeOverlay } from "./drill-practice-overlay";
import { closeDrillPractice, useDrillPractice } from "./use-drill-practice";

/**
 * Kept outside the tests so that an assertion can reach the same mocks that the overlay calls
 * through window.api.
 */
const roadmap = { completeDrill: vi.fn(), plan: vi.fn(), dashboard: vi.fn() };
const save = vi.fn();
/**
 * Two characters long, so the second "b" ends a run and sets off its save.
 */
const drill = planDrill({ title: "The way to “b”", passage: "bb" });

const show = () =>
  render(
    <TooltipProvider>
      <DrillPracticeOverlay />
    </TooltipProvider>,
  );

// Two tests put other answers into these mocks, and clearing the calls doesn't bring the defaults
// back, so they are set before each test.
beforeEach(() => {
  save.mockResolvedValue(true);
  roadmap.completeDrill.mockResolvedValue({ ok: false, code: "not_found" });
  roadmap.plan.mockResolvedValue({ roadmap: null, everFetched: false });
  roadmap.dashboard.mockResolvedValue({ runs: [], history: null });
  Object.assign(window, {
    api: {
      roadmap,
      session: { save, aiReview: async () => null },
      window: { isFullscreen: async () => true, setFullscreen: async () => {} },
    },
  });
  useSession.setState({ phase: "signed-in" });
  show();
});
// The drill lives in a store that outlasts the rendered tree, so it has to be closed as well.
// Clearing the calls lets the next test count only its own.
afterEach(() => {
  closeDrillPractice();
  cleanup();
  vi.clearAllMocks();
});

/**
 * The async act waits for the effects and promises that opening a drill sets off, so a key can be
 * typed right after it.
 */
const open = (opened = drill) =>
  act(async () => useDrillPractice.getState().open(opened, "dvorak"));
const type = (key: string) =>
  act(async () => fireEvent.keyDown(screen.getByLabelText("Typing input"), { key }));

test("a typed drill is reported for grading, each time", async () => {
  await open();
  await type("b");
  // Read anew meanwhile, it is the same drill, and its run goes on.
  await open({ ...drill });
  await type("b");
  // If nothing was saved, summary is undefined and the next assertion fails, where destructuring
  // undefined would throw.
  const { summary } = save.mock.lastCall?.[0] ?? {};
  expect(summary).toMatchObject({ mode_variant: "drill", keyboard_layout: "dvorak" });
  expect(roadmap.completeDrill).toHaveBeenCalledExactlyOnceWith({
    drillId: drill.id,
    typingSessionId: summary.session_id,
    metrics: { wpmNet: summary.wpm_net, accuracy: 100 },
  });
  // A repeat is graded like the first run. The calls aren't cleared in between, so two in total
  // means one for each run.
  await act(async () => fireEvent.click(screen.getByRole("button", { name: "Repeat" })));
  await type("b");
  await type("b");
  expect(roadmap.completeDrill).toHaveBeenCalledTimes(2);
});

test("a run goes on after a sign-in that took its place, and doesn't count the time", async () => {
  // The clock is set by hand: the first key falls at 1,000 ms, the sign-out at 2,000 and the
  // return at 90,000. Only the second before the sign-out may count, so duration_seconds is 1 and
  // the 88 seconds away are left out.
  const now = vi.spyOn(performance, "now").mockReturnValue(1_000);
  await open();
  await type("b");
  now.mockReturnValue(2_000);
  useSession.setState({ phase: "signed-out" });
  cleanup();
  now.mockReturnValue(90_000);
  useSession.setState({ phase: "signed-in" });
  await act(async () => void show());
  await type("b");
  now.mockRestore();
  expect(save.mock.lastCall?.[0].summary).toMatchObject({ duration_seconds: 1 });
});

test("a run that is saved late is credited to its own drill, and not to the one opened since", async () => {
  // A promise runs its executor at once, so finish is the real resolver before any run is saved.
  let finish = (_: boolean) => {};
  save.mockReturnValue(
    new Promise((resolve) => {
      finish = resolve;
    }),
  );
  await open();
  await type("b");
  await type("b");
  act(closeDrillPractice);
  expect(screen.queryByRole("dialog")).toBeNull();
  // The first run's save is still pending here. Its claim holds the id of the drill it was typed
  // for, whichever drill the store has by now.
  await open(planDrill({ passage: "bb" }));
  await act(async () => finish(true));
  expect(roadmap.completeDrill).toHaveBeenCalledExactlyOnceWith(
    expect.objectContaining({ drillId: drill.id }),
  );
});

test("a drill that is still being written opens nothing, and closes the one before", async () => {
  await open();
  await open(planDrill({ passage: null }));
  expect(screen.queryByRole("dialog")).toBeNull();
});

test("a run that just misses its mark reads so, and the mark stays in sight", async () => {
  roadmap.completeDrill.mockResolvedValue({
    ok: true,
    synced: false,
    passed: false,
    verdict: "accuracy_short",
    required: { wpm: null, accuracy: 66.7 },
    shortfall: { wpm: 0, accuracy: 0.03 },
  });
  await open(planDrill({ passage: "bbb", passWpm: null, passAccuracy: 66.7 }));
  // Two of three keys are right, which is 66.67% against a mark of 66.7%. Rounded to the nearest
  // whole number, both would read 67% and the run would seem to have passed, so its own figure is
  // cut to 66%.
  for (const key of ["b", "v", "b"]) await type(key);
  expect(screen.getByText("Target 67% accuracy")).toBeTruthy();
  expect(screen.getByText(/^This run \d+ WPM · 66% — accuracy short$/)).toBeTruthy();
  expect(screen.getByText("66.6%")).toBeTruthy();
});
