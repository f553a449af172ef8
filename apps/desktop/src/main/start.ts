import { join } from "node:path";
import { IPC } from "@quillfield/validators/ipc";
import { app } from "electron";
import { CONFIG } from "../shared/environment";
import { startPreferenceSync } from "./account-hub/start-preference-sync";
import { createAdStore } from "./ads/ad-store";
import { broadcastAds, mountAdsIpc } from "./ads/ads-ipc";
import { mountAccountIpc } from "./app/account-ipc";
import { mountConfigIpc } from "./app/config-ipc";
import { mountWindowIpc } from "./app/window-ipc";
import type { Auth } from "./auth/auth";
import { mountBadgeIpc } from "./badges/badges-ipc";
import { createApiClient } from "./core/api-client";
import { createDataUrlCache } from "./core/data-url-cache";
import { handleRequest } from "./core/handle";
import { createIdentity } from "./core/identity";
import { createFileStorage } from "./core/key-file";
import { createSignedFetch, createSignedWsHeaders } from "./core/signed-fetch";
import { createMainWindow, getMainWindow } from "./core/window/main-window";
import type { DeepLinks } from "./deep-links/setup-deep-link";
import { createFeatureFlagStore } from "./feature-flags/feature-flag-store";
import { broadcastFeatureFlags, mountFeatureFlagsIpc } from "./feature-flags/feature-flags-ipc";
import { mountLanguagesIpc } from "./languages/languages-ipc";
import {
  mountNotificationAttentionIpc,
  mountNotificationsIpc,
} from "./notifications/notifications-ipc";
import { registerCustomTextIpc } from "./sessions/custom-text-ipc";
import { registerReplayIpc } from "./sessions/replay-ipc";
import { registerSessionIpc } from "./sessions/session-ipc";
import { registerSessionReviewIpc } from "./sessions/session-review-ipc";
import { registerStatsIpc } from "./sessions/stats-ipc";
import { createBackfill } from "./sessions/sync/session-backfill";
import { createSyncSessionNow } from "./sessions/sync/sync-session-now";
import { createSyncWorker } from "./sessions/sync/sync-worker";
import { createStores } from "./stores";
import { createSyncScheduler } from "./sync/sync-scheduler";

const AD_DAY_CHECK_MS = 30 * 60 * 1_000;

/**
 * Mounts every part of the app and opens the main window. The order binds: later parts use what
 * earlier ones made, and before quitting they stop in the order in which they stand here. Nothing
 * is awaited, so a first answer of the service never holds up the window.
 */
export function onAppReady(deps: {
  auth: Auth;
  deepLinks: DeepLinks;
  accessHeaders: Record<string, string>;
}): void {
  const { auth, deepLinks, accessHeaders } = deps;
  const userData = app.getPath("userData");
  const stores = createStores(() => userData);

  const service = { ...CONFIG, accessHeaders, getCookie: auth.getCookie };
  const signedFetch = createSignedFetch(service);
  const signedWsHeaders = createSignedWsHeaders(service);
  const { apiGet } = createApiClient(signedFetch);
  const identity = createIdentity({ apiGet, accessSnapshot: stores.lazyAccessSnapshot });
  const { getActiveContext, resolveIdentity } = identity;
  // What lies on this machine is read as its last known user while the service can't be asked.
  const localReader = {
    getActiveContext: resolveIdentity,
    getCurrentUserId: async () => (await resolveIdentity())?.userId ?? null,
  };
  const sessions = stores.lazySessionStore();

  mountConfigIpc();
  mountAccountIpc({
    apiGet,
    signedFetch,
    readAccount: identity.readAccount,
    signOutEverywhere: auth.signOutEverywhere,
    setActiveOrganization: (organizationId) =>
      identity.switchProfile(() => auth.setActiveOrganization(organizationId)),
  });
  mountWindowIpc();
  registerSessionIpc({
    ...localReader,
    resolveIdentity,
    store: sessions,
    fetcher: signedFetch,
    onSaved: () => sync.kick(),
  });
  registerReplayIpc({ store: sessions, ...localReader });
  registerStatsIpc({ store: sessions, ...localReader });
  registerSessionReviewIpc({
    signedFetch,
    getActiveContext,
    syncSessionNow: createSyncSessionNow({ ...identity, store: sessions, fetcher: signedFetch }),
  });
  registerCustomTextIpc({ store: stores.lazyCustomTextStore(), resolveIdentity });

  const accountHub = startPreferenceSync({ apiBaseUrl: CONFIG.apiBaseUrl, signedWsHeaders });

  mountBadgeIpc(signedFetch);
  mountNotificationsIpc(signedFetch);
  mountNotificationAttentionIpc();
  mountLanguagesIpc(signedFetch);

  const featureFlags = createFeatureFlagStore({
    signedFetch,
    storage: createFileStorage(userData, "feature-flags.json"),
    onChange: broadcastFeatureFlags,
  });
  mountFeatureFlagsIpc(featureFlags);
  void featureFlags.refresh();

  const ads = createAdStore({
    signedFetch,
    storage: createFileStorage(userData, "ads.json"),
    assetCache: createDataUrlCache(join(userData, "ads")),
    onChange: broadcastAds,
  });
  mountAdsIpc(ads);
  void ads.refresh();

  handleRequest(IPC.appPendingDeepLink, deepLinks.takePending);

  auth.setOnSignedOut(() => {
    accountHub.rebind();
    identity.forget();
  });
  auth.setOnSignedIn(() => {
    accountHub.rebind();
    void featureFlags.refresh();
    void ads.refresh();
  });

  const sync = createSyncScheduler({
    worker: createSyncWorker({
      store: sessions,
      fetcher: signedFetch,
      watchIdentity: identity.watch,
      keepProfile: identity.keepProfile,
    }),
    backfill: async () => {
      const { isSameUser } = identity.watch();
      const userId = await identity.getCurrentUserId();
      if (userId === null) return;
      await createBackfill({ store: sessions, fetcher: signedFetch, userId, isSameUser }).run();
    },
  });
  sync.start();
  app.on("before-quit", sync.stop);

  createMainWindow();

  app.on("activate", createMainWindow);
  app.on("browser-window-focus", (_event, window) => {
    if (window !== getMainWindow()) return;
    void auth.confirmSession();
    void featureFlags.refresh();
    void ads.refresh();
  });

  const adDayGuard = setInterval(() => {
    if (ads.isStale()) void ads.refresh();
  }, AD_DAY_CHECK_MS);
  app.on("before-quit", () => clearInterval(adDayGuard));
}
