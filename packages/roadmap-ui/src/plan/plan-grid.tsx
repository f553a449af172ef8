/*
 * Lays the plan out as a CSS grid with a heading row, a line of squares per week and a legend.
 * Each square's wording, colour and lock come from its cell, and the set of unwritten drills can
 * disable it as well. A click passes the drill's id to the parent.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import {
  cn,
  FOCUS_RING,
  Icon,
  Tooltip,
  TooltipContent,
  TooltipTrigger,
} from "@quillfield/design-system";
import {
  CELL,
  LEGEND,
  type RoadmapGridCell,
  toneOf,
  WEEK_RING,
  WEEK_TEXT,
  weekOrdinal,
} from "@quillfield/roadmap";
import { blockingDay, cellLabel } from "./cell-label";

interface PlanGridProps {
  /**
   * Squares are placed by their position in the row, not by their day number, so a row must start
   * at day 1 and have no gaps to match the headings.
   */
  grid: readonly (readonly RoadmapGridCell[])[];
  /** The drills whose passage is still being written. */
  unwritten: ReadonlySet<string>;
  onPractise: (drillId: string) => void;
}

/** The whole plan at a glance: a row for each week, a square for each day. */
export function PlanGrid({ grid, unwritten, onPractise }: PlanGridProps) {
  if (grid.length === 0) {
    return <p className="text-muted-foreground text-sm">Your plan will appear here.</p>;
  }
  // The longest week sets the columns: rows of 5 and 7 days give 7. A shorter row leaves its last
  // columns empty, since the next week's label is pinned to the first column. The empty plan has
  // already returned, so Math.max has at least one value.
  const columns = Math.max(...grid.map((row) => row.length));
  const blocking = blockingDay(grid);
  return (
    <div className="flex grow flex-col gap-4">
      <div
        className="grid grow auto-rows-fr grid-rows-[auto] items-center gap-2 text-xs"
        style={{ gridTemplateColumns: `4rem repeat(${columns}, minmax(0, 1fr))` }}
      >
        <span aria-hidden="true" />
        {Array.from({ length: columns }, (_, day) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a column is its place
          <span key={day} aria-hidden="true" className="text-center text-muted-foreground">
            Day {day + 1}
          </span>
        ))}
        {grid.map((row) => {
          const week = weekOrdinal(row[0]?.week ?? 1);
          // The wrapper uses "contents" and so has no box of its own. That makes the label and the
          // squares direct items of the outer grid, which keeps all weeks in the same columns.
          return (
            <div key={row[0]?.drillId} className="contents">
              <span className={cn("col-start-1 font-semibold", WEEK_TEXT[week])}>Week {week}</span>
              {row.map((cell) => (
                <PlanCell
                  key={cell.drillId}
                  cell={cell}
                  label={cellLabel(cell, blocking)}
                  isDisabled={cell.state === "locked" || unwritten.has(cell.drillId)}
                  onPractise={onPractise}
                />
              ))}
            </div>
          );
        })}
      </div>
      <ul className="flex flex-wrap gap-x-4 gap-y-1 text-muted-foreground text-xs">
        {LEGEND.map(({ tone, label }) => (
          <li key={tone} className="flex items-center gap-1.5">
            <span aria-hidden="true" className={cn("size-3 rounded-xs border", CELL[tone])} />
            {label}
          </li>
        ))}
      </ul>
    </div>
  );
}

interface PlanCellProps {
  cell: RoadmapGridCell;
  label: string;
  isDisabled: boolean;
  onPractise: (drillId: string) => void;
}

/**
 * The square holds no text, at most a lock icon, so the label serves both as its accessible name
 * and as the tooltip.
 */
const PlanCell = ({ cell, label, isDisabled, onPractise }: PlanCellProps) => (
  <Tooltip>
    <TooltipTrigger>
      <button
        type="button"
        aria-label={label}
        disabled={isDisabled}
        data-analytics={AnalyticsControl.RoadmapPlanGridPractise}
        data-analytics-value={cell.drillId}
        onClick={() => onPractise(cell.drillId)}
        className={cn(
          "grid h-full min-h-9 place-items-center rounded-md border",
          FOCUS_RING,
          CELL[toneOf(cell)],
          cell.state === "current" && ["ring-2", WEEK_RING[weekOrdinal(cell.week)]],
        )}
      >
        {cell.state === "locked" && (
          <Icon name="lock" size={12} className="text-muted-foreground" />
        )}
      </button>
    </TooltipTrigger>
    <TooltipContent>{label}</TooltipContent>
  </Tooltip>
);
