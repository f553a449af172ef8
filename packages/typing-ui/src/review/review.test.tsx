// @vitest-environment jsdom
import { AnalyticsSheet } from "@quillfield/analytics";
import { useUi } from "@quillfield/app-state";
import type { SessionAiReviewResult, SessionReview } from "@quillfield/validators/sessions";
import { act, cleanup, fireEvent, render, screen } from "@testing-library/react";
import { afterEach, beforeEach, describe, expect, test, vi } from "vitest";
import type { AiReviewState, SessionReviewPort } from "../ports/typing-ports";
import { TypingLayer } from "../screen/typing-layer";
import { AiReviewRegion, AiReviewSection } from "./ai-review-panel";
import {
  createDesktopSessionReviewPort,
  suggestRoadmapWhen,
} from "./create-desktop-session-review-port";
import { REVIEW_POLL_MS } from "./create-review-store";
import { retryCopy } from "./retry-copy";

/**
 * The lists are empty, so the card shows no passages for strengths, focus or next steps. The
 * roadmap test relies on this when it counts level 4 headings.
 */
const review: SessionReview = {
  headline: "Steady hands",
  summary: "You kept an even rhythm for the whole run.",
  strengths: [],
  focus: [],
  nextSteps: [],
  tip: "",
  motivation: "",
  roadmapReason: "",
  trendNote: "",
};
const ready: AiReviewState = { status: "ready", review, generatedAt: 1 };

const MINUTE = 60_000;
// Waits are rounded up, first to minutes and then to hours, and never fall below one minute. 59
// minutes and 1 ms become 60 minutes, which reads as 1 hour; 60 minutes and 1 ms become 61
// minutes, which reads as 2 hours.
test.each([
  [-5, "1 minute"],
  [MINUTE, "1 minute"],
  [MINUTE + 1, "2 minutes"],
  [59 * MINUTE, "59 minutes"],
  [59 * MINUTE + 1, "1 hour"],
  [60 * MINUTE + 1, "2 hours"],
])("a wait of %i ms reads as %s", (wait, words) => {
  expect(retryCopy(wait)).toBe(`Try again in ${words}.`);
});

describe("createDesktopSessionReviewPort", () => {
  afterEach(() => void vi.unstubAllGlobals());

  const answered = { ok: true, review: null, generatedAt: null } as const;
  // Pairs raw answers with the states they must become. The row with the headline "No" ends as an
  // error although it carries a review, so it has to fail validation before toState sees it.
  test.each<[unknown, AiReviewState]>([
    [{ ...answered, status: "ready", review, generatedAt: 1 }, ready],
    [
      { ...answered, status: "ready" },
      { status: "failed", canRetry: true },
    ],
    [{ ...answered, status: "pending" }, { status: "pending" }],
    [
      { ok: false, code: "too_many_attempts" },
      { status: "failed", canRetry: false },
    ],
    [
      { ok: false, code: "rate_limited" },
      { status: "rate_limited", retryAfterMs: null },
    ],
    [{ ok: false, code: "signed_out" }, { status: "error" }],
    [{ ...answered, status: "ready", review: { ...review, headline: "No" } }, { status: "error" }],
    [undefined, { status: "error" }],
  ])("reads %j", async (answer, state) => {
    const call = async () => answer as SessionAiReviewResult;
    // One function stands behind both calls, so get and request must translate the same answer
    // alike.
    vi.stubGlobal("api", { session: { aiReview: call, requestAiReview: call } });
    const port = createDesktopSessionReviewPort();
    expect(await port.get("run")).toEqual(state);
    expect(await port.request("run")).toEqual(state);
  });

  test("a failing bridge is an error", async () => {
    // A failure while reaching the bridge has to come back as a state, not as a rejected promise.
    vi.stubGlobal("api", undefined);
    expect(await createDesktopSessionReviewPort().get("run")).toEqual({ status: "error" });
  });

  test("clears the way to the roadmap", () => {
    const close = vi.fn();
    const { unmount } = render(
      <TypingLayer label="Drill" analyticsSheet={AnalyticsSheet.RoadmapDrill} onClose={close}>
        results
      </TypingLayer>,
    );
    const port = createDesktopSessionReviewPort();
    port.onTryRoadmap?.();
    expect(useUi.getState().activeScreen).toBe("roadmap");
    // The mock doesn't remove the layer, so it stays registered until this unmount. The second
    // call then finds no open layer, and close remains at one call.
    unmount();
    port.onTryRoadmap?.();
    expect(close).toHaveBeenCalledTimes(1);
  });

  test("invites nobody who follows a roadmap", () => {
    const port = createDesktopSessionReviewPort();
    expect(port.suggestRoadmap?.()).toBe(true);
    // The port asks the module's current function at each call, so a port made earlier sees the
    // change. The replacement isn't undone, so a test that needs the default has to run before
    // this one.
    suggestRoadmapWhen(() => false);
    expect(port.suggestRoadmap?.()).toBe(false);
  });
});

describe("AiReviewSection", () => {
  beforeEach(() => void vi.useFakeTimers());
  // Unmounting comes first, so that a polling interval is cleared by the same fake clock that
  // created it.
  afterEach(() => {
    cleanup();
    vi.useRealTimers();
  });

  /** Answers in the test's own order. */
  function createPort() {
    // Each call is recorded and stays open until the test answers it, so an index in this array is
    // the order of asking.
    const asked: { method: string; answer(state: AiReviewState): Promise<void> }[] = [];
    const ask = (method: string) => () =>
      new Promise<AiReviewState>((resolve) => {
        // Wrapping the answer in act lets React apply the resulting state before the test goes on.
        asked.push({ method, answer: (state) => act(async () => resolve(state)) });
      });
    const port: SessionReviewPort = { get: ask("get"), request: ask("request") };
    return { port, asked };
  }
  const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));
  const click = (name: string) => fireEvent.click(screen.getByRole("button", { name }));

  test("keeps a request's outcome when the first load answers late", async () => {
    const { port, asked } = createPort();
    render(<AiReviewSection port={port} sessionId="run" />);
    click("Generate AI review");
    // The button is disabled by now, so this click must not add a second request.
    click("Starting…");
    expect(asked.map(({ method }) => method)).toEqual(["get", "request"]);
    await asked[1]?.answer({ status: "pending" });
    // Starting the request dropped the first load, so its late "none" must not replace the pending
    // state.
    await asked[0]?.answer({ status: "none" });
    expect(screen.getByText("Reading your run…")).toBeTruthy();
    await pass(REVIEW_POLL_MS);
    await asked[2]?.answer(ready);
    expect(screen.getByText("Steady hands")).toBeTruthy();
    // A ready review ends the polling: ten more intervals leave the count at three.
    await pass(10 * REVIEW_POLL_MS);
    expect(asked).toHaveLength(3);
  });

  test("gives up after three minutes, and gives a new request as long", async () => {
    const { port, asked } = createPort();
    render(<AiReviewSection port={port} sessionId="run" />);
    await asked[0]?.answer({ status: "pending" });
    // Polling every 4,000 ms gives 45 calls in 180,000 ms, and the first load makes 46. The tick
    // at exactly 180,000 ms still asks, because only a longer time counts as timed out.
    await pass(180_000);
    expect(asked).toHaveLength(46);
    await pass(REVIEW_POLL_MS);
    click("Try again");
    // Index 1 is a poll from the round that has ended, so its answer is ignored. Index 46 is the
    // new request, whose pending answer starts a fresh three minutes.
    await asked[1]?.answer({ status: "none" });
    await asked[46]?.answer({ status: "pending" });
    await pass(180_000);
    expect(screen.getByText("Reading your run…")).toBeTruthy();
  });

  test("starts anew for another run and drops the former one's answers", async () => {
    const { port, asked } = createPort();
    const { rerender, unmount } = render(<AiReviewRegion aiReview={port} sessionId="one" />);
    await asked[0]?.answer({ status: "pending" });
    await pass(REVIEW_POLL_MS);
    rerender(<AiReviewRegion aiReview={port} sessionId="two" />);
    // Index 1 is a poll for run "one" and index 2 the first load for run "two", so this late
    // answer must not appear in the new panel.
    await asked[1]?.answer(ready);
    expect(screen.getByRole("button", { name: "Generate AI review" })).toBeTruthy();
    await asked[2]?.answer({ status: "pending" });
    unmount();
    await pass(2 * REVIEW_POLL_MS);
    expect(asked).toHaveLength(3);
  });

  test.each([
    [undefined, true],
    [() => true, true],
    [() => false, false],
  ])("invites to the roadmap only where that is welcome", async (suggestRoadmap, isInvited) => {
    const onTryRoadmap = vi.fn();
    const port = { get: async () => ready, request: async () => ready, onTryRoadmap };
    render(
      <AiReviewSection
        port={suggestRoadmap ? { ...port, suggestRoadmap } : port}
        sessionId="run"
      />,
    );
    // No time needs to pass; this only lets the promise of the first load settle.
    await pass(0);
    expect(screen.queryAllByRole("heading", { level: 4 })).toHaveLength(isInvited ? 1 : 0);
    if (isInvited) click("Open the Roadmap");
    expect(onTryRoadmap).toHaveBeenCalledTimes(isInvited ? 1 : 0);
  });
});
