// @vitest-environment jsdom
import { analytics } from "@quillfield/analytics";
import { useSession } from "@quillfield/app-state";
import type { CompetitionSubmitResult } from "@quillfield/validators/competitions";
import { act, cleanup, fireEvent, render, screen, waitFor } from "@testing-library/react";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { useCompetitions } from "../competitions/use-competitions";
import { RankReveal } from "./rank-reveal";
import { submitCompetitionRun } from "./submit-competition-run";
import { useCompetitionSubmit } from "./use-competition-submit";

/**
 * Hoisted because vi.mock is moved above the imports, and its factory needs this variable to be
 * there by then.
 */
const burst = vi.hoisted(() => vi.fn());
vi.mock(import("@quillfield/design-system"), async (load) => ({
  ...(await load()),
  burstConfetti: burst,
}));

const submitScore = vi.fn<() => Promise<CompetitionSubmitResult>>();
/**
 * Put into the competitions store, so a test sees when closing asks for a refresh, without any
 * request behind it.
 */
const refresh = vi.fn(async () => {});
/**
 * The figures show the rounding in both directions: 97.5 is displayed as 98% and 61.49 as 61.
 */
const ranked = (rank: number): CompetitionSubmitResult => ({
  ok: true,
  result: {
    status: "recorded",
    wpm: 63,
    accuracy: 97.5,
    score: 61.49,
    rank,
    attemptsUsed: 1,
    attemptsRemaining: 4,
  },
});

beforeEach(() => {
  window.api = { competition: { submitScore } } as never;
  useCompetitions.setState({ refresh });
  // Done before rendering, because the store outlives a test and would open the dialog with the
  // run before.
  useCompetitionSubmit.getState().reset();
  vi.spyOn(analytics, "track");
  render(<RankReveal />);
});
afterEach(() => {
  cleanup();
  vi.clearAllMocks();
});

/**
 * The run counts as stored unless told otherwise. A promise that is still open holds the
 * submission back, and false means that storing failed.
 */
const submit = (saved = Promise.resolve(true)) =>
  submitCompetitionRun({ competitionId: "c", sessionId: "s", saved });
/**
 * Sent to the focused element, from where it bubbles up to the dialog's handlers.
 */
const pressEscape = () => fireEvent.keyDown(document.activeElement ?? document, { key: "Escape" });

test("a run is scored once it is stored, and its rank is shown until it is closed", async () => {
  const stored = Promise.withResolvers<boolean>();
  const clearConfetti = vi.fn();
  burst.mockReturnValue(clearConfetti);
  submitScore.mockResolvedValue(ranked(3));
  // The promise is dropped, since it can't settle before the run is stored further down.
  act(() => void submit(stored.promise));
  await screen.findByText("Scoring…");
  // Must have no effect while the run is being scored; the steps after it rely on the dialog still
  // being open.
  pressEscape();
  expect(submitScore).not.toHaveBeenCalled();
  await act(async () => stored.resolve(true));
  expect(submitScore).toHaveBeenCalledExactlyOnceWith({ competitionId: "c", sessionId: "s" });
  await screen.findByText("#3");
  for (const figure of ["98%", "61", "63", "4"]) expect(screen.getByText(figure)).toBeTruthy();
  expect(burst).toHaveBeenCalledTimes(1);
  expect(analytics.track).toHaveBeenCalledWith("competition_score_submitted", {
    competitionId: "c",
  });
  // The refresh and the end of the confetti belong to closing, so neither may have happened yet.
  expect(refresh).not.toHaveBeenCalled();
  expect(clearConfetti).not.toHaveBeenCalled();
  fireEvent.click(screen.getByText("Close"));
  await waitFor(() => expect(clearConfetti).toHaveBeenCalledTimes(1));
  expect(refresh).toHaveBeenCalledTimes(1);
  expect(useCompetitionSubmit.getState().status).toBe("idle");
});

test("the fourth gets no confetti", async () => {
  submitScore.mockResolvedValue(ranked(4));
  await act(() => submit());
  await screen.findByText("#4");
  expect(burst).not.toHaveBeenCalled();
});

// The columns are the code, the text shown, and whether the note on a later submission appears.
// "constructor" has no message but is a name that objects inherit, and must come out as plain
// text.
test.each([
  ["network", /^Network error/, true],
  ["attempts_exhausted", /^No attempts remaining/, false],
  ["constructor", /^constructor$/, false],
])("a refusal with %s says so, and whether the run is tried again", async (code, text, isKept) => {
  submitScore.mockResolvedValue({ ok: false, code });
  await act(() => submit());
  await screen.findByText(text);
  expect(screen.queryByText(/^This run is saved/) !== null).toBe(isKept);
  fireEvent.click(screen.getByText("Close"));
  expect(refresh).not.toHaveBeenCalled();
});

test("a run that couldn't be stored isn't submitted, and a failing call ends too", async () => {
  await act(() => submit(Promise.resolve(false)));
  await screen.findByText(/could not be saved locally/);
  expect(submitScore).not.toHaveBeenCalled();
  // A call that rejects, instead of answering with a code, ends as "network" and doesn't leave the
  // dialog on "Scoring…".
  submitScore.mockRejectedValue(new Error("gone"));
  await act(() => submit());
  await screen.findByText(/^Network error/);
});

test("a late answer shows neither over a newer run nor to another user", async () => {
  const late = Promise.withResolvers<CompetitionSubmitResult>();
  // The first run gets the answer that is held back, the second one rank 1 at once.
  submitScore.mockReturnValueOnce(late.promise).mockResolvedValueOnce(ranked(1));
  const first = submit();
  await act(() => submit());
  await act(async () => {
    // The older run fails after the newer one is done. Its error would replace the rank if
    // submitCompetitionRun didn't compare the store's state with the one it began.
    late.resolve({ ok: false, code: "network" });
    await first;
  });
  expect(useCompetitionSubmit.getState()).toMatchObject({ status: "done", result: { rank: 1 } });
  // A change of user empties the dialog, so the next user doesn't see this rank.
  act(() => useSession.getState().setUser({ id: "ben", name: "Ben", email: "" }));
  expect(useCompetitionSubmit.getState().status).toBe("idle");
});
