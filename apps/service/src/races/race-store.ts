/*
 * Keeps races in the database in two forms: a private table holds the whole room state as JSON,
 * and the shared tables hold what others may read of it. A race begins as a row from the create
 * method, and while its room is open each save rewrites both forms together. After a restart the
 * races under way are listed and their state is read back, so a room can go on from its last save.
 * Times are milliseconds in the room state and whole seconds in the shared tables.
 */
import { randomInt, randomUUID } from "node:crypto";
import { throwdown, throwdownParticipant } from "@quillfield/db";
import { JOIN_CODE_ALPHABET } from "@quillfield/validators/throwdowns";
import { and, eq, inArray, notInArray, sql } from "drizzle-orm";
import type { FeatureContext } from "../feature";
import { joinLeague } from "../leagues/league-members";
import { rankRacers } from "./rank-racers";
import { isOver, newRoomState, type Race, type RoomState } from "./room-state";

/**
 * Rounds down, so 1999 ms become 1, and null stays null for what has not happened.
 */
const toSeconds = (ms: number | null) => (ms === null ? null : Math.floor(ms / 1000));

const drawCode = () => {
  const draw = () => JOIN_CODE_ALPHABET.charAt(randomInt(JOIN_CODE_ALPHABET.length));
  const three = () => Array.from({ length: 3 }, draw).join("");
  return `${three()}-${three()}`;
};

export type RaceStore = ReturnType<typeof createRaceStore>;

/** The races and what has happened in each. */
export function createRaceStore(database: FeatureContext["database"]) {
  // This service's own: the shared tables hold a race's outcome, and not how it stands.
  database.run(sql`
    CREATE TABLE IF NOT EXISTS throwdown_room (
      throwdown_id TEXT PRIMARY KEY REFERENCES throwdown (id) ON DELETE CASCADE,
      state TEXT NOT NULL
    )`);

  const find = (id: string): Race | undefined =>
    database.select().from(throwdown).where(eq(throwdown.id, id)).get();

  // A race that was never saved starts from a fresh state. The JSON is not checked on reading, so
  // a change to the shape of RoomState must still cope with rows that are already stored.
  function readState(id: string): RoomState {
    const row = database.get<{ state: string } | undefined>(
      sql`SELECT state FROM throwdown_room WHERE throwdown_id = ${id}`,
    );
    return row ? JSON.parse(row.state) : newRoomState();
  }

  function writeParticipants(race: Race, state: RoomState): void {
    const { racers, status } = state;
    const standings = new Map(
      rankRacers(racers, race.textBody.length).map((standing) => [standing.userId, standing]),
    );
    const userIds = racers.map(({ userId }) => userId);
    // Drops those who no longer have a seat. Rows of those who stay are updated below and keep
    // their ids.
    database
      .delete(throwdownParticipant)
      .where(
        and(
          eq(throwdownParticipant.throwdownId, race.id),
          notInArray(throwdownParticipant.userId, userIds),
        ),
      )
      .run();
    for (const racer of racers) {
      const { userId, displayName, best, done, firstKeyAt } = racer;
      // A best attempt alone is not final: with attempts left, finishedAt stays null until the
      // racer is done or the race is over.
      const isFinal = best !== null && (done || isOver(state));
      const values = {
        displayName,
        wpm: best && Math.round(best.wpm),
        accuracy: best?.accuracy ?? null,
        finishRank: status === "complete" ? (standings.get(userId)?.finishRank ?? null) : null,
        startedAt: toSeconds(firstKeyAt),
        finishedAt: isFinal ? toSeconds(best.at) : null,
      };
      // On a conflict the new random id is discarded, because the update sets only the values.
      database
        .insert(throwdownParticipant)
        .values({ id: randomUUID(), throwdownId: race.id, userId, ...values })
        .onConflictDoUpdate({
          target: [throwdownParticipant.throwdownId, throwdownParticipant.userId],
          set: values,
        })
        .run();
    }
  }

  return {
    find,
    readState,

    findByCode: (code: string): Race | undefined =>
      database.select().from(throwdown).where(eq(throwdown.joinCode, code)).get(),

    listUnderWay: (): Race[] =>
      database
        .select()
        .from(throwdown)
        .where(inArray(throwdown.status, ["waiting", "racing"]))
        .all(),

    /** Files a new race under a code that no other has. */
    create(values: Omit<typeof throwdown.$inferInsert, "id" | "joinCode">): Race {
      // A taken code gives back no row, and another is drawn. Other failed constraints throw and
      // don't loop.
      for (;;) {
        const race = database
          .insert(throwdown)
          .values({ ...values, id: randomUUID(), joinCode: drawCode() })
          .onConflictDoNothing({ target: throwdown.joinCode })
          .returning()
          .get();
        if (race) return race;
      }
    },

    // All or nothing: if one step throws, the stored state and the shared tables both stay as they
    // were.
    save(race: Race, state: RoomState, now: number): void {
      const { status, startedAt } = state;
      database.transaction(() => {
        database.run(sql`
          INSERT INTO throwdown_room VALUES (${race.id}, ${JSON.stringify(state)})
          ON CONFLICT DO UPDATE SET state = excluded.state`);
        database
          .update(throwdown)
          .set({
            status,
            startedAt: toSeconds(startedAt),
            completedAt: status === "complete" ? toSeconds(now) : null,
          })
          .where(eq(throwdown.id, race.id))
          .run();
        writeParticipants(race, state);
        // Asked anew: the league may have been removed since.
        const leagueId = find(race.id)?.leagueId ?? null;
        // Runs for every racer on each save, also with a null league, so joinLeague must bear
        // being repeated.
        for (const { userId } of state.racers) joinLeague(database, leagueId, userId, now);
      });
    },

    rename: (id: string, title: string) =>
      void database.update(throwdown).set({ title }).where(eq(throwdown.id, id)).run(),

    // An open room has to be dismissed first, or its pending save would still run for a race whose
    // row is gone.
    remove: (id: string) => void database.delete(throwdown).where(eq(throwdown.id, id)).run(),
  };
}
