/*
 * Builds one typing store for each mounted caller, replacing the desktop ports for text and
 * fullscreen, and destroys it on unmount.
 */
import { AnalyticsEvent, analytics } from "@quillfield/analytics";
import { createDesktopTypingPorts, createTypingStore } from "@quillfield/typing-ui";
import { useEffect, useState } from "react";
import { WARM_UP_PASSAGE } from "./warm-up-passage";

const nothing = async () => {};

/** An ordinary typing store, of the one passage and in the window as it is. */
export function useWarmUpTypingStore() {
  const [store] = useState(() =>
    createTypingStore({
      ...createDesktopTypingPorts(),
      textProvider: { getText: async () => ({ text: WARM_UP_PASSAGE, label: "warm-up" }) },
      fullscreen: { enter: nothing, exit: nothing },
    }),
  );

  useEffect(() => {
    const unsubscribe = store.subscribe(({ phase, config }, before) => {
      // Compares the phase before and after, so the many updates within a run don't count as
      // further starts.
      if (before.phase === "armed" && phase === "running") {
        analytics.track(AnalyticsEvent.TypingSessionStarted, { mode: config.mode });
      }
    });
    return () => {
      unsubscribe();
      store.getState().destroy();
    };
  }, [store]);

  // The same store comes back at every render, so effects may depend on it.
  return store;
}
