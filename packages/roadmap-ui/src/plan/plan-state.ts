import type { RoadmapPlanResult, RoadmapView } from "@quillfield/validators/roadmap";

/** Decides what the roadmap's screen shows. */
export type RoadmapPlanState =
  | { kind: "loading" | "none" | "offline_first_run" }
  /** `ready` counts the drills whose passage is written. */
  | { kind: "building"; ready: number; total: number }
  | { kind: "active" | "complete"; roadmap: RoadmapView };

/** Whether there is no day left to practise, also before the service has said so. */
export const isPlanDone = ({ status, drills }: RoadmapView): boolean =>
  status === "complete" ||
  (drills.length > 0 && drills.every(({ completedAt }) => completedAt !== null));

export function planState(result: RoadmapPlanResult | null): RoadmapPlanState {
  if (!result) return { kind: "loading" };
  const { roadmap, everFetched } = result;
  if (!roadmap) return { kind: everFetched ? "none" : "offline_first_run" };
  const { status, drills } = roadmap;
  if (status === "building") {
    const ready = drills.filter(({ passageStatus }) => passageStatus !== "pending").length;
    return { kind: status, ready, total: drills.length };
  }
  return status === "active" || status === "complete"
    ? { kind: status, roadmap }
    : { kind: "none" };
}
