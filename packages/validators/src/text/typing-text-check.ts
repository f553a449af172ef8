import type { z } from "zod";
import { sanitizeTypingText } from "./sanitize-typing-text";
import { describeTypingTextViolation } from "./violation";

export const TYPING_TEXT_MIN_LENGTH = 1;
export const TYPING_TEXT_MAX_LENGTH = 20_000;

/** The context that a record's `superRefine` or `transform` hands over. */
type RecordCheck = Pick<z.RefinementCtx, "addIssue">;
type IssuePath = (string | number)[];

/** Refuses a raw text that holds unsupported characters, with one issue that lists them all. */
export function addTypingTextIssues(
  check: RecordCheck,
  text: string,
  options: { language?: string | undefined; path?: IssuePath } = {},
): void {
  const { ok, violations } = sanitizeTypingText(text, { language: options.language });
  if (ok) return;
  const list = violations.map(describeTypingTextViolation).join("; ");
  check.addIssue({
    code: "custom",
    message: `Text contains characters the typing system does not support: ${list}`,
    path: options.path ?? [],
    params: { violations },
  });
}

/** Bounds the text that was sanitised: a fix can lengthen it, and cleaning can leave nothing. */
export function checkSanitizedLength(check: RecordCheck, text: string, path: IssuePath): void {
  if (text.length < TYPING_TEXT_MIN_LENGTH) {
    const message = "Text is empty once unsupported formatting characters are removed";
    check.addIssue({ code: "custom", message, path });
  } else if (text.length > TYPING_TEXT_MAX_LENGTH) {
    const message = `Text is ${text.length} characters after auto-fix, over the ${TYPING_TEXT_MAX_LENGTH} limit`;
    check.addIssue({ code: "custom", message, path });
  }
}
