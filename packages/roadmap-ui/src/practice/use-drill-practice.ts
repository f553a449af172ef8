import { mountOverlay } from "@quillfield/app-state";
import type { KeyboardLayout } from "@quillfield/engine";
import type { RoadmapDrillView } from "@quillfield/validators/roadmap";
import { create } from "zustand";

interface DrillPractice {
  drill: RoadmapDrillView | null;
  /** The plan's, which needn't be the one that the user prefers by now. */
  layout: KeyboardLayout | null;
  /** A drill without a passage closes instead: there would be nothing to type. */
  open(drill: RoadmapDrillView, layout: KeyboardLayout): void;
  close(): void;
}

/** The drill being practised, which the practice overlay follows. */
export const useDrillPractice = create<DrillPractice>()((set) => ({
  drill: null,
  layout: null,
  open(drill, layout) {
    const isWritten = drill.passage !== null;
    if (isWritten) mountOverlay("drill");
    set(isWritten ? { drill, layout } : { drill: null, layout: null });
  },
  close: () => set({ drill: null, layout: null }),
}));

export const closeDrillPractice = (): void => useDrillPractice.getState().close();
