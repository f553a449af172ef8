import { getApi, useLoaded } from "@quillfield/app-state";
import { SectionCard, Skeleton } from "@quillfield/design-system";
import { toLocalDay } from "@quillfield/validators/sessions";
import { useState } from "react";
import { activityStreaks, buildActivityGrid, gridStart } from "./activity-grid";
import { PracticeHeatmap } from "./practice-heatmap";

const loadDays = async (today: Date) => {
  const answer = await getApi().stats.daily({ fromDay: toLocalDay(gridStart(today)) });
  if (!answer) throw new Error("nobody to load the activity of");
  return answer.days;
};

/** The card of the days on which the user typed. */
export function ActivityHeatmap() {
  const [today] = useState(() => new Date());
  return (
    <SectionCard
      title="Typing activity"
      action={<p className="text-muted-foreground text-xs">Everything typed in this account</p>}
    >
      <YearOfDays today={today} />
    </SectionCard>
  );
}

function YearOfDays({ today }: { today: Date }) {
  const days = useLoaded(loadDays, today);
  switch (days.status) {
    case "loading":
      return (
        <div aria-busy="true" className="flex flex-col gap-3">
          <Skeleton className="h-29 w-full" />
          <Skeleton className="h-4 w-56" />
        </div>
      );
    case "error":
      return <p className="text-muted-foreground text-sm">Couldn’t load your activity.</p>;
    case "ready":
      return (
        <PracticeHeatmap
          grid={buildActivityGrid(days.value, today)}
          streaks={activityStreaks(days.value, today)}
        />
      );
  }
}
