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
   * the run again from its text and keys. Those too many leave no mark.
   */
  key(actual: string): void;
  /** Takes back the last key, for the next one to type its character again. */
  back(): void;
  complete(): RunTelemetry;
}

/** A longer wait before a text is no part of the typing. */
const BREATH_MS = 2_000;

/** Keys on neighbouring characters: a new stretch begins where the player went back to. */
interface Stretch {
  id: string;
  from: number;
  sinceMs: number;
  keys: { actual: string; atMs: number }[];
}

interface ShownText {
  text: string;
  atMs: number;
  stretches: Stretch[];
}

/** Keeps what was asked for and what was typed, on a clock that starts held. */
export function createRunRecorder(
  keyboardLayout: KeyboardLayout,
  now = () => performance.now(),
): RunRecorder {
  const startedAtEpochMs = Date.now();
  const texts: ShownText[] = [];
  let passed = 0;
  let runningSince: number | null = null;
  let interrupted = false;
  let caret = 0;
  let surplus = 0;
  let count = 0;

  const startStretch = (from: number): Stretch => ({
    id: String(++count),
    from,
    sinceMs: elapsed(),
    keys: [],
  });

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
      if (elapsed() - (texts.at(-1)?.atMs ?? 0) > BREATH_MS) hold();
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
      texts.push({ text: `${expected} `, atMs: elapsed(), stretches: [startStretch(0)] });
      caret = 0;
      surplus = 0;
    },
    key(actual) {
      const shown = texts.at(-1);
      if (!shown) return;
      run();
      // A key too many would be scored against the text that follows.
      if (caret === shown.text.length) {
        surplus += 1;
        return;
      }
      shown.stretches.at(-1)?.keys.push({ actual, atMs: elapsed() });
      caret += 1;
    },
    back() {
      if (surplus > 0) {
        surplus -= 1;
        return;
      }
      if (caret === 0) return;
      caret -= 1;
      const { stretches } = texts.at(-1) as ShownText;
      if (stretches.at(-1)?.keys.length === 0) stretches.pop();
      stretches.push(startStretch(caret));
    },
    complete() {
      const events: TelemetryEvent[] = [
        { kind: "control", action: "start", atMs: 0 },
        ...texts.flatMap(toEvents),
        { kind: "control", action: "complete", atMs: elapsed() },
      ];
      return {
        profile: "keystroke.v1",
        context: { language: "en", keyboardLayout, inputModality: "keyboard", startedAtEpochMs },
        events,
      };
    },
  };
}

/**
 * The app gives each key on a stimulus the next character from where the stimulus's text begins, and
 * lets it run on. So the text is cut where a stretch begins, and a stretch that begins where another
 * did gets a stimulus without a text of its own.
 */
function toEvents({ text, stretches }: ShownText): TelemetryEvent[] {
  const shown = stretches
    .toSorted((a, b) => a.from - b.from)
    .map(
      ({ id, from, sinceMs }, index, inOrder): TelemetryEvent => ({
        kind: "stimulus",
        id,
        expected: text.slice(from, inOrder[index + 1]?.from),
        shownAtMs: sinceMs,
        grain: "text",
      }),
    );
  const typed = stretches.flatMap(({ id, from, keys }) =>
    keys.map(({ actual, atMs }, offset): TelemetryEvent => {
      const expected = text.charAt(from + offset);
      const correct = actual === expected;
      return { kind: "keystroke", stimulusId: id, expected, actual, atMs, correct };
    }),
  );
  return [...shown, ...typed];
}
