import { isTypeable, type KeyboardLayout } from "@quillfield/engine";

const COMBINING_MARKS = /[\u0300-\u036f]/g;
const WHITESPACE = /\s/;

export interface AdaptedText {
  text: string;
  replaced: number;
  dropped: number;
}

/** Writes base letters for accented ones that the layout can't type, and drops the rest. */
export function adaptTextToLayout(text: string, layout: KeyboardLayout): AdaptedText {
  const adapted: AdaptedText = { text: "", replaced: 0, dropped: 0 };
  for (const char of text) {
    if (WHITESPACE.test(char) || isTypeable(char, layout)) {
      adapted.text += char;
      continue;
    }
    const base = char.normalize("NFD").replace(COMBINING_MARKS, "");
    if (base.length === 1 && base !== char && isTypeable(base, layout)) {
      adapted.text += base;
      adapted.replaced += 1;
    } else {
      adapted.dropped += 1;
    }
  }
  return adapted;
}

/** The accented and other non-ASCII characters that a typist should expect in the text. */
export function specialCharacters(text: string): string[] {
  const isSpecial = (char: string) => (char.codePointAt(0) ?? 0) >= 0x80 && !WHITESPACE.test(char);
  return [...new Set(text)].filter(isSpecial);
}
