/*
 * Describes the messages a host sends to a game, with HostToGame choosing the shape by `type`.
 * Ready and Reject are the two replies to a greeting, Settings and the pause messages report
 * changes, and ResultAck and Response answer a message by its id.
 */
import { z } from "zod";
import { Id } from "../fields";
import {
  GameSettingsSnapshot,
  HostCapabilities,
  PlayerSnapshot,
  WIRE_VERSION,
} from "./shared-records";

const v = z.literal(WIRE_VERSION);

export const Ready = z.object({
  v,
  type: z.literal("ready"),
  payload: z.object({
    wireVersion: z.literal(WIRE_VERSION),
    settings: GameSettingsSnapshot,
    hostCapabilities: HostCapabilities,
    player: PlayerSnapshot.optional(),
  }),
});

export const Reject = z.object({
  v,
  type: z.literal("reject"),
  payload: z.object({ reason: Id }),
});

/**
 * Carries the full snapshot, as Ready does, so a game can replace its settings and needn't merge
 * them.
 */
export const Settings = z.object({
  v,
  type: z.literal("settings"),
  payload: GameSettingsSnapshot,
});

export const Fullscreen = z.object({
  v,
  type: z.literal("fullscreen"),
  payload: z.object({ fullscreen: z.boolean() }),
});

export const Pause = z.object({ v, type: z.literal("pause") });
export const Resume = z.object({ v, type: z.literal("resume") });

export const ResultAck = z.object({
  v,
  type: z.literal("resultAck"),
  id: Id,
  payload: z.discriminatedUnion("ok", [
    z.object({ ok: z.literal(true) }),
    z.object({ ok: z.literal(false), error: z.string() }),
  ]),
});

/**
 * `result` stays unknown because its shape depends on the operation requested: check it against
 * that operation before use. An `error` here can't be empty, while the one in ResultAck can.
 */
export const Response = z.object({
  v,
  type: z.literal("response"),
  id: Id,
  payload: z.discriminatedUnion("ok", [
    z.object({ ok: z.literal(true), result: z.unknown() }),
    z.object({ ok: z.literal(false), error: Id }),
  ]),
});

export const HostToGame = z.discriminatedUnion("type", [
  Ready,
  Reject,
  Settings,
  Fullscreen,
  Pause,
  Resume,
  ResultAck,
  Response,
]);
export type HostToGame = z.infer<typeof HostToGame>;
