import { roadmap, roadmapDrill } from "@quillfield/db";
import type { BadgeStats } from "@quillfield/validators/badges";
import { and, count, eq } from "drizzle-orm";
import type { Owner } from "../accounts/owner-of";
import type { FeatureContext } from "../feature";

/** How far a user has come with the plans of one profile, those replaced since among them. */
export function countJourney(
  database: FeatureContext["database"],
  { userId, contextId }: Owner,
): Partial<BadgeStats> {
  const own = and(eq(roadmap.userId, userId), eq(roadmap.contextId, contextId));
  const plans = database
    .select({ created: count(), completed: count(roadmap.completedAt) })
    .from(roadmap)
    .where(own)
    .get();
  const drills = database
    .select({ done: count(roadmapDrill.completedAt) })
    .from(roadmapDrill)
    .innerJoin(roadmap, eq(roadmap.id, roadmapDrill.roadmapId))
    .where(own)
    .get();
  return {
    roadmapsCreated: plans?.created ?? 0,
    roadmapsCompleted: plans?.completed ?? 0,
    roadmapDrillsDone: drills?.done ?? 0,
  };
}
