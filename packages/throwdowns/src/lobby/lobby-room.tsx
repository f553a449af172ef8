/*
 * Draws the players as figures in a row, followed by a dashed box for each free seat. LobbyRoom
 * works out the seats and who is host or the user, and Actor turns a player's state into movement,
 * look and a tag. The tag is hidden from screen readers, so spokenState builds a sentence with the
 * same facts for them. The same players look different before and during a race, which the racing
 * flag decides.
 */
import { cn } from "@quillfield/design-system";
import { countOf } from "@quillfield/validators/text";
import type { RacePlayer } from "../race/race-state";
import { showOwn } from "../race/show-own";
import { KeycapActor } from "./keycap-actor";
import { LIVE_LABEL, type LiveState } from "./player";

/**
 * The live state is handed in with the player; nothing here derives it from the attempts or the
 * position in the text.
 */
export interface RoomPlayer extends RacePlayer {
  live: LiveState;
}

interface LobbyRoomProps {
  players: readonly RoomPlayer[];
  maxPlayers: number;
  /**
   * A null id here or in myId matches no player, so nobody gets the star or the "You" tag.
   */
  hostId: string | null;
  myId: string | null;
  racing?: boolean;
  /**
   * The number behind the slash in the tag; shown only during a race and from a player's first
   * used attempt on.
   */
  totalAttempts?: number;
  seatsOpen?: boolean;
}

/** Everybody in the room, on one floor, and the seats that are still free. */
export function LobbyRoom({
  players,
  maxPlayers,
  hostId,
  myId,
  racing = false,
  totalAttempts = 1,
  seatsOpen = true,
}: LobbyRoomProps) {
  // With 4 seats and 3 players one box is drawn. More players than seats give 0, and so do closed
  // seats, however many are empty.
  const free = seatsOpen ? Math.max(0, maxPlayers - players.length) : 0;
  return (
    // What is only read aloud is placed inside, or it would widen the page.
    <div className="relative overflow-x-auto">
      <ol
        aria-label="Players"
        className="mx-auto flex w-max min-w-full items-end justify-center gap-1 border-border border-b-2 border-dashed px-2 pt-4"
      >
        {players.map((player) => (
          <li
            key={player.userId}
            ref={player.userId === myId ? showOwn : undefined}
            className="flex w-32 shrink-0 justify-center"
          >
            <Actor
              player={player}
              isHost={player.userId === hostId}
              isMe={player.userId === myId}
              racing={racing}
              totalAttempts={totalAttempts}
            />
          </li>
        ))}
        {Array.from({ length: free }, (_, seat) => (
          <li
            // biome-ignore lint/suspicious/noArrayIndexKey: free seats are all alike
            key={`seat ${seat}`}
            aria-hidden="true"
            className="mx-1 mb-3 size-11 shrink-0 rounded-lg border-2 border-dashed"
          />
        ))}
      </ol>
    </div>
  );
}

interface ActorProps {
  player: RoomPlayer;
  isHost: boolean;
  isMe: boolean;
  racing: boolean;
  totalAttempts: number;
}

/**
 * Before a race every figure walks, and a pressed cap means ready. During one a figure walks only
 * while its player types, and a pressed cap means finished. A lost connection freezes and dims the
 * figure in both cases; in a race, those who have not started are dimmed too.
 */
function Actor({ player, isHost, isMe, racing, totalAttempts }: ActorProps) {
  const { userId, displayName, ready, connected, attemptsUsed, live } = player;
  // Tied to the race, so that a state of done puts no tick on anyone in the lobby before the
  // start.
  const isDone = racing && live === "done";
  return (
    <>
      <KeycapActor
        userId={userId}
        displayName={displayName}
        motion={!racing || live === "typing" ? "walk" : "idle"}
        pressed={racing ? isDone : ready}
        frozen={!connected}
        dimmed={!connected || (racing && live === "waiting")}
        tag={
          <span
            aria-hidden="true"
            className={cn(
              "flex max-w-22 items-center gap-1 rounded-full border px-1.5 py-0.5 text-xs",
              isMe ? "border-transparent bg-foreground font-bold text-background" : "bg-card",
            )}
          >
            {isHost && "★"}
            <span className="truncate">{isMe ? "You" : displayName}</span>
            {isDone && "✓"}
            {racing && attemptsUsed > 0 && (
              <span className="tabular-nums">
                {attemptsUsed}/{totalAttempts}
              </span>
            )}
            {!racing && ready && <span className="size-1.5 shrink-0 rounded-full bg-success" />}
          </span>
        }
      />
      <span className="sr-only">{spokenState({ player, isHost, racing, totalAttempts })}</span>
    </>
  );
}

/**
 * For a connected host who has used 1 of 3 attempts and is between two, this gives "ada (host) —
 * between attempts, 1 of 3 attempts used".
 */
function spokenState({
  player: { displayName, ready, connected, attemptsUsed, live },
  isHost,
  racing,
  totalAttempts,
}: Omit<ActorProps, "isMe">): string {
  // Each part brings its own space, dash or comma, since they are joined with nothing between
  // them. Their order is the order in which they are heard.
  const parts = [displayName];
  if (isHost) parts.push(" (host)");
  if (racing) parts.push(` — ${LIVE_LABEL[live]}`);
  else if (ready) parts.push(" — ready");
  // Left out at 0 attempts, where the live label already says enough. A finished player hears the
  // count alone, without the total.
  if (racing && attemptsUsed > 0) {
    parts.push(
      live === "done"
        ? ` after ${countAttempts(attemptsUsed)}`
        : `, ${attemptsUsed} of ${totalAttempts} attempts used`,
    );
  }
  if (!connected) parts.push(" — disconnected");
  return parts.join("");
}

/**
 * Also used by the lobby controls, so that counts are worded alike in both; 2 gives "2 attempts".
 */
export const countAttempts = (count: number): string => countOf(count, "attempt");
