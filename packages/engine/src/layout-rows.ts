/*
 * Holds the keyboard layouts as tables of characters and fingers. A row lines up its columns by
 * position: the characters at one index of `unshifted` and `shifted` belong to the key whose
 * finger stands at that index of `fingers`. `buildMap` reads them with `charAt`, so a character
 * must be a single UTF-16 code unit, and it throws when the lengths differ or a character comes
 * twice in a layout. The maps are built as layout-maps.ts loads, so a slip in a table already
 * fails at import.
 */
import { z } from "zod";
import type { FingerSkill, RowSkill } from "./skill-tags";

/**
 * This tuple feeds both the schema and the type. A name added here doesn't compile until each
 * `Record<KeyboardLayout, …>` has an entry for it.
 */
export const KEYBOARD_LAYOUTS = ["qwerty", "azerty", "dvorak", "colemak"] as const;

export const KeyboardLayoutSchema = z.enum(KEYBOARD_LAYOUTS);

export type KeyboardLayout = (typeof KEYBOARD_LAYOUTS)[number];

export const LAYOUT_NAMES: Readonly<Record<KeyboardLayout, string>> = {
  qwerty: "QWERTY",
  azerty: "AZERTY",
  dvorak: "Dvorak",
  colemak: "Colemak",
};

/** One physical row of keys, left to right; the three columns are of equal length. */
export interface LayoutRowSpec {
  row: RowSkill;
  unshifted: string;
  shifted: string;
  fingers: readonly FingerSkill[];
}

const LP = "left_pinky";
const LR = "left_ring";
const LM = "left_middle";
const LI = "left_index";
const RI = "right_index";
const RM = "right_middle";
const RR = "right_ring";
const RP = "right_pinky";

/**
 * The left pinky takes the first two keys, so the digits start at index 1: in QWERTY, `1` falls to
 * the left pinky and `5`, at index 5, to the left index.
 */
export const F_NUMBER_13 = [LP, LP, LR, LM, LI, LI, RI, RI, RM, RR, RP, RP, RP] as const;
export const F_13 = [LP, LR, LM, LI, LI, RI, RI, RM, RR, RP, RP, RP, RP] as const;
export const F_12 = [LP, LR, LM, LI, LI, RI, RI, RM, RR, RP, RP, RP] as const;
export const F_11 = [LP, LR, LM, LI, LI, RI, RI, RM, RR, RP, RP] as const;
export const F_10 = [LP, LR, LM, LI, LI, RI, RI, RM, RR, RP] as const;
/**
 * One key more at the left than `F_10`, which moves the rest by a column: in AZERTY `<` and `w`
 * both fall to the left pinky, and `v`, at index 4, to the left index.
 */
export const F_ISO_BOTTOM = [LP, LP, LR, LM, LI, LI, RI, RI, RM, RR, RP] as const;

export const QWERTY: readonly LayoutRowSpec[] = [
  {
    row: "number_row",
    unshifted: "`1234567890-=",
    shifted: "~!@#$%^&*()_+",
    fingers: F_NUMBER_13,
  },
  { row: "top_row", unshifted: "qwertyuiop[]\\", shifted: "QWERTYUIOP{}|", fingers: F_13 },
  { row: "home_row", unshifted: "asdfghjkl;'", shifted: 'ASDFGHJKL:"', fingers: F_11 },
  { row: "bottom_row", unshifted: "zxcvbnm,./", shifted: "ZXCVBNM<>?", fingers: F_10 },
];

export const AZERTY: readonly LayoutRowSpec[] = [
  {
    row: "number_row",
    unshifted: "²&é\"'(-è_çà)=",
    shifted: "~1234567890°+",
    fingers: F_NUMBER_13,
  },
  { row: "top_row", unshifted: "azertyuiop^$", shifted: "AZERTYUIOP¨£", fingers: F_12 },
  { row: "home_row", unshifted: "qsdfghjklmù*", shifted: "QSDFGHJKLM%µ", fingers: F_12 },
  { row: "bottom_row", unshifted: "<wxcvbn,;:!", shifted: ">WXCVBN?./§", fingers: F_ISO_BOTTOM },
];

export const DVORAK: readonly LayoutRowSpec[] = [
  {
    row: "number_row",
    unshifted: "`1234567890[]",
    shifted: "~!@#$%^&*(){}",
    fingers: F_NUMBER_13,
  },
  { row: "top_row", unshifted: "',.pyfgcrl/=\\", shifted: '"<>PYFGCRL?+|', fingers: F_13 },
  { row: "home_row", unshifted: "aoeuidhtns-", shifted: "AOEUIDHTNS_", fingers: F_11 },
  { row: "bottom_row", unshifted: ";qjkxbmwvz", shifted: ":QJKXBMWVZ", fingers: F_10 },
];

export const COLEMAK: readonly LayoutRowSpec[] = [
  {
    row: "number_row",
    unshifted: "`1234567890-=",
    shifted: "~!@#$%^&*()_+",
    fingers: F_NUMBER_13,
  },
  { row: "top_row", unshifted: "qwfpgjluy;[]\\", shifted: "QWFPGJLUY:{}|", fingers: F_13 },
  { row: "home_row", unshifted: "arstdhneio'", shifted: 'ARSTDHNEIO"', fingers: F_11 },
  { row: "bottom_row", unshifted: "zxcvbkm,./", shifted: "ZXCVBKM<>?", fingers: F_10 },
];

export const LAYOUT_ROWS: Readonly<Record<KeyboardLayout, readonly LayoutRowSpec[]>> = {
  qwerty: QWERTY,
  azerty: AZERTY,
  dvorak: DVORAK,
  colemak: COLEMAK,
};
