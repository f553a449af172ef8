/*
 * Lists competitions as cards under a weekly and a special heading, or hands over to a placeholder
 * when there are none. Cards go before the loading and read states, so a list that is already
 * there stays during a refresh. A card reports its opening through onOpen, and the parent answers
 * with the selected and pending ids that mark cards here. How many there are decides between a
 * sparse layout and a grid.
 */
import { cn, SECTION_TITLE } from "@quillfield/design-system";
import type { CompetitionSummary } from "@quillfield/validators/competitions";
import { type ReactNode, useId } from "react";
import { COMPETE_HERO_VT } from "../competitions/competition-blob";
import { BrowseEmpty, BrowseSkeleton, BrowseUnread } from "./browse-placeholders";
import { CompetitionCard } from "./competition-card";
import { CARD_GRID } from "./surfaces";

interface CompetitionBrowseProps {
  competitions: readonly CompetitionSummary[];
  now: number;
  loading: boolean;
  /**
   * Tells an empty list from one that couldn't be read. It counts only without competitions and
   * once loading is over.
   */
  isRead: boolean;
  nextStartsAt: number | null;
  selectedId: string | null;
  /** The card opened last, whose blob flies into the hero and back. */
  pendingId: string | null;
  onOpen: (competitionId: string) => void;
}

/** What is open now, as cards. */
export function CompetitionBrowse({
  competitions,
  now,
  loading,
  isRead,
  nextStartsAt,
  selectedId,
  pendingId,
  onOpen,
}: CompetitionBrowseProps) {
  if (competitions.length === 0) {
    if (loading) return <BrowseSkeleton />;
    return isRead ? <BrowseEmpty now={now} nextStartsAt={nextStartsAt} /> : <BrowseUnread />;
  }
  // A competition shows only under one of these two types, so a new type needs a filter and a
  // section of its own.
  const weekly = competitions.filter(({ type }) => type === "weekly");
  const special = competitions.filter(({ type }) => type === "special");
  // One weekly and one special competition stand side by side as posters; two weekly ones alone
  // already use the grid.
  const isSparse = weekly.length <= 1 && special.length <= 1;
  // The index runs on across the sections: after three weekly cards the first special one gets 3.
  // Only the pending card carries the hero's transition name, since a view transition needs each
  // name to be unique on the page.
  const cards = (shown: CompetitionSummary[], firstIndex: number) =>
    shown.map((competition, index) => (
      <li key={competition.id} className="@container flex">
        <CompetitionCard
          competition={competition}
          now={now}
          index={firstIndex + index}
          isPoster={isSparse}
          selected={competition.id === selectedId}
          viewTransitionName={competition.id === pendingId ? COMPETE_HERO_VT : undefined}
          onOpen={onOpen}
        />
      </li>
    ));
  return (
    <div className="flex flex-1 flex-col gap-8">
      <p className="max-w-[65ch] text-muted-foreground">
        Open to everyone. Pick a competition, type its passage, and your best run goes on the global
        board for that language.
      </p>
      <div
        className={cn(
          "gap-x-6 gap-y-8",
          isSparse ? "side-by-side max-h-176 flex-1" : "flex flex-col",
        )}
      >
        {weekly.length > 0 && (
          <Section title="Weekly" count={weekly.length} isSparse={isSparse}>
            {cards(weekly, 0)}
          </Section>
        )}
        {special.length > 0 && (
          <Section title="Special events" count={special.length} isSparse={isSparse}>
            {cards(special, weekly.length)}
          </Section>
        )}
      </div>
    </div>
  );
}

interface SectionProps {
  title: string;
  /**
   * Passed in because the children arrive as finished elements.
   */
  count: number;
  /**
   * Swaps the shared card grid for a plain one that takes up the free height.
   */
  isSparse: boolean;
  children: ReactNode;
}

export function Section({ title, count, isSparse, children }: SectionProps) {
  // Each section gets its own id, so that two on a page are each labelled by their own heading.
  const headingId = useId();
  return (
    <section aria-labelledby={headingId} className="flex flex-col gap-4">
      <div className="flex items-center gap-3">
        <h2 id={headingId} className={SECTION_TITLE}>
          {title}
        </h2>
        <span className="font-typing text-muted-foreground text-sm tabular-nums">{count}</span>
      </div>
      <ul className={isSparse ? "grid flex-1" : CARD_GRID}>{children}</ul>
    </section>
  );
}
