/*
 * Answers who is signed in, with their organizations and their role in the active one, and
 * provides the sample organization that new users join. `seed` has to come before `welcome`, which
 * adds a member to the organization that `seed` creates.
 */
import { createHmac, randomUUID } from "node:crypto";
import { member, organization, user } from "@quillfield/db";
import type { MeResult } from "@quillfield/validators/account";
import { asc, eq } from "drizzle-orm";
import type { Feature, FeatureContext } from "../feature";
import { route } from "../http/route";

const SAMPLE_ORGANIZATION = {
  id: "inkwell-typing-club",
  name: "Inkwell Typing Club",
  slug: "inkwell-typing-club",
};

/**
 * Also the filter for `orgRole`: a stored role that isn't listed here is answered as null.
 */
const ROLES = ["owner", "admin", "member"] as const;

/**
 * The `analytics:` prefix keeps this hash apart from others made with the same secret. A new
 * secret gives every user a new analytics id.
 */
export function createAccounts({ database, secret, now }: FeatureContext): Feature {
  /** Stable for a user, and tells nobody who it is. */
  const analyticsUserId = (userId: string) =>
    createHmac("sha256", secret).update(`analytics:${userId}`).digest("hex").slice(0, 32);

  return {
    routes: [
      route("GET", "/api/me", ({ identity }) => {
        const account = database.select().from(user).where(eq(user.id, identity.userId)).get();
        const memberships = database
          .select({ id: organization.id, name: organization.name, role: member.role })
          .from(member)
          .innerJoin(organization, eq(member.organizationId, organization.id))
          .where(eq(member.userId, identity.userId))
          .orderBy(asc(organization.name))
          .all();
        // Stays undefined in the personal profile, and also when the user isn't a member of the
        // organization that the session names; `orgRole` is null in both cases.
        const active = memberships.find(({ id }) => id === identity.organizationId);
        // An error rather than an answer, because a session is expected to belong to a stored
        // user.
        if (!account) throw new Error("A session without its user");
        return Response.json({
          user: {
            id: account.id,
            email: account.email,
            name: account.name,
            emailVerified: account.emailVerified,
            image: account.image,
          },
          activeOrganizationId: identity.organizationId,
          analyticsUserId: analyticsUserId(identity.userId),
          orgRole: ROLES.find((role) => role === active?.role) ?? null,
          organizations: memberships.map(({ id, name }) => ({ id, name })),
        } satisfies MeResult);
      }),
    ],

    // Can be repeated: an organization that is already there is left as it is.
    seed() {
      const createdAt = new Date(now());
      database
        .insert(organization)
        .values({ ...SAMPLE_ORGANIZATION, createdAt })
        .onConflictDoNothing()
        .run();
    },

    // Meant to run once for each new user, as every call inserts a membership with a new id.
    welcome(userId) {
      database
        .insert(member)
        .values({
          id: randomUUID(),
          organizationId: SAMPLE_ORGANIZATION.id,
          userId,
          createdAt: new Date(now()),
        })
        .run();
    },
  };
}
