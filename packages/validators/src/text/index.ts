export { type AdaptedText, adaptTextToLayout, specialCharacters } from "./adapt-text-to-layout";
export { isAllowed, typeableCharset } from "./charsets";
export { countOf } from "./count-of";
export { TYPOGRAPHIC_REPLACEMENTS } from "./replacement-table";
export {
  type SanitizedText,
  sanitizedTypingText,
  sanitizeTypingText,
  type TypingTextFix,
} from "./sanitize-typing-text";
export {
  addTypingTextIssues,
  checkSanitizedLength,
  TYPING_TEXT_MAX_LENGTH,
  TYPING_TEXT_MIN_LENGTH,
} from "./typing-text-check";
export {
  classifyViolation,
  codePointLabel,
  describeTypingTextViolation,
  type TypingTextViolation,
  TypingTextViolationSchema,
} from "./violation";
