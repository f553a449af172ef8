import type { ReplayTimeline } from "./build-timeline";

export interface PlaybackPosition {
  /** How many events have happened: those before this index. */
  eventCursor: number;
  isComplete: boolean;
}

/** How many of `length` ascending values pass the test, which holds for the first ones alone. */
function countWhile(length: number, passes: (index: number) => boolean): number {
  let low = 0;
  let high = length;
  while (low < high) {
    const middle = (low + high) >>> 1;
    if (passes(middle)) low = middle + 1;
    else high = middle;
  }
  return low;
}

const timeOf = ({ events }: ReplayTimeline, index: number): number => events[index]?.activeMs ?? 0;

export function stateAt(timeline: ReplayTimeline, activeMs: number): PlaybackPosition {
  const { length } = timeline.events;
  const eventCursor = countWhile(length, (index) => timeOf(timeline, index) <= activeMs);
  return { eventCursor, isComplete: eventCursor === length };
}

/** The time of the event before the cursor, at which as many events have happened. */
export function activeMsForCursor(timeline: ReplayTimeline, cursor: number): number {
  return cursor <= 0 ? 0 : timeOf(timeline, Math.min(cursor, timeline.events.length) - 1);
}

/** Events at one time happen together, so a step back passes all of them. */
export function stepFrom(timeline: ReplayTimeline, activeMs: number, count: number): number {
  const { eventCursor } = stateAt(timeline, activeMs);
  const target = activeMsForCursor(timeline, eventCursor + count);
  const current = activeMsForCursor(timeline, eventCursor);
  if (count >= 0 || target < current) return target;
  const earlier = countWhile(eventCursor, (index) => timeOf(timeline, index) < current);
  return activeMsForCursor(timeline, earlier);
}

const errorTime = (timeline: ReplayTimeline, error: number): number | null => {
  const event = timeline.errorEventIndices[error];
  return event === undefined ? null : timeOf(timeline, event);
};

export function nextErrorMs(timeline: ReplayTimeline, activeMs: number): number | null {
  const { errorEventIndices: errors } = timeline;
  const passed = countWhile(
    errors.length,
    (index) => (errorTime(timeline, index) ?? 0) <= activeMs,
  );
  return errorTime(timeline, passed);
}

export function prevErrorMs(timeline: ReplayTimeline, activeMs: number): number | null {
  const { errorEventIndices: errors } = timeline;
  const passed = countWhile(errors.length, (index) => (errorTime(timeline, index) ?? 0) < activeMs);
  return errorTime(timeline, passed - 1);
}

export function errorsAt(timeline: ReplayTimeline, eventCursor: number): number {
  const { errorEventIndices: errors } = timeline;
  return countWhile(errors.length, (index) => (errors[index] ?? 0) < eventCursor);
}
