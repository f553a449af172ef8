import { useEffect, useEffectEvent } from "react";
import type { TypingUiPrefs } from "../ports/typing-ui-prefs";
import { isQuickRestartChord } from "../store/keyboard-event";

interface NextTestKeyOptions {
  isEnabled: boolean;
  quickRestart: TypingUiPrefs["quickRestart"];
  onNext: () => void;
}

const isPlainEnter = ({ key, shiftKey, metaKey, ctrlKey, altKey }: KeyboardEvent) =>
  key === "Enter" && !shiftKey && !metaKey && !ctrlKey && !altKey;

const ownsEnter = (target: EventTarget | null) =>
  target instanceof Element && target.closest("button, a, input, textarea") !== null;

/** Starts the next test on Enter or on the quick-restart chord, while the caller is shown. */
export function useNextTestKey({ isEnabled, quickRestart, onNext }: NextTestKeyOptions): void {
  const handleKeyDown = useEffectEvent((event: KeyboardEvent) => {
    if (!isQuickRestartChord(event, quickRestart) && !isPlainEnter(event)) return;
    if (ownsEnter(event.target)) return;
    event.preventDefault();
    onNext();
  });
  useEffect(() => {
    if (!isEnabled) return;
    // The Enter that ended the run is still on its way up to the document when this starts.
    const startedAt = new Event("start").timeStamp;
    const listener = (event: KeyboardEvent) => {
      if (!event.repeat && event.timeStamp >= startedAt) handleKeyDown(event);
    };
    document.addEventListener("keydown", listener);
    return () => document.removeEventListener("keydown", listener);
  }, [isEnabled]);
}
