import { useAccount } from "@quillfield/app-state";
import { cn } from "@quillfield/design-system";
import { memo } from "react";
import { playerHue } from "../lobby/player";
import type { RacePlayer } from "./race-state";
import { useThrowdown } from "./use-throwdown";

/** How far everybody is. */
export function RacerBars() {
  const players = useThrowdown((state) => state.players);
  const myId = useAccount(({ me }) => me?.user.id);
  return (
    <ul
      aria-label="Racers"
      className="grid max-h-30 grid-cols-[repeat(auto-fill,minmax(11rem,1fr))] gap-x-6 gap-y-1.5 overflow-y-auto px-8 pb-3"
    >
      {players.map((player) => (
        <RacerBar key={player.userId} player={player} isMe={player.userId === myId} />
      ))}
    </ul>
  );
}

interface RacerBarProps {
  player: RacePlayer;
  isMe: boolean;
}

/**
 * Follows its own racer alone: in a full room somebody moves all the time, and the user's keys come
 * first.
 */
const RacerBar = memo(function RacerBar({ player, isMe }: RacerBarProps) {
  const { userId, displayName, connected } = player;
  const bar = useThrowdown((state) => state.live.get(userId));
  const length = useThrowdown((state) => state.textBody.length);
  const percent =
    length === 0 ? 0 : Math.min(100, Math.round((100 * (bar?.charIndex ?? 0)) / length));
  return (
    <li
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
          className="block size-full origin-left rounded-full transition-transform duration-slow ease-standard"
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
