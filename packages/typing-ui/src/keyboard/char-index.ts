import {
  type FingerSkill,
  KEYBOARD_LAYOUTS,
  type KeyboardLayout,
  LAYOUT_MAPS,
  LAYOUT_ROWS,
} from "@quillfield/engine";
import { capId } from "./key-cap";

type KeyFinger = FingerSkill | "right_thumb";

/** How a character is typed: the key, whether Shift is held, and the finger. */
export interface CharIndexEntry {
  capId: string;
  shifted: boolean;
  finger: KeyFinger;
}

export type CharIndex = ReadonlyMap<string, CharIndexEntry>;

function buildCharIndex(layout: KeyboardLayout): CharIndex {
  const index = new Map<string, CharIndexEntry>();
  for (const { unshifted, shifted, fingers } of LAYOUT_ROWS[layout]) {
    fingers.forEach((finger, column) => {
      const plain = unshifted.charAt(column);
      const id = capId(plain);
      index.set(shifted.charAt(column), { capId: id, shifted: true, finger });
      index.set(plain, { capId: id, shifted: false, finger });
    });
  }
  index.set(" ", { capId: "space", shifted: false, finger: "right_thumb" });
  index.set("\n", { capId: "enter", shifted: false, finger: "right_pinky" });
  return index;
}

const CHAR_INDEX_BY_LAYOUT = new Map(
  KEYBOARD_LAYOUTS.map((layout) => [layout, buildCharIndex(layout)]),
);

/** Only characters printed on a key: accented and AltGr characters have no entry. */
export function charIndexFor(layout: KeyboardLayout): CharIndex {
  return CHAR_INDEX_BY_LAYOUT.get(layout) ?? new Map();
}

/** Accented and AltGr characters count for the finger of the key they are typed from. */
export function fingerForChar(char: string, layout: KeyboardLayout): KeyFinger | null {
  return charIndexFor(layout).get(char)?.finger ?? LAYOUT_MAPS[layout].get(char)?.finger ?? null;
}
