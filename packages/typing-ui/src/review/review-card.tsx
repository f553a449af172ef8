/*
 * Lays out a finished review: headline and summary first, then the lists and notes that have
 * content, and last an optional invitation to the roadmap. Empty lists and notes are left out,
 * together with any heading they would have had. The invitation needs both a handler to open the
 * roadmap and an answer from suggestRoadmap that doesn't decline it.
 */
import type { AnalyticsControl } from "@quillfield/analytics";
import { Button } from "@quillfield/design-system";
import type { SessionReview } from "@quillfield/validators/sessions";
import { type ReactNode, useMemo } from "react";
import type { SessionReviewPort } from "../ports/typing-ports";

/**
 * Both picked members may be absent, with opposite effects: without onTryRoadmap there is no
 * invitation, while without suggestRoadmap the invitation counts as welcome.
 */
export interface ReviewCardProps
  extends Pick<SessionReviewPort, "onTryRoadmap" | "suggestRoadmap"> {
  review: SessionReview;
  roadmapId: AnalyticsControl;
}

export function ReviewCard({ review, onTryRoadmap, suggestRoadmap, roadmapId }: ReviewCardProps) {
  const { headline, summary, strengths, focus, nextSteps, tip, trendNote, motivation } = review;
  // Settled with the review: the invitation neither comes nor goes while somebody reads.
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new review asks again
  const isRoadmapWelcome = useMemo(() => suggestRoadmap?.() ?? true, [review, suggestRoadmap]);
  // A focus entry is keyed by target and reason together, so one target may appear twice with
  // different reasons. Its pre-wrap style keeps spaces inside a target that HTML would otherwise
  // collapse.
  return (
    <div className="flex max-w-[70ch] flex-col gap-5 text-sm leading-relaxed">
      <div className="flex flex-col gap-2">
        <p className="text-balance font-bold font-display text-xl leading-snug">{headline}</p>
        <p>{summary}</p>
      </div>
      {strengths.length > 0 && (
        <Passage heading="What went well">
          <Bullets items={strengths} />
        </Passage>
      )}
      {focus.length > 0 && (
        <Passage heading="Work on next">
          {focus.map(({ target, why }) => (
            <p key={`${target} ${why}`}>
              <span className="whitespace-pre-wrap font-bold font-typing">{target}</span>
              {` — ${why}`}
            </p>
          ))}
        </Passage>
      )}
      {nextSteps.length > 0 && (
        <Passage heading="Next steps">
          <Bullets items={nextSteps} />
        </Passage>
      )}
      {tip && (
        <Passage heading="Try this">
          <p>{tip}</p>
        </Passage>
      )}
      {trendNote && <p className="text-muted-foreground italic">{trendNote}</p>}
      {motivation && <p className="font-medium">{motivation}</p>}
      {onTryRoadmap && isRoadmapWelcome && (
        <div className="flex flex-col items-start gap-3 border-t pt-5">
          <Passage heading="Ready for something more structured?">
            {review.roadmapReason && (
              <p className="text-muted-foreground">{review.roadmapReason}</p>
            )}
          </Passage>
          <Button
            variant="outline"
            size="sm"
            analyticsId={roadmapId}
            onClick={() => onTryRoadmap()}
          >
            Open the Roadmap
          </Button>
        </div>
      )}
    </div>
  );
}

/**
 * The level 4 heading sits below the level 3 heading of the surrounding panel.
 */
function Passage({ heading, children }: { heading: string; children: ReactNode }) {
  return (
    <div className="flex flex-col gap-1.5">
      <h4 className="font-semibold">{heading}</h4>
      {children}
    </div>
  );
}

/**
 * The text of an item is also its key, so items need to be distinct within one list.
 */
function Bullets({ items }: { items: string[] }) {
  return (
    <ul className="flex list-disc flex-col gap-1 ps-5 marker:text-muted-foreground">
      {items.map((item) => (
        <li key={item}>{item}</li>
      ))}
    </ul>
  );
}
