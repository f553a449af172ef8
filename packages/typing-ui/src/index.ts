export * from "./activity/activity-grid";
export { ActivityHeatmap } from "./activity/activity-heatmap";
export { MissingRunsNote } from "./activity/missing-runs-note";
export { PracticeHeatmap } from "./activity/practice-heatmap";
export * from "./chart/chart-geometry";
export * from "./chart/unit-label";
export * from "./guide/finger-legend";
export * from "./guide/fingers";
export * from "./guide/keyboard-panel";
export * from "./guide/live-keyboard";
export * from "./keyboard/cap-cells";
export * from "./keyboard/char-index";
export * from "./keyboard/heat-bucket";
export * from "./keyboard/key-cap";
export * from "./keyboard/key-grid";
export * from "./keyboard/key-rows";
export * from "./keyboard/keyboard-heatmap";
export {
  createDesktopTypingPorts,
  enterTypingFullscreen,
  pickPrefs,
  restoreWindowAfterTyping,
  useHandBackWindowWhenHidden,
} from "./ports/create-desktop-typing-ports";
export type { CompetitionRun, RunClaim, SavedRun } from "./ports/results-sink";
export { sessionSummary } from "./ports/session-summary";
export type * from "./ports/typing-ports";
export type { TypingUiPrefs } from "./ports/typing-ui-prefs";
export { ResultsView } from "./results/results-view";
export { AiReviewRegion, AiReviewSection } from "./review/ai-review-panel";
export {
  createDesktopSessionReviewPort,
  suggestRoadmapWhen,
} from "./review/create-desktop-session-review-port";
export { TypingLaunchCta } from "./screen/typing-launch-cta";
export { TypingLayer } from "./screen/typing-layer";
export { TypingScreen } from "./screen/typing-screen";
export { AwaitedKey } from "./session/caret";
export { CARET_SMOOTHNESS_MS } from "./session/caret-smoothness";
export { configSummary } from "./session/config-summary";
export { formatClock } from "./session/format-clock";
export { LiveStats } from "./session/live-stats";
export { SessionHeader } from "./session/session-header";
export { KEY_NOT_TAKEN } from "./session/session-hint";
export { SessionToolbar } from "./session/session-toolbar";
export { SessionView } from "./session/session-view";
export { TypingInput } from "./session/typing-input";
export { createDesktopCustomTextPort } from "./setup/create-desktop-custom-text-port";
export { ErrorView } from "./setup/error-view";
export { MODE_BORDER, MODE_HEX, MODE_TEXT, modeTint } from "./setup/mode-colors";
export { CODE_LABEL, MODE_META } from "./setup/mode-meta";
export { asSetupMode, isSetupMode, SETUP_MODES, type SetupMode } from "./setup/setup-modes";
export { SetupView } from "./setup/setup-view";
export { visibleTypingModes } from "./setup/visible-typing-modes";
export { playClick, playError } from "./sound/key-sounds";
export { createTypingStore } from "./store/create-typing-store";
export { isDrillOf } from "./store/is-drill-of";
export {
  isMacPlatform,
  isQuickRestartChord,
  isTypingKeystroke,
  quickRestartLabel,
} from "./store/keyboard-event";
export { isControlledRun, modeVariant } from "./store/mode-variant";
export {
  awaitedAfterRefusal,
  isWordStart,
  overflowAt,
  wordsCompleted,
} from "./store/text-position";
export type * from "./store/typing-state";
export { TypingStoreProvider, useTyping, useTypingStore } from "./store/typing-store-context";
export { useOpenedTyping } from "./store/use-opened-typing";
export { CODE_SNIPPETS } from "./texts/code-snippets";
export { COMMON_WORDS } from "./texts/common-words";
export {
  customTextReport,
  normalizeCustomText,
  unsupportedForLayout,
} from "./texts/custom-text";
export { generateWords, pickRandom, timedWordCount } from "./texts/generate-words";
export { DEFAULT_MODE_CONFIG, type ModeConfig } from "./texts/mode-config";
export { PARAGRAPHS } from "./texts/paragraphs";
export { QUOTES, type Quote } from "./texts/quotes";
export { builtinTextProvider, type TextProvider, type TypingText } from "./texts/text-provider";
