import type { AppContext } from "../app-context";
import type { FeatureHooks } from "../feature";
import { mountAccountIpc } from "./account-ipc";

export function startAccount({ auth, identity, preferences }: AppContext): FeatureHooks {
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
    // A link can sign in another user while one is signed in.
    onSignedIn: forgetUser,
    onSignedOut: forgetUser,
    onFocus: auth.confirmSession,
    onSyncTick: preferences.sendUnsent,
  };
}
