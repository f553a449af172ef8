/*
 * Puts the badges page together from the shared store. Until the awards have been read, a notice
 * stands in for the collection; afterwards awards and stats become sorted rows, which feed the
 * hero and the standings directly. The category filter applies later and reaches only the two
 * grids, so the hero and the totals stay put when a tab is chosen.
 */
import { useAccount, useIsOffline, useKeptFresh } from "@quillfield/app-state";
import {
  type BadgeCategory,
  buildBadgeGallery,
  partitionBadgeRows,
  pickFeaturedBadge,
  sortBadgeRows,
  useBadges,
} from "@quillfield/badges";
import { EmptyState } from "@quillfield/design-system";
import { useMemo, useState } from "react";
import { BadgeCategoryTabs } from "./badge-category-tabs";
import { BadgeGrid } from "./badge-grid";
import { BadgeShowcaseHero } from "./badge-showcase-hero";
import { BadgeStandings } from "./badge-standings";

/** The whole collection of the active profile. */
export function BadgesScreen() {
  // The function is a const further down, which works because the component runs only once the
  // module has loaded. Being outside the component, it is also the same function on each render.
  useKeptFresh(refresh);
  return useBadges((state) => state.isRead) ? <Collection /> : <Unread />;
}

function Unread() {
  const isOffline = useIsOffline();
  const loading = useBadges((state) => state.loading);
  // Checked before loading, so a read that is still pending can't hide the reason.
  if (isOffline) {
    return (
      <EmptyState
        title="You are offline"
        description="Your badges appear here once you are connected."
      />
    );
  }
  return (
    <EmptyState
      description={
        loading ? "Loading…" : "Couldn’t load your badges. Return to this window to try again."
      }
    />
  );
}

function Collection() {
  const awards = useBadges((state) => state.badges);
  const stats = useBadges((state) => state.stats);
  const freshIds = useBadges((state) => state.freshIds);
  const playerName = useAccount(({ me }) => me?.user.name);
  const [category, setCategory] = useState<BadgeCategory | null>(null);

  // The category is no dependency: choosing a tab sorts nothing again. While awards and stats are
  // unchanged the row objects are too, which lets the memoised cards skip a render.
  const rows = useMemo(() => sortBadgeRows(buildBadgeGallery(awards, stats)), [awards, stats]);
  const featured = useMemo(() => pickFeaturedBadge(rows), [rows]);
  const { earned, locked } = useMemo(
    () => partitionBadgeRows(rows.filter(({ meta }) => !category || meta.category === category)),
    [rows, category],
  );

  return (
    <div className="flex flex-col gap-6">
      {featured && <BadgeShowcaseHero row={featured.row} />}
      <BadgeStandings rows={rows} currentStreak={stats.currentStreak} />
      <BadgeCategoryTabs rows={rows} active={category} onChange={setCategory} />
      {earned.length + locked.length === 0 && (
        <p className="text-muted-foreground text-sm">No badges in this category yet.</p>
      )}
      {/* Under a key of their own, the cards of another category enter as new ones. */}
      <BadgeGrid
        key={`earned-${category}`}
        title="Earned"
        rows={earned}
        freshIds={freshIds}
        playerName={playerName}
      />
      <BadgeGrid key={`locked-${category}`} title="Next up" rows={locked} freshIds={freshIds} />
    </div>
  );
}

/** What was read before stays on the screen when the service is away. */
const refresh = () =>
  void useBadges
    .getState()
    .refresh()
    .catch(() => {});
