/*
 * Holds the plan and its last verdict in one store and keeps them up to date. All reads go through
 * refresh, which the timer and completeDrill both call, and which ends the polling once the plan
 * is no longer being written. The profile guard and the timer are shared by the module and lie
 * outside the store's state.
 */
import { AnalyticsEvent, analytics } from "@quillfield/analytics";
import { createProfileGuard, getApi } from "@quillfield/app-state";
import { suggestRoadmapWhen } from "@quillfield/typing-ui";
import type {
  RoadmapCompleteDrillInput,
  RoadmapCompleteDrillResult,
  RoadmapDashboardResult,
  RoadmapPlanResult,
} from "@quillfield/validators/roadmap";
import { create } from "zustand";
import { planState } from "./plan-state";

export const POLL_MS = 20_000;

type Completion = Extract<RoadmapCompleteDrillResult, { ok: true }>;

export type LastDrillVerdict = { drillId: string } & Pick<
  Completion,
  "passed" | "verdict" | "required" | "shortfall"
>;

interface RoadmapPlanStore extends RoadmapDashboardResult {
  /** Null until the plan was first read. */
  result: RoadmapPlanResult | null;
  /** Of the drill typed last; null when it has no mark. */
  lastVerdict: LastDrillVerdict | null;
  deepLinkError: string | null;
  refresh(): Promise<void>;
  completeDrill(
    drillId: string,
    typingSessionId: string,
    metrics: RoadmapCompleteDrillInput["metrics"],
  ): Promise<void>;
  clearVerdict(): void;
  setDeepLinkError(message: string | null): void;
  startPolling(): void;
  stopPolling(): void;
}

const answers = createProfileGuard();
let poll: ReturnType<typeof setInterval> | undefined;

/** The current plan, the runs that completed its drills, and the plans before it. */
export const useRoadmapPlan = create<RoadmapPlanStore>()((set, get) => ({
  result: null,
  runs: [],
  history: null,
  lastVerdict: null,
  deepLinkError: null,

  async refresh() {
    set({ deepLinkError: null });
    // Taken before the first request and checked after the second, so an answer that arrives after
    // a change of profile is dropped whole.
    const isCurrent = answers.expect();
    const result = await getApi().roadmap.plan();
    // Only now: the runs are those of the plan that the first call has brought.
    const { runs, history } = await getApi().roadmap.dashboard();
    if (!isCurrent()) return;
    // Set in one step, so nobody sees a new plan with the old runs.
    set({ result, runs, history });
    if (planState(result).kind !== "building") get().stopPolling();
  },

  async completeDrill(drillId, typingSessionId, metrics) {
    const answer = await getApi().roadmap.completeDrill({ drillId, typingSessionId, metrics });
    if (answer.ok) analytics.track(AnalyticsEvent.RoadmapDrillCompleted);
    // Stored before the refresh, so the verdict stands even if reading the plan fails. A refused
    // completion clears the verdict of the drill before.
    set({ lastVerdict: answer.ok ? verdictOf(drillId, answer) : null });
    await get().refresh();
  },

  clearVerdict: () => set({ lastVerdict: null }),
  setDeepLinkError: (deepLinkError) => set({ deepLinkError }),

  startPolling() {
    // Starts a timer only if none is running; the first read comes after a full period. A failed
    // read is swallowed and leaves the timer running, so the next tick tries again.
    poll ??= setInterval(
      () =>
        void get()
          .refresh()
          .catch(() => {}),
      POLL_MS,
    );
  },
  stopPolling() {
    clearInterval(poll);
    // Without this, startPolling would find the old handle and not start again.
    poll = undefined;
  },
}));

// Registered when the module loads, but the state is read at each call. It holds while loading,
// without a plan, and offline on the first run.
suggestRoadmapWhen(() => {
  const { kind } = planState(useRoadmapPlan.getState().result);
  return kind !== "active" && kind !== "building" && kind !== "complete";
});

const verdictOf = (drillId: string, completion: Completion): LastDrillVerdict | null => {
  const { passed, verdict, required, shortfall } = completion;
  return verdict === "ungated" ? null : { drillId, passed, verdict, required, shortfall };
};
