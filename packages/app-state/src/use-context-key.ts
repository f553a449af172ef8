import { useAccount } from "./use-account";

/** Names the user and the active profile: screens load their data anew whenever it changes. */
export const useContextKey = (): string =>
  useAccount(({ me }) => (me ? `${me.user.id}:${me.activeOrganizationId ?? "personal"}` : ""));
