/*
 * Answers the badges of whoever asks, awarding on the way whatever has been earned by now.
 */
import { LOCAL_DAY_HEADER } from "@quillfield/validators/badges";
import { LocalDay } from "@quillfield/validators/sessions";
import type { Feature, FeatureContext } from "../feature";
import { route } from "../http/route";
import { awardBadges } from "./award-badges";

export function createBadges(context: FeatureContext): Feature {
  return {
    routes: [
      route("GET", "/api/me/badges", async ({ identity, request }) => {
        // A header that does not parse gives undefined, and awardBadges then falls back to its
        // default day.
        const today = LocalDay.safeParse(request.headers.get(LOCAL_DAY_HEADER)).data;
        return Response.json(await awardBadges(context, identity, today));
      }),
    ],
  };
}
