/*
 * Shows the keys of a run over time, with a playhead that follows playback. The canvas is memoised
 * on its data, and the playhead is a separate element moved by a transform, so a new elapsed time
 * draws no dots. Inside the canvas one layout effect measures the size and keeps it in state, and
 * another draws whenever that size, the timeline or the series changes. Pointer positions go the
 * opposite way: a click becomes an active time, a hover the index of a nearby event or null.
 */
import { AnalyticsControl } from "@quillfield/analytics";
import type { WpmSample } from "@quillfield/engine";
import { type MouseEvent, memo, useLayoutEffect, useRef, useState } from "react";
import type { ReplayTimeline } from "../timeline/build-timeline";
import { backingSize, drawTimeline, HEIGHT, hitTest, xForActiveMs } from "./timeline-geometry";

/**
 * The memo compares these by identity. A callback made anew on each render would render the canvas
 * component again, and a new timeline or series object would also draw everything again.
 */
interface TimelineCanvasProps {
  timeline: ReplayTimeline;
  series: readonly WpmSample[];
  onSeek: (activeMs: number) => void;
  onHoverEvent?: (eventIndex: number | null) => void;
}

export interface TimelineProps extends TimelineCanvasProps {
  elapsedMs: number;
}

export function Timeline({ elapsedMs, ...props }: TimelineProps) {
  // With a width of 100 the position comes out as a percentage: 2,500 of 10,000 ms gives 25. The
  // overlay it moves is as wide as the timeline, so its left edge, where the line sits, ends up at
  // that share.
  const share = xForActiveMs(elapsedMs, props.timeline.totalActiveMs, 100);
  return (
    <div className="relative overflow-hidden rounded-xl border bg-card">
      <TimelineCanvas {...props} />
      <div
        aria-hidden="true"
        className="pointer-events-none absolute inset-0"
        style={{ transform: `translateX(${share}%)` }}
      >
        <div className="h-full w-[1.5px] bg-[#111827] dark:bg-foreground" />
      </div>
    </div>
  );
}

/** Apart from the playhead, which moves on every frame while thousands of dots stand still. */
const TimelineCanvas = memo(function TimelineCanvas({
  timeline,
  series,
  onSeek,
  onHoverEvent,
}: TimelineCanvasProps) {
  const canvasRef = useRef<HTMLCanvasElement>(null);
  // The width is 0 until the canvas has been measured, and nothing is drawn before then.
  const [size, setSize] = useState({ width: 0, ratio: 1 });

  useLayoutEffect(() => {
    const canvas = canvasRef.current;
    if (!canvas) return;
    // The ratio is read along with the width, since it can change while the width in CSS pixels
    // stays the same.
    const measure = () => setSize({ width: canvas.clientWidth, ratio: devicePixelRatio });
    measure();
    if (typeof ResizeObserver === "undefined") return;
    const observer = new ResizeObserver(measure);
    // In device pixels, so that a move to another screen counts as well.
    observer.observe(canvas, { box: "device-pixel-content-box" });
    return () => observer.disconnect();
  }, []);

  useLayoutEffect(() => {
    const canvas = canvasRef.current;
    const context = size.width > 0 && canvas?.getContext("2d");
    if (!canvas || !context) return;
    const { width, height, scale } = backingSize(size.width, HEIGHT, size.ratio);
    // Setting the size clears the canvas and resets its transform. The scaling therefore has to
    // come afterwards, and it doesn't add up from one drawing to the next.
    canvas.width = width;
    canvas.height = height;
    context.scale(scale, scale);
    drawTimeline(context, timeline, series, size.width);
  }, [timeline, series, size]);

  // Counted from the canvas's left edge in CSS pixels, the unit that hitTest and the measured
  // width use.
  const pointerX = (event: MouseEvent) =>
    event.clientX - event.currentTarget.getBoundingClientRect().left;

  // A click at 200 on a canvas 800 wide, in a run of 60,000 ms, seeks to 15,000. Before the canvas
  // has a width, a click seeks to 0. Without a hover callback no mouse handlers are attached for
  // it.
  return (
    <canvas
      ref={canvasRef}
      role="img"
      aria-label="Keys over time"
      className="block w-full cursor-pointer"
      style={{ height: HEIGHT }}
      data-analytics={AnalyticsControl.ReplayTimelineSeek}
      onClick={(event) =>
        onSeek(size.width > 0 ? (pointerX(event) / size.width) * timeline.totalActiveMs : 0)
      }
      onMouseMove={
        onHoverEvent && ((event) => onHoverEvent(hitTest(timeline, pointerX(event), size.width)))
      }
      onMouseLeave={onHoverEvent && (() => onHoverEvent(null))}
    />
  );
});
