/*
 * Draws one competition as a button that hands its id to `onOpen`. The competition and the instant
 * are first turned into a card state, and the dimming, the line under the title and its colour
 * follow from that, so they agree within a render. The card keeps no state of its own: the clock,
 * the selection and the transition name all come from the parent.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import {
  Badge,
  cn,
  FOCUS_RING,
  staggerDelay,
  takeFreeFocus,
  tint,
} from "@quillfield/design-system";
import type { CompetitionSummary } from "@quillfield/validators/competitions";
import { blobPalette } from "../competitions/blob-shape";
import { competitionCardState, isCompetitionDimmed, stateLine } from "../competitions/card-state";
import { CompetitionBlob } from "../competitions/competition-blob";
import { countdownUrgency, URGENCY_CLASS } from "../competitions/countdown";
import { TypeBadge } from "../competitions/type-badge";
import { AttemptPips } from "./attempt-pips";
import { CARD_SURFACE } from "./surfaces";

interface CompetitionCardProps {
  competition: CompetitionSummary;
  /**
   * In milliseconds, on the same scale as `endsAt`. The card reads no clock itself, so its
   * countdown moves only when the parent passes a new value.
   */
  now: number;
  /** Its place among all cards, which enter one after the other. */
  index: number;
  /** Fills the height it is given, with its mark and its title large. */
  isPoster?: boolean;
  /**
   * Strengthens the border and sets `aria-current`; when false, the attribute is left out
   * altogether.
   */
  selected: boolean;
  /**
   * Goes to the blob, and its presence also makes the button ask for focus. A transition name has
   * to be unique among the elements on the page, so only one card at a time may be given it.
   */
  viewTransitionName?: string | undefined;
  onOpen: (competitionId: string) => void;
}

export function CompetitionCard({
  competition,
  now,
  index,
  isPoster = false,
  selected,
  viewTransitionName,
  onOpen,
}: CompetitionCardProps) {
  const { id, type, title, endsAt, languages, attemptsUsed, attemptsMax } = competition;
  const state = competitionCardState(competition, now);
  // Fades the title and the blob. Used-up attempts don't count here: such a card stays at full
  // strength.
  const dimmed = isCompetitionDimmed(state);
  // The closed state goes before the time left. A competition stored as closed with 50 ms to go
  // would otherwise be "imminent", and its "Closed" would stand there in red.
  const urgency = state.kind === "closed" ? "over" : countdownUrgency(endsAt - now);
  return (
    <span
      className="flex w-full transition-[opacity,translate] duration-slow ease-entrance starting:translate-y-3 starting:opacity-0"
      style={{ transitionDelay: `${staggerDelay(index)}ms` }}
    >
      <button
        // The one that was opened last, on the way back from it.
        ref={viewTransitionName ? takeFreeFocus : undefined}
        type="button"
        aria-current={selected || undefined}
        data-analytics={AnalyticsControl.CompetitionsOpenCard}
        data-analytics-value={id}
        className={cn(
          CARD_SURFACE,
          "group relative isolate overflow-hidden text-start",
          "transition-[border-color,box-shadow,scale] duration-fast ease-standard hover:border-primary/50 hover:shadow-md motion-safe:active:scale-[0.99] motion-reduce:transition-none",
          isPoster && "min-h-88 p-7",
          selected && "border-primary/70",
          FOCUS_RING,
        )}
        style={isPoster ? { backgroundColor: tint(blobPalette(id, type)) } : undefined}
        onClick={() => onOpen(id)}
      >
        <CompetitionBlob
          competitionId={id}
          type={type}
          dimmed={dimmed}
          viewTransitionName={viewTransitionName}
          className={cn(
            "-z-10 absolute end-0 top-0 aspect-square",
            // At that size, its full colour would outweigh the title.
            isPoster
              ? "h-[calc(100%-12rem)] opacity-30 group-hover:opacity-40"
              : "h-28 opacity-90 group-hover:opacity-100",
          )}
        />
        <TypeBadge type={type} />
        <span className={cn("flex flex-col gap-1", isPoster && "mt-auto")}>
          <span
            className={cn(
              "text-balance font-display font-semibold leading-tight",
              isPoster ? "text-3xl" : "pe-20 text-lg",
              dimmed && "opacity-70",
            )}
          >
            {title}
          </span>
          <span
            className={cn("text-muted-foreground text-sm tabular-nums", URGENCY_CLASS[urgency])}
          >
            {stateLine(state, endsAt, now)}
          </span>
        </span>
        <span
          className={cn(
            "flex w-full items-center justify-between gap-3",
            isPoster ? "mt-3" : "mt-auto",
          )}
        >
          <AttemptPips used={attemptsUsed} max={attemptsMax} />
          <span className="flex flex-wrap justify-end gap-1">
            {languages.map(({ language }) => (
              <Badge key={language} variant="outline" className="px-1.5 text-[0.6875rem] uppercase">
                {language}
              </Badge>
            ))}
          </span>
        </span>
      </button>
    </span>
  );
}
