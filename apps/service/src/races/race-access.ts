/*
 * Builds a condition, not a query: the caller puts it into the `where` of a query on `throwdown`,
 * whose current row both subqueries refer to. The context has to match in any case, even for a
 * public race or the user's own.
 */
import { leagueMember, throwdown, throwdownParticipant } from "@quillfield/db";
import { and, eq, exists, or, sql } from "drizzle-orm";
import type { Owner } from "../accounts/owner-of";
import type { FeatureContext } from "../feature";

/** The races that a user may see in a profile: public ones, their own, and their leagues'. */
export function visibleRaces(database: FeatureContext["database"], owner: Owner) {
  const { userId, contextId } = owner;
  const takesPart = database
    .select({ one: sql`1` })
    .from(throwdownParticipant)
    .where(
      and(
        eq(throwdownParticipant.throwdownId, throwdown.id),
        eq(throwdownParticipant.userId, userId),
      ),
    );
  // A race whose `leagueId` is NULL matches no member here.
  const isOfLeague = database
    .select({ one: sql`1` })
    .from(leagueMember)
    .where(and(eq(leagueMember.leagueId, throwdown.leagueId), eq(leagueMember.userId, userId)));
  return and(
    eq(throwdown.contextId, contextId),
    or(
      eq(throwdown.isPublic, true),
      eq(throwdown.creatorId, userId),
      exists(takesPart),
      exists(isOfLeague),
    ),
  );
}
