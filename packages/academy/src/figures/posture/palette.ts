import { signal } from "@quillfield/design-system/data-colors";

/** What each thing in the posture figure is painted with. */
export const PALETTE = {
  furniture: signal.slate,
  annotation: signal.amber,
  ink: signal.slateDark,
  body: signal.emerald,
  sight: signal.blue,
  arm: "#004C94",
  keycap: "#F7F9FB",
  none: "none",
} as const;

export type PaintRole = keyof typeof PALETTE;

/** The paint of a role; any other value is a paint already. */
export const colour = (paint: string): string =>
  Object.hasOwn(PALETTE, paint) ? PALETTE[paint as PaintRole] : paint;
