/*
 * Lays out the academy's start page from progress rows and run data that its parent supplies.
 * AcademyDashboard first derives the next lesson, its stage and the summary figures, then hands
 * them to the hero, the statistics, the stage rows, the key heatmap, the speed chart and the
 * chapter list. It keeps no state of its own: clicks go back to the parent through the callbacks.
 * StageRow and KeysToWorkOn draw the two sections that need some logic of their own.
 */
import { AdCard } from "@quillfield/ads-ui";
import { AnalyticsControl } from "@quillfield/analytics";
import { Button, LineChart, SectionCard, Stat, StatRow } from "@quillfield/design-system";
import { heatFromGrades, type KeyboardLayout } from "@quillfield/engine";
import { ActivityHeatmap, KeyboardHeatmap } from "@quillfield/typing-ui";
import type {
  AcademyChapterId,
  AcademyChapterProgress,
  AcademyDashboardResult,
  AcademyLessonProgress,
} from "@quillfield/validators/academy";
import { STAGES } from "../course/curriculum";
import { LESSON_SPECS, specByOrdinal } from "../course/lesson-specs";
import { QwertyNote } from "../look/qwerty-note";
import { STAGE_BG, STAGE_HEX, STAGE_TEXT } from "../look/stage-colors";
import { nextLessonOrdinal, type StageProgress, stageProgress } from "../progress/course-progress";
import { AcademyHero } from "./academy-hero";
import { ChaptersCard } from "./chapters-card";
import { bestWpm, recentAccuracy, speedSeries } from "./dashboard-figures";

interface AcademyDashboardProps {
  lessons: readonly AcademyLessonProgress[];
  chapters: readonly AcademyChapterProgress[];
  data: AcademyDashboardResult;
  /**
   * Used for the note about QWERTY and to draw the key heatmap; it has no influence on the lessons
   * or figures.
   */
  layout: KeyboardLayout;
  /**
   * Carries no lesson number, so the parent has to work out for itself which lesson comes next.
   */
  onContinue: () => void;
  onBrowse: () => void;
  onOpenChapter: (id: AcademyChapterId) => void;
}

/** Where to go next, and how the course is going. */
export function AcademyDashboard({
  lessons,
  chapters,
  data,
  layout,
  onContinue,
  onBrowse,
  onOpenChapter,
}: AcademyDashboardProps) {
  // recentAttempts must be ordered from newest to oldest, because recentAccuracy takes its runs
  // from the front and speedSeries reverses the list. While everFetched is false, a note says that
  // work from other computers is still missing.
  const { recentAttempts, everFetched } = data;
  const stages = stageProgress(lessons);
  // Summed over the stages, so the hero, the first statistic and the stage rows agree on what
  // counts as passed.
  const passedCount = stages.reduce((sum, { passed }) => sum + passed, 0);
  // Worked out once and used for the hero's title, its progress row and the stage below. A lesson
  // that was never opened may have no row, and the hero then receives undefined.
  const nextLesson = nextLessonOrdinal(lessons);
  // Falls back to stage 1 if the lesson has no spec, since the hero and the learner's line in the
  // chart both need a stage for their colour.
  const stage = specByOrdinal(nextLesson)?.stage ?? 1;
  // Zero means that there is no result yet and appears as a dash. Rounding comes first, so 41.6
  // shows as 42 and 0.4 also shows as a dash.
  const best = Math.round(bestWpm(lessons));
  // Without runs the average is null; it becomes 0 here and a dash in the statistic.
  const accuracy = Math.round(recentAccuracy(recentAttempts) ?? 0);
  return (
    <div className="flex flex-col gap-6">
      <AcademyHero
        nextLesson={nextLesson}
        stage={stage}
        nextRow={lessons.find(({ lessonOrdinal }) => lessonOrdinal === nextLesson)}
        passedCount={passedCount}
        onContinue={onContinue}
      />
      <QwertyNote layout={layout} />
      {!everFetched && (
        <p className="text-muted-foreground text-sm">
          What you did in the course on other computers couldn’t be loaded yet. It is added once the
          service can be reached.
        </p>
      )}
      <div className="grid @5xl:grid-cols-[minmax(0,1fr)_22rem] items-start gap-6">
        <div className="@container flex min-w-0 flex-col gap-6">
          <StatRow>
            <Stat label="Lessons passed" value={passedCount} sub={`of ${LESSON_SPECS.length}`} />
            <Stat label="Best net WPM" value={best || "—"} />
            <Stat
              label="Recent accuracy"
              value={accuracy ? `${accuracy}%` : "—"}
              sub="last 10 runs"
            />
            <Stat label="Practice runs" value={recentAttempts.length} sub="recorded" />
          </StatRow>
          <SectionCard title="Your progress">
            <ul className="flex flex-col gap-5">
              {stages.map((row) => (
                <StageRow key={row.stage} {...row} />
              ))}
            </ul>
            <Button
              variant="outline"
              size="sm"
              className="mt-1 w-fit"
              analyticsId={AnalyticsControl.AcademyOpenPath}
              onClick={onBrowse}
            >
              Browse all lessons
            </Button>
          </SectionCard>
          <section aria-label="Practice streak">
            <ActivityHeatmap>
              <p className="text-muted-foreground text-xs">
                Every run counts here, in the course and outside it.
              </p>
            </ActivityHeatmap>
          </section>
          <KeysToWorkOn data={data} layout={layout} />
          <SectionCard title="Speed over your runs">
            <LineChart
              yLabel="Net WPM"
              xLabel="Practice run"
              series={speedSeries(recentAttempts, STAGE_HEX[stage])}
              emptyLabel="No practice runs yet — your first drill starts the line."
            />
            <p className="text-muted-foreground text-xs leading-relaxed">
              On pace is the curriculum's own pass target for whichever lesson each run belonged to
              — the speed this course expects of you at that point, not a global average.
            </p>
          </SectionCard>
        </div>
        <div className="flex @5xl:side-rail min-w-0 flex-col gap-6">
          <ChaptersCard chapters={chapters} onOpen={onOpenChapter} />
          <AdCard placement="academy" />
        </div>
      </div>
    </div>
  );
}

/**
 * Shows the count as text and as a bar: 5 of 20 reads "5/20" and fills 25%. The bar is hidden from
 * screen readers because the text already gives the figures. A stage without lessons gets width 0,
 * as 0 / 0 would give NaN and an invalid style.
 */
function StageRow({ stage, passed, total }: StageProgress) {
  const name = STAGES.find(({ ordinal }) => ordinal === stage)?.name;
  return (
    <li className="flex flex-col gap-2">
      <div className="flex items-baseline gap-2 text-sm">
        <span className={`shrink-0 font-bold ${STAGE_TEXT[stage]}`}>Stage {stage}</span>
        <span className="min-w-0 flex-1 truncate text-muted-foreground">{name}</span>
        <span className="shrink-0 tabular-nums">
          {passed}/{total}
        </span>
      </div>
      <div aria-hidden="true" className="h-2 overflow-hidden rounded-full bg-muted">
        <div
          className={`h-full rounded-full transition-[width] duration-slow ease-emphasized ${STAGE_BG[stage]}`}
          style={{ width: `${total === 0 ? 0 : (passed / total) * 100}%` }}
        />
      </div>
    </li>
  );
}

/**
 * Reads the key summaries from the dashboard data, while the layout decides which keyboard is
 * drawn. Renormalizing is turned off to match the caption, which says that grades follow fixed
 * standards and are not relative to the learner's other keys.
 */
function KeysToWorkOn({ data, layout }: Pick<AcademyDashboardProps, "data" | "layout">) {
  const heat = heatFromGrades(data.keySummaries);
  // An empty heat map means that no key has been graded. The keyboard is then left out, and a
  // larger hint replaces the caption with its keystroke count.
  const hasKeys = Object.keys(heat).length > 0;
  return (
    <SectionCard title="Keys to work on">
      {hasKeys && <KeyboardHeatmap heatmap={heat} layout={layout} renormalize={false} />}
      <p className={`text-muted-foreground ${hasKeys ? "text-xs" : "text-sm"}`}>
        {hasKeys
          ? `Graded against fixed standards, not against your other keys — from ${data.keyTotalAttempts.toLocaleString()} keystrokes across your recent drills.`
          : "Nothing to show yet. A few drills and the board fills in."}
      </p>
    </SectionCard>
  );
}
