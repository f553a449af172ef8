// @vitest-environment jsdom
import { TooltipProvider } from "@quillfield/design-system";
import { act, cleanup, fireEvent, render, screen, waitFor } from "@testing-library/react";
import { afterEach, describe, expect, test, vi } from "vitest";
import type { TypingUiPrefs } from "../ports/typing-ui-prefs";
import { TypingStoreProvider } from "../store/typing-store-context";
import { createHost } from "../testing/typing-host";
import type { ModeConfig } from "../texts/mode-config";
import { configSummary } from "./config-summary";
import { formatClock } from "./format-clock";
import { segmentWords } from "./segment-words";
import { sessionScale } from "./session-scale";
import { SessionToolbar } from "./session-toolbar";
import { SessionView } from "./session-view";

afterEach(cleanup);

/**
 * Mounts a launched run with its toolbar and hands back the host together with helpers that press
 * keys and read the screen. The toolbar gets no onClose, so it holds just the keyboard switch.
 */
async function openRun(
  options: { text?: string; prefs?: Partial<TypingUiPrefs>; config?: Partial<ModeConfig> } = {},
) {
  const host = createHost(options);
  // Launched before rendering: the text window draws nothing without a snapshot, and the lookup of
  // the input below would throw.
  await host.store.getState().launch(options.config ?? {});
  const { container } = render(
    <TooltipProvider>
      <TypingStoreProvider store={host.store}>
        <SessionToolbar />
        <SessionView />
      </TypingStoreProvider>
    </TooltipProvider>,
  );
  const input = screen.getByLabelText("Typing input") as HTMLInputElement;
  /** Answers whether the key's default action was kept. */
  const press = (init: KeyboardEventInit) => fireEvent.keyDown(input, { code: init.key, ...init });
  // One keydown for each character, so a space in the string presses the space key.
  const type = (keys: string) => {
    for (const key of keys) press({ key });
  };
  // Queries anew at each call, so it reads the text as it stands after the latest key.
  const drawn = () => container.querySelector(".whitespace-break-spaces")?.textContent;
  // getByText throws on a second match, so the letter asked for must be on the screen once.
  const colorOf = (char: string) => screen.getByText(char, { exact: true }).className;
  return { ...host, input, press, type, drawn, colorOf };
}

describe("the text", () => {
  test("shows the state of every character", async () => {
    const { type, colorOf, press } = await openRun({ text: "abcd" });
    type("ax");
    press({ key: "Backspace" });
    // b was missed at first and is now put right, hence amber; c stays wrong and d is never
    // reached.
    type("bx");
    expect(["a", "b", "c", "d"].map(colorOf)).toEqual([
      "text-foreground",
      "text-signal-amber",
      "text-destructive",
      "text-muted-foreground/80",
    ]);
  });

  // Each row presses x where a is due in "ab": "replace" draws the x in place of the a, and "on"
  // adds it after the a under typewriter but not under stop.
  test.each([
    ["off", "typewriter", "ab"],
    ["replace", "stop", "xb"],
    ["on", "typewriter", "axb"],
    ["on", "stop", "ab"],
  ] as const)("with typos %s under %s draws %s", async (indicateTypos, typingMode, shown) => {
    const { type, drawn } = await openRun({ text: "ab", prefs: { indicateTypos, typingMode } });
    type("x");
    expect(drawn()).toBe(shown);
  });

  test.each(["ab cd", "ab\ncd"])(
    "of %j shows surplus letters before the boundary",
    async (text) => {
      const { type, drawn, setPrefs } = await openRun({ text, prefs: { hideExtraLetters: false } });
      type("abxy");
      // x and y come after the word is complete, so "ab cd" is drawn as "abxy cd".
      expect(drawn()).toBe(text.replace("ab", "abxy"));
      // The setting changes in the middle of the run and hides letters that are already typed. It
      // needs act, which fireEvent brings along by itself but a direct store change does not.
      act(() => setPrefs({ hideExtraLetters: true }));
      expect(drawn()).toBe(text);
    },
  );

  test("a key that was not taken leaves the name of the right one at the caret", async () => {
    // The caret's shape is off, which shows that the key's name doesn't depend on it. The b comes
    // where the space is due.
    const { type, press } = await openRun({ text: "so be", prefs: { caretStyle: "off" } });
    type("sob");
    expect(screen.getByText("space")).toBeTruthy();
    expect(screen.getByText("That key was not taken. Go on with the right one.")).toBeTruthy();
    press({ key: "Backspace" });
    expect(screen.queryByText("space")).toBeNull();
  });

  test("stays readable under the block", async () => {
    const prefs = { caretStyle: "block", stopOnError: "wait" } as const;
    const { type } = await openRun({ text: "abc", prefs });
    // The letter under the block is there at least twice, in the text and on the block, so it is
    // enough that one of them has the colour.
    const looks = () => screen.getAllByText("b").map((letter) => letter.className);
    type("a");
    expect(looks()).toContainEqual(expect.stringContaining("text-background"));
    type("x");
    expect(looks()).toContainEqual(expect.stringContaining("text-destructive-foreground"));
    // Takes the first run off the page, so that the lookups of the next one find a single input.
    cleanup();
    await openRun({ text: "\nb", prefs });
    // The text begins with the line break, so the block stands on it before any key.
    expect(screen.getByText("↵")).toBeTruthy();
  });

  test("of any length is drawn as far as it shows", async () => {
    // 4999 characters, of which 1001 to 1499 may be drawn at the start.
    const text = "word ".repeat(1000).trim();
    const { drawn, type } = await openRun({ text });
    const drawnFirst = drawn()?.length ?? 0;
    expect(drawnFirst).toBeGreaterThan(1000);
    expect(drawnFirst).toBeLessThan(1500);
    // 500 keys move the caret far enough that more of the text has to be drawn.
    act(() => type("word ".repeat(100)));
    expect(drawn()?.length).toBeGreaterThan(drawnFirst);
  });

  // Two spaces in a row leave a word without letters between them: "ab" ends at 2, the empty word
  // at 3, and "cd" runs to the end of the text with no boundary.
  test("breaks only between words", () => {
    expect(
      segmentWords("ab  cd").map(({ chars, boundaryIndex }) => [chars.length, boundaryIndex]),
    ).toEqual([
      [2, 2],
      [0, 3],
      [2, null],
    ]);
  });
});

describe("the keyboard", () => {
  // Each row gives the event, the key that reaches the store, and whether the browser keeps its
  // default action. AltGr arrives as Ctrl and Alt together and still types, while either of them
  // alone doesn't. Tab and the held Enter are swallowed: nothing is typed, yet the default is
  // prevented.
  test.each([
    ["a letter", { key: "a" }, "a", false],
    ["a copy shortcut", { key: "c", ctrlKey: true }, null, true],
    ["AltGr", { key: "@", ctrlKey: true, altKey: true }, "@", false],
    ["Alt and a letter", { key: "e", altKey: true }, null, true],
    ["an arrow", { key: "ArrowLeft" }, null, true],
    ["a dead key", { key: "Dead" }, null, true],
    ["a key that an input method has taken", { key: "n", keyCode: 229 }, null, true],
    ["Tab", { key: "Tab" }, null, false],
    ["Escape", { key: "Escape" }, null, true],
    ["a key held since before the run", { key: "Enter", repeat: true }, null, false],
  ])("hands over %s", async (_name, init, typed, keepsDefault) => {
    const { press, store } = await openRun();
    expect(press(init)).toBe(keepsDefault);
    // Without a press in the store both sides are null.
    expect(store.getState().lastPress?.key ?? null).toBe(typed);
  });

  test("repeats a key that is held during the run", async () => {
    // Unlike the held Enter above, this key goes down first within the run, so its repeat types
    // the second a.
    const { press, store } = await openRun({ text: "aaa" });
    press({ key: "a" });
    press({ key: "a", repeat: true });
    expect(store.getState().snapshot?.caret).toBe(2);
  });

  test("types a composition once, when it ends", async () => {
    const { input, press, store } = await openRun({ text: "été" });
    fireEvent.compositionStart(input);
    // Neither the keydown nor the input event may type while the composition is open; its end
    // brings the finished character.
    press({ key: "e", isComposing: true });
    fireEvent.input(input, { target: { value: "é" }, isComposing: true });
    expect(store.getState().snapshot?.caret).toBe(0);
    fireEvent.compositionEnd(input, { data: "é" });
    expect(store.getState().snapshot?.caret).toBe(1);
    expect(input.value).toBe("");
    // Input outside a composition, such as a paste, types nothing, and the field is emptied again.
    fireEvent.input(input, { target: { value: "pasted" }, inputType: "insertFromPaste" });
    expect(store.getState().snapshot?.caret).toBe(1);
    expect(input.value).toBe("");
  });

  // The number is how often a text is fetched: once for the launch, and once more if the chord
  // restarts the run. A drill is not free, so it stays at 1.
  test.each([
    ["timed", 2],
    ["drill", 1],
  ] as const)("restarts a %s run by its chord only when the run is free", async (mode, texts) => {
    const { press, ports } = await openRun({
      config: { mode },
      prefs: { quickRestart: "shift-mod-enter" },
    });
    // The async act lets the restart's promises settle before the calls are counted.
    await act(async () => press({ key: "Enter", shiftKey: true, ctrlKey: true }));
    expect(ports.textProvider.getText).toHaveBeenCalledTimes(texts);
  });

  test("is asked back when the focus is lost", async () => {
    const { input } = await openRun();
    // The input has taken the focus by itself on mounting.
    expect(document.activeElement).toBe(input);
    act(() => input.blur());
    fireEvent.click(screen.getByText("Click to refocus"));
    expect(document.activeElement).toBe(input);
    expect(screen.queryByText("Click to refocus")).toBeNull();
  });
});

describe("a screen reader", () => {
  const mistakes = () => screen.getByRole("status").textContent;

  test("hears the text in one piece", async () => {
    const { input } = await openRun({ text: "so be it" });
    // The letters on the screen are hidden from a screen reader; the input's description points to
    // the whole text instead.
    const id = input.getAttribute("aria-describedby") ?? "";
    expect(document.getElementById(id)?.textContent).toBe("so be it");
  });

  test("hears of mistakes, but not of each in a row", async () => {
    // The pauses between announcements are stepped through by hand; real time would make the test
    // slow and unsteady.
    vi.useFakeTimers();
    const { type } = await openRun({ text: "so be it" });
    type("s");
    expect(mistakes()).toBe("");
    type("x");
    expect(mistakes()).toBe("x instead of o");
    // The space is right, then x stands for b and y for e. Both come too soon after the first
    // message and are held back.
    type(" xy");
    expect(mistakes()).toBe("x instead of o");
    vi.advanceTimersByTime(2_000);
    // The two held mistakes are told as one message that names the last.
    expect(mistakes()).toBe("2 mistakes, the last: y instead of e");
    // Lets the pause run out again, so that the next mistake is told at once.
    vi.advanceTimersByTime(2_000);
    type("x");
    expect(mistakes()).toBe("x instead of space, not taken");
    vi.useRealTimers();
  });
});

describe("the figures", () => {
  test("count words, time and accuracy", async () => {
    vi.useFakeTimers();
    const { type } = await openRun({
      text: "ab cd ef",
      config: { mode: "word_count", wordCount: 3 },
    });
    // Accuracy has no value before the first key and shows a dash.
    expect(screen.getByText("—")).toBeTruthy();
    expect(screen.getByText(/^Start typing/)).toBeTruthy();
    // Four of five keys are right, which makes 80.0%. The caret stands before the second space, so
    // only "ab" counts as a finished word.
    type("ab cx");
    act(() => vi.advanceTimersByTime(2000));
    for (const figure of ["1/3", "0:02", "80.0%"]) expect(screen.getByText(figure)).toBeTruthy();
    expect(screen.queryByText(/^Start typing/)).toBeNull();
    vi.useRealTimers();
  });

  // Parts of a second are dropped, so 17.7 s reads 0:17. -5 ms would round down to -1 s and is
  // held at zero.
  test.each([
    [17_700, "0:17"],
    [150_000, "2:30"],
    [-5, "0:00"],
  ])("write %i ms as %s", (milliseconds, clock) => {
    expect(formatClock(milliseconds)).toBe(clock);
  });

  // The first row has a figure of its own; "assessment" takes the default branch and shows just
  // its name.
  test.each([
    ["timed", "stop", "Timed · 30s · Stop & correct"],
    ["assessment", "typewriter", "Assessment · Typewriter"],
  ] as const)("stand under the name of a %s run", (mode, typingMode, summary) => {
    const config = createHost().store.getState().config;
    expect(configSummary({ ...config, mode }, typingMode)).toBe(summary);
  });
});

describe("sessionScale", () => {
  const prefs = { typingFontScale: 1, typingLineHeight: 1.45 };
  // At 16 px per rem these widths all reach the largest base size, 36 px, so five lines take 5 *
  // 1.45 * 36 = 261 px. A width of 2752 gives 1 + 1300 / 2600 = 1.5. At a height of 800 only (800
  // - 328) / (288 + 261) = 0.86 would fit, and the lower limit of 1 holds. The last row runs into
  // the upper limit.
  test.each([
    [1452, 3000, 1],
    [2752, 3000, 1.5],
    [2752, 800, 1],
    [9000, 9000, 1.7],
  ])("of a column of %i by %i is %d", (width, height, session) => {
    const scale = sessionScale({ width, height, rem: 16 }, prefs);
    expect(scale.session).toBeCloseTo(session);
    expect(scale.guide).toBeGreaterThanOrEqual(scale.session);
    expect(scale.guide).toBeLessThanOrEqual(scale.session * 1.25);
    expect(scale.textWidth).toBeLessThanOrEqual(width);
  });
});

describe("the keyboard guide", () => {
  /** The looks of the marks that lie over a key, but for those that are fading. */
  const marksOn = (id: string) =>
    Array.from(document.querySelectorAll(`[aria-hidden] [data-cap="${id}"]`))
      .filter((mark) => !mark.parentElement?.classList.contains("opacity-0"))
      .map((mark) => mark.className);
  // The cap of one letter stands for the whole guide being in the document.
  const isDrawn = () => document.querySelector('[data-cap="a"]') !== null;

  test("shows the next key, its Shift and the last press", async () => {
    const { type } = await openRun({ text: "lAb", prefs: { showOnScreenKeyboard: true } });
    type("l");
    // The guide follows the text a frame later.
    await waitFor(() => {
      expect(marksOn("l")).toEqual([expect.stringContaining("ring-signal-green")]);
    });
    // The capital A is next, so its key is marked along with the Shift on the other side of the
    // keyboard, and the left Shift stays bare.
    expect(marksOn("a")).toEqual([expect.stringMatching(/bg-signal-blue-dark .*ring-signal-blue/)]);
    expect(marksOn("shift-right")).toEqual([expect.stringContaining("ring-foreground/60")]);
    expect(marksOn("shift-left")).toEqual([]);
    // The mark of the last press goes away by itself; marksOn leaves it out as soon as it begins
    // to fade.
    await waitFor(() => expect(marksOn("l")).toEqual([]));
    type("x");
    await waitFor(() => {
      expect(marksOn("x")).toEqual([expect.stringContaining("ring-signal-red")]);
    });
  });

  test("opens and closes with its switch, without taking the focus", async () => {
    vi.useFakeTimers();
    await openRun();
    const toggle = screen.getByLabelText("On-screen keyboard");
    // False means that the default was prevented, which is what keeps the focus in the input.
    expect(fireEvent.mouseDown(toggle)).toBe(false);
    fireEvent.click(toggle);
    expect(isDrawn()).toBe(true);
    // Gives the opening time to finish before the switch is pressed again.
    act(() => vi.advanceTimersByTime(500));
    fireEvent.click(toggle);
    act(() => vi.advanceTimersByTime(100));
    // The guide outlasts the click that closes it: still drawn after 100 ms, gone after 200.
    expect(isDrawn()).toBe(true);
    act(() => vi.advanceTimersByTime(100));
    expect(isDrawn()).toBe(false);
    vi.useRealTimers();
  });
});
