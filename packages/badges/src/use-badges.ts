import { createAnswerGuard, getApi } from "@quillfield/app-state";
import {
  type BadgeAwardDto,
  type BadgeStats,
  emptyBadgeStats,
} from "@quillfield/validators/badges";
import { create } from "zustand";

interface BadgesState {
  badges: BadgeAwardDto[];
  stats: BadgeStats;
  /** Before it, no awards and figures of zero say nothing about the profile. */
  isRead: boolean;
  loading: boolean;
  /** Badges earned since the user last looked, which the gallery highlights. */
  freshIds: ReadonlySet<string>;
  /**
   * Reads the active profile's awards. Fails, and keeps what was read before, when they can't be
   * had: an unread list is no empty one. Also fails when `clear` came in between.
   */
  refresh: () => Promise<void>;
  markFresh: (ids: readonly string[]) => void;
  /** Forgets the awards of a profile that is no longer the active one. */
  clear: () => void;
}

export const useBadges = create<BadgesState>()((set, get) => {
  const answers = createAnswerGuard();
  let clears = 0;
  return {
    badges: [],
    stats: emptyBadgeStats(),
    isRead: false,
    loading: false,
    freshIds: new Set(),
    async refresh() {
      const isCurrent = answers.expect();
      const clearsBefore = clears;
      set({ loading: true });
      try {
        const answer = await getApi().badges.list();
        if (clears !== clearsBefore)
          throw new Error("The profile changed while its badges were read");
        if (!answer) throw new Error("The badges could not be read");
        // Otherwise a newer answer stands here already.
        if (isCurrent()) {
          set({ badges: answer.badges, stats: answer.stats ?? emptyBadgeStats(), isRead: true });
        }
      } finally {
        if (clears === clearsBefore) set({ loading: false });
      }
    },
    markFresh(ids) {
      if (ids.length > 0) set({ freshIds: new Set([...get().freshIds, ...ids]) });
    },
    clear() {
      clears += 1;
      set({ badges: [], stats: emptyBadgeStats(), isRead: false, loading: false });
    },
  };
});
