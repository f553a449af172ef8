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
 * What a profile's runs amount to on a day of its user. The figures are kept, and only runs typed
 * since are added; `onCounted` sees how the figures stood after each of these.
 */
export function readRunStats(
  database: Database,
  identity: Identity,
  { now, today }: { now: number; today: string },
  onCounted: (stats: Readonly<BadgeStats>, endedAt: number) => void,
): BadgeStats {
  const owner = ownerOf(identity);
  let kept = readKept(database, owner);
  let runs = readRuns(database, identity, kept?.counted.latestFiling);
  // A run from another machine can come late, and belongs between those that were counted.
  if (kept && runs.some(({ endedAt }) => endedAt < (kept?.counted.latestEndedAt ?? 0))) {
    kept = undefined;
    runs = readRuns(database, identity);
  }
  const runCount = createRunCount(now, kept);
  if (runs.length === 0) return runCount.read(today);

  const languages = runs.some(({ hostedText }) => hostedText !== null)
    ? readTextLanguages(database, owner)
    : undefined;
  for (const run of runs) {
    const language = languages?.get(run.hostedText ?? "") ?? run.language;
    onCounted(runCount.add({ ...run, language }), run.endedAt);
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
  return runCount.read(today);
}

/** The runs that were filed after one, in the order in which they were typed. */
const readRuns = (database: Database, identity: Identity, latestFiling = 0) =>
  database
    .select(COUNTED)
    .from(typingSession)
    .leftJoin(sessionAnalysis, eq(sessionAnalysis.sessionId, typingSession.sessionId))
    .where(and(ofProfile(identity), gt(COUNTED.filing, latestFiling)))
    .orderBy(asc(typingSession.endedAt))
    .all();

function readKept(database: Database, { userId, contextId }: ReturnType<typeof ownerOf>) {
  const row = database
    .select({ stats: userBadgeStats.stats })
    .from(userBadgeStats)
    .where(and(eq(userBadgeStats.userId, userId), eq(userBadgeStats.contextId, contextId)))
    .get();
  return KeptStats.safeParse(row?.stats).data;
}
