import { randomUUID } from "node:crypto";
import { BADGE_CATALOG, BADGE_IDS } from "@quillfield/badges/catalog";
import { badgeAward } from "@quillfield/db";
import type { BadgeMetric, BadgeStats, MyBadgesResponse } from "@quillfield/validators/badges";
import { toLocalDay } from "@quillfield/validators/sessions";
import { and, eq, gt, sql } from "drizzle-orm";
import { ownerOf } from "../accounts/owner-of";
import type { FeatureContext } from "../feature";
import type { Identity } from "../http/route";
import { countJourney } from "./count-journey";
import { countRivalry } from "./count-rivalry";
import type { Step } from "./figure-steps";
import { readRunStats } from "./run-stats";

/**
 * Awards what a profile has earned by now, and answers all that it holds. `today` is the day that
 * it is for the user.
 */
export async function awardBadges(
  { database, now }: Pick<FeatureContext, "database" | "now">,
  identity: Identity,
  today = toLocalDay(new Date(now())),
): Promise<MyBadgesResponse> {
  const owner = ownerOf(identity);
  const { userId, contextId } = owner;
  const isOwn = and(eq(badgeAward.userId, userId), eq(badgeAward.contextId, contextId));
  const readAwards = () => database.select().from(badgeAward).where(isOwn).all();
  const second = Math.floor(now() / 1000);
  // Earlier versions believed a clock that was ahead.
  database
    .update(badgeAward)
    .set({ earnedAt: second })
    .where(and(isOwn, gt(badgeAward.earnedAt, second)))
    .run();

  const held = new Map(readAwards().map(({ badgeId, earnedAt }) => [badgeId, earnedAt]));
  let unmet = BADGE_IDS;
  const earned: (typeof badgeAward.$inferInsert)[] = [];
  /** Wants each figure as it grew: the first instant at which it will do is the badge's. */
  const award = (figures: Readonly<Partial<BadgeStats>>, at: number) => {
    const isMet = (id: (typeof unmet)[number]) => {
      const { metric, goal } = BADGE_CATALOG[id];
      return (figures[metric] ?? 0) >= goal;
    };
    if (!unmet.some(isMet)) return;
    // A clock may have been ahead: nothing was earned later than now.
    const earnedAt = Math.max(0, Math.min(second, Math.floor(at / 1000)));
    for (const badgeId of unmet.filter(isMet)) {
      // A badge that is held may be older than it was thought to be: runs can come late.
      if (earnedAt < (held.get(badgeId) ?? Number.POSITIVE_INFINITY)) {
        earned.push({ id: randomUUID(), userId, contextId, badgeId, earnedAt });
      }
    }
    unmet = unmet.filter((id) => !isMet(id));
  };

  const typed = await readRunStats(database, identity, { now: now(), today }, award);
  const stats = database.transaction(() => {
    typed.keep();
    const figures = { ...typed.stats };
    const steps = { ...countRivalry(database, owner, now()), ...countJourney(database, owner) };
    for (const [metric, grown] of Object.entries(steps) as [BadgeMetric, readonly Step[]][]) {
      for (const { at, figure } of grown) award({ [metric]: figure }, at);
      figures[metric] = grown.at(-1)?.figure ?? 0;
    }
    // What a newer catalog offers may have been reached before.
    award(figures, now());
    if (earned.length > 0) {
      database
        .insert(badgeAward)
        .values(earned)
        .onConflictDoUpdate({
          target: [badgeAward.userId, badgeAward.contextId, badgeAward.badgeId],
          set: { earnedAt: sql`excluded.earned_at` },
        })
        .run();
    }
    return figures;
  });

  return {
    badges: readAwards().map(({ badgeId, context, earnedAt }) => ({
      badgeId,
      context,
      earnedAt: earnedAt * 1000,
    })),
    stats,
  };
}
