/*
 * Sets the limits for game scores and describes the leaderboard, the submitted score and the
 * service's answers. The same three bounded figures serve requests and board rows, so a tighter
 * limit also affects rows that were stored before.
 */
import { z } from "zod";
import { Id, readableList } from "../fields";
import { cleanName } from "../names";

export const GAME_SCORE_MAX = 1_000_000_000;
export const GAME_WPM_MAX = 1000;

export const GameScore = z.number().min(0).max(GAME_SCORE_MAX);
export const GameWpm = z.number().min(0).max(GAME_WPM_MAX);
export const GameAccuracy = z.number().min(0).max(100);

export const GameLeaderboardEntry = z.object({
  rank: z.int().min(1),
  userName: Id.overwrite(cleanName),
  score: GameScore,
  wpm: GameWpm.nullable(),
  accuracy: GameAccuracy.nullable(),
  achievedAt: z.int().min(0),
  isViewer: z.boolean(),
});
export type GameLeaderboardEntry = z.infer<typeof GameLeaderboardEntry>;

/**
 * An entry outside the limits is dropped from the list, while the same fault in `me` fails the
 * response. So `total` can't be derived from the length of `entries`.
 */
export const GameLeaderboardResponse = z.object({
  entries: readableList(GameLeaderboardEntry),
  /** The caller's own row, also when its rank lies beyond `entries`. */
  me: GameLeaderboardEntry.nullable(),
  total: z.int().min(0),
});
export type GameLeaderboardResponse = z.infer<typeof GameLeaderboardResponse>;

export const GameScoreBody = z.object({
  score: GameScore,
  wpm: GameWpm.optional(),
  accuracy: GameAccuracy.optional(),
  sessionId: Id.optional(),
});
export type GameScoreBody = z.infer<typeof GameScoreBody>;

/**
 * `accepted` is separate from `ok`: a submission can succeed without being accepted, and `best` is
 * present either way.
 */
export const GameScoreSubmitResponse = z.object({
  ok: z.literal(true),
  accepted: z.boolean(),
  best: GameLeaderboardEntry,
  total: z.int().min(0),
});
export type GameScoreSubmitResponse = z.infer<typeof GameScoreSubmitResponse>;

export const GameMyScoreResponse = z.object({
  me: GameLeaderboardEntry.nullable(),
  total: z.int().min(0),
});
export type GameMyScoreResponse = z.infer<typeof GameMyScoreResponse>;
