/*
 * Draws the wait for the coach: a header with two animations, the run's own figures, and the
 * coach's words as they come in. The raw text so far is parsed anew on each render, and whether a
 * headline can be read from it decides both the header's wording and whether the words are shown.
 * The figures, pace and key counts come from the caller and don't wait for the coach.
 */
import { Lottie, useReducedMotion } from "@quillfield/design-system";
import { analystCharacter } from "../animations/analyst-character";
import { circuitBoard, stillCircuitBoard } from "../animations/circuit-board";
import { Bar } from "./bar";
import { CoachWords } from "./coach-words";
import { Figures, type RunFigures } from "./figures";
import { Sparkline } from "./sparkline";
import { streamingAnalysis } from "./streaming-analysis";

/** What a run is made of. */
export interface RunShape {
  correct: number;
  incorrect: number;
  /** Net WPM of each second. */
  series: readonly number[];
}

interface RoadmapAnalysingViewProps {
  local: RunFigures | null;
  /**
   * Its pace line is drawn only when the figures are there too; the key bars need the shape alone.
   */
  shape: RunShape | null;
  /**
   * The JSON answer as far as it has come, not prose; it may stop anywhere, even inside an escape.
   */
  coachText: string;
}

/** Shows the coach's words while they are written. */
export function RoadmapAnalysingView({ local, shape, coachText }: RoadmapAnalysingViewProps) {
  // An opened but still empty headline also reads as null, so the header doesn't change before
  // there is a word to show.
  const { headline, summary, coachingTip } = streamingAnalysis(coachText);
  // For reduced motion the board is swapped as well as halted: the full one ends as small as it
  // began, while the still one ends at full size.
  const isMoving = !useReducedMotion();
  return (
    <div className="flex w-full max-w-3xl flex-col gap-8">
      <header className="flex items-center gap-6">
        <Lottie
          data={isMoving ? circuitBoard : stillCircuitBoard}
          speed={0.9}
          autoplay={isMoving}
          className="size-24 shrink-0 opacity-70"
        />
        <div role="status" className="flex min-w-0 flex-1 flex-col gap-1">
          <h2 className="text-balance font-display font-extrabold text-2xl tracking-tight">
            {headline === null ? "Reading your keystrokes…" : "Here's what stood out"}
          </h2>
          <p className="text-muted-foreground">
            {headline === null
              ? "Looking at which keys cost you time, not just how fast you went."
              : "Still writing — the rest is on its way."}
          </p>
        </div>
        <Lottie data={analystCharacter} autoplay={isMoving} className="size-28 shrink-0" />
      </header>
      {(local || shape) && (
        <div className="grid gap-x-12 gap-y-6 rounded-xl border bg-card p-6 lg:grid-cols-2">
          {local && (
            <div className="flex flex-col gap-6">
              <Figures {...local} />
              {shape && <Sparkline series={shape.series} />}
            </div>
          )}
          {shape && <KeysHit {...shape} />}
        </div>
      )}
      {headline !== null && (
        <CoachWords headline={headline} summary={summary} coachingTip={coachingTip} />
      )}
    </div>
  );
}

/**
 * Both bars are measured against the sum, so 190 correct and 10 incorrect become 190 of 200 and 10
 * of 200.
 */
const KeysHit = ({ correct, incorrect }: RunShape) => (
  <div className="flex flex-col justify-center gap-5">
    <Bar label="Keys hit correctly" value={correct} total={correct + incorrect} tone="primary" />
    <Bar label="Keys mistyped" value={incorrect} total={correct + incorrect} tone="destructive" />
  </div>
);
