/*
 * Shows the head of the detail page: the blob, the title, the key figures and the large start
 * button. It loads and decides nothing about starting; the state and `canStart` come from the
 * parent, and a click goes back through `onStart`.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import { Badge, Button, cn } from "@quillfield/design-system";
import type { CompetitionSummary } from "@quillfield/validators/competitions";
import type { ReactNode } from "react";
import {
  attemptsLeft,
  type CompetitionCardState,
  competitionActionLabel,
  isCompetitionDimmed,
} from "../competitions/card-state";
import { CompetitionBlob } from "../competitions/competition-blob";
import { countdownUrgency, formatCountdown, URGENCY_CLASS } from "../competitions/countdown";
import { TypeBadge } from "../competitions/type-badge";

interface CompetitionHeroProps {
  competition: CompetitionSummary;
  /**
   * Has to be worked out from the same `competition` and `now`, or the badge and the button would
   * contradict the countdown.
   */
  state: CompetitionCardState;
  now: number;
  /**
   * Carried by the blob, whose own entrance is switched off here.
   */
  viewTransitionName?: string | undefined;
  /**
   * Separate from the state: while the passage is loading, an open competition already reads
   * "Start attempt", but the button is disabled.
   */
  canStart: boolean;
  onStart: () => void;
}

export function CompetitionHero({
  competition,
  state,
  now,
  viewTransitionName,
  canStart,
  onStart,
}: CompetitionHeroProps) {
  const { id, type, title, endsAt, attemptsMax, languages } = competition;
  const left = endsAt - now;
  // Taken from the state and not from `left`, because a competition can be stored as closed before
  // its end. The countdown then gives way to "Closed", so `left` goes unused.
  const isClosed = state.kind === "closed";
  return (
    <section className="relative isolate flex flex-col items-start gap-5 overflow-hidden rounded-2xl border bg-card p-8">
      <CompetitionBlob
        competitionId={id}
        type={type}
        animateIn={false}
        dimmed={isCompetitionDimmed(state)}
        viewTransitionName={viewTransitionName}
        className="-z-10 absolute end-0 top-0 @2xl:size-56 size-36 opacity-90"
      />
      <div className="flex gap-2">
        <TypeBadge type={type} />
        {isClosed && <Badge variant="outline">Closed</Badge>}
      </div>
      <h2 className="text-balance @2xl:pe-40 pe-28 font-display font-extrabold text-3xl leading-tight tracking-tight">
        {title}
      </h2>
      <dl className="flex flex-wrap gap-x-10 gap-y-4">
        {isClosed ? (
          <Figure label="Status" className="text-muted-foreground">
            Closed
          </Figure>
        ) : (
          <Figure label="Ends in" className={URGENCY_CLASS[countdownUrgency(left)]}>
            {formatCountdown(left)}
          </Figure>
        )}
        <Figure label="Attempts left">
          {attemptsLeft(competition)}/{attemptsMax}
        </Figure>
        <Figure label="Languages">{languages.length}</Figure>
      </dl>
      <div className="flex flex-wrap items-center gap-x-4 gap-y-2">
        <Button
          size="lg"
          disabled={!canStart}
          analyticsId={AnalyticsControl.CompetitionsStartAttempt}
          onClick={onStart}
        >
          {competitionActionLabel(state)}
        </Button>
        {state.kind === "open" && (
          <p className="text-muted-foreground text-sm">
            Runs uninterrupted — your score is submitted automatically.
          </p>
        )}
      </div>
    </section>
  );
}

interface FigureProps {
  label: string;
  className?: string;
  children: ReactNode;
}

/**
 * One label and value pair for the `dl` above, which allows a `div` around each pair. `className`
 * reaches only the value, so an urgency colour leaves the label muted.
 */
const Figure = ({ label, className, children }: FigureProps) => (
  <div className="flex flex-col gap-1">
    <dt className="font-medium text-muted-foreground text-xs uppercase tracking-wider">{label}</dt>
    <dd className={cn("font-semibold font-typing text-xl tabular-nums", className)}>{children}</dd>
  </div>
);
