/*
 * Checks the two speed calculations: the live figures, fed key by key, and the series computed
 * from a whole log. Key times are chosen so that the expected speeds can be worked out by hand, at
 * five keys to a word. Both parts also check that a pause restarts the rolling window.
 */
import { describe, expect, test } from "vitest";
import { LiveProjection } from "./live-projection";
import { sampleSeries } from "./speed-series";
import { every, steadyLog, typeRun } from "./testing/log-fixture";

describe("LiveProjection", () => {
  const typed = (times: readonly number[]) => {
    const live = new LiveProjection();
    for (const time of times) live.pushKeystroke("correct", time);
    return live;
  };

  test("shows the last ten seconds beside the whole run", () => {
    // Keys at 0, 200 and so on to 5000 make 26, so the gross speed is 26 / 5 words in 1/12 minute,
    // or 62.4. The live figure of 60 matches 25 keys, without the one at 0.
    const live = typed(every(200, 5000));
    expect(live.metricsAt(5000)).toEqual({
      liveWpm: 60,
      grossWpm: expect.closeTo(62.4),
      accuracy: 100,
      elapsedMs: 5000,
    });
    // The window now opens at 5000, and the key at that very moment is outside it.
    expect(live.metricsAt(15_000)).toMatchObject({ liveWpm: 0, grossWpm: 20.8 });
  });

  test("has no speed in the first second and no accuracy before the first key", () => {
    expect(typed([]).metricsAt(5000)).toMatchObject({ liveWpm: 0, grossWpm: 0, accuracy: null });
    expect(typed([0, 100]).metricsAt(999)).toMatchObject({ liveWpm: 0, grossWpm: 0 });
  });

  test("counts wrong keys but not Backspaces", () => {
    const live = typed([0, 1, 2]);
    live.pushKeystroke("backspace", 3);
    live.pushKeystroke("extra", 3);
    // Three correct keys out of four scored; counting the Backspace would give 60.
    expect(live.metricsAt(3).accuracy).toBe(75);
  });

  test("starts its window again after a pause", () => {
    const live = typed(every(100, 20_000));
    live.restartWindow(20_000);
    expect(live.metricsAt(20_000).liveWpm).toBe(0);
    for (const time of [20_200, 20_400]) live.pushKeystroke("correct", time);
    // Two keys in the one second since the restart: 2 / 5 words * 60 = 24.
    expect(live.metricsAt(21_000).liveWpm).toBe(24);
  });
});

describe("sampleSeries", () => {
  test("has a sample for each whole second, open at its start", () => {
    // Second 1 holds the keys at 500, 800 and 1000. At second 2 the rolling speed is 4 keys in 2
    // seconds, so 24.
    const samples = sampleSeries(steadyLog([0, 500, 800, 1000, 1500], 2500));
    expect(samples).toEqual([
      { tSeconds: 1, rawWpm: 36, netWpm: 36, hasError: false },
      { tSeconds: 2, rawWpm: 12, netWpm: 24, hasError: false },
    ]);
    expect(sampleSeries(steadyLog([0], 999))).toEqual([]);
    expect(sampleSeries([])).toEqual([]);
  });

  test("marks the seconds with a wrong or surplus key", () => {
    const { log } = typeRun({ sourceText: "a b" }, [
      ["x", 0],
      ["a", 500],
      ["x", 1500],
      [" ", 2500],
      ["complete", 3000],
    ]);
    // The "x" at 0 lies in no second, so only the one at 1500 leaves a mark.
    expect(sampleSeries(log).map((sample) => sample.hasError)).toEqual([false, true, false]);
  });

  test("starts the rolling speed again where a pause ended", () => {
    const { log } = typeRun({ sourceText: "a".repeat(30) }, [
      ["a", 0],
      ["a", 1900],
      ["pause", 2000],
      ["resume", 9000],
      ["a", 9500],
      ["complete", 10_000],
    ]);
    // The pause ends at active time 2000, which restarts the window there and drops the key at
    // 1900. The key at 9500 is at 2500 active, so second 3 has one key in one second: 12.
    expect(sampleSeries(log).map((sample) => sample.netWpm)).toEqual([0, 0, 12]);
  });
});
