export function mean(values: readonly number[]): number {
  if (values.length === 0) throw new Error("mean() requires at least one value");
  return values.reduce((sum, value) => sum + value, 0) / values.length;
}

/** In one pass (Welford), which stays exact where a sum of squares would cancel out. */
export function stdDevPopulation(values: readonly number[]): number {
  if (values.length === 0) throw new Error("stdDevPopulation() requires at least one value");
  let count = 0;
  let average = 0;
  let squares = 0;
  for (const value of values) {
    count += 1;
    const delta = value - average;
    average += delta / count;
    squares += delta * (value - average);
  }
  return Math.sqrt(squares / count);
}

export function clamp(value: number, low: number, high: number): number {
  return Math.min(Math.max(value, low), high);
}

/** Lifts decimal halves that a double holds just below the half, such as 1.005. */
const HALF_NUDGE = 1e-9;

/** Two decimals, halves away from zero. */
export function roundForStorage(value: number): number {
  const magnitude = Math.round(Math.abs(value) * 100 + HALF_NUDGE) / 100;
  return value < 0 ? 0 - magnitude : magnitude;
}

/** A whole number that stays below a target which the value has missed. */
export function roundBelow(value: number, target: number | null = null): number {
  const rounded = Math.round(value);
  return target !== null && value < target ? Math.min(rounded, Math.round(target) - 1) : rounded;
}

export function formatWpm(value: number, target?: number | null): string {
  return String(roundBelow(value, target));
}

export function formatPercent(value: number, target?: number | null): string {
  return (roundBelow(value * 10 + HALF_NUDGE, target && target * 10) / 10).toFixed(1);
}
