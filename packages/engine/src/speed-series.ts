/*
 * Turns a log into a per-second speed series for the active time of a run. The first pass moves
 * key times onto the active clock and finds the end; the second walks the keys once, second by
 * second, and pairs each raw count with the rolling speed.
 */
import { z } from "zod";
import {
  assertMonotonic,
  createActiveClock,
  pauseIntervals,
  resumeActiveOffsets,
} from "./active-time";
import type { KeystrokeLog } from "./keystroke-log";
import { createRollingSpeed, KEYS_PER_WORD } from "./rolling-speed";

export const WpmSampleSchema = z.object({
  tSeconds: z.number(),
  rawWpm: z.number(),
  /** A rolling speed of correct keys; no errors are subtracted. */
  netWpm: z.number(),
  hasError: z.boolean(),
});

export type WpmSample = z.infer<typeof WpmSampleSchema>;

/** One sample for each whole second of active time. */
export function sampleSeries(log: KeystrokeLog): WpmSample[] {
  assertMonotonic(log);
  const intervals = pauseIntervals(log);
  const toActive = createActiveClock(intervals);

  const keys: { at: number; correct: boolean }[] = [];
  let completedAt = 0;
  for (const record of log) {
    if (record.kind === "control") {
      if (record.action === "complete") completedAt = record.timestampMs;
    } else if (record.category !== "backspace") {
      keys.push({ at: toActive(record.timestampMs), correct: record.category === "correct" });
    }
  }
  // With no "complete" record, the last record of the log marks the end.
  const endMs = completedAt || (log.at(-1)?.timestampMs ?? 0);
  // A started second gives no sample: 2500 ms yield two.
  const seconds = Math.floor(createActiveClock(intervals)(endMs) / 1000);

  const speedAt = createRollingSpeed(
    keys.filter((key) => key.correct).map((key) => key.at),
    resumeActiveOffsets(intervals),
  );
  // Each second is open at its start: keys at active time 0 fall in none.
  let next = keys.findIndex((key) => key.at > 0);
  // With no key after 0, the index goes past the end, so the loop below finds nothing.
  if (next === -1) next = keys.length;

  return Array.from({ length: seconds }, (_, index) => {
    const tSeconds = index + 1;
    const first = next;
    let hasError = false;
    // The index carries over from second to second, which needs keys in time order. A key exactly
    // on the boundary belongs to the second that ends there.
    for (let key = keys[next]; key && key.at <= tSeconds * 1000; key = keys[++next]) {
      if (!key.correct) hasError = true;
    }
    // Raw speed counts wrong keys too: 3 keys in a second are 3 * 60 / 5 = 36.
    return {
      tSeconds,
      rawWpm: ((next - first) * 60) / KEYS_PER_WORD,
      netWpm: speedAt(tSeconds * 1000) ?? 0,
      hasError,
    };
  });
}
