/*
 * Checks the timeline and what is read from it: positions, steps, errors, text and speed. Short
 * hand-made logs pin the exact limits, where a millisecond or an equal time changes the answer.
 * Sample runs under each input policy then compare the text reader with a plain fold over the
 * events, and the text rebuilt from a log with the text that was typed.
 */
import {
  applyRecord,
  createInputState,
  INPUT_POLICIES,
  type KeystrokeLog,
  snapshot,
} from "@quillfield/engine";
import { describe, expect, test } from "vitest";
import { typeSampleRun } from "../../test/sample-runs";
import { buildTimeline } from "./build-timeline";
import { textFromLog } from "./text-from-log";
import { createTextReader } from "./text-state";
import {
  activeMsForCursor,
  nextErrorMs,
  prevErrorMs,
  stateAt,
  stepFrom,
} from "./timeline-position";
import { wpmAt } from "./wpm-at";

/**
 * Index and letter stay the same for all of these keys, since the timeline tests look at times and
 * categories alone.
 */
const key = (timestampMs: number, category: "correct" | "incorrect" | "backspace" = "correct") =>
  ({
    kind: "keystroke",
    index: 0,
    expected: "a",
    pressed: "a",
    category,
    timestampMs,
  }) as const;
const control = (action: "pause" | "resume", timestampMs: number) =>
  ({ kind: "control", action, timestampMs }) as const;
const timelineOf = (log: KeystrokeLog) =>
  buildTimeline(log, { sourceText: "aaaaaa", inputPolicy: "standard" });

describe("buildTimeline", () => {
  // The pause from 1100 to 3100 takes 2000 ms off all later keys, so 3200 becomes 1200 and 5200
  // becomes 3200. The gap of 499 ms leaves no mark, the one of 500 does, and 2000 counts as wide.
  // Notches of pauses come before those of gaps, so the list isn't in order of time. The closing
  // control record at 9000 adds nothing to the total.
  test("takes pauses off the axis and marks them and long gaps", () => {
    const timeline = timelineOf([
      ...[key(0), key(499), key(999), control("pause", 1100), control("resume", 3100)],
      ...[key(3200), key(5200)],
      { kind: "control", action: "complete", timestampMs: 9000 },
    ]);
    expect(timeline.events.map((event) => event.activeMs)).toEqual([0, 499, 999, 1200, 3200]);
    expect(timeline.totalActiveMs).toBe(3200);
    expect(timeline.pauseNotches).toEqual([
      { activeMs: 1100, wide: true },
      { activeMs: 499, wide: false },
      { activeMs: 1200, wide: true },
    ]);
  });

  test("refuses pauses that don't pair up", () => {
    expect(() => timelineOf([key(0), control("pause", 10)])).toThrow("pause never resumed");
  });
});

describe("positions on a timeline", () => {
  const timeline = timelineOf([
    ...[key(0), key(100, "incorrect"), key(200, "incorrect"), key(200, "backspace"), key(300)],
  ]);

  // The error and the backspace at 200 happen together, so the count goes from 2 to 4 there.
  // Cursors outside the log are held to its ends.
  test("count events that happened, several at once where their times are equal", () => {
    expect([0, 199.9, 200, 300].map((ms) => stateAt(timeline, ms).eventCursor)).toEqual([
      ...[1, 2, 4, 5],
    ]);
    expect([-1, 1, 4, 9].map((cursor) => activeMsForCursor(timeline, cursor))).toEqual([
      ...[0, 0, 200, 300],
    ]);
  });

  // From 200 one event back is still at 200, so the step goes on to 100, the last earlier time. A
  // step beyond either end stays at that end.
  test.each([
    [0, 1, 100],
    [100, 1, 200],
    [200, 1, 300],
    [300, 1, 300],
    [300, -1, 200],
    [250, -1, 100],
    [200, -1, 100],
    [100, -1, 0],
    [0, -1, 0],
  ])("step from %d by %d to %d", (from, count, to) => {
    expect(stepFrom(timeline, from, count)).toBe(to);
  });

  // An error right at the playhead counts in neither direction, so repeated jumps move on instead
  // of sticking.
  test("find the errors beside the playhead", () => {
    expect([0, 100, 200].map((ms) => nextErrorMs(timeline, ms))).toEqual([100, 200, null]);
    expect([300, 200, 100].map((ms) => prevErrorMs(timeline, ms))).toEqual([200, 100, null]);
  });
});

describe("createTextReader", () => {
  const text = "The quick brown fox, and\nwhat it jumps over. ".repeat(40);

  test.each(INPUT_POLICIES)("is as exact as a fold from the start under %s", (inputPolicy) => {
    const { log } = typeSampleRun(5, text, { inputPolicy });
    const timeline = buildTimeline(log, { sourceText: text, inputPolicy });
    // The reader keeps a copy of its state after every 500 events; a run this long makes it cross
    // several of them.
    expect(timeline.events.length).toBeGreaterThan(1500);
    const read = createTextReader(timeline);
    // The order matters: the reader keeps its state between calls, so the shares mix long jumps
    // ahead, jumps back and the small step from 0.2 to 0.21, and return to 0 at the end.
    for (const share of [0, 0.9, 0.2, 0.21, 1, 0.55, 0.3, 0.99, 0]) {
      const activeMs = share * timeline.totalActiveMs;
      const folded = createInputState(timeline);
      for (const event of timeline.events) {
        if (event.activeMs <= activeMs) applyRecord(folded, event.record);
      }
      expect(read(activeMs)).toEqual(snapshot(folded));
    }
  });

  test("refuses an empty text", () => {
    expect(() => createTextReader({ ...timelineOf([]), sourceText: "" })).toThrow("empty");
  });
});

test.each(INPUT_POLICIES)("textFromLog finds the text of a run under %s", (inputPolicy) => {
  const text = "One line,\nand another one. ".repeat(20);
  expect(textFromLog(typeSampleRun(3, text, { inputPolicy }).log)).toBe(text);
});

// At 1.25 s a quarter of the way from 40 to 60 gives 45. Before the first sample and after the
// last the nearest one holds, and no samples give 0.
test("wpmAt reads between the seconds and holds at the ends", () => {
  const sample = (tSeconds: number, netWpm: number) =>
    ({ tSeconds, netWpm, rawWpm: 0, hasError: false }) as const;
  const series = [sample(1, 40), sample(2, 60)];
  expect([0, 1, 1.25, 2, 9].map((seconds) => wpmAt(series, seconds))).toEqual([40, 40, 45, 60, 60]);
  expect(wpmAt([], 3)).toBe(0);
});
