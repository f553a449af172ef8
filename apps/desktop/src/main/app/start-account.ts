import type { AppContext } from "../app-context";
import type { FeatureHooks } from "../feature";
import { mountAccountIpc } from "./account-ipc";

export function startAccount({ auth, identity, preferences }: AppContext): FeatureHooks {
  // Missing after the database was damaged: without it, no run could be filed before the service answers.
  const lastUserId = identity.lastKnownContext() ? null : auth.getLastUserId();
  if (lastUserId) identity.rememberUser(lastUserId);
  mountAccountIpc({
    preferences,
    identity,
    signOutEverywhere: auth.signOutEverywhere,
    setActiveOrganization: (organizationId) =>
      identity.switchProfile(organizationId, () => auth.setActiveOrganization(organizationId)),
  });
  const forgetUser = () => {
    identity.forget();
    preferences.forget();
  };
  return {
    onSignedIn(userId) {
      // Whoever only comes back after a lapse keeps what they chose meanwhile.
      if (identity.lastKnownContext()?.userId !== userId) forgetUser();
    },
    onSignedOut: forgetUser,
    onFocus: auth.confirmSession,
    onSyncTick: () => Promise.all([auth.extendSession(), preferences.sendUnsent()]),
  };
}
