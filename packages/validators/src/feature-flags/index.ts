import { z } from "zod";

export const FeatureFlagValue = z.union([z.boolean(), z.string()]);
export type FeatureFlagValue = z.infer<typeof FeatureFlagValue>;

/** Resolved values by flag key, as the main process hands them to the pages. */
export const FeatureFlagValues = z.record(z.string(), FeatureFlagValue);
export type FeatureFlagValues = z.infer<typeof FeatureFlagValues>;

// Only the web service's administration uses the rest: nothing in this project does.

/** Archiving only files a flag away: it keeps serving its override. */
export const FeatureFlagStatus = z.enum(["active", "archived"]);
export type FeatureFlagStatus = z.infer<typeof FeatureFlagStatus>;

export const FeatureFlagRow = z.object({
  key: z.string(),
  type: z.enum(["boolean", "enum"]),
  options: z.array(z.string()).nullable(),
  defaultValue: FeatureFlagValue,
  description: z.string(),
  surfaces: z.array(z.string()),
  override: FeatureFlagValue.nullable(),
  staffOverride: FeatureFlagValue.nullable(),
  resolved: FeatureFlagValue,
  resolvedForStaff: FeatureFlagValue,
  status: FeatureFlagStatus,
  updatedAt: z.string().nullable(),
  updatedBy: z.string().nullable(),
});
export type FeatureFlagRow = z.infer<typeof FeatureFlagRow>;

/** Null clears an override; an absent field leaves it. */
export const FeatureFlagOverrideBody = z
  .object({ override: FeatureFlagValue.nullish(), staffOverride: FeatureFlagValue.nullish() })
  .refine(
    ({ override, staffOverride }) => override !== undefined || staffOverride !== undefined,
    "supply override and/or staffOverride",
  );
export type FeatureFlagOverrideBody = z.infer<typeof FeatureFlagOverrideBody>;

export const FeatureFlagValueBody = z.object({ value: FeatureFlagValue });
export type FeatureFlagValueBody = z.infer<typeof FeatureFlagValueBody>;
