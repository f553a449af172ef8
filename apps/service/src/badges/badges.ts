import { badgeAward, PERSONAL_CONTEXT, typingSession } from "@quillfield/db";
import type { MyBadgesResponse } from "@quillfield/validators/badges";
import { and, asc, eq } from "drizzle-orm";
import type { Feature, FeatureContext } from "../feature";
import { route } from "../http/route";
import { ofProfile } from "../sessions/of-profile";
import { countBadgeStats } from "./badge-stats";

export function createBadges({ database, now }: FeatureContext): Feature {
  return {
    routes: [
      route("GET", "/api/me/badges", ({ identity }) => {
        const runs = database
          .select()
          .from(typingSession)
          .where(ofProfile(identity))
          .orderBy(asc(typingSession.endedAt))
          .all();
        const awards = database
          .select()
          .from(badgeAward)
          .where(
            and(
              eq(badgeAward.userId, identity.userId),
              eq(badgeAward.contextId, identity.organizationId ?? PERSONAL_CONTEXT),
            ),
          )
          .all();
        return Response.json({
          badges: awards.map(({ badgeId, context, earnedAt }) => ({
            badgeId,
            context,
            earnedAt: earnedAt * 1000,
          })),
          stats: countBadgeStats(runs, now()),
        } satisfies MyBadgesResponse);
      }),
    ],
  };
}
