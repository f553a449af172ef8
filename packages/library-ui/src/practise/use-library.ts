import { createProfileGuard, forgetWithUser, getApi, useUi } from "@quillfield/app-state";
import type { LibraryRecentEntry } from "@quillfield/validators/library";
import { create } from "zustand";

interface LibraryState {
  /** The texts that the active profile opened last, the newest first; null until they were read. */
  recent: readonly LibraryRecentEntry[] | null;
  /** Why a text couldn't be opened, for the library's screen. */
  notice: { message: string } | null;
  refreshRecent: () => Promise<void>;
  setNotice: (notice: LibraryState["notice"]) => void;
}

export const useLibrary = create<LibraryState>()((set) => {
  const answers = createProfileGuard();
  return {
    recent: null,
    notice: null,
    async refreshRecent() {
      const isCurrent = answers.expect();
      const recent = await getApi()
        .library.recent()
        .catch(() => null);
      // An outage takes nothing off the screen.
      if (recent && isCurrent()) set({ recent });
    },
    setNotice: (notice) => set({ notice }),
  };
});

forgetWithUser(useLibrary);

// At the very change of screens: a link sets its notice before the library's screen has loaded.
useUi.subscribe((ui, before) => {
  if (ui.activeScreen !== before.activeScreen) useLibrary.getState().setNotice(null);
});
