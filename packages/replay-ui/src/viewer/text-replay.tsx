/*
 * Draws the text of a replay as it stands at one snapshot, each character styled by its status,
 * with a caret laid on top. The text is cut into memoised blocks, and each block joins its
 * characters into runs, rendering again only when something in its own range has changed. The
 * character at the caret carries a data-caret mark. Once the DOM is up to date, an effect looks up
 * that mark, moves the caret element there and scrolls the box if needed.
 */
import type { CharStatus, InputSnapshot } from "@quillfield/engine";
import { Fragment, memo, useEffect, useEffectEvent, useLayoutEffect, useRef } from "react";

const STATUS_CLASS: Readonly<Record<CharStatus, string>> = {
  untyped: "text-muted-foreground",
  correct: "text-foreground",
  incorrect: "text-destructive underline decoration-2 underline-offset-4",
  corrected: "text-signal-amber",
};

/** The text is drawn in pieces, so that a key redraws one of them and not all. */
const BLOCK_LENGTH = 100;

export interface TextReplayProps {
  sourceText: string;
  snapshot: InputSnapshot;
}

export function TextReplay({ sourceText, snapshot }: TextReplayProps) {
  const boxRef = useRef<HTMLDivElement>(null);
  const caretRef = useRef<HTMLSpanElement>(null);
  // Held to the text's length. At that position no character can carry the mark, so the zero-width
  // span after the blocks does.
  const caretIndex = Math.min(snapshot.caret, sourceText.length);

  // Placed by script over text that stands still: a caret inside it would lay it all out anew.
  const placeCaret = useEffectEvent(() => {
    const box = boxRef.current;
    const caret = caretRef.current;
    const character = box?.querySelector<HTMLElement>("[data-caret]");
    if (!box || !caret || !character) return;
    // The box is the nearest positioned ancestor, so these offsets count from its content and
    // don't change as it scrolls. That is why they fit both the transform and the comparison with
    // scrollTop.
    const { offsetLeft, offsetTop, offsetHeight } = character;
    caret.style.transform = `translate(${offsetLeft}px, ${offsetTop}px)`;
    caret.style.height = `${offsetHeight}px`;
    // Scrolls no further than needed. In a box 190px high that isn't scrolled, a line at 180 with
    // a height of 32 ends at 212, so the box moves by 22.
    const overBottom = offsetTop + offsetHeight - (box.scrollTop + box.clientHeight);
    if (offsetTop < box.scrollTop) box.scrollTop = offsetTop;
    else if (overBottom > 0) box.scrollTop += overBottom;
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: the caret moves with its index
  useLayoutEffect(() => placeCaret(), [caretIndex]);
  // A new width wraps the lines elsewhere and moves characters while the caret's index stays as it
  // is, so the index alone can't trigger this. Where ResizeObserver is missing, the caret still
  // follows the index.
  useEffect(() => {
    const box = boxRef.current;
    if (!box || typeof ResizeObserver === "undefined") return;
    const observer = new ResizeObserver(() => placeCaret());
    observer.observe(box);
    return () => observer.disconnect();
  }, []);

  const blocks = [];
  // A block's start serves as its key, so a block keeps its place between snapshots. An empty text
  // makes no blocks, and only the closing span is left to carry the caret.
  for (let start = 0; start < sourceText.length; start += BLOCK_LENGTH) {
    const text = sourceText.slice(start, start + BLOCK_LENGTH);
    blocks.push(<TextBlock key={start} text={text} start={start} snapshot={snapshot} />);
  }
  return (
    <div
      ref={boxRef}
      className="typed-text relative max-h-48 overflow-y-auto whitespace-pre-wrap break-words rounded-xl border bg-card p-5 font-mono text-xl leading-relaxed"
    >
      {blocks}
      <span data-caret={caretIndex === sourceText.length || undefined}>{"\u200B"}</span>
      <span
        ref={caretRef}
        aria-hidden="true"
        className="absolute top-0 left-0 w-0.5 rounded-full bg-current text-primary"
      />
    </div>
  );
}

interface TextBlockProps {
  text: string;
  start: number;
  snapshot: InputSnapshot;
}

/**
 * The comparison looks at what a snapshot says about this block, not at whether it is the same
 * object. A line break is shown as a sign followed by the break itself, which the box's
 * whitespace-pre-wrap keeps.
 */
const TextBlock = memo(function TextBlock({ text, start, snapshot }: TextBlockProps) {
  return readRuns(text, start, snapshot).map(({ index, text, status, surplus, hasCaret }) => (
    <Fragment key={index}>
      {surplus && <span className="text-destructive opacity-70">{surplus}</span>}
      <span data-caret={hasCaret || undefined} className={STATUS_CLASS[status]}>
        {text.replaceAll("\n", "↵\n")}
      </span>
    </Fragment>
  ));
}, looksTheSame);

/**
 * A stretch of characters drawn as one span. The index counts from the start of the whole text,
 * not of the block.
 */
interface TextRun {
  index: number;
  text: string;
  status: CharStatus;
  /** What was typed at the run's first character and doesn't belong there. */
  surplus: string | undefined;
  hasCaret: boolean;
}

/** Neighbours that look alike make one element: ten thousand of them would be slow to paint. */
function readRuns(text: string, start: number, { statuses, caret, overflow }: InputSnapshot) {
  // Looked up by position, so that the loop below needn't search the list for each character. If
  // two entries name the same boundary, the later one counts.
  const surplusAt = new Map(overflow.map((entry) => [entry.boundaryIndex, entry.text]));
  const runs: TextRun[] = [];
  for (let offset = 0; offset < text.length; offset++) {
    const index = start + offset;
    // Positions without a recorded status count as not yet typed.
    const status = statuses[index] ?? "untyped";
    const surplus = surplusAt.get(index);
    // In "hello" with two correct letters and the caret at 2, the runs are "he", "l" and "lo". The
    // first "l" differs in status, and the second may not join it because that run holds the
    // caret.
    const current = runs.at(-1);
    // The caret's character stands alone, so that its place and height are the caret's.
    if (current?.status === status && !current.hasCaret && index !== caret && !surplus) {
      current.text += text.charAt(offset);
    } else {
      // Surplus text opens a new run as well, since it is drawn in front of a run's first
      // character and would have no place in the middle of one.
      runs.push({ index, text: text.charAt(offset), status, surplus, hasCaret: index === caret });
    }
  }
  return runs;
}

/**
 * Must compare everything that readRuns takes from a snapshot: statuses, caret and surplus.
 * Anything read there but left out here would leave a stale block on screen. The start needs no
 * check, because it is also the block's key.
 */
function looksTheSame(before: TextBlockProps, after: TextBlockProps): boolean {
  if (before.text !== after.text) return false;
  const { start } = after;
  const end = start + after.text.length;
  // A caret outside the block becomes -1. For the block from 100 to 199, a move from 20 to 21 is
  // -1 both times and redraws nothing, while a move from 99 to 100 does.
  const caretIn = ({ caret }: InputSnapshot) => (caret >= start && caret < end ? caret : -1);
  if (caretIn(before.snapshot) !== caretIn(after.snapshot)) return false;
  for (let index = start; index < end; index++) {
    if (before.snapshot.statuses[index] !== after.snapshot.statuses[index]) return false;
  }
  // The position is part of the string, so the same surplus at another boundary counts as a
  // change.
  const surplusIn = ({ overflow }: InputSnapshot) =>
    overflow
      .filter(({ boundaryIndex }) => boundaryIndex >= start && boundaryIndex < end)
      .map(({ boundaryIndex, text }) => `${boundaryIndex}:${text}`)
      .join("\n");
  return surplusIn(before.snapshot) === surplusIn(after.snapshot);
}
