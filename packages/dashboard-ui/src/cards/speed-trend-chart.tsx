/*
 * Turns the folded stats into chart series: the trend itself and a flat line at the best speed
 * over the same x values. Days count from 0 in the data and from 1 on the axis.
 */
import { type ChartSeries, LineChart, signal } from "@quillfield/design-system";
import type { DashboardStats } from "../data/fold-dashboard-stats";

/** The mean speed of each practice day, against the fastest run. */
export function SpeedTrendChart({ trend, bestWpm }: Pick<DashboardStats, "trend" | "bestWpm">) {
  const series: ChartSeries[] = [
    { userId: "you", label: "Daily average", color: signal.blue, points: [...trend] },
  ];
  // One point makes no line, so the best is left out until there are two practice days.
  if (bestWpm !== null && trend.length > 1) {
    series.push({
      userId: "best",
      label: "Your fastest run",
      color: signal.slate,
      points: trend.map(({ x }) => ({ x, y: bestWpm })),
    });
  }
  return (
    <LineChart
      series={series}
      yLabel="Net WPM"
      xLabel="Practice day"
      xTickLabel={(x) => String(Math.round(x) + 1)}
      emptyLabel="No finished sessions yet — your first one starts the line."
    />
  );
}
