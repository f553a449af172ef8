// @vitest-environment jsdom
import { PREFERENCE_DEFAULTS } from "@quillfield/validators/preferences";
import { beforeEach, describe, expect, test, vi } from "vitest";
import { hydrate, readCached, type TypingPreferenceKey } from "./preference-cache";
import { usePreferences } from "./use-preferences";

const preferencesSet = vi.fn(async () => true);

beforeEach(() => {
  localStorage.clear();
  preferencesSet.mockClear();
  window.api = { app: { preferencesSet } } as never;
  // With the storage empty this gives the defaults. It merges, so the store's `set` and
  // `applyServer` stay.
  usePreferences.setState(hydrate());
});

// The middle column is the raw stored text. Without its quotes, block isn't JSON and the parse
// throws; 1.5 parses but fails the schema. Both end at the default, while a retired value such as
// "word" passes and is then translated.
test.each<[TypingPreferenceKey, string | null, unknown]>([
  ["caretStyle", null, "line"],
  ["caretStyle", '"block"', "block"],
  ["caretStyle", "block", "line"],
  ["soundVolume", "1.5", 0.5],
  ["soundVolume", "null", 0.5],
  ["stopOnError", '"word"', "off"],
  ["confidenceMode", '"max"', "off"],
  ["quickRestart", '"tab"', "shift-mod-enter"],
])("%s kept as %s reads as %j", (key, stored, value) => {
  if (stored !== null) localStorage.setItem(`qf.pref.${key}`, stored);
  expect(readCached(key)).toBe(value);
  // Reading must not write: even a retired or invalid value stays as it was stored.
  expect(localStorage.getItem(`qf.pref.${key}`)).toBe(stored);
});

describe("set", () => {
  test("keeps a choice here and sends it to the account, once", () => {
    const { set } = usePreferences.getState();
    set("soundVolume", 0.2);
    // Equals the current value, so `set` returns before it writes or sends; hence the single call
    // below.
    set("soundVolume", 0.2);
    expect(usePreferences.getState().soundVolume).toBe(0.2);
    expect(localStorage.getItem("qf.pref.soundVolume")).toBe("0.2");
    expect(preferencesSet.mock.calls).toEqual([[{ soundVolume: 0.2 }]]);
  });

  test("holds while the account can't be reached", async () => {
    preferencesSet.mockRejectedValueOnce(new Error("offline"));
    usePreferences.getState().set("typingMode", "typewriter");
    // The choice is stored before the sending starts, and the rejection is swallowed without
    // undoing it.
    await Promise.resolve();
    expect(usePreferences.getState().typingMode).toBe("typewriter");
  });
});

test("the account's values enter in one change, in today's terms, and aren't sent back", () => {
  const changed = vi.fn();
  const unsubscribe = usePreferences.subscribe(changed);
  const { applyServer } = usePreferences.getState();
  applyServer({ caretStyle: "block", confidenceMode: "max", quickRestart: "esc" });
  // Both values are already held, so no change is collected and the subscribers aren't told. The
  // one notification comes from the first patch, whose keys enter together.
  applyServer({ caretStyle: "block", soundClick: PREFERENCE_DEFAULTS.soundClick });
  unsubscribe();
  expect(changed).toHaveBeenCalledTimes(1);
  expect(usePreferences.getState()).toMatchObject({
    caretStyle: "block",
    confidenceMode: "off",
    quickRestart: "shift-mod-enter",
  });
  expect(preferencesSet).not.toHaveBeenCalled();
});
