/*
 * Defines the zod shapes of competitions, their texts, score results and leaderboards, with types
 * inferred from them. The current list nests summaries, a summary nests its status and language
 * options, and a leaderboard nests its entries. Parsing does more than check: it runs titles and
 * user names through cleanName and fills in defaults, so work with the parsed value and not with
 * the input.
 */
import { z } from "zod";
import { Id, readableList } from "../fields";
import { LanguageCode } from "../languages";
import { DifficultyMultiplier } from "../library";
import { cleanName } from "../names";

export const CompetitionLanguage = LanguageCode;

const Count = z.int().min(0);

export const CompetitionLanguageOption = z.object({
  language: CompetitionLanguage,
  textId: Id,
  wordCount: Count,
  difficultyMultiplier: DifficultyMultiplier,
});
export type CompetitionLanguageOption = z.infer<typeof CompetitionLanguageOption>;

export const CompetitionStatus = z.enum(["scheduled", "active", "closed"]);
export type CompetitionStatus = z.infer<typeof CompetitionStatus>;

/**
 * The length rule on the title runs before cleanName, so it judges the title as it was sent. The
 * standings helper effectiveCompetitionStatus can take such a row and then reads startsAt and
 * endsAt as epoch milliseconds.
 */
export const CompetitionSummary = z.object({
  id: Id,
  type: z.enum(["weekly", "special"]),
  title: Id.overwrite(cleanName),
  startsAt: z.int(),
  endsAt: z.int(),
  status: CompetitionStatus,
  languages: z.array(CompetitionLanguageOption),
  attemptsMax: z.int().min(1),
  attemptsUsed: Count,
  attemptsRemaining: Count,
});
export type CompetitionSummary = z.infer<typeof CompetitionSummary>;

export const CompetitionCurrentResponse = z.object({
  competitions: z.array(CompetitionSummary),
  /** The next start ahead, so that a screen can refresh itself at that instant. */
  nextStartsAt: z.int().nullable().default(null),
});
export type CompetitionCurrentResponse = z.infer<typeof CompetitionCurrentResponse>;

/**
 * An answer without specialCharacters parses to an empty list, so readers need no check for
 * undefined. An empty body fails the parse.
 */
export const CompetitionTextResponse = z.object({
  competitionId: Id,
  language: CompetitionLanguage,
  textId: Id,
  body: z.string().min(1),
  wordCount: Count,
  difficultyMultiplier: DifficultyMultiplier,
  specialCharacters: z.array(z.string()).default([]),
});
export type CompetitionTextResponse = z.infer<typeof CompetitionTextResponse>;

/** How long after its end a competition still takes a run that was begun in time. */
export const LATE_RUN_HOURS = 24;

export const CompetitionScoreBody = z.object({ sessionId: Id });
export type CompetitionScoreBody = z.infer<typeof CompetitionScoreBody>;

export const CompetitionScoreResult = z.object({
  status: z.enum(["recorded", "improved", "not_improved"]),
  wpm: Count,
  accuracy: z.number(),
  score: z.number().min(0),
  rank: z.int().min(1),
  attemptsUsed: Count,
  attemptsRemaining: Count,
});
export type CompetitionScoreResult = z.infer<typeof CompetitionScoreResult>;

export const CompetitionLeaderboardEntry = z.object({
  rank: z.int().min(1),
  userName: Id.overwrite(cleanName),
  wpm: Count,
  accuracy: z.number(),
  score: z.number().min(0),
  submittedAt: Count,
});
export type CompetitionLeaderboardEntry = z.infer<typeof CompetitionLeaderboardEntry>;

/**
 * A malformed row is dropped from the entries, but a malformed `me` fails the whole response. A
 * dropped row leaves a hole in the ranks: with ranks 1 and 3 left, gapToNextRank gives null for a
 * caller at rank 3.
 */
export const CompetitionLeaderboardResponse = z.object({
  language: CompetitionLanguage,
  entries: readableList(CompetitionLeaderboardEntry),
  /** The caller's own row, also when it lies outside `entries`. */
  me: CompetitionLeaderboardEntry.nullable(),
});
export type CompetitionLeaderboardResponse = z.infer<typeof CompetitionLeaderboardResponse>;
