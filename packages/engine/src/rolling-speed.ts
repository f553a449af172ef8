/** Length of the rolling window behind every speed, in active time. */
export const WINDOW_MS = 10_000;

/** Below this active time every speed is 0. */
export const MIN_MEASURABLE_MS = 1000;

export const KEYS_PER_WORD = 5;
export const MS_PER_MINUTE = 60_000;
/** Faster than anybody has typed a text of their own accord: what claims more was not typed. */
export const FASTEST_WPM = 300;

export function wordsPerMinute(keys: number, durationMs: number): number {
  return keys / KEYS_PER_WORD / (durationMs / MS_PER_MINUTE);
}

/**
 * Speed over the window that ends at a moment of active time and starts after the last resume; null
 * for an empty window. The window is open at its start. Moments must not decrease between calls.
 */
export function createRollingSpeed(
  correctTimes: readonly number[],
  resumeOffsets: readonly number[],
): (atMs: number) => number | null {
  let entered = 0;
  let left = 0;
  let resumes = 0;
  return (atMs) => {
    while (resumes < resumeOffsets.length && (resumeOffsets[resumes] as number) <= atMs) resumes++;
    const floor = resumeOffsets[resumes - 1] ?? 0;
    const length = Math.min(WINDOW_MS, atMs - floor);
    if (length <= 0) return null;
    while (entered < correctTimes.length && (correctTimes[entered] as number) <= atMs) entered++;
    while (left < entered && (correctTimes[left] as number) <= atMs - length) left++;
    return wordsPerMinute(entered - left, length);
  };
}
