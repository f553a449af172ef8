/*
 * Shows the user's roadmap, or what stands in its place while there is none. Everything is read
 * from two stores: one holds the plan with its runs, history and last verdict, the other a parked
 * assessment. The hooks below refresh both stores and poll while a plan is being written; the
 * components only render what they find there and call store actions. A parked assessment comes
 * before the plan, and the plan before the bands for loading, offline, writing and starting.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import { getApi, PageActions, useContextKey, useUi } from "@quillfield/app-state";
import { Alert, AlertTitle, Button, Icon } from "@quillfield/design-system";
import { RoadmapSessionAnalyzer } from "@quillfield/roadmap";
import type { AssessmentView, RoadmapView } from "@quillfield/validators/roadmap";
import { useEffect, useMemo } from "react";
import { useRoadmap } from "../assessment/use-roadmap";
import { RoadmapDashboard } from "../dashboard/roadmap-dashboard";
import { RoadmapLayoutNotice } from "../dashboard/roadmap-layout-notice";
import { isPlanDone, planState, type RoadmapPlanState } from "../plan/plan-state";
import { useRoadmapPlan } from "../plan/use-roadmap-plan";
import { useDrillPractice } from "../practice/use-drill-practice";
import { refreshRoadmap } from "../refresh-roadmap";
import { Band } from "./band";
import { PlanPreview } from "./plan-preview";

export function RoadmapScreen() {
  const result = useRoadmapPlan((state) => state.result);
  const deepLinkError = useRoadmapPlan((state) => state.deepLinkError);
  const parked = useRoadmap((state) => state.parked);
  const openOnboarding = useRoadmap((state) => state.openOnboarding);
  const setActiveScreen = useUi((state) => state.setActiveScreen);
  const state = planState(result);
  useFreshRoadmap();
  // Polling depends on the derived kind, so it ends by itself once a refreshed result is no longer
  // "building".
  usePolling(state.kind === "building");

  // Also narrows the type: where hasPlan is true, state.roadmap can be read without another check.
  const hasPlan = state.kind === "active" || state.kind === "complete";
  // While an assessment is parked, the plan, the link error and the Re-assess button are all
  // hidden, so the one way on is to resume it. Re-assess stands out only once the plan is done.
  return (
    <div className="flex flex-1 flex-col gap-6">
      <PageActions>
        <Button
          variant="ghost"
          size="sm"
          className="-ms-3.5"
          analyticsId={AnalyticsControl.RoadmapOpenHistory}
          onClick={() => setActiveScreen("roadmap-history")}
        >
          Past roadmaps
        </Button>
        {hasPlan && !parked && (
          <Button
            variant={isPlanDone(state.roadmap) ? "default" : "outline"}
            size="sm"
            className="ms-auto"
            analyticsId={AnalyticsControl.RoadmapReassess}
            onClick={openOnboarding}
          >
            Re-assess
          </Button>
        )}
      </PageActions>
      {parked ? (
        <ParkedBand assessment={parked} />
      ) : (
        <>
          {deepLinkError && (
            <Alert variant="destructive">
              <AlertTitle>{deepLinkError}</AlertTitle>
            </Alert>
          )}
          {hasPlan ? <Plan roadmap={state.roadmap} /> : <NoPlan state={state} />}
        </>
      )}
    </div>
  );
}

/** Reads everything now, whenever the window is looked at again or the coach has finished something. */
function useFreshRoadmap(): void {
  const contextKey = useContextKey();
  // biome-ignore lint/correctness/useExhaustiveDependencies: another profile has another roadmap
  useEffect(() => {
    // Runs on mount and again for each profile. The cleanup takes the old listeners off first, so
    // a switch doesn't leave two of them refreshing.
    refreshRoadmap();
    window.addEventListener("focus", refreshRoadmap);
    const unsubscribe = getApi().app.onRoadmapUpdated(refreshRoadmap);
    return () => {
      window.removeEventListener("focus", refreshRoadmap);
      unsubscribe();
    };
  }, [contextKey]);
  // An effect of its own, without dependencies, so that the link error is cleared when the user
  // leaves the screen and not when the profile changes.
  useEffect(() => () => useRoadmapPlan.getState().setDeepLinkError(null), []);
}

/**
 * Polls as long as a plan is being written. stopPolling is the effect's cleanup, so it runs when
 * isBuilding turns false and when the screen unmounts. Without it the polling would go on behind
 * other screens.
 */
function usePolling(isBuilding: boolean): void {
  useEffect(() => {
    const { startPolling, stopPolling } = useRoadmapPlan.getState();
    if (!isBuilding) return;
    startPolling();
    return stopPolling;
  }, [isBuilding]);
}

/**
 * Works out the report for a plan and hands it to the dashboard. Drills are opened with the plan's
 * layout, which may differ from the one the user prefers now.
 */
function Plan({ roadmap }: { roadmap: RoadmapView }) {
  const runs = useRoadmapPlan((state) => state.runs);
  const history = useRoadmapPlan((state) => state.history);
  const lastVerdict = useRoadmapPlan((state) => state.lastVerdict);
  // The time is read only when the roadmap, the runs or the history change; other renders keep the
  // report as it was. A history of null is reported as an empty one, and isPastKnown tells the
  // dashboard that it is unknown rather than empty.
  const report = useMemo(
    () =>
      new RoadmapSessionAnalyzer()
        .plan(roadmap)
        .addAll(runs)
        .history(history ?? [])
        .report(Date.now()),
    [roadmap, runs, history],
  );
  return (
    <>
      <RoadmapLayoutNotice
        layout={roadmap.keyboardLayout}
        onReassess={useRoadmap.getState().openOnboarding}
      />
      <RoadmapDashboard
        // The week that is open belongs to one plan.
        key={roadmap.id}
        roadmap={roadmap}
        report={report}
        isPastKnown={history !== null}
        lastVerdict={lastVerdict}
        onPractise={(drill) => useDrillPractice.getState().open(drill, roadmap.keyboardLayout)}
      />
    </>
  );
}

/**
 * Expects a state without a plan. An active or complete one would fall through to the invitation
 * to start, so RoadmapScreen checks hasPlan first.
 */
function NoPlan({ state }: { state: RoadmapPlanState }) {
  switch (state.kind) {
    case "loading":
      return <p className="text-muted-foreground text-sm">Loading your roadmap…</p>;
    case "offline_first_run":
      return (
        <Band eyebrow="Offline" title="Your roadmap will appear once you're online" mark="wave">
          We haven't been able to reach the coach from this computer yet.
        </Band>
      );
    // The count moves without a reload because usePolling runs for exactly this kind.
    case "building":
      return (
        <Band eyebrow="Writing" title="Your roadmap is being written" mark="spiral">
          {state.ready} of {state.total} passages ready. This page updates itself.
        </Band>
      );
    // Takes in whatever kind has no case above, so a new kind of state without its own case shows
    // this invitation.
    default:
      return (
        <Band
          eyebrow="Start here"
          title="Build your roadmap"
          figure={<PlanPreview />}
          action={
            <Button
              size="lg"
              className="mt-2"
              analyticsId={AnalyticsControl.RoadmapReassess}
              onClick={useRoadmap.getState().openOnboarding}
            >
              Start my assessment
              <Icon name="next" size="sm" />
            </Button>
          }
        >
          Answer four quick questions, type a few short passages, and get a four-week plan built
          from what we measure.
        </Band>
      );
  }
}

/** An assessment that waits for the user to go on with it. */
function ParkedBand({ assessment }: { assessment: AssessmentView }) {
  // The total is worded as "at least" because another passage may still follow.
  const { pendingAttempt, latestAnalysis, submittedCount, totalExpected } = assessment;
  // Until the last passage is read, nobody knows whether another one follows.
  const isTyped = !pendingAttempt && latestAnalysis?.status !== "pending";
  // With no attempt pending but the latest analysis still "pending", the band says "Resume". Once
  // that analysis has another status, or if there is none, it says "Build my roadmap". Both
  // buttons call the same resume action.
  return (
    <Band
      eyebrow="Assessment"
      title={isTyped ? "Your assessments are in" : "Assessment in progress"}
      mark="spiral"
      action={
        <Button
          size="lg"
          className="mt-2"
          analyticsId={AnalyticsControl.RoadmapResumeAssessment}
          onClick={useRoadmap.getState().resume}
        >
          {isTyped ? "Build my roadmap" : "Resume"}
          <Icon name="next" size="sm" />
        </Button>
      }
    >
      {submittedCount} of at least {totalExpected} done
    </Band>
  );
}
