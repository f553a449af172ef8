/*
 * Checks the figures computed from a keystroke log: speed, accuracy, consistency and duration, the
 * active time under them, and how they are rounded, shown and stored. Some cases build a log
 * directly with `steadyLog` or `control`, which also allows logs that are out of order; others
 * type through a session and read its record.
 */
import { describe, expect, test } from "vitest";
import { activeAt, pauseIntervals, resumeActiveOffsets } from "./active-time";
import type { KeystrokeLog } from "./keystroke-log";
import { formatPercent, formatWpm, roundForStorage } from "./numbers";
import { computeMetrics } from "./session-metrics";
import { buildSessionRecord, SessionRecordSchema } from "./session-record";
import { config, every, steadyLog, typeRun } from "./testing/log-fixture";

/**
 * The "advance" policy moves on past a wrong letter, so errors can be left standing.
 */
const text = (length: number) => config({ sourceText: "a".repeat(length), inputPolicy: "advance" });

describe("computeMetrics", () => {
  test("an empty log has no speed and no errors", () => {
    expect(computeMetrics([], config())).toEqual({
      wpmGross: 0,
      wpmNet: 0,
      accuracy: 100,
      consistency: null,
      durationMs: 0,
      totalKeystrokes: 0,
      correctKeystrokes: 0,
      incorrectKeystrokes: 0,
      uncorrectedErrors: 0,
    });
  });

  // Three right keys are 0.6 words, and in one second that makes 36 a minute. One millisecond less
  // is below `MIN_MEASURABLE_MS`, which gives 0.
  test.each([
    [999, 0],
    [1000, 36],
  ])("measures speed from one second of active time (%i ms)", (endMs, wpmGross) => {
    expect(computeMetrics(steadyLog([0, 1, 2], endMs), text(3)).wpmGross).toBe(wpmGross);
  });

  test("takes standing errors per minute from the net speed, never below 0", () => {
    const right = "a".repeat(300);
    // Ten wrong keys, six of them taken back and typed right.
    const keys = [..."x".repeat(6), ..."<".repeat(6), ...right, ..."x".repeat(4)];
    // The keys fill 304 of the 305 characters, so the run is still open when it is completed at 60
    // s.
    const session = typeRun(
      { sourceText: "a".repeat(305), inputPolicy: "advance" },
      keys.map((key, index) => [key === "<" ? "Backspace" : key, index * 100]),
    );
    session.complete({ timestampMs: 60_000 });
    // 300 right keys in a minute are 60 words, less 4 standing errors: 56. Backspaces are not
    // counted, so 310 keystrokes remain, and 300 / 310 is 96.77 %. Errors taken back still count
    // among the ten.
    expect(session.getResult().record).toMatchObject({
      wpm_gross: 60,
      wpm_net: 56,
      accuracy: 96.77,
      duration_seconds: 60,
      total_keystrokes: 310,
      error_count: 10,
      uncorrected_errors: 4,
    });

    // Twenty standing errors in 10 s are 120 a minute, far more than the gross speed of 6.
    const hopeless = typeRun({ sourceText: "a".repeat(30), inputPolicy: "advance" }, [
      ...[..."aaaaa", ..."x".repeat(20)].map((key, index) => [key, index] as const),
      ["complete", 10_000],
    ]);
    expect(hopeless.getResult().record).toMatchObject({ wpm_gross: 6, wpm_net: 0 });
  });

  // The errors are taken per minute, not as a plain count: 100 right keys in 30 s give 40, and two
  // errors in half a minute cost 4. Over two minutes the same two cost only 1.
  test.each([
    [30_000, 40, 36],
    [120_000, 10, 9],
  ])("two standing errors in %i ms bring a speed of %i down to %i", (endMs, gross, net) => {
    const session = typeRun({ sourceText: "a".repeat(110), inputPolicy: "advance" }, [
      ...[..."a".repeat(100), ..."xx"].map((key, index) => [key, index] as const),
      ["complete", endMs],
    ]);
    expect(session.getResult().record).toMatchObject({ wpm_gross: gross, wpm_net: net });
  });

  // Just short of 12 s the consistency is null, not a low figure.
  test.each([
    [12_000, 100],
    [11_999, null],
    [60_000, 100],
  ])("an even run of %i ms has consistency %s", (endMs, consistency) => {
    const times = every(100, endMs);
    expect(computeMetrics(steadyLog(times, endMs), text(times.length)).consistency).toBe(
      consistency,
    );
  });

  test("an uneven run is less consistent", () => {
    // Keys 100 ms apart run at 120 words a minute, those 400 ms apart at 30. The bounds are wide,
    // so the case pins down a clear drop and no exact value.
    const times = [...every(100, 15_000), ...every(400, 15_000).map((time) => 15_400 + time)];
    const { consistency } = computeMetrics(steadyLog(times, 30_400), text(times.length));
    expect(consistency).toBeGreaterThan(30);
    expect(consistency).toBeLessThan(80);
  });

  test("a log ends at its last completion, or at its last record", () => {
    const log = steadyLog([0, 1500], 4000);
    expect(computeMetrics(log, text(2)).durationMs).toBe(4000);
    // Without the completion at 4000 the last key, at 1500, ends the run.
    expect(computeMetrics(log.slice(0, -1), text(2)).durationMs).toBe(1500);
  });

  // `as const` keeps `kind` a literal, as the log's type needs; otherwise it would widen to
  // `string`.
  const control = (action: "pause" | "resume", timestampMs: number) =>
    ({ kind: "control", action, timestampMs }) as const;

  test.each<[string, KeystrokeLog]>([
    ["timestamps are not monotonic", steadyLog([5, 4], 6)],
    ["pause while already paused", [control("pause", 1), control("pause", 2)]],
    ["resume without pause", [control("resume", 1)]],
    ["pause never resumed", [control("pause", 1)]],
  ])("refuses a log with %s", (message, log) => {
    expect(() => computeMetrics(log, text(2))).toThrow(`invalid log: ${message}`);
  });

  test("pauses are cut out of active time", () => {
    // The pause lasts 30 s. A moment inside it stands still at 20,000, and 50,100 becomes 20,100.
    // The resume, too, lies at 20,000 in active time, where the pause began.
    const intervals = pauseIntervals([control("pause", 20_000), control("resume", 50_000)]);
    expect([20_000, 30_000, 50_100].map((time) => activeAt(time, intervals))).toEqual([
      20_000, 20_000, 20_100,
    ]);
    expect(resumeActiveOffsets(intervals)).toEqual([20_000]);
  });
});

describe("figures", () => {
  // 1.005 * 100 comes out just below 100.5 in a double, and would round down without the nudge.
  // The last row also guards the sign of zero: `toBe` tells -0 from 0.
  test.each([
    [1.005, 1.01],
    [-1.005, -1.01],
    [2.675, 2.68],
    [59.995, 60],
    [-0.001, 0],
  ])("%d is stored as %d", (value, stored) => {
    expect(roundForStorage(value)).toBe(stored);
  });

  test("are shown as whole speeds and percentages with one decimal", () => {
    expect([72.5, 72.49].map(formatWpm)).toEqual(["73", "72"]);
    expect([97.25, 96.75, 100, 0].map(formatPercent)).toEqual(["97.3", "96.8", "100.0", "0.0"]);
  });
});

describe("SessionRecordSchema", () => {
  // A record without a layout is read as "qwerty", but one without a consistency is refused.
  test("fills in the layout but asks for a consistency", () => {
    const { keyboard_layout, ...record } = buildSessionRecord([], config());
    expect(SessionRecordSchema.parse(record).keyboard_layout).toBe("qwerty");
    const { consistency, ...rest } = record;
    expect(SessionRecordSchema.safeParse(rest).success).toBe(false);
  });
});
