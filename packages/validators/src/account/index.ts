import { z } from "zod";
import { boundedText } from "../fields";

/** They break a line, or turn round all that stands behind them in it. */
const DISTURBING = /[\p{Cc}\p{Bidi_Control}]/gu;
const INVISIBLE = /[\p{Default_Ignorable_Code_Point}\s]/gu;

/** What others see of a user, in lists, lobbies and on boards. */
export const UserName = z
  .string()
  .overwrite((name) => name.replace(DISTURBING, "").trim())
  .refine((name) => name.replace(INVISIBLE, "") !== "", "Enter the name others should see.")
  .refine((name) => name.length <= 64, "Use at most 64 characters.");

export const MeResult = z.object({
  user: z.object({
    id: z.string(),
    // Zod's own pattern knows no "a..b@docomo.ne.jp" or "x@example.xn--p1ai", and an account that
    // fails here can't use the app at all.
    email: z.email({ pattern: z.regexes.unicodeEmail }),
    name: z.string(),
    emailVerified: z.boolean(),
    image: z.string().nullish(),
  }),
  activeOrganizationId: z.string().nullable(),
  /** A pseudonym that the service computes. Analytics reports this, never the user id. */
  analyticsUserId: z.string().nullish(),
  orgRole: z.enum(["owner", "admin", "member"]).nullish(),
  organizations: z.array(z.object({ id: z.string(), name: z.string() })),
});
export type MeResult = z.infer<typeof MeResult>;

/** The profiles that the user had when the service last answered. */
export type LastKnownProfiles = Pick<MeResult, "activeOrganizationId" | "organizations">;

export const SetActiveOrganizationInput = z.object({
  organizationId: boundedText(1, 128).nullable(),
});
export type SetActiveOrganizationInput = z.infer<typeof SetActiveOrganizationInput>;
