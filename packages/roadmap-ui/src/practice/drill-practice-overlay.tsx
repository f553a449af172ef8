import { AnalyticsControl, AnalyticsSheet } from "@quillfield/analytics";
import { Button } from "@quillfield/design-system";
import type { KeyboardLayout } from "@quillfield/engine";
import { adviceFor, markLabel } from "@quillfield/roadmap";
import { TypingLayer, TypingScreen, TypingStoreProvider, useTyping } from "@quillfield/typing-ui";
import type { RoadmapDrillView } from "@quillfield/validators/roadmap";
import { useRoadmapPlan } from "../plan/use-roadmap-plan";
import { closeDrillPractice, useDrillPractice } from "./use-drill-practice";
import { useRoadmapTypingStore } from "./use-roadmap-typing-store";

/** A drill of the plan is typed here. */
export function DrillPracticeOverlay() {
  const { drill, layout } = useDrillPractice();
  return drill && layout && <Practice drill={drill} layout={layout} />;
}

function Practice({ drill, layout }: { drill: RoadmapDrillView; layout: KeyboardLayout }) {
  const store = useRoadmapTypingStore(drill, layout);
  return (
    <TypingLayer
      label="Drill practice"
      analyticsSheet={AnalyticsSheet.RoadmapDrill}
      onClose={closeDrillPractice}
    >
      {store && (
        <TypingStoreProvider store={store}>
          <TypingScreen onClose={closeDrillPractice} header={<DrillHeader drill={drill} />} />
        </TypingStoreProvider>
      )}
    </TypingLayer>
  );
}

function DrillHeader({ drill }: { drill: RoadmapDrillView }) {
  const isComplete = useTyping(({ phase }) => phase === "complete");
  const verdict = useRoadmapPlan(({ lastVerdict }) =>
    lastVerdict?.drillId === drill.id ? lastVerdict.verdict : null,
  );
  return (
    <>
      <div className="min-w-0 flex-1">
        <h2 className="truncate font-display font-semibold text-lg leading-tight">{drill.title}</h2>
        <p className="mt-0.5 text-muted-foreground text-sm">{drill.instructions}</p>
      </div>
      <p role="status" className="max-w-80 shrink-0 text-sm">
        {isComplete && verdict ? adviceFor(verdict) : markLabel(drill.passWpm, drill.passAccuracy)}
      </p>
      {isComplete && (
        <Button size="sm" analyticsId={AnalyticsControl.TypingClose} onClick={closeDrillPractice}>
          Back to the plan
        </Button>
      )}
    </>
  );
}
