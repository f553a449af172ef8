import type { AppContext } from "../app-context";
import type { FeatureHooks } from "../feature";

export function startSync({ sync }: AppContext): FeatureHooks {
  sync.start();
  return { stop: sync.stop };
}
