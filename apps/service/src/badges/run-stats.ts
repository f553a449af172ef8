import { sessionAnalysis, typingSession, userBadgeStats } from "@quillfield/db";
import type { BadgeStats } from "@quillfield/validators/badges";
import { and, asc, eq, gt, inArray, sql } from "drizzle-orm";
import { ownerOf } from "../accounts/owner-of";
import type { FeatureContext } from "../feature";
import type { Identity } from "../http/route";
import { ofProfile } from "../sessions/of-profile";
import { createRunCount, KeptStats } from "./count-runs";
import { readTextLanguages } from "./text-languages";

type Database = FeatureContext["database"];

/** The modes whose texts can come from the service. */
const isHosted = inArray(typingSession.mode, ["custom", "challenge", "assessment", "drill"]);

const COUNTED = {
  mode: typingSession.mode,
  modeVariant: typingSession.modeVariant,
  language: typingSession.language,
  gameId: typingSession.gameId,
  wpmNet: typingSession.wpmNet,
  accuracy: typingSession.accuracy,
  uncorrectedErrors: typingSession.uncorrectedErrors,
  totalKeystrokes: typingSession.totalKeystrokes,
  durationSeconds: typingSession.durationSeconds,
  localDay: typingSession.localDay,
  endedAt: typingSession.endedAt,
  filing: sql<number>`typing_session.rowid`,
  hostedText: sql<string | null>`CASE WHEN ${isHosted} THEN ${sessionAnalysis.sourceText} END`,
};

/**
 * What a profile's runs amount to. The figures are kept, and only runs typed since are added;
 * `onCounted` sees how the figures stood after each of these.
 */
export function readRunStats(
  database: Database,
  identity: Identity,
  now: number,
  onCounted: (stats: Readonly<BadgeStats>, endedAt: number) => void,
): BadgeStats {
  const owner = ownerOf(identity);
  const kept = readKept(database, owner);
  const readFiledSince = (filing: number) =>
    database
      .select(COUNTED)
      .from(typingSession)
      .leftJoin(sessionAnalysis, eq(sessionAnalysis.sessionId, typingSession.sessionId))
      .where(and(ofProfile(identity), gt(COUNTED.filing, filing)))
      .orderBy(asc(typingSession.endedAt))
      .all();
  let runs = readFiledSince(kept?.counted.latestFiling ?? 0);
  if (runs.length === 0) return createRunCount(now, kept).read();

  // A run from another machine can come late, and belongs between those that were counted.
  const isLate = kept !== undefined && (runs[0]?.endedAt ?? 0) < kept.counted.latestEndedAt;
  if (isLate) runs = readFiledSince(0);
  const runCount = createRunCount(now, isLate ? undefined : kept);
  const languages = runs.some(({ hostedText }) => hostedText !== null)
    ? readTextLanguages(database, owner)
    : undefined;
  for (const { hostedText, ...run } of runs) {
    const language = languages?.get(hostedText ?? "") ?? run.language;
    // Typed by a clock that was ahead, it still wasn't typed later than now.
    onCounted(runCount.add({ ...run, language }), Math.min(run.endedAt, now));
  }
  const stats = runCount.keep();
  database
    .insert(userBadgeStats)
    .values({ ...owner, stats, computedAt: now })
    .onConflictDoUpdate({
      target: [userBadgeStats.userId, userBadgeStats.contextId],
      set: { stats, computedAt: now },
    })
    .run();
  return runCount.read();
}

function readKept(database: Database, { userId, contextId }: ReturnType<typeof ownerOf>) {
  const row = database
    .select({ stats: userBadgeStats.stats })
    .from(userBadgeStats)
    .where(and(eq(userBadgeStats.userId, userId), eq(userBadgeStats.contextId, contextId)))
    .get();
  return KeptStats.safeParse(row?.stats).data;
}
