/*
 * Lays the assessment over the app while the roadmap store is past idle and starting, with a view
 * chosen by phase. Mounting the layer starts the assessment loop, which owns the typing store and
 * follows the phases; the views read both stores and call their actions. Unmounting stops the
 * loop, so it lives through phase changes but not through a closing. The ways out end in exit,
 * which closes the store's assessment and then refreshes the roadmap.
 */
import { AnalyticsControl, AnalyticsSheet } from "@quillfield/analytics";
import { useUi } from "@quillfield/app-state";
import { Button, Icon } from "@quillfield/design-system";
import {
  TypingLayer,
  TypingScreen,
  type TypingStore,
  TypingStoreProvider,
} from "@quillfield/typing-ui";
import { type ReactNode, useEffect, useState } from "react";
import { useStore } from "zustand";
import { RoadmapAnalysingView } from "../analysis/roadmap-analysing-view";
import { RoadmapAnalysisPanel } from "../analysis/roadmap-analysis-panel";
import { RoadmapBuilding } from "../analysis/roadmap-building";
import { RoadmapOnboarding } from "../questions/roadmap-onboarding";
import { refreshRoadmap } from "../refresh-roadmap";
import { type AssessmentLoop, startAssessmentLoop } from "./assessment-loop";
import { errorCopy } from "./error-copy";
import { takeFocus } from "./take-focus";
import { dotCount, useRoadmap } from "./use-roadmap";
import { useRunFigures } from "./use-run-figures";

const EXIT = "Exit assessment";

/** The whole assessment takes place here, from the questions to the plan. */
export function RoadmapAssessmentOverlay() {
  // Selects a boolean, so moving from one visible phase to the next neither renders this again nor
  // remounts the layer with its loop.
  const isVisible = useRoadmap(({ phase }) => phase !== "idle" && phase !== "starting");
  return isVisible && <AssessmentLayer />;
}

function AssessmentLayer() {
  // Null for the first render, since effects run after it; the layer is empty until then.
  const [loop, setLoop] = useState<AssessmentLoop | null>(null);
  // Starting subscribes, sets a timer and may launch a passage, so it belongs in an effect and
  // needs its stop as the cleanup. The stop can be passed on bare because it doesn't use this.
  useEffect(() => {
    const started = startAssessmentLoop();
    setLoop(started);
    return started.stop;
  }, []);
  return (
    <TypingLayer
      label="Roadmap assessment"
      analyticsSheet={AnalyticsSheet.RoadmapAssessment}
      // Escape also closes an open list, and that alone.
      onClose={() => document.querySelector("[role=listbox]") || exit()}
    >
      {loop && <PhaseView {...loop} />}
    </TypingLayer>
  );
}

/** The service keeps the run, and the roadmap's screen offers to go on with it. */
function exit(): void {
  useRoadmap.getState().close();
  refreshRoadmap();
}

/**
 * Leaves like the close button, then brings up the roadmap's screen, so the plan is seen whatever
 * screen lay beneath.
 */
function showRoadmap(): void {
  exit();
  useUi.getState().setActiveScreen("roadmap");
}

/**
 * Gets the loop's members as props and selects only the phase and the start action, so coach text
 * coming in doesn't render it again.
 */
function PhaseView({ typing, retry }: AssessmentLoop) {
  const phase = useRoadmap((state) => state.phase);
  const start = useRoadmap((state) => state.start);
  switch (phase) {
    case "onboarding":
      return (
        <Centred>
          <RoadmapOnboarding onSubmit={(input) => void start(input)} />
        </Centred>
      );
    case "typing":
      return <Passage typing={typing} />;
    case "analysing":
      return (
        <Centred>
          <Analysing typing={typing} />
        </Centred>
      );
    case "reviewing":
      return (
        <Centred>
          <Review typing={typing} />
        </Centred>
      );
    // The two share a branch so that the plan's view stays mounted when it becomes ready, and its
    // status text changes in place.
    case "building":
    case "ready":
      return (
        <Centred>
          <Plan isReady={phase === "ready"} />
        </Centred>
      );
    case "error":
      return (
        <Centred>
          <Failure onRetry={retry} />
        </Centred>
      );
    // For phases without a view, such as idle, in which the overlay is taken down anyway.
    default:
      return null;
  }
}

/**
 * Auto margins center the content but give way when it is taller than the screen, so its top can
 * still be scrolled to. The button stands outside the scrolled box and stays in its corner.
 */
const Centred = ({ children }: { children: ReactNode }) => (
  <>
    <div className="flex min-h-0 flex-1 flex-col overflow-y-auto">
      <div className="m-auto flex w-full justify-center px-8 py-14">{children}</div>
    </div>
    {/* Where the typing screen has its own. */}
    <Button
      variant="ghost"
      size="icon-sm"
      className="absolute end-4 top-4"
      aria-label={EXIT}
      analyticsId={AnalyticsControl.RoadmapAssessmentExit}
      onClick={exit}
    >
      <Icon name="close" size="sm" />
    </Button>
  </>
);

/**
 * Shows nothing from the moment the typing store is complete, without waiting for the assessment's
 * phase to move on. Selecting a boolean keeps single keystrokes from rendering it again.
 */
function Passage({ typing }: { typing: TypingStore }) {
  // Its results are the coach's to tell.
  const isComplete = useStore(typing, ({ phase }) => phase === "complete");
  return (
    !isComplete && (
      <TypingStoreProvider store={typing}>
        <TypingScreen
          onClose={exit}
          closeLabel={EXIT}
          closeId={AnalyticsControl.RoadmapAssessmentExit}
        />
      </TypingStoreProvider>
    )
  );
}

/**
 * The figures come from the typing store, which the loop keeps after the last key; only the
 * coach's text is the roadmap store's.
 */
function Analysing({ typing }: { typing: TypingStore }) {
  const coachText = useRoadmap((state) => state.coachText);
  return <RoadmapAnalysingView {...useRunFigures(typing)} coachText={coachText} />;
}

/**
 * Uses the whole store, so any change in it renders this again. Without an analysis nothing is
 * shown; without a run the count of passages handed in serves as the ordinal.
 */
function Review({ typing }: { typing: TypingStore }) {
  const { run, submittedCount, analysis, runComplete, advance, build } = useRoadmap();
  const { local } = useRunFigures(typing);
  return (
    analysis && (
      <RoadmapAnalysisPanel
        ordinal={run?.ordinal ?? submittedCount}
        dots={dotCount({ run, submittedCount })}
        local={local}
        analysis={analysis}
        nextLabel={runComplete ? "Build my roadmap" : "Next passage"}
        onNext={() => {
          // The flag was read at render, so advancing can't change which way this goes. The label
          // hangs on the same flag and therefore agrees with the action: building after the last
          // passage, otherwise just going on.
          advance();
          if (runComplete) void build();
        }}
      />
    )
  );
}

function Plan({ isReady }: { isReady: boolean }) {
  const drillCount = useRoadmap((state) => state.drillCount);
  return <RoadmapBuilding ready={isReady} drillCount={drillCount} onSeeRoadmap={showRoadmap} />;
}

/**
 * Shows the message for the error's code and leaves the remedy to the loop's retry, which chooses
 * by the error's origin and code. Closing goes through exit instead and tries nothing again.
 */
function Failure({ onRetry }: { onRetry: () => void }) {
  const errorCode = useRoadmap((state) => state.errorCode);
  const retryAfterMs = useRoadmap((state) => state.retryAfterMs);
  return (
    <div className="flex max-w-xl flex-col items-center gap-6 text-center">
      <Icon name="warning" size="xl" className="text-destructive" />
      <p role="alert" className="text-balance text-lg">
        {errorCopy(errorCode, retryAfterMs)}
      </p>
      <div className="flex flex-wrap justify-center gap-3">
        <Button
          ref={takeFocus}
          analyticsId={AnalyticsControl.RoadmapAssessmentRetry}
          onClick={onRetry}
        >
          Try again
        </Button>
        <Button
          variant="outline"
          analyticsId={AnalyticsControl.RoadmapAssessmentExit}
          onClick={exit}
        >
          Close
        </Button>
      </div>
    </div>
  );
}
