import { useEffect, useState } from "react";

type RevealPhase = "hidden" | "enter" | "entering" | "shown" | "exit";

export const REVEAL_MS = 320;
export const HIDE_MS = 200;

export interface Reveal {
  mounted: boolean;
  expanded: boolean;
  clipped: boolean;
}

/** Keeps content drawn while it opens and closes; a switch flipped midway turns it back. */
export function useReveal(visible: boolean): Reveal {
  const [phase, setPhase] = useState<RevealPhase>(visible ? "shown" : "hidden");
  const [wasVisible, setWasVisible] = useState(visible);
  if (visible !== wasVisible) {
    setWasVisible(visible);
    if (visible && phase !== "shown") setPhase("enter");
    if (!visible && phase !== "hidden") setPhase("exit");
  }

  useEffect(() => {
    switch (phase) {
      case "enter": {
        // Two frames, so that the collapsed content has been drawn before it opens.
        let frame = requestAnimationFrame(() => {
          frame = requestAnimationFrame(() => setPhase("entering"));
        });
        return () => cancelAnimationFrame(frame);
      }
      case "entering": {
        const timer = setTimeout(() => setPhase("shown"), REVEAL_MS);
        return () => clearTimeout(timer);
      }
      case "exit": {
        const timer = setTimeout(() => setPhase("hidden"), HIDE_MS);
        return () => clearTimeout(timer);
      }
    }
  }, [phase]);

  return {
    mounted: phase !== "hidden",
    expanded: phase === "entering" || phase === "shown",
    clipped: phase !== "shown",
  };
}
