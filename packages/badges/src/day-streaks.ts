import { MS_PER_DAY, toUtcMidnight } from "./progress";

/**
 * The runs of consecutive days among the given ones, in any order. The current run ends on the
 * latest day, which may be long past: only the caller knows what today is.
 */
export function computeDayStreaks(days: readonly string[]): { current: number; longest: number } {
  // Counted from one midnight in UTC to the next, which are always a day apart.
  const midnights = [...new Set(days)]
    .map(toUtcMidnight)
    .filter((midnight) => midnight !== null)
    .sort((one, other) => one - other);
  let current = 0;
  let longest = 0;
  for (const [index, midnight] of midnights.entries()) {
    current = midnight - (midnights[index - 1] ?? 0) === MS_PER_DAY ? current + 1 : 1;
    longest = Math.max(longest, current);
  }
  return { current, longest };
}
