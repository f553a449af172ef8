import { type InputSnapshot, isBoundary } from "@quillfield/engine";
import type { TypingState } from "./typing-state";

export function isWordStart(text: string, caret: number): boolean {
  return caret > 0 && isBoundary(text.charAt(caret - 1));
}

/** The surplus letters typed where a space or line break was expected. */
export function overflowAt(
  snapshot: Pick<InputSnapshot, "overflow">,
  boundaryIndex: number,
): string {
  return snapshot.overflow.find((entry) => entry.boundaryIndex === boundaryIndex)?.text ?? "";
}

/** The character that the run still waits for after the last one was not taken. */
export function awaitedAfterRefusal({
  refusedAt,
  snapshot,
  text,
}: Pick<TypingState, "refusedAt" | "snapshot" | "text">): string | null {
  // A Backspace has moved the caret since: the note would stand at another character.
  if (refusedAt === null || refusedAt !== snapshot?.caret) return null;
  return text?.charAt(refusedAt) || null;
}

/**
 * Counts the finished words of one text at any caret. The text is read once here, so that asking
 * after every key costs the same anywhere in a long text.
 */
export function createWordCounter(text: string): (caret: number) => number {
  const boundariesBefore = new Uint32Array(text.length);
  let boundaries = 0;
  for (let index = 0; index < text.length; index += 1) {
    boundariesBefore[index] = boundaries;
    if (isBoundary(text.charAt(index))) boundaries += 1;
  }
  const total = text.split(/[ \n]+/).filter((word) => word !== "").length;
  return (caret) => boundariesBefore[caret] ?? total;
}

export function wordsCompleted(text: string, caret: number): number {
  return createWordCounter(text)(caret);
}
