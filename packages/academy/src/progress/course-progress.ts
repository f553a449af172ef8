/*
 * Works out from progress rows where a learner stands: a lesson's status, the next lesson, the
 * locks, the passes per stage and the next chapter. Nothing is kept between calls. The lesson
 * answers rest on lessonStatus, so the next lesson and the stage counts share one rule for a pass.
 */
import type {
  AcademyChapterId,
  AcademyChapterProgress,
  AcademyLessonProgress,
} from "@quillfield/validators/academy";
import type { StageOrdinal } from "../course/course-types";
import { LESSON_SPECS, type LessonSpec } from "../course/lesson-specs";
import { CHAPTERS } from "../theory/chapters";

export type LessonStatus = "not_started" | "in_progress" | "passed";

export interface StageProgress {
  stage: StageOrdinal;
  passed: number;
  total: number;
}

type LessonRows = readonly AcademyLessonProgress[];

export function lessonStatus(
  { gatingScreen }: LessonSpec,
  row: AcademyLessonProgress | null | undefined,
): LessonStatus {
  if (!row) return "not_started";
  // The gating screen alone decides a pass and is tested first; passes of other screens don't
  // count towards it.
  if (row.passedScreens.includes(gatingScreen)) return "passed";
  return row.attemptCount > 0 || row.theoryCompletedAt !== null ? "in_progress" : "not_started";
}

function passedSpecs(rows: LessonRows): ReadonlySet<LessonSpec> {
  // A later row for the same lesson replaces an earlier one. The filter below starts from the
  // specs, so a row for a lesson outside the course has no effect.
  const rowByLesson = new Map(rows.map((row) => [row.lessonOrdinal, row]));
  return new Set(
    LESSON_SPECS.filter((spec) => lessonStatus(spec, rowByLesson.get(spec.ordinal)) === "passed"),
  );
}

/** The first lesson not passed; the last one when all are. */
export function nextLessonOrdinal(rows: LessonRows): number {
  const passed = passedSpecs(rows);
  // The search stops at the first gap: with 1, 2, 3 and 5 passed it gives 4. The fallback uses the
  // length as the last ordinal, which relies on lessons being numbered from 1 without gaps.
  return LESSON_SPECS.find((spec) => !passed.has(spec))?.ordinal ?? LESSON_SPECS.length;
}

/** The highest lesson that may be opened: always the one to work on next. */
export const unlockedThrough = nextLessonOrdinal;

export const lessonLock = (
  { ordinal }: LessonSpec,
  open: { unlockedThrough: number },
): { curriculum: boolean } => ({ curriculum: ordinal > open.unlockedThrough });

/** The chapter that Continue opens; none when only the appendix is left. */
export function nextChapterId(
  rows: readonly AcademyChapterProgress[],
): AcademyChapterId | undefined {
  const completed = new Set(
    rows.filter(({ completedAt }) => completedAt !== null).map(({ chapterId }) => chapterId),
  );
  // Goes by the order of the chapters, not of completion: with only ch2 completed, ch1 is offered.
  return CHAPTERS.find(
    ({ id, hasContent, offeredByContinue }) =>
      hasContent && offeredByContinue && !completed.has(id),
  )?.id;
}

export function stageProgress(rows: LessonRows): StageProgress[] {
  const passed = passedSpecs(rows);
  return ([1, 2, 3, 4] as const).map((stage) => {
    const specs = LESSON_SPECS.filter((spec) => spec.stage === stage);
    // The set holds the spec objects themselves, so it must be asked with objects from
    // LESSON_SPECS; an equal copy would not be found.
    return { stage, passed: specs.filter((spec) => passed.has(spec)).length, total: specs.length };
  });
}
