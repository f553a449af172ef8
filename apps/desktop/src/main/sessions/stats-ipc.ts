import { IPC } from "@quillfield/validators/ipc";
import { StatsDailyInput } from "@quillfield/validators/sessions";
import { handle, handleRequest } from "../core/handle";
import type { ActiveContext } from "../core/identity";
import type { SessionStore } from "./session-store";

export function registerStatsIpc({
  store,
  getActiveContext,
}: {
  store: SessionStore;
  getActiveContext: () => Promise<ActiveContext | null>;
}): void {
  handle(IPC.statsDaily, { input: StatsDailyInput, empty: null }, async (input) => {
    const context = await getActiveContext();
    return context && { days: store.listDailyStats(context.userId, context.contextId, input) };
  });

  handleRequest(IPC.statsKeys, async () => {
    const context = await getActiveContext();
    return context && { keys: store.listKeyStats(context.userId, context.contextId) };
  });
}
