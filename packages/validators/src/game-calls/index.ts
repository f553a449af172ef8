/*
 * Defines the inputs and results of the calls about games: listing and downloading them, saving
 * runs, reading boards, submitting scores and keeping save data. The limits on scores, speed,
 * accuracy and save size come from the games module, so a change there moves these calls too. Some
 * results are unions on `ok`, where the failing branch has its own fields; others are flat objects
 * whose fields must be checked one by one.
 */
import { z } from "zod";
import { Id } from "../fields";
import {
  GameAccuracy,
  GameCatalogEntry,
  GameScore,
  GameWpm,
  gameSaveWithinCap,
  RunTelemetry,
} from "../games";

/**
 * Extending the catalog entry keeps its fallback for `thumbnail`, so unusable art becomes null
 * here too. `thumbnailDataUrl` has no such fallback: it must be present, as a string or as null.
 */
export const GameListResult = z.object({
  games: z.array(GameCatalogEntry.extend({ thumbnailDataUrl: z.string().nullable() })),
  /** The stored copy, since the service could not be reached. */
  stale: z.boolean(),
});
export type GameListResult = z.infer<typeof GameListResult>;

export const InstalledGame = z.object({ id: z.string(), version: z.string() });
export type InstalledGame = z.infer<typeof InstalledGame>;

/** `version` only advises: what is installed is always the catalog's. */
export const GameDownloadInput = z.object({ id: Id, version: Id });
export type GameDownloadInput = z.infer<typeof GameDownloadInput>;

/**
 * Narrow on `ok` before reading `error`, which exists in the failing branch alone. A new cause of
 * failure must join this enum, or the result that carries it no longer parses.
 */
export const GameDownloadResult = z.discriminatedUnion("ok", [
  z.object({ ok: z.literal(true) }),
  z.object({
    ok: z.literal(false),
    error: z.enum(["network", "not_found", "hash_mismatch", "bad_bundle"]),
  }),
]);
export type GameDownloadResult = z.infer<typeof GameDownloadResult>;

export const GameIdInput = z.object({ gameId: Id });
export type GameIdInput = z.infer<typeof GameIdInput>;

export const SkillScoreSchema = z.object({
  id: Id,
  label: Id,
  value: z.number(),
  unit: Id,
  sampleSize: z.int().min(0),
  detail: z.string().optional(),
});
export type SkillScore = z.infer<typeof SkillScoreSchema>;

/**
 * `skillScores` is required but may be empty. `gameData` takes values of any kind under its keys,
 * so whoever reads one must check it first.
 */
export const GameSaveRunInput = z.object({
  gameId: Id,
  telemetry: RunTelemetry,
  skillScores: z.array(SkillScoreSchema),
  score: GameScore.optional(),
  gameData: z.record(z.string(), z.unknown()).optional(),
  sessionId: z.string().optional(),
});
export type GameSaveRunInput = z.infer<typeof GameSaveRunInput>;

export const GameSaveRunResult = z.discriminatedUnion("ok", [
  z.object({ ok: z.literal(true), runId: z.string(), skillScores: z.array(SkillScoreSchema) }),
  z.object({ ok: z.literal(false) }),
]);
export type GameSaveRunResult = z.infer<typeof GameSaveRunResult>;

/**
 * The limit has no default here: undefined reaches the code that handles the call. 0 and 101 both
 * fail.
 */
export const GameLeaderboardInput = z.object({
  gameId: Id,
  limit: z.int().min(1).max(100).optional(),
});
export type GameLeaderboardInput = z.infer<typeof GameLeaderboardInput>;

/** The service's row without its bounds on the figures. */
export const GameLeaderboardEntry = z.object({
  rank: z.int().positive(),
  userName: Id,
  score: z.number(),
  wpm: z.number().nullable(),
  accuracy: z.number().nullable(),
  achievedAt: z.int().min(0),
  isViewer: z.boolean(),
});
export type GameLeaderboardEntry = z.infer<typeof GameLeaderboardEntry>;

export const GameSubmitScoreInput = z.object({
  gameId: Id,
  score: GameScore,
  wpm: GameWpm.optional(),
  accuracy: GameAccuracy.optional(),
  sessionId: z.string().optional(),
});
export type GameSubmitScoreInput = z.infer<typeof GameSubmitScoreInput>;

/**
 * `ok` alone is required, and no rule ties the other fields to it, so test each before use. `best`
 * is the looser entry declared above, not the bounded one of the same name in the games module.
 */
export const GameSubmitScoreResult = z.object({
  ok: z.boolean(),
  accepted: z.boolean().optional(),
  best: GameLeaderboardEntry.optional(),
  total: z.int().min(0).optional(),
});
export type GameSubmitScoreResult = z.infer<typeof GameSubmitScoreResult>;

/**
 * The cap is 65,536 bytes of UTF-8, not characters: 21,845 characters of three bytes each take
 * 65,535 and pass, one more makes 65,538 and fails.
 */
export const GameSaveDataInput = z.object({
  gameId: Id,
  data: z.string().refine(gameSaveWithinCap, "save data too large"),
});
export type GameSaveDataInput = z.infer<typeof GameSaveDataInput>;

export const GameSaveDataResult = z.object({
  ok: z.boolean(),
  data: z.string().nullable(),
  updatedAt: z.int().min(0).nullable(),
});
export type GameSaveDataResult = z.infer<typeof GameSaveDataResult>;
