/*
 * Draws one or more series as a line chart with axes, grid and legend, or a short message when
 * there is nothing to draw. seriesToPaths does the geometry once for all series, and its ranges
 * and ticks then place both the SVG shapes and the HTML labels, which keeps the two aligned. The
 * SVG is stretched to its box without keeping its proportions, so text stays outside it and
 * strokes are set not to scale. Paths come back in the order of the series, which is why keys are
 * looked up by index.
 */
import { cn } from "../cn";
import { lineColor } from "./data-colors";
import { type ChartSeries, LINE_CHART, seriesToPaths } from "./series-to-paths";

interface LineChartProps {
  series: readonly ChartSeries[];
  /**
   * Null, or an id that no series has, draws them all alike at full strength.
   */
  highlightUserId?: string | null;
  /**
   * Stands above the axis and also opens the drawing's accessible name.
   */
  yLabel?: string;
  xLabel?: string;
  /**
   * Gets the tick in the data's own units, not its place on the drawing.
   */
  xTickLabel?: (x: number) => string;
  emptyLabel?: string;
}

/**
 * A share of 0.25 becomes "25%".
 */
const percent = (share: number): string => `${share * 100}%`;

export function LineChart({
  series,
  highlightUserId,
  yLabel = "WPM",
  xLabel,
  xTickLabel = (x) => String(Math.round(x)),
  emptyLabel = "No data yet.",
}: LineChartProps) {
  // Holds for an empty list of series too. A series without points beside one that has some is
  // kept, with an empty path and its legend entry.
  if (series.every(({ points }) => points.length === 0)) {
    return <p className="text-muted-foreground text-sm">{emptyLabel}</p>;
  }

  const { paths, yMax, yTicks, xMin, xMax, xTicks } = seriesToPaths(series, highlightUserId);
  // Asks the paths rather than the id, so an id that matches nothing doesn't fade the whole chart.
  const fadeOthers = paths.some(({ highlighted }) => highlighted);
  // Zero when all points share one x; the label positions below must then not divide by it.
  const span = xMax - xMin;
  // Its value is written beside the dot when the span is zero. The 14rem used there is the height
  // of h-56, so 50 on an axis up to 60 stands 2.33rem from the top, level with the dot.
  const first = series[0]?.points[0];

  return (
    <div data-slot="line-chart" className="flex flex-col gap-2 text-xs tabular-nums">
      <span className="text-muted-foreground">{yLabel}</span>
      <div className="flex gap-2">
        <div aria-hidden="true" className="relative h-56 w-8 shrink-0 text-muted-foreground">
          {yTicks.map((tick) => (
            <span
              key={tick}
              className="absolute end-0 -translate-y-1/2"
              style={{ top: percent(1 - tick / yMax) }}
            >
              {tick}
            </span>
          ))}
        </div>
        <div className="relative min-w-0 flex-1">
          {first && span === 0 && (
            <span
              aria-hidden="true"
              className="absolute start-4 -translate-y-1/2 font-bold text-sm"
              style={{ top: `${14 * (1 - first.y / yMax)}rem` }}
            >
              {Math.round(first.y)}
            </span>
          )}
          <svg
            role="img"
            aria-label={`${yLabel} across ${series.map(({ label }) => label).join(" and ")}`}
            viewBox={`0 0 ${LINE_CHART.width} ${LINE_CHART.height}`}
            preserveAspectRatio="none"
            className="block h-56 w-full overflow-visible border-border border-s border-b"
          >
            {yTicks
              .filter((tick) => tick !== 0)
              .map((tick) => {
                // Tick 20 on an axis up to 60 lies at 160 of 240, the same share as its label's
                // 66.7%. Zero is left out because the bottom border already marks it.
                const y = LINE_CHART.height * (1 - tick / yMax);
                return (
                  <line
                    key={tick}
                    x1={0}
                    x2={LINE_CHART.width}
                    y1={y}
                    y2={y}
                    strokeWidth={1}
                    vectorEffect="non-scaling-stroke"
                    className="stroke-border/50"
                  />
                );
              })}
            {paths.map(({ color, highlighted, d, isPoint }, index) => (
              <path
                key={series[index]?.userId}
                // A line of no length is drawn as the round end that it has, a move alone not at all.
                d={isPoint ? `${d}h0` : d}
                fill="none"
                stroke={color ? lineColor(color) : "currentColor"}
                strokeWidth={(highlighted ? 3 : 1.5) * (isPoint ? 8 : 1)}
                strokeLinejoin="round"
                strokeLinecap="round"
                vectorEffect="non-scaling-stroke"
                opacity={fadeOthers && !highlighted ? 0.35 : 1}
              />
            ))}
          </svg>
          <div aria-hidden="true" className="relative mt-2 h-4 text-muted-foreground">
            {xTicks.map((tick, index) => (
              <span
                key={tick}
                className={cn(
                  "absolute whitespace-nowrap",
                  index > 0 &&
                    (index === xTicks.length - 1 ? "-translate-x-full" : "-translate-x-1/2"),
                )}
                style={{ left: percent(span === 0 ? 0 : (tick - xMin) / span) }}
              >
                {xTickLabel(tick)}
              </span>
            ))}
          </div>
          {xLabel && <p className="mt-1 text-center text-muted-foreground">{xLabel}</p>}
        </div>
      </div>
      <ul className="flex flex-wrap gap-x-4 gap-y-1 ps-10">
        {paths.map(({ label, color, highlighted }, index) => (
          <li key={series[index]?.userId} className="flex items-center gap-1.5">
            <span
              aria-hidden="true"
              className="size-2 rounded-full"
              style={{ backgroundColor: color ? lineColor(color) : "currentColor" }}
            />
            <span className={highlighted ? "font-medium" : "text-muted-foreground"}>{label}</span>
          </li>
        ))}
      </ul>
    </div>
  );
}
