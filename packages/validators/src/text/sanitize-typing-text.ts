import { isAllowed, typeableCharset } from "./charsets";
import { TYPOGRAPHIC_REPLACEMENTS } from "./replacement-table";
import { classifyViolation, codePointLabel, type TypingTextViolation } from "./violation";

export interface TypingTextFix {
  from: string;
  to: string;
  count: number;
}

export interface SanitizedText {
  text: string;
  fixes: TypingTextFix[];
  violations: TypingTextViolation[];
  ok: boolean;
}

const REPLACEMENT_STEPS = [
  ["\r\n", "\n"],
  ["\r", "\n"],
  // Line breaks of text copied from documents and pages.
  ["\v", "\n"],
  ["\f", "\n"],
  ["\u2028", "\n"],
  ["\u2029", "\n"],
  ["\t", " "],
  ...TYPOGRAPHIC_REPLACEMENTS,
] as const;

/**
 * Turns a raw text into what a keyboard can produce. Characters that the language doesn't allow
 * are reported and left in place: refusing the text is the caller's decision.
 */
export function sanitizeTypingText(
  raw: string,
  options: { language?: string | undefined } = {},
): SanitizedText {
  const fixes: TypingTextFix[] = [];
  let text = raw.normalize("NFC");
  for (const [from, to] of REPLACEMENT_STEPS) {
    const pieces = text.split(from);
    if (pieces.length === 1) continue;
    fixes.push({ from, to, count: pieces.length - 1 });
    text = pieces.join(to);
  }
  text = text.trim();
  const violations = findViolations(text, typeableCharset(options.language));
  return { text, fixes, violations, ok: violations.length === 0 };
}

function findViolations(text: string, charset: ReadonlySet<string>): TypingTextViolation[] {
  const found = new Map<string, TypingTextViolation>();
  let offset = 0;
  for (const char of text) {
    if (!isAllowed(char, charset) && !found.has(char)) {
      const violation = { char, codePoint: codePointLabel(char), kind: classifyViolation(char) };
      found.set(char, { ...violation, offset });
    }
    offset += 1;
  }
  return [...found.values()];
}

export function sanitizedTypingText(text: string, language?: string): string {
  return sanitizeTypingText(text, { language }).text;
}
