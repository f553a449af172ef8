import type { KeystrokeLog } from "@quillfield/engine";

/**
 * The text as far as it was typed. Some runs come back from the service without their text, but
 * the log names every character that was asked for.
 */
export function textFromLog(log: KeystrokeLog): string {
  const characters: string[] = [];
  for (const record of log) {
    if (record.kind !== "keystroke" || record.category === "backspace") continue;
    // Surplus letters name no character: they are typed where a space or a line break stands.
    if (record.expected) characters[record.index] = record.expected;
    else characters[record.index] ??= " ";
  }
  return Array.from(characters, (character) => character ?? " ").join("");
}
