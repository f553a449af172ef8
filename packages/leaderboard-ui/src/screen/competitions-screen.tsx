/*
 * Switches between the list of competitions and the detail of one. The store decides which is
 * shown; the screen itself holds just the card that was clicked and a clock. A click marks the
 * card first and then selects it in a view transition, and going back runs through another. The
 * rank dialog is mounted beside both views, so it can open over either.
 */
import { useKeptFresh, withViewTransition } from "@quillfield/app-state";
import { Alert, AlertTitle } from "@quillfield/design-system";
import { useEffect, useState } from "react";
import { flushSync } from "react-dom";
import type { BoardBadge } from "../boards/standing-rail";
import { CompetitionBrowse } from "../browse/competition-browse";
import { COMPETE_HERO_VT } from "../competitions/competition-blob";
import { useCompetitions } from "../competitions/use-competitions";
import { CompetitionDetail } from "../detail/competition-detail";
import { RankReveal } from "../submission/rank-reveal";

interface CompetitionsScreenProps {
  /** What competitions earn. */
  badges: readonly BoardBadge[];
}

/** The competitions that are open, or one of them. */
export function CompetitionsScreen({ badges }: CompetitionsScreenProps) {
  const { current, isRead, nextStartsAt, selectedId, view, deepLinkError, loading } =
    useCompetitions();
  // Set by a click alone, so a detail reached in another way gets no transition name. It isn't
  // cleared on the way back: the list still learns which card was opened.
  const [pendingId, setPendingId] = useState<string | null>(null);
  const now = useClock();
  useKeptFresh(useCompetitions.getState().refresh);
  // An id that has left the list finds nothing, and then the list is drawn although the view may
  // still say detail.
  const shown = view === "detail" && current.find(({ id }) => id === selectedId);

  function open(competitionId: string) {
    // Drawn before the transition takes its first picture: the card's blob then has its name.
    flushSync(() => setPendingId(competitionId));
    withViewTransition(() => useCompetitions.getState().select(competitionId));
  }

  return (
    <div className="flex flex-1 flex-col gap-6">
      {deepLinkError !== null && (
        <Alert variant="destructive">
          <AlertTitle>{deepLinkError}</AlertTitle>
        </Alert>
      )}
      {shown ? (
        <CompetitionDetail
          key={shown.id}
          competition={shown}
          now={now}
          badges={badges}
          viewTransitionName={pendingId === shown.id ? COMPETE_HERO_VT : undefined}
          onBack={() => withViewTransition(useCompetitions.getState().closeDetail)}
        />
      ) : (
        <CompetitionBrowse
          competitions={current}
          now={now}
          loading={loading}
          isRead={isRead}
          nextStartsAt={nextStartsAt}
          selectedId={selectedId}
          pendingId={pendingId}
          onOpen={open}
        />
      )}
      <RankReveal />
    </div>
  );
}

function useClock(): number {
  const [now, setNow] = useState(Date.now);
  useEffect(() => {
    // Each tick reads the clock instead of adding a second, so a late or throttled timer leaves no
    // lasting error in the countdowns.
    const timer = setInterval(() => setNow(Date.now()), 1000);
    return () => clearInterval(timer);
  }, []);
  return now;
}
