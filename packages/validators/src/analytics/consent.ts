import { z } from "zod";

export const AnalyticsConsentValue = z.enum(["granted", "denied"]);
export type AnalyticsConsentValue = z.infer<typeof AnalyticsConsentValue>;

export const SetAnalyticsConsentInput = z.object({ value: AnalyticsConsentValue });
export type SetAnalyticsConsentInput = z.infer<typeof SetAnalyticsConsentInput>;

/** The OS's own authority over tracking. It applies to Mac App Store builds alone. */
export const TrackingStatus = z.enum([
  "unavailable",
  "not-determined",
  "restricted",
  "denied",
  "authorized",
]);
export type TrackingStatus = z.infer<typeof TrackingStatus>;

export const AnalyticsConsentState = z.object({
  /** Null while the question was never answered. */
  value: AnalyticsConsentValue.nullable(),
  configured: z.boolean(),
  tracking: TrackingStatus,
});
export type AnalyticsConsentState = z.infer<typeof AnalyticsConsentState>;
