/*
 * Builds the one-line name of a run from two independent parts: what is typed, picked by the
 * config's mode, and the flow, picked by the typing mode.
 */
import type { TypingUiPrefs } from "../ports/typing-ui-prefs";
import type { ModeConfig } from "../texts/mode-config";

/** Names a run in its header, such as "Timed · 30s · Stop & correct". */
export function configSummary(config: ModeConfig, typingMode: TypingUiPrefs["typingMode"]): string {
  const flow = typingMode === "typewriter" ? "Typewriter" : "Stop & correct";
  return `${modePart(config)} · ${flow}`;
}

function modePart(config: ModeConfig): string {
  switch (config.mode) {
    case "timed":
      return `Timed · ${config.durationSeconds}s`;
    case "word_count":
      return `Words · ${config.wordCount}`;
    case "quote":
      return `Quote · ${config.quoteLength}`;
    case "code":
      return `Code · ${config.codeLanguage}`;
    default:
      // A mode with no figure of its own shows its name with a capital: "drill" becomes "Drill".
      return config.mode.charAt(0).toUpperCase() + config.mode.slice(1);
  }
}
