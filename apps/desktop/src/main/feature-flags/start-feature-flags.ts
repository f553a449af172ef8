/*
 * Connects the flag store to its file, the pages and the service. Stored flags answer the pages
 * until the first refresh is through; later refreshes come with a sign-in or when the main window
 * regains the focus.
 */
import type { AppContext } from "../app-context";
import { createFileStorage } from "../core/key-file";
import type { FeatureHooks } from "../feature";
import { createFeatureFlagStore } from "./feature-flag-store";
import { broadcastFeatureFlags, mountFeatureFlagsIpc } from "./feature-flags-ipc";

export function startFeatureFlags({ signedFetch, userData }: AppContext): FeatureHooks {
  const store = createFeatureFlagStore({
    signedFetch,
    storage: createFileStorage(userData, "feature-flags.json"),
    onChange: broadcastFeatureFlags,
  });
  mountFeatureFlagsIpc(store);
  void store.refresh();
  return { onSignedIn: store.refresh, onFocus: store.refresh };
}
