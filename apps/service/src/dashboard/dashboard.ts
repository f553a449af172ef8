/*
 * Answers one request with figures from several features, so the dashboard needs no call to each
 * of them. Competitions, races and badges are worked out for the caller; the numbers of games and
 * library texts are the lengths of fixed lists. The badge count comes from awardBadges, so the
 * answer waits for that call.
 */
import type { DashboardSummaryResult } from "@quillfield/validators/dashboard";
import { ownerOf } from "../accounts/owner-of";
import { awardBadges } from "../badges/award-badges";
import { createCompetitionStore } from "../competitions/competition-store";
import { listOpenCompetitions } from "../competitions/open-competitions";
import type { Feature, FeatureContext } from "../feature";
import { PUBLISHED_GAMES } from "../games/published-games";
import { route } from "../http/route";
import { LIBRARY_TEXTS } from "../library/texts/library-texts";
import { listOwnRaces } from "../races/own-races";

/** What the dashboard tells of the service's other features, each as far as it is there. */
export function createDashboard(context: FeatureContext): Feature {
  // Made once for the feature, from the same context as the store that the competition routes use.
  const competitions = createCompetitionStore(context);
  return {
    routes: [
      route("GET", "/api/me/dashboard", async ({ identity }) =>
        Response.json({
          competitions: listOpenCompetitions(competitions, identity.userId),
          throwdowns: listOwnRaces(context.database, ownerOf(identity)),
          badgeCount: (await awardBadges(context, identity)).badges.length,
          gameCount: PUBLISHED_GAMES.length,
          libraryCount: LIBRARY_TEXTS.length,
        } satisfies DashboardSummaryResult),
      ),
    ],
  };
}
