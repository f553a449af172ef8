/*
 * Turns the state of an AI review into what a panel shows: an offer to generate one, a waiting
 * note, the finished card, or a message saying why there is none. It keeps no state of its own.
 * The generate and retry buttons both call onRequest, and the outcome comes back as a new state
 * through the props. The wording supplies the pending note and the analytics ids, so one body can
 * serve different panels.
 */
import type { AnalyticsControl } from "@quillfield/analytics";
import { Button } from "@quillfield/design-system";
import type { AiReviewState, SessionReviewPort } from "../ports/typing-ports";
import { retryCopy } from "./retry-copy";
import { ReviewCard } from "./review-card";

/** What sets the panels of the results and of the replay viewer apart. */
export interface ReviewWording {
  pendingNote: string;
  generateId: AnalyticsControl;
  retryId: AnalyticsControl;
  roadmapId: AnalyticsControl;
}

export interface AiReviewBodyProps
  extends Pick<SessionReviewPort, "onTryRoadmap" | "suggestRoadmap"> {
  state: AiReviewState;
  /**
   * Disables both the generate and the retry button, so a request can't be repeated while one is
   * under way.
   */
  busy: boolean;
  onRequest(): void;
  wording: ReviewWording;
}

export function AiReviewBody(props: AiReviewBodyProps) {
  const { state, busy, onRequest, onTryRoadmap, suggestRoadmap, wording } = props;
  const retry = (
    <Button
      variant="outline"
      size="sm"
      disabled={busy}
      analyticsId={wording.retryId}
      onClick={onRequest}
    >
      Try again
    </Button>
  );
  // There is no default case, so a status added to AiReviewState needs its own case here or it
  // ends without a view.
  switch (state.status) {
    case "none":
      return (
        <Message text="Let the coach read this run and tell you what to work on next.">
          <Button
            variant="outline"
            size="sm"
            disabled={busy}
            analyticsId={wording.generateId}
            onClick={onRequest}
          >
            {busy ? "Starting…" : "Generate AI review"}
          </Button>
        </Message>
      );
    case "pending":
      return <Message text="Reading your run…" note={wording.pendingNote} />;
    case "ready":
      return (
        <ReviewCard
          review={state.review}
          onTryRoadmap={onTryRoadmap}
          suggestRoadmap={suggestRoadmap}
          roadmapId={wording.roadmapId}
        />
      );
    case "failed":
      return state.canRetry ? (
        <Message text="We couldn't review this run.">{retry}</Message>
      ) : (
        <Message
          text="We couldn't review this run."
          note="We tried a few times. Give the next run a go instead."
        />
      );
    case "rate_limited": {
      const { retryAfterMs } = state;
      // Null means that no waiting time is known. The explicit comparison matters because 0 is a
      // number to be worded too: retryCopy rounds it up to one minute.
      const wait = retryAfterMs === null ? "Try again tomorrow." : retryCopy(retryAfterMs);
      return (
        <p className="text-muted-foreground text-sm">
          {`You've used up today's AI reviews. ${wait}`}
        </p>
      );
    }
    case "error":
      return <Message text="We couldn't load your review.">{retry}</Message>;
  }
}

function Message(props: { text: string; note?: string; children?: React.ReactNode }) {
  return (
    <div className="flex flex-wrap items-center justify-between gap-x-6 gap-y-3">
      <div className="flex min-w-0 flex-col gap-1">
        <p className="text-sm">{props.text}</p>
        {props.note && <p className="text-muted-foreground text-xs">{props.note}</p>}
      </div>
      {props.children}
    </div>
  );
}
