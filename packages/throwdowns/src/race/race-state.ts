import type {
  LobbyPlayer,
  PlayerState,
  StartBehaviour,
  StartPolicy,
  ThrowdownFinalStanding,
  ThrowdownMode,
  ThrowdownStatus,
} from "@quillfield/validators/throwdowns";

/** Which screen of the race is shown. */
export type RacePhase = "idle" | "lobby" | "race" | "results" | "cancelled";

export type RacePlayer = Required<LobbyPlayer>;
export type OwnPlayer = Required<PlayerState>;

/** How far a racer is. */
export interface LiveBar {
  charIndex: number;
  wpm: number;
  /** In a spell of typing, which lasts until the attempt ends. */
  typing: boolean;
}

/** The room of the race that the user is in, as far as its frames have told. */
export interface RaceState {
  phase: RacePhase;
  activeId: string | null;
  /** The user has gone onto the track. */
  entered: boolean;
  status: ThrowdownStatus;
  hostId: string | null;
  maxPlayers: number;
  /** Tries a player as the race was made; `totalAttempts` are those of its start. */
  attempts: number;
  totalAttempts: number;
  players: readonly RacePlayer[];
  you: OwnPlayer | null;
  textBody: string;
  /** Instants are on the service's clock. The start may lie ahead. */
  startedAt: number | null;
  startBehaviour: StartBehaviour;
  startPolicy: StartPolicy | null;
  scheduledStartAt: number | null;
  /** By user id, since the last start. */
  live: ReadonlyMap<string, LiveBar>;
  /** In the service's order, which is the only one that ranks those who didn't finish. */
  results: readonly ThrowdownFinalStanding[] | null;
  endedEarly: boolean;
  cancelReason: string | null;
  waitingRetryAt: number | null;
  mode: ThrowdownMode;
  raceDurationMs: number | null;
  raceDeadlineAt: number | null;
  deepLinkError: string | null;
}

export const initialRaceState = (): RaceState => ({
  phase: "idle",
  activeId: null,
  entered: false,
  status: "waiting",
  hostId: null,
  maxPlayers: 0,
  attempts: 0,
  totalAttempts: 0,
  players: [],
  you: null,
  textBody: "",
  startedAt: null,
  startBehaviour: "manual",
  startPolicy: null,
  scheduledStartAt: null,
  live: new Map(),
  results: null,
  endedEarly: false,
  cancelReason: null,
  waitingRetryAt: null,
  mode: "wait_for_all",
  raceDurationMs: null,
  raceDeadlineAt: null,
  deepLinkError: null,
});

/** The tries that each player has. */
export const attemptsPerPlayer = ({ totalAttempts, attempts }: RaceState): number =>
  totalAttempts || attempts || 1;
