/*
 * Words durations for the cards: minutes as hours and minutes, and the milliseconds until an end
 * as a coarse countdown.
 */
import { countOf } from "@quillfield/validators/text";

const MINUTES_PER_HOUR = 60;
const HOURS_PER_DAY = 24;
const MS_PER_HOUR = 3_600_000;

export function formatMinutes(minutes: number): string {
  if (minutes <= 0) return "—";
  const hours = Math.floor(minutes / MINUTES_PER_HOUR);
  const rest = minutes % MINUTES_PER_HOUR;
  // A part that is 0 is falsy and drops out: 120 reads "2h", not "2h 0m".
  return [hours && `${hours}h`, rest && `${rest}m`].filter(Boolean).join(" ");
}

export function closesIn(endsAt: number, now: number): string {
  const left = endsAt - now;
  if (left <= 0) return "Closed";
  const hours = Math.floor(left / MS_PER_HOUR);
  if (hours === 0) return "Closing soon";
  if (hours < HOURS_PER_DAY) return `Closes in ${countOf(hours, "hour")}`;
  // Hours were rounded down, but days go to the nearest: 35 hours read 1 day, 36 read 2.
  const days = Math.round(hours / HOURS_PER_DAY);
  return `Closes in ${countOf(days, "day")}`;
}
