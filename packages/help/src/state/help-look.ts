import { signal, tint } from "@quillfield/design-system";

/** The ground and the mark of the band on top of both help screens. */
export const HELP_LOOK = {
  tint: tint(signal.slate),
  mark: "spiral",
  markColor: signal.slate,
} as const;
