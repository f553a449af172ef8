import { z } from "zod";
import { boundedText, Id, readableList } from "../fields";
import { ThrowdownLabel, ThrowdownParticipant, ThrowdownTextSource } from "../throwdowns";

const Name = boundedText(1, 80);
const Description = boundedText(0, 2000);
const Count = z.int().min(0);

export const LeagueCreateBody = z.object({ name: Name, description: Description.optional() });
export type LeagueCreateBody = z.infer<typeof LeagueCreateBody>;

/** An absent description stays as it is; null removes it. */
export const LeaguePatchBody = z.object({
  name: Name.optional(),
  description: Description.nullish(),
});
export type LeaguePatchBody = z.infer<typeof LeaguePatchBody>;

export const LeagueMemberBody = z.object({ userId: Id });
export type LeagueMemberBody = z.infer<typeof LeagueMemberBody>;

export const LeagueStanding = z.object({
  rank: z.int().min(1),
  userId: Id,
  userName: Id,
  points: Count,
  bestWpm: Count,
  races: Count,
});
export type LeagueStanding = z.infer<typeof LeagueStanding>;

export const LeagueHistoryEntry = z.object({
  throwdownId: Id,
  userId: Id,
  userName: Id,
  wpm: Count,
  accuracy: z.number().nullable(),
  finishRank: z.int().nullable(),
  finishedAt: Count,
});
export type LeagueHistoryEntry = z.infer<typeof LeagueHistoryEntry>;

export const LeagueDetail = z.object({
  id: Id,
  name: Id,
  rankingMetric: z.literal("placement_points"),
  standings: readableList(LeagueStanding),
  history: readableList(LeagueHistoryEntry),
});
export type LeagueDetail = z.infer<typeof LeagueDetail>;

export const LeagueFeedThrowdown = z.object({
  id: Id,
  title: z.string(),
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
      displayName: z.string(),
      wpm: z.int().nullable(),
    }),
  ),
});
export type LeagueFeedThrowdown = z.infer<typeof LeagueFeedThrowdown>;

export const LeagueFeedEntry = z.object({
  id: Id,
  name: z.string(),
  description: z.string().nullable(),
  rollupLabel: ThrowdownLabel.nullable(),
  isCreator: z.boolean(),
  participants: readableList(ThrowdownParticipant),
  throwdowns: readableList(LeagueFeedThrowdown),
  overallLeaderboardPreview: z.array(
    z.object({ rank: z.int(), displayName: z.string(), avgWpm: z.int() }),
  ),
});
export type LeagueFeedEntry = z.infer<typeof LeagueFeedEntry>;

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

export const LeaguePatchInput = LeaguePatchBody.extend({ leagueId: Id });
export type LeaguePatchInput = z.infer<typeof LeaguePatchInput>;

export const LeagueDeleteInput = z.object({ leagueId: Id });
export type LeagueDeleteInput = z.infer<typeof LeagueDeleteInput>;
