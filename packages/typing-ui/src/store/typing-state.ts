import type {
  InputSnapshot,
  KeyboardLayout,
  LiveMetrics,
  SessionAnalysis,
  SessionRecord,
} from "@quillfield/engine";
import type { StoreApi } from "zustand/vanilla";
import type { CustomTextPort, SessionReviewPort } from "../ports/typing-ports";
import type { TypingUiPrefs } from "../ports/typing-ui-prefs";
import type { ModeConfig } from "../texts/mode-config";

export type TypingPhase = "setup" | "loading" | "armed" | "running" | "complete" | "error";

export interface CharacterBreakdown {
  correct: number;
  incorrect: number;
  extra: number;
  uncorrected: number;
}

export interface LastPress {
  key: string;
  correct: boolean;
  /** Grows with every press, so that the same key twice makes two presses. */
  seq: number;
}

/** What belongs to one run and is cleared before the next. */
export interface RunFields {
  text: string | null;
  textLabel: string | null;
  /** New after every input, though `statuses` in it changes in place while the run goes on. */
  snapshot: InputSnapshot | null;
  /** The wrong character last typed at each index. Changes in place, always with `snapshot`. */
  wrongChars: ReadonlyMap<number, string>;
  live: LiveMetrics;
  result: SessionRecord | null;
  sessionId: string | null;
  breakdown: CharacterBreakdown | null;
  analysis: SessionAnalysis | null;
  errorMessage: string | null;
  lastPress: LastPress | null;
  /** The caret that waits on, where the preferences took the last character back. */
  refusedAt: number | null;
}

export interface LaunchOptions {
  /** The host owns the run: the views hide what would start another one. */
  locked?: boolean;
  /** Filed in place of the mode's own variant. */
  variant?: string;
}

export interface TypingActions {
  configure(patch: Partial<ModeConfig>): void;
  toggleKeyboard(): void;
  setKeyboardView(layout: KeyboardLayout): void;
  start(): Promise<void>;
  launch(preset: Partial<ModeConfig>, options?: LaunchOptions): Promise<void>;
  restart(): Promise<void>;
  /** Stops the clock of a run that can't be typed for now. The next key goes on with it. */
  pause(): void;
  /** Files what was typed so far, for a host whose deadline cuts a run off. */
  endNow(): void;
  repeat(): Promise<void>;
  backToSetup(): void;
  /** `key` is "Backspace", "Enter", "Tab", "Escape" or the character that the key produced. */
  handleKey(key: string): void;
  handleComposition(text: string): void;
  setFocused(focused: boolean): void;
  destroy(): void;
}

export interface TypingState extends RunFields, TypingActions {
  phase: TypingPhase;
  config: ModeConfig;
  prefs: TypingUiPrefs;
  sessionReview: SessionReviewPort | null;
  customTexts: CustomTextPort | null;
  focused: boolean;
  locked: boolean;
  keyboardVisible: boolean;
  /** The layout that the on-screen keyboard draws. */
  keyboardView: KeyboardLayout;
}

export type TypingStore = StoreApi<TypingState>;
