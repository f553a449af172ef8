import { z } from "zod";
import { mean } from "./numbers";
import type { TextMap } from "./text-map";
import { averageLatency, errorRate, type UnitStats } from "./unit-stats";

/** The floor under both means of the weakness score. */
export const WEAKNESS_EPSILON = 0.001;

export const WeaknessEntrySchema = z.object({
  unit: z.string(),
  score: z.number(),
  avgLatencyMs: z.number(),
  errorRate: z.number(),
  attempts: z.int(),
});

export type WeaknessEntry = z.infer<typeof WeaknessEntrySchema>;

/** The weakest units first, slowness and errors weighing the same against the eligible units' means. */
export function weaknessRanking(
  units: TextMap<UnitStats>,
  { topN = 5, minAttempts = 10 }: { topN?: number; minAttempts?: number } = {},
): WeaknessEntry[] {
  const eligible = Object.entries(units)
    .filter(([, stats]) => stats.attempts >= minAttempts)
    .map(([unit, stats]) => ({
      unit,
      avgLatencyMs: averageLatency(stats),
      errorRate: errorRate(stats),
      attempts: stats.attempts,
    }));
  return rankByWeakness(eligible, (row) => row.unit)
    .slice(0, topN)
    .map(({ row, score }) => ({ ...row, score }));
}

/** Scores each row against the means of them all; ties go by name in UTF-16 order. */
export function rankByWeakness<Row extends { avgLatencyMs: number; errorRate: number }>(
  rows: readonly Row[],
  nameOf: (row: Row) => string,
): { row: Row; score: number }[] {
  if (rows.length === 0) return [];
  const latencyScale = Math.max(mean(rows.map((row) => row.avgLatencyMs)), WEAKNESS_EPSILON);
  const errorScale = Math.max(mean(rows.map((row) => row.errorRate)), WEAKNESS_EPSILON);
  return rows
    .map((row) => ({
      row,
      score: (0.5 * row.avgLatencyMs) / latencyScale + (0.5 * row.errorRate) / errorScale,
    }))
    .sort((a, b) => b.score - a.score || compareText(nameOf(a.row), nameOf(b.row)));
}

/** The order of UTF-16 code units, the same in every locale. */
export function compareText(a: string, b: string): number {
  if (a === b) return 0;
  return a < b ? -1 : 1;
}
