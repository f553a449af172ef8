import type { KeyboardLayout } from "@quillfield/engine";
import type { RunTelemetry, TelemetryEvent } from "@quillfield/validators/games";

export interface RunRecorder {
  /** Milliseconds on the run's own clock. */
  elapsed(): number;
  /** Stops the clock while no key is wanted; `run` lets it go on. */
  hold(): void;
  run(): void;
  /** Stops it after a while, for a player who takes a breath; the next key lets it go on. */
  breathe(): void;
  /** Stops it for the player, until `resume`. */
  pause(): void;
  resume(): void;
  /** The text that the next keys are typed against. */
  show(expected: string): void;
  /**
   * Every key takes the next character of the text shown, right or wrong: that is how the app scores
   * the run again from its text and keys.
   */
  key(actual: string): void;
  complete(): RunTelemetry;
}

/** A longer wait before a text is no part of the typing. */
const BREATH_MS = 2_000;

/** Keeps what was asked for and what was typed, on a clock that starts held. */
export function createRunRecorder(
  keyboardLayout: KeyboardLayout,
  now = () => performance.now(),
): RunRecorder {
  const startedAtEpochMs = Date.now();
  const events: TelemetryEvent[] = [{ kind: "control", action: "start", atMs: 0 }];
  let passed = 0;
  let runningSince: number | null = null;
  let interrupted = false;
  let shown = { id: "", text: "", typed: 0, atMs: 0 };
  let count = 0;

  const elapsed = () =>
    Math.round((passed + (runningSince === null ? 0 : now() - runningSince)) * 10) / 10;

  function hold() {
    passed = elapsed();
    runningSince = null;
  }
  function run() {
    runningSince ??= now();
  }

  return {
    elapsed,
    hold,
    run,
    breathe() {
      if (elapsed() - shown.atMs > BREATH_MS) hold();
    },
    pause() {
      interrupted ||= runningSince !== null;
      hold();
    },
    resume() {
      if (interrupted) run();
      interrupted = false;
    },
    show(expected) {
      // Typed or not, the space keeps this text apart from the next.
      shown = { id: String(++count), text: `${expected} `, typed: 0, atMs: elapsed() };
      events.push({
        kind: "stimulus",
        id: shown.id,
        expected: shown.text,
        shownAtMs: shown.atMs,
        grain: "text",
      });
    },
    key(actual) {
      const expected = shown.text.charAt(shown.typed);
      // A key too many would be scored against the text that follows.
      if (!expected) return;
      run();
      shown.typed += 1;
      events.push({
        kind: "keystroke",
        stimulusId: shown.id,
        expected,
        actual,
        atMs: elapsed(),
        correct: actual === expected,
      });
    },
    complete() {
      events.push({ kind: "control", action: "complete", atMs: elapsed() });
      return {
        profile: "keystroke.v1",
        context: { language: "en", keyboardLayout, inputModality: "keyboard", startedAtEpochMs },
        events,
      };
    },
  };
}
