/*
 * Lists the preference keys a typing surface uses and derives their type from that list.
 */
import type { PreferencesResult } from "@quillfield/validators/preferences";

/**
 * `as const` keeps the literal names for `Pick`, and `satisfies` rejects a key that the
 * preferences don't have.
 */
export const TYPING_UI_PREF_KEYS = [
  "caretStyle",
  "caretSmoothness",
  "typingMode",
  "stopOnError",
  "confidenceMode",
  "quickRestart",
  "hideExtraLetters",
  "indicateTypos",
  "typingAutoFullscreen",
  "typingFontScale",
  "typingLineHeight",
  "typingLetterSpacing",
  "keyboardLayout",
  "showOnScreenKeyboard",
] as const satisfies readonly (keyof PreferencesResult)[];

/** The preferences that a typing surface reads. */
export type TypingUiPrefs = Pick<PreferencesResult, (typeof TYPING_UI_PREF_KEYS)[number]>;
