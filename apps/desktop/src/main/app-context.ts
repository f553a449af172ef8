import { join } from "node:path";
import { IPC } from "@quillfield/validators/ipc";
import type { PresenceMessagePayload } from "@quillfield/validators/presence";
import { app } from "electron";
import { CONFIG } from "../shared/environment";
import { createConsentStore } from "./analytics/consent-store";
import { createAccountPreferences } from "./app/account-preferences";
import type { Auth } from "./auth/auth";
import { createAccessSnapshot } from "./core/access-snapshot";
import { createApiClient } from "./core/api-client";
import { createAppMeta } from "./core/app-meta";
import { createIdentity } from "./core/identity";
import { createFileStorage } from "./core/key-file";
import { detectDistribution } from "./core/platform";
import { broadcast } from "./core/push";
import { createRunCredits } from "./core/run-credits";
import { createSignedFetch, createSignedWsHeaders, socketUrl } from "./core/signed-fetch";
import { createLocalDatabase } from "./database/local-database";
import type { DeepLinks } from "./deep-links/setup-deep-link";
import { createSessionStore } from "./sessions/session-store";
import { createBackfill } from "./sessions/sync/session-backfill";
import { createPushRunWithLog, createSyncSessionNow } from "./sessions/sync/sync-session-now";
import { createSyncWorker } from "./sessions/sync/sync-worker";
import { createSyncScheduler } from "./sync/sync-scheduler";

export type AppContext = ReturnType<typeof createAppContext>;

/** What all features build on. What one feature needs of another has its place here too. */
export function createAppContext(deps: {
  auth: Auth;
  deepLinks: DeepLinks;
  accessHeaders: Record<string, string>;
}) {
  const { auth, deepLinks, accessHeaders } = deps;
  const userData = app.getPath("userData");
  const { lazyStore } = createLocalDatabase(() => userData);

  const service = {
    ...CONFIG,
    accessHeaders,
    getCookie: auth.getCookie,
    onRefused: auth.confirmSession,
  };
  const signedFetch = createSignedFetch(service);
  const { apiGet, apiGetBytes } = createApiClient(signedFetch);
  const identity = createIdentity({
    apiGet,
    accessSnapshot: lazyStore(({ raw }) => createAccessSnapshot(raw)),
  });
  const { getActiveContext, getCurrentUserId, resolveIdentity, withFixedProfile } = identity;

  const analyticsFile = createFileStorage(userData, "analytics.json", { dropsOld: true });

  // Opened at once: an app that can't keep runs must not start.
  const sessionStore = lazyStore(({ raw, folder }) =>
    createSessionStore({ raw, logsDir: join(folder, "logs") }),
  )();
  const preferences = createAccountPreferences({
    signedFetch,
    apiGet,
    meta: lazyStore(({ raw }) => createAppMeta(raw))(),
    onChanged: (patch) => broadcast(IPC.appOnPreferencesUpdated, patch),
  });
  const runs = { store: sessionStore, signedFetch };
  const onRunsChanged = () => broadcast(IPC.sessionOnArrived);
  const syncSessionNow = createSyncSessionNow({ ...runs, getActiveContext, withFixedProfile });

  return {
    auth,
    deepLinks,
    /** The folder of everything that the app keeps on this machine. */
    userData,
    /** A getter of a feature's own store, built on its first use over the one database. */
    lazyStore,
    /** The system and the channel through which the app was installed. */
    platform: detectDistribution({
      platform: process.platform,
      isMacAppStore: process.mas === true,
      isWindowsStore: process.windowsStore === true,
      isPackaged: app.isPackaged,
      environment: process.env,
    }),

    signedFetch,
    apiGet,
    apiGetBytes,
    /** With `signedWsHeaders`, what a `createReconnectingSocket` needs. */
    socketUrl: (path: string) => socketUrl(path, CONFIG.apiBaseUrl),
    signedWsHeaders: createSignedWsHeaders(service),
    /** Hear every frame of the presence socket before the pages do. */
    presenceListeners: new Set<(frame: PresenceMessagePayload) => void>(),

    /** The user and profile of this moment, asked of the service; null when it can't be asked. */
    getActiveContext,
    /** The same, or the last known ones while the service can't be asked: for what lies here. */
    resolveIdentity,
    identity,
    /** The account's preferences, with those chosen here that the service doesn't have yet. */
    preferences,

    analyticsFile,
    /** The user's answer about usage data. */
    analyticsConsent: createConsentStore(analyticsFile),

    sessionStore,
    /** What the runs of the app's last life still count for. */
    runCredits: lazyStore(({ raw }) => createRunCredits(raw))(),
    /** Pushes one run at once, for what the service is to do with it next. */
    syncSessionNow,
    /** The same with its keystrokes, for what the service judges. */
    pushRunWithLog: createPushRunWithLog({ ...runs, getActiveContext, syncSessionNow }),
    /** `kick` it after local work was filed; a feature's own part is its `onSyncTick`. */
    sync: createSyncScheduler({
      worker: createSyncWorker({
        ...runs,
        watchIdentity: identity.watch,
        withFixedProfile,
        readPreferences: preferences.read,
        onSynced: onRunsChanged,
      }),
      backfill: async (userId) => {
        const { isSameUser } = identity.watch();
        // Somebody else may have signed in since the tick began.
        if ((await getCurrentUserId()) !== userId) throw new Error("the user can't be confirmed");
        await createBackfill({ ...runs, userId, isSameUser, onArrived: onRunsChanged }).run();
        if (sessionStore.hasEverFetched(userId)) return;
        sessionStore.markFetched(userId);
        // Whoever was told that the runs are unknown learns that there are none.
        onRunsChanged();
      },
    }),
  };
}
