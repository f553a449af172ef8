import { createAnswerGuard, getApi, useAccount } from "@quillfield/app-state";
import { useCallback, useEffect, useState } from "react";
import type { GameEntry } from "./card-state";

export interface Games {
  /** "unreachable" when no catalog has ever come; one that came stays. */
  status: "loading" | "ready" | "unreachable";
  games: readonly GameEntry[];
  /** The games are those of an earlier answer. */
  isStale: boolean;
  /** Versions by game. */
  installed: ReadonlyMap<string, string>;
}

const NOTHING: Games = { status: "loading", games: [], isStale: false, installed: new Map() };

/** Null when they can't be read. */
async function readInstalled(): Promise<Games["installed"] | null> {
  const installed = await getApi()
    .game.installed()
    .catch(() => null);
  return installed && new Map(installed.map(({ id, version }) => [id, version]));
}

/** The catalog and what of it is installed, read anew with every fresh account. */
export function useGames() {
  const me = useAccount((state) => state.me);
  const [state, setState] = useState(NOTHING);

  const [catalogs] = useState(createAnswerGuard);
  const [installations] = useState(createAnswerGuard);

  const refreshInstalled = useCallback(async () => {
    const isCurrent = installations.expect();
    const installed = await readInstalled();
    if (installed && isCurrent()) setState((before) => ({ ...before, installed }));
  }, [installations]);

  const refresh = useCallback(async () => {
    const isCurrent = catalogs.expect();
    const [answer] = await Promise.all([
      getApi()
        .game.list()
        .catch(() => null),
      refreshInstalled(),
    ]);
    if (!isCurrent()) return;
    setState((before) => {
      if (answer) {
        return { ...before, status: "ready", games: answer.games, isStale: answer.stale };
      }
      return { ...before, status: before.status === "ready" ? "ready" : "unreachable" };
    });
  }, [catalogs, refreshInstalled]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a fresh account asks for a fresh catalog.
  useEffect(() => void refresh(), [me, refresh]);

  return { ...state, refresh, refreshInstalled };
}
