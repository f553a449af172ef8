import { z } from "zod";
import { boundedText } from "../fields";
import { publicName } from "../names";

/** What others see of a user, in lists, lobbies and on boards. */
export const UserName = publicName(64);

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
