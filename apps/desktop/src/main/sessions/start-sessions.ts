/*
 * Connects the stored runs to the IPC calls for sessions, replay, statistics and review. A saved
 * run starts a sync and is broadcast.
 */
import { IPC } from "@quillfield/validators/ipc";
import type { AppContext } from "../app-context";
import { broadcast } from "../core/push";
import { registerReplayIpc } from "./replay-ipc";
import { createResolveReader } from "./resolve-reader";
import { registerSessionIpc } from "./session-ipc";
import { registerSessionReviewIpc } from "./session-review-ipc";
import { registerStatsIpc } from "./stats-ipc";

/** Mounts all calls about typed runs. */
export function startSessions(context: AppContext): void {
  const { sessionStore: store, resolveIdentity, identity, signedFetch, sync } = context;
  void store.removeStrayLogs();
  const onSaved = () => {
    sync.kick();
    broadcast(IPC.sessionOnArrived);
  };
  registerSessionIpc({ store, identity, signedFetch, onSaved });
  // Replay and statistics share this wrapped resolver, which can also sync runs; the session calls
  // get `identity` itself.
  const reading = {
    store,
    resolveIdentity: createResolveReader({ store, resolveIdentity, syncRuns: sync.syncRuns }),
  };
  registerReplayIpc(reading);
  registerStatsIpc(reading);
  registerSessionReviewIpc(context);
}
