/*
 * Fetches the list of games, stores it for offline use and adds the cover art as data URLs. Calls
 * close together share one request; when it fails, the stored list is returned and marked stale. A
 * failure only reaches the caller when nothing is stored.
 */
import type { GameListResult } from "@quillfield/validators/game-calls";
import { type GameCatalogEntry, GameCatalogResponse } from "@quillfield/validators/games";
import type { ApiClient } from "../core/api-client";
import { apiPath } from "../core/api-path";
import { cachedImage, type DataUrlCache } from "../core/data-url-cache";
import type { SignedFetch } from "../core/signed-fetch";

/** Calls within this time share one request. */
const CATALOG_TTL_MS = 10_000;

type GamesWithArt = GameListResult["games"];

export interface CatalogDeps {
  signedFetch: SignedFetch;
  apiGetBytes: ApiClient["apiGetBytes"];
  /** The list as it last came. */
  stored: () => { read(): GameCatalogEntry[]; write(games: readonly GameCatalogEntry[]): void };
  artCache: DataUrlCache;
}

export type GameCatalog = ReturnType<typeof createGameCatalog>;

/** The games on offer with their cover art, also from an earlier answer of the service. */
export function createGameCatalog({ signedFetch, apiGetBytes, stored, artCache }: CatalogDeps) {
  // Holds the promise and not its result, so that calls made while the request is still running
  // join it too.
  let shared: { startedAt: number; games: Promise<GamesWithArt> } | null = null;

  async function fetchGames(): Promise<GamesWithArt> {
    const response = await signedFetch("/api/games");
    if (!response.ok) throw new Error(`GET /api/games failed: ${response.status}`);
    const { games } = GameCatalogResponse.parse(await response.json());
    try {
      // Stored without the art, and before it is fetched. A failed write costs only the offline
      // copy, not this answer.
      stored().write(games);
    } catch (error) {
      console.error("[games] could not cache the catalog for offline use", error);
    }
    return addCoverArt(games, artCache, apiGetBytes);
  }

  return {
    /** Rejects when the service can't be asked and never could. */
    async read(): Promise<GameListResult> {
      const now = Date.now();
      // The time counts from the start of the request: begun at 0, it is shared at 9,999 ms, and a
      // call at 10,000 ms starts a new one.
      if (shared && now - shared.startedAt < CATALOG_TTL_MS) {
        try {
          return { games: await shared.games, stale: false };
        } catch {
          // Whoever had only waited for it asks once more.
        }
      }
      const own = { startedAt: now, games: fetchGames() };
      // Set before the first await, so that a call arriving in the meantime finds it.
      shared = own;
      try {
        return { games: await own.games, stale: false };
      } catch (error) {
        // Lets the next call try again at once. A newer request may have taken the place by now,
        // and that one must stay.
        if (shared === own) shared = null;
        const games = stored().read();
        if (games.length === 0) throw error;
        console.warn("[games] catalog unreachable; falling back to the last known one", error);
        // The fetcher that gives null keeps this path off the network, so art can only come from
        // the cache.
        return { games: await addCoverArt(games, artCache, async () => null), stale: true };
      }
    },
  };
}

async function addCoverArt(
  games: readonly GameCatalogEntry[],
  cache: DataUrlCache,
  fetchBytes: ApiClient["apiGetBytes"],
): Promise<GamesWithArt> {
  const artOf = async ({ id, thumbnail }: GameCatalogEntry): Promise<string | null> => {
    if (!thumbnail) return null;
    const { hash, mime: mimeType } = thumbnail;
    return cachedImage(cache, { hash, mimeType }, () =>
      fetchBytes(apiPath`/api/games/${id}/thumbnail/${hash}`),
    );
  };

  // One rejected image lookup rejects the whole list, and a fresh read then falls back to the
  // stored games.
  const withArt = await Promise.all(
    games.map(async (game) => ({ ...game, thumbnailDataUrl: await artOf(game) })),
  );
  // Runs once all lookups are done, with the hashes of this list; a game without a thumbnail adds
  // none.
  cache.prune(new Set(games.flatMap(({ thumbnail }) => thumbnail?.hash ?? [])));
  return withArt;
}
