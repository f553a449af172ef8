import type { MeResult } from "@quillfield/validators/account";
import { create } from "zustand";
import { getApi } from "./bridge";

export interface AccountState {
  /** The account in its active profile; null when signed out or offline. */
  me: MeResult | null;
  /** Whether an answer has come since the last `clear`. */
  loaded: boolean;
  /** Whether a switch of the active profile is under way. */
  switching: boolean;
  /** Asks for the account again; rejects, and changes nothing, when the call fails. */
  refresh(): Promise<void>;
  setSwitching(switching: boolean): void;
  clear(): void;
}

export const useAccount = create<AccountState>()((set) => {
  // An answer asked for before a `clear` belongs to whoever was signed in then.
  let clears = 0;
  return {
    me: null,
    loaded: false,
    switching: false,
    async refresh() {
      const asked = clears;
      const me = await getApi().app.me();
      if (asked === clears) set({ me, loaded: true });
    },
    setSwitching: (switching) => set({ switching }),
    clear() {
      clears += 1;
      set({ me: null, loaded: false, switching: false });
    },
  };
});

/** Names the user and the active profile: screens load their data anew whenever it changes. */
export const useContextKey = (): string => useAccount(contextKey);

export const contextKey = ({ me }: Pick<AccountState, "me">): string =>
  me ? `${me.user.id}:${me.activeOrganizationId ?? "personal"}` : "";
