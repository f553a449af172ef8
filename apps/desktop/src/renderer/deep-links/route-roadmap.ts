import { useUi } from "@quillfield/app-state";
import type { CancelSignal } from "./cancel-signal";

export const ROADMAP_UNAVAILABLE =
  "That roadmap isn't available — it may have been replaced by a newer one.";
export const DRILL_UNAVAILABLE =
  "That drill isn't available — it may belong to a roadmap you've since replaced.";

/** Shows the user's roadmap, brought up to date; null when the link was stopped meanwhile. */
async function openRoadmap(signal: CancelSignal) {
  const { roadmapLinks } = await import("@quillfield/roadmap-ui");
  if (signal.cancelled) return null;
  useUi.getState().setActiveScreen("roadmap");
  // Also clears the message of an earlier link.
  await roadmapLinks.refresh();
  return signal.cancelled ? null : { ...roadmapLinks, roadmap: roadmapLinks.current() };
}

/** Opens the roadmap; a link that names one says so when it isn't the current one. */
export async function routeRoadmap(
  { roadmapId }: { roadmapId: string | null },
  signal: CancelSignal,
): Promise<void> {
  const opened = await openRoadmap(signal);
  if (!opened || roadmapId === null) return;
  if (opened.roadmap?.id !== roadmapId) opened.setDeepLinkError(ROADMAP_UNAVAILABLE);
}

/** Opens the practice of one drill. */
export async function routeDrill(
  { drillId }: { drillId: string },
  signal: CancelSignal,
): Promise<void> {
  const opened = await openRoadmap(signal);
  if (!opened) return;
  const { roadmap, openDrill, setDeepLinkError } = opened;
  const drill = roadmap?.drills.find(({ id }) => id === drillId);
  // A drill without a passage is still being written.
  if (roadmap && drill && drill.passage !== null) openDrill(drill, roadmap.keyboardLayout);
  else setDeepLinkError(DRILL_UNAVAILABLE);
}
