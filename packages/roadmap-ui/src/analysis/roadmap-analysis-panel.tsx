/*
 * Shows the coach's finished analysis of one passage, below a row of progress dots and the run's
 * figures. It keeps no state: the caller gives the position, the analysis, and both the wording
 * and the effect of the button, which is handed to CoachWords as its child.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import { Button, cn } from "@quillfield/design-system";
import type { AttemptAnalysis } from "@quillfield/validators/roadmap";
import { takeFocus } from "../assessment/take-focus";
import { CoachWords } from "./coach-words";
import { Figures, type RunFigures } from "./figures";

interface RoadmapAnalysisPanelProps {
  /** Where the run is, and the least number of passages that it will have. */
  ordinal: number;
  /**
   * As many dots are drawn, and those with an index below the ordinal are filled: ordinal 2 of 3
   * fills indexes 0 and 1. A larger ordinal fills them all and adds none.
   */
  dots: number;
  /**
   * Null leaves out the figures, and the analysis is shown all the same.
   */
  local: RunFigures | null;
  analysis: AttemptAnalysis;
  /**
   * The button does nothing else, so its label has to say what this call will do.
   */
  onNext: () => void;
  nextLabel: string;
}

/** What the coach made of the passage just typed. */
export const RoadmapAnalysisPanel = ({
  ordinal,
  dots,
  local,
  analysis,
  onNext,
  nextLabel,
}: RoadmapAnalysisPanelProps) => (
  <div className="flex w-full max-w-3xl flex-col gap-8">
    <div className="flex items-center gap-3 text-sm">
      <div aria-hidden="true" className="flex gap-1.5">
        {Array.from({ length: dots }, (_, index) => (
          <span
            // biome-ignore lint/suspicious/noArrayIndexKey: a dot is its place
            key={index}
            className={cn(
              "size-2 rounded-full",
              index < ordinal ? "bg-primary" : "bg-foreground/15",
            )}
          />
        ))}
      </div>
      <p className="font-medium">Assessment {ordinal}</p>
      <p className="text-muted-foreground">at least {dots} in total</p>
    </div>
    {local && <Figures {...local} />}
    <div className="border-t pt-8">
      <CoachWords {...analysis}>
        <Button
          ref={takeFocus}
          size="lg"
          className="mt-2"
          analyticsId={AnalyticsControl.RoadmapAnalysisNext}
          onClick={onNext}
        >
          {nextLabel}
        </Button>
      </CoachWords>
    </div>
  </div>
);
