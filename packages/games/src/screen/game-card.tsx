/*
 * Draws a game as a list item: cover and status badge on one side, title, description and facts on
 * the other. An empty button is stretched over the whole item and takes the taps, so the visible
 * content needs no handlers of its own. The game's id picks the glow colour, which the item
 * publishes as a CSS variable for its hover border, its shadow and the scribble. The same id gives
 * the button its DOM id, by which the screen finds it again to return the focus.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import { cn, FOCUS_RING, formatBytes, Icon, staggerDelay } from "@quillfield/design-system";
import type { CSSProperties } from "react";
import { pickCoverTheme } from "../art/covers";
import { pickScribble, SCRIBBLES } from "../art/scribbles";
import type { CardState, GameEntry } from "./card-state";
import { GameCover } from "./game-cover";
import { Spec, StandingSpec } from "./spec";
import { StatusBadge } from "./status-badge";
import type { Standing } from "./use-ranks";

interface GameCardProps {
  entry: GameEntry;
  /**
   * Besides choosing the badge, "offline" puts a reconnect note in place of the facts and disables
   * the button.
   */
  state: CardState;
  /**
   * Disables the button while this game is being installed or updated, so a second tap can't start
   * the same download again. The hover and press effects go with it, as they depend on an enabled
   * button inside the item.
   */
  busy: boolean;
  /** Its place in the list: the cards enter one after the other. */
  index: number;
  /**
   * Undefined leaves the rank out; size and version are still shown.
   */
  rank: Standing | undefined;
  onSelect: () => void;
}

/** One game with its banner and facts. The whole card is one button. */
export function GameCard({ entry, state, busy, index, rank, onSelect }: GameCardProps) {
  const { id, title, description, size_bytes: size, version } = entry;
  return (
    <li
      className={cn(
        "group relative flex @2xl:flex-row flex-col overflow-hidden rounded-2xl border bg-card",
        "transition-[opacity,translate,scale,box-shadow] duration-slow ease-entrance starting:translate-y-4 starting:opacity-0",
        "has-enabled:hover:border-(--glow) has-enabled:hover:shadow-[0_0_2rem_-0.5rem_var(--glow)]",
        "has-enabled:active:scale-[0.99]",
      )}
      style={
        {
          "--glow": pickCoverTheme(id).glow,
          // The opacity and the place alone: they bring the card in.
          transitionDelay: `${staggerDelay(index)}ms, ${staggerDelay(index)}ms, 0s`,
        } as CSSProperties
      }
    >
      <div className="relative aspect-75/28 @2xl:w-2/3 shrink-0">
        <GameCover {...entry} />
        <div className="absolute end-6 top-6">
          <StatusBadge state={state} busy={busy} />
        </div>
      </div>
      <div className="relative isolate flex min-w-0 flex-1 flex-col justify-center gap-1.5 overflow-hidden px-6 py-4">
        <CardScribble gameId={id} />
        <h2 className="@2xl:truncate font-bold font-display text-xl leading-tight" title={title}>
          {title}
        </h2>
        {description && (
          <p className="@2xl:line-clamp-2 text-muted-foreground text-sm">{description}</p>
        )}
        <hr className="my-1.5" />
        {state === "offline" ? (
          <p className="flex items-center gap-1.5 text-sm">
            <Icon name="warning" size="sm" />
            Reconnect to install this game
          </p>
        ) : (
          <dl className="flex flex-wrap gap-x-6 gap-y-2">
            {rank && <StandingSpec rank={rank} />}
            <Spec label="Size">{formatBytes(size)}</Spec>
            <Spec label="Version">v{version}</Spec>
          </dl>
        )}
      </div>
      <button
        type="button"
        id={cardId(id)}
        aria-label={title}
        disabled={busy || state === "offline"}
        data-analytics={AnalyticsControl.GamesCardSelect}
        data-analytics-value={id}
        className={cn("absolute inset-0 rounded-2xl", FOCUS_RING)}
        onClick={onSelect}
      />
    </li>
  );
}

/** Where the focus goes when the game has been left. */
export const cardId = (gameId: string): string => `game-${gameId}`;

/**
 * A faint mark behind the text. The negative z-index works because the panel around it is
 * isolated: without that, the mark would slip behind the card's own background. Its stroke takes
 * the glow variable set on the list item, so it has to be rendered inside one.
 */
function CardScribble({ gameId }: { gameId: string }) {
  // Both follow from the id, so a game keeps its mark between renders: "abc" gives circleScribble
  // tilted by -11 degrees.
  const { mask, tilt } = pickScribble(gameId);
  return (
    <svg
      viewBox="0 0 100 100"
      aria-hidden="true"
      focusable="false"
      className="absolute end-5 top-4 -z-10 w-14 fill-none stroke-6 stroke-(--glow) opacity-25 [stroke-linecap:round] [stroke-linejoin:round]"
      style={{ rotate: `${tilt}deg` }}
    >
      <path d={SCRIBBLES[mask]} />
    </svg>
  );
}
