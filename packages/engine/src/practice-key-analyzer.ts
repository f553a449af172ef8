import type { HeatCell } from "./heatmap";
import { clamp } from "./numbers";
import { createTextMap, type TextMap } from "./text-map";
import { averageLatency, errorRate, type UnitStats } from "./unit-stats";

/** How one key went in one or many runs. */
export interface KeyReading {
  key: string;
  attempts: number;
  errorRate: number;
  avgLatencyMs: number;
}

export const keyReading = (
  key: string,
  stats: Omit<UnitStats, "latencyHistogram">,
): KeyReading => ({
  key,
  attempts: stats.attempts,
  errorRate: errorRate(stats),
  avgLatencyMs: averageLatency(stats),
});

export interface KeyHeatThresholds {
  /** Keystrokes that a key needs before it is graded. */
  minAttempts: number;
  /** The error rate at which accuracy is as bad as it gets. */
  errorRateCeiling: number;
  /** Against the learner's median key: up to the floor is no fault, from the ceiling the worst. */
  latencyRatioFloor: number;
  latencyRatioCeiling: number;
  /** Each grade's scores end below its bound; what lies above them all needs work. */
  bands: { solid: number; ok: number; shaky: number };
}

export const DEFAULT_KEY_HEAT_THRESHOLDS: KeyHeatThresholds = {
  minAttempts: 5,
  errorRateCeiling: 0.1,
  latencyRatioFloor: 1.15,
  latencyRatioCeiling: 2.5,
  bands: { solid: 0.25, ok: 0.5, shaky: 0.75 },
};

export interface KeyHeatEntry extends KeyReading {
  /** The key's latency over the learner's own median: 1 is typical. */
  latencyRatio: number;
  accuracySeverity: number;
  speedSeverity: number;
  /** The worse of the two severities: 0 is perfect, 1 the worst. */
  score: number;
  grade: "solid" | "ok" | "shaky" | "needs-work";
}

export interface KeyHeatReport {
  /** The graded keys by name. */
  keys: TextMap<KeyHeatEntry>;
  /** Of all keys, graded or not, as `observedKeys` is. */
  totalAttempts: number;
  observedKeys: number;
  baselineLatencyMs: number;
  /** The graded keys, the worst first. */
  ranked: KeyHeatEntry[];
}

interface KeyFold {
  attempts: number;
  errors: number;
  latencySum: number;
}

/** Grades keys over many runs, every keystroke weighing the same. */
export class PracticeKeyAnalyzer {
  private readonly thresholds: KeyHeatThresholds;
  private readonly folds = new Map<string, KeyFold>();

  constructor({
    bands,
    ...thresholds
  }: Partial<Omit<KeyHeatThresholds, "bands">> & {
    bands?: Partial<KeyHeatThresholds["bands"]>;
  } = {}) {
    this.thresholds = {
      ...DEFAULT_KEY_HEAT_THRESHOLDS,
      ...thresholds,
      bands: { ...DEFAULT_KEY_HEAT_THRESHOLDS.bands, ...bands },
    };
  }

  add(readings: readonly KeyReading[]): this {
    for (const { key, attempts, errorRate, avgLatencyMs } of readings) {
      if (!Number.isFinite(attempts) || attempts <= 0) continue;
      const fold = this.folds.get(key) ?? { attempts: 0, errors: 0, latencySum: 0 };
      fold.attempts += attempts;
      fold.errors += clamp(errorRate, 0, 1) * attempts;
      fold.latencySum += Math.max(0, avgLatencyMs) * attempts;
      this.folds.set(key, fold);
    }
    return this;
  }

  addAll(attempts: readonly { keyReadings: readonly KeyReading[] }[]): this {
    for (const { keyReadings } of attempts) this.add(keyReadings);
    return this;
  }

  report(): KeyHeatReport {
    const graded = [...this.folds].filter(
      ([, { attempts }]) => attempts >= this.thresholds.minAttempts,
    );
    const baselineLatencyMs = medianOf(
      graded
        .map(([, { latencySum, attempts }]) => latencySum / attempts)
        .filter((latencyMs) => latencyMs > 0),
    );
    const ranked = graded
      .map(([key, fold]) => this.entryFor(key, fold, baselineLatencyMs))
      .sort((a, b) => b.score - a.score || b.attempts - a.attempts || a.key.localeCompare(b.key));
    const keys = createTextMap<KeyHeatEntry>();
    for (const entry of ranked) keys[entry.key] = entry;
    return {
      keys,
      totalAttempts: [...this.folds.values()].reduce((sum, { attempts }) => sum + attempts, 0),
      observedKeys: this.folds.size,
      baselineLatencyMs,
      ranked,
    };
  }

  accuracySeverity(errorRate: number): number {
    return severity(errorRate, 0, this.thresholds.errorRateCeiling);
  }

  speedSeverity(latencyRatio: number): number {
    const { latencyRatioFloor, latencyRatioCeiling } = this.thresholds;
    return severity(latencyRatio, latencyRatioFloor, latencyRatioCeiling);
  }

  grade(score: number): KeyHeatEntry["grade"] {
    const { solid, ok, shaky } = this.thresholds.bands;
    if (score < solid) return "solid";
    if (score < ok) return "ok";
    return score < shaky ? "shaky" : "needs-work";
  }

  private entryFor(key: string, fold: KeyFold, baselineLatencyMs: number): KeyHeatEntry {
    const { attempts } = fold;
    const errorRate = fold.errors / attempts;
    const avgLatencyMs = fold.latencySum / attempts;
    const latencyRatio = baselineLatencyMs === 0 ? 1 : avgLatencyMs / baselineLatencyMs;
    const accuracySeverity = this.accuracySeverity(errorRate);
    const speedSeverity = this.speedSeverity(latencyRatio);
    const score = Math.max(accuracySeverity, speedSeverity);
    return {
      key,
      attempts,
      errorRate,
      avgLatencyMs,
      latencyRatio,
      accuracySeverity,
      speedSeverity,
      score,
      grade: this.grade(score),
    };
  }
}

/** Where a value lies between the floor (0) and the ceiling (1). */
function severity(value: number, floor: number, ceiling: number): number {
  if (ceiling <= floor) return value > floor ? 1 : 0;
  return clamp((value - floor) / (ceiling - floor), 0, 1);
}

function medianOf(values: readonly number[]): number {
  const sorted = values.toSorted((a, b) => a - b);
  const upper = sorted[Math.floor(sorted.length / 2)] ?? 0;
  const lower = sorted[Math.ceil(sorted.length / 2) - 1] ?? 0;
  return (lower + upper) / 2;
}

/** Graded keys as cells. Only means are kept: they stand for the median and the slow end as well. */
export const heatFromGrades = (
  grades: Readonly<Record<string, Omit<KeyReading, "key"> & { score: number }>>,
): Record<string, HeatCell> =>
  Object.fromEntries(
    Object.entries(grades).map(([key, { score, attempts, errorRate, avgLatencyMs }]) => [
      key,
      {
        score,
        attempts,
        summary: {
          avgLatencyMs,
          medianLatencyMs: avgLatencyMs,
          p95LatencyMs: avgLatencyMs,
          errorRate,
        },
      },
    ]),
  );
