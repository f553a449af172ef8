/*
 * Builds a real typing store for tests on in-memory ports. The store plays cues and files sessions
 * into plain arrays, and the test reads these back from the returned object. Preferences sit in
 * one closure variable, which `get` reads and `setPrefs` replaces.
 */
import { PREFERENCE_DEFAULTS } from "@quillfield/validators/preferences";
import { vi } from "vitest";
import type { CompletedSession, TypingPorts } from "../ports/typing-ports";
import { TYPING_UI_PREF_KEYS, type TypingUiPrefs } from "../ports/typing-ui-prefs";
import { createTypingStore } from "../store/create-typing-store";
import type { TypingText } from "../texts/text-provider";

/**
 * `Object.fromEntries` loses the link between key and value type, hence the cast.
 */
const DEFAULT_PREFS = Object.fromEntries(
  TYPING_UI_PREF_KEYS.map((key) => [key, PREFERENCE_DEFAULTS[key]]),
) as unknown as TypingUiPrefs;

/** A typing store on ports that record what reached them. */
export function createHost(options: { prefs?: Partial<TypingUiPrefs>; text?: string } = {}) {
  let prefs: TypingUiPrefs = { ...DEFAULT_PREFS, ...options.prefs };
  const listeners = new Set<(prefs: TypingUiPrefs) => void>();
  const filed: CompletedSession[] = [];
  const cues: string[] = [];
  // Swaps in a new object before it calls the listeners, so a listener that asks `get` already
  // sees the change.
  const setPrefs = (patch: Partial<TypingUiPrefs>) => {
    prefs = { ...prefs, ...patch };
    for (const listener of listeners) listener(prefs);
  };
  const ports = {
    textProvider: {
      getText: vi.fn(
        async (): Promise<TypingText> => ({ text: options.text ?? "ab cd", label: "test" }),
      ),
    },
    clock: { now: vi.fn(() => Date.now()) },
    sound: { click: () => cues.push("click"), error: () => cues.push("error") },
    fullscreen: { enter: vi.fn(async () => {}), exit: vi.fn(async () => {}) },
    preferences: {
      get: () => prefs,
      subscribe: (listener: (prefs: TypingUiPrefs) => void) => {
        listeners.add(listener);
        // Returned as the unsubscribe function; a test can check `listeners` to see that the store
        // let go.
        return () => listeners.delete(listener);
      },
      set: <K extends keyof TypingUiPrefs>(key: K, value: TypingUiPrefs[K]) =>
        setPrefs({ [key]: value }),
    },
    resultsSink: {
      complete: (session: CompletedSession) => {
        // Pushed before the id is built, so the first session answers `run-1`.
        filed.push(session);
        return { sessionId: `run-${filed.length}` };
      },
    },
    customTexts: {
      list: async () => [],
      remember: vi.fn(async () => {}),
      remove: async () => true,
    },
  } satisfies TypingPorts;
  const store = createTypingStore(ports);
  return { ports, store, filed, cues, setPrefs, listeners };
}
