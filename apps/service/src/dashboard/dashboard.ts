import { badgeAward } from "@quillfield/db";
import type { DashboardSummaryResult } from "@quillfield/validators/dashboard";
import { and, count, eq } from "drizzle-orm";
import { ownerOf } from "../accounts/owner-of";
import type { Feature, FeatureContext } from "../feature";
import { route } from "../http/route";
import { LIBRARY_TEXTS } from "../library/texts/library-texts";

export function createDashboard({ database }: FeatureContext): Feature {
  return {
    routes: [
      route("GET", "/api/me/dashboard", ({ identity }) => {
        const { userId, contextId } = ownerOf(identity);
        const awards = database
          .select({ count: count() })
          .from(badgeAward)
          .where(and(eq(badgeAward.userId, userId), eq(badgeAward.contextId, contextId)))
          .get();
        return Response.json({
          badgeCount: awards?.count ?? 0,
          libraryCount: LIBRARY_TEXTS.length,
        } satisfies Partial<DashboardSummaryResult>);
      }),
    ],
  };
}
