/** What went wrong, by its code. The service may send codes that aren't here. */
const ERROR_MESSAGE: Readonly<Record<string, string>> = {
  not_saved: "Your session could not be saved locally — try again.",
  bad_input: "Something went wrong preparing that submission.",
  signed_out: "You're signed out — sign in and try again.",
  session_missing: "That session could not be found on this device.",
  sync_failed: "Could not sync your session — check your connection and try again.",
  log_missing: "Your keystroke log could not be found on this device.",
  log_upload_failed: "Uploading your keystroke log failed — check your connection and try again.",
  score_failed: "Scoring failed on the server — try again.",
  bad_score_response: "The server sent back an unexpected response — try again.",
  network: "Network error — check your connection and try again.",
  attempts_exhausted: "No attempts remaining for this competition.",
  competition_closed: "This competition has closed.",
  not_found: "This competition no longer exists.",
  other_text: "The text wasn't this competition's passage.",
  not_a_whole_run: "Only a passage that was typed to its end counts.",
};

/**
 * Looks at own properties only. A plain lookup of a code like "constructor" would find what
 * objects inherit and return a function instead of a text. A code without a message is shown as it
 * is.
 */
export const submissionError = (code: string): string =>
  Object.hasOwn(ERROR_MESSAGE, code) ? (ERROR_MESSAGE[code] ?? code) : code;

/**
 * The dialog promises a later submission for these codes, so the set has to agree with what the
 * main process does. They are failures that can pass. A refusal such as "attempts_exhausted" stays
 * out, and so does "not_saved", where no stored run exists to send.
 */
const SUBMITTED_LATER = new Set([
  "signed_out",
  "sync_failed",
  "log_upload_failed",
  "score_failed",
  "network",
]);

/** Whether the main process submits the run again by itself. */
export const isSubmittedLater = (code: string): boolean => SUBMITTED_LATER.has(code);
