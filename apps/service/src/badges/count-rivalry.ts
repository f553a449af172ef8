import {
  competition,
  competitionAttempt,
  league,
  leagueMember,
  throwdown,
  throwdownParticipant,
} from "@quillfield/db";
import type { BadgeStats } from "@quillfield/validators/badges";
import { and, eq, isNotNull } from "drizzle-orm";
import type { Owner } from "../accounts/owner-of";
import { ofBoard, readBoard } from "../competitions/board";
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
  const attempts = database
    .select({ attempt: competitionAttempt, type: competition.type, endsAt: competition.endsAt })
    .from(competitionAttempt)
    .innerJoin(competition, eq(competition.id, competitionAttempt.competitionId))
    .where(and(eq(competitionAttempt.userId, userId), eq(competitionAttempt.contextId, contextId)))
    .all();
  const entered = (type?: "weekly" | "special") =>
    new Set(
      attempts
        .filter((row) => type === undefined || row.type === type)
        .map(({ attempt }) => attempt.competitionId),
    ).size;

  // A place is final when its competition is over.
  const over = attempts.filter(({ endsAt }) => endsAt * 1000 <= now);
  const boards = new Map(
    over.map(({ attempt, type }) => {
      const { competitionId, language } = attempt;
      return [`${competitionId} ${language}`, { competitionId, language, type }];
    }),
  );
  const top10 = new Set<string>();
  const won = new Set<string>();
  for (const { competitionId, language, type } of boards.values()) {
    const board = readBoard(database, ofBoard(competitionId, language));
    const rank = board.find((place) => place.userId === userId)?.rank ?? TOP + 1;
    if (type === "weekly" && rank <= TOP) top10.add(competitionId);
    if (rank === 1 && board.length > 1) won.add(competitionId);
  }

  return {
    competitionsEntered: entered(),
    weeklyCompetitionsEntered: entered("weekly"),
    specialCompetitionsEntered: entered("special"),
    competitionBestWpm: Math.max(0, ...attempts.map(({ attempt }) => attempt.wpm)),
    competitionLanguages: new Set(attempts.map(({ attempt }) => attempt.language)).size,
    weeklyTop10: top10.size,
    competitionWins: won.size,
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
