/*
 * Joins a playback store, a text reader and the position lookup into one controller for a
 * component. A change of the playhead renders the component again, and the event cursor and text
 * are then worked out for that time. Store and reader both keep state of their own, so they last
 * as long as the timeline object stays the same.
 */
import type { InputSnapshot } from "@quillfield/engine";
import { useEffect, useMemo } from "react";
import { useStore } from "zustand";
import type { ReplayTimeline } from "./build-timeline";
import { createPlayback, type PlaybackActions, type PlaybackState } from "./create-playback";
import { createTextReader } from "./text-state";
import { type PlaybackPosition, stateAt } from "./timeline-position";

export interface PlaybackController extends PlaybackState, PlaybackActions {
  state: PlaybackPosition;
  snapshot: InputSnapshot;
}

/** Plays a timeline from its start; it stops when the caller goes away. */
export function usePlayback(timeline: ReplayTimeline): PlaybackController {
  const playback = useMemo(() => createPlayback(timeline), [timeline]);
  const readText = useMemo(() => createTextReader(timeline), [timeline]);
  // Also runs when a new timeline replaces the store, so that the old one asks for no more frames.
  useEffect(() => () => playback.getState().pause(), [playback]);

  const current = useStore(playback);
  const { elapsedMs } = current;
  const state = useMemo(() => stateAt(timeline, elapsedMs), [timeline, elapsedMs]);
  const snapshot = useMemo(() => readText(elapsedMs), [readText, elapsedMs]);
  // A new object on each render, though the actions in it stay the same functions for one store.
  return { ...current, state, snapshot };
}
