import { countOf } from "@quillfield/validators/text";

const MINUTE_MS = 60_000;

/** When the day's allowance of reviews is back, in words. */
export function retryCopy(retryAfterMs: number): string {
  const minutes = Math.max(1, Math.ceil(retryAfterMs / MINUTE_MS));
  if (minutes < 60) return `Try again in ${countOf(minutes, "minute")}.`;
  return `Try again in ${countOf(Math.ceil(minutes / 60), "hour")}.`;
}
