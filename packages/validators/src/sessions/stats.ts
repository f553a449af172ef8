/*
 * Describes the daily totals and the totals per key or bigram, with the request for the daily
 * ones, whose first day is optional.
 */
import { z } from "zod";
import { DayShape } from "../fields";

export const LocalDay = DayShape;

export const StatsDailyInput = z.object({ fromDay: LocalDay.optional() });
export type StatsDailyInput = z.infer<typeof StatsDailyInput>;

/**
 * Sums travel with their count, so days can be added up before dividing: a wpmNetSum of 150 over 3
 * sessions averages 50.
 */
export const StatsDailyResult = z.object({
  days: z.array(
    z.object({
      day: LocalDay,
      sessionCount: z.number(),
      totalKeystrokes: z.number(),
      totalCorrect: z.number(),
      wpmNetSum: z.number(),
      totalSeconds: z.number(),
      bestWpmNet: z.number(),
    }),
  ),
  /** Set while some of the account's runs have yet to come to this machine. */
  isPartial: z.boolean().optional(),
});
export type StatsDailyResult = z.infer<typeof StatsDailyResult>;

/**
 * Latency has a count of its own, apart from `attempts`. Either may be 0, so check before
 * dividing.
 */
export const StatsKeysResult = z.object({
  keys: z.array(
    z.object({
      unit: z.string(),
      unitType: z.enum(["key", "bigram"]),
      attempts: z.number(),
      errors: z.number(),
      latencySumMs: z.number(),
      latencyCount: z.number(),
    }),
  ),
});
export type StatsKeysResult = z.infer<typeof StatsKeysResult>;
