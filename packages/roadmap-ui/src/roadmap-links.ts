import { useRoadmapPlan } from "./plan/use-roadmap-plan";
import { useDrillPractice } from "./practice/use-drill-practice";

const { refresh, setDeepLinkError } = useRoadmapPlan.getState();

/** What the links to a roadmap and to its drills need. */
export const roadmapLinks = {
  refresh,
  setDeepLinkError,
  current: () => useRoadmapPlan.getState().result?.roadmap ?? null,
  openDrill: useDrillPractice.getState().open,
};
