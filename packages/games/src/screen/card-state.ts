import type { GameListResult } from "@quillfield/validators/game-calls";
import { compareVersions } from "./compare-versions";

export type GameEntry = GameListResult["games"][number];
export type CardState = "download" | "offline" | "update" | "play";

/** What a tap on a game's card does. `isStale` says that the catalog is the last known one. */
export function deriveCardState(
  { version }: Pick<GameEntry, "version">,
  installedVersion: string | undefined,
  isStale = false,
): CardState {
  if (installedVersion === undefined) return isStale ? "offline" : "download";
  return !isStale && compareVersions(version, installedVersion) > 0 ? "update" : "play";
}
