/*
 * Answers the page's calls to list, download, look up and close games. A download finds the id in
 * the catalog, stops early when that same archive is installed, and otherwise fetches the bytes
 * and gives them to the installed games to check and store. A failing catalog, fetch or install
 * becomes a refusal with an error word instead of a rejected call.
 */
import {
  GameDownloadInput,
  type GameDownloadResult,
  GameIdInput,
} from "@quillfield/validators/game-calls";
import { IPC } from "@quillfield/validators/ipc";
import type { ApiClient } from "../core/api-client";
import { apiPath, UnfitSegmentError } from "../core/api-path";
import { handle, handleRequest } from "../core/handle";
import type { GameCatalog } from "./game-catalog";
import type { InstalledGames } from "./installed-games";

type Refusal = Extract<GameDownloadResult, { ok: false }>;

const refuse = (error: Refusal["error"]): Refusal => ({ ok: false, error });

/** Mounts the calls about the games themselves: what there is, and what of it is on this machine. */
export function mountGameIpc({
  catalog,
  installed,
  apiGetBytes,
}: {
  catalog: GameCatalog;
  installed: () => InstalledGames;
  apiGetBytes: ApiClient["apiGetBytes"];
}): void {
  handleRequest(IPC.gameList, () => catalog.read().catch(() => null));

  async function download(id: string): Promise<GameDownloadResult> {
    const list = await catalog.read().catch(() => null);
    if (!list) return refuse("network");
    const game = list.games.find((entry) => entry.id === id);
    if (!game) return refuse("not_found");
    const { version, content_hash: expectedHash } = game;
    // Version and hash must both match, so a bundle that changed under the same version is fetched
    // again.
    const present = installed().installedRow(id);
    if (present?.version === version && present.hash === expectedHash) return { ok: true };

    let bytes: Uint8Array | null;
    try {
      bytes = await apiGetBytes(apiPath`/api/games/${id}/bundle`);
    } catch (error) {
      // An id that can't stand in a path counts as no such game; any other failure here counts as
      // the network's.
      return refuse(error instanceof UnfitSegmentError ? "not_found" : "network");
    }
    if (!bytes) return refuse("not_found");
    try {
      await installed().install({ id, version, bytes, expectedHash });
      return { ok: true };
    } catch (error) {
      console.error(`[games] ${id} was not installed`, error);
      // The install throws exactly this text when the hash differs, so the two must change
      // together. Its other errors, a failed write among them, end as "bad_bundle".
      const isOther = error instanceof Error && error.message === "hash_mismatch";
      return refuse(isOther ? "hash_mismatch" : "bad_bundle");
    }
  }

  handle(IPC.gameDownload, { input: GameDownloadInput, empty: refuse("bad_bundle") }, ({ id }) =>
    download(id),
  );
  handleRequest(IPC.gameInstalled, () => installed().listInstalled());
  handle(IPC.gameClosed, { input: GameIdInput, empty: undefined }, () => installed().evictBundle());
}
