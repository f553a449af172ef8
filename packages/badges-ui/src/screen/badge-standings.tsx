/*
 * Sums up the collection in four tiles: badges earned, share of the whole, streak and completed
 * categories. Apart from the streak, which the caller passes in, the figures are counted from the
 * rows on each render, so these must be the whole collection and not a filtered part.
 */
import { BADGE_CATEGORIES, type BadgeRow } from "@quillfield/badges";
import { signal, useCountUp, useReducedMotion } from "@quillfield/design-system";
import type { ReactNode } from "react";
import { ProgressBar } from "./progress-bar";

interface BadgeStandingsProps {
  rows: readonly BadgeRow[];
  /** In days. */
  currentStreak?: number;
}

/** Where the whole collection stands, whatever part of it is shown. */
export function BadgeStandings({ rows, currentStreak = 0 }: BadgeStandingsProps) {
  const earned = rows.filter((row) => row.earned).length;
  // Without rows the division would give NaN, which would reach both the percentage and the bar.
  const ratio = rows.length > 0 ? earned / rows.length : 0;
  // The length check matters because every() is true for an empty list: a category without badges
  // would count as complete.
  const complete = BADGE_CATEGORIES.filter((category) => {
    const own = rows.filter(({ meta }) => meta.category === category);
    return own.length > 0 && own.every((row) => row.earned);
  }).length;
  // Only the Earned tile counts up, rounded to whole badges on the way. The percentage and the
  // bar's value use the final number from the start.
  const counted = useCountUp(earned, { enabled: !useReducedMotion() });

  return (
    <div className="grid @min-[40rem]:grid-cols-4 grid-cols-2 gap-4">
      <Tile label="Earned" value={Math.round(counted)} sub={`of ${rows.length}`} />
      <Tile label="Collection" value={`${Math.round(ratio * 100)}%`}>
        <ProgressBar
          label="Badges earned"
          value={earned}
          max={rows.length}
          ratio={ratio}
          color={signal.emerald}
        />
      </Tile>
      <Tile
        label="Streak"
        value={currentStreak}
        sub={currentStreak === 1 ? "day in a row" : "days in a row"}
      />
      <Tile label="Categories" value={`${complete}/${BADGE_CATEGORIES.length}`} sub="complete" />
    </div>
  );
}

interface TileProps {
  label: string;
  value: ReactNode;
  sub?: string;
  children?: ReactNode;
}

/**
 * The box for children is as high as a line of the small text, so a tile with a bar lines up with
 * those that have a sub line.
 */
const Tile = ({ label, value, sub, children }: TileProps) => (
  <div className="flex flex-col gap-1.5 rounded-xl border bg-card p-5">
    <p className="font-medium text-muted-foreground text-xs uppercase tracking-wider">{label}</p>
    <p className="font-semibold font-typing text-2xl tabular-nums leading-tight">{value}</p>
    {sub && <p className="text-muted-foreground text-xs">{sub}</p>}
    {children && <div className="flex h-4 flex-col justify-center">{children}</div>}
  </div>
);
