/*
 * Gives each setup mode one signal colour in three forms: a value for computing tints, a text
 * class and a border class. A mode's entries have to name the same colour in all three tables.
 */
import { signal, tint } from "@quillfield/design-system";
import type { SetupMode } from "./setup-modes";

export const MODE_HEX: Record<SetupMode, string> = {
  timed: signal.amber,
  word_count: signal.blue,
  quote: signal.purple,
  paragraph: signal.emerald,
  custom: signal.pink,
  code: signal.cyan,
};

/**
 * Class names are written out whole because Tailwind finds them by scanning the source, not by
 * running it.
 */
export const MODE_TEXT: Record<SetupMode, string> = {
  timed: "text-signal-amber",
  word_count: "text-signal-blue",
  quote: "text-signal-purple",
  paragraph: "text-signal-emerald",
  custom: "text-signal-pink",
  code: "text-signal-cyan",
};

export const MODE_BORDER: Record<SetupMode, string> = {
  timed: "border-signal-amber",
  word_count: "border-signal-blue",
  quote: "border-signal-purple",
  paragraph: "border-signal-emerald",
  custom: "border-signal-pink",
  code: "border-signal-cyan",
};

export const modeTint = (mode: SetupMode, percent = 14): string => tint(MODE_HEX[mode], percent);
