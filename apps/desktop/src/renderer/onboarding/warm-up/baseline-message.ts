/**
 * Joins an opener chosen by speed with advice chosen by accuracy. The rows must run from fastest
 * to slowest, since the first that fits wins: 60 gets the second, 59 the third.
 */
const OPENERS: readonly [fromWpm: number, opener: string][] = [
  [90, "That is seriously fast."],
  [60, "That is quick — faster than most people ever type."],
  [35, "A solid start, right around where most people type."],
  [Number.NEGATIVE_INFINITY, "Everyone starts somewhere, and now you know exactly where."],
];
const CLEAN_ACCURACY = 92;

/** What the first speed and accuracy mean, and what to do next. */
export function baselineMessage(wpm: number, accuracy: number): string {
  const opener = OPENERS.find(([from]) => wpm >= from)?.[1] ?? "";
  // Exactly 92 still counts as clean.
  const advice =
    accuracy < CLEAN_ACCURACY
      ? "Clean keystrokes come first: slow down a touch, and the speed follows on its own."
      : "A few focused minutes a day is what moves this number.";
  return `${opener} ${advice}`;
}
