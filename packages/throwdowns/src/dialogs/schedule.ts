/*
 * Converts start times between epoch milliseconds and the local-time text of a date field, tests
 * them against the service's limits, and puts them into words. Text that can't be parsed becomes
 * null, which callers treat as no start time. Instants and now are both in milliseconds, so their
 * difference goes straight into relative.
 */
import { countOf } from "@quillfield/validators/text";
import { MAX_SCHEDULE_AHEAD_MS, SCHEDULE_TOLERANCE_MS } from "@quillfield/validators/throwdowns";
import { DAY_MS, HOUR_MS, MINUTE_MS, pad } from "../time/countdown";
import { formatInstant } from "../time/format-instant";

/** What a date-and-time field holds, which is local time. */
export function epochMsToLocalInput(ms: number): string {
  const date = new Date(ms);
  const day = [date.getFullYear(), pad(date.getMonth() + 1), pad(date.getDate())].join("-");
  return `${day}T${pad(date.getHours())}:${pad(date.getMinutes())}`;
}

/**
 * A date and time without a zone is parsed as local, matching what epochMsToLocalInput writes.
 */
export function localInputToEpochMs(value: string): number | null {
  const ms = value === "" ? Number.NaN : new Date(value).getTime();
  return Number.isNaN(ms) ? null : ms;
}

export const isScheduleAccepted = (ms: number, nowMs: number): boolean =>
  ms >= nowMs - SCHEDULE_TOLERANCE_MS && ms <= nowMs + MAX_SCHEDULE_AHEAD_MS;

/** How far away an instant is, in its two largest units. */
export function relative(deltaMs: number): string {
  const minutes = Math.floor(deltaMs / MINUTE_MS);
  const hours = Math.floor(deltaMs / HOUR_MS);
  const days = Math.floor(deltaMs / DAY_MS);
  if (minutes < 1) return "in under a minute";
  if (hours < 1) return `in ${countOf(minutes, "minute")}`;
  // A remainder of 0 is falsy and is left out below. 25 h 5 min gives 1 day and 25 % 24 = 1 hour;
  // the minutes are dropped.
  const [whole, rest] =
    days < 1
      ? [countOf(hours, "hour"), minutes % 60 && countOf(minutes % 60, "minute")]
      : [countOf(days, "day"), hours % 24 && countOf(hours % 24, "hour")];
  return rest ? `in ${whole} ${rest}` : `in ${whole}`;
}

/** Says in words what a start time comes to. */
export function formatScheduleEcho(ms: number, nowMs: number): string {
  const instant = formatInstant(ms);
  return ms <= nowMs
    ? `${instant} — that time has passed. Pick a later one.`
    : `Starts ${instant} · ${relative(ms - nowMs)}`;
}
