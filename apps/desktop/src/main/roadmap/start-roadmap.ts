/*
 * Assembles the roadmap feature from the shared app context: a store, the coach's stream, the IPC
 * handlers and the sync flush, all built around the same store and identity. Deltas of the coach
 * travel from the socket stream through a broadcast to the windows. The returned hooks drive the
 * rest: a sync tick runs the flush, while signing out and stopping both end the stream.
 */
import { IPC } from "@quillfield/validators/ipc";
import { RoadmapCompleteDrillInput } from "@quillfield/validators/roadmap";
import type { AppContext } from "../app-context";
import { broadcast } from "../core/push";
import type { FeatureHooks } from "../feature";
import { createCoachStream } from "./coach-stream";
import { fileAttempt } from "./plan-calls";
import { createRoadmapFlush } from "./roadmap-flush";
import { mountRoadmapIpc } from "./roadmap-ipc";
import { createRoadmapStore } from "./roadmap-store";

export function startRoadmap(context: AppContext): FeatureHooks {
  const { lazyStore, signedFetch, identity } = context;
  const roadmapStore = lazyStore(createRoadmapStore);
  const { watch: watchIdentity, withFixedProfile, lastKnownContext } = identity;
  // Not awaited, so the handlers below are mounted without waiting for the recovery. The store is
  // asked for inside the callback, when there is a credit to file.
  void context.runCredits.recover("roadmap", RoadmapCompleteDrillInput, (owner, input) =>
    fileAttempt(roadmapStore(), owner, input),
  );
  const { startCoachStream, stopCoachStream } = createCoachStream({
    socketUrl: context.socketUrl,
    getHeaders: context.signedWsHeaders,
    push: (delta) => broadcast(IPC.roadmapOnCoachDelta, delta),
  });
  mountRoadmapIpc({
    ...context,
    roadmapStore,
    watchIdentity,
    withFixedProfile,
    lastKnownContext,
    coach: { start: startCoachStream, stop: stopCoachStream },
  });
  const { runOnce } = createRoadmapFlush({ store: roadmapStore, signedFetch, identity });
  return { onSyncTick: runOnce, onSignedOut: stopCoachStream, stop: stopCoachStream };
}
