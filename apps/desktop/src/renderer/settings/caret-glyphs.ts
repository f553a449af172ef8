import type { TypingPreferences } from "@quillfield/app-state";

type CaretShape = Exclude<TypingPreferences["caretStyle"], "off">;

export const CARET_GLYPH: Readonly<Record<CaretShape, string>> = {
  line: "top-1/2 h-6 w-0.5 -translate-y-1/2 bg-primary",
  block: "top-1/2 h-6 w-[0.6em] -translate-y-1/2 bg-primary/60",
  outline: "top-1/2 h-6 w-[0.6em] -translate-y-1/2 border-2 border-primary",
  underline: "bottom-1 h-0.5 w-[0.6em] bg-primary",
};

export const MINI_GLYPH: Readonly<Record<CaretShape, string>> = {
  line: "h-4 w-0.5 bg-primary",
  block: "h-4 w-2.5 bg-primary/60",
  outline: "h-4 w-2.5 border-2 border-primary",
  underline: "mt-3.5 h-0.5 w-2.5 bg-primary",
};
