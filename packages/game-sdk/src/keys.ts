type KeyPress = Pick<KeyboardEvent, "key" | "repeat" | "ctrlKey" | "altKey" | "metaKey">;

/** The character that a key types, "Backspace" or "Enter"; null for all that means nothing to a game. */
export function readKey({ key, repeat, ctrlKey, altKey, metaKey }: KeyPress): string | null {
  // Some platforms report AltGr, with which many keyboards type their signs, as Ctrl and Alt.
  if (metaKey || (ctrlKey && !altKey)) return null;
  if (key === "Backspace") return key;
  return !repeat && (key.length === 1 || key === "Enter") ? key : null;
}

/** What a text calls the key that types this character. */
export function nameOfKey(character: string): string {
  if (character === " ") return "Space";
  // In quotation marks itself, it would be lost among them.
  return character === '"' ? character : `“${character}”`;
}
