// @vitest-environment jsdom
import { ThemeProvider } from "@quillfield/design-system";
import { PREFERENCE_DEFAULTS } from "@quillfield/validators/preferences";
import { act, cleanup, render } from "@testing-library/react";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { PreferenceSync } from "./preference-sync";
import { rendererPreferenceStorage } from "./renderer-preference-storage";
import { usePreferences } from "./use-preferences";
import { useSession } from "./use-session";

/**
 * Returns undefined unless a test queues an answer, and PreferenceSync calls `then` on the result,
 * so every sign-in needs one queued beforehand.
 */
const preferences = vi.fn();
const preferencesSet = vi.fn(async () => true);
let push: (patch: unknown) => void;

beforeEach(() => {
  localStorage.clear();
  vi.clearAllMocks();
  // jsdom has no matchMedia; this one reports no match and never fires a change.
  window.matchMedia = () =>
    ({ matches: false, addEventListener() {}, removeEventListener() {} }) as never;
  // Catches the listener that PreferenceSync registers when it mounts, so `push` can be called
  // only after `start`.
  const onPreferencesUpdated = (listener: typeof push) => {
    push = listener;
    return () => {};
  };
  window.api = { app: { preferences, preferencesSet, onPreferencesUpdated } } as never;
  // The session store outlives a test. Without a user, mounting asks for no preferences.
  useSession.getState().setUser(null);
});
afterEach(cleanup);

const start = () =>
  render(
    <ThemeProvider storage={rendererPreferenceStorage}>
      <PreferenceSync />
    </ThemeProvider>,
  );
const signIn = (id: string) =>
  act(async () => useSession.getState().setUser({ id, name: id, email: `${id}@example.com` }));

test("whoever signs in gets their own preferences, never those of the user before", async () => {
  start();
  expect(preferences).not.toHaveBeenCalled();

  // The first user's answer is held back until the second user's values are in. Signing out runs
  // the effect's cleanup, which drops request 1, so the late "off" must not replace "outline".
  let answerFirst = (_: unknown) => {};
  preferences.mockReturnValueOnce(
    new Promise((resolve) => {
      answerFirst = resolve;
    }),
  );
  preferences.mockResolvedValueOnce({ ...PREFERENCE_DEFAULTS, caretStyle: "outline" });
  await signIn("first");
  await act(async () => useSession.getState().setUser(null));
  await signIn("second");
  await act(async () => answerFirst({ ...PREFERENCE_DEFAULTS, theme: "sea", caretStyle: "off" }));

  expect(usePreferences.getState().caretStyle).toBe("outline");
  expect(preferencesSet).not.toHaveBeenCalled();
});

test("a pushed theme is taken and not sent back; a record with a bad value is ignored whole", async () => {
  start();
  await act(async () => push({ theme: "forest", mode: "dark" }));
  expect(document.documentElement.dataset.theme).toBe("forest");
  expect(localStorage.getItem("qf.ui.theme")).toBe("forest");
  // The storage's `set` would send the theme to the account, so silence here shows that a pushed
  // theme is only kept locally.
  expect(preferencesSet).not.toHaveBeenCalled();

  const { caretStyle } = usePreferences.getState();
  // The caret style is valid by itself, but one refused theme fails the whole parse, and the patch
  // is left before either value is applied.
  await act(async () => push({ theme: "neon", caretStyle: "underline" }));
  expect(usePreferences.getState().caretStyle).toBe(caretStyle);
});
