import { ACCENT_EXTRAS, AZERTY_ALTGR, AZERTY_EXTRAS, type LayoutExtras } from "./layout-extras";
import {
  AZERTY,
  COLEMAK,
  DVORAK,
  type KeyboardLayout,
  type LayoutRowSpec,
  QWERTY,
} from "./layout-rows";
import type { FingerSkill, RowSkill } from "./skill-tags";

export interface KeyPosition {
  row: RowSkill;
  finger: FingerSkill;
  /** False only for what the key types without any modifier. */
  shifted: boolean;
}

type LayoutMap = ReadonlyMap<string, KeyPosition>;

/** Fails on a malformed table. An extra never replaces a character that has a key of its own. */
export function buildMap(rows: readonly LayoutRowSpec[], extras: LayoutExtras = {}): LayoutMap {
  const map = new Map<string, KeyPosition>();

  for (const { row, unshifted, shifted, fingers } of rows) {
    if (unshifted.length !== fingers.length || shifted.length !== fingers.length) {
      throw new Error(`layout row ${row} has mismatched column counts`);
    }
    const add = (character: string, finger: FingerSkill, isShifted: boolean) => {
      if (map.has(character)) throw new Error(`layout row ${row} redefines "${character}"`);
      map.set(character, { row, finger, shifted: isShifted });
    };
    fingers.forEach((finger, column) => {
      add(unshifted.charAt(column), finger, false);
      add(shifted.charAt(column), finger, true);
    });
  }

  for (const [character, base] of Object.entries(extras)) {
    const position = map.get(base);
    if (!position) {
      throw new Error(`layout extras: "${character}" points at unmapped base key "${base}"`);
    }
    if (!map.has(character)) map.set(character, { ...position, shifted: true });
  }
  return map;
}

export const LAYOUT_MAPS: Readonly<Record<KeyboardLayout, LayoutMap>> = {
  qwerty: buildMap(QWERTY, ACCENT_EXTRAS),
  azerty: buildMap(AZERTY, { ...ACCENT_EXTRAS, ...AZERTY_ALTGR, ...AZERTY_EXTRAS }),
  dvorak: buildMap(DVORAK, ACCENT_EXTRAS),
  colemak: buildMap(COLEMAK, ACCENT_EXTRAS),
};

const OWN_KEYS: Readonly<Record<KeyboardLayout, LayoutMap>> = {
  qwerty: buildMap(QWERTY),
  azerty: buildMap(AZERTY),
  dvorak: buildMap(DVORAK),
  colemak: buildMap(COLEMAK),
};

/**
 * The key that carries a character. None for one that borrows another's: how it is typed, and with
 * which fingers, depends on the typist's own keyboard.
 */
export const findOwnKey = (character: string, layout: KeyboardLayout): KeyPosition | undefined =>
  OWN_KEYS[layout].get(character);

/** Whitespace has no entry on any layout: callers treat it on their own. */
export function isTypeable(character: string, layout: KeyboardLayout): boolean {
  return LAYOUT_MAPS[layout].has(character);
}
