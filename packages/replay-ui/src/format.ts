/**
 * Turns a run's end time and length into short display texts, the end time in the machine's own
 * locale.
 */
const ENDED_AT = new Intl.DateTimeFormat(undefined, { dateStyle: "medium", timeStyle: "short" });

export const formatEndedAt = (endedAt: number): string => ENDED_AT.format(endedAt);

/** Minutes and seconds; an hour is 60 minutes. */
export function formatDuration(seconds: number): string {
  // Rounding comes before the split, so 59.6 gives 1:00 and not 0:60; a negative length gives
  // 0:00.
  const whole = Math.max(0, Math.round(seconds));
  return `${Math.floor(whole / 60)}:${String(whole % 60).padStart(2, "0")}`;
}
