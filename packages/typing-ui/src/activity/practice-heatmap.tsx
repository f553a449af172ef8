/*
 * Draws a ready-made activity grid as a scrollable picture of small squares, with a line of totals
 * and a colour key below. Each cell brings its own bucket and day, from which its shade and its
 * tooltip are made. The totals are put into one sentence that serves both as visible text and as
 * the picture's spoken name, since the squares are not read out singly.
 */
import type { DayStreaks } from "@quillfield/validators/sessions";
import { countOf } from "@quillfield/validators/text";
import { useLayoutEffect, useRef } from "react";
import {
  type ActivityBucket,
  type ActivityDay,
  type ActivityGrid,
  MONTH_LABELS,
  WEEKS,
} from "./activity-grid";

/**
 * Written out as whole class names because Tailwind finds classes by scanning the source; names
 * pieced together at run time would get no styles.
 */
const DENSITY_CLASS: Readonly<Record<ActivityBucket, string>> = {
  0: "bg-muted",
  1: "bg-signal-emerald/30",
  2: "bg-signal-emerald/50",
  3: "bg-signal-emerald/75",
  4: "bg-signal-emerald",
};
/**
 * The colour key draws these in order, from "Less" to "More".
 */
const BUCKETS = [0, 1, 2, 3, 4] as const;

/** "5 Mar 2025" for "2025-03-05"; what is no day stays as it is. */
export function formatDayLabel(day: string): string {
  // "2025-03-05" splits into 2025, 3 and 5, and label 2 is "Mar". `Number` also drops the leading
  // zero of the day. Text that is no date gives NaN or a missing part, which fails the check
  // below.
  const [year, month, date] = day.split("-").map(Number);
  const label = MONTH_LABELS[(month ?? 0) - 1];
  return year && label && date ? `${date} ${label} ${year}` : day;
}

/**
 * An idle day gets its own wording instead of a count of 0.
 */
function dayTitle({ day, sessionCount }: ActivityDay): string {
  const date = formatDayLabel(day);
  if (sessionCount === 0) return `No sessions on ${date}`;
  return `${countOf(sessionCount, "session")} on ${date}`;
}

interface PracticeHeatmapProps {
  /**
   * A new object scrolls the year back to its end, even if its days are the same.
   */
  grid: ActivityGrid;
  /**
   * Handed over apart from the grid, so the longest streak may be greater than the number of days
   * drawn.
   */
  streaks: DayStreaks;
}

/** A year of practice, a square for each day. */
export function PracticeHeatmap({ grid, streaks }: PracticeHeatmapProps) {
  const { weeks, months, totalSessions, activeDays } = grid;
  const scrollerRef = useRef<HTMLDivElement>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new grid ends with today again.
  useLayoutEffect(() => {
    // The full width is more than can be scrolled, and the browser stops at the right end, where
    // today is. As a layout effect it runs before painting, so the oldest weeks don't flash up
    // first.
    const scroller = scrollerRef.current;
    if (scroller) scroller.scrollLeft = scroller.scrollWidth;
  }, [grid]);

  // Without sessions the streaks are left out as well. Otherwise it reads like "10 sessions across
  // 2 days · 1-day streak · best 3".
  const summary =
    totalSessions === 0
      ? "No typing activity in the last year yet."
      : `${countOf(totalSessions, "session")} across ${countOf(activeDays, "day")} · ${streaks.current}-day streak · best ${streaks.longest}`;

  // Each square is placed explicitly, so a null cell can be skipped without moving its neighbours.
  // CSS grid lines count from 1 and the first row holds the month names, hence `column + 1` and
  // `weekday + 2`: Sunday is in row 2, Saturday in row 8. The weekday names sit in a grid of their
  // own without that row, and their top padding makes up for it. Month names in the last two
  // columns are aligned to the right edge of their week.
  return (
    <div className="flex flex-col gap-3">
      <div className="flex gap-2">
        <div
          aria-hidden="true"
          className="grid shrink-0 grid-rows-7 items-center gap-[3px] pt-5 pb-1 text-[10px] text-muted-foreground leading-none"
        >
          <span className="row-start-2">Mon</span>
          <span className="row-start-4">Wed</span>
          <span className="row-start-6">Fri</span>
        </div>
        {/* One picture: nobody wants to hear of each day of a year. */}
        <div
          ref={scrollerRef}
          role="img"
          aria-label={`A year of practice, day by day: ${summary}`}
          // biome-ignore lint/a11y/noNoninteractiveTabindex: the keyboard scrolls it.
          tabIndex={0}
          className="min-w-0 flex-1 overflow-x-auto pb-1"
        >
          <div
            className="grid min-w-172 gap-[3px]"
            style={{ gridTemplateColumns: `repeat(${WEEKS}, minmax(0, 1fr))` }}
          >
            {months.map(({ label, column }) => (
              <span
                key={column}
                aria-hidden="true"
                // The newest month's name would reach beyond the year.
                className={`row-start-1 h-4.25 w-max text-[10px] text-muted-foreground leading-4 ${column > WEEKS - 3 ? "justify-self-end" : ""}`}
                style={{ gridColumnStart: column + 1 }}
              >
                {label}
              </span>
            ))}
            {weeks.map((week, column) =>
              week.map(
                (cell, weekday) =>
                  cell && (
                    <span
                      key={cell.day}
                      title={dayTitle(cell)}
                      className={`aspect-square rounded-xs ${DENSITY_CLASS[cell.bucket]}`}
                      style={{ gridColumnStart: column + 1, gridRowStart: weekday + 2 }}
                    />
                  ),
              ),
            )}
          </div>
        </div>
      </div>
      <div className="flex flex-wrap items-center justify-between gap-x-6 gap-y-2 text-muted-foreground text-xs">
        <p>{summary}</p>
        <p aria-hidden="true" className="flex items-center gap-1">
          Less
          {BUCKETS.map((bucket) => (
            <span key={bucket} className={`size-2.5 rounded-xs ${DENSITY_CLASS[bucket]}`} />
          ))}
          More
        </p>
      </div>
    </div>
  );
}
