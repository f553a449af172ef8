import { useContextKey } from "@quillfield/app-state";
import { useEffect } from "react";
import { useRoadmap } from "./assessment/use-roadmap";
import { useRoadmapPlan } from "./plan/use-roadmap-plan";
import { closeDrillPractice } from "./practice/use-drill-practice";
import { refreshRoadmap } from "./refresh-roadmap";

/** Has the plan of the active profile at hand before its screen is opened. */
export function RoadmapBackground() {
  const contextKey = useContextKey();
  // biome-ignore lint/correctness/useExhaustiveDependencies: another profile has another plan
  useEffect(refreshRoadmap, [contextKey]);
  useEffect(() => forget, []);
  return null;
}

/** Whoever signs in next must find nothing of the user before. */
function forget(): void {
  closeDrillPractice();
  useRoadmap.setState(useRoadmap.getInitialState());
  useRoadmapPlan.setState(useRoadmapPlan.getInitialState());
}
