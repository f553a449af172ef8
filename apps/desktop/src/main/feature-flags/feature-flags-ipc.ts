/*
 * Answers a page's request for the current flags from memory, without asking the service, and
 * sends the pages a new snapshot whenever it is told of one.
 */
import type { FeatureFlagSnapshot } from "@quillfield/feature-flags";
import { IPC } from "@quillfield/validators/ipc";
import { handleRequest } from "../core/handle";
import { broadcast } from "../core/push";
import type { FeatureFlagStore } from "./feature-flag-store";

export function mountFeatureFlagsIpc(store: FeatureFlagStore): void {
  handleRequest(IPC.featureFlagsGet, store.get);
}

export function broadcastFeatureFlags(snapshot: FeatureFlagSnapshot): void {
  broadcast(IPC.featureFlagsOnUpdated, snapshot);
}
