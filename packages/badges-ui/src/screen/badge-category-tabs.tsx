/*
 * Renders the filter for the badge cards: a button for all badges, then one per category with its
 * colour and its share of earned badges. The chosen category belongs to the caller, so a click
 * only reports it through onChange, and the pressed look follows from active. The rows have to be
 * the unfiltered collection: from a narrowed list, the other categories would count 0/0.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import {
  BADGE_CATEGORIES,
  type BadgeCategory,
  type BadgeRow,
  badgeCategoryLabel,
} from "@quillfield/badges";
import { FilterButton } from "@quillfield/design-system";
import { BADGE_CATEGORY_TONE, TONE_HEX } from "../art/tones";

interface BadgeCategoryTabsProps {
  rows: readonly BadgeRow[];
  /** Null shows all categories. */
  active: BadgeCategory | null;
  onChange: (category: BadgeCategory | null) => void;
}

/**
 * Null goes first as the button for all badges, so one value serves as filter, as comparison with
 * active and as argument to onChange. A click on the pressed button reports its category once
 * more.
 */
export const BadgeCategoryTabs = ({ rows, active, onChange }: BadgeCategoryTabsProps) => (
  // biome-ignore lint/a11y/useSemanticElements: a fieldset doesn't lay out as a row everywhere
  <div role="group" aria-label="Filter badges by category" className="flex flex-wrap gap-1.5">
    {[null, ...BADGE_CATEGORIES].map((category) => (
      <CategoryButton
        key={category}
        category={category}
        rows={category ? rows.filter(({ meta }) => meta.category === category) : rows}
        isPressed={category === active}
        onClick={() => onChange(category)}
      />
    ))}
  </div>
);

interface CategoryButtonProps {
  category: BadgeCategory | null;
  rows: readonly BadgeRow[];
  isPressed: boolean;
  onClick: () => void;
}

/**
 * The rows are already narrowed to this button: 2 earned out of 7 show as 2/7.
 */
const CategoryButton = ({ category, rows, isPressed, onClick }: CategoryButtonProps) => (
  <FilterButton
    isPressed={isPressed}
    // All of them fit into one row of a small window.
    className="px-2.5"
    analyticsId={AnalyticsControl.BadgesCategoryFilter}
    analyticsValue={category ?? "all"}
    onClick={onClick}
  >
    {category && (
      <span
        aria-hidden="true"
        className="size-2.5 rounded-[3px]"
        style={{ backgroundColor: TONE_HEX[BADGE_CATEGORY_TONE[category]] }}
      />
    )}
    {category ? badgeCategoryLabel(category) : "All"}
    <span className="font-typing text-muted-foreground text-xs tabular-nums">
      {rows.filter(({ earned }) => earned).length}/{rows.length}
    </span>
  </FilterButton>
);
