import { useIsOffline } from "@quillfield/app-state";

/** What a board without rows says. One that can't be read may well have scores. */
export function useEmptyBoardText(languageName: string | null): string {
  if (useIsOffline()) return "You are offline. The scores appear once you are connected.";
  return languageName
    ? `No scores yet in ${languageName}. Be the first.`
    : "No scores yet. Be the first.";
}
