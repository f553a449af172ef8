import type { KeyboardLayout, SessionMode } from "@quillfield/engine";

/** The settings of a run that a screen hands to the typing sheet; the rest keeps its defaults. */
export interface TypingPreset {
  mode?: SessionMode;
  durationSeconds?: number;
  wordCount?: number;
  quoteLength?: "short" | "medium" | "long";
  customText?: string;
  codeLanguage?: "typescript" | "python" | "go";
  keyboardLayout?: KeyboardLayout;
  challengeId?: string;
}
