import { useIsOffline } from "@quillfield/app-state";

export const emptyBoardText = (languageName: string | null): string =>
  languageName ? `No scores yet in ${languageName}. Be the first.` : "No scores yet. Be the first.";

/** What stands in the place of a board that couldn't be read, and may well have scores. */
export const useUnreadBoardText = (): string =>
  useIsOffline()
    ? "You are offline. The scores appear once you are connected."
    : "Couldn’t load the scores. Return to this window to try again.";
