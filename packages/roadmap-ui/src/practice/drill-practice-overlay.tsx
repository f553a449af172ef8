/*
 * Opens a typing layer over the plan while a drill is chosen, and closes it through the same
 * function from the layer, the screen and the header's button. Two stores meet here: the typing
 * store holds the run's phase and result, and the plan store holds the verdict on it.
 */
import { AnalyticsControl, AnalyticsSheet } from "@quillfield/analytics";
import { Button } from "@quillfield/design-system";
import { type KeyboardLayout, roundBelow } from "@quillfield/engine";
import { adviceFor, markLabel, VERDICT_SHORT } from "@quillfield/roadmap";
import { TypingLayer, TypingScreen, TypingStoreProvider, useTyping } from "@quillfield/typing-ui";
import type { RoadmapDrillView } from "@quillfield/validators/roadmap";
import { useRoadmapPlan } from "../plan/use-roadmap-plan";
import { closeDrillPractice, useDrillPractice } from "./use-drill-practice";
import { useRoadmapTypingStore } from "./use-roadmap-typing-store";

/** A drill of the plan is typed here. */
export function DrillPracticeOverlay() {
  const { drill, layout } = useDrillPractice();
  // Needs both the drill and the layout; if either is missing, nothing is mounted.
  return drill && layout && <Practice drill={drill} layout={layout} />;
}

function Practice({ drill, layout }: { drill: RoadmapDrillView; layout: KeyboardLayout }) {
  // The store can be absent, so the layer opens without it and can already be closed; the typing
  // screen follows once the store exists.
  const store = useRoadmapTypingStore(drill, layout);
  return (
    <TypingLayer
      label="Drill practice"
      analyticsSheet={AnalyticsSheet.RoadmapDrill}
      onClose={closeDrillPractice}
    >
      {store && (
        <TypingStoreProvider store={store}>
          <TypingScreen
            onClose={closeDrillPractice}
            header={<DrillHeader drill={drill} />}
            target={{ wpm: drill.passWpm, accuracy: drill.passAccuracy }}
          />
        </TypingStoreProvider>
      )}
    </TypingLayer>
  );
}

function DrillHeader({ drill }: { drill: RoadmapDrillView }) {
  // Reads the typing store from context, so the header has to be rendered inside
  // TypingStoreProvider, as Practice does by passing it to the screen.
  const isComplete = useTyping(({ phase }) => phase === "complete");
  // The status element is there from the start with the mark in it. The outcome is added to it
  // later, which lets screen readers announce the change.
  return (
    <>
      <div className="min-w-0 flex-1">
        <h2 className="truncate font-display font-semibold text-lg leading-tight">{drill.title}</h2>
        <p className="mt-0.5 text-muted-foreground text-sm">{drill.instructions}</p>
      </div>
      <div role="status" className="max-w-96 shrink-0 text-end text-sm tabular-nums">
        <p>{markLabel(drill.passWpm, drill.passAccuracy)}</p>
        {isComplete && <Outcome drill={drill} />}
      </div>
      {isComplete && (
        <Button size="sm" analyticsId={AnalyticsControl.TypingClose} onClick={closeDrillPractice}>
          Back to the plan
        </Button>
      )}
    </>
  );
}

/** What came of the run that was just typed, under the target that it was typed for. */
function Outcome({ drill: { id, passWpm, passAccuracy } }: { drill: RoadmapDrillView }) {
  const run = useTyping(({ result }) => result);
  // The id check keeps the verdict on another drill from showing here. The selector returns just
  // the verdict, so other changes to the plan store don't render this again.
  const verdict = useRoadmapPlan(({ lastVerdict }) =>
    lastVerdict?.drillId === id ? lastVerdict.verdict : null,
  );
  // The run and the verdict come from different stores and need not arrive together, so nothing
  // shows until both are there. A drill without a mark gets no verdict and stays without this
  // text.
  if (!run || !verdict) return null;
  return (
    <>
      <p>
        This run {roundBelow(run.wpm_net, passWpm)} WPM · {roundBelow(run.accuracy, passAccuracy)}%
        — {VERDICT_SHORT[verdict]}
      </p>
      <p className="mt-0.5 text-balance text-muted-foreground text-xs">{adviceFor(verdict)}</p>
    </>
  );
}
