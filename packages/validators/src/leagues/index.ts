/*
 * Describes leagues in both directions: the bodies and inputs that ask for something, and the
 * standings, history and feed that come back. A name that somebody gives must pass `LeagueName`,
 * while the feed's names are cleaned and not refused, so that an old one can't make an answer
 * fail.
 */
import { z } from "zod";
import { boundedText, Id, readableList } from "../fields";
import { cleanName, cleanText, publicName, StoredName } from "../names";
import { ThrowdownLabel, ThrowdownParticipant, ThrowdownTextSource } from "../throwdowns";

export const LeagueName = publicName(80);
/**
 * A description may have several lines: `cleanText` leaves line breaks alone, where `cleanName`
 * would turn them into spaces.
 */
const Description = boundedText(0, 2000, z.string().overwrite(cleanText));
const Count = z.int().min(0);

/**
 * Here a description may be absent but not null, as there is nothing to remove yet.
 */
export const LeagueCreateBody = z.object({ name: LeagueName, description: Description.optional() });
export type LeagueCreateBody = z.infer<typeof LeagueCreateBody>;

/** An absent description stays as it is; null removes it. */
export const LeaguePatchBody = z.object({
  name: LeagueName.optional(),
  description: Description.nullish(),
});
export type LeaguePatchBody = z.infer<typeof LeaguePatchBody>;

/** Only the web service uses it: nothing in this project does. */
export const LeagueMemberBody = z.object({ userId: Id });
export type LeagueMemberBody = z.infer<typeof LeagueMemberBody>;

/**
 * The rules of `Id` see the name as it was sent, and the cleaning comes after them. A name of
 * hidden characters can therefore come out empty.
 */
export const LeagueStanding = z.object({
  rank: z.int().min(1),
  userId: Id,
  userName: Id.overwrite(cleanName),
  points: Count,
  bestWpm: Count,
  races: Count,
});
export type LeagueStanding = z.infer<typeof LeagueStanding>;

/**
 * Accuracy and rank may be null, but their keys must be there.
 */
export const LeagueHistoryEntry = z.object({
  throwdownId: Id,
  userId: Id,
  userName: Id.overwrite(cleanName),
  wpm: Count,
  accuracy: z.number().nullable(),
  finishRank: z.int().nullable(),
  finishedAt: Count,
});
export type LeagueHistoryEntry = z.infer<typeof LeagueHistoryEntry>;

export const LeagueDetail = z.object({
  id: Id,
  name: Id.overwrite(cleanName),
  rankingMetric: z.literal("placement_points"),
  standings: readableList(LeagueStanding),
  history: readableList(LeagueHistoryEntry),
});
export type LeagueDetail = z.infer<typeof LeagueDetail>;

/**
 * The preview is a plain array, so one bad row in it makes the whole throwdown invalid.
 */
export const LeagueFeedThrowdown = z.object({
  id: Id,
  title: StoredName,
  joinCode: z.string(),
  label: ThrowdownLabel,
  language: z.string(),
  textSource: ThrowdownTextSource,
  scheduledStartAt: z.int().nullable(),
  completedAt: z.int().nullable(),
  createdAt: z.int(),
  isCreator: z.boolean(),
  textPreview: z.string(),
  leaderboardPreview: z.array(
    z.object({
      finishRank: z.int().nullable(),
      displayName: StoredName,
      wpm: z.int().nullable(),
    }),
  ),
});
export type LeagueFeedThrowdown = z.infer<typeof LeagueFeedThrowdown>;

export const LeagueFeedEntry = z.object({
  id: Id,
  name: StoredName,
  description: z.string().overwrite(cleanText).nullable(),
  rollupLabel: ThrowdownLabel.nullable(),
  isCreator: z.boolean(),
  participants: readableList(ThrowdownParticipant),
  throwdowns: readableList(LeagueFeedThrowdown),
  overallLeaderboardPreview: z.array(
    z.object({ rank: z.int(), displayName: StoredName, avgWpm: z.int() }),
  ),
});
export type LeagueFeedEntry = z.infer<typeof LeagueFeedEntry>;

/**
 * The cursor may be null here, but `LeagueFeedInput` takes a string or nothing, so a null has to
 * be dropped before it is handed back.
 */
export const LeaguesFeedResponse = z.object({
  leagues: readableList(LeagueFeedEntry),
  nextCursor: z.string().nullable(),
});
export type LeaguesFeedResponse = z.infer<typeof LeaguesFeedResponse>;

export const LeagueFeedInput = z.object({
  q: z.string().optional(),
  cursor: z.string().optional(),
  limit: z.int().min(1).max(50).optional(),
});
export type LeagueFeedInput = z.infer<typeof LeagueFeedInput>;

export const LeagueDetailInput = z.object({ leagueId: Id });
export type LeagueDetailInput = z.infer<typeof LeagueDetailInput>;

export const LeagueCreateInput = LeagueCreateBody;
export type LeagueCreateInput = LeagueCreateBody;

/**
 * Only the id is required: an input that names a league and changes nothing passes.
 */
export const LeaguePatchInput = LeaguePatchBody.extend({ leagueId: Id });
export type LeaguePatchInput = z.infer<typeof LeaguePatchInput>;

export const LeagueDeleteInput = z.object({ leagueId: Id });
export type LeagueDeleteInput = z.infer<typeof LeagueDeleteInput>;
