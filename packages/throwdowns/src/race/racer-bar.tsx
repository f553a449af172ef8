import { cn } from "@quillfield/design-system";
import { memo, useEffect, useState } from "react";
import { playerHue } from "../lobby/player";
import type { LiveBar, RacePlayer } from "./race-state";
import { showOwn } from "./show-own";
import { useOwnId } from "./use-own-id";
import { useThrowdown } from "./use-throwdown";

/**
 * In a full room somebody moves every few milliseconds, and the user's keys would wait for each of
 * those frames. The more racers there are, the more calmly they are drawn.
 */
const SMALL_ROOM = 8;
/** So many have a lane each over the whole width, where a short lead shows. */
const LANES = 4;
const SMALL_ROOM_STEP_MS = 100;
const FULL_ROOM_STEP_MS = 250;

/** As few columns as make do with four rows, so that the bars stay long. */
const columnsFor = (racers: number) =>
  `repeat(auto-fill, minmax(max(11rem, 100% / ${Math.ceil(racers / 4)} - 1.5rem), 1fr))`;

/** How far everybody is. */
export function RacerBars() {
  const players = useThrowdown((state) => state.players);
  const isSmall = players.length <= SMALL_ROOM;
  const hasLanes = players.length <= LANES;
  const live = useLiveInSteps(isSmall ? SMALL_ROOM_STEP_MS : FULL_ROOM_STEP_MS);
  const myId = useOwnId();
  return (
    <ul
      aria-label="Racers"
      className={cn(
        "mb-4 grid px-8",
        hasLanes
          ? "gap-2"
          : // Four whole rows; the others can be scrolled to.
            "max-h-24.5 gap-x-6 gap-y-1.5 overflow-y-auto",
      )}
      style={hasLanes ? undefined : { gridTemplateColumns: columnsFor(players.length) }}
    >
      {players.map((player) => (
        <RacerBar
          key={player.userId}
          player={player}
          bar={live.get(player.userId)}
          isMe={player.userId === myId}
          isGliding={isSmall}
          hasLane={hasLanes}
        />
      ))}
    </ul>
  );
}

function useLiveInSteps(stepMs: number) {
  const [live, setLive] = useState(useThrowdown.getState().live);
  useEffect(() => {
    const timer = setInterval(() => setLive(useThrowdown.getState().live), stepMs);
    return () => clearInterval(timer);
  }, [stepMs]);
  return live;
}

interface RacerBarProps {
  player: RacePlayer;
  bar: LiveBar | undefined;
  isMe: boolean;
  isGliding: boolean;
  hasLane: boolean;
}

const RacerBar = memo(function RacerBar({ player, bar, isMe, isGliding, hasLane }: RacerBarProps) {
  const { userId, displayName, connected } = player;
  const length = useThrowdown((state) => state.textBody.length);
  const percent =
    length === 0 ? 0 : Math.min(100, Math.round((100 * (bar?.charIndex ?? 0)) / length));
  return (
    <li
      ref={isMe ? showOwn : undefined}
      className={cn(
        "flex items-center [contain:strict]",
        hasLane ? "h-7 gap-4 text-sm" : "h-5 gap-2 text-xs",
        !connected && "opacity-40",
      )}
    >
      <span
        className={cn(
          "truncate",
          hasLane ? "w-28" : "w-16",
          isMe ? "font-semibold" : "text-muted-foreground",
        )}
      >
        {isMe ? "You" : displayName}
      </span>
      <span
        role="progressbar"
        aria-label={isMe ? "Your progress" : `${displayName}'s progress`}
        aria-valuenow={percent}
        className={cn(
          "min-w-0 flex-1 overflow-hidden rounded-full bg-muted",
          hasLane ? "h-3" : "h-1.5",
        )}
      >
        <span
          className={cn(
            "block size-full rounded-full",
            isGliding && "transition-transform duration-slow ease-standard",
          )}
          style={{
            transform: `translateX(${percent - 100}%)`,
            backgroundColor: `oklch(0.62 0.14 ${playerHue(userId)})`,
          }}
        />
      </span>
      <span
        className={cn(
          "text-end tabular-nums",
          hasLane ? "w-10 font-display font-semibold text-lg" : "w-7",
        )}
      >
        {Math.round(bar?.wpm ?? 0)}
        <span className="sr-only"> words per minute</span>
      </span>
    </li>
  );
});
