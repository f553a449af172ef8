/*
 * Answers the replay library's requests with one page of the active profile's runs, and says
 * whether the user's runs have yet to be fetched from the service.
 */
import { IPC } from "@quillfield/validators/ipc";
import { ReplayListInput } from "@quillfield/validators/sessions";
import { handle } from "../core/handle";
import type { ActiveContext } from "../core/identity";
import type { SessionStore } from "./session-store";

const PAGE_SIZE = 50;

export function registerReplayIpc({
  store,
  resolveIdentity,
}: {
  store: SessionStore;
  /** The active context or, while the service can't be asked, the last known one. */
  resolveIdentity: () => Promise<ActiveContext | null>;
}): void {
  handle(IPC.replayList, { input: ReplayListInput, empty: null }, async (query) => {
    const context = await resolveIdentity();
    if (!context) return null;
    const { cursor: _, limit = PAGE_SIZE, offset = 0, ...filters } = query;
    // One row more than asked for shows whether another page follows. With a limit of 50 and an
    // offset of 100, a 51st row makes the next cursor "150".
    const rows = store.listReplays(context.userId, context.organizationId, {
      ...filters,
      offset,
      limit: limit + 1,
    });
    return {
      items: rows.slice(0, limit),
      nextCursor: rows.length > limit ? String(offset + limit) : null,
      isPartial: !store.hasEverFetched(context.userId),
    };
  });
}
