/*
 * Holds the running statistics of a unit and derives averages, percentiles and error rates from
 * them. Latencies are kept as an exact sum and count for the average, and as counts per
 * millisecond for the percentiles, so a unit never stores single keystrokes. Adding changes the
 * unit passed in, while the summaries only read it.
 */
import { z } from "zod";
import type { TextMap } from "./text-map";

/**
 * Longer latencies share this last bucket, which bounds the histogram. They still enter the sum in
 * full, so an average can exceed every percentile.
 */
export const HISTOGRAM_MAX_MS = 5000;

export const UnitStatsSchema = z.object({
  attempts: z.int(),
  errors: z.int(),
  latencySumMs: z.number(),
  latencyCount: z.int(),
  /** Latencies by whole milliseconds, from "1" to "5000". */
  latencyHistogram: z.record(z.string(), z.number()),
});

/** The statistics of one key, bigram, word or skill. */
export type UnitStats = z.infer<typeof UnitStatsSchema>;

export interface UnitSummary {
  avgLatencyMs: number;
  medianLatencyMs: number;
  p95LatencyMs: number;
  errorRate: number;
}

export function emptyUnit(): UnitStats {
  return { attempts: 0, errors: 0, latencySumMs: 0, latencyCount: 0, latencyHistogram: {} };
}

/** The unit under a key, stored empty first when there is none. */
export function getUnit(units: TextMap<UnitStats>, key: string): UnitStats {
  const known = units[key];
  if (known) return known;
  const unit = emptyUnit();
  units[key] = unit;
  return unit;
}

export function addLatency(unit: UnitStats, latencyMs: number): void {
  unit.latencySumMs += latencyMs;
  unit.latencyCount += 1;
  const bucket = Math.min(Math.max(Math.round(latencyMs), 1), HISTOGRAM_MAX_MS);
  unit.latencyHistogram[bucket] = (unit.latencyHistogram[bucket] ?? 0) + 1;
}

/**
 * Changes `target` alone. Adding the counts bucket by bucket gives the percentiles that one unit
 * with all the latencies would have; percentiles themselves could not be merged.
 */
export function addInto(target: UnitStats, source: UnitStats): void {
  target.attempts += source.attempts;
  target.errors += source.errors;
  target.latencySumMs += source.latencySumMs;
  target.latencyCount += source.latencyCount;
  for (const [bucket, count] of Object.entries(source.latencyHistogram)) {
    target.latencyHistogram[bucket] = (target.latencyHistogram[bucket] ?? 0) + count;
  }
}

/** `percentile` from 0 to 100, interpolated between the two nearest latencies. */
export function histogramPercentile(unit: UnitStats, percentile: number): number {
  return percentileOf(sortedBuckets(unit), unit.latencyCount, percentile);
}

export function averageLatency(unit: Pick<UnitStats, "latencySumMs" | "latencyCount">): number {
  // A unit may have attempts but no latency, such as the first key of a run; it answers 0 instead
  // of NaN.
  return unit.latencyCount === 0 ? 0 : unit.latencySumMs / unit.latencyCount;
}

export function errorRate(unit: Pick<UnitStats, "attempts" | "errors">): number {
  return unit.attempts === 0 ? 0 : unit.errors / unit.attempts;
}

export function unitSummary(unit: UnitStats): UnitSummary {
  const buckets = sortedBuckets(unit);
  return {
    avgLatencyMs: averageLatency(unit),
    medianLatencyMs: percentileOf(buckets, unit.latencyCount, 50),
    p95LatencyMs: percentileOf(buckets, unit.latencyCount, 95),
    errorRate: errorRate(unit),
  };
}

type Bucket = readonly [latencyMs: number, count: number];

function sortedBuckets(unit: UnitStats): Bucket[] {
  return Object.entries(unit.latencyHistogram)
    .map(([latencyMs, count]): Bucket => [Number(latencyMs), count])
    .sort((a, b) => a[0] - b[0]);
}

function percentileOf(buckets: readonly Bucket[], count: number, percentile: number): number {
  if (count === 0) return 0;
  // A position counted from 0 that may fall between two latencies. For 100 and 300 the median has
  // rank 0.5, which gives 100 + 200 × 0.5 = 200. A whole rank reads the same latency twice and
  // adds nothing.
  const rank = (percentile / 100) * (count - 1);
  const below = latencyAt(buckets, Math.floor(rank));
  const above = latencyAt(buckets, Math.ceil(rank));
  return below + (above - below) * (rank - Math.floor(rank));
}

/**
 * Walks the buckets as if each latency were listed by itself, so they must be in ascending order.
 * With two at 100 and one at 300, positions 0 and 1 answer 100, and position 2 answers 300.
 */
function latencyAt(buckets: readonly Bucket[], position: number): number {
  let total = 0;
  for (const [latencyMs, count] of buckets) {
    total += count;
    if (total > position) return latencyMs;
  }
  return buckets.at(-1)?.[0] ?? 0;
}
