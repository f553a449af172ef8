import type { KeyboardLayout } from "@quillfield/engine";
import {
  codePointLabel,
  specialCharacters,
  TYPING_TEXT_MAX_LENGTH,
  type TypingTextViolation,
} from "@quillfield/validators/text";
import { customTextReport, normalizeCustomText, unsupportedForLayout } from "../texts/custom-text";

export type UntypeableCharacter = Pick<TypingTextViolation, "char" | "codePoint">;

export interface CustomTextCheck {
  fixCount: number;
  /** Characters that may need the keyboard's accent input. */
  special: string[];
  /** Characters to remove before the text can be typed. */
  untypeable: UntypeableCharacter[];
  /** It can be typed, but isn't saved for another time. */
  isTooLongToSave: boolean;
}

/** What Latin keyboards type by accent keys or AltGr: no other script, no emoji. */
const ACCENT_INPUT = /[\u{a1}-\u{24f}\p{Script=Latin}\p{Currency_Symbol}]/u;

let last: { raw: string; layout: KeyboardLayout; check: CustomTextCheck } | undefined;

/**
 * Reads a user's text as the run will. The latest answer is kept: the field and the start button
 * both ask on every key, and a long text takes milliseconds.
 */
export function checkCustomText(raw: string, layout: KeyboardLayout): CustomTextCheck {
  if (last?.raw !== raw || last.layout !== layout) {
    last = { raw, layout, check: readCustomText(raw, layout) };
  }
  return last.check;
}

function readCustomText(raw: string, layout: KeyboardLayout): CustomTextCheck {
  const { fixCount, violations } = customTextReport(raw);
  const text = normalizeCustomText(raw);
  const known = new Set(violations.map(({ char }) => char));
  // A few letters that texts may hold are on no key, such as the thorn: the run would leave them
  // out without a word.
  const missing = unsupportedForLayout(text, layout).filter((char) => !known.has(char));
  return {
    fixCount,
    special: specialCharacters(text).filter((char) => ACCENT_INPUT.test(char)),
    untypeable: [
      ...violations,
      ...missing.map((char) => ({ char, codePoint: codePointLabel(char) })),
    ],
    isTooLongToSave: text.length > TYPING_TEXT_MAX_LENGTH,
  };
}
