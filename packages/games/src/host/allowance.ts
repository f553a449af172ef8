/** Allows so many uses at once and `perSecond` more as time passes. */
export function createAllowance({ atOnce, perSecond }: { atOnce: number; perSecond: number }) {
  let left = atOnce;
  let countedAt = performance.now();
  /** Takes one use; false when there is none left. */
  return (): boolean => {
    const now = performance.now();
    left = Math.min(atOnce, left + ((now - countedAt) / 1_000) * perSecond);
    countedAt = now;
    if (left < 1) return false;
    left -= 1;
    return true;
  };
}
