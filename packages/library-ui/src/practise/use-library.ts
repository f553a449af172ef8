import { createAnswerGuard, getApi, getContextKey, useSession, useUi } from "@quillfield/app-state";
import type { LibraryRecentEntry } from "@quillfield/validators/library";
import { create } from "zustand";

interface LibraryState {
  /** The texts that the active profile opened last, the newest first. */
  recent: readonly LibraryRecentEntry[];
  /** Whose texts these are. */
  userId: string | null;
  /** Why a text couldn't be opened, for the library's screen. */
  notice: { message: string } | null;
  refreshRecent: () => Promise<void>;
  setNotice: (notice: LibraryState["notice"]) => void;
}

export const useLibrary = create<LibraryState>()((set, get) => {
  const answers = createAnswerGuard();
  return {
    recent: [],
    userId: null,
    notice: null,
    async refreshRecent() {
      // An answer for an earlier profile may still be on its way.
      answers.drop();
      const isCurrent = answers.expect();
      const userId = useSession.getState().user?.id ?? null;
      if (userId !== get().userId) set({ recent: [], userId });
      const recent = await getApi()
        .library.recent()
        .catch(() => []);
      // A list that couldn't be read comes as an empty one: an outage takes nothing off the screen.
      const isAway = recent.length === 0 && getContextKey() === "";
      if (!isAway && isCurrent()) set({ recent });
    },
    setNotice: (notice) => set({ notice }),
  };
});

// At the very change of screens: a link sets its notice before the library's screen has loaded.
useUi.subscribe((ui, before) => {
  if (ui.activeScreen !== before.activeScreen) useLibrary.getState().setNotice(null);
});
