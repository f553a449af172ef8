/*
 * Lays out badge cards in a titled section and tells each card its position, for the staggered
 * entrance, and whether its id is among the fresh ones. The heading's id names the section, so
 * screen readers find it as a region.
 */
import type { BadgeRow } from "@quillfield/badges";
import { SECTION_TITLE } from "@quillfield/design-system";
import { useId } from "react";
import { BadgeProgressCard } from "./badge-progress-card";

interface BadgeGridProps {
  title: string;
  rows: readonly BadgeRow[];
  freshIds: ReadonlySet<string>;
  playerName?: string | undefined;
}

/** A part of the collection under its heading; nothing when it is empty. */
export function BadgeGrid({ title, rows, freshIds, playerName }: BadgeGridProps) {
  // Comes before the early return because React needs the same hooks on every render, also when an
  // empty list fills up later.
  const headingId = useId();
  if (rows.length === 0) return null;
  return (
    <section aria-labelledby={headingId} className="flex flex-col gap-4">
      <BadgeSectionHeading id={headingId} label={title} count={rows.length} />
      <ul className="grid @3xl:grid-cols-3 @5xl:grid-cols-4 @7xl:grid-cols-5 @xl:grid-cols-2 grid-cols-1 gap-4">
        {rows.map((row, index) => (
          <BadgeProgressCard
            key={row.badgeId}
            row={row}
            index={index}
            isFresh={freshIds.has(row.badgeId)}
            playerName={playerName}
          />
        ))}
      </ul>
    </section>
  );
}

interface BadgeSectionHeadingProps {
  id: string;
  label: string;
  count: number;
}

/**
 * The count stands outside the h2, so the region's name is the label alone and doesn't change with
 * the number.
 */
const BadgeSectionHeading = ({ id, label, count }: BadgeSectionHeadingProps) => (
  <div className="flex items-center gap-3">
    <h2 id={id} className={SECTION_TITLE}>
      {label}
    </h2>
    <span className="font-typing text-muted-foreground text-sm tabular-nums">{count}</span>
    <span aria-hidden="true" className="h-px flex-1 bg-border" />
  </div>
);
