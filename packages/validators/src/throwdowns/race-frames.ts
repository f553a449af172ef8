import { z } from "zod";
import { StoredName } from "../names";
import { StartBehaviour, StartPolicy, ThrowdownMode } from "./race-rules";

// A receiver drops a frame that fails, so any field added later must stay optional.

export const ThrowdownStatus = z.enum(["waiting", "racing", "complete", "cancelled", "expired"]);
export type ThrowdownStatus = z.infer<typeof ThrowdownStatus>;

export const LobbyPlayer = z.object({
  userId: z.string(),
  displayName: StoredName,
  ready: z.boolean(),
  connected: z.boolean(),
  attemptsUsed: z.int().min(0).optional(),
  done: z.boolean().optional(),
});
export type LobbyPlayer = z.infer<typeof LobbyPlayer>;

export const PlayerStateSchema = LobbyPlayer.extend({
  charIndex: z.int().min(0),
  wpm: z.number().min(0),
  accuracy: z.number().nullable(),
  bestWpm: z.number(),
  bestAccuracy: z.number().nullable(),
});
export type PlayerState = z.infer<typeof PlayerStateSchema>;

/** The race as a lobby shows it. Instants are on the service's clock, `serverNow`. */
export const LobbyFields = z.object({
  status: ThrowdownStatus,
  hostId: z.string().nullable(),
  maxPlayers: z.int(),
  attempts: z.int(),
  players: z.array(LobbyPlayer),
  serverNow: z.int(),
  startBehaviour: StartBehaviour,
  startPolicy: StartPolicy.nullable(),
  scheduledStartAt: z.int().nullable(),
  /** While a late race waits for players: when the start policy is applied again. */
  waitingRetryAt: z.int().nullable(),
  mode: ThrowdownMode.optional(),
  raceDurationMs: z.int().nullish(),
  raceDeadlineAt: z.int().nullish(),
});
export type LobbyFields = z.infer<typeof LobbyFields>;

export const ThrowdownClientMessage = z.discriminatedUnion("type", [
  z.object({ type: z.literal("ready"), ready: z.boolean() }),
  z.object({ type: z.literal("start") }),
  z.object({
    type: z.literal("progress"),
    charIndex: z.int().min(0),
    wpm: z.number().min(0),
    accuracy: z.number().min(0).max(100).optional(),
  }),
  z.object({
    type: z.literal("finish"),
    attempt: z.int().min(1),
    wpm: z.number().min(0),
    accuracy: z.number().min(0).max(100),
    /** Where the caret stopped. Absent means the end of the text. */
    charIndex: z.int().min(0).optional(),
  }),
  z.object({ type: z.literal("done") }),
  z.object({ type: z.literal("leave") }),
  z.object({ type: z.literal("end_race") }),
]);
export type ThrowdownClientMessage = z.infer<typeof ThrowdownClientMessage>;

/** The final order. Those without a `finishRank` did not finish and stand furthest first. */
export const ThrowdownFinalStanding = z.object({
  userId: z.string(),
  displayName: StoredName,
  finishRank: z.int().nullable(),
  wpm: z.number(),
  accuracy: z.number().nullable(),
  attemptsUsed: z.int().min(0).optional(),
  completion: z.int().min(0).max(100).optional(),
});
export type ThrowdownFinalStanding = z.infer<typeof ThrowdownFinalStanding>;

export const ThrowdownServerMessage = z.discriminatedUnion("type", [
  LobbyFields.extend({ type: z.literal("lobby") }),
  LobbyFields.extend({
    type: z.literal("state"),
    you: PlayerStateSchema,
    startedAt: z.number().nullable(),
    textBody: z.string(),
  }),
  z.object({
    type: z.literal("race_start"),
    totalAttempts: z.int(),
    startedAt: z.number().nullable(),
    serverNow: z.int(),
    raceDeadlineAt: z.int().nullish(),
  }),
  z.object({
    type: z.literal("progress"),
    userId: z.string(),
    charIndex: z.int().min(0),
    wpm: z.number().min(0),
  }),
  z.object({
    type: z.literal("player_attempt"),
    userId: z.string(),
    attemptsUsed: z.int().positive(),
    wpm: z.number(),
    accuracy: z.number(),
    bestWpm: z.number(),
  }),
  z.object({ type: z.literal("player_done"), userId: z.string() }),
  z.object({
    type: z.literal("results"),
    standings: z.array(ThrowdownFinalStanding),
    endedEarly: z.boolean().optional(),
  }),
  z.object({ type: z.literal("waiting_for_players"), retryAt: z.number() }),
  // Free text, since a newer service may know more reasons.
  z.object({ type: z.literal("cancelled"), reason: z.string() }),
]);
export type ThrowdownServerMessage = z.infer<typeof ThrowdownServerMessage>;
