import { create } from "zustand";
import { getApi } from "./bridge";
import {
  hydrate,
  normalizeLegacy,
  TYPING_PREFERENCE_KEYS,
  type TypingPreferenceKey,
  type TypingPreferences,
  writeCache,
} from "./preference-cache";

interface PreferencesState extends TypingPreferences {
  /** The user's choice: it holds at once, and is sent to the account without waiting. */
  set<Key extends TypingPreferenceKey>(key: Key, value: TypingPreferences[Key]): void;
  /** Takes checked values of the account; nothing is sent back. */
  applyServer(patch: Partial<TypingPreferences>): void;
}

export const usePreferences = create<PreferencesState>()((setState, get) => ({
  ...hydrate(),

  set(key, value) {
    if (get()[key] === value) return;
    setState({ [key]: value });
    writeCache(key, value);
    sendPreferences({ [key]: value });
  },

  applyServer(patch) {
    const current = get();
    const changes: Partial<TypingPreferences> = {};
    const take = <Key extends TypingPreferenceKey>(key: Key) => {
      const received = patch[key];
      if (received === undefined) return;
      const value = normalizeLegacy(key, received as TypingPreferences[Key]);
      if (current[key] === value) return;
      changes[key] = value;
      writeCache(key, value);
    };
    TYPING_PREFERENCE_KEYS.forEach(take);
    if (Object.keys(changes).length > 0) setState(changes);
  },
}));

/** The main process keeps what it can't send at once. */
export function sendPreferences(
  patch: Parameters<ReturnType<typeof getApi>["app"]["preferencesSet"]>[0],
): void {
  getApi()
    .app.preferencesSet(patch)
    .catch(() => {});
}
