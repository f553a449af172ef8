import { readFile } from "node:fs/promises";
import { IPC } from "@quillfield/validators/ipc";
import {
  SessionIdInput,
  SessionListInput,
  SessionSaveInput,
} from "@quillfield/validators/sessions";
import { apiPath } from "../core/api-path";
import { handle } from "../core/handle";
import type { ActiveContext } from "../core/identity";
import type { SignedFetch } from "../core/signed-fetch";
import { isWholeGzip } from "./gzip";
import type { SessionStore } from "./session-store";

const PAGE_SIZE = 50;

export function registerSessionIpc({
  store,
  resolveIdentity,
  signedFetch,
  onSaved,
}: {
  store: SessionStore;
  /** The active context or, while the service can't be asked, the last known one. */
  resolveIdentity: () => Promise<ActiveContext | null>;
  signedFetch: SignedFetch;
  onSaved: () => void;
}): void {
  handle(IPC.sessionSave, { input: SessionSaveInput, empty: false }, async (input) => {
    const context = await resolveIdentity();
    if (!context) return false;
    store.saveSession(context.userId, input, context.organizationId);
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
      if (!store.ownsSessionInContext(userId, organizationId, sessionId)) return null;

      const response = await signedFetch(apiPath`/api/sessions/${sessionId}/log`);
      if (!response.ok) return null;
      const remote = new Uint8Array(await response.arrayBuffer());
      if (!(await isWholeGzip(remote))) throw new Error("the service's copy is damaged");
      store.cacheRemoteLog(userId, organizationId, sessionId, remote);
      return remote;
    } catch (error) {
      console.error(`[ipc] could not read the keystroke log of ${sessionId}`, error);
      return null;
    }
  });
}
