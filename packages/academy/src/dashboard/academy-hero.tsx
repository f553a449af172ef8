/*
 * Draws the banner that sends the learner to the next lesson, with wording that depends on three
 * facts: nothing passed yet, everything passed, or a lesson left partway. The parent chooses the
 * lesson and handles the click.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import { Button, Icon, PageHero } from "@quillfield/design-system";
import type { AcademyLessonProgress } from "@quillfield/validators/academy";
import type { StageOrdinal } from "../course/course-types";
import { LESSON_SPECS, lessonByOrdinal, specByOrdinal } from "../course/lesson-specs";
import { STAGE_HEX, stageTint } from "../look/stage-colors";

interface AcademyHeroProps {
  nextLesson: number;
  stage: StageOrdinal;
  /**
   * The progress row of nextLesson, not of the lesson last opened; undefined when there is none.
   */
  nextRow: AcademyLessonProgress | undefined;
  passedCount: number;
  onContinue: () => void;
}

/** Where the learner goes next. */
export function AcademyHero({
  nextLesson,
  stage,
  nextRow,
  passedCount,
  onContinue,
}: AcademyHeroProps) {
  const spec = specByOrdinal(nextLesson);
  // Counts passes, not visits: someone partway through lesson 1 still reads "Start here", but the
  // button says "Resume".
  const isNew = passedCount === 0;
  const isComplete = passedCount === LESSON_SPECS.length;
  // Step 0 is the start of a lesson, so it counts as not resumed, just like a missing row.
  const isResumed = Boolean(nextRow?.resumeStep);
  const title = `Lesson ${nextLesson} · ${lessonByOrdinal(nextLesson)?.title}`;
  return (
    <PageHero
      eyebrow={isNew ? "Start here" : "Pick up where you left off"}
      title={isComplete ? "Course complete" : title}
      mark="arrow"
      markColor={STAGE_HEX[stage]}
      tint={stageTint(stage)}
      action={
        <Button
          size="lg"
          className="mt-2"
          analyticsId={AnalyticsControl.AcademyContinue}
          onClick={onContinue}
        >
          {actionLabel(isResumed, isNew)}
          <Icon name="next" size="sm" />
        </Button>
      }
    >
      {spec &&
        `Target ${spec.passWpm} WPM at ${spec.passAccuracy}%${isResumed ? " · resuming where you stopped" : ""}`}
    </PageHero>
  );
}

/**
 * Resuming is tested first, so it wins over "Begin" for a learner without a pass.
 */
function actionLabel(isResumed: boolean, isNew: boolean): string {
  if (isResumed) return "Resume";
  return isNew ? "Begin" : "Continue";
}
