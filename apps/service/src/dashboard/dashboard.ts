import type { DashboardSummaryResult } from "@quillfield/validators/dashboard";
import { awardBadges } from "../badges/award-badges";
import type { Feature, FeatureContext } from "../feature";
import { route } from "../http/route";
import { LIBRARY_TEXTS } from "../library/texts/library-texts";

/** What the dashboard tells of the service's other features, each as far as it is there. */
export function createDashboard(context: FeatureContext): Feature {
  return {
    routes: [
      route("GET", "/api/me/dashboard", ({ identity }) =>
        Response.json({
          badgeCount: awardBadges(context, identity).badges.length,
          libraryCount: LIBRARY_TEXTS.length,
        } satisfies Partial<DashboardSummaryResult>),
      ),
    ],
  };
}
