import { MIN_CONSISTENCY_SAMPLES, type WpmSample } from "@quillfield/engine";
import { CHART, movingAverage } from "../chart/chart-geometry";

const CONSISTENCY_WINDOW = 5;

export interface SpeedPaths {
  /** Points as an SVG polyline takes them. */
  net: string;
  raw: string;
  /** Null for a run too short to speak of consistency. */
  consistency: string | null;
  errors: { x: number; y: number }[];
  yMax: number;
}

/** Holds a single second to the end of the chart: a point alone draws no line. */
export const withLine = (series: readonly WpmSample[]): readonly WpmSample[] =>
  series.length === 1
    ? series.concat(series.map((only) => ({ ...only, hasError: false })))
    : series;

/** Projects a run's seconds, evenly spread, into the speed chart's drawing box. */
export function seriesToPaths(series: readonly WpmSample[]): SpeedPaths {
  const { width, height, padLeft, padRight, padTop, padBottom } = CHART;
  const highest = series.reduce((max, { rawWpm, netWpm }) => Math.max(max, rawWpm, netWpm), 10);
  const yMax = highest * 1.05;
  const plotWidth = width - padLeft - padRight;
  const plotHeight = height - padTop - padBottom;

  const x = (index: number) => padLeft + (index / Math.max(1, series.length - 1)) * plotWidth;
  const y = (wpm: number) => padTop + plotHeight - (wpm / yMax) * plotHeight;
  const points = (values: readonly number[]) =>
    values.map((wpm, index) => `${x(index).toFixed(1)},${y(wpm).toFixed(1)}`).join(" ");

  const netValues = series.map((sample) => sample.netWpm);
  return {
    net: points(netValues),
    raw: points(series.map((sample) => sample.rawWpm)),
    consistency:
      series.length < MIN_CONSISTENCY_SAMPLES
        ? null
        : points(movingAverage(netValues, CONSISTENCY_WINDOW)),
    errors: series.flatMap(({ rawWpm, hasError }, index) =>
      hasError ? [{ x: x(index), y: y(rawWpm) }] : [],
    ),
    yMax,
  };
}
