/*
 * Handles the window's requests to save, list and open runs and to fetch their keystroke logs.
 * Saving favours speed: the run is filed under the last known profile and moved afterwards if the
 * service names another. Reading a log tries this machine first and turns to the service when the
 * local copy is missing or damaged.
 */
import { readFile } from "node:fs/promises";
import { IPC } from "@quillfield/validators/ipc";
import {
  SessionIdInput,
  SessionListInput,
  SessionSaveInput,
} from "@quillfield/validators/sessions";
import { apiPath } from "../core/api-path";
import { handle } from "../core/handle";
import type { Identity } from "../core/identity";
import { readBytes } from "../core/read-bytes";
import type { SignedFetch } from "../core/signed-fetch";
import { isWholeGzip } from "./gzip";
import type { SessionStore } from "./session-store";

const PAGE_SIZE = 50;
/** The service takes no larger log either. */
const MAX_LOG_BYTES = 8 * 1024 * 1024;

export function registerSessionIpc({
  store,
  identity,
  signedFetch,
  onSaved,
}: {
  store: SessionStore;
  identity: Pick<Identity, "getActiveContext" | "lastKnownContext" | "resolveIdentity" | "watch">;
  signedFetch: SignedFetch;
  onSaved: () => void;
}): void {
  const { getActiveContext, lastKnownContext, resolveIdentity, watch } = identity;

  /** Moves a run to the profile that the service has active, should that not be the known one. */
  async function correctProfile(userId: string, sessionId: string): Promise<void> {
    // Watching starts before the question is sent, so that a change of profile during the wait is
    // noticed. The answer then no longer tells whose run it was and is dropped, as is one for
    // another user or none.
    const { isSameProfile } = watch();
    const actual = await getActiveContext();
    if (actual?.userId !== userId || !isSameProfile()) return;
    store.refileSessionContext(userId, sessionId, actual.organizationId);
  }

  handle(IPC.sessionSave, { input: SessionSaveInput, empty: false }, async (input) => {
    // At once: the window may close before the service has answered who is using the app.
    const known = lastKnownContext();
    // Without a known context there is nobody to file the run under, so this has to wait; if the
    // answer is null, nothing is saved.
    const context = known ?? (await getActiveContext());
    if (!context) return false;
    store.saveSession(context.userId, input, context.organizationId);
    // A context just fetched needs no second check. The correction isn't awaited, so the window
    // gets its answer without it.
    if (known) {
      correctProfile(known.userId, input.summary.session_id).catch((error: unknown) =>
        console.error("[ipc] could not confirm the profile of a run", error),
      );
    }
    // The run is filed by now, so a failing hook must not make the save look failed.
    try {
      onSaved();
    } catch (error) {
      console.error("[ipc] the saved-session hook failed", error);
    }
    return true;
  });

  handle(IPC.sessionList, { input: SessionListInput, empty: null }, async (options) => {
    const context = await resolveIdentity();
    if (!context) return null;
    const { limit = PAGE_SIZE, ...filters } = options;
    // The extra row only shows that there is more. With a limit of 2 and the runs A, B and C, the
    // page is A and B, and the cursor names B, after which the next page starts.
    const rows = store.listSessions(context.userId, { ...filters, limit: limit + 1 });
    const sessions = rows.slice(0, limit);
    const last = rows.length > limit ? sessions.at(-1) : undefined;
    return { sessions, nextCursor: last ? `${last.ended_at}_${last.session_id}` : null };
  });

  handle(IPC.sessionGet, { input: SessionIdInput, empty: null }, async ({ sessionId }) => {
    const context = await resolveIdentity();
    return context && store.getSession(context.userId, sessionId);
  });

  handle(IPC.sessionGetLog, { input: SessionIdInput, empty: null }, async ({ sessionId }) => {
    const context = await resolveIdentity();
    if (!context) return null;
    const { userId, organizationId } = context;
    try {
      const path = store.getLogPath(userId, organizationId, sessionId);
      const local = path && (await readFile(path));
      if (local && (await isWholeGzip(local))) return local;
      if (local) console.error(`[ipc] the keystroke log of ${sessionId} is damaged`);
      // Checked before the service is asked, so that no request goes out for a run outside the
      // active profile.
      if (!store.ownsSessionInContext(userId, organizationId, sessionId)) return null;

      const response = await signedFetch(apiPath`/api/sessions/${sessionId}/log`);
      if (!response.ok) return null;
      const remote = await readBytes(response, MAX_LOG_BYTES);
      // Checked before it is stored: a damaged copy is neither cached nor marked as synced.
      if (!remote || !(await isWholeGzip(remote))) throw new Error("the service's copy is damaged");
      store.cacheRemoteLog(userId, organizationId, sessionId, remote);
      // It needn't go back to where it came from.
      store.markLogSynced(sessionId, Date.now());
      return remote;
    } catch (error) {
      console.error(`[ipc] could not read the keystroke log of ${sessionId}`, error);
      return null;
    }
  });
}
