import type { AppContext } from "../app-context";
import type { FeatureHooks } from "../feature";
import { createAcademyFlush } from "./academy-flush";
import { mountAcademyIpc } from "./academy-ipc";
import { createAcademyStore } from "./academy-store";

export function startAcademy(context: AppContext): FeatureHooks {
  const { lazyStore, signedFetch, resolveIdentity, getActiveContext, identity } = context;
  const shared = {
    store: lazyStore(({ raw }) => createAcademyStore(raw)),
    watchIdentity: identity.watch,
    withFixedProfile: identity.withFixedProfile,
  };
  mountAcademyIpc({ ...shared, signedFetch, resolveIdentity });
  const { runOnce } = createAcademyFlush({ ...shared, fetcher: signedFetch, getActiveContext });
  return { onSyncTick: runOnce };
}
