/*
 * Holds the records that both directions of the game messages build on: the wire version, what
 * each side can do, the settings, the player, board rows and a game's own data.
 */
import { KeyboardLayoutSchema } from "@quillfield/engine";
import { z } from "zod";
import { Id } from "../fields";
import { TelemetryProfile } from "../games";

/**
 * Both message modules use this number as a literal, so changing it makes every message of the
 * former number fail, in both directions.
 */
export const WIRE_VERSION = 1;

/**
 * An absent flag parses to false, so new capabilities can be added without breaking senders that
 * don't know them.
 */
const FlagOff = z.boolean().default(false);

export const GameCapabilities = z.object({
  telemetryProfile: TelemetryProfile,
  providesScore: FlagOff,
  emitsLive: FlagOff,
  requestsFullscreen: FlagOff,
});
export type GameCapabilities = z.infer<typeof GameCapabilities>;

/** What the host serves. The defaulted flags came later: an older host leaves them out. */
export const HostCapabilities = z.object({
  settings: z.boolean(),
  fullscreen: z.boolean(),
  leaderboard: z.boolean(),
  scores: FlagOff,
  cloudSave: FlagOff,
  player: FlagOff,
  fullscreenControl: FlagOff,
  music: FlagOff,
});
export type HostCapabilities = z.infer<typeof HostCapabilities>;

/**
 * `musicEnabled` is optional without a default, so undefined stays distinct from false: the sender
 * said nothing about music.
 */
export const GameSettingsSnapshot = z.object({
  soundEnabled: z.boolean(),
  volume: z.number().min(0).max(1),
  keyboardLayout: KeyboardLayoutSchema,
  fullscreenPreferred: z.boolean(),
  musicEnabled: z.boolean().optional(),
});
export type GameSettingsSnapshot = z.infer<typeof GameSettingsSnapshot>;

export const PlayerSnapshot = z.object({ displayName: Id });
export type PlayerSnapshot = z.infer<typeof PlayerSnapshot>;

/** A board row as a game sees it: never with a user id. */
export const LeaderboardEntry = z.object({
  rank: z.int().positive(),
  displayName: Id,
  score: z.number(),
  wpm: z.number().nullable(),
  accuracy: z.number().nullable(),
  achievedAt: z.int().min(0),
  isViewer: z.boolean(),
});
export type LeaderboardEntry = z.infer<typeof LeaderboardEntry>;

/**
 * The data is one level deep: { level: 3 } passes, but a nested object, an array or a null fails.
 */
export const GameData = z.object({
  schema: Id,
  version: z.int().min(0),
  data: z.record(z.string(), z.union([z.string(), z.number(), z.boolean()])),
});
export type GameData = z.infer<typeof GameData>;
