/*
 * Connects the account's IPC channels to the functions handed in by the caller and keeps no state
 * of its own. The two channels that write go through handle with an input schema and `empty:
 * false`; the others use no payload.
 */
import { SetActiveOrganizationInput } from "@quillfield/validators/account";
import { IPC } from "@quillfield/validators/ipc";
import { PreferencesPatch } from "@quillfield/validators/preferences";
import { handle, handleRequest } from "../core/handle";
import type { Identity } from "../core/identity";
import type { AccountPreferences } from "./account-preferences";

export function mountAccountIpc(deps: {
  preferences: Pick<AccountPreferences, "choose" | "read" | "tellUnsent">;
  identity: Pick<Identity, "lastKnownProfiles" | "readAccount">;
  signOutEverywhere(): Promise<boolean>;
  setActiveOrganization(organizationId: string | null): Promise<boolean>;
}): void {
  const { preferences, identity, signOutEverywhere, setActiveOrganization } = deps;

  handleRequest(IPC.appMe, () => identity.readAccount("for the account"));

  handleRequest(IPC.appLastKnownProfiles, identity.lastKnownProfiles);

  // Unsent choices are told before the read starts, since read first tries to send them and then
  // waits for the service.
  handleRequest(IPC.appPreferences, () => {
    preferences.tellUnsent();
    return preferences.read();
  });

  handleRequest(IPC.appSignOut, () => signOutEverywhere());

  // An empty patch answers false without reaching choose, so nothing is kept or sent for it.
  handle(
    IPC.appPreferencesSet,
    { input: PreferencesPatch, empty: false },
    (patch) => Object.keys(patch).length > 0 && preferences.choose(patch),
  );

  handle(
    IPC.appSetActiveOrganization,
    { input: SetActiveOrganizationInput, empty: false },
    ({ organizationId }) => setActiveOrganization(organizationId),
  );
}
