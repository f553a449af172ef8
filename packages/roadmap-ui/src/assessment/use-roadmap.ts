import { AnalyticsEvent, analytics } from "@quillfield/analytics";
import { createProfileGuard, getApi, mountOverlay } from "@quillfield/app-state";
import type {
  AssessmentView,
  AttemptAnalysis,
  RoadmapBuildResult,
  RoadmapStartInput,
  RoadmapStartResult,
  RoadmapSubmitResult,
  RoadmapView,
  StartedRun,
} from "@quillfield/validators/roadmap";
import { create } from "zustand";

export type RoadmapAssessmentPhase =
  | "idle"
  | "onboarding"
  | "starting"
  | "typing"
  | "analysing"
  | "reviewing"
  | "building"
  | "ready"
  | "error";

type SubmitMetrics = Extract<RoadmapSubmitResult, { ok: true }>["metrics"];

interface AssessmentFields {
  /** The passage now typed or last handed in, and the run that it belongs to. */
  run: StartedRun | null;
  submittedCount: number;
  /** What is under review. */
  analysis: AttemptAnalysis | null;
  /** The service's own figures of the passage handed in last. */
  serverMetrics: SubmitMetrics | null;
  drillCount: number | null;
  errorCode: string | null;
  retryAfterMs: number | null;
  /** The phase that a dismissed error leads back to. */
  errorOrigin: "onboarding" | "typing" | "building" | null;
  /** No passage is pending any more: the plan comes next. */
  runComplete: boolean;
  /** All that the coach has written about the passage so far: a JSON text without its end. */
  coachText: string;
}

export interface RoadmapAssessment extends AssessmentFields {
  phase: RoadmapAssessmentPhase;
  /** The unfinished run that the service keeps for the active profile, as last read. */
  parked: AssessmentView | null;
  openOnboarding(): void;
  close(): void;
  refreshParked(): Promise<void>;
  start(input: RoadmapStartInput): Promise<void>;
  /** Goes on with the parked run. */
  resume(): void;
  beginSubmit(): void;
  setCoachText(text: string): void;
  applySubmit(answer: RoadmapSubmitResult): void;
  applyServerUpdate(view: AssessmentView | null): void;
  applyRoadmapUpdate(roadmap: RoadmapView | null): void;
  advance(): void;
  build(): Promise<void>;
  dismissError(): void;
}

const CLEAN: AssessmentFields = {
  run: null,
  submittedCount: 0,
  analysis: null,
  serverMetrics: null,
  drillCount: null,
  errorCode: null,
  retryAfterMs: null,
  errorOrigin: null,
  runComplete: false,
  coachText: "",
};

/** The least number of passages that the run will have had, as far as is known. */
export const dotCount = ({
  run,
  submittedCount,
}: Pick<AssessmentFields, "run" | "submittedCount">): number =>
  Math.max(run?.totalExpected ?? 0, submittedCount + 1);

const parkedAnswers = createProfileGuard();

/** The window's one assessment. It alone decides which phase comes next. */
export const useRoadmap = create<RoadmapAssessment>()((set, get) => ({
  ...CLEAN,
  phase: "idle",
  parked: null,

  openOnboarding: () => set({ ...CLEAN, phase: "onboarding" }),
  close: () => set({ ...CLEAN, phase: "idle" }),
  async refreshParked() {
    const isCurrent = parkedAnswers.expect();
    const parked = await getApi().roadmap.assessment();
    if (isCurrent()) set({ parked });
  },

  async start(input) {
    set({ phase: "starting", errorCode: null, retryAfterMs: null, errorOrigin: null });
    const answer = await orNetwork<RoadmapStartResult>(getApi().roadmap.start(input));
    if (answer.ok) {
      set({ ...CLEAN, phase: "typing", run: answer.run, parked: null });
      analytics.track(AnalyticsEvent.RoadmapStarted);
    } else {
      const retryAfterMs = ("retryAfterMs" in answer && answer.retryAfterMs) || null;
      set({ phase: "error", errorCode: answer.code, retryAfterMs, errorOrigin: "onboarding" });
    }
  },

  resume() {
    const { parked, start, build } = get();
    if (!parked) return;
    const { pendingAttempt, latestAnalysis, submittedCount } = parked;
    const { sessionId, totalExpected, language, keyboardLayout } = parked;
    if (!pendingAttempt && latestAnalysis?.status === "failed") {
      // The service takes a failed analysis up again when it is asked for the next passage.
      void start({ profile: parked.profile, language, keyboardLayout });
      return;
    }
    const goOn = (
      phase: RoadmapAssessmentPhase,
      attempt: Pick<StartedRun, "attemptId" | "ordinal" | "passage">,
    ) =>
      set({
        ...CLEAN,
        phase,
        submittedCount,
        runComplete: phase === "building",
        run: { sessionId, totalExpected, language, keyboardLayout, resumed: true, ...attempt },
        parked: null,
      });
    if (pendingAttempt) {
      const { id: attemptId, ordinal, passage } = pendingAttempt;
      goOn("typing", { attemptId, ordinal, passage });
    } else if (latestAnalysis?.status === "pending") {
      const { attemptId, ordinal } = latestAnalysis;
      goOn("analysing", { attemptId, ordinal, passage: "" });
    } else {
      goOn("building", { attemptId: "", ordinal: submittedCount, passage: "" });
      // While it is "planning", the plan is asked for already.
      if (parked.status === "assessing") void build();
    }
  },

  beginSubmit: () => set({ phase: "analysing", coachText: "", serverMetrics: null }),

  setCoachText(coachText) {
    if (get().phase === "analysing") set({ coachText });
  },

  applySubmit(answer) {
    if (get().phase === "idle") return;
    if (answer.ok) {
      set(({ submittedCount }) => ({
        phase: "analysing",
        serverMetrics: answer.metrics,
        submittedCount: submittedCount + 1,
      }));
    } else {
      set({ phase: "error", errorCode: answer.code, errorOrigin: "typing" });
    }
  },

  applyServerUpdate(view) {
    const latest = view?.latestAnalysis;
    if (get().phase !== "analysing" || !latest) return;
    if (latest.status === "failed") {
      set({ phase: "error", errorCode: "analysis_failed", errorOrigin: "typing" });
      return;
    }
    if (latest.status !== "ready" || !latest.analysis) return;
    const next = view.pendingAttempt;
    set(({ run, submittedCount }) => ({
      phase: "reviewing",
      analysis: latest.analysis,
      runComplete: next === null,
      // A late view may know of fewer.
      submittedCount: Math.max(submittedCount, view.submittedCount),
      run:
        run && next
          ? { ...run, attemptId: next.id, ordinal: next.ordinal, passage: next.passage }
          : run,
    }));
  },

  applyRoadmapUpdate(roadmap) {
    const { phase, run } = get();
    // Until the new plan is written, the service answers the one before.
    if (phase !== "building" || !roadmap || roadmap.roadmapSessionId !== run?.sessionId) return;
    if (roadmap.status === "active" || roadmap.status === "complete") {
      set({ phase: "ready", drillCount: roadmap.drills.length });
    }
  },

  advance: () =>
    set(({ runComplete }) =>
      runComplete ? { phase: "building" } : { phase: "typing", analysis: null },
    ),

  async build() {
    const { run } = get();
    if (!run) return;
    set({ phase: "building", errorCode: null, errorOrigin: null });
    const answer = await orNetwork<RoadmapBuildResult>(
      getApi().roadmap.build({ sessionId: run.sessionId }),
    );
    // Closed meanwhile, and perhaps opened again: the answer belongs to another showing.
    if (!answer.ok && get().run === run) {
      set({ phase: "error", errorCode: answer.code, errorOrigin: "building" });
    }
  },

  dismissError: () =>
    set(({ errorOrigin }) => ({
      phase: errorOrigin ?? "idle",
      errorCode: null,
      retryAfterMs: null,
      errorOrigin: null,
    })),
}));

useRoadmap.subscribe(({ phase }, before) => {
  if (phase !== "idle" && before.phase === "idle") mountOverlay("assessment");
});

/** A call answers every failure of its own: one that rejects didn't get through. */
const orNetwork = <Result>(
  call: Promise<Result>,
): Promise<Result | { ok: false; code: "network" }> =>
  call.catch(() => ({ ok: false, code: "network" }));
