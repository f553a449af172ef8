// @vitest-environment jsdom
import { usePreferences, useSession } from "@quillfield/app-state";
import type { KeyboardLayout } from "@quillfield/engine";
import type { AnalyticsConsentState } from "@quillfield/validators/analytics";
import type { NotificationsState, OnboardingStep } from "@quillfield/validators/onboarding";
import { act, cleanup, fireEvent, render, screen } from "@testing-library/react";
import { afterEach, beforeEach, describe, expect, test, vi } from "vitest";
import { useAnalyticsConsent } from "../analytics/use-analytics-consent";
import { layoutFromLocale } from "./keyboard-goal/layout-from-locale";
import { isAnchor, isBump, letterBlock } from "./keyboard-goal/letter-block";
import { promiseSentence } from "./notifications/promise-sentence";
import { OnboardingShell } from "./onboarding-shell";
import { stageScale } from "./stage-scale";
import { useOnboarding } from "./use-onboarding";
import { useOsNotifications } from "./use-os-notifications";
import { baselineMessage } from "./warm-up/baseline-message";
import { chunkWords, WARM_UP_PASSAGE } from "./warm-up/warm-up-passage";
import { buildGrid } from "./welcome/build-grid";

const user = { id: "ada", name: "Ada", email: "ada@example.com" };
/**
 * The default permission is "unknown", so a request answered with this object makes the
 * notifications step finish by itself. Tests that need another course override a single answer.
 */
const notifications: NotificationsState = {
  capability: "available",
  permission: "unknown",
  canOpenOsSettings: true,
};
const consent: AnalyticsConsentState = {
  value: null,
  configured: true,
  tracking: "not-determined",
};
/**
 * Spies for the calls that cross `window.api`. Tests read them to tell what was recorded from what
 * merely changed on screen.
 */
const main = {
  setStep: vi.fn(async () => null),
  setGoal: vi.fn(async () => null),
  complete: vi.fn(async () => null),
  notifications: vi.fn(async () => notifications),
  requestNotificationPermission: vi.fn(async () => notifications),
  confirmNotifications: vi.fn(async () => notifications),
  setConsent: vi.fn(async () => consent),
};

beforeEach(() => {
  // Forgets recorded calls but keeps the default answers given above.
  vi.clearAllMocks();
  // jsdom has no `matchMedia`. This one says yes to any query and never reports a change.
  window.matchMedia = () =>
    ({ matches: true, addEventListener() {}, removeEventListener() {} }) as never;
  window.api = {
    app: { preferencesSet: async () => true },
    config: { get: async () => ({ envName: "production" }) },
    onboarding: main,
    analytics: { setConsent: main.setConsent },
  } as never;
  // The `true` replaces the whole state instead of merging, so no field set by an earlier test
  // survives.
  useOsNotifications.setState(useOsNotifications.getInitialState(), true);
  useOnboarding.setState(useOnboarding.getInitialState(), true);
  useAnalyticsConsent.setState({ ...consent, loaded: true });
  // Tests start signed in. One that needs another phase has to set it before it opens the shell.
  useSession.getState().setUser(user);
});
// Unmounting also removes the shell's window listeners, so a later Escape or focus event reaches
// only the shell of its own test.
afterEach(cleanup);

/**
 * Puts the step straight into the store, so opening records no `setStep` call. The async `act`
 * lets effects and promises that are already settled run before the test looks at the screen.
 */
const open = async (step: OnboardingStep) => {
  useOnboarding.setState({ loaded: true, step, flags: { notificationsPrimer: true } });
  await act(async () => void render(<OnboardingShell />));
};
const stepNow = () => useOnboarding.getState().step;
/**
 * Finds the button by its accessible name and throws if there is none or more than one, so a press
 * also proves that the button is there.
 */
const press = (name: string) =>
  act(async () => void fireEvent.click(screen.getByRole("button", { name })));
/**
 * Sent to the window, where the shell listens.
 */
const pressEscape = () => act(async () => void fireEvent.keyDown(window, { key: "Escape" }));
const dialog = () => screen.getByRole("dialog");

describe("the shell", () => {
  // Passing the sign-in depends on the step being "signIn". Once `next` has led to "keyboardGoal"
  // the condition is false, hence exactly one recorded call.
  test("whoever is signed in passes the sign-in by, one step at a time", async () => {
    await open("signIn");
    expect(main.setStep.mock.calls).toEqual([["keyboardGoal"]]);
    // The keyboard is third of five: the sign-in takes no number of its own.
    expect(screen.getByRole("img", { name: "Step 3 of 5" })).toBeTruthy();
    expect(dialog().dataset.analyticsSheet).toBe("onboarding_keyboard_goal");
  });

  // The stored step stays "keyboardGoal" throughout. Only what is drawn changes: a notice while
  // the session loads, the sign-in once there is known to be no user, then the keyboard screen.
  test("a step that needs a user waits for one", async () => {
    useSession.setState({ phase: "loading", user: null });
    await open("keyboardGoal");
    expect(screen.getByText("Loading…")).toBeTruthy();
    await act(async () => useSession.getState().setUser(null));
    expect(screen.getByRole("dialog", { name: "Sign in" }).dataset.analyticsSheet).toBeUndefined();
    expect(screen.getByRole("img", { name: "Sign in" })).toBeTruthy();
    // Must do nothing on the sign-in. If it moved the step, the keyboard dialog would not appear
    // after the user is set.
    await pressEscape();
    await act(async () => useSession.getState().setUser(user));
    expect(screen.getByRole("dialog", { name: "Set up your keyboard." })).toBeTruthy();
    expect(main.setStep).not.toHaveBeenCalled();
  });

  // A `section` has the role "region" only if it has a name, so this query also checks that the
  // step is labelled by its title.
  test("the button that a step begins with is read out with the step", async () => {
    await open("keyboardGoal");
    const step = document.activeElement?.closest("section");
    expect(step).toBe(screen.getByRole("region", { name: "Set up your keyboard." }));
  });

  test("Escape skips what may be skipped", async () => {
    await open("usageData");
    await pressEscape();
    expect(stepNow()).toBe("usageData");
    // Takes the first shell away. Otherwise two dialogs would be mounted, and both would react to
    // Escape.
    cleanup();
    await open("keyboardGoal");
    await pressEscape();
    // Skipping the keyboard step moves on without recording a goal, unlike "Continue".
    expect([stepNow(), main.setGoal.mock.calls]).toEqual(["notifications", []]);
    // The permission is "unknown" here, so Escape presses "Not now", which moves on without
    // confirming.
    await pressEscape();
    expect(main.confirmNotifications).not.toHaveBeenCalled();
    expect(stepNow()).toBe("warmUp");
  });

  test.each([
    [1200, 600, 600 / 720],
    [2400, 1440, 1.3],
    [0, 0, 1.3],
  ])("a window of %i by %i draws the stage at %f", (width, height, scale) => {
    // `toBe` compares exactly, so the first row is written as the division 600 / 720. For 1440 /
    // 720 the quotient would be 2, but the scale stops at 1.3. A window of zero size gets 1.3 as
    // well, and not a scale of 0.
    expect(stageScale({ width, height })).toBe(scale);
  });
});

// There is one delay for each key: 16 × 11 = 176. The first key lies away from the middle and
// waits 1.43. In an empty window the grid still has one key, which is its own middle and waits
// only 0.02.
test("the wave starts in the middle of as many keys as cover the window", () => {
  const { columns, rows, delays } = buildGrid(1440, 900);
  expect([columns, rows, delays.length, delays[0]]).toEqual([16, 11, 176, 1.43]);
  expect(buildGrid(0, 0).delays).toEqual([0.02]);
});

test("a double click on the answer about usage data leads one step on", async () => {
  // Held open so that the second click's answer arrives after the first has already moved the
  // step.
  const second = Promise.withResolvers<AnalyticsConsentState>();
  main.setConsent.mockResolvedValueOnce(consent).mockReturnValueOnce(second.promise);
  await open("usageData");
  const button = screen.getByRole("button", { name: "No thanks" });
  await act(async () => {
    fireEvent.click(button);
    fireEvent.click(button);
  });
  await act(async () => second.resolve(consent));
  // One step after "usageData". A late answer that moved on again would have left the keyboard
  // behind.
  expect(stepNow()).toBe("keyboardGoal");
});

describe("usage data, where the system asks", () => {
  // Runs after the outer `beforeEach`, which has just reset the store, and merges only the
  // platform into it.
  beforeEach(() =>
    useOnboarding.setState({
      platform: { os: "mac", channel: "mac-app-store", storeBuild: true },
    }),
  );

  test("a refusal is explained before the user goes on", async () => {
    // Only the next answer is overridden. With tracking "denied" the step stays to explain, and it
    // takes a second press to go on.
    main.setConsent.mockResolvedValueOnce({ ...consent, value: "denied", tracking: "denied" });
    await open("usageData");
    expect(screen.getByText("App Store privacy")).toBeTruthy();
    await press("Continue to Apple's prompt");
    expect(screen.getByText(/macOS blocked tracking/)).toBeTruthy();
    await press("Continue");
    expect(stepNow()).toBe("keyboardGoal");
  });

  test("an allowance goes on, and an old refusal isn't asked about again", async () => {
    main.setConsent.mockResolvedValueOnce({ ...consent, value: "granted", tracking: "authorized" });
    await open("usageData");
    await press("Continue to Apple's prompt");
    expect(stepNow()).toBe("keyboardGoal");
    cleanup();
    // No `beforeEach` runs in the middle of a test, so the refusal is set by hand. Opened in this
    // state, the step explains at once, without a press on the prompt button.
    useAnalyticsConsent.setState({ tracking: "restricted" });
    await open("usageData");
    expect(screen.getByText(/macOS blocked tracking/)).toBeTruthy();
  });
});

// The locale rows cover both separators, "-" and "_". Belgium gives AZERTY whatever the language,
// so "nl-BE" does too. French without a region counts as AZERTY, and an empty locale falls back to
// QWERTY.
describe("the keyboard", () => {
  test.each([
    ["fr", "azerty"],
    ["fr_FR", "azerty"],
    ["fr-CA", "qwerty"],
    ["fr-CH", "qwerty"],
    ["nl-BE", "azerty"],
    ["en-US", "qwerty"],
    ["", "qwerty"],
  ])("%j suggests %s", (locale, layout) => expect(layoutFromLocale(locale)).toBe(layout));

  test.each([
    ["qwerty", "qwertyuiop asdfghjkl; zxcvbnm,./", "asdfjkl;", "fj"],
    ["azerty", "azertyuiop qsdfghjklm wxcvbn,;:!", "qsdfjklm", "fj"],
    ["dvorak", "',.pyfgcrl aoeuidhtns ;qjkxbmwvz", "aoeuhtns", "uh"],
    ["colemak", "qwfpgjluy; arstdhneio zxcvbkm,./", "arstneio", "tn"],
  ] as const)("%s has its letters and home keys", async (layout, letters, anchors, bumps) => {
    const { charIndexFor } = await import("@quillfield/typing-ui");
    // Searches the character index backwards, from key id to the character typed without Shift. A
    // key without an entry gives undefined, which joins as nothing and makes the comparison fail.
    const charOf = (id: string) =>
      [...charIndexFor(layout as KeyboardLayout)].find(
        ([, entry]) => entry.capId === id && !entry.shifted,
      )?.[0];
    // A `Map` keeps insertion order, and `letterBlock` fills it from the top row down and from
    // left to right, so the joined characters spell out the rows.
    const slots = [...letterBlock(layout)].map(([id, slot]) => ({ char: charOf(id), slot }));
    const chars = (list: typeof slots) => list.map(({ char }) => char).join("");
    expect(chars(slots)).toBe(letters.replaceAll(" ", ""));
    expect(chars(slots.filter(({ slot }) => isAnchor(slot)))).toBe(anchors);
    // The bumps go by place and not by letter. Dvorak's home row is "aoeuidhtns", where columns 3
    // and 6 hold "u" and "h".
    expect(chars(slots.filter(({ slot }) => isBump(slot)))).toBe(bumps);
  });

  // The preference changes on the click itself, before "Continue". The hint then changes its
  // wording because the choice no longer matches the suggestion. The goal "speed" is recorded
  // although the test picks none.
  test("a layout is taken at once, and going on records a goal", async () => {
    await open("keyboardGoal");
    expect(screen.getByText("QWERTY was picked from your system language.")).toBeTruthy();
    fireEvent.click(screen.getByRole("radio", { name: "Dvorak" }));
    expect(usePreferences.getState().keyboardLayout).toBe("dvorak");
    expect(screen.getByText("Your system language suggests QWERTY.")).toBeTruthy();
    await press("Continue");
    expect(main.setGoal).toHaveBeenCalledWith("speed");
  });
});

describe("the notifications", () => {
  // The first call uses the live categories, so this expectation has to change when another
  // category goes live. The second passes a full list to check how the clauses are joined.
  test("promise only what is sent", () => {
    expect(promiseSentence()).toBe(
      "Get a desktop notification when a race you joined is starting.",
    );
    expect(promiseSentence(["raceStart", "dailyDrill", "badge"])).toBe(
      "Get a desktop notification when a race you joined is starting, your daily drill is ready and you earn a badge.",
    );
  });

  test("a system that asks for itself is heard, also when its settings change later", async () => {
    // Answers the load on mount. The refusal below answers the request, and the later "granted"
    // answers the reload that the focus event sets off.
    main.notifications.mockResolvedValueOnce({ ...notifications, permission: "not-determined" });
    main.requestNotificationPermission.mockResolvedValueOnce({
      ...notifications,
      permission: "denied",
    });
    await open("notifications");
    await press("Turn on notifications");
    // These words occur only in the linux copy, which is what the freshly reset store leads to.
    expect(screen.getByText(/holding these back/)).toBeTruthy();
    expect(screen.getByRole("button", { name: "Open system settings" })).toBeTruthy();
    main.notifications.mockResolvedValueOnce({ ...notifications, permission: "granted" });
    await act(async () => void fireEvent.focus(window));
    // Finding the permission granted confirms nothing by itself. That waits for the press on
    // "Continue".
    expect(main.confirmNotifications).not.toHaveBeenCalled();
    await press("Continue");
    expect(main.confirmNotifications).toHaveBeenCalledOnce();
    expect(stepNow()).toBe("warmUp");
  });

  // The answer is "unknown", which would finish the step if the user were still on it. "Back" has
  // changed the step by then, so the check after the request stops it.
  test("an answer that comes after the user has gone on moves nothing", async () => {
    const answer = Promise.withResolvers<NotificationsState>();
    main.requestNotificationPermission.mockReturnValueOnce(answer.promise);
    await open("notifications");
    await press("Turn on notifications");
    await press("Back");
    await act(async () => answer.resolve(notifications));
    expect(stepNow()).toBe("keyboardGoal");
    expect(main.confirmNotifications).not.toHaveBeenCalled();
  });
});

describe("the warm-up", () => {
  test("its passage can be typed on any layout in half a minute", () => {
    const count = (pattern: RegExp) => WARM_UP_PASSAGE.match(pattern)?.length;
    expect([WARM_UP_PASSAGE.length, count(/[^ ]+/g), count(/,/g)]).toEqual([379, 70, 6]);
    // Five sentences of plain letters, commas and full stops, with a capital only at the start of
    // each.
    expect(WARM_UP_PASSAGE).toMatch(/^(?:[A-Z][a-z]*(?:,? [a-z]+)*\.(?: |$)){5}$/);
    const chunks = chunkWords(WARM_UP_PASSAGE);
    expect(chunks).toHaveLength(70);
    // A chunk includes the space after its word. The first one takes characters 0 to 6, so the
    // second starts at 7.
    expect(chunks[1]).toEqual({ start: 7, characters: "the " });
  });

  test("the hint offers Backspace for a slip, and not for a key that was refused", async () => {
    await open("warmUp");
    // Waits for the typing area, which need not be there right after opening.
    const input = await screen.findByLabelText(/^Warm-up typing area/);
    const type = (text: string) =>
      act(async () => {
        for (const key of text) fireEvent.keyDown(input, { key });
      });
    // Stops before the first space, so the space is the next key expected.
    await type(WARM_UP_PASSAGE.slice(0, WARM_UP_PASSAGE.indexOf(" ")));
    expect(screen.getByText(/Backspace fixes a slip/)).toBeTruthy();
    // A letter in place of the space is refused, so there is nothing to delete and Backspace isn't
    // offered.
    await type("x");
    expect(screen.getByText(/That key was not taken/)).toBeTruthy();
    // The space is taken and starts the next word. There "#" goes in as a mistake, which Backspace
    // can remove.
    await type(" #");
    expect(screen.getByText(/Backspace fixes a slip/)).toBeTruthy();
  });

  test.each([
    [90, 92, "That is seriously fast. A few"],
    [89.99, 91.99, "That is quick — faster than most people ever type. Clean"],
    [35, 100, "A solid start, right around where most people type. A few"],
    [0, 0, "Everyone starts somewhere, and now you know exactly where. Clean"],
  ])("%f WPM at %f% is put in words", (wpm, accuracy, start) => {
    // The rows sit on the borders: 90 WPM gets the top wording and 89.99 the one below it. At 92%
    // accuracy the second sentence begins "A few", and at 91.99% it begins "Clean".
    expect(baselineMessage(wpm, accuracy).startsWith(start)).toBe(true);
  });
});
