/*
 * Draws a one-off decorative burst of squares whose angles, colours and delays are computed once
 * at module load and handed to the CSS animation through inline styles.
 */
import type { CSSProperties } from "react";

const COUNT = 14;
const BURST = [
  "bg-signal-amber",
  "bg-signal-blue",
  "bg-signal-teal",
  "bg-signal-orange",
  "bg-signal-pink",
  "bg-signal-cyan",
];

/**
 * Odd squares lean 9° on and even ones 7° back: index 1 gives 25.7 + 9, rounded to 35. The angles
 * stay distinct, as the React keys need.
 */
const SQUARES = Array.from({ length: COUNT }, (_, index) => ({
  angle: Math.round((index * 360) / COUNT + (index % 2 === 1 ? 9 : -7)),
  color: BURST[index % BURST.length],
  delay: 100 + (index % 4) * 60,
}));

/** Keys that fly out from behind the results, once. */
export const ResultsBurst = () => (
  <div aria-hidden="true" className="pointer-events-none absolute inset-0 grid place-items-center">
    {SQUARES.map(({ angle, color, delay }) => (
      <span
        key={angle}
        className={`burst-square col-start-1 row-start-1 size-6 rounded-md shadow-sm ${color}`}
        style={{ "--angle": `${angle}deg`, animationDelay: `${delay}ms` } as CSSProperties}
      />
    ))}
  </div>
);
