/*
 * Shapes for logged analytics events. An entry is a record plus a positive `seq`, so 0 is refused.
 * `properties` and `context` take values of any type, which readers must narrow themselves.
 */
import { z } from "zod";
import { boundedText } from "../fields";

export const DEBUG_ANALYTICS_CAPACITY = 1000;

export const DebugAnalyticsRecord = z.object({
  type: z.enum(["track", "page", "select", "impression", "sheet"]),
  name: boundedText(1, 100),
  properties: z.record(z.string(), z.unknown()),
  context: z.record(z.string(), z.unknown()),
  timestamp: z.number(),
});
export type DebugAnalyticsRecord = z.infer<typeof DebugAnalyticsRecord>;

export const DebugAnalyticsEntry = DebugAnalyticsRecord.extend({ seq: z.int().positive() });
export type DebugAnalyticsEntry = z.infer<typeof DebugAnalyticsEntry>;
