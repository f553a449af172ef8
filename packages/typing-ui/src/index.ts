export * from "./chart/chart-geometry";
export * from "./chart/unit-label";
export * from "./keyboard/cap-cells";
export * from "./keyboard/char-index";
export * from "./keyboard/heat-bucket";
export * from "./keyboard/key-cap";
export * from "./keyboard/key-rows";
export type * from "./ports/typing-ports";
export { TYPING_UI_PREF_KEYS, type TypingUiPrefs } from "./ports/typing-ui-prefs";
export { playClick, playError } from "./sound/key-sounds";
export { createTypingStore } from "./store/create-typing-store";
export {
  isMacPlatform,
  isQuickRestartChord,
  isTypingKeystroke,
  type KeyPress,
  quickRestartLabel,
} from "./store/keyboard-event";
export { isControlledRun, modeVariant } from "./store/mode-variant";
export { createWordCounter, isWordStart, overflowAt, wordsCompleted } from "./store/text-position";
export type * from "./store/typing-state";
export { TypingStoreProvider, useTyping, useTypingStore } from "./store/typing-store-context";
export { CODE_SNIPPETS, type CodeLanguage } from "./texts/code-snippets";
export { COMMON_WORDS } from "./texts/common-words";
export {
  type CustomTextReport,
  customTextReport,
  normalizeCustomText,
  unsupportedForLayout,
} from "./texts/custom-text";
export { generateWords, pickRandom, timedWordCount } from "./texts/generate-words";
export { DEFAULT_MODE_CONFIG, type ModeConfig } from "./texts/mode-config";
export { PARAGRAPHS } from "./texts/paragraphs";
export { QUOTES, type Quote, type QuoteLength } from "./texts/quotes";
export { builtinTextProvider, type TextProvider, type TypingText } from "./texts/text-provider";
