import type { KeyboardLayout, SessionMode } from "@quillfield/engine";
import type { CodeLanguage } from "./code-snippets";
import type { QuoteLength } from "./quotes";

/** The settings of one run. Each mode reads its own fields; the others wait for their mode. */
export interface ModeConfig {
  mode: SessionMode;
  durationSeconds: number;
  wordCount: number;
  quoteLength: QuoteLength;
  /** The user's own text, or the one that a host hands over. */
  customText: string;
  codeLanguage: CodeLanguage;
  keyboardLayout: KeyboardLayout;
  /** The competition that a "challenge" run is entered in. */
  challengeId?: string | undefined;
}

export const DEFAULT_MODE_CONFIG: Readonly<ModeConfig> = {
  mode: "timed",
  durationSeconds: 30,
  wordCount: 25,
  quoteLength: "short",
  customText: "",
  codeLanguage: "typescript",
  keyboardLayout: "qwerty",
};
