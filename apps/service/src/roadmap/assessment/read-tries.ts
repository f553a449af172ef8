import { createActiveClock, type KeystrokeLog, pauseIntervals } from "@quillfield/engine";

/** The first keystroke on one character of the text. */
export interface Try {
  expected: string;
  /** The character before it in the text; empty at the start. */
  previous: string;
  pressed: string;
  isRight: boolean;
  /** Since the keystroke before; null for the first one. */
  latencyMs: number | null;
}

/**
 * What the hand did unasked. A second keystroke on a character is a repair, and a miss right behind
 * one that still stands its echo: a letter left out puts all that follow in the wrong place.
 */
export function readTries(log: KeystrokeLog): Try[] {
  const toActive = createActiveClock(pauseIntervals(log));
  const tries: Try[] = [];
  const expectedAt = new Map<number, string>();
  let lastMs: number | null = null;
  /** Where the text is wrong at this moment. */
  const standing = new Set<number>();
  for (const record of log) {
    if (record.kind !== "keystroke") continue;
    const { index, expected, pressed, category } = record;
    const activeMs = toActive(record.timestampMs);
    const latencyMs = lastMs === null ? null : activeMs - lastMs;
    lastMs = activeMs;
    if (category === "backspace" || category === "extra") continue;
    const isRight = category === "correct";
    if (isRight) standing.delete(index);
    else standing.add(index);
    if (expectedAt.has(index)) continue;
    expectedAt.set(index, expected);
    if (!isRight && standing.has(index - 1)) continue;
    tries.push({
      expected,
      previous: expectedAt.get(index - 1) ?? "",
      pressed,
      isRight,
      latencyMs,
    });
  }
  return tries;
}
