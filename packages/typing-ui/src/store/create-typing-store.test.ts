/*
 * Drives the typing store through whole runs with keys, fake timers and the ports of a test host,
 * then checks phases, caret, cues and filed results. A run has to be armed before keys count, so
 * the tests await start or launch before they type. The type helper moves the fake time on by 100
 * ms per key, and the durations expected here follow from that. Races between requests are staged
 * with promises that a test settles itself.
 */
import type { KeystrokeLog } from "@quillfield/engine";
import { afterEach, beforeEach, describe, expect, test, vi } from "vitest";
import type { TypingUiPrefs } from "../ports/typing-ui-prefs";
import { createHost } from "../testing/typing-host";
import type { TypingText } from "../texts/text-provider";
import { awaitedAfterRefusal } from "./text-position";
import type { TypingStore } from "./typing-state";

/** Types 100 ms apart; "<" is a Backspace, "⏎" Enter and "⇥" Tab. */
function type(store: TypingStore, keys: string) {
  const named: Record<string, string> = { "<": "Backspace", "⏎": "Enter", "⇥": "Tab" };
  // Iterating a string goes by code point, so an emoji arrives as one key and not as two halves.
  for (const key of keys) {
    vi.advanceTimersByTime(100);
    store.getState().handleKey(named[key] ?? key);
  }
}

/**
 * Reduces a log to words: the category of a keystroke, or the action of another record, such as
 * "complete". A missing log gives an empty list.
 */
const written = (log: KeystrokeLog = []) =>
  log.map((record) => (record.kind === "keystroke" ? record.category : record.action));

/**
 * A promise that the test resolves or rejects itself, which fixes the order in which requests
 * finish.
 */
const deferred = <T>() => Promise.withResolvers<T>();

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

describe("a run", () => {
  test("goes from setup to filed result once", async () => {
    const { store, filed, cues } = createHost();
    const phases: string[] = [];
    store.subscribe((state, before) => {
      // The store also notifies of changes within a phase, so only a different phase is recorded.
      if (state.phase !== before.phase) phases.push(state.phase);
    });
    await store.getState().start();
    // The x falls on the last place of "ab cd" and completes the run. The Backspace and the d come
    // too late to correct it, which is why there are five cues and one uncorrected error.
    type(store, "ab cx<d");

    expect(phases).toEqual(["loading", "armed", "running", "complete"]);
    expect(cues).toEqual(["click", "click", "click", "click", "error"]);
    expect(filed).toHaveLength(1);
    expect(filed[0]).toMatchObject({ sourceText: "ab cd", modeVariant: "timed:30" });
    expect(store.getState()).toMatchObject({
      sessionId: "run-1",
      result: { mode: "timed", uncorrected_errors: 1 },
      breakdown: { correct: 4, incorrect: 1, extra: 0, uncorrected: 1 },
    });
    // The ticking has to stop with the run.
    expect(vi.getTimerCount()).toBe(0);
    // Ending a run that is already complete must not file it a second time.
    store.getState().endNow();
    expect(filed).toHaveLength(1);
  });

  // The same key starts and completes the run, so a timer set by the start must not outlive it.
  test("of one character completes on its first key", async () => {
    const { store, filed } = createHost({ text: "a" });
    await store.getState().start();
    type(store, "a");
    expect(store.getState().phase).toBe("complete");
    expect(filed).toHaveLength(1);
    expect(vi.getTimerCount()).toBe(0);
  });

  test("against the clock ends at the first tick past its time", async () => {
    // 800 characters, so that the time ends the run and not the text.
    const { store, filed } = createHost({ text: "abc ".repeat(200) });
    await store.getState().launch({ mode: "timed", durationSeconds: 2 });
    type(store, "a");
    // The clock starts with the first key, not when the text is armed. At 1900 ms the run still
    // goes on, and the next 100 ms bring it to its 2 s.
    vi.advanceTimersByTime(1900);
    expect(store.getState()).toMatchObject({ phase: "running", live: { elapsedMs: 1900 } });
    vi.advanceTimersByTime(100);
    expect(store.getState().phase).toBe("complete");
    expect(filed[0]?.record.duration_seconds).toBe(2);
  });

  test("that is paused neither ends nor slows down, goes on with any input, and can be ended", async () => {
    const { store, filed } = createHost({ text: "abc ".repeat(200) });
    await store.getState().launch({ mode: "timed", durationSeconds: 2 });
    type(store, "a");
    const inputs = [
      () => store.getState().handleKey("b"),
      () => store.getState().handleKey("Backspace"),
      () => store.getState().handleComposition("b"),
      () => store.getState().endNow(),
    ];
    // Each round types for 100 ms and then rests for a minute, far beyond the limit of 2 s. Only
    // the typing counts, so four rounds make 0.4 s. The right keys are a, b and, after the
    // Backspace, the composed b, which makes three.
    for (const input of inputs) {
      vi.advanceTimersByTime(100);
      store.getState().pause();
      vi.advanceTimersByTime(60_000);
      expect(store.getState().phase).toBe("running");
      input();
    }
    expect(filed[0]?.record).toMatchObject({ duration_seconds: 0.4, correct_keystrokes: 3 });
  });

  test("can be repeated on its text, restarted on a new one, or ended early", async () => {
    const { store, filed, ports } = createHost();
    // The variant given here replaces the one derived from the config and has to survive both the
    // repeat and the restart.
    await store.getState().launch({ mode: "word_count" }, { variant: "academy:1", locked: true });
    type(store, "ab");
    store.getState().endNow();
    await store.getState().repeat();
    expect(store.getState()).toMatchObject({
      phase: "armed",
      text: "ab cd",
      textLabel: "test",
      result: null,
      lastPress: null,
    });
    // The repeat reuses the text it has, so the provider has been asked only once.
    expect(ports.textProvider.getText).toHaveBeenCalledTimes(1);
    // The d completes the run. The Enter after it lands on a completed run and restarts it with a
    // new text.
    type(store, "ab cd⏎");
    expect(store.getState().phase).toBe("loading");
    // The restart was set off by a key, so there is no promise to await.
    await vi.waitFor(() => expect(store.getState().phase).toBe("armed"));
    expect(ports.textProvider.getText).toHaveBeenCalledTimes(2);
    expect(filed.map((run) => run.modeVariant)).toEqual(["academy:1", "academy:1"]);

    // Going back to setup drops the variant of the launch. The next run is filed under its own
    // mode and word count again, here word_count:25.
    store.getState().backToSetup();
    await store.getState().start();
    type(store, "ab cd");
    expect(filed[2]?.modeVariant).toBe("word_count:25");
  });

  test("that is left is never filed and leaves no timer", async () => {
    const { store, filed, ports, listeners } = createHost();
    for (const leave of ["restart", "backToSetup", "destroy"] as const) {
      await store.getState().launch({});
      type(store, "ab");
      await store.getState()[leave]();
      // Gives a timer that was left behind the time to fire and file the abandoned run.
      vi.advanceTimersByTime(60_000);
      expect(vi.getTimerCount()).toBe(0);
    }
    expect(filed).toEqual([]);
    // Three runs were left but fullscreen was closed only twice, so not every way of leaving
    // closes it.
    expect(ports.fullscreen.exit).toHaveBeenCalledTimes(2);
    expect(listeners.size).toBe(0);
  });

  test("hands over its competition only in challenge mode", async () => {
    const { store, filed } = createHost();
    await store.getState().launch({ mode: "challenge", challengeId: "c1" }, { locked: true });
    type(store, "ab cd");
    // This launch names no challenge, and its run must not be filed with the id of the one before.
    await store.getState().launch({ mode: "timed" });
    type(store, "ab cd");
    expect(filed.map((run) => run.challengeId)).toEqual(["c1", undefined]);
  });

  test("is invalidated by a clock that runs backwards, and can be restarted", async () => {
    const { store, ports } = createHost();
    await store.getState().start();
    type(store, "a");
    // A single reading that lies before the first key is enough to invalidate the run.
    ports.clock.now.mockReturnValueOnce(0);
    store.getState().handleKey("b");
    expect(store.getState()).toMatchObject({
      phase: "error",
      errorMessage: "Session invalidated (clock anomaly) — restart to try again.",
    });
    // An invalidated run has to stop its timer just as a completed one does.
    expect(vi.getTimerCount()).toBe(0);
    await store.getState().restart();
    expect(store.getState()).toMatchObject({ phase: "armed", errorMessage: null });
  });
});

describe("requests that resolve late", () => {
  test("a text never arms over a newer launch", async () => {
    const { store, ports } = createHost();
    const slow = deferred<TypingText>();
    ports.textProvider.getText.mockReturnValueOnce(slow.promise);
    // Left hanging on the slow text while the second launch arms. The stale text arrives last and
    // must be ignored.
    const first = store.getState().launch({});
    await store.getState().launch({});
    slow.resolve({ text: "stale", label: "" });
    await first;
    expect(store.getState()).toMatchObject({ phase: "armed", text: "ab cd" });
    // Typing the newer text without an error shows that the session behind the screen belongs to
    // it too, not just the text on display.
    type(store, "ab cd");
    expect(store.getState().result?.accuracy).toBe(100);
  });

  // Covers a launch that waits for its text, one that waits for fullscreen, and one whose text
  // fails after the user has left.
  test.each(["text", "fullscreen", "failure"])(
    "leaving while a %s is awaited stays",
    async (kind) => {
      const { store, ports } = createHost({ prefs: { typingAutoFullscreen: true } });
      const slow = deferred<never>();
      if (kind === "fullscreen") ports.fullscreen.enter.mockReturnValueOnce(slow.promise);
      else ports.textProvider.getText.mockReturnValueOnce(slow.promise);
      const launch = store.getState().launch({});
      // Lets the launch get as far as the pending call before the user leaves.
      await vi.advanceTimersByTimeAsync(10);
      store.getState().backToSetup();
      if (kind === "failure") slow.reject(new Error("offline"));
      else slow.resolve({ text: "late", label: "" } as never);
      // The launch has to settle without throwing, even where the text was rejected, and must show
      // neither a text nor an error.
      await launch;
      expect(store.getState()).toMatchObject({ phase: "setup", text: null, errorMessage: null });
    },
  );

  test("a restart overtakes a repeat that waits for fullscreen", async () => {
    const { store, ports } = createHost({ prefs: { typingAutoFullscreen: true } });
    await store.getState().start();
    type(store, "ab cd");
    const slow = deferred<void>();
    ports.fullscreen.enter.mockReturnValueOnce(slow.promise);
    // The repeat already has its text and waits for fullscreen alone. When it resumes after the
    // restart, it must not put the old text back.
    const repeat = store.getState().repeat();
    ports.textProvider.getText.mockResolvedValueOnce({ text: "new", label: "" });
    await store.getState().restart();
    slow.resolve();
    await repeat;
    expect(store.getState().text).toBe("new");
  });
});

describe("a text that can't be typed", () => {
  // The rows are a text with unsupported characters, a rejection whose message is shown, a
  // rejection without an error, which gets the general message, and an empty text. The last one
  // arrives without a rejection and is refused afterwards.
  test.each([
    [
      async () => ({ text: "ǎ€", label: "", unsupported: ["ǎ", "€"] }),
      /cannot be typed here: ǎ, €\.$/,
    ],
    [async () => Promise.reject(new Error("Drill text is empty")), /^Drill text is empty$/],
    [async () => Promise.reject(undefined), /^Could not load the text$/],
    [async () => ({ text: "", label: "" }), /^sourceText must not be empty$/],
  ])("shows why", async (getText, message) => {
    const { store, ports } = createHost();
    ports.textProvider.getText.mockImplementationOnce(getText);
    await store.getState().start();
    expect(store.getState().phase).toBe("error");
    expect(store.getState().errorMessage).toMatch(message);
  });

  test("a blank custom text stays in setup", async () => {
    const { store, ports } = createHost();
    store.getState().configure({ mode: "custom", customText: " \n" });
    await store.getState().start();
    // The launch is held back by the blank text as well, but its options are applied first, so the
    // store ends up locked.
    await store.getState().launch({ mode: "custom" }, { locked: true });
    expect(store.getState()).toMatchObject({ phase: "setup", locked: true });
    expect(ports.textProvider.getText).not.toHaveBeenCalled();

    store.getState().configure({ customText: " \u201chi\u201d " });
    await store.getState().start();
    // What is remembered is the cleaned text: the outer spaces are gone and the curly quotes are
    // straight.
    expect(ports.customTexts.remember).toHaveBeenCalledWith('"hi"');
  });
});

describe("wrong keys", () => {
  // The columns are the preferences, the keys, the final caret and the logged categories. A
  // surplus letter doesn't move the caret and by default is taken back at once, which logs a
  // Backspace. With "wait" the wrong x is logged but the b still lands on its own place. With
  // "letter" wrong and surplus letters are both taken back, even where extra letters are shown. In
  // typewriter mode the second x counts as incorrect on the space, and the Backspace is logged
  // without moving the caret from 3.
  const cases: [Partial<TypingUiPrefs>, string, number, string[]][] = [
    // The text is "ab cd": a wrong letter at b, then a surplus one where the space is expected.
    [{ hideExtraLetters: false }, "axx", 2, ["correct", "incorrect", "extra"]],
    [{}, "axx", 2, ["correct", "incorrect", "extra", "backspace"]],
    [{ stopOnError: "wait" }, "axb", 2, ["correct", "incorrect", "correct"]],
    [
      { stopOnError: "letter", hideExtraLetters: false },
      "axbx",
      2,
      ["correct", "incorrect", "backspace", "correct", "extra", "backspace"],
    ],
    [{ typingMode: "typewriter" }, "axx<", 3, ["correct", "incorrect", "incorrect", "backspace"]],
  ];

  test.each(cases)("under %j", async (prefs, keys, caret, categories) => {
    const { store, filed } = createHost({ prefs });
    await store.getState().start();
    type(store, keys);
    expect(store.getState().snapshot?.caret).toBe(caret);
    // Files the unfinished run so that its log can be read, and adds the closing "complete".
    store.getState().endNow();
    expect(written(filed[0]?.log)).toEqual([...categories, "complete"]);
  });

  test("a refused Tab leaves none of its spaces behind", async () => {
    const { store, filed } = createHost({ text: "a\nb" });
    await store.getState().launch({ mode: "code", codeLanguage: "go" });
    // The Tab is typed where a line break is expected, so its four spaces are surplus. Each one
    // has to be taken back, or those left would count as errors.
    type(store, "a⇥⏎b");
    expect(filed[0]?.record.uncorrected_errors).toBe(0);
    expect(written(filed[0]?.log).filter((category) => category === "backspace")).toHaveLength(4);
  });

  test("an emoji is taken back whole, by the user or when refused", async () => {
    // An emoji is two UTF-16 units long, and removing only one would leave half a character. In
    // the first case it is refused as surplus; in the second it is kept after the x until the
    // Backspace takes it.
    for (const [hideExtraLetters, keys] of [
      [true, "ab😀"],
      [false, "abx😀<"],
    ] as const) {
      const { store } = createHost({ prefs: { hideExtraLetters } });
      await store.getState().start();
      type(store, keys);
      // Index 2 is the space of "ab cd", where the surplus letters gather.
      const overflow = hideExtraLetters ? [] : [{ boundaryIndex: 2, text: "x" }];
      expect(store.getState().snapshot).toMatchObject({ caret: 2, overflow });
    }
  });

  test("a Tab types one level of indentation of the snippet's language", async () => {
    for (const [codeLanguage, text] of [
      ["typescript", "{\n  a"],
      ["python", ":\n    a"],
    ] as const) {
      const { store } = createHost({ text });
      await store.getState().launch({ mode: "code", codeLanguage });
      // The first character is the brace or the colon. One Tab then has to fill the whole
      // indentation, two spaces for TypeScript and four for Python, for the final a to complete
      // the snippet without an error.
      type(store, `${text.charAt(0)}⏎⇥a`);
      expect(store.getState().result).toMatchObject({ mode: "code", error_count: 0 });
    }
  });

  test("are remembered where they were typed, and every press is new", async () => {
    const { store } = createHost();
    await store.getState().start();
    type(store, "x");
    const first = store.getState().lastPress;
    // Wrong characters are kept by their position in the text, here the first.
    expect(store.getState().wrongChars.get(0)).toBe("x");
    expect(first).toMatchObject({ key: "x", correct: false });
    type(store, "<x");
    // The Backspace doesn't count as a press, so the number rises by one only. It rises even
    // though the key is the same as before, which lets a repeated key be told from the old one.
    expect(store.getState().lastPress?.seq).toBe((first?.seq ?? 0) + 1);
    type(store, "⇥");
    store.getState().handleKey("Escape");
    // Neither a Tab outside code mode nor Escape counts as a press.
    expect(store.getState().lastPress?.seq).toBe((first?.seq ?? 0) + 1);
  });

  test("with confidence mode Backspace stays inside the word", async () => {
    const { store } = createHost({
      prefs: { confidenceMode: "on", stopOnError: "wait", hideExtraLetters: false },
    });
    await store.getState().start();
    const caretAfter = (keys: string) => {
      type(store, keys);
      return store.getState().snapshot?.caret;
    };
    // The space has closed the first word, so the Backspace can't go back over it and the caret
    // stays at 3.
    expect(caretAfter("ab <")).toBe(3);
    // The wrong x doesn't move the caret under "wait", and the Backspace after it must not reach
    // into the word before.
    expect(caretAfter("x<")).toBe(3);
    expect(store.getState().snapshot?.statuses[3]).toBe("untyped");
    // The c moves the caret to 4 and the first Backspace returns it to 3, the start of the word,
    // where the second has no effect.
    expect(caretAfter("c<<")).toBe(3);
  });
});

describe("compositions", () => {
  test("are typed whole, with one cue and no press", async () => {
    const { store, cues, filed } = createHost({ text: "é où" });
    await store.getState().start();
    // The é is right and the x is surplus, so only the x is taken back. The text then waits for
    // the space.
    store.getState().handleComposition("éx");
    expect(awaitedAfterRefusal(store.getState())).toBe(" ");
    store.getState().handleComposition("x ");
    // This composition ended on the right character, so nothing refused is left to point out.
    expect(awaitedAfterRefusal(store.getState())).toBeNull();
    // One cue for each composition, and a single wrong character makes it an error although the
    // others were right.
    expect(cues).toEqual(["error", "error"]);
    expect(store.getState()).toMatchObject({
      phase: "running",
      lastPress: null,
      snapshot: { caret: 2, overflow: [] },
    });
    // The ù completes the run, and the rest of the composition is dropped without being logged.
    store.getState().handleComposition("où and more");
    expect(cues).toEqual(["error", "error", "click"]);
    // The first three entries come from "éx", the next three from "x ", and the last two right
    // ones from "où".
    expect(written(filed[0]?.log)).toEqual([
      ...[
        "correct",
        "extra",
        "backspace",
        "extra",
        "backspace",
        "correct",
        "correct",
        "correct",
        "complete",
      ],
    ]);
  });
});

describe("preferences", () => {
  test("reach the store, but never an explicit layout", async () => {
    const { store, setPrefs } = createHost();
    setPrefs({ keyboardLayout: "dvorak" });
    expect(store.getState().config.keyboardLayout).toBe("dvorak");
    // A layout named in a launch is pinned, so the preference set afterwards changes neither the
    // config nor the keyboard shown.
    await store.getState().launch({ keyboardLayout: "azerty" });
    setPrefs({ keyboardLayout: "colemak" });
    expect(store.getState()).toMatchObject({
      config: { keyboardLayout: "azerty" },
      keyboardView: "azerty",
    });
    store.getState().backToSetup();
    // The change concerns the caret alone, yet the layout preferred in the meantime takes effect
    // with it, because going back to setup has released the pinned one.
    setPrefs({ caretStyle: "block" });
    expect(store.getState().config.keyboardLayout).toBe("colemak");
    // The toggle is written to the preferences too, not only to the store's own state.
    store.getState().toggleKeyboard();
    expect(store.getState()).toMatchObject({
      keyboardVisible: true,
      prefs: { showOnScreenKeyboard: true },
    });
  });
});
