/*
 * Serves the published games with their covers and bundles, and keeps scores and saves for each
 * player. Requests are answered from the list in memory; the game table is only written, by the
 * seed. Whatever is personal goes through playerOf, which checks the game and yields the user,
 * profile and game that select a row. Database times are in seconds, those in answers in
 * milliseconds.
 */
import { game, gameSave, gameScore, user } from "@quillfield/db";
import {
  GAME_BANNER_SVG_MIME,
  GAME_SAVE_MAX_BYTES,
  type GameCatalogResponse,
  type GameLeaderboardEntry,
  type GameLeaderboardResponse,
  type GameMyScoreResponse,
  GameSaveBody,
  type GameSaveDataResponse,
  GameScoreBody,
  type GameScoreSubmitResponse,
} from "@quillfield/validators/games";
import { and, asc, desc, eq } from "drizzle-orm";
import { ownerOf } from "../accounts/owner-of";
import { shownName } from "../accounts/shown-name";
import type { Feature, FeatureContext } from "../feature";
import { done, type Identity, readJson, route } from "../http/route";
import { ServiceError } from "../http/service-error";
import { PUBLISHED_GAMES, type PublishedGame } from "./published-games";

const BOARD_LIMIT = 100;
/** In a request, each byte of a save can take six. */
const SAVE_MAX_BYTES = 6 * GAME_SAVE_MAX_BYTES + 1024;

interface GameCall {
  identity: Identity;
  params: Record<string, string>;
}

/**
 * Handlers can use the result unchecked, as an unknown id ends here with a 404.
 */
function findGame({ params }: Pick<GameCall, "params">): PublishedGame {
  const found = PUBLISHED_GAMES.find(({ entry }) => entry.id === params.id);
  if (!found) throw new ServiceError(404, "not_found");
  return found;
}

/** Scores and saves belong to a player in one profile. */
const playerOf = ({ identity, params }: GameCall) => ({
  ...ownerOf(identity),
  gameId: findGame({ params }).entry.id,
});

type Player = ReturnType<typeof playerOf>;

export function createGames({ database, now }: FeatureContext): Feature {
  const seconds = () => Math.floor(now() / 1000);

  /** Everybody of the player's own profile, the best first. */
  function readBoard({ userId, contextId, gameId }: Player): GameLeaderboardEntry[] {
    // Equal scores don't share a rank: the one reached first stands higher, so two players with
    // 500 get 1 and 2. The player's id serves only to work out isViewer and is not sent along.
    return database
      .select({
        player: gameScore.userId,
        userName: user.name,
        score: gameScore.score,
        wpm: gameScore.wpm,
        accuracy: gameScore.accuracy,
        achievedAt: gameScore.achievedAt,
      })
      .from(gameScore)
      .innerJoin(user, eq(user.id, gameScore.userId))
      .where(and(eq(gameScore.gameId, gameId), eq(gameScore.contextId, contextId)))
      .orderBy(desc(gameScore.score), asc(gameScore.achievedAt))
      .all()
      .map(({ player, userName, achievedAt, ...figures }, index) => ({
        ...figures,
        rank: index + 1,
        userName: shownName(userName),
        achievedAt: achievedAt * 1000,
        isViewer: player === userId,
      }));
  }

  // The total counts the whole board, so it is right even for a player without a score, whose me
  // is null.
  function readStanding(player: Player): GameMyScoreResponse {
    const board = readBoard(player);
    return { me: board.find(({ isViewer }) => isViewer) ?? null, total: board.length };
  }

  const ownSave = ({ userId, contextId, gameId }: Player) =>
    and(
      eq(gameSave.userId, userId),
      eq(gameSave.contextId, contextId),
      eq(gameSave.gameId, gameId),
    );
  const ownScore = ({ userId, contextId, gameId }: Player) =>
    and(
      eq(gameScore.userId, userId),
      eq(gameScore.contextId, contextId),
      eq(gameScore.gameId, gameId),
    );

  return {
    routes: [
      route("GET", "/api/games", () =>
        Response.json({
          games: PUBLISHED_GAMES.map(({ entry }) => entry),
        } satisfies GameCatalogResponse),
      ),

      route("GET", "/api/games/:id/thumbnail/:hash", ({ params }) => {
        const { entry, cover } = findGame({ params });
        // The address holds the cover's hash, so one address never gives two different pictures. A
        // game without a thumbnail gets a 404 for whatever hash is asked.
        if (params.hash !== entry.thumbnail?.hash) throw new ServiceError(404, "not_found");
        return new Response(new Uint8Array(cover), {
          headers: { "content-type": GAME_BANNER_SVG_MIME },
        });
      }),

      route(
        "GET",
        "/api/games/:id/bundle",
        ({ params }) =>
          new Response(new Uint8Array(findGame({ params }).bundle), {
            headers: { "content-type": "application/zip" },
          }),
      ),

      route("GET", "/api/games/:id/leaderboard", (call) => {
        const board = readBoard(playerOf(call));
        const limit = Number(call.url.searchParams.get("limit") ?? BOARD_LIMIT);
        // Text that is no number, fractions, zero and negative numbers are refused, while too
        // large a limit is just cut: 500 gives at most 100 entries. The cut comes after ranking,
        // so me may lie outside the entries.
        if (!Number.isInteger(limit) || limit < 1) throw new ServiceError(400, "bad_request");
        return Response.json({
          entries: board.slice(0, Math.min(limit, BOARD_LIMIT)),
          me: board.find(({ isViewer }) => isViewer) ?? null,
          total: board.length,
        } satisfies GameLeaderboardResponse);
      }),

      route("GET", "/api/games/:id/score", (call) => Response.json(readStanding(playerOf(call)))),

      route("POST", "/api/games/:id/score", (call) => {
        // Comes before the body is read, so an unknown game is a 404 whatever was sent.
        const player = playerOf(call);
        const body = readJson(call.body, GameScoreBody);
        const best = database.select().from(gameScore).where(ownScore(player)).get();
        // An equal score is not accepted, so the player keeps the earlier time and with it the
        // place among equals.
        const accepted = !best || body.score > best.score;
        if (accepted) {
          // Figures that were not sent are written as null instead of being left out. Otherwise
          // the update would keep those of the earlier run next to the new score.
          const row = {
            score: body.score,
            wpm: body.wpm ?? null,
            accuracy: body.accuracy ?? null,
            sessionId: body.sessionId ?? null,
            achievedAt: seconds(),
          };
          // The conflict target is the key of a player's row, so there is one score for each user,
          // profile and game. It needs a unique index on just these columns.
          database
            .insert(gameScore)
            .values({ ...player, ...row })
            .onConflictDoUpdate({
              target: [gameScore.userId, gameScore.contextId, gameScore.gameId],
              set: row,
            })
            .run();
        }
        // Read after the write, so the rank already counts the new score. When the score wasn't
        // accepted, this gives the older best.
        const { me, total } = readStanding(player);
        if (!me) throw new Error("The score that was just written is missing");
        return Response.json({
          ok: true,
          accepted,
          best: me,
          total,
        } satisfies GameScoreSubmitResponse);
      }),

      route("DELETE", "/api/games/:id/score", (call) => {
        // Deleting a score that isn't there is no error and gets the same answer.
        database
          .delete(gameScore)
          .where(ownScore(playerOf(call)))
          .run();
        return done();
      }),

      route("GET", "/api/games/:id/save", (call) => {
        const save = database
          .select()
          .from(gameSave)
          .where(ownSave(playerOf(call)))
          .get();
        // A player without a save gets nulls and not a 404, so a first start of the game is no
        // failure.
        return Response.json({
          data: save?.data ?? null,
          updatedAt: save ? save.updatedAt * 1000 : null,
        } satisfies GameSaveDataResponse);
      }),

      route(
        "PUT",
        "/api/games/:id/save",
        (call) => {
          const player = playerOf(call);
          const { data } = readJson(call.body, GameSaveBody);
          const row = { data, updatedAt: seconds() };
          // The first save inserts the row and later ones replace its data as a whole; nothing is
          // merged.
          database
            .insert(gameSave)
            .values({ ...player, ...row })
            .onConflictDoUpdate({
              target: [gameSave.userId, gameSave.contextId, gameSave.gameId],
              set: row,
            })
            .run();
          return Response.json({
            data,
            updatedAt: row.updatedAt * 1000,
          } satisfies GameSaveDataResponse);
        },
        SAVE_MAX_BYTES,
      ),
    ],

    seed() {
      // Only games in the list are touched. The row of a game that is no longer published stays,
      // along with what hangs on it.
      for (const { entry, sdkVersion } of PUBLISHED_GAMES) {
        const { id, title, version, content_hash: contentHash, description, thumbnail } = entry;
        // Holds all columns but the id, so that the same object serves the insert and the update.
        // For version 1.2.0 of slingshot the bundle key would be slingshot/1.2.0.zip.
        const row = {
          title,
          version,
          bundleKey: `${id}/${version}.zip`,
          contentHash,
          sizeBytes: entry.size_bytes,
          description,
          sdkVersion: String(sdkVersion),
          thumbnailHash: thumbnail?.hash,
          thumbnailMime: thumbnail?.mime,
          thumbnailWidth: thumbnail?.width,
          thumbnailHeight: thumbnail?.height,
        };
        // Scores and saves hang on the row: it is changed, never put in anew.
        database
          .insert(game)
          .values({ id, ...row })
          .onConflictDoUpdate({ target: game.id, set: row })
          .run();
      }
    },
  };
}
