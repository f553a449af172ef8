import {
  type RoadmapDrillView,
  RoadmapView,
  roadmapProgress,
} from "@quillfield/validators/roadmap";

/**
 * A plan as the page gets it, from its stored row and those of its drills. Its progress is counted
 * from the drills. Throws on rows that make no plan.
 */
export function toRoadmapView(
  plan: object,
  drills: readonly (Pick<RoadmapDrillView, "week" | "day" | "completedAt"> & object)[],
): RoadmapView {
  return RoadmapView.parse({ ...plan, drills, progress: roadmapProgress(drills) });
}
