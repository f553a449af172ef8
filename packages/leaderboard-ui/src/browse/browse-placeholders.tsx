/*
 * Stands in for the competition cards when there are none to show: blank cards during loading, a
 * hint at what comes next when nothing is open, and a notice when the list couldn't be read. The
 * caller picks which; only the notice checks for itself whether the user is offline.
 */
import { useIsOffline } from "@quillfield/app-state";
import { EmptyState, Skeleton } from "@quillfield/design-system";
import { formatCountdown } from "../competitions/countdown";
import { CARD_GRID, CARD_SURFACE } from "./surfaces";

/**
 * Serve as keys alone; their number sets how many blank cards appear.
 */
const CARDS = ["one", "two", "three", "four"];

export const BrowseSkeleton = () => (
  <div aria-busy="true" aria-label="Loading competitions" role="status" className={CARD_GRID}>
    {CARDS.map((card) => (
      <div key={card} className={CARD_SURFACE}>
        <Skeleton className="h-5 w-16" />
        <Skeleton className="h-6 w-3/5" />
        <Skeleton className="h-4 w-2/5" />
        <Skeleton className="mt-auto h-4 w-full" />
      </div>
    ))}
  </div>
);

interface BrowseEmptyProps {
  now: number;
  /**
   * Null when no start is known. One that has already passed counts the same, so the countdown
   * never starts from zero or less.
   */
  nextStartsAt: number | null;
}

export function BrowseEmpty({ now, nextStartsAt }: BrowseEmptyProps) {
  const next =
    nextStartsAt !== null && nextStartsAt > now
      ? `The next one opens in ${formatCountdown(nextStartsAt - now)}.`
      : "Weekly boards reset every week — check back soon.";
  return (
    <EmptyState
      title={<h2>No competitions are open right now</h2>}
      description={`${next} The Global Leaderboard stays open in the meantime.`}
    />
  );
}

export const BrowseUnread = () =>
  useIsOffline() ? (
    <EmptyState
      title={<h2>You are offline</h2>}
      description="The competitions appear here once you are connected."
    />
  ) : (
    <EmptyState
      title={<h2>Couldn’t load the competitions</h2>}
      description="Return to this window to try again."
    />
  );
