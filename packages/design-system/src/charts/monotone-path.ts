/**
 * Turns points into the text of an SVG path, in the order given and without sorting, so x should
 * not decrease. Two points give a straight line; from three on, each interval becomes a cubic
 * curve whose handles follow the slopes at its ends.
 */
export interface Point {
  x: number;
  y: number;
}

const at = ({ x, y }: Point): string => `${x.toFixed(1)},${y.toFixed(1)}`;

/** A smooth SVG path through every point that never overshoots between two (after Steffen). */
export function monotonePath(points: readonly Point[]): string {
  const [first, second] = points;
  if (!first) return "";
  if (!second) return `M${at(first)}`;
  if (points.length === 2) return `M${at(first)} L${at(second)}`;

  const intervals = points.slice(1).map((end, index) => {
    const start = points[index] as Point;
    const width = end.x - start.x;
    // Two points at one x would divide by zero; slope 0 also makes the curve beside them start or
    // end level.
    return { start, end, width, slope: width === 0 ? 0 : (end.y - start.y) / width };
  });
  const slopeAt = (index: number): number => {
    const before = intervals[index - 1];
    const after = intervals[index];
    if (before && after) return interiorSlope(before, after);
    return (before ?? after)?.slope ?? 0;
  };

  const segments = intervals.map(({ start, end, width }, index) => {
    if (width === 0) return `L${at(end)}`;
    // Handles a third of the width away give the curve exactly the wanted slope at each end.
    const third = width / 3;
    const leave = { x: start.x + third, y: start.y + slopeAt(index) * third };
    const arrive = { x: end.x - third, y: end.y - slopeAt(index + 1) * third };
    return `C${at(leave)} ${at(arrive)} ${at(end)}`;
  });
  return [`M${at(first)}`, ...segments].join(" ");
}

interface Interval {
  width: number;
  slope: number;
}

function interiorSlope(before: Interval, after: Interval): number {
  if (before.slope * after.slope <= 0) return 0;
  const parabola =
    (before.slope * after.width + after.slope * before.width) / (before.width + after.width);
  const steepest = Math.min(Math.abs(before.slope), Math.abs(after.slope), Math.abs(parabola) / 2);
  return Math.sign(before.slope) * 2 * steepest;
}
