/*
 * Shows the plan being written and the plan being ready as one screen, switched by a single flag.
 * The heading and text change inside a status region that stays mounted, so that screen readers
 * can announce the change. The button is mounted only when the plan is ready, and its ref is set
 * at that moment.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import { Button } from "@quillfield/design-system";
import { takeFocus } from "../assessment/take-focus";
import { PlanPreview } from "../screen/plan-preview";

interface RoadmapBuildingProps {
  ready: boolean;
  /**
   * Read only when the plan is ready; a null is then shown as 0 drills.
   */
  drillCount: number | null;
  onSeeRoadmap: () => void;
}

export const RoadmapBuilding = ({ ready, drillCount, onSeeRoadmap }: RoadmapBuildingProps) => (
  <div className="flex flex-col items-center gap-8 text-center">
    <div aria-hidden="true" className={ready ? undefined : "animate-pulse"}>
      <PlanPreview />
    </div>
    <div role="status" className="flex flex-col gap-2">
      <h2 className="font-display font-extrabold text-3xl tracking-tight">
        {ready ? "Your roadmap is ready" : "Writing your roadmap"}
      </h2>
      <p className="text-balance text-muted-foreground">
        {ready
          ? `${drillCount ?? 0} drills across four weeks, each one aimed at something we measured.`
          : "Four weeks of practice, built from what we just measured. This takes a moment."}
      </p>
    </div>
    {ready && (
      <Button
        ref={takeFocus}
        size="lg"
        analyticsId={AnalyticsControl.RoadmapBuildingSeeRoadmap}
        onClick={onSeeRoadmap}
      >
        See my roadmap
      </Button>
    )}
  </div>
);
