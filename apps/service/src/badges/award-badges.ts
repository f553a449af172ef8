import { randomUUID } from "node:crypto";
import { BADGE_CATALOG, BADGE_IDS } from "@quillfield/badges/catalog";
import { badgeAward } from "@quillfield/db";
import type { BadgeStats, MyBadgesResponse } from "@quillfield/validators/badges";
import { and, eq, gt } from "drizzle-orm";
import { ownerOf } from "../accounts/owner-of";
import type { FeatureContext } from "../feature";
import type { Identity } from "../http/route";
import { countJourney } from "./count-journey";
import { countRivalry } from "./count-rivalry";
import { readRunStats } from "./run-stats";

/** Awards what a profile has earned by now, and answers all that it holds. */
export function awardBadges(
  { database, now }: Pick<FeatureContext, "database" | "now">,
  identity: Identity,
): MyBadgesResponse {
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

  const stats = database.transaction(() => {
    // Dated by the run that earned it, which may have been pushed days later.
    const typed = readRunStats(database, identity, now(), award);
    const figures = {
      ...typed,
      ...countRivalry(database, owner, now()),
      ...countJourney(database, owner),
    };
    award(figures, now());
    if (earned.length > 0) {
      database.insert(badgeAward).values(earned).onConflictDoNothing().run();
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
