// @vitest-environment jsdom
import { TooltipProvider } from "@quillfield/design-system";
import { PREFERENCE_DEFAULTS } from "@quillfield/validators/preferences";
import { cleanup, fireEvent, render, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { afterEach, describe, expect, test, vi } from "vitest";
import type { CustomTextPort, TypingPorts } from "../ports/typing-ports";
import { createTypingStore } from "../store/create-typing-store";
import { TypingStoreProvider } from "../store/typing-store-context";
import type { ModeConfig } from "../texts/mode-config";
import { builtinTextProvider } from "../texts/text-provider";
import { createDesktopCustomTextPort } from "./create-desktop-custom-text-port";
import { ErrorView } from "./error-view";
import { asSetupMode, type SetupMode } from "./setup-modes";
import { SetupView } from "./setup-view";

afterEach(() => {
  // Unmounting also removes the key listener from the document; left in place, it would answer the
  // Enter of a later test and start the wrong store.
  cleanup();
  vi.unstubAllGlobals();
});

interface Setup {
  config?: Partial<ModeConfig>;
  modes?: readonly SetupMode[];
  ports?: Partial<TypingPorts>;
}

/**
 * Mounts the view on a real store whose surroundings do nothing. Ports given by a test are spread
 * last and replace the defaults. The store is returned so that a test can compare its state with
 * the screen.
 */
function renderSetup({ config = {}, modes, ports = {} }: Setup = {}) {
  const store = createTypingStore({
    textProvider: builtinTextProvider,
    clock: { now: () => 0 },
    sound: { click() {}, error() {} },
    fullscreen: { enter: async () => {}, exit: async () => {} },
    preferences: { get: () => PREFERENCE_DEFAULTS, subscribe: () => () => {} },
    resultsSink: { complete: () => undefined },
    ...ports,
  });
  // Applied before the first render, so the screen opens on the configured mode.
  store.getState().configure(config);
  render(
    <TooltipProvider>
      <TypingStoreProvider store={store}>
        <SetupView {...(modes && { modes })} />
      </TypingStoreProvider>
    </TooltipProvider>,
  );
  return store;
}

const button = (name: string | RegExp) => screen.getByRole<HTMLButtonElement>("button", { name });
/**
 * Searches inside the group of mode cards only, so a pattern can't match a pill or another button
 * of the screen.
 */
const cards = () => within(screen.getByRole("group", { name: "Typing mode" }));
const phaseOf = (store: ReturnType<typeof renderSetup>) => store.getState().phase;

test("a configured mode shows as itself, or else as the first that is offered", () => {
  expect(asSetupMode("code")).toBe("code");
  // code is a setup mode but isn't in this list, so the first entry is taken.
  expect(asSetupMode("code", ["quote", "timed"])).toBe("quote");
  // drill is no setup mode, so it falls to the first of the default list.
  expect(asSetupMode("drill")).toBe("timed");
  // An empty list has no first entry, which leaves the fixed fallback.
  expect(asSetupMode("code", [])).toBe("timed");
});

describe("SetupView", () => {
  // The columns are the start of the card's name, the heading of its options, the pill's text, the
  // expected config and the headline. The pill text "50" has to reach the config as the number 50.
  test.each([
    ["words", "How many words", "50", { mode: "word_count", wordCount: 50 }, "50 words"],
    ["quote", "Quote length", "long", { mode: "quote", quoteLength: "long" }, "A long quote"],
    ["code", "Language", "python", { mode: "code", codeLanguage: "python" }, "Python snippet"],
  ])("chooses %s and its option", (label, heading, pill, config, headline) => {
    const store = renderSetup();
    fireEvent.click(cards().getByRole("button", { name: new RegExp(`^${label}`) }));
    // The region is named after the mode's options heading, so finding it also shows that the
    // options followed the card.
    fireEvent.click(within(screen.getByRole("region", { name: heading })).getByText(pill));
    expect(store.getState().config).toMatchObject(config);
    expect(screen.getByRole("heading", { level: 2 }).textContent).toBe(headline);
    expect(button(pill).getAttribute("aria-pressed")).toBe("true");
  });

  test("leaves a mode that is no longer offered, but keeps a host's own", async () => {
    const modes = ["word_count", "quote"] as const;
    // Rendering runs the effects before it returns, so the store already holds the corrected mode
    // here.
    expect(renderSetup({ modes, config: { mode: "code" } }).getState().config.mode).toBe(
      "word_count",
    );
    // Two mounted screens would give the role queries more than one match.
    cleanup();
    const store = renderSetup({ modes, config: { mode: "drill", customText: "host text" } });
    // The words card is pressed because it is first on offer, although the store still holds
    // drill. The start below proves it by running the host's text.
    expect(cards().getByRole("button", { pressed: true }).textContent).toMatch(/^words/);
    fireEvent.click(button("Start"));
    await waitFor(() => expect(store.getState().text).toBe("host text"));
  });

  test("starts on Enter, but not from a control or with a modifier", () => {
    const store = renderSetup();
    fireEvent.keyDown(document.body, { key: "Enter", shiftKey: true });
    // The target lies inside a button, so the key is left to that button. fireEvent sends the
    // keydown alone, without the click a browser would add.
    fireEvent.keyDown(button(/^quote/), { key: "Enter" });
    expect(phaseOf(store)).toBe("setup");
    fireEvent.keyDown(document.body, { key: "Enter" });
    // The phase changes before the text is awaited, so it can be checked at once.
    expect(phaseOf(store)).toBe("loading");
    expect(button("Preparing…").disabled).toBe(true);
  });

  test("starts on Enter after choices made with the pointer", async () => {
    const store = renderSetup();
    // user-event moves the focus on a mouse press as a browser does, which fireEvent.click
    // doesn't. If a pill took the focus, Enter would press that pill again and the run would not
    // start.
    const user = userEvent.setup();
    await user.click(cards().getByText("words"));
    await user.click(button("50"));
    await user.keyboard("{Enter}");
    // Only leaving setup is checked, since the load may have moved on while the key press was
    // awaited.
    expect(phaseOf(store)).not.toBe("setup");
    expect(store.getState().config).toMatchObject({ mode: "word_count", wordCount: 50 });
  });

  // The columns are the text, whether it is refused, and the notes shown. Normalized characters
  // such as curly quotes and tabs don't stop a run, while an emoji or a euro sign does. The length
  // is only a warning: 20,000 characters pass without a note, and 20,001 get one but still start.
  test.each([
    ["", true, []],
    [" \n ", true, []],
    ["\u201cone\u201d", false, ["2 characters will be normalized"]],
    [
      "caf\u00e9 \u20ac",
      true,
      ["accented characters: \u00e9 \u20ac.", "this character first: U+20AC \u20ac"],
    ],
    ["a\u202eb \u{1f600}", true, ["these characters first: U+202E \u202e, U+1F600 \u{1f600}"]],
    ["\u05e9\u05dc", true, ["these characters first: U+05E9 \u05e9, U+05DC \u05dc"]],
    ["\u00fea\u00f0", true, ["these characters first: U+00FE \u00fe, U+00F0 \u00f0"]],
    ["one\ftwo\u2028three", false, ["2 characters will be normalized"]],
    ["a long text\twith tabs\n".repeat(450), false, ["450 characters will be normalized"]],
    ["x".repeat(20_000), false, []],
    ["x".repeat(20_001), false, ["Longer than 20,000 characters"]],
  ])("types the custom text %j or says why not", async (customText, isRefused, notes) => {
    const store = renderSetup({ config: { mode: "custom", customText } });
    const field = screen.getByRole("textbox", { name: "Your text" });
    // Found through aria-describedby, so the notes also have to be linked to the field for
    // assistive technology.
    const description = document.getElementById(field.getAttribute("aria-describedby") ?? "");
    for (const note of notes) expect(description?.textContent).toContain(note);
    // The hint about accented characters must begin with a Latin one; the Hebrew row, for
    // instance, must not get it.
    expect(description?.textContent).not.toMatch(/accented characters: \P{Script=Latin}/u);
    // Blank texts are refused without a note, so for them the description has to be empty too.
    if (notes.length === 0) expect(description?.textContent).toBe("");
    expect(button("Start").disabled).toBe(isRefused);
    // Sent to the body, so it goes past the disabled button and the key handler has to refuse by
    // itself.
    fireEvent.keyDown(document.body, { key: "Enter" });
    await waitFor(() => expect(phaseOf(store)).toBe(isRefused ? "setup" : "armed"));
  });
});

describe("SavedTexts", () => {
  // The counts fit a body such as "text 1", with 2 words and 6 characters. The number has to be a
  // single digit for the id to keep the length of a UUID.
  const saved = (number: number, runCount = 1) => ({
    id: `0190a8c0-0000-7000-8000-00000000000${number}`,
    body: `text ${number}`,
    preview: `text ${number}`,
    charCount: 6,
    wordCount: 2,
    createdAt: 0,
    lastUsedAt: 0,
    runCount,
  });
  // The list answers with the same three texts even after a removal. A row therefore stays away
  // only because the component hides it, and a reload brings it back.
  const portWith = (remove: CustomTextPort["remove"]) => ({
    list: vi.fn(async () => [saved(1, 3), saved(2), saved(3)]),
    remember: vi.fn(async () => {}),
    remove,
  });
  const renderSaved = (customTexts: CustomTextPort) =>
    renderSetup({ config: { mode: "custom" }, ports: { customTexts } });
  const deleteButton = (number: number) =>
    screen.findByRole("button", { name: `Delete saved text: text ${number}` });

  test("runs a saved text again", async () => {
    const port = portWith(async () => true);
    const store = renderSaved(port);
    // Only the first text has more than one run, so the suffix finds a single row. The date is
    // left out of the pattern because its form depends on the locale.
    expect((await screen.findByText(/3 runs$/)).textContent).toMatch(/^2 words · 6 characters · /);
    // Index 1 is the second row, which holds "text 2".
    fireEvent.click(screen.getAllByRole("button", { name: "Retake" })[1] as HTMLElement);
    await waitFor(() => expect(store.getState().text).toBe("text 2"));
    // A retake is an ordinary custom run, so its text is remembered again.
    expect(port.remember).toHaveBeenCalledWith("text 2");
  });

  test("hands the focus on after a deletion", async () => {
    renderSaved(portWith(async () => true));
    fireEvent.click(await deleteButton(2));
    // Text 3 follows the deleted row and gets the focus. It is then the last row itself, so
    // deleting it sends the focus back to text 1.
    const next = await deleteButton(3);
    await waitFor(() => expect(document.activeElement).toBe(next));
    fireEvent.click(next);
    const last = await deleteButton(1);
    await waitFor(() => expect(document.activeElement).toBe(last));
  });

  test("brings a text back that could not be deleted", async () => {
    const port = portWith(async () => false);
    renderSaved(port);
    fireEvent.click(await deleteButton(1));
    // The first call is the load on mount, the second the reload after the failed deletion.
    await waitFor(() => expect(port.list).toHaveBeenCalledTimes(2));
    expect(await deleteButton(1)).toBeTruthy();
  });

  test("doesn't call a list empty that couldn't be read", async () => {
    // null is a port's answer for a list it couldn't read, as opposed to an empty array.
    renderSaved({ ...portWith(async () => true), list: async () => null });
    expect(await screen.findByText("Couldn’t load your saved texts.")).toBeTruthy();
  });

  test("the bridge's port drops malformed rows and never rejects", async () => {
    // The list has one valid row and one without most of its fields; the other two calls reject.
    const calls = {
      list: vi.fn<() => Promise<never>>(async () => [saved(1), { id: "x" }] as never),
      remember: vi.fn(() => Promise.reject(new Error("gone"))),
      delete: vi.fn(() => Promise.reject(new Error("gone"))),
    };
    vi.stubGlobal("api", { customText: calls });
    const port = createDesktopCustomTextPort();
    expect(await port.list()).toEqual([saved(1)]);
    // A null from the bridge has to stay null, so that the screen can tell a failure from an empty
    // list.
    calls.list.mockResolvedValueOnce(null as never);
    expect(await port.list()).toBeNull();
    // The rejection is absorbed in two ways: remember resolves with nothing, while remove answers
    // false, on which SavedTexts reloads its list.
    await expect(port.remember("a")).resolves.toBeUndefined();
    expect(await port.remove("a")).toBe(false);
  });
});

test("ErrorView says what happened and offers both ways on", async () => {
  const store = renderSetup();
  // Only the store is wanted here, so the setup screen goes before ErrorView is rendered alone.
  cleanup();
  await store.getState().launch({ mode: "drill", customText: "5 \u20ac" }, { locked: true });
  render(
    <TypingStoreProvider store={store}>
      <ErrorView />
    </TypingStoreProvider>,
  );
  // The 5 can be typed, so the message names the euro sign only.
  expect(screen.getByRole("alert").textContent).toContain("cannot be typed here: \u20ac.");
  fireEvent.click(button("Try again"));
  // The same text is tried again and fails again, which leads back to the error phase.
  await waitFor(() => expect(phaseOf(store)).toBe("error"));
  fireEvent.click(button("Back to setup"));
  expect(phaseOf(store)).toBe("setup");
  // The view is still mounted here although the phase is setup, and it falls back to its general
  // message.
  expect(screen.getByRole("alert").textContent).toBe("Something went wrong.");
});
