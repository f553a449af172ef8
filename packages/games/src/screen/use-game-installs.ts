import { getApi } from "@quillfield/app-state";
import type { GameDownloadResult } from "@quillfield/validators/game-calls";
import { useCallback, useEffect, useEffectEvent, useRef, useState } from "react";
import { deriveCardState, type GameEntry } from "./card-state";
import type { Games } from "./use-games";

interface GameInstallsOptions extends Games {
  isReady: boolean;
  /** A game is being played. */
  isPlaying: boolean;
  refreshInstalled: () => Promise<void>;
}

/**
 * Installs games, and keeps the installed ones up to date by itself: one after the other, and none
 * while the player is in a game.
 */
export function useGameInstalls(options: GameInstallsOptions) {
  const { games, isStale, isReady, isPlaying } = options;
  const [busyId, setBusyId] = useState<string | null>(null);
  /** Raised when a run of updates was cut short, since what it left has to be looked at again. */
  const [cutShort, setCutShort] = useState(0);
  const isUpdating = useRef(false);

  const install = useCallback(async ({ id, version }: GameEntry): Promise<GameDownloadResult> => {
    setBusyId(id);
    try {
      return await getApi().game.download({ id, version });
    } catch {
      return { ok: false, error: "bad_bundle" };
    } finally {
      // Another one may have started since.
      setBusyId((current) => (current === id ? null : current));
    }
  }, []);

  const update = useEffectEvent(async (isStopped: () => boolean) => {
    const outdated = options.games.filter(
      (game) => deriveCardState(game, options.installed.get(game.id), isStale) === "update",
    );
    for (const game of outdated) {
      const { ok } = await install(game);
      if (isStopped()) return;
      if (ok) await options.refreshInstalled();
      if (isStopped()) return;
    }
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: another catalog, or what was cut short, is a new reason.
  useEffect(() => {
    if (!isReady || isStale || isPlaying || isUpdating.current) return;
    let isStopped = false;
    isUpdating.current = true;
    update(() => isStopped).finally(() => {
      isUpdating.current = false;
      if (isStopped) setCutShort((times) => times + 1);
    });
    return () => {
      isStopped = true;
    };
  }, [games, isReady, isStale, isPlaying, cutShort]);

  return { busyId, install };
}
