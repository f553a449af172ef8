import {
  PREFERENCE_DEFAULTS,
  type PreferenceKey,
  type PreferencesResult,
  preferenceSchemas,
} from "@quillfield/validators/preferences";

/** The theme keeps the first two; the others are the web pages' own. */
const KEPT_ELSEWHERE = [
  "theme",
  "mode",
  "lastActiveOrganizationId",
  "platformViewActive",
  "dashboardShowPractice",
] as const satisfies readonly PreferenceKey[];

export type TypingPreferenceKey = Exclude<PreferenceKey, (typeof KEPT_ELSEWHERE)[number]>;
export const TYPING_PREFERENCE_KEYS = Object.keys(PREFERENCE_DEFAULTS).filter(
  (key) => !KEPT_ELSEWHERE.some((one) => one === key),
) as TypingPreferenceKey[];

export type TypingPreferences = Pick<PreferencesResult, TypingPreferenceKey>;

const STORAGE_PREFIX = "qf.pref.";

/** Retired values that older builds stored, and what they read as. Never written. */
const LEGACY_VALUES: Partial<Record<string, Readonly<Record<string, string>>>> = {
  stopOnError: { word: "off" },
  confidenceMode: { max: "off" },
  quickRestart: {
    esc: "shift-mod-enter",
    tab: "shift-mod-enter",
    enter: "shift-mod-enter",
  },
};

export function normalizeLegacy<Key extends TypingPreferenceKey>(
  key: Key,
  value: TypingPreferences[Key],
): TypingPreferences[Key] {
  const current = typeof value === "string" ? LEGACY_VALUES[key]?.[value] : undefined;
  return (current as TypingPreferences[Key] | undefined) ?? value;
}

/** The value kept on this machine, or the default where there is no valid one. */
export function readCached<Key extends TypingPreferenceKey>(key: Key): TypingPreferences[Key] {
  try {
    const stored = localStorage.getItem(STORAGE_PREFIX + key);
    if (stored !== null) {
      const value = preferenceSchemas[key].parse(JSON.parse(stored));
      return normalizeLegacy(key, value as TypingPreferences[Key]);
    }
  } catch {
    // Unreadable or no longer valid: the default holds until the key is written again.
  }
  return PREFERENCE_DEFAULTS[key];
}

export function writeCache<Key extends TypingPreferenceKey>(
  key: Key,
  value: TypingPreferences[Key],
): void {
  try {
    localStorage.setItem(STORAGE_PREFIX + key, JSON.stringify(value));
  } catch {
    // It then holds until the window closes.
  }
}

export const hydrate = (): TypingPreferences =>
  Object.fromEntries(
    TYPING_PREFERENCE_KEYS.map((key) => [key, readCached(key)]),
  ) as TypingPreferences;
