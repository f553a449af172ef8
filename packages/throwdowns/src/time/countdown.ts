/**
 * Names spans of time in milliseconds and turns the time left into a phase and a text. The phase
 * is judged by the exact milliseconds, the text by whole seconds rounded up: 30_001 ms reads
 * "0:31" and is "soon".
 */
export const SECOND_MS = 1_000;
export const MINUTE_MS = 60 * SECOND_MS;
export const HOUR_MS = 60 * MINUTE_MS;
export const DAY_MS = 24 * HOUR_MS;

export const SOON_MS = 5 * MINUTE_MS;
export const IMMINENT_MS = 30 * SECOND_MS;

export type CountdownPhase = "started" | "imminent" | "soon" | "far";

/**
 * The checks rely on their ascending order. The edges differ: exactly 30 seconds is still
 * "imminent", but exactly 5 minutes is already "far".
 */
export function countdownPhase(msRemaining: number): CountdownPhase {
  if (msRemaining <= 0) return "started";
  if (msRemaining <= IMMINENT_MS) return "imminent";
  return msRemaining < SOON_MS ? "soon" : "far";
}

export const pad = (value: number): string => String(value).padStart(2, "0");

/** The time left, as "0:07", "04:05", "01:00:00" or "2d 05:07"; part of a second counts as one. */
export function formatCountdown(msRemaining: number): string {
  if (msRemaining <= 0) return "0:00";
  // Rounding comes before the split so that it carries over: 59_001 ms becomes 60_000 and reads
  // "01:00", not "0:60".
  const left = Math.ceil(msRemaining / SECOND_MS) * SECOND_MS;
  const days = Math.floor(left / DAY_MS);
  const hours = Math.floor((left % DAY_MS) / HOUR_MS);
  const minutes = Math.floor((left % HOUR_MS) / MINUTE_MS);
  const seconds = (left % MINUTE_MS) / SECOND_MS;
  if (days > 0) return `${days}d ${pad(hours)}:${pad(minutes)}`;
  if (hours > 0) return `${pad(hours)}:${pad(minutes)}:${pad(seconds)}`;
  return `${minutes > 0 ? pad(minutes) : 0}:${pad(seconds)}`;
}
