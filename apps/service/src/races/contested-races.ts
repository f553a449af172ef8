import { throwdownParticipant } from "@quillfield/db";
import { and, inArray, isNotNull } from "drizzle-orm";
import type { FeatureContext } from "../feature";

/** Those of the races in which more than one person typed: nobody wins against themselves. */
export function contestedRaces(
  database: FeatureContext["database"],
  throwdownIds: string[],
): ReadonlySet<string> {
  const racers = database
    .select({ id: throwdownParticipant.throwdownId })
    .from(throwdownParticipant)
    .where(
      and(
        inArray(throwdownParticipant.throwdownId, throwdownIds),
        isNotNull(throwdownParticipant.startedAt),
      ),
    )
    .all();
  const fields = Map.groupBy(racers, ({ id }) => id);
  return new Set([...fields].filter(([, field]) => field.length > 1).map(([id]) => id));
}
