import { getApi } from "@quillfield/app-state";
import {
  createDesktopTypingPorts,
  createTypingStore,
  type TypingStore,
} from "@quillfield/typing-ui";
import type { RoadmapSubmitInput, StartedRun } from "@quillfield/validators/roadmap";
import { type RoadmapAssessment, useRoadmap } from "./use-roadmap";

/** How often the service is asked without having called. */
export const BACKSTOP_MS = 20_000;

/** Failures after which the passage has to be typed once more. */
const LOST_RUNS: readonly (string | null)[] = ["session_missing", "text_mismatch", "implausible"];
/** The service is busy with the last passage, and has the run's next step soon. */
const BUSY: readonly (string | null)[] = ["in_progress", "analysis_failed"];

export interface AssessmentLoop {
  typing: TypingStore;
  /** What "Try again" does about the failure that is shown. */
  retry(): void;
  stop(): void;
}

/** Gives the passages to type, hands in the runs and follows what the service makes of them. */
export function startAssessmentLoop(): AssessmentLoop {
  const { roadmap, app } = getApi();
  const assessment = useRoadmap.getState;
  let isStopped = false;
  let armedAttempt: string | null = null;
  let coachedAttempt: string | null = null;
  let handedIn: (RoadmapSubmitInput & { isAccepted: boolean }) | null = null;
  /** From the last key of a run until the service has it. */
  let isHandingIn = false;

  const typing = createTypingStore(
    createDesktopTypingPorts({
      onSaved({ sessionId }) {
        const { run } = assessment();
        if (!isStopped && run) {
          void handIn({ attemptId: run.attemptId, sessionId, isAccepted: false });
        }
      },
    }),
  );

  function launch({ attemptId, passage, keyboardLayout }: StartedRun): void {
    armedAttempt = attemptId;
    const preset = { mode: "assessment", customText: passage, keyboardLayout } as const;
    void typing.getState().launch(preset, { locked: true });
  }

  async function handIn(run: NonNullable<typeof handedIn>): Promise<void> {
    handedIn = run;
    isHandingIn = true;
    assessment().beginSubmit();
    const { attemptId, sessionId } = run;
    const answer = await roadmap
      .submit({ attemptId, sessionId })
      .catch(() => ({ ok: false, code: "network" }) as const);
    if (isStopped) return;
    isHandingIn = false;
    // A run that is only analysed again is counted already.
    if (!answer.ok || !run.isAccepted) assessment().applySubmit(answer);
    run.isAccepted ||= answer.ok;
    void pull();
  }

  /** Asks what has become of the passage, or of the plan. The next time does for one that fails. */
  async function pull(): Promise<void> {
    try {
      const { phase } = assessment();
      if (phase === "building") assessment().applyRoadmapUpdate(await roadmap.current());
      if (phase !== "analysing" || isHandingIn) return;
      const view = await roadmap.assessment();
      // Until the run has arrived there, the service tells of the passage before.
      if (!isHandingIn) assessment().applyServerUpdate(view);
    } catch {}
  }

  function follow({ phase, run }: RoadmapAssessment, before?: RoadmapAssessment): void {
    if (phase === "typing" && run && run.attemptId !== armedAttempt) launch(run);
    listenToCoach((phase === "analysing" && run?.attemptId) || null);
    if (phase !== before?.phase) void pull();
  }

  function listenToCoach(attemptId: string | null): void {
    if (attemptId === coachedAttempt) return;
    coachedAttempt = attemptId;
    void (attemptId ? roadmap.openCoach({ attemptId }) : roadmap.closeCoach()).catch(() => {});
  }

  async function takeUpParked(): Promise<void> {
    await assessment()
      .refreshParked()
      .catch(() => {});
    if (assessment().parked) assessment().resume();
    else assessment().openOnboarding();
  }

  const stopFollowing = [
    useRoadmap.subscribe(follow),
    typing.subscribe(({ phase }, before) => {
      if (phase !== "complete" || before.phase === "complete") return;
      isHandingIn = true;
      assessment().beginSubmit();
    }),
    roadmap.onCoachDelta(({ text }) => assessment().setCoachText(text)),
    app.onRoadmapUpdated(() => void pull()),
  ];
  const backstop = setInterval(() => void pull(), BACKSTOP_MS);
  follow(assessment());

  return {
    typing,

    retry() {
      const { errorOrigin, errorCode, build, dismissError, openOnboarding } = assessment();
      if (errorOrigin === "building") {
        if (errorCode === "not_found") openOnboarding();
        else void build();
      } else if (errorOrigin === "typing" && LOST_RUNS.includes(errorCode)) {
        armedAttempt = null;
        dismissError();
      } else if (errorOrigin === "typing" && handedIn) {
        void handIn(handedIn);
      } else if (errorOrigin === "typing" || BUSY.includes(errorCode)) {
        void takeUpParked();
      } else {
        dismissError();
      }
    },

    stop() {
      isStopped = true;
      clearInterval(backstop);
      for (const stop of stopFollowing) stop();
      listenToCoach(null);
      typing.getState().destroy();
    },
  };
}
