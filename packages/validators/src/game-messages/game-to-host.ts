/*
 * Describes the messages a game can send to its host. GameToHost picks the shape by `type`, and
 * for a request RequestPayload then picks the operation by `op`, so one parse checks the envelope
 * and its content together. Submitted results and requests carry an id, as do ResultAck and
 * Response on the host's side, so that an answer can be matched to its message.
 */
import { z } from "zod";
import { Id } from "../fields";
import { GameAccuracy, GameScore, GameWpm, RunTelemetry } from "../games";
import { GameCapabilities, GameData, WIRE_VERSION } from "./shared-records";

/**
 * A literal, so a message of another wire version fails whatever else it holds.
 */
const v = z.literal(WIRE_VERSION);

export const Hello = z.object({
  v,
  type: z.literal("hello"),
  payload: z.object({
    // Any version parses: the host answers an old one with a refusal rather than with silence.
    sdkVersion: z.int().min(0),
    gameId: Id,
    capabilities: GameCapabilities,
  }),
});

/**
 * Both figures are optional and unbounded here, unlike a submitted score, which must lie between 0
 * and GAME_SCORE_MAX.
 */
export const Live = z.object({
  v,
  type: z.literal("live"),
  payload: z.object({ score: z.number().optional(), wpm: z.number().optional() }),
});

export const SubmitResult = z.object({
  v,
  type: z.literal("submitResult"),
  id: Id,
  payload: z.object({
    telemetry: RunTelemetry,
    score: GameScore.optional(),
    gameData: GameData.optional(),
  }),
});
export type SubmitResult = z.infer<typeof SubmitResult>;

export const RequestFullscreen = z.object({ v, type: z.literal("requestFullscreen") });
export const Quit = z.object({ v, type: z.literal("quit") });

/**
 * An unknown `op` or a figure out of range fails the whole request, its id included, so the parsed
 * result offers nothing to address an answer to.
 */
export const RequestPayload = z.discriminatedUnion("op", [
  z.object({
    op: z.literal("submitScore"),
    score: GameScore,
    wpm: GameWpm.optional(),
    accuracy: GameAccuracy.optional(),
  }),
  z.object({ op: z.literal("getLeaderboard"), limit: z.int().min(1).max(100).optional() }),
  z.object({ op: z.literal("getMyScore") }),
  z.object({ op: z.literal("clearMyScore") }),
  z.object({ op: z.literal("loadData") }),
  // No cap here: the host answers a save that is too large instead of ignoring it.
  z.object({ op: z.literal("saveData"), data: z.string() }),
  z.object({ op: z.literal("setFullscreen"), on: z.boolean() }),
  z.object({ op: z.literal("setHostMusic"), on: z.boolean() }),
]);
export type RequestPayload = z.infer<typeof RequestPayload>;

export const Request = z.object({
  v,
  type: z.literal("request"),
  id: Id,
  payload: RequestPayload,
});

/**
 * A new message type must be added to this list as well: its own schema alone doesn't make it
 * parse.
 */
export const GameToHost = z.discriminatedUnion("type", [
  Hello,
  Live,
  SubmitResult,
  RequestFullscreen,
  Quit,
  Request,
]);
export type GameToHost = z.infer<typeof GameToHost>;
