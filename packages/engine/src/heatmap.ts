import { clamp } from "./numbers";
import { createTextMap, type TextMap } from "./text-map";
import { type UnitStats, type UnitSummary, unitSummary } from "./unit-stats";

/** The floor under each maximum of the heat score. */
export const EPSILON = 0.001;

export interface HeatCell {
  /** 0 to 1, against the slowest and the most error-prone key of the run. */
  score: number;
  attempts: number;
  summary: UnitSummary;
}

/** A cell for every key, however rarely typed: readers apply their own minimum. */
export function buildHeatmap(keys: TextMap<UnitStats>): TextMap<HeatCell> {
  const summaries = Object.entries(keys).map(
    ([key, unit]) => [key, unit.attempts, unitSummary(unit)] as const,
  );
  let maxErrorRate = EPSILON;
  let maxLatencyMs = EPSILON;
  for (const [, , summary] of summaries) {
    maxErrorRate = Math.max(maxErrorRate, summary.errorRate);
    maxLatencyMs = Math.max(maxLatencyMs, summary.avgLatencyMs);
  }

  const heatmap = createTextMap<HeatCell>();
  for (const [key, attempts, summary] of summaries) {
    const score =
      (0.5 * summary.errorRate) / maxErrorRate + (0.5 * summary.avgLatencyMs) / maxLatencyMs;
    heatmap[key] = { score: clamp(score, 0, 1), attempts, summary };
  }
  return heatmap;
}
