/*
 * Connects a review store to the review body inside a labelled region. The two exported components
 * are thin entries to the same panel and differ in their wording and in the name of the prop that
 * carries the port. The panel builds a store for the port and session, watches it while mounted
 * and passes its state down, while clicks travel back up as store.request().
 */
import { AnalyticsControl } from "@quillfield/analytics";
import { useEffect, useId, useMemo } from "react";
import { useStore } from "zustand";
import type { SessionReviewPort } from "../ports/typing-ports";
import { AiReviewBody, type ReviewWording } from "./ai-review-body";
import { createReviewStore } from "./create-review-store";

const RESULTS_WORDING: ReviewWording = {
  pendingNote: "This takes a few seconds. You can close this — it will be waiting in your replays.",
  generateId: AnalyticsControl.TypingAiReviewGenerate,
  retryId: AnalyticsControl.TypingAiReviewRetry,
  roadmapId: AnalyticsControl.TypingAiReviewOpenRoadmap,
};

const REPLAY_WORDING: ReviewWording = {
  pendingNote:
    "This takes a few seconds. You can leave this page — it will be here when you come back.",
  generateId: AnalyticsControl.ReplayAiReviewGenerate,
  retryId: AnalyticsControl.ReplayAiReviewRetry,
  roadmapId: AnalyticsControl.ReplayAiReviewOpenRoadmap,
};

/** The review of a run that has just finished. */
export function AiReviewSection(props: { port: SessionReviewPort; sessionId: string }) {
  return <AiReviewPanel {...props} wording={RESULTS_WORDING} />;
}

/** The review of a replayed run. */
export function AiReviewRegion(props: { aiReview: SessionReviewPort; sessionId: string }) {
  const { aiReview, sessionId } = props;
  return <AiReviewPanel port={aiReview} sessionId={sessionId} wording={REPLAY_WORDING} />;
}

interface AiReviewPanelProps {
  port: SessionReviewPort;
  sessionId: string;
  wording: ReviewWording;
}

function AiReviewPanel({ port, sessionId, wording }: AiReviewPanelProps) {
  const headingId = useId();
  // A new port object or session id makes a new store, which starts again at "none". Callers
  // therefore need to keep the same port object between renders, or the review would be dropped
  // and loaded anew.
  const store = useMemo(() => createReviewStore(port, sessionId), [port, sessionId]);
  // The function that watch() returns becomes the effect's cleanup, so polling ends on unmount and
  // before a replacement store is watched.
  useEffect(() => store.watch(), [store]);
  const { review, isBusy } = useStore(store);
  return (
    <section
      aria-labelledby={headingId}
      aria-live="polite"
      className="flex flex-col gap-4 rounded-xl border bg-card p-5"
    >
      <h3
        id={headingId}
        className="font-semibold text-muted-foreground text-xs uppercase tracking-wider"
      >
        AI review
      </h3>
      <AiReviewBody
        state={review}
        busy={isBusy}
        onRequest={() => void store.request()}
        onTryRoadmap={port.onTryRoadmap}
        suggestRoadmap={port.suggestRoadmap}
        wording={wording}
      />
    </section>
  );
}
