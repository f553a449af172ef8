import { KEYBOARD_LAYOUTS, type KeyboardLayout } from "@quillfield/engine";

/** The letter keys, row by row: no other keys are drawn in a replay. */
export const LETTER_ROWS: Readonly<Record<KeyboardLayout, readonly string[]>> = {
  qwerty: ["qwertyuiop", "asdfghjkl", "zxcvbnm"],
  azerty: ["azertyuiop", "qsdfghjklm", "wxcvbn"],
  dvorak: ["pyfgcrl", "aoeuidhtns", "qjkxbmwvz"],
  colemak: ["qwfpgjluy", "arstdhneio", "zxcvbkm"],
};

const KEY_SETS = new Map(
  KEYBOARD_LAYOUTS.map((layout) => [layout, new Set(LETTER_ROWS[layout].join(""))]),
);

export function charToKey(pressed: string, layout: KeyboardLayout): string | null {
  const key = pressed.toLowerCase();
  return KEY_SETS.get(layout)?.has(key) ? key : null;
}
