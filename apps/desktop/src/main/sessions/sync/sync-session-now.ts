import { readFile } from "node:fs/promises";
import type { SessionGetResult } from "@quillfield/validators/sessions";
import { apiPath } from "../../core/api-path";
import type { Identity } from "../../core/identity";
import type { SignedFetch } from "../../core/signed-fetch";
import type { SessionStore } from "../session-store";
import { toSyncBody, toSyncItem } from "./sync-body";

export const SYNC_PATH = "/api/sessions/sync";

export type SyncSessionNow = (
  sessionId: string,
) => Promise<"synced" | "signed_out" | "session_missing" | "sync_failed">;

/**
 * Pushes one run of the active profile, for features that need a run on the service right after it
 * ended. The outbox isn't told: the next sync pushes the run again, and the service knows it by then.
 */
export function createSyncSessionNow({
  store,
  signedFetch,
  getActiveContext,
  withFixedProfile,
}: Pick<Identity, "getActiveContext" | "withFixedProfile"> & {
  store: SessionStore;
  signedFetch: SignedFetch;
}): SyncSessionNow {
  return (sessionId) =>
    withFixedProfile(async () => {
      const context = await getActiveContext();
      if (!context) return "signed_out";
      const { userId, organizationId } = context;
      if (!store.ownsSessionInContext(userId, organizationId, sessionId)) return "session_missing";
      const session = readSession(store, userId, sessionId);
      if (!session) return "session_missing";
      const body = toSyncBody([toSyncItem(session)]);
      const response = await signedFetch(SYNC_PATH, { method: "POST", body });
      await response.body?.cancel();
      return response.ok ? "synced" : "sync_failed";
    });
}

/** Pushes one run as `syncSessionNow` does, and its keystrokes, for the service to judge. */
export function createPushRunWithLog({
  store,
  signedFetch,
  getActiveContext,
  syncSessionNow,
}: Pick<Identity, "getActiveContext"> & {
  store: SessionStore;
  signedFetch: SignedFetch;
  syncSessionNow: SyncSessionNow;
}) {
  return async (sessionId: string) => {
    const context = await getActiveContext();
    if (!context) return "signed_out";
    const pushed = await syncSessionNow(sessionId);
    if (pushed !== "synced") return pushed;
    const path = store.getLogPath(context.userId, context.organizationId, sessionId);
    const log = path && (await readFile(path).catch(() => null));
    if (!log) return "log_missing";
    const logPath = apiPath`/api/sessions/${sessionId}/log`;
    const response = await signedFetch(logPath, { method: "POST", body: log });
    await response.body?.cancel();
    return response.ok ? "synced" : "log_upload_failed";
  };
}

/** A stored run, or null when it is missing or damaged. */
export function readSession(
  store: SessionStore,
  userId: string,
  sessionId: string,
): SessionGetResult | null {
  try {
    return store.getSession(userId, sessionId);
  } catch (error) {
    console.error(`[sessions] the stored run ${sessionId} is damaged`, error);
    return null;
  }
}
