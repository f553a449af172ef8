import { niceScale, xAxisTicks } from "./chart-scales";
import { monotonePath, type Point } from "./monotone-path";

export interface ChartSeries {
  userId: string;
  label: string;
  /** A CSS colour; empty for the current text colour. */
  color: string;
  points: readonly Point[];
}

/** The drawing's own units, not pixels: it is stretched to whatever room it has. */
export const LINE_CHART = { width: 640, height: 240 } as const;

interface ChartPath {
  label: string;
  color: string;
  highlighted: boolean;
  d: string;
  /** A single point, which has no line to draw. */
  isPoint: boolean;
}

export function seriesToPaths(series: readonly ChartSeries[], highlightUserId?: string | null) {
  let [xMin, xMax, dataMax] = [Number.POSITIVE_INFINITY, Number.NEGATIVE_INFINITY, 0];
  for (const { points } of series) {
    for (const { x, y } of points) {
      xMin = Math.min(xMin, x);
      xMax = Math.max(xMax, x);
      dataMax = Math.max(dataMax, y);
    }
  }
  if (xMin > xMax) [xMin, xMax] = [0, 1];
  const { max: yMax, ticks: yTicks } = niceScale(dataMax);
  const span = xMax - xMin;

  // Projected before it is smoothed, so that the curve's shape doesn't depend on the data's units.
  const project = ({ x, y }: Point): Point => ({
    x: span === 0 ? 0 : ((x - xMin) / span) * LINE_CHART.width,
    y: LINE_CHART.height - (y / yMax) * LINE_CHART.height,
  });
  const paths = series.map(
    ({ userId, label, color, points }): ChartPath => ({
      label,
      color,
      highlighted: highlightUserId != null && highlightUserId === userId,
      d: monotonePath(points.map(project)),
      isPoint: points.length === 1,
    }),
  );
  return { paths, yMax, yTicks, xMin, xMax, xTicks: xAxisTicks(xMin, xMax) };
}
