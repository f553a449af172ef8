import { AnalyticsEvent, analytics } from "@quillfield/analytics";
import { getApi } from "@quillfield/app-state";
import type {
  LeagueCreateInput,
  LeagueFeedEntry,
  LeaguePatchInput,
} from "@quillfield/validators/leagues";
import { create } from "zustand";
import { mergeAppend } from "./merge-append";

interface Leagues {
  entries: readonly LeagueFeedEntry[];
  nextCursor: string | null;
  q: string;
  refresh(): Promise<void>;
  loadMore(): Promise<void>;
  search(q: string): Promise<void>;
  /** The new league's id, or null when it could not be made. */
  create(league: LeagueCreateInput): Promise<string | null>;
  patch(change: LeaguePatchInput): Promise<boolean>;
  remove(leagueId: string): Promise<boolean>;
}

/** The user's leagues, as far as they were loaded. */
export const useLeagues = create<Leagues>()((set, get) => {
  const query = () => (get().q ? { q: get().q } : {});
  const refreshIf = async (isChanged: boolean) => {
    if (isChanged) await get().refresh();
    return isChanged;
  };
  return {
    entries: [],
    nextCursor: null,
    q: "",
    async refresh() {
      const answer = await getApi().league.feed(query());
      set({ entries: answer?.leagues ?? [], nextCursor: answer?.nextCursor ?? null });
    },
    async loadMore() {
      const { nextCursor: cursor } = get();
      if (cursor === null) return;
      const answer = await getApi().league.feed({ ...query(), cursor });
      if (!answer) return;
      const { leagues, nextCursor } = answer;
      set(({ entries }) => ({ entries: mergeAppend(entries, leagues), nextCursor }));
    },
    async search(q) {
      set({ q });
      await get().refresh();
    },
    async create(league) {
      const created = await getApi().league.create(league);
      if (!created) return null;
      analytics.track(AnalyticsEvent.LeagueCreated);
      await get().refresh();
      return created.id;
    },
    patch: async (change) => refreshIf(await getApi().league.patch(change)),
    remove: async (leagueId) => refreshIf(await getApi().league.delete({ leagueId })),
  };
});
