import { KEYBOARD_LAYOUTS } from "@quillfield/engine";
import { z } from "zod";

export const PREFERENCE_THEME_IDS = [
  "goldsmith",
  "graphite",
  "eclipse",
  "sea",
  "forest",
  "retro",
] as const;

const Volume = z.number().min(0).max(1);

/** One schema a key. Values marked "retired" still pass, since older builds stored them. */
export const preferenceSchemas = {
  theme: z.enum(PREFERENCE_THEME_IDS),
  mode: z.enum(["light", "dark", "system"]),
  lastActiveOrganizationId: z.string().min(1).nullable(),
  platformViewActive: z.boolean(),
  caretStyle: z.enum(["off", "line", "block", "outline", "underline"]),
  caretSmoothness: z.enum(["off", "slow", "medium", "fast"]),
  soundVolume: Volume,
  soundClick: z.enum(["off", "soft", "mechanical", "pop", "beep"]),
  soundError: z.boolean(),
  gameSoundEnabled: z.boolean(),
  gameVolume: Volume,
  gameMusicEnabled: z.boolean(),
  gameMusicVolume: Volume,
  typingMode: z.enum(["stop", "typewriter"]),
  /** Retired: "word", read as "off". */
  stopOnError: z.enum(["off", "word", "letter", "wait"]),
  /** Retired: "max", read as "off". */
  confidenceMode: z.enum(["off", "on", "max"]),
  /** Retired: "esc", "tab" and "enter", read as "shift-mod-enter". */
  quickRestart: z.enum(["off", "shift-mod-enter", "esc", "tab", "enter"]),
  hideExtraLetters: z.boolean(),
  indicateTypos: z.enum(["off", "replace", "on"]),
  typingAutoFullscreen: z.boolean(),
  typingFontScale: z.number().min(0.8).max(1.4),
  typingLineHeight: z.number().min(1.3).max(2.2),
  typingLetterSpacing: z.number().min(0).max(0.15),
  replaySyncEnabled: z.boolean(),
  keyboardLayout: z.enum(KEYBOARD_LAYOUTS),
  dashboardShowPractice: z.boolean(),
  showOnScreenKeyboard: z.boolean(),
};

export const PreferencesResult = z.object(preferenceSchemas);
export type PreferencesResult = z.infer<typeof PreferencesResult>;
export type PreferenceKey = keyof PreferencesResult;

/** What the account hub pushes and what a page accepts: the keys present, others dropped. */
export const PartialPreferences = PreferencesResult.partial();
export type PartialPreferences = z.infer<typeof PartialPreferences>;

/** A change to write. Strict: a patch with any field of another name fails whole. */
export const PreferencesPatch = z.strictObject(preferenceSchemas).partial();
export type PreferencesPatch = z.infer<typeof PreferencesPatch>;
