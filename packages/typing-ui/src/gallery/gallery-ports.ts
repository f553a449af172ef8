/*
 * Supplies what a typing store needs from its surroundings in a plain page. Sounds and texts are
 * the real ones, preferences live in a small store in memory, and fullscreen requests and finished
 * runs lead nowhere.
 */
import { PREFERENCE_DEFAULTS } from "@quillfield/validators/preferences";
import { createStore } from "zustand/vanilla";
import type { TypingPorts } from "../ports/typing-ports";
import type { TypingUiPrefs } from "../ports/typing-ui-prefs";
import { playClick, playError, prepareSound } from "../sound/key-sounds";
import { builtinTextProvider } from "../texts/text-provider";

/** Ports that keep the preferences for the page's life and file no run. */
export function createGalleryPorts(prefs: Partial<TypingUiPrefs> = {}): TypingPorts {
  // The given preferences come last and so win over the defaults. Each call makes its own store,
  // so two sets of ports share no changes.
  const preferences = createStore<TypingUiPrefs>(() => ({ ...PREFERENCE_DEFAULTS, ...prefs }));
  return {
    textProvider: builtinTextProvider,
    clock: performance,
    sound: {
      prepare: () => prepareSound(0.2),
      click: () => playClick("pop", 0.2),
      error: () => playError(0.2),
    },
    fullscreen: { enter: async () => {}, exit: async () => {} },
    preferences: {
      get: preferences.getState,
      subscribe: preferences.subscribe,
      // Merges the one key into the state and leaves the other preferences as they are.
      set: (key, value) => preferences.setState({ [key]: value }),
    },
    resultsSink: { complete: () => undefined },
  };
}
