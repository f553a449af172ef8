/*
 * Reads what a user did in competitions, races and leagues, and turns each into figures that carry
 * the time at which they grew. The three counters share no state and their results are merged into
 * one object, so their keys must differ. Times stored in seconds are multiplied by 1000 in the
 * queries, because awardBadges expects milliseconds.
 */
import {
  competition,
  competitionAttempt,
  league,
  leagueMember,
  throwdown,
  throwdownParticipant,
  typingSession,
} from "@quillfield/db";
import { and, countDistinct, eq, gt, isNotNull, ne, or, sql } from "drizzle-orm";
import { alias } from "drizzle-orm/sqlite-core";
import type { Owner } from "../accounts/owner-of";
import type { FeatureContext } from "../feature";
import { pointsFor } from "../leagues/league-table";
import { contestedRaces } from "../races/contested-races";
import { countDifferent, type FigureSteps, findBest, sumUp } from "./figure-steps";

type Database = FeatureContext["database"];

const TOP = 10;
const PODIUM = 3;

/** What a user has done against others in one profile. */
export function countRivalry(database: Database, owner: Owner, now: number): FigureSteps {
  return {
    ...countCompetitions(database, owner, now),
    ...countRaces(database, owner),
    ...countLeagues(database, owner),
  };
}

function countCompetitions(database: Database, { userId, contextId }: Owner, now: number) {
  // The raw SQL in isBetter spells out this alias and the table's name, so a change to either has
  // to be made there too.
  const rival = alias(competitionAttempt, "rival");
  // A board is one language of one competition. The user's own other attempts are no rivals, so
  // they cannot push an attempt down.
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
  // Counts users rather than attempts: a rival with two better scores is still one place ahead.
  const rivals = database.select({ count: countDistinct(rival.userId) }).from(rival);
  // The left join keeps an attempt whose typing session is not found; its time then comes from
  // submittedAt.
  const attempts = database
    .select({
      competitionId: competitionAttempt.competitionId,
      language: competitionAttempt.language,
      wpm: competitionAttempt.wpm,
      // It may have been scored a day after it was typed.
      at: sql<number>`coalesce(${typingSession.endedAt}, ${competitionAttempt.submittedAt} * 1000)`,
      type: competition.type,
      endsAt: sql<number>`${competition.endsAt} * 1000`,
      ahead: sql<number>`${rivals.where(and(onSameBoard, isBetter))}`,
      isContested: sql<number>`EXISTS ${database.select().from(rival).where(onSameBoard)}`,
    })
    .from(competitionAttempt)
    .innerJoin(competition, eq(competition.id, competitionAttempt.competitionId))
    .leftJoin(typingSession, eq(typingSession.sessionId, competitionAttempt.sessionId))
    .where(and(eq(competitionAttempt.userId, userId), eq(competitionAttempt.contextId, contextId)))
    .all();
  type Attempt = (typeof attempts)[number];
  const competitionOf = ({ competitionId }: Attempt) => competitionId;
  const entered = (type: Attempt["type"]) =>
    countDifferent(
      attempts.filter((attempt) => attempt.type === type),
      competitionOf,
    );
  // A place is final, and earned, when its competition is over.
  const places = attempts
    .filter(({ endsAt }) => endsAt <= now)
    .map((attempt) => ({ ...attempt, at: attempt.endsAt }));

  // Since ahead is the number of rivals in front, 0 is first place and 9 is tenth, the last that
  // passes ahead < TOP. A win also needs a rival on the board, as a lone entrant has nobody ahead
  // either. SQLite answers EXISTS with 1 or 0, hence the comparison with 1.
  return {
    competitionsEntered: countDifferent(attempts, competitionOf),
    weeklyCompetitionsEntered: entered("weekly"),
    specialCompetitionsEntered: entered("special"),
    competitionBestWpm: findBest(attempts, ({ wpm }) => wpm),
    competitionLanguages: countDifferent(attempts, ({ language }) => language),
    weeklyTop10: countDifferent(
      places.filter(({ type, ahead }) => type === "weekly" && ahead < TOP),
      competitionOf,
    ),
    competitionWins: countDifferent(
      places.filter(({ ahead, isContested }) => ahead === 0 && isContested === 1),
      competitionOf,
    ),
  };
}

function countRaces(database: Database, { userId, contextId }: Owner) {
  const isOver = and(eq(throwdown.contextId, contextId), eq(throwdown.status, "complete"));
  // A completed race without a completion time is dated by its creation.
  const at = sql<number>`coalesce(${throwdown.completedAt}, ${throwdown.createdAt}) * 1000`;
  // Only races that the user really started count, not those merely joined.
  const raced = database
    .select({
      id: throwdown.id,
      leagueId: throwdown.leagueId,
      rank: throwdownParticipant.finishRank,
      at,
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
  // Races outside this set still count as raced, but bring no win, podium or points.
  const contestedIds = contestedRaces(
    database,
    raced.map(({ id }) => id),
  );
  const contested = raced.filter(({ id }) => contestedIds.has(id));
  // The null check is needed, because null <= 1 is true in JavaScript and a racer without a rank
  // would win. A rank of 1 counts both as a win and as a podium.
  const within = (places: number) =>
    sumUp(contested.filter(({ rank }) => rank !== null && rank <= places));
  const ofLeague = ({ leagueId }: (typeof raced)[number]) => leagueId !== null;

  // Hosting needs no start of one's own: any completed race that the user created in this profile
  // counts.
  return {
    throwdownsRaced: sumUp(raced),
    throwdownWins: within(1),
    throwdownPodiums: within(PODIUM),
    throwdownsHosted: sumUp(
      database
        .select({ at })
        .from(throwdown)
        .where(and(isOver, eq(throwdown.creatorId, userId)))
        .all(),
    ),
    leagueRaces: sumUp(raced.filter(ofLeague)),
    leaguePoints: sumUp(contested.filter(ofLeague), ({ rank }) => pointsFor(rank)),
  };
}

function countLeagues(database: Database, { userId, contextId }: Owner) {
  const leagues = database
    .select({ createdBy: league.createdBy, at: sql<number>`${leagueMember.joinedAt} * 1000` })
    .from(leagueMember)
    .innerJoin(league, eq(league.id, leagueMember.leagueId))
    .where(and(eq(leagueMember.userId, userId), eq(league.contextId, contextId)))
    .all();
  // Each membership falls on one side only, so founding a league does not also count as joining
  // it. Both are dated by joinedAt.
  return {
    leaguesJoined: sumUp(leagues.filter(({ createdBy }) => createdBy !== userId)),
    leaguesFounded: sumUp(leagues.filter(({ createdBy }) => createdBy === userId)),
  };
}
