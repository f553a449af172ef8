/*
 * Turns a league's race history into a ranked table and works out a user's average speed. It
 * touches no database: callers pass in the members, the history and the ids of the contested
 * races.
 */
import type { LeagueHistoryEntry, LeagueStanding } from "@quillfield/validators/leagues";

const POINTS = [10, 8, 6, 5, 4, 3, 2];
/** For everybody else who came to the end of the text. */
const FINISHED = 1;

/**
 * Rank 1 gives 10, rank 7 gives 2, and rank 8 falls off the list and gives 1. A null rank gives 0.
 */
export const pointsFor = (finishRank: number | null) =>
  finishRank === null ? 0 : (POINTS[finishRank - 1] ?? FINISHED);

export interface LeagueMember {
  userId: string;
  userName: string;
}

/**
 * The members by their points, which only contested races give; the faster one stands first among
 * equals.
 */
export function leagueStandings(
  members: readonly LeagueMember[],
  history: readonly LeagueHistoryEntry[],
  contestedIds: ReadonlySet<string>,
): LeagueStanding[] {
  const results = Map.groupBy(history, ({ userId }) => userId);
  return members
    .flatMap(({ userId, userName }) => {
      const races = results.get(userId);
      // Members without a race are left out, which also keeps `Math.max` from getting an empty
      // list.
      if (!races) return [];
      const points = races
        .filter(({ throwdownId }) => contestedIds.has(throwdownId))
        .reduce((sum, { finishRank }) => sum + pointsFor(finishRank), 0);
      const bestWpm = Math.max(...races.map(({ wpm }) => wpm));
      return [{ userId, userName, points, bestWpm, races: races.length }];
    })
    .sort((a, b) => b.points - a.points || b.bestWpm - a.bestWpm)
    .map((standing, index) => ({ rank: index + 1, ...standing }));
}

export const averageWpm = (history: readonly LeagueHistoryEntry[], userId: string): number => {
  const speeds = history.filter((race) => race.userId === userId).map(({ wpm }) => wpm);
  // The divisor is at least 1, so a user without races gets 0 and not NaN.
  return Math.round(speeds.reduce((sum, wpm) => sum + wpm, 0) / Math.max(1, speeds.length));
};
