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
import { useDrillPractice } from "./use-drill-practice";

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

/** Reports a run for grading, unless its drill was closed before it was saved. */
function completeDrill(
  { id, passage }: { id: string; passage: string },
  { sessionId, session, saved }: SavedRun,
): void {
  const isOpen = useDrillPractice.getState().drill?.id === id;
  if (!saved || !isOpen || !isDrillOf(session, passage)) return;
  const { wpm_net: wpmNet, accuracy } = session.record;
  useRoadmapPlan
    .getState()
    .completeDrill(id, sessionId, { wpmNet, accuracy })
    .catch((error) => console.error("[roadmap] a drill could not be graded", error));
}
