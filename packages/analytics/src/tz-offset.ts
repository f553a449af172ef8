export const MAX_TZ_OFFSET_MINUTES = 960;

/** Turns the minutes by which local time lies behind UTC, as `Date` gives them, into "+05:30". */
export function tzOffsetFromMinutes(minutes: number): string | null {
  if (!Number.isFinite(minutes)) return null;
  const offset = -Math.trunc(minutes);
  const magnitude = Math.abs(offset);
  if (magnitude > MAX_TZ_OFFSET_MINUTES) return null;
  const twoDigits = (value: number) => String(value).padStart(2, "0");
  const sign = offset < 0 ? "-" : "+";
  return `${sign}${twoDigits(Math.floor(magnitude / 60))}:${twoDigits(magnitude % 60)}`;
}
