import { randomUUID } from "node:crypto";
import { leagueMember } from "@quillfield/db";
import type { FeatureContext } from "../feature";

/** Who takes part in a race of a league belongs to the league. */
export function joinLeague(
  database: FeatureContext["database"],
  leagueId: string | null,
  userId: string,
  now: number,
): void {
  if (leagueId === null) return;
  const joinedAt = Math.floor(now / 1000);
  database
    .insert(leagueMember)
    .values({ id: randomUUID(), leagueId, userId, joinedAt })
    .onConflictDoNothing()
    .run();
}
