import { type OverlayId, useOverlays } from "@quillfield/app-state";
import { type ComponentType, lazy } from "react";

/** Covers the window. Mounted from the first `mountOverlay` on; its own store opens it. */
export interface FeatureOverlay {
  /** As the user knows it. */
  name: string;
  Content: ComponentType;
  close: () => unknown;
}

const academy = () => import("@quillfield/academy");
const race = () => import("../throwdowns/race-overlay");
const roadmap = () => import("@quillfield/roadmap-ui");

/** Every overlay of a feature, the topmost last. */
export const FEATURE_OVERLAYS: Readonly<Record<OverlayId, FeatureOverlay>> = {
  race: {
    name: "The race",
    Content: lazy(async () => ({ default: (await race()).ThrowdownRaceOverlay })),
    close: async () => (await race()).leaveTrack(),
  },
  "academy-practice": {
    name: "Practice",
    Content: lazy(async () => ({ default: (await academy()).AcademyPracticeOverlay })),
    close: async () => (await academy()).useAcademyPractice.getState().close(),
  },
  assessment: {
    name: "Assessment",
    Content: lazy(async () => ({ default: (await roadmap()).RoadmapAssessmentOverlay })),
    close: async () => (await roadmap()).useRoadmap.getState().close(),
  },
  drill: {
    name: "Practice",
    Content: lazy(async () => ({ default: (await roadmap()).DrillPracticeOverlay })),
    close: async () => (await roadmap()).closeDrillPractice(),
  },
};

export const OVERLAY_IDS = Object.keys(FEATURE_OVERLAYS) as OverlayId[];

/** Closes whatever was opened, but for one. */
export function closeFeatureOverlays(kept?: OverlayId): void {
  const openings = useOverlays.getState();
  for (const id of OVERLAY_IDS) if (openings[id] && id !== kept) FEATURE_OVERLAYS[id].close();
}
