/*
 * Computes the dashboard's speed and accuracy figures from progress rows and runs, without
 * changing its input.
 */
import type { ChartSeries } from "@quillfield/design-system";
import { signal } from "@quillfield/design-system/data-colors";
import type { AcademyAttemptSummary, AcademyLessonProgress } from "@quillfield/validators/academy";
import { specByOrdinal } from "../course/lesson-specs";

/**
 * The dashboard's "last 10 runs" is written out separately, so change both together.
 */
const RECENT_RUNS = 10;

/** Null without a run. */
export function recentAccuracy(newestFirst: readonly AcademyAttemptSummary[]): number | null {
  const recent = newestFirst.slice(0, RECENT_RUNS);
  if (recent.length === 0) return null;
  return recent.reduce((sum, { accuracy }) => sum + accuracy, 0) / recent.length;
}

/**
 * The leading 0 is the answer for an empty list, where Math.max alone would give -Infinity.
 */
export const bestWpm = (lessons: readonly AcademyLessonProgress[]): number =>
  Math.max(0, ...lessons.map(({ bestWpmNet }) => bestWpmNet ?? 0));

/** The learner's runs, the oldest first, beside what the course asked of each. */
export function speedSeries(
  newestFirst: readonly AcademyAttemptSummary[],
  color: string,
): ChartSeries[] {
  // toReversed makes a copy, so the caller's list keeps its order.
  const runs = newestFirst.toReversed();
  return [
    {
      userId: "you",
      label: "You",
      color,
      points: runs.map(({ wpmNet }, at) => ({ x: at + 1, y: wpmNet })),
    },
    {
      userId: "target",
      label: "On pace",
      // The one colour that no stage has.
      color: signal.slate,
      points: runs.flatMap(({ lessonOrdinal }, at) => {
        // A run without a known target gets no point, but later runs keep their x, so both lines
        // stay aligned.
        const passWpm = specByOrdinal(lessonOrdinal)?.passWpm ?? 0;
        return passWpm > 0 ? [{ x: at + 1, y: passWpm }] : [];
      }),
    },
  ];
}
