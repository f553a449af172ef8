import { SetActiveOrganizationInput } from "@quillfield/validators/account";
import { IPC } from "@quillfield/validators/ipc";
import { PreferencesPatch, PreferencesResult } from "@quillfield/validators/preferences";
import type { ApiClient } from "../core/api-client";
import { handle, handleRequest } from "../core/handle";
import type { Identity } from "../core/identity";
import type { SignedFetch } from "../core/signed-fetch";

export function mountAccountIpc(deps: {
  apiGet: ApiClient["apiGet"];
  signedFetch: SignedFetch;
  readAccount: Identity["readAccount"];
  signOutEverywhere(): Promise<boolean>;
  setActiveOrganization(organizationId: string | null): Promise<boolean>;
}): void {
  const { apiGet, signedFetch, readAccount, signOutEverywhere, setActiveOrganization } = deps;

  handleRequest(IPC.appMe, () => readAccount("for the account"));

  handleRequest(IPC.appPreferences, async () => {
    const body = await apiGet("/api/me/preferences");
    if (body === null) return null;
    const preferences = PreferencesResult.safeParse(body);
    if (!preferences.success) {
      console.error("[ipc] wire shape mismatch for the preferences", preferences.error);
    }
    return preferences.data ?? null;
  });

  handleRequest(IPC.appSignOut, () => signOutEverywhere());

  handle(IPC.appPreferencesSet, { input: PreferencesPatch, empty: false }, async (patch) => {
    if (Object.keys(patch).length === 0) return false;
    try {
      const body = JSON.stringify(patch);
      return (await signedFetch("/api/me/preferences", { method: "PATCH", body })).ok;
    } catch (error) {
      console.error("[ipc] preferences patch failed", error);
      return false;
    }
  });

  handle(
    IPC.appSetActiveOrganization,
    { input: SetActiveOrganizationInput, empty: false },
    ({ organizationId }) => setActiveOrganization(organizationId),
  );
}
