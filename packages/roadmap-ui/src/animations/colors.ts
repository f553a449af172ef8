import { signal } from "@quillfield/design-system/data-colors";

/** As on the badges: light lines on a dark plate, in a frame of one colour. */
export const FRAME = signal.emerald;
export const SHADE = signal.teal;
export const ACCENT = signal.amber;
export const DIM = signal.slate;
export const PLATE = "#111722";
export const INK = "#F4F7FB";
