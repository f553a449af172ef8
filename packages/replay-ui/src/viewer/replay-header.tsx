/*
 * Draws the top line of a replay: a way back, when the run ended, its net speed and its accuracy.
 * The figures belong to the finished run and don't follow the playhead.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import { Button } from "@quillfield/design-system";
import { formatWpm } from "@quillfield/engine";
import { formatEndedAt } from "../format";
import type { ReplaySessionDetail } from "../source/replay-source";

/**
 * Exported by itself so that a view without a run's detail can offer the same way back.
 */
export function BackButton({ onBack }: { onBack: () => void }) {
  return (
    <Button
      variant="outline"
      size="sm"
      analyticsId={AnalyticsControl.ReplayHeaderBack}
      onClick={onBack}
    >
      ← Back
    </Button>
  );
}

export interface ReplayHeaderProps {
  detail: ReplaySessionDetail;
  onBack: () => void;
}

/**
 * Accuracy is taken as a percentage, not a share: 97.6 is shown as 98%.
 */
export function ReplayHeader({ detail, onBack }: ReplayHeaderProps) {
  return (
    <header className="flex flex-wrap items-center justify-between gap-3">
      <BackButton onBack={onBack} />
      <p className="flex items-baseline gap-5 text-sm tabular-nums">
        <span className="text-muted-foreground">{formatEndedAt(detail.endedAt)}</span>
        <span>
          <strong className="text-base">{formatWpm(detail.wpmNet)}</strong> wpm
        </span>
        <span>
          <strong className="text-base">{Math.round(detail.accuracy)}</strong>% acc
        </span>
      </p>
    </header>
  );
}
