import type { AppContext } from "../app-context";
import type { FeatureHooks } from "../feature";

export function startSync({ sync }: AppContext): FeatureHooks {
  sync.start();
  // At once: a new machine has none of the user's runs.
  return { onSignedIn: sync.kickAfterTick, stop: sync.stop };
}
