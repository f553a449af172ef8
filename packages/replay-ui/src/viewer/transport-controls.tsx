import { AnalyticsControl } from "@quillfield/analytics";
import { Button, Slider } from "@quillfield/design-system";
import type { PlaybackActions, PlaybackState } from "../timeline/create-playback";

export const SPEEDS = [1, 2, 4, 10] as const;

export interface TransportControlsProps {
  controller: PlaybackState & PlaybackActions;
  totalActiveMs: number;
}

export function TransportControls({ controller, totalActiveMs }: TransportControlsProps) {
  const { elapsedMs, isPlaying, speed, loop } = controller;
  const max = Math.max(1, totalActiveMs);
  // The last whole step stops short of a run that ends between two milliseconds.
  const scrub = ([value = 0]: number[]) =>
    controller.seek(value > totalActiveMs - 1 ? totalActiveMs : value);
  return (
    <div className="flex flex-wrap items-center gap-2">
      <Button
        variant="outline"
        size="sm"
        aria-label="Step back"
        analyticsId={AnalyticsControl.ReplayTransportStepBack}
        onClick={() => controller.step(-1)}
      >
        ‹
      </Button>
      <Button
        size="sm"
        className="w-12"
        aria-label={isPlaying ? "Pause" : "Play"}
        analyticsId={AnalyticsControl.ReplayTransportPlayToggle}
        onClick={controller.toggle}
      >
        {isPlaying ? "❚❚" : "►"}
      </Button>
      <Button
        variant="outline"
        size="sm"
        aria-label="Step forward"
        analyticsId={AnalyticsControl.ReplayTransportStepForward}
        onClick={() => controller.step(1)}
      >
        ›
      </Button>
      <Button
        variant="outline"
        size="sm"
        aria-label="Restart"
        analyticsId={AnalyticsControl.ReplayTransportRestart}
        onClick={controller.restart}
      >
        ↻
      </Button>
      <Button
        variant="outline"
        size="sm"
        aria-label="Previous error"
        analyticsId={AnalyticsControl.ReplayTransportPrevError}
        onClick={controller.prevError}
        // Drawn, not written: a voice command is matched with the text, and nobody says "E".
        className="before:content-['⟨E']"
      />
      <Button
        variant="outline"
        size="sm"
        aria-label="Next error"
        analyticsId={AnalyticsControl.ReplayTransportNextError}
        onClick={controller.nextError}
        className="before:content-['E⟩']"
      />
      {SPEEDS.map((option) => (
        <Button
          key={option}
          variant={option === speed ? "default" : "outline"}
          size="sm"
          aria-pressed={option === speed}
          analyticsId={AnalyticsControl.ReplayTransportSpeed}
          analyticsValue={option}
          onClick={() => controller.setSpeed(option)}
        >
          {option}×
        </Button>
      ))}
      <Button
        variant={loop ? "default" : "outline"}
        size="sm"
        aria-label="Loop"
        aria-pressed={loop}
        analyticsId={AnalyticsControl.ReplayTransportLoopToggle}
        onClick={controller.toggleLoop}
      >
        ↺
      </Button>
      <Slider
        aria-label="Scrubber"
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
