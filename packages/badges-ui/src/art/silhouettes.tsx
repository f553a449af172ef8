/*
 * Gives each category its outline, as a function of the class name, so the medallion can draw the
 * same shape as face, milling and plate.
 */
import type { BadgeCategory } from "@quillfield/badges";
import { burst, hexagon } from "@quillfield/design-system/geometry";
import type { ReactElement } from "react";

/**
 * Each point turns into "x,y" when joined, which is the form the points attribute takes.
 */
const HEXAGON = hexagon(72).join(" ");
/**
 * The tips reach 76, and half of the face's stroke of 6 brings them to about 79, still inside the
 * 160 box.
 */
export const BURST = burst(12, 76, 65).join(" ");
const SHIELD = "M80 8L142 30V84C142 120 112 142 80 154C48 142 18 120 18 84V30Z";

/** A medal's outline tells its category. */
export const SILHOUETTE: Readonly<Record<BadgeCategory, (className: string) => ReactElement>> = {
  speed: (className) => <polygon className={className} points={HEXAGON} />,
  accuracy: (className) => <circle className={className} cx={80} cy={80} r={72} />,
  volume: (className) => (
    <rect className={className} x={12} y={12} width={136} height={136} rx={30} />
  ),
  consistency: (className) => <path className={className} d={SHIELD} />,
  competition: (className) => <polygon className={className} points={BURST} />,
  // Turned by 45 degrees, the corners would reach 75 from the centre; the rounding brings them
  // back to about 66.
  journey: (className) => (
    <rect
      className={className}
      x={27}
      y={27}
      width={106}
      height={106}
      rx={22}
      transform="rotate(45 80 80)"
    />
  ),
};
