/*
 * Picks the slide for a step and gives it the data it needs. The brief and the summary belong to
 * the lesson as a whole and are settled first; the remaining steps point at a screen, which is
 * looked up by ordinal. The summary reads the learner's progress from the store, while the reading
 * slide works from its props alone.
 */
import type { KeyboardLayout } from "@quillfield/engine";
import { roundBelow } from "@quillfield/engine";
import type { LessonScreen, StageOrdinal } from "../course/course-types";
import {
  type LessonSpec,
  lessonByOrdinal,
  screenByOrdinal,
  specByOrdinal,
} from "../course/lesson-specs";
import { STAGE_HEX } from "../look/stage-colors";
import type { LessonStep } from "../progress/lesson-steps";
import { Slide } from "../runner/slide";
import { useAcademy } from "../store/use-academy";
import { LessonBrief } from "./lesson-brief";
import { PracticeSlide } from "./practice-slide";

interface StepSlideProps {
  step: LessonStep;
  lessonOrdinal: number;
  stage: StageOrdinal;
  layout: KeyboardLayout;
}

/**
 * Renders nothing if the lesson, its spec or the step's screen can't be found.
 */
export function StepSlide({ step, lessonOrdinal, stage, layout }: StepSlideProps) {
  const lesson = lessonByOrdinal(lessonOrdinal);
  const spec = specByOrdinal(lessonOrdinal);
  if (!lesson || !spec) return null;
  const accent = STAGE_HEX[stage];
  switch (step.kind) {
    case "brief":
      return <LessonBrief lesson={lesson} accent={accent} layout={layout} />;
    case "summary":
      return <SummarySlide spec={spec} accent={accent} />;
  }
  // Reached only by steps that are neither brief nor summary, so the step has a screen ordinal by
  // now.
  const screen = screenByOrdinal(lesson, step.screenOrdinal);
  if (!screen) return null;
  // Whatever is not practice is shown as reading, so a new kind of step would land there unless it
  // gets its own case.
  return step.kind === "practice" ? (
    <PracticeSlide spec={spec} screen={screen} accent={accent} layout={layout} />
  ) : (
    <ReadingSlide screen={screen} accent={accent} />
  );
}

/**
 * The note is the main text here, where a practice slide uses it as the standfirst.
 * whitespace-pre-line keeps its line breaks.
 */
function ReadingSlide({ screen, accent }: { screen: LessonScreen; accent: string }) {
  return (
    <Slide
      accent={accent}
      eyebrow={`${screen.ordinal} · ${screen.kind}`}
      headline={screen.label}
      standfirst="Nothing to type here. Read it honestly before you move on."
      mark="peace"
    >
      <p className="max-w-[60ch] whitespace-pre-line text-pretty text-lg leading-relaxed">
        {screen.note}
      </p>
    </Slide>
  );
}

function SummarySlide({ spec, accent }: { spec: LessonSpec; accent: string }) {
  const row = useAcademy((state) => state.progressFor(spec.ordinal));
  // The lesson counts as passed by its gating screen alone; other passed screens don't change the
  // headline. A learner with no progress row reads as not passed.
  const passed = row?.passedScreens.includes(spec.gatingScreen) ?? false;
  // A missing best and a best of 0 both show the dash. Rounding against the target keeps a near
  // miss from reading as a pass: with a target of 20, 19.7 must not show as 20.
  const best = row?.bestWpmNet ? `${roundBelow(row.bestWpmNet, spec.passWpm)} WPM` : "—";
  return (
    <Slide
      accent={accent}
      eyebrow={`Lesson ${spec.ordinal}`}
      headline={passed ? "Lesson passed." : "Not there yet."}
      standfirst={
        passed
          ? "The next lesson is open."
          : "Accuracy first — the speed follows it, never the other way round."
      }
      mark={passed ? "star" : "loop"}
      flourish="loop"
    >
      <dl className="grid @3xl:grid-cols-3 gap-4">
        <Stat label="Target" value={`${spec.passWpm} WPM`} sub={`${spec.passAccuracy}%`} />
        <Stat
          label="Your best"
          value={best}
          sub={
            row?.bestAccuracy ? `${roundBelow(row.bestAccuracy, spec.passAccuracy)}%` : undefined
          }
        />
        <Stat label="Attempts" value={String(row?.attemptCount ?? 0)} />
      </dl>
    </Slide>
  );
}

/**
 * A missing or empty sub leaves its line out, as for the attempts, which have none.
 */
function Stat({ label, value, sub }: { label: string; value: string; sub?: string | undefined }) {
  return (
    <div className="flex flex-col gap-1.5 rounded-xl border bg-card p-5">
      <dt className="font-medium text-muted-foreground text-xs uppercase tracking-wider">
        {label}
      </dt>
      <dd className="font-extrabold text-3xl tabular-nums leading-tight">{value}</dd>
      {sub && <dd className="text-muted-foreground text-sm tabular-nums">{sub}</dd>}
    </div>
  );
}
