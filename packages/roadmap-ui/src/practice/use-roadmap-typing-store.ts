import type { KeyboardLayout } from "@quillfield/engine";
import {
  createDesktopTypingPorts,
  createTypingStore,
  isDrillOf,
  type SavedRun,
  type TypingStore,
} from "@quillfield/typing-ui";
import type { RoadmapDrillView } from "@quillfield/validators/roadmap";
import { useEffect, useState } from "react";
import { useRoadmapPlan } from "../plan/use-roadmap-plan";

/** The typing store of one opening, which types the drill at once. */
export function useRoadmapTypingStore(
  { id, passage }: RoadmapDrillView,
  layout: KeyboardLayout,
): TypingStore | null {
  const [store, setStore] = useState<TypingStore | null>(null);
  useEffect(() => {
    if (passage === null) return;
    const typing = createTypingStore(
      createDesktopTypingPorts({ onSaved: (run) => completeDrill({ id, passage }, run) }),
    );
    useRoadmapPlan.getState().clearVerdict();
    setStore(typing);
    const preset = { mode: "drill", customText: passage, keyboardLayout: layout } as const;
    void typing.getState().launch(preset, { locked: true });
    return () => typing.getState().destroy();
  }, [id, passage, layout]);
  return store;
}

/**
 * Reports a run for grading. Its drill may be closed by now: who goes back to the plan before the
 * run is saved has passed all the same.
 */
function completeDrill(
  { id, passage }: { id: string; passage: string },
  { sessionId, session, saved }: SavedRun,
): void {
  if (!saved || !isDrillOf(session, passage)) return;
  const { wpm_net: wpmNet, accuracy } = session.record;
  useRoadmapPlan
    .getState()
    .completeDrill(id, sessionId, { wpmNet, accuracy })
    .catch((error) => console.error("[roadmap] a drill could not be graded", error));
}
