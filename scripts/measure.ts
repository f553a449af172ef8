/** One figure that `npm run bench` prints, and the most it should be. */
export interface Measure {
  name: string;
  value: number;
  unit: string;
  goal: number;
}

/** The value that stands at this percentage of the sorted values. */
export function percentile(values: readonly number[], percent: number): number {
  const sorted = values.toSorted((one, other) => one - other);
  return sorted[Math.floor((sorted.length * percent) / 100)] ?? Number.NaN;
}
