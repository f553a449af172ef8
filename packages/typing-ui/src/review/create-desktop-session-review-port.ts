import { getApi, useUi } from "@quillfield/app-state";
import { SessionAiReviewResult } from "@quillfield/validators/sessions";
import type { AiReviewState, SessionReviewPort } from "../ports/typing-ports";
import { closeTypingLayers } from "../screen/typing-layer";

/** Until the roadmap has been opened, nobody is known to follow one. */
let isRoadmapWelcome = () => true;

/** The roadmap tells here whether a review may invite to it. */
export function suggestRoadmapWhen(isWelcome: () => boolean): void {
  isRoadmapWelcome = isWelcome;
}

/** Reads and requests reviews online, and leads on to the roadmap. */
export const createDesktopSessionReviewPort = (): SessionReviewPort => ({
  get: (sessionId) => read(() => getApi().session.aiReview({ sessionId })),
  request: (sessionId) => read(() => getApi().session.requestAiReview({ sessionId })),
  onTryRoadmap() {
    closeTypingLayers();
    useUi.getState().setActiveScreen("roadmap");
  },
  suggestRoadmap: () => isRoadmapWelcome(),
});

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
