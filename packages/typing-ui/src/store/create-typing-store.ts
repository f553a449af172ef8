/*
 * Moves a typing surface between setup, loading, armed, running, complete and error. A request
 * fetches a text, builds a run and arms it; input then goes to that run, and the session's status
 * decides what is copied back into the state, down to the filed result. The run, its ticker and
 * the overrides live in the closure, so subscribers see only what is set on the store. A new
 * request first drops the old run and outdates any answer still awaited, which is why async steps
 * ask whether they are current before writing.
 */
import { createAnswerGuard } from "@quillfield/app-state";
import { buildSessionAnalysis, type KeystrokeLog, type SessionConfig } from "@quillfield/engine";
import { createStore } from "zustand/vanilla";
import type { CompletedSession, TypingPorts } from "../ports/typing-ports";
import { normalizeCustomText } from "../texts/custom-text";
import { DEFAULT_MODE_CONFIG, type ModeConfig } from "../texts/mode-config";
import { resolvePolicy } from "./key-kind";
import { modeVariant } from "./mode-variant";
import { createTypingRun, type TypingRun } from "./typing-run";
import type { CharacterBreakdown, RunFields, TypingState, TypingStore } from "./typing-state";

const TICK_MS = 100;
const CLOCK_ANOMALY = "Session invalidated (clock anomaly) — restart to try again.";

const noRun = (): RunFields => ({
  text: null,
  textLabel: null,
  snapshot: null,
  wrongChars: new Map(),
  live: { liveWpm: 0, grossWpm: 0, accuracy: null, elapsedMs: 0 },
  result: null,
  sessionId: null,
  breakdown: null,
  analysis: null,
  errorMessage: null,
  lastPress: null,
  refusedAt: null,
});

/**
 * Drives one run at a time for a typing surface. No action throws: what fails puts the store into
 * its "error" phase.
 */
export function createTypingStore(ports: TypingPorts): TypingStore {
  // Set from arming until the run finishes or a newer request begins. A session invalidated by the
  // clock stays here, but the "error" phase keeps keys away from it.
  let run: TypingRun | undefined;
  let ticker: ReturnType<typeof setInterval> | undefined;
  let variantOverride: string | undefined;
  // While true, a changed layout preference no longer alters the config; going back to setup
  // clears it.
  let layoutOverridden = false;
  // Counts on across runs, so pressing the same key twice still gives two different
  // `lastPress.seq` values.
  let presses = 0;
  /** Whatever waits for a text or for fullscreen gives way once a newer request has begun. */
  const answers = createAnswerGuard();

  const now = () => ports.clock.now();
  const leaveFullscreen = () => void quietly(() => ports.fullscreen.exit());

  function beginRequest(): () => boolean {
    answers.drop();
    run?.session.abandon();
    run = undefined;
    clearInterval(ticker);
    return answers.expect();
  }

  async function fetchAndArm(): Promise<void> {
    const isCurrent = beginRequest();
    set({ phase: "loading" });
    try {
      const { text, label, unsupported } = await ports.textProvider.getText({
        config: get().config,
      });
      // A newer request may have begun during the fetch and now owns the phase, so an outdated
      // answer writes nothing, and neither does its error below.
      if (!isCurrent()) return;
      if (unsupported?.length) {
        const list = unsupported.join(", ");
        throw new Error(`This text contains characters that cannot be typed here: ${list}.`);
      }
      await arm(text, label, isCurrent);
    } catch (error) {
      if (isCurrent()) set({ phase: "error", errorMessage: messageOf(error) });
    }
  }

  async function arm(text: string, label: string, isCurrent: () => boolean): Promise<void> {
    const { config, prefs } = get();
    const armed = createTypingRun(sessionConfig(text, config, prefs));
    ports.sound.prepare?.();
    // `run` is still undefined during this wait, so keys are dropped until the text is armed. A
    // refused fullscreen doesn't stop the arming.
    if (prefs.typingAutoFullscreen) await quietly(() => ports.fullscreen.enter());
    if (!isCurrent()) return;
    run = armed;
    // `noRun()` comes first so that the fields after it win; it clears the last run's result,
    // breakdown and error message.
    set({
      ...noRun(),
      phase: "armed",
      text,
      textLabel: label,
      snapshot: armed.snapshot(),
      wrongChars: armed.wrongChars,
      keyboardView: config.keyboardLayout,
    });
  }

  /** Brings the state up to the session after an input, a tick or an ending. */
  function publish(current: TypingRun): void {
    const { status } = current.session;
    if (status === "INVALIDATED") {
      clearInterval(ticker);
      set({ phase: "error", errorMessage: CLOCK_ANOMALY });
    } else if (status === "COMPLETE") {
      finish(current);
    } else {
      // Holds once per run, at the input that makes the session active. Resuming after a pause
      // finds the phase already "running", so no second interval starts.
      const starts = status === "ACTIVE" && get().phase === "armed";
      if (starts) ticker = setInterval(tick, TICK_MS);
      const live = current.session.getLiveMetrics();
      const { refusedAt } = current;
      set({ snapshot: current.snapshot(), live, refusedAt, ...(starts && { phase: "running" }) });
    }
  }

  function tick(): void {
    // The interval goes on firing during a pause; this check makes those ticks do nothing.
    if (run?.session.status !== "ACTIVE") return;
    const { session } = run;
    session.tick(now());
    const live = session.getLiveMetrics();
    const { mode, durationSeconds } = get().config;
    // With `durationSeconds` at 30, the first tick that reads 30000 ms or more ends the run, so it
    // can end slightly late.
    if (mode === "timed" && live.elapsedMs >= durationSeconds * 1000) endNow();
    else set({ live });
  }

  function endNow(): void {
    // Only an active session is completed, so a paused one is resumed first. One that is still not
    // active is left as it is.
    run?.session.resume({ timestampMs: now() });
    if (run?.session.status !== "ACTIVE") return;
    run.session.complete({ timestampMs: now() });
    publish(run);
  }

  function finish({ session, snapshot }: TypingRun): void {
    // Letting go of the run first is what files it once, whatever the sink calls in return.
    run = undefined;
    clearInterval(ticker);
    const { record, log } = session.getResult();
    const { config } = get();
    const completed: CompletedSession = {
      record,
      log,
      sourceText: session.config.sourceText,
      analysis: buildSessionAnalysis(log),
      modeVariant: variantOverride ?? modeVariant(config),
      ...(config.mode === "challenge" && config.challengeId
        ? { challengeId: config.challengeId }
        : undefined),
    };
    // `file` runs while this object is being built, so a sink that reads the store still sees the
    // phase from before "complete".
    set({
      phase: "complete",
      result: record,
      sessionId: file(completed),
      analysis: completed.analysis,
      snapshot: snapshot(),
      live: session.getLiveMetrics(),
      breakdown: { ...countCategories(log), uncorrected: record.uncorrected_errors },
    });
  }

  // Gives null when the sink throws or returns nothing; the result is shown either way, only
  // without a session id.
  function file(completed: CompletedSession): string | null {
    try {
      return ports.resultsSink.complete(completed)?.sessionId ?? null;
    } catch (error) {
      console.error("[typing] a finished run could not be filed", error);
      return null;
    }
  }

  const initialPrefs = ports.preferences.get();

  const store = createStore<TypingState>()(() => ({
    ...noRun(),
    phase: "setup",
    config: { ...DEFAULT_MODE_CONFIG, keyboardLayout: initialPrefs.keyboardLayout },
    prefs: initialPrefs,
    sessionReview: ports.sessionReview ?? null,
    customTexts: ports.customTexts ?? null,
    focused: true,
    locked: false,
    keyboardVisible: initialPrefs.showOnScreenKeyboard,
    keyboardView: initialPrefs.keyboardLayout,

    configure(patch) {
      if (get().phase !== "setup") return;
      if (patch.keyboardLayout) layoutOverridden = true;
      set(({ config }) => ({ config: { ...config, ...patch } }));
    },

    toggleKeyboard() {
      const keyboardVisible = !get().keyboardVisible;
      set({ keyboardVisible });
      ports.preferences.set?.("showOnScreenKeyboard", keyboardVisible);
    },

    // The view changes in any phase, but `configure` ignores the layout outside "setup", so a run
    // under way keeps its config.
    setKeyboardView(layout) {
      set({ keyboardView: layout });
      get().configure({ keyboardLayout: layout });
    },

    async start() {
      const { phase, config } = get();
      if (phase !== "setup" && phase !== "error") return;
      if (config.mode === "custom") {
        if (isBlank(config.customText)) return;
        const text = normalizeCustomText(config.customText);
        void quietly(() => ports.customTexts?.remember(text));
      }
      await fetchAndArm();
    },

    async launch(preset, { locked = false, variant } = {}) {
      beginRequest();
      const config = { ...get().config, ...preset };
      // Assigned even when undefined, so a variant from an earlier launch doesn't label this one.
      variantOverride = variant;
      if (preset.keyboardLayout) layoutOverridden = true;
      const next = { config, locked, keyboardView: config.keyboardLayout };
      if (config.mode === "custom" && isBlank(config.customText)) {
        set({ ...noRun(), ...next, phase: "setup" });
        return;
      }
      // The other fields of the previous run stay in the state while the text loads; `arm`
      // replaces them.
      set({ ...next, lastPress: null });
      await fetchAndArm();
    },

    async restart() {
      const { phase } = get();
      if (phase !== "setup" && phase !== "loading") await fetchAndArm();
    },

    pause: () => void run?.session.pause({ timestampMs: now() }),

    endNow,

    // Arms the same text without asking the provider, but with the current config and preferences.
    // `beginRequest()` is evaluated as an argument, so the old run is gone before `arm` starts.
    async repeat() {
      const { phase, text, textLabel } = get();
      if (phase === "complete" && text !== null) await arm(text, textLabel ?? "", beginRequest());
    },

    backToSetup() {
      beginRequest();
      layoutOverridden = false;
      variantOverride = undefined;
      leaveFullscreen();
      set(({ config }) => ({
        ...noRun(),
        phase: "setup",
        locked: false,
        keyboardView: config.keyboardLayout,
      }));
    },

    handleKey(key) {
      const timestampMs = now();
      const { phase, prefs } = get();
      // `phase` was read before the restart, so the check below still sees "complete" and this
      // Enter isn't typed into the new run.
      if (phase === "complete" && key === "Enter") void get().restart();
      if (!run || (phase !== "armed" && phase !== "running")) return;
      const current = run;
      if (key === "Backspace") {
        current.session.resume({ timestampMs });
        current.backspace(prefs, timestampMs);
      } else {
        // Classified before resuming, so an ignored key, such as Tab outside code mode, doesn't
        // wake a paused session.
        const kind = current.classify(key);
        if (kind === "ignored") return;
        current.session.resume({ timestampMs });
        presses += 1;
        const correct = kind === "correct" || kind === "correct-boundary";
        set({ lastPress: { key, correct, seq: presses } });
        play(current.type(key, kind, prefs, timestampMs));
      }
      publish(current);
    },

    handleComposition(text) {
      const { phase, prefs } = get();
      if (!run || (phase !== "armed" && phase !== "running")) return;
      const current = run;
      const timestampMs = now();
      current.session.resume({ timestampMs });
      play(current.compose(text, prefs, timestampMs));
      publish(current);
    },

    setFocused: (focused) => set({ focused }),

    destroy() {
      beginRequest();
      unsubscribe();
      leaveFullscreen();
    },
  }));

  // The actions above use these names only when called. The initializer itself must not, since
  // they don't exist until `createStore` returns.
  const { getState: get, setState: set } = store;

  const play = (cue: "click" | "error" | undefined) => {
    if (cue) ports.sound[cue]();
  };

  const unsubscribe = ports.preferences.subscribe((prefs) => {
    const { keyboardLayout, showOnScreenKeyboard: keyboardVisible } = prefs;
    const { config } = get();
    // A layout chosen through `configure` or `launch` wins over the preference. The session
    // already armed keeps the layout and policy it was built with.
    const follows = !layoutOverridden && config.keyboardLayout !== keyboardLayout;
    set({ prefs, keyboardVisible, ...(follows && { config: { ...config, keyboardLayout } }) });
  });

  return store;
}

function sessionConfig(
  sourceText: string,
  { mode, codeLanguage, keyboardLayout }: ModeConfig,
  prefs: TypingState["prefs"],
): SessionConfig {
  return {
    sourceText,
    inputPolicy: resolvePolicy(prefs),
    mode,
    language: "en",
    keyboardLayout,
    // One Tab types one level of the snippet's own indentation.
    ...(mode === "code" && codeLanguage === "typescript" && { tabWidth: 2 }),
  };
}

/**
 * Counts what was typed, not what remains: two correct keys, one wrong one and a backspace give
 * correct 2, incorrect 1, although the error was removed.
 */
function countCategories(log: KeystrokeLog): Omit<CharacterBreakdown, "uncorrected"> {
  const counts = { correct: 0, incorrect: 0, extra: 0 };
  for (const record of log) {
    if (record.kind === "keystroke" && record.category !== "backspace") {
      counts[record.category] += 1;
    }
  }
  return counts;
}

const isBlank = (text: string) => text.trim() === "";

/**
 * A thrown string is shown as it is; an empty message or any other value gets the fallback.
 */
function messageOf(error: unknown): string {
  const message = error instanceof Error ? error.message : error;
  return typeof message === "string" && message !== "" ? message : "Could not load the text";
}

/** For ports whose failure must not stop typing. */
async function quietly(work: () => unknown): Promise<void> {
  // Awaiting inside the `try` catches a synchronous throw as well as a rejected promise.
  try {
    await work();
  } catch {}
}
