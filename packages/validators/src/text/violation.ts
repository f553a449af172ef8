import { z } from "zod";

/** One character that a typing text may not hold, at its first place in the text. */
export const TypingTextViolationSchema = z.object({
  char: z.string(),
  codePoint: z.string(),
  /** Counted in code points, so that an emoji takes one place. */
  offset: z.int(),
  kind: z.enum(["emoji", "control", "unsupported"]),
});
export type TypingTextViolation = z.infer<typeof TypingTextViolationSchema>;

const codePointOf = (char: string): number => char.codePointAt(0) ?? 0;

export function codePointLabel(char: string): string {
  return `U+${codePointOf(char).toString(16).toUpperCase().padStart(4, "0")}`;
}

export function classifyViolation(char: string): TypingTextViolation["kind"] {
  const code = codePointOf(char);
  const isSymbolOrVariation =
    (code >= 0x2600 && code <= 0x27bf) || (code >= 0xfe00 && code <= 0xfe0f);
  if (code > 0xffff || isSymbolOrVariation) return "emoji";
  return code < 0x20 || code === 0x7f ? "control" : "unsupported";
}

export function describeTypingTextViolation(violation: TypingTextViolation): string {
  const { char, codePoint, offset, kind } = violation;
  switch (kind) {
    case "emoji":
      return `emoji ${codePoint} at position ${offset} — remove it`;
    case "control":
      return `control character ${codePoint} at position ${offset} — remove it`;
    case "unsupported":
      return `${codePoint} "${char}" at position ${offset} is not on any supported keyboard`;
  }
}
