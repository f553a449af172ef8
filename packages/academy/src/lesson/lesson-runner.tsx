/*
 * Connects the academy store to the runner that frames a lesson. The open lesson and the step
 * index come from the store, the steps are derived from the lesson, and the current step is handed
 * to the slide. Moving on or back calls store actions, which change the index and so bring the
 * next render.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import type { KeyboardLayout } from "@quillfield/engine";
import { useEffect, useMemo } from "react";
import { lessonByOrdinal, specByOrdinal } from "../course/lesson-specs";
import { STAGE_HEX } from "../look/stage-colors";
import { stepsForLesson } from "../progress/lesson-steps";
import { Runner } from "../runner/runner";
import { isHeld, recordPlace, useAcademy } from "../store/use-academy";
import { StepSlide } from "./step-slide";

/** Walks through the open lesson, and holds the learner at each drill until it is passed. */
export function LessonRunner({ layout }: { layout: KeyboardLayout }) {
  const ordinal = useAcademy((state) => state.lessonOrdinal);
  const stepIndex = useAcademy((state) => state.stepIndex);
  const row = useAcademy((state) => (ordinal === null ? undefined : state.progressFor(ordinal)));
  // Read without subscribing, since these are actions; the values that must cause a render are
  // selected above.
  const { next, back, openPath } = useAcademy.getState();
  const steps = useMemo(() => (ordinal === null ? [] : stepsForLesson(ordinal)), [ordinal]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: each place is recorded once shown.
  useEffect(() => recordPlace(useAcademy.getState()), [ordinal, stepIndex]);

  const step = steps[stepIndex];
  const lesson = ordinal === null ? undefined : lessonByOrdinal(ordinal);
  const spec = ordinal === null ? undefined : specByOrdinal(ordinal);
  // Covers no open lesson, an unknown ordinal and an index outside the steps. It has to stay below
  // the hooks, which must run in the same order on every render.
  if (!lesson || !spec || !step) return null;

  const { passWpm, passAccuracy } = spec;
  // On the summary the next button opens the path, as the lesson has no further step. A held step
  // gets a hint with the pass mark. The slide's key joins lesson and step, so 3:1 and 3:2 mount
  // separately and no local state carries over.
  return (
    <Runner
      eyebrow={`Lesson ${lesson.ordinal}`}
      title={lesson.title}
      pill={`${passWpm} WPM · ${passAccuracy}% accuracy`}
      accent={STAGE_HEX[lesson.stage]}
      steps={steps}
      stepIndex={stepIndex}
      exit={{
        label: "All lessons",
        analyticsId: AnalyticsControl.AcademyOpenPath,
        onClick: openPath,
      }}
      back={{ analyticsId: AnalyticsControl.AcademyLessonBack, onClick: back }}
      next={{
        analyticsId: AnalyticsControl.AcademyLessonNext,
        onClick: step.kind === "summary" ? openPath : next,
      }}
      gateHint={
        isHeld(step, lesson.ordinal, row) &&
        `Pass this drill at ${passWpm} WPM and ${passAccuracy}% accuracy to carry on.`
      }
    >
      <StepSlide
        key={`${lesson.ordinal}:${stepIndex}`}
        step={step}
        lessonOrdinal={lesson.ordinal}
        stage={lesson.stage}
        layout={layout}
      />
    </Runner>
  );
}
