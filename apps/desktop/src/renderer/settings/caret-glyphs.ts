/*
 * Maps each visible caret style to the classes that draw it, large for the preview and small for
 * the style buttons.
 */
import type { TypingPreferences } from "@quillfield/app-state";

/**
 * With "off" excluded, the compiler makes callers rule it out before a lookup.
 */
type CaretShape = Exclude<TypingPreferences["caretStyle"], "off">;

/** Drawn in the text's colour, as the caret itself is. */
export const CARET_GLYPH: Readonly<Record<CaretShape, string>> = {
  line: "top-1/2 h-6 w-0.5 -translate-y-1/2 bg-current",
  block: "top-1/2 h-9 w-[0.6em] -translate-y-1/2 bg-current leading-9",
  outline: "top-1/2 h-6 w-[0.6em] -translate-y-1/2 border-2 border-current",
  underline: "bottom-1 h-0.5 w-[0.6em] bg-current",
};

export const MINI_GLYPH: Readonly<Record<CaretShape, string>> = {
  line: "h-4 w-0.5 bg-current",
  block: "h-4 w-2.5 bg-current",
  outline: "h-4 w-2.5 border-2 border-current",
  underline: "mt-3.5 h-0.5 w-2.5 bg-current",
};
