/*
 * Words a failed text request for the user; every code but not_found gets the advice to try again.
 */
import type { LibraryTextResult } from "@quillfield/validators/library";

type FailureCode = Extract<LibraryTextResult, { ok: false }>["code"];

export const loadFailure = (code: FailureCode): string =>
  code === "not_found"
    ? "That text isn't available in the chosen language."
    : "Couldn't load that text. Please try again.";
