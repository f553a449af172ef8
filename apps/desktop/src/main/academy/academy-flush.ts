import type { ActiveContext, Identity } from "../core/identity";
import type { SignedFetch } from "../core/signed-fetch";
import type { AcademyOutboxKind, AcademyOutboxRow } from "./academy-outbox";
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
  fetcher,
  getActiveContext,
  watchIdentity,
  withFixedProfile,
  batchSize = DEFAULT_ACADEMY_FLUSH_BATCH,
}: {
  store: () => AcademyStore;
  fetcher: SignedFetch;
  getActiveContext: () => Promise<ActiveContext | null>;
  watchIdentity: Identity["watch"];
  withFixedProfile: Identity["withFixedProfile"];
  batchSize?: number;
}) {
  /** The answer's status; null when there was none. */
  async function post({ kind, payload }: AcademyOutboxRow): Promise<number | null> {
    try {
      const response = await fetcher(PATH_BY_KIND[kind], { method: "POST", body: payload });
      await response.body?.cancel();
      return response.status;
    } catch {
      return null;
    }
  }

  return {
    async runOnce() {
      const outcome = { sent: 0, dropped: 0, failed: 0 };
      const watch = watchIdentity();
      const context = await getActiveContext();
      if (!context) return outcome;
      const { userId, contextId } = context;

      for (const row of store().listOutbox(batchSize, userId, contextId)) {
        // One turn a row: a profile switch needn't wait for them all, and ends the run.
        const status = await withFixedProfile(async () =>
          watch.isSameProfile() ? post(row) : "switched",
        );
        if (status === "switched" || !watch.isSameUser()) break;
        if (status !== null && status >= 200 && status < 300) {
          store().dropOutbox(row.id, row.payload);
          outcome.sent++;
        } else if (status === 400 || status === 422) {
          console.warn(`[academy-flush] dropping ${row.kind} ${row.id}: HTTP ${status}`);
          store().dropOutbox(row.id, row.payload);
          outcome.dropped++;
        } else {
          store().incrementOutboxRetry(row.id);
          outcome.failed++;
        }
      }
      return outcome;
    },
  };
}
