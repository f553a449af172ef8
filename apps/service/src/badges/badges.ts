import { randomUUID } from "node:crypto";
import { BADGE_CATALOG, BADGE_IDS } from "@quillfield/badges/catalog";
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
        const { userId } = identity;
        const contextId = identity.organizationId ?? PERSONAL_CONTEXT;
        const runs = database
          .select()
          .from(typingSession)
          .where(ofProfile(identity))
          .orderBy(asc(typingSession.endedAt))
          .all();
        const stats = countBadgeStats(runs, now());

        // An award is for good: one whose figure has fallen since stays.
        const earned = BADGE_IDS.filter((id) => {
          const { metric, goal } = BADGE_CATALOG[id];
          return stats[metric] >= goal;
        });
        const earnedAt = Math.floor(now() / 1000);
        for (const badgeId of earned) {
          database
            .insert(badgeAward)
            .values({ id: randomUUID(), userId, contextId, badgeId, earnedAt })
            .onConflictDoNothing()
            .run();
        }
        const awards = database
          .select()
          .from(badgeAward)
          .where(and(eq(badgeAward.userId, userId), eq(badgeAward.contextId, contextId)))
          .all();
        return Response.json({
          badges: awards.map(({ badgeId, context, earnedAt }) => ({
            badgeId,
            context,
            earnedAt: earnedAt * 1000,
          })),
          stats,
        } satisfies MyBadgesResponse);
      }),
    ],
  };
}
