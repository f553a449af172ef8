import { useRoadmap } from "./assessment/use-roadmap";
import { useRoadmapPlan } from "./plan/use-roadmap-plan";

/** Reads the plan and a parked assessment again. What can't be read stays as it was. */
export function refreshRoadmap(): void {
  void useRoadmapPlan
    .getState()
    .refresh()
    .catch(() => {});
  void useRoadmap
    .getState()
    .refreshParked()
    .catch(() => {});
}
