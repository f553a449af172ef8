import { randomUUID } from "node:crypto";
import { BADGE_CATALOG, BADGE_IDS } from "@quillfield/badges/catalog";
import { badgeAward, typingSession } from "@quillfield/db";
import type { BadgeStats, MyBadgesResponse } from "@quillfield/validators/badges";
import { and, asc, eq } from "drizzle-orm";
import { ownerOf } from "../accounts/owner-of";
import type { FeatureContext } from "../feature";
import type { Identity } from "../http/route";
import { ofProfile } from "../sessions/of-profile";
import { countBadgeStats } from "./count-badge-stats";
import { countRivalry } from "./count-rivalry";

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
};

/** Awards what a profile has earned by now, and answers all that it holds. */
export function awardBadges(
  { database, now }: Pick<FeatureContext, "database" | "now">,
  identity: Identity,
): MyBadgesResponse {
  const { userId, contextId } = ownerOf(identity);
  const readAwards = () =>
    database
      .select()
      .from(badgeAward)
      .where(and(eq(badgeAward.userId, userId), eq(badgeAward.contextId, contextId)))
      .all();
  const runs = database
    .select(COUNTED)
    .from(typingSession)
    .where(ofProfile(identity))
    .orderBy(asc(typingSession.endedAt))
    .all();

  // An award is for good: one whose figure has fallen since stays.
  const held = new Set(readAwards().map(({ badgeId }) => badgeId));
  let open = BADGE_IDS.filter((id) => !held.has(id));
  const earned: (typeof badgeAward.$inferInsert)[] = [];
  const award = (figures: Readonly<BadgeStats>, at: number) => {
    const isMet = (id: (typeof open)[number]) => {
      const { metric, goal } = BADGE_CATALOG[id];
      return figures[metric] >= goal;
    };
    if (!open.some(isMet)) return;
    const earnedAt = Math.max(0, Math.floor(at / 1000));
    for (const badgeId of open.filter(isMet)) {
      earned.push({ id: randomUUID(), userId, contextId, badgeId, earnedAt });
    }
    open = open.filter((id) => !isMet(id));
  };
  const typed = countBadgeStats(runs, now(), (figures, { endedAt }) =>
    // Dated by the run that earned it, which may have been pushed days later.
    award(figures, endedAt),
  );
  const stats = { ...typed, ...countRivalry(database, { userId, contextId }, now()) };
  award(stats, now());
  if (earned.length > 0) {
    database.insert(badgeAward).values(earned).onConflictDoNothing().run();
  }

  return {
    badges: readAwards().map(({ badgeId, context, earnedAt }) => ({
      badgeId,
      context,
      earnedAt: earnedAt * 1000,
    })),
    stats,
  };
}
