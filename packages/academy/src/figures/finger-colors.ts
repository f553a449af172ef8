import { signal } from "@quillfield/design-system/data-colors";

/** One colour for each finger; the thumbs share theirs, as they share the space bar. */
export const FINGER_COLOR = {
  LP: signal.blueDark,
  LR: signal.blue,
  LM: signal.cyan,
  LI: signal.teal,
  TH: signal.slate,
  RI: signal.amber,
  RM: signal.orange,
  RR: signal.pink,
  RP: signal.purple,
} as const;

export type FingerCode = keyof typeof FINGER_COLOR;

export const PLATE = {
  paper: "#FFFFFF",
  line: "#E4E9EF",
  ink: signal.slateDark,
  inkSoft: signal.slate,
} as const;
