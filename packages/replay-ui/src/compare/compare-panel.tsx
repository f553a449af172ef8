/*
 * Loads a second session by its id and draws its speed against that of the current run in a card.
 * The panel stays empty while no id is set, while the load is under way, after it failed, and when
 * it yields no session. The caller owns the id: the Clear button only calls onClear.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import { useLoaded } from "@quillfield/app-state";
import { Button, SectionCard } from "@quillfield/design-system";
import { memo, useCallback } from "react";
import { formatEndedAt } from "../format";
import type { ReplaySessionDetail, ReplaySource } from "../source/replay-source";
import { WpmCompareChart } from "./wpm-compare-chart";

export interface ComparePanelProps {
  source: ReplaySource;
  current: ReplaySessionDetail;
  compareSessionId: string | null;
  onClear: () => void;
}

/** The speed of two runs side by side; nothing while there is no other run to show. */
export function ComparePanel({ source, current, compareSessionId, onClear }: ComparePanelProps) {
  // Kept the same between renders, so that a redraw of the parent doesn't hand useLoaded a new
  // loader. A null id is passed through without asking the source.
  const load = useCallback(
    async (sessionId: string | null) => sessionId && (await source.getSession(sessionId)),
    [source],
  );
  const compared = useLoaded(load, compareSessionId);
  if (compared.status !== "ready" || !compared.value) return null;
  const other = compared.value;
  return (
    <SectionCard
      title="Compare"
      action={
        <Button
          variant="ghost"
          size="xs"
          analyticsId={AnalyticsControl.ReplayCompareClear}
          onClick={onClear}
        >
          Clear
        </Button>
      }
    >
      <ComparedSpeed current={current} other={other} />
    </SectionCard>
  );
}

/** Drawn once a pair, not on every frame of the playback around it. */
const ComparedSpeed = memo(function ComparedSpeed(props: {
  current: ReplaySessionDetail;
  other: ReplaySessionDetail;
}) {
  const { current, other } = props;
  // The picked run may have ended after the current one, and "Older run" would then be untrue.
  const otherLabel = other.endedAt > current.endedAt ? "Other run" : "Older run";
  return (
    <WpmCompareChart
      primary={{
        label: `This run · ${formatEndedAt(current.endedAt)}`,
        series: current.analysis.series,
      }}
      compare={{
        label: `${otherLabel} · ${formatEndedAt(other.endedAt)}`,
        series: other.analysis.series,
      }}
    />
  );
});
