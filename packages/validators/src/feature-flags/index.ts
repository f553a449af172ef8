import * as z from "zod";

export const FeatureFlagValue = z.union([z.boolean(), z.string()]);
export type FeatureFlagValue = z.infer<typeof FeatureFlagValue>;

/** Resolved values by flag key, as the main process hands them to the pages. */
export const FeatureFlagValues = z.record(z.string(), FeatureFlagValue);
export type FeatureFlagValues = z.infer<typeof FeatureFlagValues>;
