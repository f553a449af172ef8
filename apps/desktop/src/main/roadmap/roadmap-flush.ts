import { fetchStatus, isSuccess } from "../core/api-client";
import { apiPath } from "../core/api-path";
import { type FlushIdentity, type FlushResult, flushOutbox } from "../core/flush-outbox";
import type { SignedFetch } from "../core/signed-fetch";
import type { DrillCompletion } from "./roadmap-outbox";
import type { RoadmapStore } from "./roadmap-store";

const DEFAULT_FLUSH_BATCH = 20;

/** Tells the service of a passed drill; without a run, it is completed all the same. */
export const sendCompletion = (
  signedFetch: SignedFetch,
  { drillId, typingSessionId }: Pick<DrillCompletion, "drillId"> & Partial<DrillCompletion>,
) =>
  fetchStatus(signedFetch, apiPath`/api/roadmap/drills/${drillId}/complete`, {
    method: "POST",
    body: JSON.stringify({ typingSessionId }),
  });

/** Sends the completions that the service hasn't acknowledged. */
export function createRoadmapFlush({
  store,
  signedFetch,
  identity,
  batchSize = DEFAULT_FLUSH_BATCH,
}: {
  store: () => RoadmapStore;
  signedFetch: SignedFetch;
  identity: FlushIdentity;
  batchSize?: number;
}) {
  async function send({ drillId, typingSessionId }: DrillCompletion): Promise<FlushResult> {
    let status = await sendCompletion(signedFetch, { drillId, typingSessionId });
    // It may be the run that the service doesn't have, and not the drill.
    if (status === 404) status = await sendCompletion(signedFetch, { drillId });
    if (isSuccess(status)) return "sent";
    return status === 404 ? "dropped" : "failed";
  }

  return {
    runOnce: () =>
      flushOutbox({
        identity,
        list: ({ userId, contextId }) => store().listOutbox(batchSize, userId, contextId),
        send,
        drop: ({ drillId }) => store().dropOutbox(drillId),
        countRetry: ({ drillId }) => store().incrementOutboxRetry(drillId),
      }),
  };
}
