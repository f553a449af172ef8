/*
 * Heads the dashboard with the day to practise next and one button for it. The grid cell passed as
 * next supplies the week, day and pass mark, and its drill supplies the title, instructions and
 * passage. Once the plan is done, the plan's own title and a call to re-assess take their place,
 * though the last drill can still be repeated.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import { Button, Icon, ink, PageHero } from "@quillfield/design-system";
import {
  markLabel,
  type RoadmapGridCell,
  type RoadmapSessionReport,
  WEEK_HEX,
  type WeekOrdinal,
  weekTint,
} from "@quillfield/roadmap";
import type { RoadmapDrillView, RoadmapView } from "@quillfield/validators/roadmap";
import { isPlanDone } from "../plan/plan-state";

interface RoadmapHeroProps {
  roadmap: RoadmapView;
  report: RoadmapSessionReport;
  week: WeekOrdinal;
  /** The day to practise next, or the plan's last one when all are done. */
  next: RoadmapGridCell | undefined;
  onPractise: (drill: RoadmapDrillView) => void;
}

/** The next drill, with one button to practise it. */
export function RoadmapHero({ roadmap, report, week, next, onPractise }: RoadmapHeroProps) {
  const { title, overview, targets, drills } = roadmap;
  const { done, total } = report.progress;
  const isDone = isPlanDone(roadmap);
  // Undefined when there is no next day. The title and text then fall back on the plan's own, and
  // the button is left out.
  const drill = drills.find(({ id }) => id === next?.drillId);
  const eyebrow = done === 0 ? "Start here" : `Week ${next?.week ?? week} · Day ${next?.day ?? 1}`;
  // The day's own pass mark goes before the target of the whole plan, which serves when the day
  // has no mark to show.
  const target =
    markLabel(next?.mark?.passWpm, next?.mark?.passAccuracy) ??
    markLabel(targets.netWpm, targets.accuracy);
  // A drill needs a written passage and an unlocked day to be started. Without them no button is
  // rendered, not even a disabled one.
  const canPractise = drill && drill.passageStatus !== "pending" && next?.state !== "locked";
  return (
    <PageHero
      eyebrow={isDone ? "Plan complete" : eyebrow}
      title={isDone ? title : (drill?.title ?? title)}
      mark={isDone ? "star" : "arrow"}
      markColor={ink(WEEK_HEX[week])}
      tint={weekTint(week)}
      action={
        canPractise && (
          <Button
            size="lg"
            // What a finished plan asks for is the next assessment.
            variant={isDone ? "outline" : "default"}
            className="mt-2"
            analyticsId={AnalyticsControl.RoadmapDashboardPractise}
            analyticsValue={drill.id}
            onClick={() => onPractise(drill)}
          >
            {drill.completedAt !== null ? "Repeat" : done === 0 ? "Begin" : "Practice"}
            <Icon name="next" size="sm" />
          </Button>
        )
      }
    >
      <p>
        {isDone
          ? "Every day is done. Re-assess to see how far you've come."
          : (drill?.instructions ?? overview)}
      </p>
      <p className="mt-2 font-medium text-foreground">
        {target} · {done} of {total} days done
      </p>
    </PageHero>
  );
}
