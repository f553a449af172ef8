import { useRoadmap } from "./assessment/use-roadmap";
import { useRoadmapPlan } from "./plan/use-roadmap-plan";

/** Reads the plan and a parked assessment again. What can't be read stays as it was. */
export function refreshRoadmap(): void {
  const { refresh, deepLinkError, setDeepLinkError } = useRoadmapPlan.getState();
  void refresh().catch(() => {});
  // A link opens the screen and focuses the window, which both lead here. What it says has to stay.
  setDeepLinkError(deepLinkError);
  void useRoadmap
    .getState()
    .refreshParked()
    .catch(() => {});
}
