import { cn } from "@quillfield/design-system";
import type { CharStatus, InputSnapshot } from "@quillfield/engine";
import { memo, useLayoutEffect, useRef } from "react";

const STATUS_CLASS: Readonly<Record<CharStatus, string>> = {
  untyped: "text-muted-foreground",
  correct: "text-foreground",
  incorrect: "text-destructive underline decoration-2 underline-offset-4",
  corrected: "text-signal-amber",
};

/** The text is drawn in pieces, so that a key redraws one of them and not all. */
const BLOCK_LENGTH = 100;

/** The caret hangs on the character it precedes: moving it lays no text out anew. */
const CARET_ANCHOR = "[anchor-name:--replay-caret]";

export interface TextReplayProps {
  sourceText: string;
  snapshot: InputSnapshot;
}

export function TextReplay({ sourceText, snapshot }: TextReplayProps) {
  const boxRef = useRef<HTMLDivElement>(null);
  const caretRef = useRef<HTMLSpanElement>(null);
  const caretIndex = Math.min(snapshot.caret, sourceText.length);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the caret moves with its index
  useLayoutEffect(() => {
    const box = boxRef.current;
    const caret = caretRef.current;
    if (!box || !caret) return;
    const overBottom = caret.offsetTop + caret.offsetHeight - (box.scrollTop + box.clientHeight);
    if (caret.offsetTop < box.scrollTop) box.scrollTop = caret.offsetTop;
    else if (overBottom > 0) box.scrollTop += overBottom;
  }, [caretIndex]);

  const blocks = [];
  for (let start = 0; start < sourceText.length; start += BLOCK_LENGTH) {
    const text = sourceText.slice(start, start + BLOCK_LENGTH);
    blocks.push(<TextBlock key={start} text={text} start={start} snapshot={snapshot} />);
  }
  return (
    <div
      ref={boxRef}
      className="relative max-h-48 overflow-y-auto whitespace-pre-wrap break-words rounded-xl border bg-card p-5 font-mono text-xl leading-relaxed"
    >
      {blocks}
      <span className={cn(caretIndex === sourceText.length && CARET_ANCHOR)}>{"\u200B"}</span>
      <span
        ref={caretRef}
        aria-hidden="true"
        className="absolute top-[anchor(top)] left-[anchor(left)] h-[anchor-size(height)] w-0.5 rounded-full bg-primary [position-anchor:--replay-caret]"
      />
    </div>
  );
}

interface TextBlockProps {
  text: string;
  start: number;
  snapshot: InputSnapshot;
}

const TextBlock = memo(function TextBlock({ text, start, snapshot }: TextBlockProps) {
  const surplus = new Map(snapshot.overflow.map((entry) => [entry.boundaryIndex, entry.text]));
  return Array.from(text, (character, offset) => {
    const index = start + offset;
    const extra = surplus.get(index);
    return (
      <span key={index}>
        {extra && <span className="text-destructive opacity-70">{extra}</span>}
        <span
          className={cn(
            STATUS_CLASS[snapshot.statuses[index] ?? "untyped"],
            index === snapshot.caret && CARET_ANCHOR,
          )}
        >
          {character === "\n" ? "↵" : character}
        </span>
        {character === "\n" && <br />}
      </span>
    );
  });
}, looksTheSame);

function looksTheSame(before: TextBlockProps, after: TextBlockProps): boolean {
  if (before.text !== after.text) return false;
  const { start } = after;
  const end = start + after.text.length;
  const caretIn = ({ caret }: InputSnapshot) => (caret >= start && caret < end ? caret : -1);
  if (caretIn(before.snapshot) !== caretIn(after.snapshot)) return false;
  for (let index = start; index < end; index++) {
    if (before.snapshot.statuses[index] !== after.snapshot.statuses[index]) return false;
  }
  const surplusIn = ({ overflow }: InputSnapshot) =>
    overflow
      .filter(({ boundaryIndex }) => boundaryIndex >= start && boundaryIndex < end)
      .map(({ boundaryIndex, text }) => `${boundaryIndex}:${text}`)
      .join("\n");
  return surplusIn(before.snapshot) === surplusIn(after.snapshot);
}
