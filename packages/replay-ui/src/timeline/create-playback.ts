/*
 * Keeps the playhead and the controls of one replay in a store that lives outside React. Playing
 * sets a start time and asks for an animation frame; each frame adds the time since the one
 * before, times the speed, and asks for the next until the end or a pause. Steps and error jumps
 * look up a time on the timeline, stop the playback and move there, while a seek leaves it
 * running.
 */
import { clamp } from "@quillfield/engine";
import { createStore, type StoreApi } from "zustand/vanilla";
import type { ReplayTimeline } from "./build-timeline";
import { nextErrorMs, prevErrorMs, stepFrom } from "./timeline-position";

export interface PlaybackState {
  /** The playhead, in active time. */
  elapsedMs: number;
  isPlaying: boolean;
  speed: number;
  loop: boolean;
}

export interface PlaybackActions {
  play(): void;
  pause(): void;
  toggle(): void;
  seek(activeMs: number): void;
  /** Moves by a signed number of events and stops. */
  step(count: number): void;
  nextError(): void;
  prevError(): void;
  restart(): void;
  setSpeed(speed: number): void;
  toggleLoop(): void;
}

export type Playback = StoreApi<PlaybackState & PlaybackActions>;

/** Moves a playhead over a timeline on the page's animation frames. */
export function createPlayback(timeline: ReplayTimeline): Playback {
  const { totalActiveMs } = timeline;
  return createStore((set, get) => {
    let frame = 0;
    let lastFrameMs = 0;

    // The speed is read when the frame runs, so a change covers the whole span since the last
    // frame. At speed 4 a 20 ms frame moves the playhead by 80 ms.
    function advance(nowMs: number) {
      const { elapsedMs, speed, loop } = get();
      // The first frame may carry a time from just before playing began.
      const next = elapsedMs + Math.max(0, nowMs - lastFrameMs) * speed;
      lastFrameMs = nowMs;
      if (next >= totalActiveMs && !loop) {
        set({ elapsedMs: totalActiveMs, isPlaying: false });
        return;
      }
      // A loop begins again at exactly 0 and drops whatever ran past the end.
      set({ elapsedMs: next >= totalActiveMs ? 0 : next });
      frame = requestAnimationFrame(advance);
    }
    function play() {
      // A second chain of frames would overwrite the handle of the first, and a pause could then
      // cancel just one of them.
      if (get().isPlaying) return;
      set({ isPlaying: true });
      lastFrameMs = performance.now();
      frame = requestAnimationFrame(advance);
    }
    function pause() {
      cancelAnimationFrame(frame);
      set({ isPlaying: false });
    }
    // Null means there is no error to go to: the playhead stays and a running playback runs on.
    function stopAt(elapsedMs: number | null) {
      if (elapsedMs === null) return;
      pause();
      set({ elapsedMs });
    }

    return {
      elapsedMs: 0,
      isPlaying: false,
      speed: 1,
      loop: false,
      play,
      pause,
      toggle: () => (get().isPlaying ? pause() : play()),
      seek: (activeMs) => set({ elapsedMs: clamp(activeMs, 0, totalActiveMs) }),
      step: (count) => stopAt(stepFrom(timeline, get().elapsedMs, count)),
      nextError: () => stopAt(nextErrorMs(timeline, get().elapsedMs)),
      prevError: () => stopAt(prevErrorMs(timeline, get().elapsedMs)),
      restart() {
        set({ elapsedMs: 0 });
        // Does nothing while already playing, when the waiting frame simply carries on from 0.
        play();
      },
      setSpeed: (speed) => set({ speed }),
      toggleLoop: () => set(({ loop }) => ({ loop: !loop })),
    };
  });
}
