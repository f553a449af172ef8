import { formatPercent, formatWpm } from "@quillfield/engine";
import type { BadgeAwardDto, BadgeStats } from "@quillfield/validators/badges";
import { BADGE_CATALOG, BADGE_IDS, type BadgeId, type BadgeMeta, isBadgeId } from "./catalog";
import { clampRatio, groupThousands } from "./progress";

export interface BadgeRow {
  badgeId: BadgeId;
  meta: BadgeMeta;
  earned: boolean;
  /** Epoch milliseconds, null while the badge isn't earned. */
  earnedAt: number | null;
  value: number;
  goal: number;
  /** From 0 to 1. An earned badge is full whatever its figure has fallen to since. */
  ratio: number;
}

/** Every badge of the catalog, in its order, as one profile stands with it. */
export function buildBadgeGallery(
  awards: readonly BadgeAwardDto[],
  stats?: Readonly<Partial<BadgeStats>>,
): BadgeRow[] {
  const earnedTimes = new Map<string, number>();
  for (const { badgeId, earnedAt } of awards) {
    if (isBadgeId(badgeId) && !earnedTimes.has(badgeId)) earnedTimes.set(badgeId, earnedAt);
  }
  return BADGE_IDS.map((badgeId) => {
    const meta = BADGE_CATALOG[badgeId];
    const { goal } = meta;
    const earnedAt = earnedTimes.get(badgeId) ?? null;
    const earned = earnedAt !== null;
    const value = stats?.[meta.metric] ?? 0;
    const ratio = earned ? 1 : clampRatio(value, goal);
    return { badgeId, meta, earned, earnedAt, value, goal, ratio };
  });
}

/** The newest award leads, then the badges still to earn, the nearest to its goal first. */
function compareRows(one: BadgeRow, other: BadgeRow): number {
  return (
    Number(other.earned) - Number(one.earned) ||
    (other.earnedAt ?? 0) - (one.earnedAt ?? 0) ||
    other.ratio - one.ratio ||
    one.meta.order - other.meta.order
  );
}

export const sortBadgeRows = (rows: readonly BadgeRow[]): BadgeRow[] => rows.toSorted(compareRows);

/** The latest award or, before there is one, the badge closest to its goal. */
export function pickFeaturedBadge(
  rows: readonly BadgeRow[],
): { row: BadgeRow; earned: boolean } | null {
  const [row] = sortBadgeRows(rows);
  return row ? { row, earned: row.earned } : null;
}

export function formatBadgeProgress({
  meta,
  value,
  goal,
}: Pick<BadgeRow, "value" | "goal"> & { meta: Pick<BadgeMeta, "format"> }): string {
  const progress = `Progress: ${groupThousands(value)}/${groupThousands(goal)}`;
  switch (meta.format) {
    case "wpm":
      return `Record: ${formatWpm(value, goal)} WPM / ${formatWpm(goal)} WPM`;
    case "percent":
      return `Record: ${formatPercent(value, goal)}% / ${goal}%`;
    case "days":
      return `${progress} days`;
    case "minutes":
      return `${progress} min`;
    default:
      return progress;
  }
}

export const earnedLabel = (earnedAt: number): string =>
  `Earned ${new Date(earnedAt).toLocaleDateString(undefined, {
    year: "numeric",
    month: "short",
    day: "numeric",
  })}`;
