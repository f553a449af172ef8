/** The speed chart's drawing box, in units of its own. */
export const CHART = {
  width: 1000,
  height: 220,
  padLeft: 40,
  padRight: 20,
  padTop: 20,
  padBottom: 30,
} as const;

/** The mean of each value and up to `window - 1` values before it. */
export function movingAverage(values: readonly number[], window: number): number[] {
  return values.map((_, index) => {
    const recent = values.slice(Math.max(0, index - window + 1), index + 1);
    return recent.reduce((sum, value) => sum + value, 0) / recent.length;
  });
}
