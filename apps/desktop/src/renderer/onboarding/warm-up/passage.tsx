/*
 * Draws the text being typed from the typing store's snapshot, cut into chunks that don't break
 * across lines. Passage works out for each chunk its statuses, surplus letters and caret, and the
 * memoised Chunk draws again only when one of these has changed, so a keystroke needn't redraw the
 * whole text.
 */
import { cn } from "@quillfield/design-system";
import type { CharStatus } from "@quillfield/engine";
import { AwaitedKey, overflowAt, useTyping } from "@quillfield/typing-ui";
import { memo, useMemo } from "react";
import { chunkWords, WARM_UP_PASSAGE, type WordChunk } from "./warm-up-passage";

const CHAR_CLASS: Readonly<Record<CharStatus, string>> = {
  untyped: "text-muted-foreground",
  correct: "text-foreground",
  corrected: "text-foreground",
  incorrect: "text-destructive underline decoration-2 underline-offset-4",
};

/** The text as it stands, with the caret at the next character. */
export function Passage() {
  const text = useTyping((state) => state.text ?? WARM_UP_PASSAGE);
  const snapshot = useTyping((state) => state.snapshot);
  const isRunning = useTyping((state) => state.phase === "running");
  const isFocused = useTyping((state) => state.focused);
  // Keeps the chunk objects the same between keystrokes; new ones would make every Chunk draw
  // again.
  const chunks = useMemo(() => chunkWords(text), [text]);
  const caret = snapshot?.caret ?? 0;
  return (
    <p
      aria-hidden="true"
      className={cn(
        "typed-text font-typing text-[1.625rem] leading-[1.7] transition-opacity [font-variant-ligatures:none]",
        !isFocused && "opacity-50",
      )}
    >
      {chunks.map((chunk) => {
        const { start, characters } = chunk;
        const end = start + characters.length;
        // The end is exclusive, so the caret is in one chunk at most: with start 6 and four
        // characters, 8 becomes 2 within the chunk, while 10 falls to the next.
        const hasCaret = caret >= start && caret < end;
        return (
          <Chunk
            key={start}
            chunk={chunk}
            statuses={snapshot?.statuses.slice(start, end).join(" ") ?? ""}
            // Surplus letters stand before the space that they were typed for.
            surplus={snapshot ? overflowAt(snapshot, end - 1) : ""}
            caret={hasCaret ? caret - start : null}
            isIdle={!isRunning}
          />
        );
      })}
    </p>
  );
}

interface ChunkProps {
  chunk: WordChunk;
  /** In one text, which tells at once whether any has changed. */
  statuses: string;
  /**
   * Letters typed beyond the word, drawn before the chunk's last character; empty when there are
   * none.
   */
  surplus: string;
  /**
   * Counted from the chunk's start, or null when the caret is elsewhere, which equals no index.
   */
  caret: number | null;
  isIdle: boolean;
}

/**
 * Compares props by identity, which is why the statuses come as a string: a fresh array would
 * differ each time.
 */
const Chunk = memo(function Chunk({ chunk, statuses, surplus, caret, isIdle }: ChunkProps) {
  // Splitting is exact, as no status contains a space. Without a snapshot the text is empty and
  // splits into one empty string, which is why the fallback to "untyped" uses || and not ??.
  const statusOf = statuses.split(" ") as CharStatus[];
  const characters = [...chunk.characters];
  return (
    <span className="inline-block whitespace-pre">
      {characters.map((character, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: characters never change places
        <span key={index}>
          {surplus && index === characters.length - 1 && (
            <span className="text-destructive/70">{surplus}</span>
          )}
          <span
            className={cn(
              CHAR_CLASS[statusOf[index] || "untyped"],
              index === caret &&
                "relative before:absolute before:inset-y-[0.1em] before:-start-px before:w-0.5 before:rounded-full before:bg-primary",
              index === caret && isIdle && "before:animate-pulse",
            )}
          >
            {character}
            {index === caret && <AwaitedKey />}
          </span>
        </span>
      ))}
    </span>
  );
});
