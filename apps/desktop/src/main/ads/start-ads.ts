/*
 * Sets up the ad store in the user's data folder and refreshes it at startup, on sign-in, on focus
 * and once its day is over.
 */
import { join } from "node:path";
import type { AppContext } from "../app-context";
import { createDataUrlCache } from "../core/data-url-cache";
import { createFileStorage } from "../core/key-file";
import type { FeatureHooks } from "../feature";
import { createAdStore } from "./ad-store";
import { broadcastAds, mountAdsIpc } from "./ads-ipc";

/**
 * Half an hour, so an app left running notices a new UTC day at most about that late.
 */
const DAY_CHECK_MS = 30 * 60 * 1_000;

export function startAds({ signedFetch, userData }: AppContext): FeatureHooks {
  const store = createAdStore({
    signedFetch,
    storage: createFileStorage(userData, "ads.json"),
    assetCache: createDataUrlCache(join(userData, "ads")),
    onChange: broadcastAds,
  });
  mountAdsIpc(store);
  void store.refresh();
  const dayGuard = setInterval(() => {
    if (store.isStale()) void store.refresh();
  }, DAY_CHECK_MS);
  return {
    onSignedIn: store.refresh,
    onFocus: store.refresh,
    // Without this the interval would go on refreshing after the feature stops.
    stop: () => clearInterval(dayGuard),
  };
}
