import { sessionAnalysis, typingSession, userBadgeStats } from "@quillfield/db";
import type { BadgeStats } from "@quillfield/validators/badges";
import { and, asc, eq, gt, inArray, ne, sql } from "drizzle-orm";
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
  const runCount = createRunCount(now, kept);
  const runs = database
    .select(COUNTED)
    .from(typingSession)
    .leftJoin(sessionAnalysis, eq(sessionAnalysis.sessionId, typingSession.sessionId))
    .where(and(ofProfile(identity), gt(COUNTED.filing, kept?.counted.latestFiling ?? 0)))
    .orderBy(asc(typingSession.endedAt))
    .all();
  if (runs.length === 0) return runCount.read();

  // A run from another machine can come late, and belongs between those that were counted.
  const isLate = runs.some(({ endedAt }) => endedAt < (kept?.counted.latestEndedAt ?? 0));
  const languages = runs.some(({ hostedText }) => hostedText !== null)
    ? readTextLanguages(database, owner)
    : undefined;
  // A clock may have been ahead: no run was typed later than now.
  const typedAt = (run: (typeof runs)[number] | undefined) => Math.min(run?.endedAt ?? now, now);
  for (const run of runs) {
    const language = languages?.get(run.hostedText ?? "") ?? run.language;
    const figures = runCount.add({ ...run, language });
    if (!isLate) onCounted(figures, typedAt(run));
  }
  if (isLate) {
    onCounted(runCount.recountAccuracies(readAccuracies(database, identity)), typedAt(runs.at(-1)));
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

const readAccuracies = (database: Database, identity: Identity): number[] =>
  database
    .select({ accuracy: typingSession.accuracy })
    .from(typingSession)
    .where(
      and(
        ofProfile(identity),
        ne(typingSession.mode, "game"),
        gt(typingSession.totalKeystrokes, 0),
      ),
    )
    .orderBy(asc(typingSession.endedAt))
    .all()
    .map(({ accuracy }) => accuracy);
