import { createAnswerGuard, getApi, useKeptFresh } from "@quillfield/app-state";
import { SectionCard, Skeleton } from "@quillfield/design-system";
import type { StatsDailyResult } from "@quillfield/validators/sessions";
import { type ReactNode, useCallback, useEffect, useState } from "react";
import { activityStreaks, buildActivityGrid } from "./activity-grid";
import { PracticeHeatmap } from "./practice-heatmap";

interface ReadDays {
  /** When they were read: what "today" means for them. */
  today: Date;
  days: StatsDailyResult["days"] | null;
}

/** The days on which was typed, read anew for another profile, with each filed run and on another day. */
function useDays(): ReadDays | null {
  const [shown, setShown] = useState<ReadDays | null>(null);
  const [answers] = useState(createAnswerGuard);
  const refresh = useCallback(async () => {
    const isCurrent = answers.expect();
    const today = new Date();
    // All of them: a streak may be longer than the year that is drawn.
    const answer = await getApi()
      .stats.daily({})
      .catch(() => null);
    if (isCurrent()) setShown({ today, days: answer?.days ?? null });
  }, [answers]);
  useKeptFresh(refresh);
  useEffect(() => getApi().session.onArrived(refresh), [refresh]);
  return shown;
}

/** The card of the days on which the user typed. */
export function ActivityHeatmap({ children }: { children?: ReactNode }) {
  return (
    <SectionCard
      title="Typing activity"
      action={<p className="text-muted-foreground text-xs">Everything typed in this account</p>}
    >
      <YearOfDays />
      {children}
    </SectionCard>
  );
}

function YearOfDays() {
  const shown = useDays();
  if (!shown) {
    return (
      <div aria-busy="true" className="flex flex-col gap-3">
        <Skeleton className="aspect-7/1 min-h-29 w-full" />
        <Skeleton className="h-4 w-56" />
      </div>
    );
  }
  const { days, today } = shown;
  if (!days) return <p className="text-muted-foreground text-sm">Couldn’t load your activity.</p>;
  return (
    <PracticeHeatmap grid={buildActivityGrid(days, today)} streaks={activityStreaks(days, today)} />
  );
}
