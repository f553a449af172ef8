import type { BadgeMetric } from "@quillfield/validators/badges";
import { type BadgeEntry, type BadgeFormat, CATALOG_ENTRIES } from "./catalog-entries";

type Entries = typeof CATALOG_ENTRIES;
export type BadgeCategory = keyof Entries;
export type BadgeId = { [Category in BadgeCategory]: keyof Entries[Category] }[BadgeCategory];

export interface BadgeMeta {
  readonly emoji: string;
  readonly title: string;
  readonly description: string;
  /** Unique: the category's block and the place in it. */
  readonly order: number;
  readonly category: BadgeCategory;
  readonly metric: BadgeMetric;
  readonly goal: number;
  readonly format: BadgeFormat;
}

/** In display order everywhere. */
export const BADGE_CATEGORIES = Object.keys(CATALOG_ENTRIES) as BadgeCategory[];

const metas = BADGE_CATEGORIES.flatMap((category, block) =>
  Object.entries<BadgeEntry>(CATALOG_ENTRIES[category]).map(([id, entry], place) => {
    const [emoji, title, description, metric, goal, format] = entry;
    const order = (block + 1) * 100 + place + 1;
    return [id, { emoji, title, description, order, category, metric, goal, format }] as const;
  }),
);

export const BADGE_CATALOG = Object.freeze(Object.fromEntries(metas)) as Readonly<
  Record<BadgeId, BadgeMeta>
>;
export const CATALOG = BADGE_CATALOG;
export const BADGE_IDS = Object.keys(BADGE_CATALOG) as readonly BadgeId[];

/** A newer service may award badges that this build doesn't know. */
export const isBadgeId = (id: string): id is BadgeId => Object.hasOwn(BADGE_CATALOG, id);

const LABELS: Record<BadgeCategory, string> = {
  speed: "Speed",
  accuracy: "Accuracy",
  volume: "Volume",
  consistency: "Consistency",
  competition: "Competition",
  journey: "Journey",
};

export const badgeCategoryLabel = (category: BadgeCategory): string => LABELS[category];

export const badgeIdsInCategory = (category: BadgeCategory): BadgeId[] =>
  BADGE_IDS.filter((id) => BADGE_CATALOG[id].category === category);
