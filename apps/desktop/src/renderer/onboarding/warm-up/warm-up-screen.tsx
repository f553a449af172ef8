/*
 * Launches a locked, timed run when it mounts and switches between two views of one typing store:
 * WarmUpRun until a result is there, then Results. Trying again restarts that same store.
 */
import { usePreferences } from "@quillfield/app-state";
import { TypingStoreProvider } from "@quillfield/typing-ui";
import { useEffect } from "react";
import { useStore } from "zustand";
import { Results } from "./results";
import { useWarmUpTypingStore } from "./use-warm-up-typing-store";
import { WARM_UP_SECONDS, WarmUpRun } from "./warm-up-run";

/** The first run that the user types, and what came of it. */
export function WarmUpScreen({ titleId }: { titleId: string }) {
  const store = useWarmUpTypingStore();
  useEffect(() => {
    // Read once without subscribing, so a later change of layout doesn't launch the run again.
    const { keyboardLayout } = usePreferences.getState();
    const preset = { mode: "timed", durationSeconds: WARM_UP_SECONDS, keyboardLayout } as const;
    void store.getState().launch(preset, { locked: true });
  }, [store]);
  // Gives null in all phases but "complete", so live updates during typing don't render this
  // screen.
  const result = useStore(store, ({ phase, result }) => (phase === "complete" ? result : null));

  if (result) {
    return (
      <Results
        baseline={{
          wpm: result.wpm_net,
          accuracy: result.accuracy,
          keystrokes: result.total_keystrokes,
          slips: result.error_count,
        }}
        titleId={titleId}
        onRetry={() => void store.getState().restart()}
      />
    );
  }
  return (
    <TypingStoreProvider store={store}>
      <WarmUpRun titleId={titleId} />
    </TypingStoreProvider>
  );
}
