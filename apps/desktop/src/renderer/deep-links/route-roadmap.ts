import { useUi } from "@quillfield/app-state";
import { type CancelSignal, NEVER_CANCELLED } from "./cancel-signal";
import type { RoadmapTarget } from "./deep-link-targets";

export const ROADMAP_UNAVAILABLE =
  "That roadmap isn't available — it may have been replaced by a newer one.";
export const DRILL_UNAVAILABLE =
  "That drill isn't available — it may belong to a roadmap you've since replaced.";

/** Opens the roadmap; a link that names one says so when it isn't the current one. */
export async function routeRoadmap(
  target: RoadmapTarget,
  roadmapId: string | null,
  signal: CancelSignal = NEVER_CANCELLED,
): Promise<void> {
  useUi.getState().setActiveScreen("roadmap");
  await target.refresh();
  if (signal.cancelled || roadmapId === null) return;
  if (target.current()?.id !== roadmapId) target.setDeepLinkError(ROADMAP_UNAVAILABLE);
}

/** Opens the practice of one drill. */
export async function routeDrill(
  target: RoadmapTarget,
  drillId: string,
  signal: CancelSignal = NEVER_CANCELLED,
): Promise<void> {
  useUi.getState().setActiveScreen("roadmap");
  await target.refresh();
  if (signal.cancelled) return;
  const roadmap = target.current();
  const drill = roadmap?.drills.find(({ id }) => id === drillId);
  // A drill without a passage is still being written.
  if (roadmap && drill && drill.passage !== null) target.openDrill(drill, roadmap.keyboardLayout);
  else target.setDeepLinkError(DRILL_UNAVAILABLE);
}
