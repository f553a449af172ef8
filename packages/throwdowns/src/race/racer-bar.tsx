import { cn } from "@quillfield/design-system";
import { memo, useEffect, useState } from "react";
import { playerHue } from "../lobby/player";
import type { LiveBar, RacePlayer } from "./race-state";
import { useOwnId } from "./use-own-id";
import { useThrowdown } from "./use-throwdown";

/**
 * In a full room somebody moves every few milliseconds, and the user's keys would wait for each of
 * those frames. The more racers there are, the more calmly they are drawn.
 */
const SMALL_ROOM = 8;
const SMALL_ROOM_STEP_MS = 100;
const FULL_ROOM_STEP_MS = 250;

/** How far everybody is. */
export function RacerBars() {
  const players = useThrowdown((state) => state.players);
  const isSmall = players.length <= SMALL_ROOM;
  const live = useLiveInSteps(isSmall ? SMALL_ROOM_STEP_MS : FULL_ROOM_STEP_MS);
  const myId = useOwnId();
  return (
    <ul
      aria-label="Racers"
      // Four whole rows; the others can be scrolled to.
      className="mb-3 grid max-h-24.5 grid-cols-[repeat(auto-fill,minmax(11rem,1fr))] gap-x-6 gap-y-1.5 overflow-y-auto px-8"
    >
      {players.map((player) => (
        <RacerBar
          key={player.userId}
          player={player}
          bar={live.get(player.userId)}
          isMe={player.userId === myId}
          isGliding={isSmall}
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

const showOwn = (row: HTMLElement | null) => row?.scrollIntoView({ block: "nearest" });

interface RacerBarProps {
  player: RacePlayer;
  bar: LiveBar | undefined;
  isMe: boolean;
  isGliding: boolean;
}

const RacerBar = memo(function RacerBar({ player, bar, isMe, isGliding }: RacerBarProps) {
  const { userId, displayName, connected } = player;
  const length = useThrowdown((state) => state.textBody.length);
  const percent =
    length === 0 ? 0 : Math.min(100, Math.round((100 * (bar?.charIndex ?? 0)) / length));
  return (
    <li
      ref={isMe ? showOwn : undefined}
      className={cn(
        "flex h-5 items-center gap-2 text-xs [contain:strict]",
        !connected && "opacity-40",
      )}
    >
      <span className={cn("w-16 truncate", isMe ? "font-semibold" : "text-muted-foreground")}>
        {isMe ? "You" : displayName}
      </span>
      <span
        role="progressbar"
        aria-label={isMe ? "Your progress" : `${displayName}'s progress`}
        aria-valuenow={percent}
        className="h-1.5 min-w-0 flex-1 overflow-hidden rounded-full bg-muted"
      >
        <span
          className={cn(
            "block size-full rounded-full",
            isGliding && "transition-transform duration-slow ease-standard",
          )}
          style={{
            transform: `translateX(${percent - 100}%)`,
            backgroundColor: `hsl(${playerHue(userId)}, 70%, 45%)`,
          }}
        />
      </span>
      <span className="w-7 text-end tabular-nums">
        {Math.round(bar?.wpm ?? 0)}
        <span className="sr-only"> words per minute</span>
      </span>
    </li>
  );
});
