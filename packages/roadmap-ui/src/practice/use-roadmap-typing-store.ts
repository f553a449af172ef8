import type { KeyboardLayout } from "@quillfield/engine";
import {
  createDesktopTypingPorts,
  createTypingStore,
  isDrillOf,
  type RunClaim,
  type SavedRun,
  type TypingStore,
  useOpenedTyping,
} from "@quillfield/typing-ui";
import type { RoadmapDrillView } from "@quillfield/validators/roadmap";
import { useRoadmapPlan } from "../plan/use-roadmap-plan";

/** The typing store of one opening, which types the drill at once. */
export function useRoadmapTypingStore(
  { id, passage: written }: RoadmapDrillView,
  layout: KeyboardLayout,
): TypingStore | null {
  // Only a drill that is written is opened.
  const passage = written ?? "";
  // A plan that is read anew has the same drill in another object.
  return useOpenedTyping(JSON.stringify([id, passage, layout]), () => {
    const typing = createTypingStore(
      createDesktopTypingPorts({ claim: (run) => claimRun({ id, passage }, run) }),
    );
    useRoadmapPlan.getState().clearVerdict();
    const preset = { mode: "drill", customText: passage, keyboardLayout: layout } as const;
    void typing.getState().launch(preset, { locked: true });
    return typing;
  });
}

/**
 * Has a run graded once it is saved. Its drill may be closed by then: who goes back to the plan
 * before has passed all the same.
 */
function claimRun(
  { id: drillId, passage }: { id: string; passage: string },
  { sessionId: typingSessionId, session }: Omit<SavedRun, "saved">,
): RunClaim | null {
  if (!isDrillOf(session, passage)) return null;
  const { wpm_net: wpmNet, accuracy } = session.record;
  const input = { drillId, typingSessionId, metrics: { wpmNet, accuracy } };
  return {
    credit: { feature: "roadmap", input },
    onSaved(saved) {
      if (!saved) return;
      useRoadmapPlan
        .getState()
        .completeDrill(drillId, typingSessionId, input.metrics)
        .catch((error) => console.error("[roadmap] a drill could not be graded", error));
    },
  };
}
