import { MODE_STORAGE_KEY, THEME_STORAGE_KEY, type ThemeStorage } from "@quillfield/design-system";
import { sendPreferences } from "./use-preferences";

const KEY_TO_PREF: Partial<Record<string, "theme" | "mode">> = {
  [THEME_STORAGE_KEY]: "theme",
  [MODE_STORAGE_KEY]: "mode",
};

function keep(key: string, value: string): void {
  try {
    localStorage.setItem(key, value);
  } catch {
    // It then holds until the window closes.
  }
}

/** Keeps the theme and the colour mode on this machine and, when chosen here, in the account. */
export const rendererPreferenceStorage = {
  get(key) {
    try {
      return localStorage.getItem(key);
    } catch {
      return null;
    }
  },
  keep,
  set(key, value) {
    keep(key, value);
    const preference = KEY_TO_PREF[key];
    if (preference) sendPreferences({ [preference]: value });
  },
} satisfies ThemeStorage;
