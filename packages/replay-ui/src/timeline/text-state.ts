import {
  applyRecord,
  createInputState,
  type InputSnapshot,
  type InputState,
  snapshot,
} from "@quillfield/engine";
import type { ReplayTimeline } from "./build-timeline";
import { stateAt } from "./timeline-position";

/** A jump folds at most this many events anew. */
const CHECKPOINT_EVENTS = 500;

const copyState = (state: InputState): InputState => ({
  ...state,
  statuses: state.statuses.slice(),
  wasWrong: state.wasWrong.slice(),
  overflow: new Map(state.overflow),
});

/**
 * Reads the text of a run at any time. It folds on from the last time it was asked for, or from
 * the nearest checkpoint. Throws for a text that the engine refuses.
 */
export function createTextReader(timeline: ReplayTimeline): (activeMs: number) => InputSnapshot {
  let state = createInputState(timeline);
  let applied = 0;
  const checkpoints = [copyState(state)];

  return (activeMs) => {
    const { eventCursor } = stateAt(timeline, activeMs);
    const nearest = Math.min(Math.floor(eventCursor / CHECKPOINT_EVENTS), checkpoints.length - 1);
    const checkpoint = checkpoints[nearest];
    if (checkpoint && (eventCursor < applied || nearest * CHECKPOINT_EVENTS > applied)) {
      state = copyState(checkpoint);
      applied = nearest * CHECKPOINT_EVENTS;
    }
    for (const { record } of timeline.events.slice(applied, eventCursor)) {
      applyRecord(state, record);
      applied += 1;
      if (applied === checkpoints.length * CHECKPOINT_EVENTS) checkpoints.push(copyState(state));
    }
    return snapshot(state);
  };
}

export function textStateAt(timeline: ReplayTimeline, activeMs: number): InputSnapshot {
  return createTextReader(timeline)(activeMs);
}
