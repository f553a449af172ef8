import { startAcademy } from "./academy/start-academy";
import { startPreferenceSync } from "./account-hub/start-preference-sync";
import { startAds } from "./ads/start-ads";
import { startAnalytics } from "./analytics/start-analytics";
import { mountConfigIpc } from "./app/config-ipc";
import { mountDamagedFilesIpc } from "./app/damaged-files-ipc";
import { startAccount } from "./app/start-account";
import { mountWindowIpc } from "./app/window-ipc";
import { mountBadgeIpc } from "./badges/badges-ipc";
import { startCompetitions } from "./competitions/start-competitions";
import { mountDashboardIpc } from "./dashboard/dashboard-ipc";
import { startDebug } from "./debug/start-debug";
import { mountDeepLinkIpc } from "./deep-links/deep-link-ipc";
import type { Feature } from "./feature";
import { startFeatureFlags } from "./feature-flags/start-feature-flags";
import { startGames } from "./games/start-games";
import { startHelp } from "./help/start-help";
import { mountLanguagesIpc } from "./languages/languages-ipc";
import { mountLeagueIpc } from "./leagues/leagues-ipc";
import { mountLibraryIpc } from "./library/library-ipc";
import {
  mountNotificationAttentionIpc,
  mountNotificationsIpc,
} from "./notifications/notifications-ipc";
import { startOnboarding } from "./onboarding/start-onboarding";
import { startPresence } from "./presence/start-presence";
import { startResources } from "./resources/start-resources";
import { startRoadmap } from "./roadmap/start-roadmap";
import { startCustomTexts } from "./sessions/start-custom-texts";
import { startSessions } from "./sessions/start-sessions";
import { startSync } from "./sync/start-sync";
import { startThrowdowns } from "./throwdowns/start-throwdowns";

/**
 * Every feature of the main process, under the name that it has in the log. The order binds: so
 * they start, hear of events, push their work at a sync and stop before the app quits.
 */
export const FEATURES: Record<string, Feature> = {
  config: mountConfigIpc,
  account: startAccount,
  window: mountWindowIpc,
  damagedFiles: mountDamagedFilesIpc,
  sessions: startSessions,
  customTexts: startCustomTexts,
  preferenceSync: startPreferenceSync,
  games: startGames,
  competitions: startCompetitions,
  leagues: mountLeagueIpc,
  badges: mountBadgeIpc,
  dashboard: mountDashboardIpc,
  library: mountLibraryIpc,
  notifications: mountNotificationsIpc,
  notificationAttention: mountNotificationAttentionIpc,
  debug: startDebug,
  languages: mountLanguagesIpc,
  analytics: startAnalytics,
  onboarding: startOnboarding,
  featureFlags: startFeatureFlags,
  ads: startAds,
  help: startHelp,
  roadmap: startRoadmap,
  academy: startAcademy,
  resources: startResources,
  throwdowns: startThrowdowns,
  deepLinks: mountDeepLinkIpc,
  presence: startPresence,
  // The last one: its first run needs all the others in place.
  sync: startSync,
};
