/*
 * Shows how the user's error rates and target speed moved between the previous plan and this one.
 * PreviousCard picks between the comparison and a sentence on why there is none, which differs for
 * a first plan and for past plans that couldn't be read. Comparison lists the improved skills
 * before the regressed ones and closes with the change in target.
 */
import { SectionCard } from "@quillfield/design-system";
import {
  type RoadmapPreviousReport,
  type RoadmapSessionReport,
  skillLabel,
} from "@quillfield/roadmap";

/**
 * Counts for each direction separately, so the list can hold up to six rows.
 */
const SHOWN_MOVES = 3;

interface PreviousCardProps {
  report: RoadmapSessionReport;
  /** Whether the plans before this one could be read. */
  isPastKnown: boolean;
}

/** What changed since the plan before this one. */
export const PreviousCard = ({ report: { previous }, isPastKnown }: PreviousCardProps) => (
  <SectionCard title="Since your last roadmap">
    {previous ? (
      <Comparison {...previous} />
    ) : (
      <p className="text-muted-foreground text-sm">
        {isPastKnown
          ? "This is your first plan. Once you re-assess, what changed appears here."
          : "Your past roadmaps need a connection. What changed appears here once there is one."}
      </p>
    )}
  </SectionCard>
);

function Comparison({ improvedSkills, regressedSkills, wpmTargetDelta }: RoadmapPreviousReport) {
  const improved = improvedSkills.slice(0, SHOWN_MOVES);
  const regressed = regressedSkills.slice(0, SHOWN_MOVES);
  return (
    <>
      {improved.length + regressed.length === 0 ? (
        <p className="text-muted-foreground text-sm">
          Nothing was measured in both runs, so there is nothing to compare yet.
        </p>
      ) : (
        <ul className="flex flex-col gap-3">
          {improved.map((move) => (
            <Movement key={move.skill} {...move} improved />
          ))}
          {regressed.map((move) => (
            <Movement key={move.skill} {...move} improved={false} />
          ))}
        </ul>
      )}
      <p className="text-muted-foreground text-xs">{targetSentence(wpmTargetDelta)}</p>
    </>
  );
}

interface MovementProps {
  skill: string;
  /** Between two rates from 0 to 1. */
  errorRateDelta: number;
  /**
   * Decides the wording and the colour. The sign of errorRateDelta isn't looked at.
   */
  improved: boolean;
}

function Movement({ skill, errorRateDelta, improved }: MovementProps) {
  // Rates become percentage points: from 0.02 to 0.0323 is 1.23, shown as "1.2 pts". A move of
  // 0.04 points would round to "0.0", so anything under 0.1 reads "<0.1".
  const points = Math.abs(errorRateDelta) * 100;
  return (
    <li className="flex items-baseline gap-2 text-sm">
      <span
        className={`shrink-0 font-medium text-xs ${improved ? "text-signal-emerald" : "text-signal-amber"}`}
      >
        {improved ? "Fewer" : "More"} errors
      </span>
      <span className="min-w-0 flex-1 truncate">{skillLabel(skill)}</span>
      <span className="shrink-0 text-muted-foreground text-xs tabular-nums">
        {points < 0.1 ? "<0.1" : points.toFixed(1)} pts
      </span>
    </li>
  );
}

function targetSentence(wpmTargetDelta: number): string {
  if (wpmTargetDelta === 0) return "Your target speed is unchanged.";
  // The words carry the direction, so the number loses its sign: 2.4 reads "went up 2 WPM" and
  // -2.4 "came down 2 WPM".
  const change = Math.abs(Math.round(wpmTargetDelta));
  return wpmTargetDelta > 0
    ? `Your target speed went up ${change} WPM.`
    : `Your target speed came down ${change} WPM.`;
}
