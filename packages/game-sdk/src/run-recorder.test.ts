/*
 * Drives the run recorder on a hand-moved clock, so every time is exact and no test waits. Two
 * tests pass the finished telemetry through the app's own schema before checking how each key was
 * matched to its text; the other two read only the elapsed time, across holds, pauses and breaths.
 */
import { RunTelemetry } from "@quillfield/validators/games";
import { expect, test } from "vitest";
import { createRunRecorder } from "./run-recorder";

function startRecorder() {
  // Not zero, so a recorder that reported raw clock readings instead of its own elapsed time would
  // fail.
  let now = 5_000;
  const recorder = createRunRecorder("qwerty", () => now);
  const typeAfter = (milliseconds: number, key: string) => {
    // Time moves before the key, so the first key after 100 ms is stamped 100, not 0.
    now += milliseconds;
    recorder.key(key);
  };
  const wait = (milliseconds: number) => {
    now += milliseconds;
  };
  return { recorder, typeAfter, wait };
}

test("every key takes the next character of its text, right or wrong", () => {
  const { recorder, typeAfter } = startRecorder();
  recorder.run();
  recorder.show("ab");
  for (const key of ["a", "x", " ", "y"]) typeAfter(100, key);
  recorder.show("c");
  typeAfter(100, "c");

  const { events } = RunTelemetry.parse(recorder.complete());
  expect(events.flatMap((event) => (event.kind === "stimulus" ? event.expected : []))).toEqual([
    "ab ",
    "c ",
  ]);
  // The fourth key had no character left: the text that follows must not be scored with it.
  expect(
    events.flatMap((event) =>
      event.kind === "keystroke" ? [[event.expected, event.actual, event.correct, event.atMs]] : [],
    ),
  ).toEqual([
    ["a", "a", true, 100],
    ["b", "x", false, 200],
    [" ", " ", true, 300],
    ["c", "c", true, 500],
  ]);
});

test("a character typed again is judged again, and the text stands there once", () => {
  const { recorder, typeAfter } = startRecorder();
  recorder.run();
  // With no text shown yet, this must change nothing.
  recorder.back();
  recorder.show("other");
  const type = (keys: string) => {
    for (const key of keys) {
      if (key === "<") recorder.back();
      else typeAfter(100, key);
    }
  };
  // Stretches begin at 0, 1, 3, 1 and 5. The second "#" finds no character left, so the first "<"
  // after it only cancels that surplus and the next one steps back to 5.
  type("oxh<<ther<<er<<<<ther##<< ");

  const { events } = RunTelemetry.parse(recorder.complete());
  const stimuli = events.filter((event) => event.kind === "stimulus");
  // Sorted by start, the pieces are "o", "", "th", "er" and " ": the repeated start at 1 adds no
  // text.
  expect(stimuli.map(({ expected }) => expected).join("")).toBe("other ");
  // As the app reads it: each key takes the next character from its stimulus on.
  const carets = new Map<string | undefined, number>();
  let end = 0;
  for (const { id, expected } of stimuli) {
    carets.set(id, end);
    end += expected.length;
  }
  const judged = events.flatMap((event) => {
    if (event.kind !== "keystroke") return [];
    const at = carets.get(event.stimulusId) ?? Number.NaN;
    carets.set(event.stimulusId, at + 1);
    expect(event.expected).toBe("other ".charAt(at));
    return event.correct ? at : `${event.actual} at ${at}`;
  });
  expect(judged).toEqual([0, "x at 1", 2, 1, 2, 3, 4, 3, 4, 1, 2, 3, 4, "# at 5", 5]);
});

test("the clock stands still while it is held and while the player pauses", () => {
  const { recorder, wait } = startRecorder();
  wait(1_000);
  expect(recorder.elapsed()).toBe(0);
  recorder.run();
  wait(200);
  recorder.pause();
  // The second pause finds the clock already stopped and must not forget that it was running.
  recorder.pause();
  wait(9_000);
  recorder.resume();
  wait(50);
  recorder.hold();
  wait(700);
  // A pause while it is held must not set it going.
  recorder.pause();
  recorder.resume();
  wait(700);
  expect(recorder.elapsed()).toBe(250);
});

test("a long breath before a text counts only at its start", () => {
  const { recorder, typeAfter, wait } = startRecorder();
  recorder.run();
  recorder.show("a");
  wait(1_900);
  // At 1,900 ms the limit of 2,000 isn't passed, so the clock runs on; at 2,100 the next call
  // stops it.
  recorder.breathe();
  wait(200);
  recorder.breathe();
  wait(60_000);
  // The key restarts the clock at 2,100, leaving out the minute; the last 100 ms make 2,200.
  typeAfter(0, "a");
  wait(100);
  expect(recorder.elapsed()).toBe(2_200);
});
