/*
 * Connects the roadmap's IPC channels to the functions that answer them. Calls with input name a
 * schema and a fixed answer, `empty`, for input that the schema refuses. Assessment calls get the
 * dependencies as they are, while reading the plan or the dashboard first finds the owner through
 * `findPlanDeps` and falls back to a constant when there is none. The coach is merely started and
 * stopped.
 */
import { IPC } from "@quillfield/validators/ipc";
import {
  RoadmapBuildInput,
  RoadmapCoachOpenInput,
  RoadmapCompleteDrillInput,
  type RoadmapDashboardResult,
  type RoadmapPlanResult,
  RoadmapStartInput,
  RoadmapSubmitInput,
} from "@quillfield/validators/roadmap";
import type { AppContext } from "../app-context";
import { handle, handleRequest } from "../core/handle";
import type { Identity } from "../core/identity";
import {
  handleRoadmapAssessment,
  handleRoadmapBuild,
  handleRoadmapStart,
  handleRoadmapSubmit,
} from "./assessment-calls";
import {
  handleRoadmapCompleteDrill,
  handleRoadmapCurrent,
  handleRoadmapDashboard,
  handleRoadmapHistory,
  handleRoadmapPlan,
} from "./plan-calls";
import type { RoadmapStore } from "./roadmap-store";

export const EMPTY_DASHBOARD: RoadmapDashboardResult = { runs: [], history: null };
/**
 * `everFetched` is false because nothing was read: it keeps this answer apart from a service that
 * was asked and has no plan, which reads null and true.
 */
const NO_PLAN: RoadmapPlanResult = { roadmap: null, everFetched: false };

const badInput = { ok: false, code: "bad_input" } as const;
const notFound = { ok: false, code: "not_found" } as const;

// Encoded, a dot stays one, and the path would name something else.
const SubmitInput = RoadmapSubmitInput.refine(({ attemptId }) => !/^\.\.?$/.test(attemptId));

export function mountRoadmapIpc(
  deps: Pick<AppContext, "signedFetch" | "resolveIdentity" | "pushRunWithLog"> & {
    /**
     * Asked for at each call and not while mounting, so the handlers can be mounted before there
     * is a store.
     */
    roadmapStore: () => RoadmapStore;
    watchIdentity: Identity["watch"];
    lastKnownContext: Identity["lastKnownContext"];
    withFixedProfile: Identity["withFixedProfile"];
    coach: { start(attemptId: string): void; stop(): void };
  },
): void {
  const { signedFetch, resolveIdentity, lastKnownContext, watchIdentity, coach } = deps;

  /**
   * What a call about the plans that lie here needs; null when nobody is signed in. While the
   * service is away they belong to whoever was last known here: the plan can be followed offline.
   */
  async function findPlanDeps() {
    // Taken before the owner is looked up, so that the watch spans that wait too.
    const watch = watchIdentity();
    const owner = await resolveIdentity();
    const { withFixedProfile, roadmapStore } = deps;
    return owner && { signedFetch, withFixedProfile, watch, owner, roadmapStore: roadmapStore() };
  }

  handle(IPC.roadmapStart, { input: RoadmapStartInput, empty: badInput }, (input) =>
    handleRoadmapStart(input, deps),
  );
  handleRequest(IPC.roadmapAssessment, () => handleRoadmapAssessment(deps));
  handle(IPC.roadmapSubmit, { input: SubmitInput, empty: badInput }, (input) =>
    handleRoadmapSubmit(input, deps),
  );
  handle(IPC.roadmapBuild, { input: RoadmapBuildInput, empty: badInput }, (input) =>
    handleRoadmapBuild(input, deps),
  );

  handleRequest(IPC.roadmapCurrent, () => handleRoadmapCurrent(deps));
  handleRequest(IPC.roadmapPlan, async () => {
    const planDeps = await findPlanDeps();
    return planDeps ? handleRoadmapPlan(planDeps) : NO_PLAN;
  });
  // Doesn't go through `findPlanDeps`, which would wait for the owner first. It gets the last
  // known context along with `findOwner`, so a pass can be filed while the service is still to
  // answer.
  handle(IPC.roadmapCompleteDrill, { input: RoadmapCompleteDrillInput, empty: notFound }, (input) =>
    handleRoadmapCompleteDrill(input, {
      signedFetch,
      withFixedProfile: deps.withFixedProfile,
      watch: watchIdentity(),
      roadmapStore: deps.roadmapStore(),
      known: lastKnownContext(),
      findOwner: resolveIdentity,
    }),
  );
  handleRequest(IPC.roadmapHistory, () => handleRoadmapHistory(deps));
  handleRequest(IPC.roadmapDashboard, async () => {
    const planDeps = await findPlanDeps();
    return planDeps ? handleRoadmapDashboard(planDeps) : EMPTY_DASHBOARD;
  });

  // False tells the caller that the id was refused and no coach was started.
  handle(IPC.roadmapOpenCoach, { input: RoadmapCoachOpenInput, empty: false }, ({ attemptId }) => {
    coach.start(attemptId);
    return true;
  });
  handleRequest(IPC.roadmapCloseCoach, () => {
    coach.stop();
    return true;
  });
}
