/** Allows so many uses at once and `perSecond` more as time passes. */
export function createAllowance({ atOnce, perSecond }: { atOnce: number; perSecond: number }) {
  let left = atOnce;
  let countedAt = performance.now();
  /** Takes so many uses; false when fewer are left. */
  return (uses = 1): boolean => {
    const now = performance.now();
    left = Math.min(atOnce, left + ((now - countedAt) / 1_000) * perSecond);
    countedAt = now;
    if (left < uses) return false;
    left -= uses;
    return true;
  };
}
