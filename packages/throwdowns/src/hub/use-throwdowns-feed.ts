/*
 * Keeps the feed of races in a store, together with the choice to show expired ones. The load
 * function reads the search text and that choice from the store, fetches a page and passes the
 * service's time on to the server clock. The shared actions from feedActions work on top of it,
 * and the answers to changes and removals go through refreshIf.
 */
import { forgetWithUser, getApi } from "@quillfield/app-state";
import type { ThrowdownFeedEntry, ThrowdownPatchInput } from "@quillfield/validators/throwdowns";
import { create } from "zustand";
import { useServerClock } from "../time/use-server-clock";
import { type Feed, feedActions } from "./feed-actions";

interface ThrowdownsFeed extends Feed<ThrowdownFeedEntry> {
  showExpired: boolean;
  setShowExpired(showExpired: boolean): Promise<void>;
  patch(change: ThrowdownPatchInput): Promise<boolean>;
  remove(throwdownId: string): Promise<boolean>;
}

/** The races that belong to no league, as far as they were loaded. */
export const useThrowdownsFeed = create<ThrowdownsFeed>()((set, get) => {
  async function load(cursor?: string) {
    const { q, showExpired: includeExpired } = get();
    const answer = await getApi().throwdown.feed({
      ...(q && { q }),
      includeExpired,
      ...(cursor && { cursor }),
    });
    // Without an answer the server clock stays as it was.
    if (!answer) return null;
    // Set before the entries are handed back: the hub's timer for the next start reads the skew
    // when the entries change, and so finds the one from the same answer.
    useServerClock.getState().setFromServerNow(answer.serverNow);
    return { entries: answer.throwdowns, nextCursor: answer.nextCursor };
  }
  const { refreshIf, ...actions } = feedActions<ThrowdownFeedEntry>(load, set, get);
  return {
    entries: [],
    nextCursor: null,
    q: "",
    isRead: false,
    showExpired: false,
    ...actions,
    async setShowExpired(showExpired) {
      // The choice must be in the store before the search starts, because load reads it from
      // there. The search text itself stays the same.
      set({ showExpired });
      await get().search(get().q);
    },
    patch: async (change) => refreshIf(await getApi().throwdown.patch(change)),
    remove: async (throwdownId) => refreshIf(await getApi().throwdown.delete({ throwdownId })),
  };
});

forgetWithUser(useThrowdownsFeed);
