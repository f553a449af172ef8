/*
 * Draws a run's speed on screen, as SVG lines with a legend below. The series is projected into
 * the chart's fixed box, and the SVG stretches that box to the width it gets.
 */
import type { WpmSample } from "@quillfield/engine";
import { useMemo } from "react";
import { CHART } from "../chart/chart-geometry";
import { seriesToPaths, withLine } from "./series-to-paths";

export function SpeedChart({ series }: { series: readonly WpmSample[] }) {
  // Runs before the check for an empty series, as hooks may not be skipped; the projection copes
  // with one and returns empty paths.
  const { raw, consistency, net, errors } = useMemo(
    () => seriesToPaths(withLine(series)),
    [series],
  );
  if (series.length === 0) return null;
  // Later shapes cover earlier ones, so the net line lies over the other two and the error marks
  // over all. Each sample has its own x, which makes it fit as a key.
  return (
    <figure className="flex flex-col gap-3">
      <svg
        role="img"
        aria-label="Words per minute over time"
        viewBox={`0 0 ${CHART.width} ${CHART.height}`}
        preserveAspectRatio="none"
        className="h-56 w-full"
        fill="none"
        strokeLinejoin="round"
      >
        <polyline points={raw} className="stroke-muted-foreground/70" strokeWidth={2.5} />
        {consistency !== null && (
          <polyline
            points={consistency}
            className="text-primary opacity-60"
            stroke="currentColor"
            strokeWidth={2}
            strokeDasharray="7 6"
          />
        )}
        <polyline points={net} className="text-primary" stroke="currentColor" strokeWidth={3.5} />
        {errors.map(({ x, y }) => (
          <text
            key={x}
            x={x}
            y={y}
            textAnchor="middle"
            dominantBaseline="central"
            fontSize={16}
            className="fill-destructive font-bold"
          >
            ×
          </text>
        ))}
      </svg>
      <figcaption className="flex flex-wrap gap-x-5 gap-y-1 text-muted-foreground text-xs">
        <span className="text-primary">— net wpm</span>
        <span>— raw wpm</span>
        {consistency !== null && <span className="text-primary">-- consistency</span>}
        <span className="text-destructive">× error</span>
      </figcaption>
    </figure>
  );
}
