import type { MeResult } from "@quillfield/validators/account";
import { create } from "zustand";
import { getApi } from "./bridge";
import { createAnswerGuard } from "./create-answer-guard";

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

/** Only a signed-in user has one to ask for: one that can't be read means the service is away. */
export const useIsOffline = (): boolean => useAccount(({ loaded, me }) => loaded && me === null);

/** Tells a refusal from an outage, for calls that answer null to both. */
export const canReachService = async (): Promise<boolean> =>
  (await getApi()
    .app.me()
    .catch(() => null)) !== null;

export const useAccount = create<AccountState>()((set) => {
  const answers = createAnswerGuard();
  return {
    me: null,
    loaded: false,
    switching: false,
    async refresh() {
      const isCurrent = answers.expect();
      const me = await getApi().app.me();
      if (isCurrent()) set({ me, loaded: true });
    },
    clear() {
      // No answer for the former user may be stored after this.
      answers.drop();
      set({ me: null, loaded: false, switching: false });
    },
    setSwitching: (switching) => set({ switching }),
  };
});
