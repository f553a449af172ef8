/*
 * Answers two statistics calls from the local store, filtered by the user and context that
 * `resolveIdentity` gives. Both answer null without a context, which a caller must tell apart from
 * empty statistics.
 */
import { IPC } from "@quillfield/validators/ipc";
import { StatsDailyInput } from "@quillfield/validators/sessions";
import { handle, handleRequest } from "../core/handle";
import type { ActiveContext } from "../core/identity";
import type { SessionStore } from "./session-store";

export function registerStatsIpc({
  store,
  resolveIdentity,
}: {
  store: SessionStore;
  /** The active context or, while the service can't be asked, the last known one. */
  resolveIdentity: () => Promise<ActiveContext | null>;
}): void {
  // `isPartial` stays true until `hasEverFetched` holds for the user.
  handle(IPC.statsDaily, { input: StatsDailyInput, empty: null }, async (input) => {
    const context = await resolveIdentity();
    return (
      context && {
        days: store.listDailyStats(context.userId, context.contextId, input),
        isPartial: !store.hasEverFetched(context.userId),
      }
    );
  });

  handleRequest(IPC.statsKeys, async () => {
    const context = await resolveIdentity();
    return context && { keys: store.listKeyStats(context.userId, context.contextId) };
  });
}
