/*
 * Shows leagues and races as two sections fed by shared stores, with the controls above and one
 * dialog over them. The hub itself holds the league filter and the open dialog; cards and controls
 * change these through callbacks, and the dialog component renders the result. Both sections wait
 * for the same first reading before they say that they are empty. A section then tells apart an
 * empty list, a lost connection and a failed reading.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import { primeWebBaseUrl, useIsOffline, useLoaded } from "@quillfield/app-state";
import {
  Alert,
  AlertTitle,
  Button,
  cn,
  EmptyState,
  SECTION_TITLE,
} from "@quillfield/design-system";
import { type ComponentType, type ReactNode, useId, useState } from "react";
import { LeagueCard } from "../cards/league-card";
import { ThrowdownCard } from "../cards/throwdown-card";
import type { LibraryPickerProps } from "../dialogs/race-draft";
import { enterRaceAsUser } from "../race/race-room";
import { useThrowdown } from "../race/use-throwdown";
import type { Feed } from "./feed-actions";
import { ALL_LEAGUES, HubActions } from "./hub-actions";
import { type HubDialog, HubDialogs } from "./hub-dialogs";
import { useFreshHub } from "./use-fresh-hub";
import { useLeagues } from "./use-leagues";
import { useThrowdownsFeed } from "./use-throwdowns-feed";

interface LeaguesThrowdownsHubProps {
  LibraryPicker: ComponentType<LibraryPickerProps>;
}

/** All leagues and races, and every way into one. */
export function LeaguesThrowdownsHub({ LibraryPicker }: LeaguesThrowdownsHubProps) {
  // One flag serves both sections, so neither shows its empty state while the first reading is
  // still under way.
  const isSettled = useFreshHub();
  const leagues = useLeagues();
  const races = useThrowdownsFeed();
  const shareUrlOf = useShareUrl();
  // The filter narrows the league cards already loaded; it sends no request and leaves the race
  // section as it is.
  const [leagueFilter, setLeagueFilter] = useState(ALL_LEAGUES);
  const [dialog, setDialog] = useState<HubDialog | null>(null);
  // Counts loaded entries before filtering, so choosing a league doesn't change the layout. No
  // leagues and one race is sparse, and the sections stand side by side; with no races either it
  // is also empty, which adds the height limit. One league is enough to be neither.
  const isSparse = leagues.entries.length === 0 && races.entries.length <= 1;
  const isEmpty = isSparse && races.entries.length === 0;
  // Shared by the league cards and the race cards, so a race opens the same board from either
  // place.
  const viewRace = (throwdownId: string) => setDialog({ kind: "race-board", throwdownId });
  return (
    <div className="flex flex-1 flex-col gap-8">
      <HubActions open={setDialog} leagueFilter={leagueFilter} onLeagueFilter={setLeagueFilter} />
      <DeepLinkNotice />
      <div
        className={cn(
          "gap-x-6 gap-y-8",
          isSparse ? "side-by-side" : "flex flex-col",
          isEmpty && "max-h-176 flex-1",
        )}
      >
        <FeedSection
          title="Leagues"
          feed={leagues}
          isSettled={isSettled}
          moreId={AnalyticsControl.LeaguesThrowdownsLoadMoreLeagues}
          className="flex flex-col gap-4"
        >
          {leagues.entries
            .filter(({ id }) => leagueFilter === ALL_LEAGUES || id === leagueFilter)
            .map((league) => (
              <LeagueCard
                key={league.id}
                league={league}
                shareUrlOf={shareUrlOf}
                onLaunch={enterRaceAsUser}
                onViewFullThrowdown={viewRace}
                onViewFullLeague={() => setDialog({ kind: "league-board", leagueId: league.id })}
                onEdit={() => setDialog({ kind: "edit-league", league })}
                onDelete={() => setDialog({ kind: "delete-league", leagueId: league.id })}
              />
            ))}
        </FeedSection>
        <FeedSection
          title="Throwdowns"
          feed={races}
          isSettled={isSettled}
          moreId={AnalyticsControl.LeaguesThrowdownsLoadMoreThrowdowns}
          className="grid @3xl:grid-cols-2 @6xl:grid-cols-3 gap-4"
        >
          {races.entries.map((td) => (
            <ThrowdownCard
              key={td.id}
              td={td}
              shareUrl={shareUrlOf(td.joinCode)}
              onLaunch={() => enterRaceAsUser(td.id)}
              onViewFull={() => viewRace(td.id)}
              onEdit={() => setDialog({ kind: "edit-throwdown", throwdown: td })}
              onDelete={() => setDialog({ kind: "delete-throwdown", throwdownId: td.id })}
            />
          ))}
        </FeedSection>
      </div>
      <HubDialogs dialog={dialog} onClose={() => setDialog(null)} LibraryPicker={LibraryPicker} />
    </div>
  );
}

/** The link that takes others to a race; null until the web app's address is known. */
function useShareUrl(): (joinCode: string) => string | null {
  const loaded = useLoaded(primeWebBaseUrl, undefined);
  // Loading and failure both give null here, so the cards simply get no link in either case.
  const base = loaded.status === "ready" ? loaded.value : null;
  // A missing base is returned as it is, which avoids building a link that starts with "null".
  return (joinCode) => base && `${base}/throwdowns/join-by-code/${joinCode}`;
}

/**
 * The message lives in the race store, so it outlasts this component until it is dismissed or the
 * store is changed elsewhere.
 */
function DeepLinkNotice() {
  const message = useThrowdown((state) => state.deepLinkError);
  const setDeepLinkError = useThrowdown((state) => state.setDeepLinkError);
  if (!message) return null;
  return (
    <Alert variant="destructive" className="flex items-center justify-between gap-4">
      <AlertTitle>{message}</AlertTitle>
      <Button
        variant="ghost"
        size="xs"
        analyticsId={AnalyticsControl.LeaguesThrowdownsDismissDeepLinkError}
        onClick={() => setDeepLinkError(null)}
      >
        Dismiss
      </Button>
    </Alert>
  );
}

/**
 * The keys double as the section titles: the title prop is typed by them, so a new section can't
 * be added without its hint.
 */
const HINT = {
  Leagues: "A league adds up the races of the same people.",
  Throwdowns: "Create one, or join with a code that you were sent.",
} as const;

interface FeedSectionProps {
  title: keyof typeof HINT;
  /**
   * Asks for no more than the paging parts and entries with an id, so that the league feed and the
   * race feed both fit.
   */
  feed: Pick<Feed<{ id: string }>, "isRead" | "nextCursor" | "loadMore">;
  /** The first reading has come to its end, whatever came of it. */
  isSettled: boolean;
  moreId: AnalyticsControl;
  className: string;
  /**
   * Must be an array, because its length decides between the cards and the empty state.
   */
  children: readonly ReactNode[];
}

function FeedSection({ title, feed, isSettled, moreId, className, children }: FeedSectionProps) {
  const headingId = useId();
  return (
    <section aria-labelledby={headingId} className="@container flex flex-col gap-4">
      <h2 id={headingId} className={SECTION_TITLE}>
        {title}
      </h2>
      {children.length > 0 ? (
        <div className={className}>{children}</div>
      ) : (
        isSettled && <EmptyFeed title={title} isRead={feed.isRead} />
      )}
      {feed.nextCursor !== null && (
        <Button
          variant="outline"
          className="self-center"
          analyticsId={moreId}
          onClick={() => void feed.loadMore()}
        >
          Load more
        </Button>
      )}
    </section>
  );
}

function EmptyFeed({ title, isRead }: Pick<FeedSectionProps, "title"> & { isRead: boolean }) {
  const isOffline = useIsOffline();
  const what = title.toLowerCase();
  // Comes before the offline check: a list that was read and found empty stays "No leagues yet."
  // when the connection is lost later.
  if (isRead) return <EmptyState title={`No ${what} yet.`} description={HINT[title]} />;
  return isOffline ? (
    <EmptyState
      title="You are offline"
      description={`Your ${what} appear here once you are connected.`}
    />
  ) : (
    <EmptyState
      title={`Couldn’t load your ${what}`}
      description="Return to this window to try again."
    />
  );
}
