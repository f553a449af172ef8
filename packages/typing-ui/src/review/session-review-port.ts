/*
 * Adapts the bridge's two review calls to the port that the review panel works with. Both go
 * through read, which checks the raw answer against the schema and hands it to toState. A thrown
 * error or an answer that doesn't fit becomes the "error" state, so callers get a state to show
 * and no rejection.
 */
import type { Api } from "@quillfield/validators/ipc";
import { SessionAiReviewResult } from "@quillfield/validators/sessions";
import type { AiReviewState, SessionReviewPort } from "../ports/typing-ports";

export type SessionReviewCalls = Pick<Api["session"], "aiReview" | "requestAiReview">;

/** The roadmap that a review may invite the user to. */
export type RoadmapInvitation = Required<
  Pick<SessionReviewPort, "onTryRoadmap" | "suggestRoadmap">
>;

/** Reviews through the bridge's calls. Without a roadmap no review invites to one. */
export function createSessionReviewPort(
  getCalls: () => SessionReviewCalls,
  roadmap?: RoadmapInvitation,
): SessionReviewPort {
  return {
    // getCalls runs inside read's try and anew for each call, so a failure to obtain the calls
    // also ends as "error".
    get: (sessionId) => read(() => getCalls().aiReview({ sessionId })),
    request: (sessionId) => read(() => getCalls().requestAiReview({ sessionId })),
    ...roadmap,
  };
}

async function read(call: () => Promise<unknown>): Promise<AiReviewState> {
  try {
    const { data } = SessionAiReviewResult.safeParse(await call());
    return data ? toState(data) : { status: "error" };
  } catch {
    return { status: "error" };
  }
}

export function toState(result: SessionAiReviewResult): AiReviewState {
  if (result.ok) {
    const { status, review, generatedAt } = result;
    if (status === "ready" && review) return { status, review, generatedAt };
    // A "ready" that gets this far has no review to show, so it is treated as a failure that can
    // be retried.
    if (status === "ready" || status === "failed") return { status: "failed", canRetry: true };
    return { status };
  }
  switch (result.code) {
    case "rate_limited":
      return { status: "rate_limited", retryAfterMs: result.retryAfterMs ?? null };
    case "too_many_attempts":
      return { status: "failed", canRetry: false };
    default:
      return { status: "error" };
  }
}
