/*
 * Turns the roadmaps of one profile and their drills into dated lists, which awardBadges walks to
 * find when a goal was first met.
 */
import { roadmap, roadmapDrill } from "@quillfield/db";
import { and, eq, isNotNull, sql } from "drizzle-orm";
import type { Owner } from "../accounts/owner-of";
import type { FeatureContext } from "../feature";
import { type FigureSteps, sumUp } from "./figure-steps";

/** How far a user has come with the plans of one profile, those replaced since among them. */
export function countJourney(
  database: FeatureContext["database"],
  { userId, contextId }: Owner,
): FigureSteps {
  const own = and(eq(roadmap.userId, userId), eq(roadmap.contextId, contextId));
  const created = database.select({ at: roadmap.createdAt }).from(roadmap).where(own).all();
  const completed = database
    .select({ at: sql<number>`${roadmap.completedAt}` })
    .from(roadmap)
    .where(and(own, isNotNull(roadmap.completedAt)))
    .all();
  // A drill is tied to its owner only through its roadmap, hence the join. Drills still open are
  // left out, which also makes it sound to type completedAt as a plain number.
  const drills = database
    .select({ at: sql<number>`${roadmapDrill.completedAt}` })
    .from(roadmapDrill)
    .innerJoin(roadmap, eq(roadmap.id, roadmapDrill.roadmapId))
    .where(and(own, isNotNull(roadmapDrill.completedAt)))
    .all();
  return {
    roadmapsCreated: sumUp(created),
    roadmapsCompleted: sumUp(completed),
    roadmapDrillsDone: sumUp(drills),
  };
}
