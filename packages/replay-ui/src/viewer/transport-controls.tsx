/*
 * Renders the playback buttons, the speed choice, the scrubber and the way into a comparison.
 * Nothing is kept here: the values come from the controller, and each press or drag calls one of
 * its actions or the compare callback. The buttons and the slider are split, since the elapsed
 * time concerns only the slider. The buttons show signs instead of words, so each has a name for
 * assistive technology and a tooltip.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import {
  Button,
  type ButtonProps,
  Slider,
  Tooltip,
  TooltipContent,
  TooltipTrigger,
} from "@quillfield/design-system";
import { memo } from "react";
import { formatDuration } from "../format";
import type { PlaybackActions, PlaybackState } from "../timeline/create-playback";

/**
 * Elapsed time is in milliseconds, while formatDuration is given seconds.
 */
const timeOf = (elapsedMs: number) => formatDuration(elapsedMs / 1000);

/**
 * The speed buttons are made from this list, in this order.
 */
export const SPEEDS = [1, 2, 4, 10] as const;

export interface TransportControlsProps {
  controller: PlaybackState & PlaybackActions;
  totalActiveMs: number;
  onCompare: () => void;
}

/**
 * Hands the controller's fields to the buttons one by one and leaves out the elapsed time. Passing
 * the controller whole would break their memo whenever a new object arrives with a new time.
 */
export function TransportControls({
  controller,
  totalActiveMs,
  onCompare,
}: TransportControlsProps) {
  const { elapsedMs, seek } = controller;
  // At least 1, so that the slider has a range even for a run without active time. As for its end:
  // in a run of 1,234.5 ms a value of 1,234 is more than 1,233.5 and so seeks to 1,234.5, while
  // 1,233 is sought as it is.
  const max = Math.max(1, totalActiveMs);
  // The last whole step stops short of a run that ends between two milliseconds.
  const scrub = ([value = 0]: number[]) => seek(value > totalActiveMs - 1 ? totalActiveMs : value);
  return (
    // biome-ignore lint/a11y/useSemanticElements: a fieldset is for a form's fields.
    <div role="group" aria-label="Playback" className="flex flex-wrap items-center gap-3">
      <TransportButtons
        isPlaying={controller.isPlaying}
        speed={controller.speed}
        loop={controller.loop}
        toggle={controller.toggle}
        step={controller.step}
        restart={controller.restart}
        prevError={controller.prevError}
        nextError={controller.nextError}
        setSpeed={controller.setSpeed}
        toggleLoop={controller.toggleLoop}
        onCompare={onCompare}
      />
      <Slider
        aria-label="Scrubber"
        valueText={timeOf}
        className="min-w-48 basis-full md:flex-1 md:basis-0"
        min={0}
        max={max}
        step={1}
        value={[Math.min(elapsedMs, totalActiveMs)]}
        onValueChange={scrub}
      />
    </div>
  );
}

/**
 * The elapsed time is left out because it would undo the memo during playback. Play and pause are
 * covered by toggle, and seek belongs to the slider.
 */
type TransportButtonsProps = Pick<TransportControlsProps, "onCompare"> &
  Omit<PlaybackState, "elapsedMs"> &
  Omit<PlaybackActions, "play" | "pause" | "seek">;

/** Apart from the slider, which moves on every frame. */
const TransportButtons = memo(function TransportButtons({
  isPlaying,
  speed,
  loop,
  onCompare,
  ...actions
}: TransportButtonsProps) {
  // The play button tells its state by changing both name and sign, while the speeds and the loop
  // keep their names and use aria-pressed along with the fill. Stepping takes a direction, -1 or
  // 1.
  return (
    <>
      <div className={JOINED}>
        <SignButton
          name="Step back"
          analyticsId={AnalyticsControl.ReplayTransportStepBack}
          onClick={() => actions.step(-1)}
        >
          ‹
        </SignButton>
        <SignButton
          name={isPlaying ? "Pause" : "Play"}
          isFilled
          className="w-12"
          analyticsId={AnalyticsControl.ReplayTransportPlayToggle}
          onClick={actions.toggle}
        >
          {isPlaying ? "❚❚" : "►"}
        </SignButton>
        <SignButton
          name="Step forward"
          analyticsId={AnalyticsControl.ReplayTransportStepForward}
          onClick={() => actions.step(1)}
        >
          ›
        </SignButton>
        <SignButton
          name="Restart"
          analyticsId={AnalyticsControl.ReplayTransportRestart}
          onClick={actions.restart}
        >
          ↻
        </SignButton>
        <SignButton
          name="Previous error"
          analyticsId={AnalyticsControl.ReplayTransportPrevError}
          onClick={actions.prevError}
          // Drawn, not written: a voice command is matched with the text, and nobody says "E".
          className="before:content-['⟨E']"
        />
        <SignButton
          name="Next error"
          analyticsId={AnalyticsControl.ReplayTransportNextError}
          onClick={actions.nextError}
          className="before:content-['E⟩']"
        />
      </div>
      <div className={JOINED}>
        {SPEEDS.map((option) => (
          <SignButton
            key={option}
            name={`${option}×`}
            hint={`Play at ${option}× speed`}
            isFilled={option === speed}
            aria-pressed={option === speed}
            analyticsId={AnalyticsControl.ReplayTransportSpeed}
            analyticsValue={option}
            onClick={() => actions.setSpeed(option)}
          >
            {option}×
          </SignButton>
        ))}
        <SignButton
          name="Loop"
          isFilled={loop}
          aria-pressed={loop}
          analyticsId={AnalyticsControl.ReplayTransportLoopToggle}
          onClick={actions.toggleLoop}
        >
          ↺
        </SignButton>
      </div>
      <Button
        variant="outline"
        size="sm"
        analyticsId={AnalyticsControl.ReplayCompareOpen}
        onClick={onCompare}
      >
        Compare…
      </Button>
    </>
  );
});

/** Buttons side by side as one piece. The lines between them are each drawn once. */
const JOINED =
  "flex *:not-first:rounded-s-none *:not-first:border-s-0 *:not-last:rounded-e-none *:focus-visible:z-10";

/**
 * Takes whatever a Button takes, so analytics ids, handlers and aria-pressed pass straight
 * through.
 */
interface SignButtonProps extends ButtonProps {
  /** What the sign stands for. */
  name: string;
  /** The tooltip, where the name alone says too little. */
  hint?: string;
  /**
   * Marks the main button or a setting that is on. It changes only the look, so a setting has to
   * pass aria-pressed as well.
   */
  isFilled?: boolean;
}

/**
 * The name becomes the label and, unless a hint is given, the tooltip too. The button named "2×"
 * has the hint "Play at 2× speed", while "Loop" shows its own name. The remaining props are spread
 * last, so a variant, size or label among them would win over the ones set here.
 */
function SignButton({ name, hint = name, isFilled = false, ...props }: SignButtonProps) {
  return (
    <Tooltip>
      <TooltipTrigger>
        <Button variant={isFilled ? "default" : "outline"} size="sm" aria-label={name} {...props} />
      </TooltipTrigger>
      <TooltipContent>{hint}</TooltipContent>
    </Tooltip>
  );
}
