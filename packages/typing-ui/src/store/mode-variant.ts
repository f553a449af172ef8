import type { SessionMode } from "@quillfield/engine";
import type { ModeConfig } from "../texts/mode-config";

/** How a run is filed: its mode with the setting that makes runs comparable. */
export function modeVariant(config: ModeConfig): string {
  switch (config.mode) {
    case "timed":
      return `timed:${config.durationSeconds}`;
    case "word_count":
      return `word_count:${config.wordCount}`;
    case "quote":
      return `quote:${config.quoteLength}`;
    case "code":
      return `code:${config.codeLanguage}`;
    default:
      return config.mode;
  }
}

/** A run whose host decides what comes after it: the views offer no restart and no next test. */
export function isControlledRun(mode: SessionMode, locked: boolean): boolean {
  return mode === "assessment" || mode === "drill" || (mode === "challenge" && locked);
}
