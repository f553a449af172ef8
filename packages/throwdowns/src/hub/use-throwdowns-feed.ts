import { getApi } from "@quillfield/app-state";
import type { ThrowdownFeedEntry, ThrowdownPatchInput } from "@quillfield/validators/throwdowns";
import { create } from "zustand";
import { useServerClock } from "../time/use-server-clock";
import { mergeAppend } from "./merge-append";

interface ThrowdownsFeed {
  entries: readonly ThrowdownFeedEntry[];
  nextCursor: string | null;
  q: string;
  showExpired: boolean;
  refresh(): Promise<void>;
  loadMore(): Promise<void>;
  search(q: string): Promise<void>;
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
      ...(cursor !== undefined && { cursor }),
    });
    if (answer) useServerClock.getState().setFromServerNow(answer.serverNow);
    return answer;
  }
  const refreshIf = async (isChanged: boolean) => {
    if (isChanged) await get().refresh();
    return isChanged;
  };
  return {
    entries: [],
    nextCursor: null,
    q: "",
    showExpired: false,
    async refresh() {
      const answer = await load();
      set({ entries: answer?.throwdowns ?? [], nextCursor: answer?.nextCursor ?? null });
    },
    async loadMore() {
      const { nextCursor: cursor } = get();
      const answer = cursor === null ? null : await load(cursor);
      if (!answer) return;
      const { throwdowns, nextCursor } = answer;
      set(({ entries }) => ({ entries: mergeAppend(entries, throwdowns), nextCursor }));
    },
    async search(q) {
      set({ q });
      await get().refresh();
    },
    async setShowExpired(showExpired) {
      set({ showExpired });
      await get().refresh();
    },
    patch: async (change) => refreshIf(await getApi().throwdown.patch(change)),
    remove: async (throwdownId) => refreshIf(await getApi().throwdown.delete({ throwdownId })),
  };
});
