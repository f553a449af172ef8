const ASCII_ALPHANUMERIC = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789";
const ASCII_PUNCT = " \n.,;:!?'\"()-";
const TYPEABLE_SYMBOLS = "@#$%&*+=/\\_<>[]{}|~";

const LATIN1_LETTERS = Array.from({ length: 0x40 }, (_, i) => String.fromCharCode(0xc0 + i)).join(
  "",
);
/** The two signs that sit among the Latin-1 letters. */
const LATIN1_NON_LETTERS = new Set(["×", "÷"]);
const PRINTABLE_ASCII = /^[\x20-\x7e]$/;

const charsetWith = (letters: string): ReadonlySet<string> =>
  new Set(ASCII_ALPHANUMERIC + ASCII_PUNCT + TYPEABLE_SYMBOLS + letters);

const DEFAULT_CHARSET = charsetWith(LATIN1_LETTERS);

const CHARSETS = new Map<string, ReadonlySet<string>>([
  ["en", charsetWith("")],
  ["fr", DEFAULT_CHARSET],
  ["pt", DEFAULT_CHARSET],
  ["it", DEFAULT_CHARSET],
  ["es", charsetWith("ÁÉÍÓÚÜÑáéíóúüñ¿¡")],
  ["de", charsetWith("ÄÖÜäöüß")],
]);

/** The characters that a language tag allows; "pt-BR" reads as "pt", an unknown tag as any. */
export function typeableCharset(language = ""): ReadonlySet<string> {
  const key = language.toLowerCase().split("-", 1)[0] ?? "";
  return CHARSETS.get(key) ?? DEFAULT_CHARSET;
}

export function isAllowed(char: string, charset: ReadonlySet<string>): boolean {
  if (PRINTABLE_ASCII.test(char)) return true;
  return !LATIN1_NON_LETTERS.has(char) && charset.has(char);
}
