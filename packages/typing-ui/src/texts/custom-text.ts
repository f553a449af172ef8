import { isTypeable, type KeyboardLayout } from "@quillfield/engine";
import {
  adaptTextToLayout,
  sanitizeTypingText,
  type TypingTextViolation,
} from "@quillfield/validators/text";

const SURROGATES = /[\ud800-\udfff]/g;

/** Cleans a user's or a host's text for typing; what a layout can't type may still be in it. */
export function normalizeCustomText(raw: string): string {
  return sanitizeTypingText(raw).text.replace(SURROGATES, "").trim();
}

export interface CustomTextReport {
  fixCount: number;
  violations: TypingTextViolation[];
}

export function customTextReport(raw: string): CustomTextReport {
  const { fixes, violations } = sanitizeTypingText(raw);
  return { fixCount: fixes.reduce((sum, fix) => sum + fix.count, 0), violations };
}

/** The distinct characters that make a host's text untypeable on a layout. */
export function unsupportedForLayout(text: string, layout: KeyboardLayout): string[] {
  const { replaced, dropped } = adaptTextToLayout(text, layout);
  if (replaced + dropped === 0) return [];
  return [...new Set(text)].filter((char) => !/\s/.test(char) && !isTypeable(char, layout));
}
