import { gradeDrill } from "@quillfield/roadmap";
import {
  isGated,
  type RoadmapCompleteDrillInput,
  type RoadmapCompleteDrillResult,
  type RoadmapDashboardResult,
  RoadmapHistoryEntry,
  type RoadmapPlanResult,
  RoadmapView,
} from "@quillfield/validators/roadmap";
import { z } from "zod";
import { fetchRecord, isSuccess } from "../core/api-client";
import { askFor } from "../core/ask-for";
import type { ActiveContext, Identity } from "../core/identity";
import type { SignedFetch } from "../core/signed-fetch";
import { sendCompletion } from "./roadmap-flush";
import type { RoadmapStore } from "./roadmap-store";

/** What a call about the plans that lie here works with. */
interface PlanDeps {
  signedFetch: SignedFetch;
  roadmapStore: RoadmapStore;
  owner: ActiveContext;
  /** Begun before the owner was asked for. */
  watch: ReturnType<Identity["watch"]>;
  withFixedProfile: Identity["withFixedProfile"];
}

const CurrentBody = z.object({ roadmap: RoadmapView.nullish() });
const HistoryBody = z.object({ roadmaps: z.array(RoadmapHistoryEntry).nullish() });

const fetchCurrent = (signedFetch: SignedFetch) =>
  fetchRecord(signedFetch, "/api/roadmap/current", CurrentBody);

/** The service's plan; what lies here is neither read nor changed. */
export const handleRoadmapCurrent = async ({ signedFetch }: { signedFetch: SignedFetch }) =>
  (await fetchCurrent(signedFetch))?.roadmap ?? null;

/** The newest plan that lies here, brought up to date first where the service can be asked. */
export async function handleRoadmapPlan(deps: PlanDeps): Promise<RoadmapPlanResult> {
  const { signedFetch, roadmapStore: store, owner } = deps;
  const { userId, contextId } = owner;
  await askFor(owner, deps, async () => {
    const answer = await fetchCurrent(signedFetch);
    if (!answer || !deps.watch.isSameUser()) return;
    if (answer.roadmap) store.replaceCurrent(userId, contextId, answer.roadmap);
    store.markEverFetched(userId, contextId);
  }).catch(() => {});
  try {
    return {
      roadmap: store.readCurrent(userId, contextId),
      everFetched: store.hasEverFetched(userId, contextId),
    };
  } catch (error) {
    console.error("[roadmap] mirror read failed", error);
    return { roadmap: null, everFetched: false };
  }
}

/** Grades a run of a drill, files it here and tells the service at once when it passed. */
export async function handleRoadmapCompleteDrill(
  input: RoadmapCompleteDrillInput,
  {
    known,
    findOwner,
    ...deps
  }: Omit<PlanDeps, "owner"> & {
    /** Who used the app when the service last answered. */
    known: ActiveContext | null;
    findOwner: () => Promise<ActiveContext | null>;
  },
): Promise<RoadmapCompleteDrillResult> {
  const { roadmapStore: store, signedFetch, watch } = deps;
  const { drillId, typingSessionId } = input;
  try {
    // At once: the app may be closed before the service has answered who is using it.
    let filed = known && fileAttempt(store, known, input);
    const owner = filed?.passed === false ? known : await findOwner();
    filed ??= owner && fileAttempt(store, owner, input);
    if (!filed) return { ok: false, code: "not_found" };
    const isSent =
      filed.passed &&
      owner?.userId === filed.userId &&
      (await askFor(owner, deps, async () => {
        const status = await sendCompletion(signedFetch, { drillId, typingSessionId });
        if (!isSuccess(status) || !watch.isSameUser()) return false;
        store.dropOutbox(drillId);
        return true;
        // Whatever comes of it, the pass is filed and queued.
      }).catch(() => false));
    const { passed, verdict, required, shortfall } = filed;
    return { ok: true, synced: isSent ?? false, passed, verdict, required, shortfall };
  } catch (error) {
    console.error("[roadmap] recording a drill attempt failed", error);
    return { ok: false, code: "not_found" };
  }
}

/** Null when the drill isn't in any plan of this owner. */
export function fileAttempt(
  store: RoadmapStore,
  { userId, contextId }: Pick<ActiveContext, "userId" | "contextId">,
  { drillId, typingSessionId, metrics }: RoadmapCompleteDrillInput,
) {
  const mark = store.readDrillMark(userId, contextId, drillId);
  if (!mark) return null;
  const grade = gradeDrill({ mark, metrics, completion: metrics.completion });
  const { passed, verdict, shortfall, wpmTarget, accuracyTarget } = grade;
  const attempt = { userId, contextId, drillId, typingSessionId, passed, metrics };
  if (store.recordDrillAttempt({ ...attempt, now: Date.now() }) === "not_found") return null;
  const required = isGated(mark) ? { wpm: wpmTarget, accuracy: accuracyTarget } : null;
  return { userId, passed, verdict, required, shortfall };
}

/** An empty list when there are no past plans, null when they can't be read. */
export async function handleRoadmapHistory({
  signedFetch,
}: {
  signedFetch: SignedFetch;
}): Promise<RoadmapHistoryEntry[] | null> {
  const answer = await fetchRecord(signedFetch, "/api/roadmap/history", HistoryBody);
  return answer && (answer.roadmaps ?? []);
}

export async function handleRoadmapDashboard(
  deps: Pick<PlanDeps, "signedFetch" | "roadmapStore" | "owner">,
): Promise<RoadmapDashboardResult> {
  // A service that didn't say who is there in time would keep the plan waiting here as well.
  const history = deps.owner.isLastKnown ? null : await handleRoadmapHistory(deps);
  return { runs: readRuns(deps), history };
}

function readRuns({
  roadmapStore: store,
  owner: { userId, contextId },
}: Pick<PlanDeps, "roadmapStore" | "owner">): RoadmapDashboardResult["runs"] {
  try {
    const plan = store.readCurrent(userId, contextId);
    return plan ? store.readDrillRuns(userId, contextId, plan.id) : [];
  } catch (error) {
    console.error("[roadmap] dashboard fold failed", error);
    return [];
  }
}
