import { getApi, useUi } from "@quillfield/app-state";
import { SessionAiReviewResult } from "@quillfield/validators/sessions";
import type { AiReviewState, SessionReviewPort } from "../ports/typing-ports";

/** The way from a review to the roadmap, through whatever covers its screen. */
export interface RoadmapLink {
  isSuggested(): boolean;
  handBackWindow(): unknown;
  /** Closes every practice overlay that can show a review: the drill's and the academy's. */
  closePractice(): void;
}

/** Reads and requests reviews online. Without a link no review invites to the roadmap. */
export function createDesktopSessionReviewPort(roadmap?: RoadmapLink): SessionReviewPort {
  return {
    get: (sessionId) => read(() => getApi().session.aiReview({ sessionId })),
    request: (sessionId) => read(() => getApi().session.requestAiReview({ sessionId })),
    ...(roadmap && {
      onTryRoadmap() {
        const { closeTyping, setActiveScreen } = useUi.getState();
        void roadmap.handBackWindow();
        closeTyping();
        roadmap.closePractice();
        setActiveScreen("roadmap");
      },
      suggestRoadmap: () => roadmap.isSuggested(),
    }),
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
