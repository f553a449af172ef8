import type { MeResult } from "@quillfield/validators/account";
import { create } from "zustand";
import { getApi } from "./bridge";

interface AccountState {
  me: MeResult | null;
  /** An answer came since the last `clear`. It may be null: signed out or offline. */
  loaded: boolean;
  /** The active profile is being switched. */
  switching: boolean;
  /** Asks the main process again. Fails with the call, and then changes nothing. */
  refresh: () => Promise<void>;
  clear: () => void;
  setSwitching: (switching: boolean) => void;
}

export const useAccount = create<AccountState>()((set) => {
  // Grows with every `clear`, so that no answer for the former user is stored after it.
  let generation = 0;
  return {
    me: null,
    loaded: false,
    switching: false,
    async refresh() {
      const asked = generation;
      const me = await getApi().app.me();
      if (asked === generation) set({ me, loaded: true });
    },
    clear() {
      generation += 1;
      set({ me: null, loaded: false, switching: false });
    },
    setSwitching: (switching) => set({ switching }),
  };
});
