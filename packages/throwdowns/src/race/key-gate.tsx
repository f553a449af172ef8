import { isTypingKeystroke, type TypingStore } from "@quillfield/typing-ui";
import type { KeyboardEvent, ReactNode, SyntheticEvent } from "react";
import { useServerClock } from "../time/use-server-clock";
import { useThrowdown } from "./use-throwdown";

/** Lets nothing be typed before the start or after the deadline, by the service's clock. */
export function KeyGate({ typing, children }: { typing: TypingStore; children: ReactNode }) {
  function isClosed(): boolean {
    const { phase } = typing.getState();
    // The results and the error view have buttons to reach.
    if (phase !== "armed" && phase !== "running") return false;
    const { startedAt, raceDeadlineAt } = useThrowdown.getState();
    const now = useServerClock.getState().now();
    return now < (startedAt ?? now) || (raceDeadlineAt !== null && now >= raceDeadlineAt);
  }

  function holdBack(event: SyntheticEvent) {
    if (!isClosed()) return;
    event.preventDefault();
    event.stopPropagation();
  }

  function holdBackKey(event: KeyboardEvent) {
    const hasModifier = event.metaKey || event.ctrlKey || event.altKey;
    if (!hasModifier || isTypingKeystroke(event.nativeEvent)) holdBack(event);
  }

  return (
    <div
      className="min-h-0 flex-1"
      onKeyDownCapture={holdBackKey}
      // Input methods deliver text whatever becomes of the key.
      onCompositionEndCapture={holdBack}
      onInputCapture={holdBack}
    >
      {children}
    </div>
  );
}
