import type { AnalyticsControl } from "@quillfield/analytics";
import { useNewView } from "@quillfield/app-state";
import { Button, Icon } from "@quillfield/design-system";
import type { KeyboardEvent, ReactNode } from "react";
import { readableOn } from "../look/readable-on";
import { GATE_HINT_ID, NEXT_STEP_ID, SLIDE_INSET } from "../look/runner-frame";
import type { ChapterStep } from "../progress/chapter-steps";
import type { LessonStep } from "../progress/lesson-steps";
import { stepProgress } from "../progress/step-rules";

interface RunnerAction {
  analyticsId: AnalyticsControl;
  onClick: () => void;
}

interface RunnerProps {
  eyebrow: string;
  title: string;
  /** Stands on the accent, which also fills the bar. */
  pill: string;
  accent: string;
  steps: readonly (LessonStep | ChapterStep)[];
  stepIndex: number;
  /** The way out of the runner. */
  exit: RunnerAction & { label: string };
  back: RunnerAction;
  /** On the last step, it finishes. */
  next: RunnerAction;
  /** Why the learner can't go on yet. */
  gateHint?: string | false;
  /** Whether the step itself asks for something first, with a strong button of its own. */
  isAsking?: boolean;
  /** Stands before the way on. */
  aside?: ReactNode;
  children: ReactNode;
}

/** Walks through steps one at a time: where the learner is, the step, and the ways on. */
export function Runner({
  eyebrow,
  title,
  pill,
  accent,
  steps,
  stepIndex,
  exit,
  back,
  next,
  gateHint,
  isAsking = false,
  aside,
  children,
}: RunnerProps) {
  useNewView(stepIndex);
  const isLast = stepIndex === steps.length - 1;
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: a shortcut to the button below.
    <div className="flex flex-1 flex-col gap-4" onKeyDown={goOnFromHeading}>
      <header className={`flex flex-col gap-3 ${SLIDE_INSET}`}>
        <div className="flex flex-wrap items-center gap-3">
          <Button
            variant="ghost"
            size="sm"
            className="-ms-3.5"
            analyticsId={exit.analyticsId}
            onClick={exit.onClick}
          >
            <Icon name="prev" size="sm" />
            {exit.label}
          </Button>
          <p className="shrink-0 font-extrabold text-xs uppercase tracking-wider">{eyebrow}</p>
          <p className="min-w-0 flex-1 truncate text-muted-foreground text-sm">{title}</p>
          <p
            className="shrink-0 rounded-full px-3 py-1 font-bold text-xs tabular-nums"
            style={{ backgroundColor: accent, color: readableOn(accent) }}
          >
            {pill}
          </p>
          <p className="shrink-0 text-muted-foreground text-sm tabular-nums">
            <span className="sr-only">Step </span>
            {stepIndex + 1}/{steps.length}
          </p>
        </div>
        <div aria-hidden="true" className="h-1 overflow-hidden rounded-full bg-muted">
          <div
            className="h-full rounded-full transition-[width] duration-slow ease-emphasized"
            style={{ width: `${stepProgress(steps, stepIndex) * 100}%`, backgroundColor: accent }}
          />
        </div>
      </header>
      {children}
      {/* In reach however long the step is, unless it would cover the step. */}
      <footer
        className={`-mb-10 -mt-4 [@media(min-height:640px)]:sticky bottom-0 flex flex-wrap items-center justify-end gap-3 bg-background pt-4 pb-5 ${SLIDE_INSET}`}
      >
        <Button
          variant="ghost"
          className="-ms-4 me-auto"
          disabled={stepIndex === 0}
          analyticsId={back.analyticsId}
          onClick={back.onClick}
        >
          Back
        </Button>
        {gateHint && (
          <p id={GATE_HINT_ID} className="text-end text-muted-foreground text-sm">
            {gateHint}
          </p>
        )}
        {aside}
        <Button
          id={NEXT_STEP_ID}
          variant={gateHint || isAsking ? "outline" : "default"}
          disabled={Boolean(gateHint)}
          aria-describedby={gateHint ? GATE_HINT_ID : undefined}
          analyticsId={next.analyticsId}
          onClick={next.onClick}
        >
          {isLast ? "Finish" : "Next"}
          {!isLast && <Icon name="next" size="sm" />}
        </Button>
      </footer>
    </div>
  );
}

/** A step without a control of its own has the focus on its heading: Enter goes on from there. */
function goOnFromHeading(event: KeyboardEvent): void {
  const { key, repeat, target } = event;
  if (key !== "Enter" || repeat || !(target instanceof HTMLHeadingElement)) return;
  // The same key would press the control that the next step begins with.
  event.preventDefault();
  document.getElementById(NEXT_STEP_ID)?.click();
}
