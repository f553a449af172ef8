/*
 * Shows the plan as a list of weeks that fold open to their drills. It joins two sources by drill
 * id: the roadmap supplies the drills, while the report supplies the week totals and the grid
 * cells with lock state and completing run. The open week is the component's only state.
 * Practising goes to the parent with the whole drill.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import { cn, FOCUS_RING, Icon, SectionCard } from "@quillfield/design-system";
import {
  type RoadmapSessionReport,
  type RoadmapWeekReport,
  WEEK_BG,
  WEEK_TEXT,
  weekOrdinal,
} from "@quillfield/roadmap";
import {
  currentDrill,
  type RoadmapDrillView,
  type RoadmapView,
} from "@quillfield/validators/roadmap";
import { useState } from "react";
import { blockingDay } from "./cell-label";
import { DrillRow } from "./drill-row";
import type { LastDrillVerdict } from "./use-roadmap-plan";

interface RoadmapWeekListProps {
  roadmap: RoadmapView;
  report: RoadmapSessionReport;
  lastVerdict: LastDrillVerdict | null;
  onPractise: (drill: RoadmapDrillView) => void;
}

/** The plan's weeks, one of them open with its drills. */
export function RoadmapWeekList({
  roadmap: { drills },
  report: { grid, progress, weeks },
  lastVerdict,
  onPractise,
}: RoadmapWeekListProps) {
  const current = currentDrill(drills);
  // The current drill's week is only the starting value. When the current drill later moves to
  // another week, the list stays as the user left it. Null means that all weeks are closed.
  const [openWeek, setOpenWeek] = useState(current?.week ?? null);
  const blocking = blockingDay(grid);
  // Indexed by drill id, so that a row finds its cell without searching the grid. A drill without
  // a cell counts as unlocked and has no run.
  const cells = new Map(grid.flat().map((cell) => [cell.drillId, cell]));
  return (
    <SectionCard
      title="Your four weeks"
      action={
        <p className="text-muted-foreground text-sm tabular-nums">
          {progress.done} / {progress.total} done
        </p>
      }
    >
      {/* The rows reach the card's edges. */}
      <div className="-mx-5 -mb-5 divide-y border-t">
        {weeks.map((report) => {
          // One week number is held for the whole list, so opening week 2 closes week 1, and
          // toggling the open week sets null.
          const isOpen = report.week === openWeek;
          // Drills are picked by week and put in order of day, so days 3, 1, 2 show as 1, 2, 3
          // whatever order they arrive in; toSorted returns a new array. The last verdict goes
          // only to the drill it belongs to, and other rows get null.
          return (
            <div key={report.week}>
              <WeekHeader
                report={report}
                isOpen={isOpen}
                onToggle={() => setOpenWeek(isOpen ? null : report.week)}
              />
              {isOpen && (
                <ul className="flex flex-col gap-1 px-3 pb-3">
                  {drills
                    .filter(({ week }) => week === report.week)
                    .toSorted((a, b) => a.day - b.day)
                    .map((drill) => (
                      <DrillRow
                        key={drill.id}
                        drill={drill}
                        isCurrent={drill.id === current?.id}
                        isLocked={cells.get(drill.id)?.state === "locked"}
                        blocking={blocking}
                        verdict={lastVerdict?.drillId === drill.id ? lastVerdict : null}
                        run={cells.get(drill.id)?.run ?? null}
                        onPractise={onPractise}
                      />
                    ))}
                </ul>
              )}
            </div>
          );
        })}
      </div>
    </SectionCard>
  );
}

interface WeekHeaderProps {
  report: RoadmapWeekReport;
  isOpen: boolean;
  onToggle: () => void;
}

function WeekHeader({ report, isOpen, onToggle }: WeekHeaderProps) {
  // The percent is a fraction, multiplied by 100 for the bar: 0.25 fills a quarter of it. The
  // average is compared with null, so an average of 0 would still be shown.
  const { week, theme, done, total, percent, avgWpmNet } = report;
  // The ordinal only picks the colours; the text keeps the week's own number.
  const ordinal = weekOrdinal(week);
  // The button sits inside the heading, so a week can be reached as a heading and also announces
  // whether it is open.
  return (
    <h4>
      <button
        type="button"
        aria-expanded={isOpen}
        data-analytics={AnalyticsControl.RoadmapWeekListToggle}
        data-analytics-value={week}
        onClick={onToggle}
        className={cn(
          "flex w-full items-center gap-3 px-5 py-3.5 text-start text-sm hover:bg-accent/40",
          FOCUS_RING,
        )}
      >
        <Icon name={isOpen ? "expand" : "next"} size="sm" className="text-muted-foreground" />
        <span className={cn("shrink-0 font-semibold", WEEK_TEXT[ordinal])}>Week {week}</span>
        <span className="min-w-0 flex-1 truncate font-medium">{theme}</span>
        {avgWpmNet !== null && (
          <span className="shrink-0 text-muted-foreground text-xs tabular-nums">
            avg {Math.round(avgWpmNet)} wpm
          </span>
        )}
        <span className="shrink-0 text-muted-foreground text-xs tabular-nums">
          {done}/{total}
        </span>
        <span className="h-1.5 w-20 shrink-0 overflow-hidden rounded-full bg-muted">
          <span
            className={cn("block h-full", WEEK_BG[ordinal])}
            style={{ width: `${percent * 100}%` }}
          />
        </span>
      </button>
    </h4>
  );
}
