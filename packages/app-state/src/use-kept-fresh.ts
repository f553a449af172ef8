import { useEffect } from "react";
import { useContextKey } from "./use-context-key";

/**
 * Reads a screen's data now, whenever the window is looked at again and for every other profile.
 * `refresh` has to be the same function at every drawing.
 */
export function useKeptFresh(refresh: () => unknown): void {
  const contextKey = useContextKey();
  // biome-ignore lint/correctness/useExhaustiveDependencies: another profile has other data.
  useEffect(() => {
    refresh();
    window.addEventListener("focus", refresh);
    return () => window.removeEventListener("focus", refresh);
  }, [refresh, contextKey]);
}
