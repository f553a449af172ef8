/*
 * Works out the next race state from the present one and a frame of the room. Lobby and state
 * frames both replace the shared room fields through snapshotOf; a state frame also brings the
 * user's own row and the text, and resume decides whether the user belongs on the track. Changes
 * to a single player go through changePlayer, which keeps the list and `you` in step. The live
 * bars sit in a Map of their own, which is replaced rather than written to.
 */
import type {
  LobbyFields,
  LobbyPlayer,
  ThrowdownServerMessage,
} from "@quillfield/validators/throwdowns";
import type { LiveBar, RacePhase, RacePlayer, RaceState } from "./race-state";

type Frame<Type> = Extract<ThrowdownServerMessage, { type: Type }>;

/**
 * Names each field, so that nothing else a frame carries gets into a player's row. The defaults
 * stand in for fields that are undefined.
 */
export const toLobbyPlayer = ({
  userId,
  displayName,
  ready,
  connected,
  attemptsUsed = 0,
  done = false,
}: LobbyPlayer): RacePlayer => ({ userId, displayName, ready, connected, attemptsUsed, done });

/** Folds one frame of the room into the state, which itself stays as it is. */
export function reduceThrowdown(state: RaceState, frame: ThrowdownServerMessage): RaceState {
  switch (frame.type) {
    case "lobby":
      // Only an idle screen moves to the lobby. During a race or over its results, a snapshot
      // refreshes the fields and leaves the phase alone.
      return {
        ...state,
        ...snapshotOf(frame),
        phase: state.phase === "idle" ? "lobby" : state.phase,
      };
    case "state":
      return resume(state, frame);
    case "race_start":
      // Everybody in the room goes onto the track together.
      return {
        ...state,
        entered: true,
        phase: "race",
        totalAttempts: frame.totalAttempts,
        startedAt: frame.startedAt,
        live: new Map(),
        raceDeadlineAt: frame.raceDeadlineAt ?? null,
      };
    case "progress": {
      // The copied Map is a new object, which is how React notices a change when useLiveInSteps
      // sets it; the same Map written in place would be taken for no change.
      const bar = moveBar(state.live.get(frame.userId), frame);
      return { ...state, live: new Map(state.live).set(frame.userId, bar) };
    }
    case "player_attempt":
      return countAttempt(state, frame);
    case "player_done":
      return changePlayer(state, frame.userId, { done: true });
    case "results":
      return {
        ...state,
        entered: false,
        phase: "results",
        results: frame.standings,
        endedEarly: frame.endedEarly ?? false,
      };
    case "waiting_for_players":
      return { ...state, waitingRetryAt: frame.retryAt };
    case "cancelled":
      return { ...state, entered: false, phase: "cancelled", cancelReason: frame.reason };
    default:
      return state;
  }
}

const snapshotOf = (fields: LobbyFields) => ({
  status: fields.status,
  hostId: fields.hostId,
  maxPlayers: fields.maxPlayers,
  attempts: fields.attempts,
  players: fields.players.map(toLobbyPlayer),
  startBehaviour: fields.startBehaviour,
  startPolicy: fields.startPolicy,
  scheduledStartAt: fields.scheduledStartAt,
  waitingRetryAt: fields.waitingRetryAt,
  mode: fields.mode ?? "wait_for_all",
  raceDurationMs: fields.raceDurationMs ?? null,
  raceDeadlineAt: fields.raceDeadlineAt ?? null,
});

function resume(state: RaceState, frame: Frame<"state">): RaceState {
  const { you, status, startedAt, textBody } = frame;
  // Who lost the connection in the middle of the text goes straight back to it.
  const wasRacing = status === "racing" && you.charIndex > 0 && !you.done;
  // Once on the track, the user stays there through a reconnect even at position 0. Somebody not
  // yet entered gets in at position 12, but not at 0 or once done.
  const entered = state.entered || wasRacing;
  const phases: Partial<Record<typeof status, RacePhase>> = {
    waiting: "lobby",
    racing: entered ? "race" : "lobby",
  };
  return {
    ...state,
    ...snapshotOf(frame),
    entered,
    // The frame that tells how a race ended decides what is shown of it.
    phase: phases[status] ?? state.phase,
    you: { ...you, ...toLobbyPlayer(you) },
    textBody,
    startedAt,
  };
}

/**
 * The flag holds once it is set, and any change of position sets it, also a step back to 0. A
 * missing bar counts as being at 0, so a first frame at 0 doesn't set it.
 */
function moveBar(bar: LiveBar | undefined, { charIndex, wpm }: Frame<"progress">): LiveBar {
  return { charIndex, wpm, typing: bar?.typing || charIndex !== (bar?.charIndex ?? 0) };
}

/**
 * `bestWpm` goes into `you` alone, and only if the frame is about the user; the rows of the list
 * get just the count. Clearing `typing` lets the next movement begin a new spell.
 */
function countAttempt(state: RaceState, frame: Frame<"player_attempt">): RaceState {
  const { userId, attemptsUsed, bestWpm } = frame;
  const counted = changePlayer(state, userId, { attemptsUsed });
  const bar = state.live.get(userId);
  return {
    ...counted,
    // The bar keeps its length.
    live: bar ? new Map(state.live).set(userId, { ...bar, typing: false }) : state.live,
    you: counted.you?.userId === userId ? { ...counted.you, bestWpm } : counted.you,
  };
}

/**
 * The user is held twice, in the list and as `you`, and both must change together or the two would
 * contradict each other. An id that matches nobody leaves the rows as they are, and a null `you`
 * stays null.
 */
function changePlayer(state: RaceState, userId: string, change: Partial<RacePlayer>): RaceState {
  const apply = <Player extends RacePlayer>(player: Player): Player =>
    player.userId === userId ? { ...player, ...change } : player;
  return { ...state, players: state.players.map(apply), you: state.you && apply(state.you) };
}
