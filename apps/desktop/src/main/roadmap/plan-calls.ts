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
  { drillId, typingSessionId, metrics }: RoadmapCompleteDrillInput,
  deps: PlanDeps,
): Promise<RoadmapCompleteDrillResult> {
  const { signedFetch, roadmapStore: store, owner } = deps;
  const { userId, contextId } = owner;
  try {
    const mark = store.readDrillMark(userId, contextId, drillId);
    if (!mark) return { ok: false, code: "not_found" };
    const grade = gradeDrill({ mark, metrics, completion: metrics.completion });
    const { passed, verdict, shortfall } = grade;
    const attempt = { userId, contextId, drillId, typingSessionId, passed, metrics };
    if (store.recordDrillAttempt({ ...attempt, now: Date.now() }) === "not_found") {
      return { ok: false, code: "not_found" };
    }
    return {
      ok: true,
      synced: passed && (await tellOfPass()),
      passed,
      verdict,
      required: isGated(mark) ? { wpm: grade.wpmTarget, accuracy: grade.accuracyTarget } : null,
      shortfall,
    };
  } catch (error) {
    console.error("[roadmap] recording a drill attempt failed", error);
    return { ok: false, code: "not_found" };
  }

  /** Whatever comes of it, the pass is filed and queued. */
  async function tellOfPass(): Promise<boolean> {
    const isSent = await askFor(owner, deps, async () => {
      const status = await sendCompletion(signedFetch, { drillId, typingSessionId });
      if (!isSuccess(status) || !deps.watch.isSameUser()) return false;
      store.dropOutbox(drillId);
      return true;
    }).catch(() => false);
    return isSent ?? false;
  }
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
  return { runs: readRuns(deps), history: await handleRoadmapHistory(deps) };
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
