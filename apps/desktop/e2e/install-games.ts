/*
 * Puts games into an app's data folder without a download: packs the files of each, installs the
 * archive under its own hash and lists it in the stored catalog.
 */
import { join } from "node:path";
import { openDatabase } from "@quillfield/db";
import { GameCatalogEntry } from "@quillfield/validators/games";
import { createStoredList } from "../src/main/core/stored-list";
import { createInstalledGames } from "../src/main/games/installed-games";
import { gameArchive } from "../test/game-archive";

/** Leaves games on the machine as an earlier visit to their catalog would have: by id, with files. */
export async function installGames(
  userData: string,
  games: Record<string, Record<string, string | Uint8Array>>,
) {
  const { raw } = openDatabase(join(userData, "quillfield.db"));
  const installed = createInstalledGames({ raw, folder: join(userData, "games") });
  const entries: GameCatalogEntry[] = [];
  for (const [id, files] of Object.entries(games)) {
    const { bytes, hash } = gameArchive(files);
    await installed.install({ id, version: "1", bytes, expectedHash: hash });
    entries.push({
      id,
      title: id,
      version: "1",
      size_bytes: bytes.length,
      content_hash: hash,
      description: null,
      thumbnail: null,
    });
  }
  // Written once, after the loop, so the catalog names only games whose install has succeeded.
  // When one fails, the error leaves the stored list as it was.
  createStoredList(raw, "game_catalog", GameCatalogEntry).write(entries);
  raw.close();
}
