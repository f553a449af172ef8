/** One key as drawn. */
export interface KeyCap {
  /** Unique within a layout. */
  id: string;
  label: string;
  /** Printed above the label, unless it is simply its capital. */
  shiftLabel?: string;
  units: number;
  /** The characters that count as presses of this key; none for a modifier key. */
  sources: readonly string[];
}

const CHAR_IDS = new Map([
  ["`", "backtick"],
  ["-", "minus"],
  ["=", "equal"],
  ["[", "bracketleft"],
  ["]", "bracketright"],
  ["\\", "backslash"],
  [";", "semicolon"],
  ["'", "quote"],
  [",", "comma"],
  [".", "period"],
  ["/", "slash"],
  ["&", "ampersand"],
  ['"', "doublequote"],
  ["(", "parenleft"],
  [")", "parenright"],
  ["_", "underscore"],
  ["^", "caret"],
  ["$", "dollar"],
  ["*", "asterisk"],
  ["<", "less"],
  [":", "colon"],
  ["!", "exclam"],
]);

/** The id of the key whose plain character this is. */
export function capId(char: string): string {
  const named = CHAR_IDS.get(char);
  if (named) return named;
  if (/^[a-z0-9]$/.test(char)) return char;
  return `k-${(char.codePointAt(0) ?? 0).toString(16).padStart(4, "0")}`;
}

export function makeCap(plain: string, shifted: string, units: number): KeyCap {
  const id = capId(plain);
  if (shifted === plain) return { id, label: plain, units, sources: [plain] };
  const sources = [plain, shifted];
  if (shifted === plain.toUpperCase()) return { id, label: shifted, units, sources };
  return { id, label: plain, shiftLabel: shifted, units, sources };
}

/** A modifier key: drawn, never measured. */
export const chrome = (id: string, label: string, units: number): KeyCap => ({
  id,
  label,
  units,
  sources: [],
});

export const enterCap = (units: number): KeyCap => ({
  id: "enter",
  label: "enter",
  units,
  sources: ["\n"],
});

export function isChromeCap(cap: KeyCap): boolean {
  return cap.sources.length === 0;
}
