/*
 * Maps active time to places on the timeline, and draws it. One linear mapping serves the dots,
 * the notches and the search for the event under the pointer, so what is hit agrees with what is
 * seen. Drawing goes from back to front: speed line, pause notches, then a dot for each key. All
 * of it is in CSS pixels, so the context has to be scaled by the factor from backingSize
 * beforehand.
 */
import type { KeystrokeCategory, WpmSample } from "@quillfield/engine";
import type { ReplayTimeline } from "../timeline/build-timeline";

export const HEIGHT = 96;
const LINE_MARGIN = 4;
const DOT_RADIUS = 2.5;
/**
 * In CSS pixels and along the x axis only. It is wider than a dot's radius, so the pointer needn't
 * be right on a dot.
 */
const HIT_DISTANCE = 6;

const DOT_COLORS: Readonly<Record<KeystrokeCategory, string>> = {
  correct: "#22c55e",
  incorrect: "#ef4444",
  extra: "#f59e0b",
  backspace: "#94a3b8",
};
const SPEED_COLOR = "rgba(99,102,241,0.5)";
const NOTCH_COLOR = "rgba(148,163,184,0.35)";

/** The canvas's size in device pixels. */
export function backingSize(width: number, height: number, ratio: number) {
  // A ratio that is zero, negative or NaN counts as 1. A canvas of 301 by 96 at a ratio of 1.5
  // gets 452 by 144 device pixels, and neither side falls below 1.
  const scale = ratio > 0 ? ratio : 1;
  return {
    width: Math.max(1, Math.round(width * scale)),
    height: Math.max(1, Math.round(height * scale)),
    scale,
  };
}

export function xForActiveMs(activeMs: number, totalActiveMs: number, width: number): number {
  // At a width of 800, 2,500 of 10,000 ms lies at 200. A run without active time puts everything
  // at 0 instead of dividing by zero.
  return totalActiveMs > 0 ? (activeMs / totalActiveMs) * width : 0;
}

/** The event nearest to a place on the timeline, if one is near. */
export function hitTest(timeline: ReplayTimeline, x: number, width: number): number | null {
  let hit: number | null = null;
  let nearest = HIT_DISTANCE;
  timeline.events.forEach(({ activeMs }, index) => {
    const distance = Math.abs(xForActiveMs(activeMs, timeline.totalActiveMs, width) - x);
    // Between two events equally near, the later one wins, which is also the one drawn on top. A
    // distance of exactly 6 still counts.
    if (distance <= nearest) {
      nearest = distance;
      hit = index;
    }
  });
  return hit;
}

/** Draws all but the playhead, in CSS pixels. */
export function drawTimeline(
  context: CanvasRenderingContext2D,
  { events, pauseNotches, totalActiveMs }: ReplayTimeline,
  series: readonly WpmSample[],
  width: number,
): void {
  context.clearRect(0, 0, width, HEIGHT);
  if (series.length > 1) {
    // At least 1, so that a run with a speed of zero throughout doesn't divide by zero.
    const maxWpm = Math.max(1, ...series.map((sample) => sample.netWpm));
    const totalSeconds = totalActiveMs / 1000 || 1;
    context.strokeStyle = SPEED_COLOR;
    context.lineWidth = 1;
    context.beginPath();
    for (const { tSeconds, netWpm } of series) {
      // Canvas y grows downwards. The highest speed lands at 96 - 88 - 4 = 4 and a speed of zero
      // at 92, which keeps a margin at both edges.
      const y = HEIGHT - (netWpm / maxWpm) * (HEIGHT - 2 * LINE_MARGIN) - LINE_MARGIN;
      // On a fresh path the first lineTo only sets the starting point, so no moveTo is needed.
      context.lineTo((tSeconds / totalSeconds) * width, y);
    }
    context.stroke();
  }
  context.fillStyle = NOTCH_COLOR;
  for (const { activeMs, wide } of pauseNotches) {
    context.fillRect(xForActiveMs(activeMs, totalActiveMs, width), 0, wide ? 3 : 1, HEIGHT);
  }
  for (const { activeMs, record } of events) {
    context.fillStyle = DOT_COLORS[record.category];
    context.beginPath();
    const x = xForActiveMs(activeMs, totalActiveMs, width);
    context.arc(x, HEIGHT / 2, DOT_RADIUS, 0, 2 * Math.PI);
    context.fill();
  }
}
