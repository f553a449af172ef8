import { signal } from "@quillfield/design-system";
import { circle, sparkle } from "@quillfield/design-system/geometry";
import { PLANET } from "./bodies";
import { Fill, Stroke } from "./shapes";

/** A place in orbit that nothing has taken yet. */
export const EmptyOrbit = ({ className }: { className?: string }) => (
  <svg viewBox="0 0 320 200" aria-hidden="true" focusable="false" className={className}>
    <Stroke
      d="M20 100a140 70 0 1 0 280 0a140 70 0 1 0 -280 0"
      color="var(--muted-foreground)"
      width={2.5}
      dashes="1 9"
    />
    <g transform="translate(80 20)">{PLANET}</g>
    <Fill d={circle(262, 53, 24)} color="var(--background)" />
    <Stroke d={circle(262, 53, 21)} color={signal.amber} width={3} dashes="7 8" />
    <Stroke d="M262 44V62M253 53H271" color={signal.amber} width={4} />
    <Fill d={sparkle(44, 24, 9) + sparkle(286, 172, 7)} color={signal.amber} />
  </svg>
);
