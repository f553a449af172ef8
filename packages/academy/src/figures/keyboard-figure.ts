/*
 * Holds the keyboard drawing as plain data: where each key lies, what is printed on it and which
 * finger types it. Short tuples, grouped by row, pass through one helper that adds the shared
 * height and decides between a character key and a named key. The result is built once, when the
 * module loads, and is then read by the component that paints it and by the tests that compare it
 * with the typing layout.
 */
import type { FingerCode } from "./finger-colors";

/**
 * The cell of a key in viewBox units, with x and y at its top left. Rows start 59 apart, a height
 * of 54 and a gap of 5, so the last one ends at 246 + 54 = 300, ten short of the bottom edge.
 */
interface KeyPlace {
  x: number;
  y: number;
  w: number;
  h: number;
  rx: number;
  finger: FingerCode;
}

/** A key shows its character, under the shifted one if it has one, or its name in small type. */
export type FigureKey = KeyPlace & ({ label: string; shift?: string } | { wide: string });

type RowKey = [x: number, print: string, finger: FingerCode, shift?: string];
type NamedKey = [x: number, name: string, finger: FingerCode, width: number];

/**
 * The type of the fourth entry decides the kind of key. [10, "Tab", "LP", 84] becomes a named key
 * 84 wide, while [69, "1", "LP", "!"] stays 54 wide with "!" as its shifted character.
 */
const row = (y: number, keys: readonly (RowKey | NamedKey)[]): FigureKey[] =>
  keys.map(([x, print, finger, extra]) => {
    const place = { x, y, w: 54, h: 54, rx: 7, finger };
    if (typeof extra === "number") return { ...place, w: extra, wide: print };
    // Without a fourth entry nothing is spread, so a letter key has no shift property at all.
    return { ...place, label: print, ...(extra && { shift: extra }) };
  });

/** A whole QWERTY keyboard. Named keys give their width, the others their shifted character. */
export const figure: { viewBox: string; keys: readonly FigureKey[] } = {
  viewBox: "0 0 900 310",
  keys: [
    ...row(10, [
      [10, "`", "LP", "~"],
      [69, "1", "LP", "!"],
      [128, "2", "LR", "@"],
      [187, "3", "LM", "#"],
      [246, "4", "LI", "$"],
      [305, "5", "LI", "%"],
      [364, "6", "RI", "^"],
      [423, "7", "RI", "&"],
      [482, "8", "RM", "*"],
      [541, "9", "RR", "("],
      [600, "0", "RP", ")"],
      [659, "-", "RP", "_"],
      [718, "=", "RP", "+"],
      [777, "Backspace", "RP", 113],
    ]),
    ...row(69, [
      [10, "Tab", "LP", 84],
      [98, "Q", "LP"],
      [158, "W", "LR"],
      [216, "E", "LM"],
      [276, "R", "LI"],
      [334, "T", "LI"],
      [394, "Y", "RI"],
      [452, "U", "RI"],
      [512, "I", "RM"],
      [570, "O", "RR"],
      [630, "P", "RP"],
      [688, "[", "RP", "{"],
      [748, "]", "RP", "}"],
      [806, "\\", "RP", 84],
    ]),
    ...row(128, [
      [10, "Caps Lock", "LP", 98],
      [113, "A", "LP"],
      [172, "S", "LR"],
      [231, "D", "LM"],
      [290, "F", "LI"],
      [349, "G", "LI"],
      [408, "H", "RI"],
      [467, "J", "RI"],
      [526, "K", "RM"],
      [585, "L", "RR"],
      [644, ";", "RP", ":"],
      [703, "'", "RP", '"'],
      [762, "Enter", "RP", 128],
    ]),
    ...row(187, [
      [10, "Shift", "LP", 128],
      [143, "Z", "LP"],
      [202, "X", "LR"],
      [261, "C", "LM"],
      [320, "V", "LI"],
      [379, "B", "LI"],
      [438, "N", "RI"],
      [497, "M", "RI"],
      [556, ",", "RM", "<"],
      [615, ".", "RR", ">"],
      [674, "/", "RP", "?"],
      [733, "Shift", "RP", 157],
    ]),
    ...row(246, [
      [10, "Ctrl", "LP", 93],
      [108, "Alt", "TH", 93],
      [206, "Space", "TH", 490],
      [700, "Alt", "TH", 93],
      [798, "Ctrl", "RP", 92],
    ]),
  ],
};
