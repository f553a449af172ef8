/*
 * Answers HTTP requests to list, create, join, rename and remove races, and hands live connections
 * over to their rooms. Lasting facts come from database rows, while the racers of a race come from
 * its room. A race looked up for somebody passes through mayEnter, mostly by way of findRace, so
 * one that visibleRaces leaves out is answered like one that doesn't exist. The listing and
 * findRace let the rooms catch up before they read a row, and that order has to stay.
 */
import { language, league, leagueMember, throwdown, user } from "@quillfield/db";
import {
  ThrowdownCreate,
  type ThrowdownDetail,
  ThrowdownJoin,
  type ThrowdownLiveEntry,
  ThrowdownLiveInput,
  type ThrowdownParticipantState,
  ThrowdownPatchInput,
  type ThrowdownResultsResponse,
  type ThrowdownsFeedResponse,
} from "@quillfield/validators/throwdowns";
import { and, count, eq, gt, isNull, notInArray } from "drizzle-orm";
import { ownerOf } from "../accounts/owner-of";
import { shownName } from "../accounts/shown-name";
import type { Feature, FeatureContext } from "../feature";
import { readPage } from "../http/page-query";
import { done, type Identity, readJson, route } from "../http/route";
import { ServiceError } from "../http/service-error";
import { joinPage } from "./join-page";
import { pickRaceText } from "./pick-race-text";
import { visibleRaces } from "./race-access";
import { CARD_COLUMNS, participantsOf, toRaceCard } from "./race-cards";
import { createRaceRooms } from "./race-rooms";
import { createRaceStore } from "./race-store";
import type { Racer } from "./racer";
import { rankRacers } from "./rank-racers";
import { type Race, toMs } from "./room-state";

const DAY_MS = 24 * 60 * 60 * 1000;
/** Each stands in the lists of all who may enter, and keeps a room open. */
const RACES_A_DAY = 100;
/** The longest text, however its characters are written. */
const RACE_MAX_BYTES = 256 * 1024;

/**
 * Splitting a padded text leaves empty strings at its ends, which filter(Boolean) drops: " a  b "
 * splits into "", "a", "b" and "", and counts 2. A text of nothing but whitespace counts 0.
 */
const countWords = (text: string) => text.split(/\s+/).filter(Boolean).length;

/**
 * The path already names the race, so the body is checked without an id.
 */
const RenameBody = ThrowdownPatchInput.omit({ throwdownId: true });

/**
 * The order matters: done is asked first, so a racer who is done counts as finished whatever
 * firstKeyAt holds. moveRacer sets firstKeyAt only for a position beyond 0, so somebody who is
 * connected but hasn't typed yet is "not_started".
 */
const stateOf = ({ done, firstKeyAt }: Racer): ThrowdownParticipantState =>
  done ? "finished" : firstKeyAt === null ? "not_started" : "typing";

/**
 * The store and the rooms are made once and shared by all routes and the socket. The rooms get the
 * same store, so both sides work on the same races.
 */
export function createRaces(context: FeatureContext): Feature {
  const { database, now, protocolScheme } = context;
  const store = createRaceStore(database);
  const rooms = createRaceRooms(store, context);
  const notFound = () => new ServiceError(404, "not_found");

  const nameOf = ({ userId }: Identity) =>
    shownName(
      database.select({ name: user.name }).from(user).where(eq(user.id, userId)).get()?.name,
    );

  // Id and visibility are asked in one query. The result is undefined both for an unknown id and
  // for a race hidden from this person, so callers can't tell the two apart and can't give it
  // away. It doesn't let the rooms catch up; findRace does that.
  const mayEnter = (identity: Identity, id: string) =>
    database
      .select({ race: throwdown })
      .from(throwdown)
      .where(and(eq(throwdown.id, id), visibleRaces(database, ownerOf(identity))))
      .get()?.race;

  // The id may be left out, so a code that matched no race can be passed on as it is and takes the
  // same path as a hidden race. The row is read after the rooms have caught up, so it holds
  // whatever they have just written.
  function findRace(identity: Identity, id = ""): Race {
    rooms.catchUp();
    const race = mayEnter(identity, id);
    if (!race) throw notFound();
    return race;
  }

  // Visibility is settled before ownership: whoever can't see the race gets 404, and only those
  // who can see it learn from a 403 that it belongs to somebody else.
  function findOwnRace(identity: Identity, id?: string): Race {
    const race = findRace(identity, id);
    if (race.creatorId !== identity.userId) throw new ServiceError(403, "not_yours");
    return race;
  }

  // The status is that of the row passed in, the player count that of the room. Pass a row that
  // findRace has just read, not one kept from earlier.
  function detailOf(race: Race): ThrowdownDetail {
    const { id, joinCode, status, isPublic, maxPlayers, wordCount, language, attempts } = race;
    return {
      id,
      joinCode,
      status,
      isPublic,
      maxPlayers,
      playerCount: rooms.look(race).racers.length,
      wordCount,
      language,
      attempts,
      hostId: race.creatorId,
      textBody: race.textBody,
      mode: race.mode,
      raceDurationMs: race.roundDurationMs,
    };
  }

  // Looks back over the last 24 hours, not over a calendar day. With 99 recent races the next one
  // passes; with 100 it is refused.
  function assertAllowance(userId: string): void {
    // createdAt is in seconds and now() in milliseconds. At 90,000,500 ms the border is
    // (90,000,500 - 86,400,000) / 1000 = 3,600.5, floored to 3,600, so races from second 3,601 on
    // are counted.
    const dayAgo = Math.floor((now() - DAY_MS) / 1000);
    const isRecent = and(eq(throwdown.creatorId, userId), gt(throwdown.createdAt, dayAgo));
    const recent = database.select({ count: count() }).from(throwdown).where(isRecent).get();
    if ((recent?.count ?? 0) >= RACES_A_DAY) throw new ServiceError(429, "rate_limited");
  }

  // Allowance, language, text and league are all checked before store.create, so a refused request
  // leaves no row behind.
  function create(identity: Identity, race: ThrowdownCreate): Race {
    const owner = ownerOf(identity);
    assertAllowance(owner.userId);
    // A text that was sent wins over a picked one, even when it is empty; the check of textBody
    // below then refuses it.
    const textBody = race.textBody ?? pickRaceText(race);
    const isServed = database
      .select()
      .from(language)
      .where(and(eq(language.code, race.language), eq(language.active, true)))
      .get();
    if (!isServed || !textBody) throw new ServiceError(422, "no_such_language");
    // A race without a league passes at once. Otherwise one row must show that the league exists
    // in the owner's context and has the owner as a member; if either fails, the answer is the
    // same.
    const isOfLeague =
      race.leagueId === null ||
      database
        .select()
        .from(league)
        .innerJoin(leagueMember, eq(leagueMember.leagueId, league.id))
        .where(
          and(
            eq(league.id, race.leagueId),
            eq(league.contextId, owner.contextId),
            eq(leagueMember.userId, owner.userId),
          ),
        )
        .get();
    if (!isOfLeague) throw new ServiceError(422, "no_such_league");
    const { scheduledStartAt } = race;
    // Instants are stored in whole seconds: a start at 1,700,000,000,999 ms becomes 1,700,000,000,
    // and toMs later gives it back without the 999. The round's duration stays in milliseconds.
    return store.create({
      creatorId: owner.userId,
      contextId: owner.contextId,
      title: race.title,
      leagueId: race.leagueId,
      textBody,
      wordCount: countWords(textBody),
      language: race.language,
      textSource: race.textSource,
      maxPlayers: race.maxPlayers,
      attempts: race.attempts,
      isPublic: race.isPublic,
      startBehaviour: race.startBehaviour,
      scheduledStartAt: scheduledStartAt === null ? null : Math.floor(scheduledStartAt / 1000),
      startPolicy: race.startPolicy,
      mode: race.mode,
      roundDurationMs: race.raceDurationMs,
      createdAt: Math.floor(now() / 1000),
    });
  }

  return {
    routes: [
      route("GET", "/api/throwdowns", ({ identity, url }) => {
        // The query filters by the stored status, so the rooms have to catch up before it runs.
        rooms.catchUp();
        const feed = readPage(url, throwdown, throwdown.title);
        // and() passes over undefined, so a filter that wasn't asked for simply drops out.
        // Cancelled and expired races are hidden unless includeExpired is exactly "true"; complete
        // ones stay in the list.
        const rows = database
          .select(CARD_COLUMNS)
          .from(throwdown)
          .where(
            and(
              visibleRaces(database, ownerOf(identity)),
              url.searchParams.get("scope") === "standalone"
                ? isNull(throwdown.leagueId)
                : undefined,
              url.searchParams.get("includeExpired") === "true"
                ? undefined
                : notInArray(throwdown.status, ["cancelled", "expired"]),
              feed.where,
            ),
          )
          .orderBy(...feed.newestFirst)
          .limit(feed.limit)
          .all();
        const { page, nextCursor } = feed.cut(rows);
        // One call fetches the participants of the whole page, instead of one for each race. A
        // race missing from the map gets an empty list.
        const participants = participantsOf(database, page);
        return Response.json({
          throwdowns: page.map((race) =>
            toRaceCard(race, participants.get(race.id) ?? [], identity.userId),
          ),
          nextCursor,
          serverNow: now(),
        } satisfies ThrowdownsFeedResponse);
      }),

      route(
        "POST",
        "/api/throwdowns",
        ({ identity, body }) => {
          const race = create(identity, readJson(body, ThrowdownCreate));
          // From now on its room keeps the time of its start.
          rooms.look(race);
          return Response.json({ id: race.id, joinCode: race.joinCode });
        },
        RACE_MAX_BYTES,
      ),

      route("GET", "/api/throwdowns/live", ({ identity, url }) => {
        // A missing parameter gives an empty list, and stray commas are dropped: "a,,b," becomes
        // "a" and "b". The schema then decides whether the list will do.
        const ids = url.searchParams.get("ids")?.split(",").filter(Boolean) ?? [];
        const asked = ThrowdownLiveInput.safeParse({ ids });
        if (!asked.success) throw new ServiceError(400, "bad_request");
        // Races that can't be entered are left out without an error, so the answer may be shorter
        // than the list of ids. Entries have to be matched by id, not by position.
        const races = asked.data.ids.flatMap((id) => mayEnter(identity, id) ?? []);
        const throwdowns = races.map((race): ThrowdownLiveEntry => {
          const { status, racers } = rooms.look(race);
          const participants = racers.map((racer) => ({
            userId: racer.userId,
            displayName: racer.displayName,
            state: stateOf(racer),
          }));
          return { id: race.id, status, participants };
        });
        return Response.json({ throwdowns });
      }),

      route("GET", "/api/throwdowns/by-code/:code", ({ identity, params }) => {
        // The lookup by code doesn't know who asks, so only the id is taken from it and findRace
        // reads the race again under the rule of visibility.
        const race = store.findByCode(params.code ?? "");
        return Response.json(detailOf(findRace(identity, race?.id)));
      }),

      route("POST", "/api/throwdowns/join", ({ identity, body }) => {
        const found = store.findByCode(readJson(body, ThrowdownJoin).code);
        const race = findRace(identity, found?.id);
        // Who finds no seat watches, as they do when a link or the hub leads them here.
        rooms.reserve(race, identity.userId, nameOf(identity));
        // The answer is the same with or without a seat, since what reserve returns isn't looked
        // at.
        return Response.json({ throwdownId: race.id });
      }),

      route("GET", "/api/throwdowns/:id", ({ identity, params }) =>
        Response.json(detailOf(findRace(identity, params.id))),
      ),

      route("GET", "/api/throwdowns/:id/results", ({ identity, params }) => {
        const race = findRace(identity, params.id);
        const { status, racers } = rooms.look(race);
        // The list stays empty until the race is complete, so nobody gets a ranking from the
        // middle of it.
        const standings = status === "complete" ? rankRacers(racers, race.textBody.length) : [];
        // rankRacers gives 0 as the speed of those who didn't finish. It goes out as null here, so
        // it can't be taken for a measured speed.
        return Response.json({
          status,
          completedAt: toMs(race.completedAt),
          standings: standings.map(({ finishRank, displayName, wpm, accuracy }) => ({
            finishRank,
            displayName,
            wpm: finishRank === null ? null : wpm,
            accuracy,
          })),
        } satisfies ThrowdownResultsResponse);
      }),

      route("PATCH", "/api/throwdowns/:id", ({ identity, params, body }) => {
        const { title } = readJson(body, RenameBody);
        const race = findOwnRace(identity, params.id);
        if (race.status !== "waiting") throw new ServiceError(409, "already_started");
        // A body without a title is accepted and changes nothing.
        if (title !== undefined) store.rename(race.id, title);
        return done();
      }),

      route("DELETE", "/api/throwdowns/:id", ({ identity, params }) => {
        const race = findOwnRace(identity, params.id);
        // The room is told while the race still has its row; the row goes afterwards.
        rooms.dismiss(race);
        store.remove(race.id);
        return done();
      }),

      joinPage(protocolScheme, (code) => {
        // Only the code is known here, not who asks, so isPublic decides alone. A private race and
        // an unknown code both give undefined.
        const race = store.findByCode(code);
        return race?.isPublic ? race : undefined;
      }),
    ],

    sockets: [
      {
        path: "/api/throwdowns/:id/ws",
        connect(socket, identity, { id = "" }) {
          // mayEnter instead of findRace: a refusal is answered with a frame on the socket, not
          // with a thrown HTTP error.
          const race = mayEnter(identity, id);
          const { userId } = identity;
          if (race) rooms.connect(socket, race, { userId, displayName: nameOf(identity) });
          // Closing it instead would only bring the client back every half a minute.
          else socket.send(JSON.stringify({ type: "cancelled", reason: "unavailable" }));
        },
      },
    ],

    seed: rooms.resume,
    stop: rooms.close,
  };
}
