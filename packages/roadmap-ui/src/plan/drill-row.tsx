/*
 * Shows one drill as a line with a symbol, its day and title, its figures and an action. The row
 * derives whether the drill is done or its last run failed, and hands both to the action, so
 * symbol and button rest on the same facts. Practising itself is left to the callback.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import { Button, cn } from "@quillfield/design-system";
import { markLabel, VERDICT_SHORT } from "@quillfield/roadmap";
import type { RoadmapDrillRun, RoadmapDrillView } from "@quillfield/validators/roadmap";
import type { LastDrillVerdict } from "./use-roadmap-plan";

interface DrillRowProps {
  drill: RoadmapDrillView;
  isCurrent: boolean;
  isLocked: boolean;
  /** The day that a locked drill waits for. */
  blocking: string | null;
  /** Of the drill's last run, while it is the last of all. */
  verdict: LastDrillVerdict | null;
  /** The run that completed the drill. */
  run: RoadmapDrillRun | null;
  onPractise: (drill: RoadmapDrillView) => void;
}

export function DrillRow(props: DrillRowProps) {
  const { drill, isCurrent, isLocked, verdict } = props;
  const isDone = drill.completedAt !== null;
  // No verdict counts as no failure, so a drill that was not the last one typed carries no
  // warning.
  const hasFailed = verdict !== null && !verdict.passed;
  return (
    <li
      className={cn(
        "flex min-h-12 items-center gap-3 rounded-lg px-3 py-1.5 text-sm",
        isCurrent && "bg-accent",
      )}
    >
      <span aria-hidden="true" className="w-5 shrink-0 text-center grayscale">
        {isDone ? "✓" : isLocked ? "🔒" : isCurrent ? "▶" : "○"}
      </span>
      <span className="w-11 shrink-0 text-muted-foreground">Day {drill.day}</span>
      <span className={cn("min-w-0 flex-1 truncate", isCurrent && "font-semibold")}>
        {drill.title}
      </span>
      <span className="flex shrink-0 flex-col items-end text-muted-foreground text-xs tabular-nums">
        {hasFailed && (
          <span className="font-medium text-signal-amber">
            {VERDICT_SHORT[verdict.verdict] ?? "not passed"}
          </span>
        )}
        <span>{standing(props)}</span>
      </span>
      <span className="flex w-36 shrink-0 justify-end text-muted-foreground text-xs">
        <DrillAction {...props} isDone={isDone} hasFailed={hasFailed} />
      </span>
    </li>
  );
}

/**
 * The completing run comes first: 41.6 net WPM at 96.4% reads "42 wpm · 96%". Without a run, an
 * open drill shows its mark, and a drill that is done or has no mark shows its minutes, such as
 * "5m".
 */
function standing({ drill, run }: DrillRowProps): string {
  if (run) return `${Math.round(run.wpmNet)} wpm · ${Math.round(run.accuracy)}%`;
  const mark = markLabel(drill.passWpm, drill.passAccuracy);
  return mark && drill.completedAt === null ? mark : `${drill.minutes}m`;
}

function DrillAction({
  drill,
  isLocked,
  blocking,
  onPractise,
  isDone,
  hasFailed,
}: DrillRowProps & { isDone: boolean; hasFailed: boolean }) {
  // The lock is checked before the passage, so a drill that is both locked and unwritten names the
  // day to pass. The button appears only when neither holds.
  if (isLocked) return blocking ? `Pass ${blocking} first` : "Locked";
  if (drill.passageStatus === "pending") return "Preparing…";
  // Done is tested before failed, so a completed drill still offers "Repeat" after a later run
  // that missed the mark.
  return (
    <Button
      size="xs"
      variant={isDone ? "ghost" : "outline"}
      className="text-foreground"
      analyticsId={AnalyticsControl.RoadmapWeekListPractise}
      analyticsValue={drill.id}
      onClick={() => onPractise(drill)}
    >
      {isDone ? "Repeat" : hasFailed ? "Try again" : "Practice"}
    </Button>
  );
}
