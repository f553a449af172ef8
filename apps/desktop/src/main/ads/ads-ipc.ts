/*
 * Gives pages the ad snapshot in two ways: on request from the store's memory, and by broadcast
 * when a new one is passed in.
 */
import type { AdSnapshot } from "@quillfield/validators/ads";
import { IPC } from "@quillfield/validators/ipc";
import { handleRequest } from "../core/handle";
import { broadcast } from "../core/push";
import type { AdStore } from "./ad-store";

export function mountAdsIpc(store: AdStore): void {
  handleRequest(IPC.adsGet, store.get);
}

export function broadcastAds(snapshot: AdSnapshot): void {
  broadcast(IPC.adsOnUpdated, snapshot);
}
