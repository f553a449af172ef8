// @vitest-environment jsdom
import { beforeEach, expect, test, vi } from "vitest";
import { SIDEBAR_STORAGE_KEY, useUi } from "./use-ui";

beforeEach(() => {
  localStorage.clear();
  // The `true` replaces the whole state instead of merging, so nothing a test added survives. The
  // initial state brings the actions back with it.
  useUi.setState(useUi.getInitialState(), true);
});

test("the settings open again on the section last shown", () => {
  const { openSettings, setSettingsSection, closeSettings } = useUi.getState();
  openSettings();
  expect(useUi.getState().settingsSection).toBe("accounts");
  setSettingsSection("sound");
  closeSettings();
  // Opened without naming a section, so "sound" can only come from what was kept while closed.
  openSettings();
  expect(useUi.getState()).toMatchObject({ settingsOpen: true, settingsSection: "sound" });
});

test("leaving a replay forgets it and what it was compared with", () => {
  const { openReplay, setCompareSession, setActiveScreen } = useUi.getState();
  openReplay("one");
  setCompareSession("two");
  // Opening another replay must also end the comparison, or "three" would be shown against the
  // partner chosen for "one".
  openReplay("three");
  expect(useUi.getState()).toMatchObject({
    activeScreen: "replay-viewer",
    replayViewerSessionId: "three",
    replayCompareSessionId: null,
  });
  // Set again, because the comparison is already null here and leaving the screen would otherwise
  // prove nothing about it.
  setCompareSession("two");
  setActiveScreen("replays");
  expect(useUi.getState()).toMatchObject({
    replayViewerSessionId: null,
    replayCompareSessionId: null,
  });
});

test("a closed typing sheet keeps nothing of its last run", () => {
  const { openTyping, closeTyping } = useUi.getState();
  openTyping({ mode: "quote" }, { autoStart: true, locked: true });
  expect(useUi.getState()).toMatchObject({ typingAutoStart: true, typingLocked: true });
  closeTyping();
  // Reopened without arguments: a preset or option left over from the locked quote run would show
  // up now.
  openTyping();
  expect(useUi.getState()).toMatchObject({
    typingOpen: true,
    typingPreset: null,
    typingAutoStart: false,
    typingLocked: false,
  });
});

// Only the exact text "true" counts as collapsed; other spellings and a missing entry mean
// expanded.
test.each([
  ["true", true],
  ["TRUE", false],
  [null, false],
])("a rail stored as %s starts collapsed: %s", async (stored, collapsed) => {
  if (stored !== null) localStorage.setItem(SIDEBAR_STORAGE_KEY, stored);
  // The stored value is read when the module loads, so it has to be in place before a fresh
  // import. The store imported at the top was created earlier.
  vi.resetModules();
  const { useUi } = await import("./use-ui");
  expect(useUi.getState().sidebarCollapsed).toBe(collapsed);
  useUi.getState().toggleSidebar();
  expect(localStorage.getItem(SIDEBAR_STORAGE_KEY)).toBe(String(!collapsed));
});
