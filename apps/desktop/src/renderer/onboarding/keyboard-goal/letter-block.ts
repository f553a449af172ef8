import type { KeyboardLayout } from "@quillfield/engine";
import { type KeyCap, rowsFor } from "@quillfield/typing-ui";

const COLUMNS = 10;

export interface LetterSlot {
  /** From the top letter row to the bottom one. */
  row: number;
  column: number;
}

/** A key that types a character and shows it. */
export const isCharKey = ({ sources, label }: KeyCap): boolean =>
  sources.length > 0 && label.length === 1;

/** The places of a layout's three rows of ten letter keys, by key id. */
export function letterBlock(layout: KeyboardLayout): ReadonlyMap<string, LetterSlot> {
  const [top = [], home = [], bottom = []] = rowsFor(layout)
    .slice(1, 4)
    .map((row) => row.filter(isCharKey));
  // Some keyboards have one more key at the left end of the bottom row.
  const rows = [top.slice(0, COLUMNS), home.slice(0, COLUMNS), bottom.slice(-COLUMNS)];
  return new Map(
    rows.flatMap((keys, row) => keys.map(({ id }, column) => [id, { row, column }] as const)),
  );
}

const isHomeRow = ({ row }: LetterSlot): boolean => row === 1;

/** The eight keys on which the fingers rest. */
export const isAnchor = (slot: LetterSlot): boolean =>
  isHomeRow(slot) && slot.column !== 4 && slot.column !== 5;

/** The two keys that can be found by touch. */
export const isBump = (slot: LetterSlot): boolean =>
  isHomeRow(slot) && (slot.column === 3 || slot.column === 6);
