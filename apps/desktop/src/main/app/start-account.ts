import type { AppContext } from "../app-context";
import type { FeatureHooks } from "../feature";
import { mountAccountIpc } from "./account-ipc";

export function startAccount({ auth, identity, apiGet, signedFetch }: AppContext): FeatureHooks {
  mountAccountIpc({
    apiGet,
    signedFetch,
    readAccount: identity.readAccount,
    signOutEverywhere: auth.signOutEverywhere,
    setActiveOrganization: (organizationId) =>
      identity.switchProfile(organizationId, () => auth.setActiveOrganization(organizationId)),
  });
  return {
    onSignedIn: identity.forget,
    onSignedOut: identity.forget,
    onFocus: auth.confirmSession,
  };
}
