/*
 * Joins the service's figures from the assessment store with what the typing store measured
 * locally. The service's figures win once they arrive. Handing in a passage clears them, so the
 * local ones show in the meantime.
 */
import type { TypingStore } from "@quillfield/typing-ui";
import { useStore } from "zustand";
import type { RunFigures } from "../analysis/figures";
import type { RunShape } from "../analysis/roadmap-analysing-view";
import { useRoadmap } from "./use-roadmap";

/** What the passage just typed came to, by the service's own count as soon as that is there. */
export function useRunFigures(typing: TypingStore): {
  local: RunFigures | null;
  shape: RunShape | null;
} {
  const serverMetrics = useRoadmap((state) => state.serverMetrics);
  const result = useStore(typing, (state) => state.result);
  const breakdown = useStore(typing, (state) => state.breakdown);
  const analysis = useStore(typing, (state) => state.analysis);
  // Stays null until the typing store has a result, and takes the field names of RunFigures.
  const measured = result && {
    wpmNet: result.wpm_net,
    accuracy: result.accuracy,
    consistency: result.consistency,
  };
  return {
    local: serverMetrics ?? measured,
    shape: breakdown && {
      correct: breakdown.correct,
      incorrect: breakdown.incorrect,
      series: analysis?.series.map(({ netWpm }) => netWpm) ?? [],
    },
  };
}
