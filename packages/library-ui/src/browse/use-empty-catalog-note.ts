/*
 * Picks the one sentence that stands for an empty list, by what is known so far.
 */
import { useIsOffline } from "@quillfield/app-state";
import type { LibraryCatalog } from "./use-library-catalog";

/** What stands in the place of a catalog without texts. */
export function useEmptyCatalogNote(status: LibraryCatalog["status"]): string {
  const isOffline = useIsOffline();
  // The order counts: loading comes before being offline, and only a catalog that was read is
  // called empty.
  if (status === "loading") return "Loading…";
  if (isOffline) return "You are offline. The passages appear here once you are connected.";
  return status === "unread"
    ? "Couldn’t load the passages. Return to this window to try again."
    : "Nothing to practise here yet — check back soon.";
}
