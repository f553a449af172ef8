// @vitest-environment jsdom
import { usePreferences, useSession, useUi } from "@quillfield/app-state";
import { playClick, playError } from "@quillfield/typing-ui";
import { PREFERENCE_DEFAULTS } from "@quillfield/validators/preferences";
import { cleanup, render, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { afterEach, beforeEach, describe, expect, test, vi } from "vitest";
import { useAnalyticsConsent } from "../analytics/use-analytics-consent";
import { initials } from "./initials";
import { SettingsDeveloper } from "./settings-developer";
import { SettingsGameSound } from "./settings-game-sound";
import { SETTINGS_GROUPS, visibleSettingsGroups } from "./settings-groups";
import { SettingsModal } from "./settings-modal";
import { SettingsNotifications } from "./settings-notifications";
import { SettingsPreferences } from "./settings-preferences";
import { SettingsSound } from "./settings-sound";
import { SettingsTyping } from "./settings-typing";

// Keeps the real exports, which the typing settings need for the shortcut label, and replaces only
// the two functions that play sound, so their calls can be counted.
vi.mock(import("@quillfield/typing-ui"), async (original) => ({
  ...(await original()),
  playClick: vi.fn(),
  playError: vi.fn(),
}));

/**
 * Stands for the call that sends changed preferences out of the renderer. It resolves to true, and
 * its recorded arguments show what was sent and in which order.
 */
const preferencesSet = vi.fn(async () => true);
const analytics = { consent: vi.fn(), setConsent: vi.fn() };
const onboarding = { notifications: vi.fn(), testNotification: vi.fn(), restart: vi.fn() };

beforeEach(() => {
  // Forgets recorded calls but keeps implementations, so `preferencesSet` still resolves to true.
  vi.clearAllMocks();
  // Only the parts of the bridge that these tests reach are filled in; `as never` lets the partial
  // object pass for the full type. `onArrived` returns a function because a subscription hands
  // back its own unsubscribe.
  window.api = {
    app: { preferencesSet, lastKnownProfiles: async () => null },
    analytics,
    onboarding,
    stats: { daily: async () => null },
    session: { onArrived: () => () => {} },
  } as never;
  // The stores are module state and outlive a test, so preferences go back to their defaults here.
  // Tests that depend on the UI or consent store set those themselves.
  usePreferences.setState(PREFERENCE_DEFAULTS);
});
// Unmounts what a test rendered; otherwise the next query by role could find two matches.
afterEach(cleanup);

const switchOf = (name: string) => screen.getByRole("switch", { name });

/**
 * Works a select by its row label. The options are looked up with `findByRole`, which waits, as
 * they may appear only some time after the click.
 */
async function choose(row: string, option: string) {
  await userEvent.click(screen.getByRole("combobox", { name: row }));
  await userEvent.click(await screen.findByRole("option", { name: option }));
}

describe("the dialog", () => {
  test("opens again on the section last shown, and closes on Escape", async () => {
    // Called with an id it selects that section; the later call without one must leave the section
    // alone, which is what brings "Sound" back.
    useUi.getState().openSettings("accounts");
    useSession.getState().setUser({ id: "u", name: "", email: "ada@example.com" });
    render(<SettingsModal />);
    const dialog = await screen.findByRole("dialog", { name: "Settings" });
    // The user has an empty name, so the heading is a dash. Finding it proves that the accounts
    // section was rendered.
    expect(within(dialog).getByRole("heading", { name: "—" })).toBeTruthy();
    await userEvent.click(screen.getByRole("button", { name: "Sound" }));
    await userEvent.keyboard("{Escape}");
    // The dialog may leave the document a little after the key press, hence the wait.
    await waitFor(() => expect(screen.queryByRole("dialog")).toBeNull());
    useUi.getState().openSettings();
    expect(await screen.findByRole("heading", { name: "Sound" })).toBeTruthy();
    // Leaves the shared UI store closed for the tests that follow.
    useUi.getState().closeSettings();
  });

  test("lists no section that this build can't offer", () => {
    // Returns the ids of the last group only, because both conditional sections belong to it. When
    // neither is offered the group itself goes, and the last one is then "Typing".
    const offered = (debugTools: boolean, osNotifications: boolean) =>
      visibleSettingsGroups(SETTINGS_GROUPS, { debugTools, osNotifications })
        .at(-1)
        ?.items.map(({ id }) => id);
    expect(offered(true, true)).toEqual(["notifications", "developer"]);
    expect(offered(false, true)).toEqual(["notifications"]);
    expect(offered(false, false)).toEqual(["typing", "caret", "sound"]);
  });
});

describe("typing", () => {
  // Listed in the order the expected rows use: the test filters this array and compares the result
  // in order.
  const CONDITIONAL = [
    "On a wrong letter",
    "Block extra letters",
    "Confidence mode",
    "Indicate typos",
  ];

  // The last row pairs typewriter mode with "letter" to show that the stop options have no say
  // there: the typo row stays.
  test.each([
    ["stop", "off", CONDITIONAL],
    ["stop", "wait", ["On a wrong letter", "Confidence mode", "Indicate typos"]],
    ["stop", "letter", ["On a wrong letter", "Confidence mode"]],
    ["typewriter", "letter", ["Indicate typos"]],
  ] as const)("%s with %s shows only what applies", (typingMode, stopOnError, rows) => {
    usePreferences.setState({ typingMode, stopOnError });
    render(<SettingsTyping />);
    expect(CONDITIONAL.filter((label) => screen.queryByText(label))).toEqual(rows);
  });

  test("a choice is stored and sent, and one that doesn't apply is shown as off but kept", async () => {
    usePreferences.setState({ typingMode: "typewriter" });
    render(<SettingsTyping />);
    await choose("Indicate typos", "On");
    await choose("Typing mode", "Stop & correct");
    expect(screen.getByRole("combobox", { name: "Indicate typos" }).textContent).toBe("Off");
    // The select already displays "Off", so picking it changes nothing and the stored "on"
    // survives.
    await choose("Indicate typos", "Off");
    expect(usePreferences.getState().indicateTypos).toBe("on");
    await userEvent.click(switchOf("Sync replays"));
    // Four choices and one switch make five actions, but only three calls: the click sound isn't
    // involved, and picking the "Off" already on display sends nothing.
    expect(preferencesSet.mock.calls).toEqual([
      [{ indicateTypos: "on" }],
      [{ typingMode: "stop" }],
      [{ replaySyncEnabled: false }],
    ]);
  });
});

describe("sound", () => {
  test("lets every change be heard, the volume also while clicks are off", async () => {
    // Starting from off makes the first click on the switch turn the error sound on and the second
    // turn it off.
    usePreferences.setState({ soundError: false });
    render(<SettingsSound />);
    await choose("Click sound", "Off");
    screen.getByRole("slider", { name: "Volume" }).focus();
    await userEvent.keyboard("{ArrowRight}");
    await userEvent.click(switchOf("Error sound"));
    await userEvent.click(switchOf("Error sound"));
    // Choosing "Off" is passed to `playClick` as it is, at the initial 0.5. One arrow step then
    // raises the volume to 0.55, and "soft" takes the place of the silent choice.
    expect(vi.mocked(playClick).mock.calls).toEqual([
      ["off", 0.5],
      ["soft", 0.55],
    ]);
    // Two clicks on the switch give one sound, at the volume just set.
    expect(vi.mocked(playError).mock.calls).toEqual([[0.55]]);
    expect(screen.getByText("55%")).toBeTruthy();
    const volume = screen.getByRole("slider", { name: "Volume" });
    expect(volume.getAttribute("aria-valuetext")).toBe("55%");
  });

  test("previews the music, and holds the volume of what is off", async () => {
    const previewGameMusic = vi.fn();
    // Only the effects are off, so the game slider must be disabled while the music slider still
    // takes the arrow key.
    usePreferences.setState({ gameSoundEnabled: false });
    render(<SettingsGameSound previewGameMusic={previewGameMusic} />);
    expect(screen.getByRole<HTMLInputElement>("slider", { name: "Game volume" }).disabled).toBe(
      true,
    );
    screen.getByRole("slider", { name: "Music volume" }).focus();
    await userEvent.keyboard("{ArrowRight}");
    await userEvent.click(switchOf("Background music"));
    // The arrow key brings the volume to 0.4. The switch then sends the same 0.4 along with
    // `enabled: false`, so turning music off reports the volume and doesn't zero it.
    expect(previewGameMusic.mock.calls).toEqual([
      [{ enabled: true, volume: 0.4 }],
      [{ enabled: false, volume: 0.4 }],
    ]);
  });
});

describe("privacy", () => {
  const open = (answer: unknown) => {
    analytics.consent.mockResolvedValue(answer);
    // `loaded` must go back to false, or the component would skip its load and show the answer of
    // an earlier case instead of this mock's.
    useAnalyticsConsent.setState({ loaded: false, configured: false, value: null });
    render(<SettingsPreferences />);
  };
  const isDisabled = () => switchOf("Share usage analytics").getAttribute("aria-disabled");

  test("stays off where nothing can be sent, and says why", async () => {
    // A `null` answer has to end as loaded but not configured, since the note waits for both.
    open(null);
    expect(await screen.findByText(/no analytics configured/)).toBeTruthy();
    expect(isDisabled()).toBe("true");
    // The second case renders within the same test, before `afterEach` runs, so the first tree has
    // to go now or there would be two switches.
    cleanup();
    open({ value: "granted", configured: true, tracking: "denied" });
    expect(await screen.findByText(/macOS is blocking tracking/)).toBeTruthy();
    expect(isDisabled()).toBe("true");
  });

  test("shows what the main process made of the choice", async () => {
    open({ value: null, configured: true, tracking: "unavailable" });
    // The switch is disabled until the answer arrives, and a click before that would do nothing.
    await waitFor(() => expect(isDisabled()).not.toBe("true"));
    // The reply differs from the request on purpose: "granted" is asked for and "denied" comes
    // back. The switch must show the reply, so it ends unchecked, and the denied tracking disables
    // it.
    analytics.setConsent.mockResolvedValue({
      value: "denied",
      configured: true,
      tracking: "denied",
    });
    await userEvent.click(switchOf("Share usage analytics"));
    expect(analytics.setConsent).toHaveBeenCalledWith("granted");
    await waitFor(() => expect(isDisabled()).toBe("true"));
    expect(switchOf("Share usage analytics").getAttribute("aria-checked")).toBe("false");
  });
});

test("a blocked test notification is explained until the user comes back", async () => {
  // The capability is "available" even though permission is denied: the button depends on the
  // capability alone, so a test can still be sent and come back as not shown.
  const state = { capability: "available", permission: "denied", canOpenOsSettings: false };
  onboarding.notifications.mockResolvedValue(state);
  onboarding.testNotification.mockResolvedValue({ state, shown: false });
  render(<SettingsNotifications />);
  const button = screen.getByRole<HTMLButtonElement>("button", { name: "Send test" });
  await waitFor(() => expect(button.disabled).toBe(false));
  await userEvent.click(button);
  expect(await screen.findByText("Your system is blocking these")).toBeTruthy();
  // Imitates the user's return to the window, which should clear the note without another test
  // being sent.
  window.dispatchEvent(new Event("focus"));
  await waitFor(() => expect(screen.queryByText("Your system is blocking these")).toBeNull());
});

test("onboarding starts again over closed settings", async () => {
  // Set directly because the developer rows are rendered without the dialog; the store is the only
  // place where closing can be seen.
  useUi.setState({ settingsOpen: true });
  render(<SettingsDeveloper />);
  await userEvent.click(screen.getByRole("button", { name: "Restart onboarding" }));
  expect(useUi.getState().settingsOpen).toBe(false);
  expect(onboarding.restart).toHaveBeenCalledOnce();
});

// Covers the order of sources: the name first, then the email, then "?". At most two initials are
// taken, from the first two words, so "Ada King Lovelace" gives "AK". The padded " ada " gives
// "A", which shows that outer spaces don't count as words and that the email is ignored when a
// name exists.
test.each([
  ["Ada Lovelace", "", "AL"],
  ["Ada King Lovelace", "", "AK"],
  [" ada ", "x@y", "A"],
  ["", "ben@example.com", "B"],
  ["", "", "?"],
])("%j and %j are shown as %s", (name, email, expected) => {
  expect(initials(name, email)).toBe(expected);
});
