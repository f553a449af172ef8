/*
 * Draws the net speed of two runs over time as two SVG lines with a legend below. The longest time
 * and the highest speed are taken over both series together, and curvePoints then maps each series
 * onto the same drawing area, so that equal heights mean equal speeds.
 */
import type { WpmSample } from "@quillfield/engine";

const WIDTH = 800;
const HEIGHT = 140;
/**
 * The two colours also serve as React keys for the lines and the legend entries, so they must
 * differ.
 */
const PRIMARY = "#6366f1";
const COMPARE = "#f97316";

export interface CompareCurve {
  label: string;
  series: readonly WpmSample[];
}

export interface WpmCompareChartProps {
  primary: CompareCurve;
  compare: CompareCurve;
}

/**
 * SVG's y axis points down, so the speed is taken off the height. On 800 by 140, with maxima of 60
 * seconds and 100 wpm, a sample at 30 seconds and 50 wpm lands at x 400, y 70. Both maxima must be
 * above zero.
 */
export function curvePoints(
  series: readonly WpmSample[],
  maxSeconds: number,
  maxWpm: number,
  width: number,
  height: number,
): { x: number; y: number }[] {
  return series.map(({ tSeconds, netWpm }) => ({
    x: (tSeconds * width) / maxSeconds,
    y: height - (netWpm * height) / maxWpm,
  }));
}

/** Two speed curves on one scale of time and speed. */
export function WpmCompareChart({ primary, compare }: WpmCompareChartProps) {
  const samples = [...primary.series, ...compare.series];
  // The floor of 1 keeps the divisors in curvePoints above zero when both series are empty or hold
  // only zeros.
  const maxSeconds = Math.max(1, ...samples.map((sample) => sample.tSeconds));
  const maxWpm = Math.max(1, ...samples.map((sample) => sample.netWpm));
  const curves = [
    { ...primary, color: PRIMARY },
    { ...compare, color: COMPARE },
  ];
  return (
    <div className="flex flex-col gap-3">
      <svg
        role="img"
        aria-label="Words per minute of both runs"
        viewBox={`0 0 ${WIDTH} ${HEIGHT}`}
        preserveAspectRatio="none"
        className="w-full overflow-visible"
        style={{ height: HEIGHT }}
      >
        {curves.map(({ series, color }) => (
          <polyline
            key={color}
            points={curvePoints(series, maxSeconds, maxWpm, WIDTH, HEIGHT)
              .map(({ x, y }) => `${x},${y}`)
              .join(" ")}
            fill="none"
            stroke={color}
            strokeWidth={2}
            strokeLinejoin="round"
            vectorEffect="non-scaling-stroke"
          />
        ))}
      </svg>
      <ul className="flex flex-wrap gap-x-6 gap-y-1 text-muted-foreground text-xs">
        {curves.map(({ label, color }) => (
          <li key={color} className="flex items-center gap-2">
            <span className="size-2.5 rounded-xs" style={{ backgroundColor: color }} />
            {label}
          </li>
        ))}
      </ul>
    </div>
  );
}
