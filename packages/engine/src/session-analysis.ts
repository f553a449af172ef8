/*
 * Turns the keystroke log of one run into its analysis and defines the schema by which a stored
 * analysis is read back. The log is aggregated into statistics per key, bigram and word; the
 * rankings and the heatmap are derived from those, while the speed series comes from the log
 * itself.
 */
import { z } from "zod";
import { buildHeatmap } from "./heatmap";
import type { KeystrokeLog } from "./keystroke-log";
import { sampleSeries, WpmSampleSchema } from "./speed-series";
import { textMapSchema } from "./text-map";
import { aggregateUnits, aggregateWords } from "./unit-aggregation";
import { UnitStatsSchema } from "./unit-stats";
import { WeaknessEntrySchema, weaknessRanking } from "./weakness";

/** A single run types most units only a few times. */
export const SINGLE_SESSION_MIN_ATTEMPTS = 3;

export const SessionAnalysisSchema = z.object({
  keys: textMapSchema(UnitStatsSchema),
  bigrams: textMapSchema(UnitStatsSchema),
  words: textMapSchema(UnitStatsSchema),
  weakKeys: z.array(WeaknessEntrySchema),
  weakBigrams: z.array(WeaknessEntrySchema),
  weakWords: z.array(WeaknessEntrySchema),
  series: z.array(WpmSampleSchema),
  /** Holds `HeatCell` values; stored analyses may hold others. */
  heatmap: textMapSchema(z.unknown()),
});

/**
 * Heatmap values are `unknown` in this type too, so a reader must check a cell before using it.
 */
export type SessionAnalysis = z.infer<typeof SessionAnalysisSchema>;

export function buildSessionAnalysis(log: KeystrokeLog): SessionAnalysis {
  const { keys, bigrams } = aggregateUnits(log);
  const words = aggregateWords(log);
  // The limits apply to the rankings alone: the unit maps and the heatmap keep units with fewer
  // attempts.
  const options = { topN: 5, minAttempts: SINGLE_SESSION_MIN_ATTEMPTS };
  return {
    keys,
    bigrams,
    words,
    weakKeys: weaknessRanking(keys, options),
    weakBigrams: weaknessRanking(bigrams, options),
    weakWords: weaknessRanking(words, options),
    series: sampleSeries(log),
    heatmap: buildHeatmap(keys),
  };
}
