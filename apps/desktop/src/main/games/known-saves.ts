import { GameSaveDataResponse } from "@quillfield/validators/games";
import type { Database } from "better-sqlite3";
import { createAppMeta } from "../core/app-meta";
import { parseJson } from "../core/parse-json";

/** What the service was last known to hold of each save, for when it is away. */
export function createKnownSaves(raw: Database) {
  const meta = createAppMeta(raw);
  const nameOf = (id: string) => `game_save:${id}`;

  return {
    read: (id: string): GameSaveDataResponse | null =>
      GameSaveDataResponse.safeParse(parseJson(meta.get(nameOf(id)) ?? "")).data ?? null,
    write: (id: string, save: GameSaveDataResponse): void =>
      meta.set(nameOf(id), JSON.stringify(save)),
  };
}

export type KnownSaves = ReturnType<typeof createKnownSaves>;
