import { setImmediate as othersTurn } from "node:timers/promises";
import { sessionAnalysis, typingSession, userBadgeStats } from "@quillfield/db";
import type { BadgeStats } from "@quillfield/validators/badges";
import { TYPING_TEXT_MAX_LENGTH } from "@quillfield/validators/text";
import { and, asc, eq, gt, inArray, sql } from "drizzle-orm";
import { type Owner, ownerOf } from "../accounts/owner-of";
import type { FeatureContext } from "../feature";
import type { Identity } from "../http/route";
import { ofProfile } from "../sessions/of-profile";
import { createRunCount, KeptStats } from "./count-runs";
import { readTextLanguages } from "./text-languages";

type Database = FeatureContext["database"];

/** Counted in one go. Others have their turn before the next. */
const SLICE = 200;

/** The modes whose texts can come from the service, which has none that are longer. */
const isHosted = and(
  inArray(typingSession.mode, ["custom", "challenge", "assessment", "drill"]),
  sql`octet_length(${sessionAnalysis.sourceText}) <= ${3 * TYPING_TEXT_MAX_LENGTH}`,
);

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
 * What a profile's runs amount to on a day of its user. The figures are kept by `keep`, and only
 * runs typed since are added; `onCounted` sees how the figures stood after each of these.
 */
export async function readRunStats(
  database: Database,
  identity: Identity,
  { now, today }: { now: number; today: string },
  onCounted: (stats: Readonly<BadgeStats>, endedAt: number) => void,
): Promise<{ stats: BadgeStats; keep: () => void }> {
  const owner = ownerOf(identity);
  let kept = readKept(database, owner);
  let added = listRuns(database, identity, kept?.counted.latestFiling);
  // A run from another machine can come late, and belongs between those that were counted.
  if (kept && (added[0]?.endedAt ?? now) < kept.counted.latestEndedAt) {
    kept = undefined;
    added = listRuns(database, identity);
  }
  const runCount = createRunCount(now, kept);
  if (added.length === 0) return { stats: runCount.read(today), keep() {} };

  let languages: ReadonlyMap<string, string> | undefined;
  for (let start = 0; start < added.length; start += SLICE) {
    if (start > 0) await othersTurn();
    const filings = added.slice(start, start + SLICE).map(({ filing }) => filing);
    for (const run of readRuns(database, filings)) {
      if (run.hostedText !== null) languages ??= readTextLanguages(database, owner);
      const language = languages?.get(run.hostedText ?? "") ?? run.language;
      onCounted(runCount.add({ ...run, language }), run.endedAt);
    }
  }
  const stats = runCount.keep();
  return {
    stats: runCount.read(today),
    keep: () =>
      void database
        .insert(userBadgeStats)
        .values({ ...owner, stats, computedAt: now })
        .onConflictDoUpdate({
          target: [userBadgeStats.userId, userBadgeStats.contextId],
          set: { stats, computedAt: now },
        })
        .run(),
  };
}

/** The runs that were filed after one, in the order in which they were typed. */
const listRuns = (database: Database, identity: Identity, latestFiling = 0) =>
  database
    .select({ filing: COUNTED.filing, endedAt: typingSession.endedAt })
    .from(typingSession)
    .where(and(ofProfile(identity), gt(COUNTED.filing, latestFiling)))
    .orderBy(asc(typingSession.endedAt))
    .all();

const readRuns = (database: Database, filings: number[]) =>
  database
    .select(COUNTED)
    .from(typingSession)
    .leftJoin(sessionAnalysis, eq(sessionAnalysis.sessionId, typingSession.sessionId))
    .where(inArray(COUNTED.filing, filings))
    .orderBy(asc(typingSession.endedAt))
    .all();

function readKept(database: Database, { userId, contextId }: Owner) {
  const row = database
    .select({ stats: userBadgeStats.stats })
    .from(userBadgeStats)
    .where(and(eq(userBadgeStats.userId, userId), eq(userBadgeStats.contextId, contextId)))
    .get();
  return KeptStats.safeParse(row?.stats).data;
}
