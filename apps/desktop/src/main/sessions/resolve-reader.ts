import type { ActiveContext } from "../core/identity";
import type { SessionStore } from "./session-store";

/**
 * Whose runs are read. On a new machine, none here doesn't mean that there are none: null while the
 * service couldn't say so. A download in progress is waited for.
 */
export const createResolveReader =
  ({
    store,
    resolveIdentity,
    syncRuns,
  }: {
    store: Pick<SessionStore, "hasEverFetched" | "hasRunsOf">;
    resolveIdentity: () => Promise<ActiveContext | null>;
    syncRuns: () => Promise<void>;
  }) =>
  async (): Promise<ActiveContext | null> => {
    const context = await resolveIdentity();
    if (!context) return null;
    const { userId, organizationId } = context;
    const isKnown = () => store.hasRunsOf(userId, organizationId) || store.hasEverFetched(userId);
    if (!isKnown()) await syncRuns();
    return isKnown() ? context : null;
  };
