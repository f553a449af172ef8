import type { Feature, FeatureContext } from "../feature";
import { route } from "../http/route";
import { awardBadges } from "./award-badges";

export function createBadges(context: FeatureContext): Feature {
  return {
    routes: [
      route("GET", "/api/me/badges", ({ identity }) =>
        Response.json(awardBadges(context, identity)),
      ),
    ],
  };
}
