/*
 * Keeps the user's leagues in a store and sends changes to them to the service. The load function
 * fetches one page for the current search text, and feedActions builds the shared list actions
 * around it. Creating a league refreshes the list before the new id is handed back. Removing one
 * also refreshes the separate feed of races, so that both stores follow the change.
 */
import { AnalyticsEvent, analytics } from "@quillfield/analytics";
import { forgetWithUser, getApi } from "@quillfield/app-state";
import type {
  LeagueCreateInput,
  LeagueFeedEntry,
  LeaguePatchInput,
} from "@quillfield/validators/leagues";
import { create } from "zustand";
import { type Feed, feedActions } from "./feed-actions";
import { useThrowdownsFeed } from "./use-throwdowns-feed";

interface Leagues extends Feed<LeagueFeedEntry> {
  /** The new league's id, or null when it could not be made. */
  create(league: LeagueCreateInput): Promise<string | null>;
  patch(change: LeaguePatchInput): Promise<boolean>;
  remove(leagueId: string): Promise<boolean>;
}

/** The user's leagues, as far as they were loaded. */
export const useLeagues = create<Leagues>()((set, get) => {
  async function load(cursor?: string) {
    // Read at call time, so a page is asked for with the search text of that moment. A blank text
    // or a missing cursor is left out of the request.
    const { q } = get();
    const answer = await getApi().league.feed({ ...(q && { q }), ...(cursor && { cursor }) });
    return answer && { entries: answer.leagues, nextCursor: answer.nextCursor };
  }
  const { refreshIf, ...actions } = feedActions<LeagueFeedEntry>(load, set, get);
  return {
    entries: [],
    nextCursor: null,
    q: "",
    isRead: false,
    ...actions,
    async create(league) {
      const created = await getApi().league.create(league);
      // Without a league there is nothing to track or to read again.
      if (!created) return null;
      analytics.track(AnalyticsEvent.LeagueCreated);
      // Awaited, so the caller gets the id only once the refresh has settled.
      await get().refresh();
      return created.id;
    },
    patch: async (change) => refreshIf(await getApi().league.patch(change)),
    async remove(leagueId) {
      const isRemoved = await refreshIf(await getApi().league.delete({ leagueId }));
      // Its races stand on their own now.
      if (isRemoved) await useThrowdownsFeed.getState().refresh();
      return isRemoved;
    },
  };
});

forgetWithUser(useLeagues);
