/*
 * Covers the window with blank keycaps whose animation delays grow with their distance from the
 * middle, which makes the wave. The grid comes from buildGrid and follows the viewport's size.
 */
import { useMemo } from "react";
import { useViewport } from "../use-viewport";
import { BLEED, buildGrid, CAP, GAP } from "./build-grid";

/** Blank keys behind the welcome, which a wave passes through from the middle. */
export function RippleBackdrop() {
  const { width, height } = useViewport();
  // The row count isn't needed, as the grid wraps after each full row. A window of 1000 × 700
  // gives 12 columns and 108 delays, thus 9 rows.
  const { columns, delays } = useMemo(() => buildGrid(width, height), [width, height]);
  return (
    <div
      aria-hidden="true"
      className="pointer-events-none absolute inset-0 overflow-hidden opacity-85 [mask-image:radial-gradient(ellipse_70%_75%_at_center,transparent_38%,black_95%)]"
    >
      <div
        className="absolute grid"
        style={{
          left: -BLEED.x,
          top: -BLEED.y,
          gap: GAP,
          gridTemplateColumns: `repeat(${columns}, ${CAP}px)`,
          gridAutoRows: CAP,
        }}
      >
        {delays.map((delay, key) => (
          <span
            // biome-ignore lint/suspicious/noArrayIndexKey: the keys have no other name
            key={key}
            className="ripple-key keycap keycap-plain rounded-2xl [--keycap-depth:4px]"
            style={{ animationDelay: `${delay}s` }}
          />
        ))}
      </div>
    </div>
  );
}
