/*
 * Builds the parts of the games feature, connects them and returns the hooks for sign-out and
 * sync. The installed games are shared: the calls fill them, the game protocol reads bundles from
 * them, and signing out empties their memory. Reports are shared in the same way between the
 * records calls and the sync tick.
 */
import { join } from "node:path";
import { GameCatalogEntry } from "@quillfield/validators/games";
import type { AppContext } from "../app-context";
import { createDataUrlCache } from "../core/data-url-cache";
import { createStoredList } from "../core/stored-list";
import type { FeatureHooks } from "../feature";
import { createGameCatalog } from "./game-catalog";
import { createGameOutbox } from "./game-outbox";
import { attachGameProtocol } from "./game-protocol";
import { mountGameRecordsIpc } from "./game-records-ipc";
import { createGameReports } from "./game-reports";
import { createGameRunStore } from "./game-run-store";
import { mountGameIpc } from "./games-ipc";
import { createInstalledGames } from "./installed-games";
import { createKnownSaves } from "./known-saves";

export function startGames(context: AppContext): FeatureHooks {
  const { lazyStore, userData, signedFetch, apiGetBytes, identity } = context;
  // This is a function, and users call it each time they need the store instead of keeping the
  // result.
  const installed = lazyStore(({ raw, folder }) =>
    createInstalledGames({ raw, folder: join(folder, "games") }),
  );
  mountGameIpc({
    installed,
    apiGetBytes,
    catalog: createGameCatalog({
      signedFetch,
      apiGetBytes,
      stored: lazyStore(({ raw }) => createStoredList(raw, "game_catalog", GameCatalogEntry)),
      artCache: createDataUrlCache(join(userData, "game-art")),
    }),
  });
  const reports = createGameReports({
    signedFetch,
    outbox: lazyStore(({ raw }) => createGameOutbox(raw)),
    knownSaves: lazyStore(({ raw }) => createKnownSaves(raw)),
  });
  mountGameRecordsIpc({
    signedFetch,
    identity,
    reports,
    runs: lazyStore(({ raw, folder }) => createGameRunStore({ raw, folder: join(folder, "runs") })),
  });
  attachGameProtocol((gameId) => installed().openBundle(gameId));
  return {
    // Frees only the unpacked game in memory; the archives and their rows stay for whoever signs
    // in next.
    onSignedOut: () => installed().evictBundle(),
    onSyncTick: () => reports.flush(identity),
  };
}
