import { z } from "zod";

/** What the service measures for a user and profile. A badge is earned when one meets its goal. */
export const BADGE_METRICS = [
  "bestWpm",
  "cleanWpm",
  "bestAccuracy",
  "highAccuracyRuns",
  "perfectRuns",
  "accuracyRunStreak",
  "totalRuns",
  "totalChars",
  "totalMinutes",
  "activeDays",
  "longestStreak",
  "currentStreak",
  "competitionsEntered",
  "weeklyCompetitionsEntered",
  "specialCompetitionsEntered",
  "competitionBestWpm",
  "competitionLanguages",
  "weeklyTop10",
  "competitionWins",
  "throwdownsRaced",
  "throwdownWins",
  "throwdownPodiums",
  "throwdownsHosted",
  "leaguesJoined",
  "leaguesFounded",
  "leagueRaces",
  "leaguePoints",
  "roadmapsCreated",
  "roadmapsCompleted",
  "roadmapDrillsDone",
  "modesPlayed",
  "timedDurations",
  "languagesTyped",
  "gamesPlayed",
] as const;
export type BadgeMetric = (typeof BADGE_METRICS)[number];

export const BadgeAwardDto = z.object({
  // Any text, not only ids of the catalog: a newer service may award badges unknown here.
  badgeId: z.string().min(1),
  context: z.string().nullable(),
  earnedAt: z.int().min(0),
});
export type BadgeAwardDto = z.infer<typeof BadgeAwardDto>;

const everyMetric = <Value>(value: Value) =>
  Object.fromEntries(BADGE_METRICS.map((metric) => [metric, value])) as Record<BadgeMetric, Value>;

export const BadgeStatsDto = z.object(everyMetric(z.number()));
export type BadgeStats = z.infer<typeof BadgeStatsDto>;

export const emptyBadgeStats = (): BadgeStats => everyMetric(0);
export const EMPTY_BADGE_STATS: Readonly<BadgeStats> = Object.freeze(emptyBadgeStats());

/** Tells the service which day it is for the user: a streak lasts until theirs is over. */
export const LOCAL_DAY_HEADER = "quillfield-local-day";

export const MyBadgesResponse = z.object({
  badges: z.array(BadgeAwardDto),
  stats: BadgeStatsDto.optional(),
});
export type MyBadgesResponse = z.infer<typeof MyBadgesResponse>;
