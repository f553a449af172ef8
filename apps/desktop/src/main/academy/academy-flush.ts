/*
 * Posts the academy's queued writes to the service, one batch for each runOnce. flushOutbox drives
 * the run with the callbacks given here: list picks the rows of one user and profile, send turns
 * the HTTP status into an outcome, and drop and countRetry change the queue. The store comes as a
 * function that is called anew for each query.
 */
import { fetchStatus, isSuccess } from "../core/api-client";
import { type FlushIdentity, type FlushResult, flushOutbox } from "../core/flush-outbox";
import type { SignedFetch } from "../core/signed-fetch";
import type { AcademyOutboxEntry, AcademyOutboxKind } from "./academy-outbox";
import type { AcademyStore } from "./academy-store";

const DEFAULT_ACADEMY_FLUSH_BATCH = 20;

/** Where the service takes each kind of write. */
export const PATH_BY_KIND: Readonly<Record<AcademyOutboxKind, string>> = {
  attempt: "/api/academy/attempts",
  theory: "/api/academy/theory",
  resume: "/api/academy/resume",
  chapter: "/api/academy/chapters",
};

/** Sends what is queued for the active profile; the other profiles' rows wait for their turn. */
export function createAcademyFlush({
  store,
  signedFetch,
  identity,
  batchSize = DEFAULT_ACADEMY_FLUSH_BATCH,
}: {
  store: () => AcademyStore;
  signedFetch: SignedFetch;
  identity: FlushIdentity;
  batchSize?: number;
}) {
  async function send({ id, kind, payload }: AcademyOutboxEntry): Promise<FlushResult> {
    const status = await fetchStatus(signedFetch, PATH_BY_KIND[kind], {
      method: "POST",
      body: payload,
    });
    if (isSuccess(status)) return "sent";
    // A 400 or 422 judges the body itself, which would be the same on the next try, so the row is
    // given up. After a 401 or 500 it stays for a later run.
    if (status !== 400 && status !== 422) return "failed";
    console.warn(`[academy-flush] dropping ${kind} ${id}: HTTP ${status}`);
    return "dropped";
  }

  return {
    runOnce: () =>
      flushOutbox({
        identity,
        list: ({ userId, contextId }) => store().listOutbox(batchSize, userId, contextId),
        send,
        drop: ({ id, payload }) => store().dropOutbox(id, payload),
        countRetry: ({ id }) => store().incrementOutboxRetry(id),
      }),
  };
}
