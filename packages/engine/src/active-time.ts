import type { KeystrokeLog } from "./keystroke-log";

/** Log times of a "pause" record and of the "resume" that ends it. */
export interface PauseInterval {
  startMs: number;
  endMs: number;
}

export function assertMonotonic(log: KeystrokeLog): void {
  let previous = Number.NEGATIVE_INFINITY;
  for (const { timestampMs } of log) {
    if (timestampMs < previous) throw new Error("invalid log: timestamps are not monotonic");
    previous = timestampMs;
  }
}

export function pauseIntervals(log: KeystrokeLog): PauseInterval[] {
  const intervals: PauseInterval[] = [];
  let openedAt: number | undefined;
  for (const record of log) {
    if (record.kind !== "control" || record.action === "complete") continue;
    if (record.action === "pause") {
      if (openedAt !== undefined) throw new Error("invalid log: pause while already paused");
      openedAt = record.timestampMs;
    } else {
      if (openedAt === undefined) throw new Error("invalid log: resume without pause");
      intervals.push({ startMs: openedAt, endMs: record.timestampMs });
      openedAt = undefined;
    }
  }
  if (openedAt !== undefined) throw new Error("invalid log: pause never resumed");
  return intervals;
}

/** Log time less the pause time before it; inside a pause, the moment the pause began. */
export function activeAt(timeMs: number, intervals: readonly PauseInterval[]): number {
  let paused = 0;
  for (const { startMs, endMs } of intervals) {
    if (timeMs <= startMs) break;
    paused += Math.min(timeMs, endMs) - startMs;
  }
  return timeMs - paused;
}

/** `activeAt` for log times that never decrease: one pass over the pauses for a whole log. */
export function createActiveClock(intervals: readonly PauseInterval[]): (timeMs: number) => number {
  let next = 0;
  let paused = 0;
  return (timeMs) => {
    for (; next < intervals.length; next++) {
      const { startMs, endMs } = intervals[next] as PauseInterval;
      if (timeMs < endMs) return timeMs - (paused + Math.max(0, timeMs - startMs));
      paused += endMs - startMs;
    }
    return timeMs - paused;
  };
}

/** The active time at which each pause ended: rolling windows restart there. */
export function resumeActiveOffsets(intervals: readonly PauseInterval[]): number[] {
  const toActive = createActiveClock(intervals);
  return intervals.map(({ endMs }) => toActive(endMs));
}
