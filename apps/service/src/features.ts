/*
 * Puts the service together from its features. Each factory gets the same context, so they share
 * one database, one clock and one pair of hubs. Nothing is seeded, welcomed or stopped here: the
 * caller gets the Feature objects and decides when to call those hooks.
 */
import { createAcademy } from "./academy/academy";
import { createAccounts } from "./accounts/accounts";
import { createAds } from "./ads/ads";
import { createBadges } from "./badges/badges";
import { createCompetitions } from "./competitions/competitions";
import { createDashboard } from "./dashboard/dashboard";
import type { Feature, FeatureContext } from "./feature";
import { createFeatureFlags } from "./feature-flags/feature-flags";
import { createGames } from "./games/games";
import { createHelpVideos } from "./help/help-videos";
import { createLanguages } from "./languages/languages";
import { createLeagues } from "./leagues/leagues";
import { createLibrary } from "./library/library";
import { createNotifications } from "./notifications/notifications";
import { createPreferences } from "./preferences/preferences";
import { createPresence } from "./presence/presence";
import { createRaces } from "./races/races";
import { createResources } from "./resources/resources";
import { createAssessments } from "./roadmap/assessment/assessments";
import { createPlans } from "./roadmap/plan/plans";
import { createSessionReviews } from "./sessions/session-reviews";
import { createSessions } from "./sessions/sessions";

/** Every feature of the service, in the order in which sample data is put in place. */
export function createFeatures(context: FeatureContext): Feature[] {
  // The array holds the factories themselves, and map calls them from top to bottom and keeps
  // their order in the result. Moving a line therefore also moves that feature's place in the
  // seeding. A new feature has to be added here, with a factory that takes the context as its only
  // argument.
  return [
    createAccounts,
    createPreferences,
    createFeatureFlags,
    createLanguages,
    createNotifications,
    createAds,
    createHelpVideos,
    createSessions,
    createSessionReviews,
    createBadges,
    createLibrary,
    createDashboard,
    createCompetitions,
    createLeagues,
    createRaces,
    createPresence,
    createAcademy,
    createResources,
    createAssessments,
    createPlans,
    createGames,
  ].map((create) => create(context));
}
