/*
 * Builds the messages that tell clients about a race, from its row and the state of its room, and
 * changes neither. The lobby and state frames share one set of fields; the state frame adds the
 * text and the receiver's own standing. For a race that is over, lastFrame gives the standings
 * when it is complete and a reason otherwise.
 */
import type {
  LobbyFields,
  PlayerState,
  ThrowdownServerMessage,
} from "@quillfield/validators/throwdowns";
import { type Racer, toLobbyPlayer, toPlayerState } from "./racer";
import { rankRacers } from "./rank-racers";
import { type Race, type RoomState, toMs } from "./room-state";

/**
 * Only scheduledStartAt comes from the row in seconds and needs toMs: 1,700,000,000 becomes
 * 1,700,000,000,000. The retry and the deadline are kept in milliseconds already, and converting
 * them too would put them a thousand times too far.
 */
const lobbyFields = (race: Race, state: RoomState, now: number): LobbyFields => ({
  status: state.status,
  hostId: race.creatorId,
  maxPlayers: race.maxPlayers,
  attempts: race.attempts,
  players: state.racers.map(toLobbyPlayer),
  serverNow: now,
  startBehaviour: race.startBehaviour,
  startPolicy: race.startPolicy,
  scheduledStartAt: toMs(race.scheduledStartAt),
  waitingRetryAt: state.waitingRetryAt,
  mode: race.mode,
  raceDurationMs: race.roundDurationMs,
  raceDeadlineAt: state.deadlineAt,
});

/**
 * Carries neither the text nor a "you", so one frame can serve everybody in the room.
 */
export const lobbyFrame = (race: Race, state: RoomState, now: number): ThrowdownServerMessage => ({
  type: "lobby",
  ...lobbyFields(race, state, now),
});

/** What somebody needs to take part from here on, or to watch when there was no seat left. */
export const stateFrame = (
  race: Race,
  state: RoomState,
  you: Racer | PlayerState,
  now: number,
): ThrowdownServerMessage => ({
  type: "state",
  ...lobbyFields(race, state, now),
  you: "clock" in you ? toPlayerState(you) : you,
  startedAt: state.startedAt,
  textBody: race.textBody,
});

/** Finished before they began: so the track stays closed to them. */
export const onlooker = (userId: string, displayName: string): PlayerState => ({
  userId,
  displayName,
  ready: false,
  connected: true,
  attemptsUsed: 0,
  done: true,
  charIndex: 0,
  wpm: 0,
  accuracy: null,
  bestWpm: 0,
  bestAccuracy: null,
});

/** What became of a race that is over. */
export const lastFrame = (race: Race, state: RoomState): ThrowdownServerMessage =>
  state.status === "complete"
    ? {
        type: "results",
        standings: rankRacers(state.racers, race.textBody.length),
        endedEarly: state.endedEarly,
      }
    : { type: "cancelled", reason: state.cancelReason ?? state.status };
