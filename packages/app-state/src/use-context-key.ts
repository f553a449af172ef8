import { useAccount } from "./use-account";

const contextKeyOf = ({ me }: Pick<ReturnType<typeof useAccount.getState>, "me">): string =>
  me ? `${me.user.id}:${me.activeOrganizationId ?? "personal"}` : "";

/** Names the user and the active profile: screens load their data anew whenever it changes. */
export const useContextKey = (): string => useAccount(contextKeyOf);

export const getContextKey = (): string => contextKeyOf(useAccount.getState());
