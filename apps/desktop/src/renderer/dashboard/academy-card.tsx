/*
 * Shows how far the user has come in the course, from the lessons that the dashboard's store
 * holds. It turns them into one bar for each stage and names the next lesson. Meanwhile an effect
 * loads the academy itself and refreshes its store, again whenever the context key changes.
 */
import {
  lessonByOrdinal,
  nextLessonOrdinal,
  STAGES,
  stageProgress,
} from "@quillfield/academy/specs";
import { AnalyticsControl } from "@quillfield/analytics";
import { useContextKey } from "@quillfield/app-state";
import {
  CourseProgressCard,
  GoButton,
  useDashboard,
  useMissingText,
} from "@quillfield/dashboard-ui";
import { SectionCard } from "@quillfield/design-system";
import { useEffect } from "react";

export function AcademyCard() {
  const lessons = useDashboard((state) => state.lessons);
  // Until the lessons are read there are no bars, and the card falls back on its text for missing
  // figures.
  const rails = lessons ? stageProgress(lessons) : [];
  // Empty both before the lessons are read and when no lesson is left, so the label and caption
  // below need just one check.
  const next = lessons && nextLessonOrdinal(lessons);
  const contextKey = useContextKey();
  // biome-ignore lint/correctness/useExhaustiveDependencies: each profile has its own progress.
  useEffect(() => void prepareScreen(), [contextKey]);
  return (
    <SectionCard title="Academy">
      <CourseProgressCard
        surface="academy"
        rails={rails.map(({ stage, passed, total }) => ({
          label: `Stage ${stage}`,
          caption: STAGES.find(({ ordinal }) => ordinal === stage)?.name ?? "",
          done: passed,
          total,
        }))}
        nextLabel={next ? `Lesson ${next}` : null}
        nextCaption={next ? lessonByOrdinal(next)?.title : undefined}
        empty={useMissingText("course")}
        action={
          <GoButton
            label="Open"
            screen="academy"
            analyticsId={AnalyticsControl.DashboardAcademyOpen}
          />
        }
      />
    </SectionCard>
  );
}

/** The screen behind the card, code and figures, so that it opens without a wait. */
async function prepareScreen(): Promise<void> {
  // Imported here rather than at the top, so that the card can be drawn before the course's code
  // is loaded.
  const { useAcademy } = await import("@quillfield/academy");
  await useAcademy.getState().refresh();
}
