import { formatPercent, formatWpm } from "@quillfield/engine";
import { type ReactNode, useMemo } from "react";
import { createWordCounter } from "../store/text-position";
import { useTyping } from "../store/typing-store-context";
import { formatClock } from "./format-clock";

/** What a run is to reach, as far as it is to reach anything. */
export interface RunTarget {
  wpm: number | null | undefined;
  accuracy: number | null | undefined;
}

export function LiveStats({ target }: { target: RunTarget | undefined }) {
  const { mode, durationSeconds } = useTyping((state) => state.config);
  const { elapsedMs, liveWpm, accuracy } = useTyping((state) => state.live);
  const progress = useProgress();
  return (
    <div className="flex items-baseline justify-center gap-8 text-lg text-muted-foreground tabular-nums">
      <span className="font-semibold text-3xl text-primary">
        {formatClock(mode === "timed" ? durationSeconds * 1000 - elapsedMs : elapsedMs)}
      </span>
      {progress !== null && <Figure widest={progress.widest}>{progress.value}</Figure>}
      <Figure widest="888 wpm">{formatWpm(liveWpm, target?.wpm)} wpm</Figure>
      <Figure widest="100.0%">
        {accuracy === null ? "—" : `${formatPercent(accuracy, target?.accuracy)}%`}
      </Figure>
    </div>
  );
}

/** As wide as it will ever be, so that its neighbours stand still when a digit comes or goes. */
function Figure({ widest, children }: { widest: string; children: ReactNode }) {
  return (
    <span
      data-widest={widest}
      className="text-center before:invisible before:block before:h-0 before:content-[attr(data-widest)]"
    >
      {children}
    </span>
  );
}

/** How far the run has come; a timed run is measured by its clock alone. */
function useProgress(): { value: string; widest: string } | null {
  const { mode, wordCount } = useTyping((state) => state.config);
  const text = useTyping((state) => state.text);
  const caret = useTyping((state) => state.snapshot?.caret ?? 0);
  const countWords = useMemo(
    () => (text !== null && mode === "word_count" ? createWordCounter(text) : null),
    [text, mode],
  );
  if (!text || mode === "timed") return null;
  if (countWords) {
    return { value: `${countWords(caret)}/${wordCount}`, widest: `${wordCount}/${wordCount}` };
  }
  return { value: `${Math.floor((caret / text.length) * 100)}%`, widest: "100%" };
}
