import { randomUUID } from "node:crypto";
import { league, leagueMember, throwdown, throwdownParticipant, user } from "@quillfield/db";
import {
  LeagueCreateBody,
  type LeagueDetail,
  type LeagueFeedEntry,
  type LeagueFeedThrowdown,
  type LeagueHistoryEntry,
  LeaguePatchBody,
  type LeaguesFeedResponse,
} from "@quillfield/validators/leagues";
import type { ThrowdownLabel } from "@quillfield/validators/throwdowns";
import { and, asc, desc, eq, inArray, isNotNull, sql } from "drizzle-orm";
import { ownerOf } from "../accounts/owner-of";
import { shownName } from "../accounts/shown-name";
import type { Feature, FeatureContext } from "../feature";
import { readPage } from "../http/page-query";
import { done, type Identity, readJson, route } from "../http/route";
import { ServiceError } from "../http/service-error";
import { contestedRaces } from "../races/contested-races";
import { CARD_COLUMNS, participantsOf, toRaceCard } from "../races/race-cards";
import { joinLeague } from "./league-members";
import { averageWpm, type LeagueMember, leagueStandings } from "./league-table";

const PODIUM = 3;

/** A league is as lively as its liveliest race. */
const LIVELIEST_FIRST: ThrowdownLabel[] = ["live", "scheduled", "finished", "cancelled"];

type League = typeof league.$inferSelect;

export function createLeagues({ database, now }: FeatureContext): Feature {
  const leaguesOf = (identity: Identity) => {
    const { userId, contextId } = ownerOf(identity);
    return and(eq(league.contextId, contextId), eq(leagueMember.userId, userId));
  };

  function findLeague(identity: Identity, id = ""): League {
    const found = database
      .select({ league })
      .from(league)
      .innerJoin(leagueMember, eq(leagueMember.leagueId, league.id))
      .where(and(eq(league.id, id), leaguesOf(identity)))
      .get();
    if (!found) throw new ServiceError(404, "not_found");
    return found.league;
  }

  function findOwnLeague(identity: Identity, id?: string): League {
    const found = findLeague(identity, id);
    if (found.createdBy !== identity.userId) throw new ServiceError(403, "not_yours");
    return found;
  }

  const membersOf = (leagueId: string): LeagueMember[] =>
    database
      .select({ userId: user.id, userName: user.name })
      .from(leagueMember)
      .innerJoin(user, eq(user.id, leagueMember.userId))
      .where(eq(leagueMember.leagueId, leagueId))
      .orderBy(asc(leagueMember.joinedAt), asc(sql`${leagueMember}.rowid`))
      .all()
      .map(({ userId, userName }) => ({ userId, userName: shownName(userName) }));

  /** Every whole text that a member has typed in one of the league's races, the oldest first. */
  function historyOf(leagueId: string): LeagueHistoryEntry[] {
    const rows = database
      .select({
        throwdownId: throwdown.id,
        userId: throwdownParticipant.userId,
        userName: throwdownParticipant.displayName,
        wpm: throwdownParticipant.wpm,
        accuracy: throwdownParticipant.accuracy,
        finishRank: throwdownParticipant.finishRank,
        finishedAt: throwdownParticipant.finishedAt,
      })
      .from(throwdownParticipant)
      .innerJoin(throwdown, eq(throwdown.id, throwdownParticipant.throwdownId))
      .where(
        and(
          eq(throwdown.leagueId, leagueId),
          eq(throwdown.status, "complete"),
          isNotNull(throwdownParticipant.wpm),
        ),
      )
      .orderBy(asc(throwdown.completedAt), asc(throwdownParticipant.finishRank))
      .all();
    return rows.map(({ wpm, finishedAt, ...row }) => ({
      ...row,
      wpm: wpm ?? 0,
      finishedAt: (finishedAt ?? 0) * 1000,
    }));
  }

  const standingsOf = (leagueId: string, history: readonly LeagueHistoryEntry[]) =>
    leagueStandings(
      membersOf(leagueId),
      history,
      contestedRaces(database, [...new Set(history.map(({ throwdownId }) => throwdownId))]),
    );

  function toLeagueCard(shown: League, races: LeagueFeedThrowdown[], userId: string) {
    const members = membersOf(shown.id);
    const history = historyOf(shown.id);
    return {
      id: shown.id,
      name: shown.name,
      description: shown.description,
      rollupLabel:
        LIVELIEST_FIRST.find((label) => races.some((race) => race.label === label)) ?? null,
      isCreator: shown.createdBy === userId,
      participants: members.map(({ userId, userName }) => ({ userId, displayName: userName })),
      throwdowns: races,
      overallLeaderboardPreview: standingsOf(shown.id, history)
        .slice(0, PODIUM)
        .map(({ rank, userId, userName }) => ({
          rank,
          displayName: userName,
          avgWpm: averageWpm(history, userId),
        })),
    } satisfies LeagueFeedEntry;
  }

  return {
    routes: [
      route("GET", "/api/leagues", ({ identity, url }) => {
        const { userId } = identity;
        const feed = readPage(url, league, league.name);
        const rows = database
          .select({ league })
          .from(league)
          .innerJoin(leagueMember, eq(leagueMember.leagueId, league.id))
          .where(and(leaguesOf(identity), feed.where))
          .orderBy(...feed.newestFirst)
          .limit(feed.limit)
          .all();
        const { page, nextCursor } = feed.cut(rows.map((row) => row.league));
        const races = database
          .select(CARD_COLUMNS)
          .from(throwdown)
          .where(
            inArray(
              throwdown.leagueId,
              page.map(({ id }) => id),
            ),
          )
          .orderBy(desc(throwdown.createdAt))
          .all();
        const participants = participantsOf(database, races);
        const leagues = page.map((shown) =>
          toLeagueCard(
            shown,
            races
              .filter(({ leagueId }) => leagueId === shown.id)
              .map((race) => toRaceCard(race, participants.get(race.id) ?? [], userId)),
            userId,
          ),
        );
        return Response.json({ leagues, nextCursor } satisfies LeaguesFeedResponse);
      }),

      route("POST", "/api/leagues", ({ identity, body }) => {
        const { name, description = null } = readJson(body, LeagueCreateBody);
        const { userId, contextId } = ownerOf(identity);
        const id = randomUUID();
        const createdAt = Math.floor(now() / 1000);
        database
          .insert(league)
          .values({ id, contextId, name, description, createdBy: userId, createdAt })
          .run();
        joinLeague(database, id, userId, now());
        return Response.json({ id });
      }),

      route("GET", "/api/leagues/:id", ({ identity, params }) => {
        const { id, name, rankingMetric } = findLeague(identity, params.id);
        const history = historyOf(id);
        const standings = standingsOf(id, history);
        return Response.json({
          id,
          name,
          rankingMetric,
          standings,
          history,
        } satisfies LeagueDetail);
      }),

      route("PATCH", "/api/leagues/:id", ({ identity, params, body }) => {
        const change = readJson(body, LeaguePatchBody);
        const { id, name, description } = findOwnLeague(identity, params.id);
        database
          .update(league)
          .set({ name, description, ...change })
          .where(eq(league.id, id))
          .run();
        return done();
      }),

      route("DELETE", "/api/leagues/:id", ({ identity, params }) => {
        const { id } = findOwnLeague(identity, params.id);
        database.transaction((transaction) => {
          // Its races stay, and belong to no league.
          transaction
            .update(throwdown)
            .set({ leagueId: null })
            .where(eq(throwdown.leagueId, id))
            .run();
          transaction.delete(league).where(eq(league.id, id)).run();
        });
        return done();
      }),
    ],
  };
}
