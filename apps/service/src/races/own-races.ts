/*
 * Lists a user's waiting and racing races within one context, newest first, as hub cards. The
 * races are read first, then the participants of all of them in one query, and the two are matched
 * by race id in memory.
 */
import { throwdown, throwdownParticipant } from "@quillfield/db";
import type { ThrowdownFeedEntry } from "@quillfield/validators/throwdowns";
import { and, desc, eq, inArray, or } from "drizzle-orm";
import type { Owner } from "../accounts/owner-of";
import type { FeatureContext } from "../feature";
import { CARD_COLUMNS, participantsOf, toRaceCard } from "./race-cards";

/** The races ahead or under way that a user has made or joined. */
export function listOwnRaces(
  database: FeatureContext["database"],
  { userId, contextId }: Owner,
): ThrowdownFeedEntry[] {
  // Without `.all()` this doesn't run by itself: it becomes a subquery of the next one.
  const joined = database
    .select({ id: throwdownParticipant.throwdownId })
    .from(throwdownParticipant)
    .where(eq(throwdownParticipant.userId, userId));
  const races = database
    .select(CARD_COLUMNS)
    .from(throwdown)
    .where(
      and(
        eq(throwdown.contextId, contextId),
        inArray(throwdown.status, ["waiting", "racing"]),
        or(eq(throwdown.creatorId, userId), inArray(throwdown.id, joined)),
      ),
    )
    .orderBy(desc(throwdown.createdAt))
    .all();
  // A race that nobody joined has no entry here, hence the empty list below.
  const participants = participantsOf(database, races);
  return races.map((race) => toRaceCard(race, participants.get(race.id) ?? [], userId));
}
