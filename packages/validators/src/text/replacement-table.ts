/** What a keyboard produces in place of typographic, special-space and invisible characters. */
const REPLACEMENT_TABLE: readonly (readonly [codePoint: number, replacement: string])[] = [
  [0x2010, "-"], // hyphen
  [0x2011, "-"], // non-breaking hyphen
  [0x2012, "-"], // figure dash
  [0x2013, "-"], // en dash
  [0x2014, "-"], // em dash
  [0x2015, "-"], // horizontal bar
  [0x2212, "-"], // minus sign
  [0x2018, "'"], // left single quotation mark
  [0x2019, "'"], // right single quotation mark, curly apostrophe
  [0x201a, "'"], // single low-9 quotation mark
  [0x201b, "'"], // single high-reversed-9 quotation mark
  [0x2032, "'"], // prime
  [0x201c, '"'], // left double quotation mark
  [0x201d, '"'], // right double quotation mark
  [0x201e, '"'], // double low-9 quotation mark
  [0x201f, '"'], // double high-reversed-9 quotation mark
  [0x2033, '"'], // double prime
  [0x00ab, '"'], // left guillemet
  [0x00bb, '"'], // right guillemet
  [0x2026, "..."], // horizontal ellipsis
  [0x2022, "-"], // bullet
  [0x00a0, " "], // no-break space
  [0x1680, " "], // ogham space mark
  [0x2000, " "], // en quad
  [0x2001, " "], // em quad
  [0x2002, " "], // en space
  [0x2003, " "], // em space
  [0x2004, " "], // three-per-em space
  [0x2005, " "], // four-per-em space
  [0x2006, " "], // six-per-em space
  [0x2007, " "], // figure space
  [0x2008, " "], // punctuation space
  [0x2009, " "], // thin space
  [0x200a, " "], // hair space
  [0x202f, " "], // narrow no-break space
  [0x205f, " "], // medium mathematical space
  [0x3000, " "], // ideographic space
  [0x200b, ""], // zero-width space
  [0x200c, ""], // zero-width non-joiner
  [0x200d, ""], // zero-width joiner
  [0x00ad, ""], // soft hyphen
  [0xfeff, ""], // byte order mark, zero-width no-break space
];

export const TYPOGRAPHIC_REPLACEMENTS: readonly (readonly [from: string, to: string])[] =
  REPLACEMENT_TABLE.map(([codePoint, to]) => [String.fromCodePoint(codePoint), to]);
