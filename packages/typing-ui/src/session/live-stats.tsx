import { formatPercent, formatWpm } from "@quillfield/engine";
import { useMemo } from "react";
import { createWordCounter } from "../store/text-position";
import { useTyping } from "../store/typing-store-context";
import { formatClock } from "./format-clock";

export function LiveStats() {
  const { mode, durationSeconds } = useTyping((state) => state.config);
  const { elapsedMs, liveWpm, accuracy } = useTyping((state) => state.live);
  const progress = useProgress();
  return (
    <div className="flex items-baseline justify-center gap-8 text-lg text-muted-foreground tabular-nums">
      <span className="font-semibold text-3xl text-primary">
        {formatClock(mode === "timed" ? durationSeconds * 1000 - elapsedMs : elapsedMs)}
      </span>
      {progress !== null && <span>{progress}</span>}
      <span>{formatWpm(liveWpm)} wpm</span>
      <span>{accuracy === null ? "—" : `${formatPercent(accuracy)}%`}</span>
    </div>
  );
}

/** How far the run has come; a timed run is measured by its clock alone. */
function useProgress(): string | null {
  const { mode, wordCount } = useTyping((state) => state.config);
  const text = useTyping((state) => state.text);
  const caret = useTyping((state) => state.snapshot?.caret ?? 0);
  const countWords = useMemo(
    () => (text !== null && mode === "word_count" ? createWordCounter(text) : null),
    [text, mode],
  );
  if (!text || mode === "timed") return null;
  if (countWords) return `${countWords(caret)}/${wordCount}`;
  return `${Math.floor((caret / text.length) * 100)}%`;
}
