/** Characters that no key carries, each with the character whose key it borrows. */
export type LayoutExtras = Readonly<Record<string, string>>;

/** Accented Latin letters that decompose to a single ASCII letter. */
export function deriveAccentExtras(): LayoutExtras {
  const extras: Record<string, string> = {};
  for (let code = 0xc0; code <= 0x17f; code++) {
    const character = String.fromCharCode(code);
    const base = character.normalize("NFD").replace(/[\u0300-\u036f]/g, "");
    if (/^[A-Za-z]$/.test(base)) extras[character] = base;
  }
  return extras;
}

export const NON_DECOMPOSING_EXTRAS: LayoutExtras = {
  ß: "s",
  ẞ: "S",
  œ: "o",
  Œ: "O",
  æ: "a",
  Æ: "A",
  ø: "o",
  Ø: "O",
  đ: "d",
  Đ: "D",
  ł: "l",
  Ł: "L",
  "¿": "?",
  "¡": "!",
};

export const ACCENT_EXTRAS: LayoutExtras = { ...deriveAccentExtras(), ...NON_DECOMPOSING_EXTRAS };

export const AZERTY_ALTGR: LayoutExtras = {
  "@": "à",
  "#": '"',
  "{": "'",
  "[": "(",
  "|": "-",
  "`": "è",
  "\\": "_",
  "]": ")",
  "}": "=",
};

/** Caps Lock capitals of the accented keys, and vowels typed after a dead key. */
export const AZERTY_EXTRAS: LayoutExtras = {
  É: "é",
  È: "è",
  À: "à",
  Ç: "ç",
  Ù: "ù",
  â: "a",
  ä: "a",
  Â: "a",
  Ä: "a",
  ê: "e",
  ë: "e",
  Ê: "e",
  Ë: "e",
  î: "i",
  ï: "i",
  Î: "i",
  Ï: "i",
  ô: "o",
  ö: "o",
  Ô: "o",
  Ö: "o",
  û: "u",
  ü: "u",
  Û: "u",
  Ü: "u",
  ÿ: "y",
  Ÿ: "y",
  œ: "o",
  Œ: "o",
};
