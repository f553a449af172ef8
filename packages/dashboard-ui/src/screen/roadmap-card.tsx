import { AnalyticsControl } from "@quillfield/analytics";
import { SectionCard } from "@quillfield/design-system";
import { CourseProgressCard } from "../cards/course-progress-card";
import { useDashboard } from "../data/use-dashboard";
import { GoButton } from "./go-button";
import { useMissingText } from "./missing";

export function RoadmapCard() {
  const result = useDashboard((state) => state.plan);
  const missingText = useMissingText("roadmap");
  const plan = result?.roadmap;
  // The service may have one that never came here.
  const isUnknown = !plan && !result?.everFetched;
  const rails = (plan?.weeks ?? []).map(({ week, theme }) => {
    const drills = plan?.drills.filter((drill) => drill.week === week) ?? [];
    const done = drills.filter(({ completedAt }) => completedAt !== null).length;
    return { label: `Week ${week}`, caption: theme, done, total: drills.length };
  });
  const next = plan?.drills.find(({ completedAt }) => completedAt === null);
  return (
    <SectionCard title="Roadmap">
      <CourseProgressCard
        surface="roadmap"
        rails={rails}
        nextLabel={next ? `Week ${next.week} · Day ${next.day}` : null}
        nextCaption={next?.title}
        empty={isUnknown ? missingText : "No plan yet — an assessment writes you one."}
        action={
          <GoButton
            label={rails.length === 0 && !isUnknown ? "Start" : "Open"}
            screen="roadmap"
            analyticsId={AnalyticsControl.DashboardRoadmapOpen}
          />
        }
      />
    </SectionCard>
  );
}
