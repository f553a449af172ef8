import {
  competition,
  competitionAttempt,
  league,
  leagueMember,
  throwdown,
  throwdownParticipant,
} from "@quillfield/db";
import type { BadgeStats } from "@quillfield/validators/badges";
import { and, countDistinct, eq, gt, isNotNull, ne, or, sql } from "drizzle-orm";
import { alias } from "drizzle-orm/sqlite-core";
import type { Owner } from "../accounts/owner-of";
import type { FeatureContext } from "../feature";
import { pointsFor } from "../leagues/league-table";
import { contestedRaces } from "../races/contested-races";

type Database = FeatureContext["database"];

const TOP = 10;
const PODIUM = 3;

/** What a user has done against others in one profile. */
export function countRivalry(database: Database, owner: Owner, now: number): Partial<BadgeStats> {
  return {
    ...countCompetitions(database, owner, now),
    ...countRaces(database, owner),
    ...countLeagues(database, owner),
  };
}

function countCompetitions(database: Database, { userId, contextId }: Owner, now: number) {
  const rival = alias(competitionAttempt, "rival");
  const onSameBoard = and(
    eq(rival.competitionId, competitionAttempt.competitionId),
    eq(rival.language, competitionAttempt.language),
    ne(rival.userId, competitionAttempt.userId),
  );
  const isBetter = or(
    gt(rival.score, competitionAttempt.score),
    // Among equals, the earlier stands first.
    sql`(${rival.score} = ${competitionAttempt.score} AND rival.rowid < competition_attempt.rowid)`,
  );
  const rivals = database.select({ count: countDistinct(rival.userId) }).from(rival);
  const attempts = database
    .select({
      competitionId: competitionAttempt.competitionId,
      language: competitionAttempt.language,
      wpm: competitionAttempt.wpm,
      type: competition.type,
      endsAt: competition.endsAt,
      ahead: sql<number>`${rivals.where(and(onSameBoard, isBetter))}`,
      isContested: sql<number>`EXISTS ${database.select().from(rival).where(onSameBoard)}`,
    })
    .from(competitionAttempt)
    .innerJoin(competition, eq(competition.id, competitionAttempt.competitionId))
    .where(and(eq(competitionAttempt.userId, userId), eq(competitionAttempt.contextId, contextId)))
    .all();
  type Attempt = (typeof attempts)[number];
  const countWhere = (isCounted: (attempt: Attempt) => boolean) =>
    new Set(attempts.filter(isCounted).map(({ competitionId }) => competitionId)).size;
  // A place is final when its competition is over.
  const isOver = ({ endsAt }: Attempt) => endsAt * 1000 <= now;

  return {
    competitionsEntered: countWhere(() => true),
    weeklyCompetitionsEntered: countWhere(({ type }) => type === "weekly"),
    specialCompetitionsEntered: countWhere(({ type }) => type === "special"),
    competitionBestWpm: Math.max(0, ...attempts.map(({ wpm }) => wpm)),
    competitionLanguages: new Set(attempts.map(({ language }) => language)).size,
    weeklyTop10: countWhere(
      (attempt) => isOver(attempt) && attempt.type === "weekly" && attempt.ahead < TOP,
    ),
    competitionWins: countWhere(
      (attempt) => isOver(attempt) && attempt.ahead === 0 && attempt.isContested === 1,
    ),
  };
}

function countRaces(database: Database, { userId, contextId }: Owner) {
  const isOver = and(eq(throwdown.contextId, contextId), eq(throwdown.status, "complete"));
  const raced = database
    .select({
      id: throwdown.id,
      leagueId: throwdown.leagueId,
      rank: throwdownParticipant.finishRank,
    })
    .from(throwdownParticipant)
    .innerJoin(throwdown, eq(throwdown.id, throwdownParticipant.throwdownId))
    .where(
      and(
        isOver,
        eq(throwdownParticipant.userId, userId),
        isNotNull(throwdownParticipant.startedAt),
      ),
    )
    .all();
  const contestedIds = contestedRaces(
    database,
    raced.map(({ id }) => id),
  );
  const contested = raced.filter(({ id }) => contestedIds.has(id));
  const within = (places: number) =>
    contested.filter(({ rank }) => rank !== null && rank <= places).length;

  return {
    throwdownsRaced: raced.length,
    throwdownWins: within(1),
    throwdownPodiums: within(PODIUM),
    throwdownsHosted: database
      .select({ id: throwdown.id })
      .from(throwdown)
      .where(and(isOver, eq(throwdown.creatorId, userId)))
      .all().length,
    leagueRaces: raced.filter(({ leagueId }) => leagueId !== null).length,
    leaguePoints: contested
      .filter(({ leagueId }) => leagueId !== null)
      .reduce((sum, { rank }) => sum + pointsFor(rank), 0),
  };
}

function countLeagues(database: Database, { userId, contextId }: Owner) {
  const leagues = database
    .select({ createdBy: league.createdBy })
    .from(leagueMember)
    .innerJoin(league, eq(league.id, leagueMember.leagueId))
    .where(and(eq(leagueMember.userId, userId), eq(league.contextId, contextId)))
    .all();
  const leaguesFounded = leagues.filter(({ createdBy }) => createdBy === userId).length;
  return { leaguesJoined: leagues.length - leaguesFounded, leaguesFounded };
}
