/*
 * Turns the failure codes of a roadmap run into sentences for the user. errorCopy is the entry: it
 * hands "rate_limited" to rateLimitCopy, because that sentence depends on a waiting time, and
 * looks the other codes up in the fixed table.
 */
import { countOf } from "@quillfield/validators/text";

const DAY_MS = 24 * 60 * 60 * 1000;

const TRY_UPLOAD_AGAIN = "We couldn't upload your keystrokes. Your run is saved — try again.";

export const ERROR_COPY: Readonly<Record<string, string>> = {
  session_missing: "We couldn't save your run. Let's type that passage again.",
  sync_failed: "We couldn't save your result to the cloud. Check your connection and try again.",
  log_missing: TRY_UPLOAD_AGAIN,
  log_upload_failed: TRY_UPLOAD_AGAIN,
  text_mismatch: "That run didn't match this passage. Let's type it again.",
  implausible: "We couldn't read that run. Let's type the passage again.",
  analysis_failed: "We saved your result, but couldn't analyse it. Try again.",
  network: "We couldn't reach the server. Check your connection and try again.",
  not_ready: "There aren't enough assessments yet.",
  not_found: "We couldn't find that assessment. Let's start a new one.",
  in_progress: "Your last passage is still being read. Give it a moment, then resume.",
  invalid_language: "That language isn't available right now. Pick another and try again.",
  bad_input: "Something went wrong on our side. Your typing result is safe — try again.",
};

export function rateLimitCopy(retryAfterMs: number | null): string {
  const rule = "You can build a new roadmap once a week";
  if (retryAfterMs === null) return `${rule}.`;
  // Part days count as whole ones, so 36 hours reads as 2 days. The floor of 1 keeps a wait of 0
  // ms from reading "0 days".
  const days = Math.max(1, Math.ceil(retryAfterMs / DAY_MS));
  return `${rule} — next available in ${countOf(days, "day")}.`;
}

export function errorCopy(code: string | null, retryAfterMs: number | null): string {
  if (code === "rate_limited") return rateLimitCopy(retryAfterMs);
  // A null code and a code without an entry both end at the general sentence, so the caller gets a
  // text whatever the code is.
  return ERROR_COPY[code ?? ""] ?? "Something went wrong. Your typing result is safe.";
}
