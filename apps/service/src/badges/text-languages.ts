/*
 * Builds a lookup from the exact body of a text to its language, out of the library, the
 * competition passages and this user's own assessments and drills. The run count asks it when a
 * run's filed language can't be relied on.
 */
import { roadmap, roadmapAttempt, roadmapDrill, roadmapSession, textVariant } from "@quillfield/db";
import { and, eq, isNotNull } from "drizzle-orm";
import type { Owner } from "../accounts/owner-of";
import type { FeatureContext } from "../feature";
import { LIBRARY_TEXTS } from "../library/texts/library-texts";

/** The language of each text that the service has had typed: apps file every run as English. */
export function readTextLanguages(
  database: FeatureContext["database"],
  { userId }: Owner,
): ReadonlyMap<string, string> {
  const competed = database
    .select({ body: textVariant.body, language: textVariant.language })
    .from(textVariant)
    .all();
  const assessed = database
    .select({ body: roadmapAttempt.passage, language: roadmapSession.language })
    .from(roadmapAttempt)
    .innerJoin(roadmapSession, eq(roadmapSession.id, roadmapAttempt.roadmapSessionId))
    .where(eq(roadmapSession.userId, userId))
    .all();
  const drilled = database
    .select({ body: roadmapDrill.passage, language: roadmap.language })
    .from(roadmapDrill)
    .innerJoin(roadmap, eq(roadmap.id, roadmapDrill.roadmapId))
    .where(and(eq(roadmap.userId, userId), isNotNull(roadmapDrill.passage)))
    .all();
  // Order matters: when a body occurs twice, the later entry wins in the Map, so a user's drill
  // overrides the library. Bodies must match to the character to be found.
  const texts = [
    ...LIBRARY_TEXTS.flatMap(({ variants }) => variants),
    ...competed,
    ...assessed,
    ...drilled,
  ];
  return new Map(texts.map(({ body, language }) => [body ?? "", language]));
}
