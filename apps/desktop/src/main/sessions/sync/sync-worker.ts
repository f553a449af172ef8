import { readFile } from "node:fs/promises";
import { MeResult } from "@quillfield/validators/account";
import type { PreferencesResult } from "@quillfield/validators/preferences";
import { MAX_SYNC_BYTES } from "@quillfield/validators/sessions";
import { z } from "zod";
import { fetchRecord, isSuccess } from "../../core/api-client";
import { apiPath } from "../../core/api-path";
import type { ActiveContext, Identity } from "../../core/identity";
import type { SignedFetch } from "../../core/signed-fetch";
import { isWholeGzip } from "../gzip";
import type { SessionStore } from "../session-store";
import { toSyncBody, toSyncItem } from "./sync-body";
import { readSession, SYNC_PATH } from "./sync-session-now";

const SyncResponseBody = z.object({
  accepted: z.array(z.string()),
  duplicates: z.array(z.string()),
});

const createOutcome = () => ({
  accountResolved: false,
  userId: null as string | null,
  pushed: 0,
  duplicates: 0,
  logsUploaded: 0,
  failures: 0,
  skipped: 0,
});
type SyncRunOutcome = ReturnType<typeof createOutcome>;

type Profile = Pick<ActiveContext, "userId" | "organizationId">;
type Watch = ReturnType<Identity["watch"]>;

/** Pushes the active profile's runs to the service and, if the user wants that, their logs. */
export function createSyncWorker({
  store,
  signedFetch,
  watchIdentity,
  withFixedProfile,
  readPreferences,
  onSynced,
  now = Date.now,
  batchSize = 100,
  logUploadCap = 20,
}: {
  store: SessionStore;
  signedFetch: SignedFetch;
  watchIdentity: () => Watch;
  withFixedProfile: Identity["withFixedProfile"];
  readPreferences: () => Promise<PreferencesResult | null>;
  /** The service has taken runs or logs: whoever shows them shows that too. */
  onSynced?: () => void;
  now?: () => number;
  batchSize?: number;
  logUploadCap?: number;
}) {
  // Halved by every refusal and doubled by every success, so that one run which the service can't
  // take, or a slow line, ends up holding back itself alone.
  let requestSize = batchSize;

  /** The next runs to push. One that can't be read back is left out and stays where it is. */
  function takeBatch({ userId, organizationId }: Profile, outcome: SyncRunOutcome) {
    const batch: { sessionId: string; item: string }[] = [];
    let bytes = toSyncBody([]).length;
    for (const { sessionId } of store.listUnsynced(userId, organizationId)) {
      if (batch.length === requestSize) break;
      const session = readSession(store, userId, sessionId);
      if (session) {
        const item = toSyncItem(session);
        bytes += Buffer.byteLength(item) + 1;
        if (batch.length > 0 && bytes > MAX_SYNC_BYTES) break;
        batch.push({ sessionId, item });
      } else {
        outcome.skipped++;
        console.warn(
          `[sync-worker] getSession returned null for outbox row ${sessionId}, skipping`,
        );
      }
    }
    return batch;
  }

  async function pushSessions(profile: Profile, watch: Watch, outcome: SyncRunOutcome) {
    const batch = takeBatch(profile, outcome);
    if (batch.length === 0) return;
    const answer = await fetchRecord(signedFetch, SYNC_PATH, SyncResponseBody, {
      method: "POST",
      body: toSyncBody(batch.map(({ item }) => item)),
    });
    if (answer) {
      const syncedAt = now();
      // Only what was sent counts: a run marked by mistake would never leave this machine.
      const sent = new Set(batch.map(({ sessionId }) => sessionId));
      const accepted = answer.accepted.filter((sessionId) => sent.has(sessionId));
      const duplicates = answer.duplicates.filter((sessionId) => sent.has(sessionId));
      for (const sessionId of [...accepted, ...duplicates]) store.markSynced(sessionId, syncedAt);
      outcome.pushed = accepted.length;
      outcome.duplicates = duplicates.length;
      requestSize = Math.min(requestSize * 2, batchSize);
    } else if (watch.isSameUser()) {
      for (const { sessionId } of batch) store.incrementRetry(sessionId);
      outcome.failures = batch.length;
      requestSize = Math.ceil(batch.length / 2);
    }
  }

  async function uploadLogs(profile: Profile, watch: Watch, outcome: SyncRunOutcome) {
    const { userId, organizationId } = profile;
    for (const { sessionId } of store.listUnsyncedLogs(userId, organizationId, logUploadCap)) {
      const path = store.getLogPath(userId, organizationId, sessionId);
      if (path === null) continue;
      const status = await uploadLog(sessionId, path, watch);
      if (isSuccess(status)) {
        store.markLogSynced(sessionId, now());
        outcome.logsUploaded++;
      } else if (status === 413 || status === 422) {
        // Too large or no log to the service, and it will be tomorrow: never offered again.
        store.markLogSynced(sessionId, now());
      } else if (watch.isSameProfile()) {
        store.incrementRetry(sessionId);
      } else {
        return;
      }
    }
  }

  /** The answer's status; null when there was none or the log wasn't fit to be sent. */
  async function uploadLog(sessionId: string, path: string, watch: Watch): Promise<number | null> {
    try {
      const body = await readFile(path);
      if (!(await isWholeGzip(body))) throw new Error("the file is damaged");
      if (!watch.isSameProfile()) return null;
      const response = await signedFetch(apiPath`/api/sessions/${sessionId}/log`, {
        method: "POST",
        body,
      });
      await response.body?.cancel();
      // A hotel's sign-in page, say, which takes anything and keeps nothing.
      const isPage = response.headers.get("content-type")?.startsWith("text/html");
      if (response.ok && isPage) throw new Error("the answer is a web page");
      return response.status;
    } catch (error) {
      console.warn(`[sync-worker] the log of ${sessionId} was not uploaded`, error);
      return null;
    }
  }

  return {
    async runOnce(): Promise<SyncRunOutcome> {
      const outcome = createOutcome();
      // The service files by cookie: whatever is sent after a sign-out or a profile switch would
      // end up with the next user or profile.
      const watch = watchIdentity();
      const me = await fetchRecord(signedFetch, "/api/me", MeResult);
      if (!me || !watch.isSameProfile()) return outcome;
      outcome.accountResolved = true;
      outcome.userId = me.user.id;
      const profile = { userId: me.user.id, organizationId: me.activeOrganizationId };

      const legacyKey = `context_backfill_done:${profile.userId}`;
      if (store.getMeta(legacyKey) === null) {
        store.backfillLegacyContext(profile.userId, profile.organizationId);
        store.setMeta(legacyKey, "done");
      }

      await withFixedProfile(async () => {
        if (watch.isSameProfile()) await pushSessions(profile, watch, outcome);
      });
      const uploadsLogs = (await readPreferences())?.replaySyncEnabled;
      if (uploadsLogs && watch.isSameProfile()) await uploadLogs(profile, watch, outcome);
      if (outcome.pushed + outcome.duplicates + outcome.logsUploaded > 0) onSynced?.();
      return outcome;
    },
  };
}
