import { clamp, createTextMap, EPSILON, type HeatCell } from "@quillfield/engine";
import type { StatsKeysResult } from "@quillfield/validators/sessions";

/** How weak each key is, from all that was ever typed on it. */
export function keyHeatFromStats(rows: StatsKeysResult["keys"]): Record<string, HeatCell> {
  const keys = rows
    .filter(({ unitType, attempts }) => unitType === "key" && attempts > 0)
    .map(({ unit, attempts, errors, latencySumMs, latencyCount }) => ({
      unit,
      attempts,
      errorRate: errors / attempts,
      avgLatencyMs: latencyCount === 0 ? 0 : latencySumMs / latencyCount,
    }));
  const maxErrorRate = Math.max(EPSILON, ...keys.map(({ errorRate }) => errorRate));
  const maxLatencyMs = Math.max(EPSILON, ...keys.map(({ avgLatencyMs }) => avgLatencyMs));

  const heat = createTextMap<HeatCell>();
  for (const { unit, attempts, errorRate, avgLatencyMs } of keys) {
    const score = 0.5 * (errorRate / maxErrorRate) + 0.5 * (avgLatencyMs / maxLatencyMs);
    heat[unit] = {
      score: clamp(score, 0, 1),
      attempts,
      // The totals keep no single latencies: the mean stands for the median and the slow end too.
      summary: {
        avgLatencyMs,
        medianLatencyMs: avgLatencyMs,
        p95LatencyMs: avgLatencyMs,
        errorRate,
      },
    };
  }
  return heat;
}
