/**
 * Turns the speeds of a run into a line within a box of 100 by 30 units, stretched to the width at
 * hand. Fewer than two values draw nothing, as a single one would divide 0 by 0 for its x.
 */
const WIDTH = 100;
const HEIGHT = 30;

/** The pace of a run, from its slowest second at the bottom to its fastest at the top. */
export function Sparkline({ series }: { series: readonly number[] }) {
  if (series.length < 2) return null;
  const slowest = Math.min(...series);
  // An even run has a span of 0; dividing by 1 instead keeps NaN out and lays the line along the
  // bottom.
  const span = Math.max(...series) - slowest || 1;
  const points = series.map((wpm, index) => {
    const x = (index / (series.length - 1)) * WIDTH;
    // SVG counts y downwards, hence the subtraction. One unit stays free at either edge: the
    // fastest second lands at 30 - 28 - 1 = 1, the slowest at 30 - 0 - 1 = 29.
    const y = HEIGHT - ((wpm - slowest) / span) * (HEIGHT - 2) - 1;
    return `${x.toFixed(2)},${y.toFixed(2)}`;
  });
  return (
    <div className="flex flex-col gap-2">
      <p className="text-muted-foreground text-xs">Pace through the run</p>
      <svg
        aria-hidden="true"
        viewBox={`0 0 ${WIDTH} ${HEIGHT}`}
        preserveAspectRatio="none"
        className="h-10 w-full overflow-visible text-primary"
      >
        <polyline
          points={points.join(" ")}
          fill="none"
          stroke="currentColor"
          strokeWidth={1.2}
          strokeLinejoin="round"
          strokeLinecap="round"
          vectorEffect="non-scaling-stroke"
        />
      </svg>
    </div>
  );
}
