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
 * another one its echo: a letter left out puts all that follow in the wrong place.
 */
export function readTries(log: KeystrokeLog): Try[] {
  const toActive = createActiveClock(pauseIntervals(log));
  const tries: Try[] = [];
  const expectedAt = new Map<number, string>();
  let lastMs: number | null = null;
  let missedAt: number | null = null;
  for (const record of log) {
    if (record.kind !== "keystroke") continue;
    const { index, expected, pressed, category } = record;
    const activeMs = toActive(record.timestampMs);
    const latencyMs = lastMs === null ? null : activeMs - lastMs;
    lastMs = activeMs;
    if (category === "backspace" || category === "extra" || expectedAt.has(index)) continue;
    expectedAt.set(index, expected);
    const isRight = category === "correct";
    const isEcho = !isRight && missedAt === index - 1;
    if (!isRight) missedAt = index;
    if (isEcho) continue;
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
