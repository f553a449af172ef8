/*
 * Checks how readings from several runs fold into one entry per key, and how those entries are
 * graded and ordered. The `reading` helper defaults to no errors and 200 ms, so a case states only
 * the figures it is about.
 */
import { expect, test } from "vitest";
import { PracticeKeyAnalyzer } from "./practice-key-analyzer";

const reading = (key: string, attempts: number, errorRate = 0, avgLatencyMs = 200) => ({
  key,
  attempts,
  errorRate,
  avgLatencyMs,
});

test("a key is weighed by its keystrokes, whatever the order of the runs", () => {
  // For `f`, the rate of 1.4 is clamped to 1, which gives 10 errors in 40 keys, 0.25, and 6000 /
  // 40 = 150 ms. `F` is observed but has fewer than five attempts, so it gets no grade; `j` and
  // `k` are skipped.
  const runs = [
    { keyReadings: [reading("f", 30, 0, 100), reading("F", 4)] },
    { keyReadings: [reading("f", 10, 1.4, 300), reading("j", 0), reading("k", Number.NaN)] },
  ];
  const report = new PracticeKeyAnalyzer().addAll(runs).report();
  expect(report).toMatchObject({ totalAttempts: 44, observedKeys: 2 });
  expect(Object.keys(report.keys)).toEqual(["f"]);
  expect(report.keys.f).toMatchObject({ attempts: 40, errorRate: 0.25, avgLatencyMs: 150 });
  expect(new PracticeKeyAnalyzer().addAll(runs.toReversed()).report()).toEqual(report);
});

test.each([
  [0, "solid"],
  [0.03, "ok"],
  [0.06, "shaky"],
  [0.1, "needs-work"],
])("an error rate of %d is %s", (errorRate, grade) => {
  // A lone key is its own median, so its speed severity is 0 and accuracy decides: 0.03 against
  // the ceiling of 0.1 scores 0.3, past the 0.25 bound of "solid".
  const { ranked } = new PracticeKeyAnalyzer().add([reading("f", 100, errorRate)]).report();
  expect(ranked[0]?.grade).toBe(grade);
});

test("speed is judged against the learner's own median key", () => {
  const report = new PracticeKeyAnalyzer()
    .add([100, 200, 300, 400].map((latencyMs) => reading(String(latencyMs), 5, 0, latencyMs)))
    .report();
  expect(report.baselineLatencyMs).toBe(250);
  expect(report.keys["100"]).toMatchObject({ latencyRatio: 0.4, speedSeverity: 0 });
  // 400 / 250 = 1.6, and (1.6 - 1.15) / (2.5 - 1.15) = 1/3.
  expect(report.keys["400"]?.speedSeverity).toBeCloseTo(1 / 3);

  // A negative latency folds to 0 and stays out of the median; without a baseline the ratio falls
  // back to 1.
  const unmeasured = new PracticeKeyAnalyzer().add([reading("f", 5, 0, -1)]).report();
  expect(unmeasured).toMatchObject({ baselineLatencyMs: 0, keys: { f: { latencyRatio: 1 } } });
});

test("the worst keys come first, then the most typed, then by name", () => {
  const { ranked } = new PracticeKeyAnalyzer()
    .add([reading("b", 5), reading("a", 5), reading("c", 9), reading("z", 5, 0.05)])
    .report();
  expect(ranked.map(({ key }) => key)).toEqual(["z", "c", "a", "b"]);
});

test("one changed setting leaves the others", () => {
  const strict = new PracticeKeyAnalyzer({ errorRateCeiling: 0, bands: { solid: 0.1 } });
  // A ceiling equal to the floor makes a step of the scale: any error at all is the worst.
  expect([0, 0.01].map((rate) => strict.accuracySeverity(rate))).toEqual([0, 1]);
  expect([0.05, 0.2, 0.6, 0.75].map((score) => strict.grade(score))).toEqual([
    "solid",
    "ok",
    "shaky",
    "needs-work",
  ]);
  expect(strict.add([reading("f", 4)]).report().ranked).toEqual([]);
});
