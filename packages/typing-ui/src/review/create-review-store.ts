import { createAnswerGuard } from "@quillfield/app-state";
import { createStore, type StoreApi } from "zustand/vanilla";
import type { AiReviewState, SessionReviewPort } from "../ports/typing-ports";

export const REVIEW_POLL_MS = 4000;
export const REVIEW_POLL_TIMEOUT_MS = 3 * 60_000;

export interface ReviewPanelState {
  review: AiReviewState;
  isBusy: boolean;
}

export interface ReviewStore extends StoreApi<ReviewPanelState> {
  /** Loads the review and follows it while it is written, until the answered function is called. */
  watch(): () => void;
  /** Has the review written, unless that is being asked for already. */
  request(): Promise<void>;
}

/** The review of one run, as one panel shows it. */
export function createReviewStore(port: SessionReviewPort, sessionId: string): ReviewStore {
  const store = createStore<ReviewPanelState>(() => ({
    review: { status: "none" },
    isBusy: false,
  }));
  let polling: ReturnType<typeof setInterval> | undefined;
  const answers = createAnswerGuard();

  function stopFollowing(): void {
    answers.drop();
    clearInterval(polling);
    polling = undefined;
  }

  function show(review: AiReviewState): void {
    if (review.status !== "pending") stopFollowing();
    else polling ??= startPolling();
    store.setState({ review });
  }

  function startPolling(): ReturnType<typeof setInterval> {
    const startedAt = Date.now();
    return setInterval(() => {
      const hasTimedOut = Date.now() - startedAt > REVIEW_POLL_TIMEOUT_MS;
      if (hasTimedOut) show({ status: "failed", canRetry: true });
      else void ask("get");
    }, REVIEW_POLL_MS);
  }

  async function ask(method: "get" | "request"): Promise<void> {
    const isCurrent = answers.expect();
    let answer: AiReviewState;
    try {
      answer = await port[method](sessionId);
    } catch {
      answer = { status: "error" };
    }
    if (isCurrent()) show(answer);
  }

  return {
    ...store,
    watch() {
      void ask("get");
      return stopFollowing;
    },
    async request() {
      if (store.getState().isBusy) return;
      // What was read before the request would take its outcome back.
      stopFollowing();
      store.setState({ isBusy: true });
      await ask("request");
      store.setState({ isBusy: false });
    },
  };
}
