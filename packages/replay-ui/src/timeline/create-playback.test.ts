/*
 * Drives the playback store and the shortcut mapping without a browser's clock or frames. One
 * three-key timeline, with its error at 100 ms and its end at 200.5 ms, serves all the tests. The
 * stubs share a hand-set clock and one slot for the waiting frame, so a test moves time by passing
 * frames and then reads the store.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { buildTimeline } from "./build-timeline";
import { createPlayback } from "./create-playback";
import { runShortcut } from "./use-replay-shortcuts";

const timeline = buildTimeline(
  [0, 100, 200.5].map((timestampMs, index) => ({
    kind: "keystroke",
    index,
    expected: "a",
    pressed: "a",
    category: index === 1 ? "incorrect" : "correct",
    timestampMs,
  })),
  { sourceText: "aaa", inputPolicy: "advance" },
);

let nowMs = 0;
let pending: ((nowMs: number) => void) | undefined;
/**
 * Empties the slot before the callback runs, because the callback may ask for its next frame and
 * that request must survive.
 */
const passFrame = (ms: number) => {
  nowMs += ms;
  const frame = pending;
  pending = undefined;
  frame?.(nowMs);
};

beforeEach(() => {
  nowMs = 1000;
  vi.spyOn(performance, "now").mockImplementation(() => nowMs);
  vi.stubGlobal("requestAnimationFrame", (frame: typeof pending) => {
    pending = frame;
    return 1;
  });
  vi.stubGlobal("cancelAnimationFrame", () => {
    pending = undefined;
  });
});
afterEach(() => {
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

// Playing starts at 1000, so the frame at 995 counts as no time. The next adds 15 ms at speed 1,
// then 20 ms at speed 4 add 80, which makes 95. The last would reach 495 and is held at 200.5 with
// no frame left waiting.
test("plays at the speed of each moment and stops at the end", () => {
  const playback = createPlayback(timeline);
  playback.getState().play();
  passFrame(-5);
  expect(playback.getState().elapsedMs).toBe(0);
  passFrame(15);
  playback.getState().setSpeed(4);
  passFrame(20);
  expect(playback.getState().elapsedMs).toBe(95);
  passFrame(100);
  expect(playback.getState()).toMatchObject({ elapsedMs: 200.5, isPlaying: false });
  expect(pending).toBeUndefined();
});

// The time past the end is dropped: 300 ms on a 200.5 ms timeline lands on 0, not on 99.5.
test("starts over while it loops", () => {
  const playback = createPlayback(timeline);
  playback.getState().play();
  playback.getState().toggleLoop();
  passFrame(300);
  expect(playback.getState()).toMatchObject({ elapsedMs: 0, isPlaying: true });
  passFrame(10);
  expect(playback.getState().elapsedMs).toBe(10);
});

test("stops for a step and for an error, and plays on when there is none", () => {
  const playback = createPlayback(timeline);
  const { play, seek, nextError, step } = playback.getState();
  play();
  nextError();
  expect(playback.getState()).toMatchObject({ elapsedMs: 100, isPlaying: false });
  play();
  // The playhead already stands on the sole error, so the search finds none and playing goes on.
  nextError();
  expect(playback.getState().isPlaying).toBe(true);
  step(1);
  expect(playback.getState()).toMatchObject({ elapsedMs: 200.5, isPlaying: false });
  seek(-50);
  expect(playback.getState().elapsedMs).toBe(0);
});

test.each([
  [" ", false, "toggle", []],
  ["0", false, "setSpeed", [10]],
  ["ArrowLeft", false, "step", [-1]],
  ["E", true, "prevError", []],
  ["E", false, "nextError", []],
  ["R", false, "restart", []],
  ["l", false, "toggleLoop", []],
] as const)("the key %j (shift %s) calls %s", (key, shiftKey, action, values) => {
  const controller = createPlayback(timeline).getState();
  const called = vi.spyOn(controller, action);
  // Space and the arrow are the keys here whose default action the page must give up.
  expect(runShortcut(controller, { key, shiftKey })).toBe(key === " " || key === "ArrowLeft");
  expect(called).toHaveBeenCalledExactlyOnceWith(...values);
});
