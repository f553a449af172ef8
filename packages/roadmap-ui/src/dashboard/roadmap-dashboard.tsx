/*
 * Lays out the whole roadmap page from a plan and the report already computed on it.
 * RoadmapDashboard finds the day that leads the page and gives its week to the hero and to the
 * colour of the speed chart. The helpers below it turn parts of the report into figures, chart
 * lines and sentences. Nothing here holds state: a drill chosen in the grid, the hero or the week
 * list goes out through onPractise.
 */
import { AdCard } from "@quillfield/ads-ui";
import { LineChart, SectionCard, Stat, StatRow, signal } from "@quillfield/design-system";
import { roundBelow } from "@quillfield/engine";
import { type RoadmapSessionReport, WEEK_HEX, weekOrdinal } from "@quillfield/roadmap";
import type { RoadmapDrillView, RoadmapView } from "@quillfield/validators/roadmap";
import { countOf } from "@quillfield/validators/text";
import { PlanGrid } from "../plan/plan-grid";
import { RoadmapWeekList } from "../plan/roadmap-week-list";
import type { LastDrillVerdict } from "../plan/use-roadmap-plan";
import { PreviousCard } from "./previous-card";
import { RoadmapHero } from "./roadmap-hero";
import { SkillFocus } from "./skill-focus";

interface RoadmapDashboardProps {
  roadmap: RoadmapView;
  report: RoadmapSessionReport;
  /** Whether the plans before this one could be read. */
  isPastKnown: boolean;
  /**
   * Not read here. It travels on with the spread props to the parts below.
   */
  lastVerdict: LastDrillVerdict | null;
  onPractise: (drill: RoadmapDrillView) => void;
}

/** The plan: what to practise next, and how far the user has come with it. */
export function RoadmapDashboard(props: RoadmapDashboardProps) {
  const { roadmap, report, onPractise } = props;
  const { grid, targets, progress } = report;
  const cells = grid.flat();
  // When no day is current, as in a finished plan, the last day stands in. It is undefined only
  // for an empty grid, and then the week comes from the progress.
  const next = cells.find(({ state }) => state === "current") ?? cells.at(-1);
  const week = weekOrdinal(next?.week ?? progress.currentWeek);
  return (
    <div className="flex flex-col gap-6">
      <RoadmapHero {...props} week={week} next={next} />
      <Standings report={report} />
      <div className="grid gap-6 @4xl:grid-cols-[minmax(0,1fr)_18rem] @5xl:grid-cols-[minmax(0,1fr)_20rem]">
        <div className="flex min-w-0 flex-col gap-6">
          <RoadmapWeekList {...props} />
          {/* Takes the height that the other column has more. */}
          <SectionCard title="Your plan, day by day" className="grow">
            <PlanGrid
              grid={grid}
              unwritten={unwrittenDrills(roadmap)}
              onPractise={(drillId) => {
                // The grid knows a day by its drill's id, while onPractise takes the drill itself.
                // An id that the plan doesn't hold is ignored.
                const drill = roadmap.drills.find(({ id }) => id === drillId);
                if (drill) onPractise(drill);
              }}
            />
            <Note>
              Shaded against this plan’s own target of {Math.round(targets.netWpm)} WPM at{" "}
              {Math.round(targets.accuracy)}% — the numbers your coach set for you, not a global
              average. A day is graded on its weaker half, so speed never covers for accuracy.
            </Note>
          </SectionCard>
          <SectionCard title="Speed across your drills">
            <SpeedTrend report={report} color={WEEK_HEX[week]} />
            <Note>{gapSentence(targets.wpmGap)}</Note>
          </SectionCard>
        </div>
        <div className="flex @4xl:side-rail min-w-0 flex-col gap-6">
          <SectionCard title="What this plan trains">
            <SkillFocus skills={report.skills} />
            <Note>
              Read from your assessment. Bars are how much of the plan each skill takes up.
            </Note>
          </SectionCard>
          <PreviousCard {...props} />
          <AdCard placement="roadmap" />
        </div>
      </div>
    </div>
  );
}

const Note = ({ children }: { children: React.ReactNode }) => (
  <p className="max-w-[75ch] text-muted-foreground text-xs leading-relaxed">{children}</p>
);

/**
 * The ids of the drills whose passage is still pending. For the others flatMap gets an empty
 * array, which adds nothing to the set.
 */
const unwrittenDrills = ({ drills }: RoadmapView): ReadonlySet<string> =>
  new Set(drills.flatMap(({ id, passageStatus }) => (passageStatus === "pending" ? id : [])));

/**
 * The four headline figures. Before the first run the practised time shows a dash instead of "0m",
 * and the line below it gives the number of runs unless a streak is going.
 */
function Standings({ report }: { report: RoadmapSessionReport }) {
  const { progress, targets, totals, bests, averages } = report;
  const { runs, minutesPractised, currentStreak } = totals;
  // A null value means there is nothing to show yet and becomes a dash, without the unit. A real 0
  // is still written as a number.
  const orDash = (value: number | null, unit = "", target?: number) =>
    value === null ? "—" : `${roundBelow(value, target)}${unit}`;
  return (
    <StatRow>
      <Stat label="Days done" value={progress.done} sub={`of ${progress.total}`} />
      <Stat
        label="Best net WPM"
        value={orDash(bests.wpmNet, "", targets.netWpm)}
        sub={`target ${Math.round(targets.netWpm)}`}
      />
      <Stat
        label="Recent accuracy"
        value={orDash(averages.recentAccuracy, "%", targets.accuracy)}
        sub={`target ${Math.round(targets.accuracy)}%`}
      />
      <Stat
        label="Time practised"
        value={orDash(runs > 0 ? minutesPractised : null, "m")}
        sub={currentStreak > 0 ? `${currentStreak}-day streak` : countOf(runs, "run")}
      />
    </StatRow>
  );
}

function SpeedTrend({ report, color }: { report: RoadmapSessionReport; color: string }) {
  // The target line takes its x values from the trend, so it is as long as the user's own line,
  // and both are empty before the first drill.
  const { trend, paceLine } = report;
  return (
    <LineChart
      yLabel="Net WPM"
      xLabel="Drill"
      emptyLabel="No drills finished yet — your first one starts the line."
      series={[
        { userId: "you", label: "You", color, points: trend },
        {
          userId: "target",
          label: "Plan target",
          color: signal.slate,
          points: trend.map(({ x }) => ({ x, y: paceLine })),
        },
      ]}
    />
  );
}

function gapSentence(wpmGap: number | null): string {
  if (wpmGap === null) return "The target line is what this plan is aiming you at.";
  // A gap of 0 or more counts as above target, so 1.4 reads "1 WPM above". Below target the number
  // is at least 1: -0.2 would round to 0, and "0 WPM below target" would contradict itself.
  const gap = wpmGap >= 0 ? Math.round(wpmGap) : Math.max(1, Math.round(-wpmGap));
  return wpmGap >= 0
    ? `Your last few drills average ${gap} WPM above target.`
    : `Your last few drills average ${gap} WPM below target — which is what the remaining weeks are for.`;
}
