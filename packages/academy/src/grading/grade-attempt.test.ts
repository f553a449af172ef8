/*
 * Pins down how a run is graded and how per-key statistics become ranked readings. The grading
 * cases go through gradeAttempt with small hand-made inputs, while the later ones call the reading
 * helpers directly. Key statistics come from one builder, so attempts, errors and latency are the
 * only things that differ between keys.
 */
import { emptyUnit, type UnitStats } from "@quillfield/engine";
import { expect, test } from "vitest";
import { gradeAttempt } from "./grade-attempt";
import { allReadings, readingsFor, troubleFrom } from "./key-readings";

const spec = { passWpm: 20, passAccuracy: 95 };

/**
 * The sum is the latency times the attempts, so the average comes back as the latency passed in:
 * unit(4, 1, 300) sums to 1200 over 4 samples, which is 300.
 */
const unit = (attempts: number, errors = 0, latencyMs = 200): UnitStats => ({
  ...emptyUnit(),
  attempts,
  errors,
  latencySumMs: latencyMs * attempts,
  latencyCount: attempts,
  latencyHistogram: { [latencyMs]: attempts },
});

// Both targets and the 0.9 completion floor are inclusive. The score is the smaller share: 15 of
// 20 WPM is 0.75 and 76 of 95 percent is 0.8, so the run short on both scores 0.75. No keys are
// passed, which leaves the three key lists empty.
test.each([
  [20, 95, 1, "passed", { wpm: 0, accuracy: 0 }, 1],
  [20, 95, 0.9, "passed", { wpm: 0, accuracy: 0 }, 1],
  [30, 99, 0.89, "incomplete", { wpm: 0, accuracy: 0 }, 1],
  [30, 76, 1, "accuracy_short", { wpm: 0, accuracy: 19 }, 0.8],
  [15, 99, 1, "speed_short", { wpm: 5, accuracy: 0 }, 0.75],
  [15, 76, 1, "both_short", { wpm: 5, accuracy: 19 }, 0.75],
])("%d WPM at %d%%, typed to %d: %s", (wpmNet, accuracy, completion, verdict, shortfall, score) => {
  expect(gradeAttempt({ spec, metrics: { wpmNet, accuracy }, completion })).toMatchObject({
    passed: verdict === "passed",
    verdict,
    shortfall,
    score,
    newKeys: [],
    troubleKeys: [],
    weakSkills: [],
  });
});

test("the advice names the worst key of a run that fell short", () => {
  const failed = { spec, metrics: { wpmNet: 10, accuracy: 99 }, newKeys: ["F", "J"] };
  const keys = { f: unit(20), j: unit(10, 2) };
  const adviceFor = (run: object) => gradeAttempt({ ...failed, ...run }).advice;
  expect(adviceFor({})).toMatch(/ on its own\.$/);
  expect(adviceFor({ keys })).toMatch(/ on its own\. j is costing you the most\.$/);
  // With no errors f is not a trouble key, so the advice falls back to the first new key and names
  // it as the lesson writes it, F.
  expect(adviceFor({ keys: { f: unit(20) } })).toMatch(/ F is costing you the most\.$/);
  expect(adviceFor({ keys, metrics: { wpmNet: 30, accuracy: 99 } })).not.toContain("costing");
  expect(adviceFor({ keys, completion: 0 })).not.toContain("costing");
  const { weakSkills } = gradeAttempt({ ...failed, keys, layout: "qwerty" });
  expect(weakSkills[0]?.skill).toBe("right_index");
  expect(weakSkills).toHaveLength(3);
});

// The g entry is found under G. H has no attempts and J has no entry, so neither is reported.
test("a new key is found in either case and reported as it is written", () => {
  const keys = { f: unit(4, 1, 300), G: unit(2), h: unit(0) };
  expect(readingsFor(keys, ["F", "g", "H", "J"])).toEqual([
    { key: "F", attempts: 4, errorRate: 0.25, avgLatencyMs: 300 },
    { key: "g", attempts: 2, errorRate: 0, avgLatencyMs: 200 },
  ]);
});

test("trouble is errors on three attempts or more, the slower of equals first", () => {
  // Here a has too few attempts and b has no errors. The rest rank by error rate: e at 2/3, then d
  // and c, both at 0.25, where d goes first with 400 ms against 200.
  const keys = { a: unit(2, 2), b: unit(10), c: unit(4, 1), d: unit(8, 2, 400), e: unit(3, 2) };
  expect(troubleFrom(keys).map(({ key }) => key)).toEqual(["e", "d", "c"]);
  expect(troubleFrom(keys, 1)).toHaveLength(1);
});

test("an attempt carries its sixty most typed keys", () => {
  const many = Object.fromEntries(
    Array.from({ length: 75 }, (_, index) => [String.fromCharCode(0x100 + index), unit(2)]),
  );
  // That makes 78 typed keys, cut to 60. The tie between a and b at five attempts is settled by
  // name, not by insertion order.
  const readings = allReadings({
    ...many,
    b: unit(5),
    a: unit(5),
    z: unit(9, 3),
    untyped: unit(0),
  });
  expect(readings).toHaveLength(60);
  expect(readings.slice(0, 3).map(({ key }) => key)).toEqual(["z", "a", "b"]);
  // With no latency samples the average is 0, not the NaN of 0 divided by 0.
  expect(allReadings({ a: { ...unit(1), latencyCount: 0 } })[0]?.avgLatencyMs).toBe(0);
});
