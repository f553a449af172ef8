/*
 * Checks the path from a typed run to unit statistics and on to the weakness ranking. The
 * aggregation tests build a log from timed key presses and compare a shortened form of the result;
 * the later ones fill units directly, so that the arithmetic can be followed by hand.
 */
import { describe, expect, test } from "vitest";
import { typeRun } from "./testing/log-fixture";
import type { TextMap } from "./text-map";
import { aggregateUnits, aggregateWords } from "./unit-aggregation";
import {
  addLatency,
  emptyUnit,
  histogramPercentile,
  type UnitStats,
  unitSummary,
} from "./unit-stats";
import { weaknessRanking } from "./weakness";

/** Attempts, errors and latencies of each unit. */
const brief = (units: TextMap<UnitStats>) =>
  Object.fromEntries(
    Object.entries(units).map(([key, unit]) => [
      key,
      [unit.attempts, unit.errors, ...Object.keys(unit.latencyHistogram).map(Number)],
    ]),
  );

/**
 * Attempts and errors are set as given, while latencies go through `addLatency`, so that sum,
 * count and histogram agree. The number of latencies need not match the attempts.
 */
const unit = (attempts: number, errors: number, ...latencies: number[]): UnitStats => {
  const stats = { ...emptyUnit(), attempts, errors };
  for (const latency of latencies) addLatency(stats, latency);
  return stats;
};

describe("aggregateUnits", () => {
  // Each row holds a name, the run's settings, the keys with their times in milliseconds, then the
  // expected keys and bigrams. A unit reads as attempts, errors and its distinct latency buckets,
  // so a latency that occurs twice is listed once.
  test.each([
    [
      "a first key has no latency",
      { sourceText: "ab" },
      [
        ["a", 0],
        ["b", 150],
      ],
      { a: [1, 0], b: [1, 0, 150] },
      { ab: [1, 0, 150] },
    ],
    [
      "latency runs across Backspaces, and a retry forms no bigram",
      { sourceText: "ba" },
      [
        ["a", 0],
        ["Backspace", 100],
        ["b", 300],
      ],
      { b: [2, 1, 300] },
      {},
    ],
    [
      "a bigram is judged by its second key",
      { sourceText: "ab", inputPolicy: "advance" },
      [
        ["x", 0],
        ["b", 90],
      ],
      { a: [1, 1], b: [1, 0, 90] },
      { ab: [1, 0, 90] },
    ],
    [
      "a surplus key only sets the next latency",
      { sourceText: "a b" },
      [
        ["a", 0],
        ["x", 100],
        [" ", 150],
        ["b", 350],
      ],
      { a: [1, 0], " ": [1, 0, 50], b: [1, 0, 200] },
      { " b": [1, 0, 200] },
    ],
    [
      "no latency runs over a pause",
      { sourceText: "abc" },
      [
        ["a", 0],
        ["pause", 100],
        ["resume", 900],
        ["b", 1000],
        ["c", 1100],
      ],
      { a: [1, 0], b: [1, 0], c: [1, 0, 100] },
      { ab: [1, 0], bc: [1, 0, 100] },
    ],
    [
      "the spaces of one Tab share its time",
      { sourceText: "a   b", mode: "code", tabWidth: 3 },
      [
        ["a", 0],
        ["Tab", 100],
      ],
      { a: [1, 0], " ": [3, 0, 100] },
      { "a ": [1, 0, 100], "  ": [2, 0] },
    ],
  ] as const)("%s", (_, overrides, events, keys, bigrams) => {
    const units = aggregateUnits(typeRun(overrides, events).log);
    expect(brief(units.keys)).toEqual(keys);
    expect(brief(units.bigrams)).toEqual(bigrams);
  });
});

describe("aggregateWords", () => {
  test("joins the same words, and counts a cut word as far as it was typed", () => {
    // Keys come 100 ms apart, so one bucket appears per word. "the" is typed twice, which makes
    // six attempts, and the run stops after "hel".
    const keys = [..."the cat\nthe hel"].map(
      (key, index) => [key === "\n" ? "Enter" : key, index * 100] as const,
    );
    const { log } = typeRun({ sourceText: "the cat\nthe hello" }, keys);
    expect(brief(aggregateWords(log))).toEqual({
      the: [6, 0, 100],
      cat: [3, 0, 100],
      hel: [3, 0, 100],
    });
  });
});

describe("latencies", () => {
  // The bucket is rounded and held between 1 and 5000, but the sum keeps the exact latency.
  test.each([
    [7200, "5000"],
    [0.4, "1"],
    [12.5, "13"],
  ])("%d ms counts in bucket %s", (latency, bucket) => {
    const stats = unit(1, 0, latency);
    expect(stats.latencyHistogram).toEqual({ [bucket]: 1 });
    expect(stats.latencySumMs).toBe(latency);
  });

  test("percentiles lie between the nearest latencies", () => {
    // Sorted, the latencies are 100, 200, 300 and 400. The median has rank 0.5 × 3 = 1.5, halfway
    // from 200 to 300; the 95th percentile has rank 2.85, so 300 + 0.85 × 100 = 385.
    expect(unitSummary(unit(4, 1, 400, 100, 300, 200))).toEqual({
      avgLatencyMs: 250,
      medianLatencyMs: 250,
      p95LatencyMs: 385,
      errorRate: 0.25,
    });
    expect(histogramPercentile(unit(1, 0, 80), 95)).toBe(80);
    expect(histogramPercentile(emptyUnit(), 50)).toBe(0);
  });
});

describe("weaknessRanking", () => {
  test("weighs slowness and errors against the mean of the eligible units", () => {
    // "rare" has 9 attempts, under the default minimum of 10, and so doesn't shift the means
    // either. These are 200 ms and 0.1: "wrong" scores 0.25 + 1, "slow" 0.75 + 0.
    const units = { slow: unit(10, 0, 300), wrong: unit(10, 2, 100), rare: unit(9, 9, 900) };
    expect(weaknessRanking(units)).toEqual([
      { unit: "wrong", score: 1.25, avgLatencyMs: 100, errorRate: 0.2, attempts: 10 },
      { unit: "slow", score: 0.75, avgLatencyMs: 300, errorRate: 0, attempts: 10 },
    ]);
    expect(weaknessRanking(units, { minAttempts: 11 })).toEqual([]);
  });

  test("orders equal scores by code unit and keeps the first", () => {
    // All four score 0.5, so only their names decide; "é" sorts after the ASCII letters and is cut
    // by `topN`.
    const units = { b: unit(3, 0, 50), a: unit(3, 0, 50), A: unit(3, 0, 50), é: unit(3, 0, 50) };
    const ranking = weaknessRanking(units, { topN: 3, minAttempts: 3 });
    expect(ranking.map((entry) => entry.unit)).toEqual(["A", "a", "b"]);
  });
});
