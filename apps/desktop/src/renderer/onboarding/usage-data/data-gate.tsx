/*
 * Draws a decorative figure, hidden from assistive technology, of labelled pills that set off from
 * the left of a card towards a gate. The distances follow from the card's width and reach each
 * pill as CSS variables, beside its own delay.
 */
import { cn } from "@quillfield/design-system";
import type { CSSProperties } from "react";
import { ScreenLabel } from "../parts/screen-text";

/** The card that the figure fills. */
export const CARD_WIDTH = 460;
/**
 * Offsets from the figure's top in pixels. They are 40 apart, which leaves room for a pill's
 * height.
 */
const LANE_TOP = [42, 82, 122] as const;
/**
 * Comes to 281. A blocked pill therefore travels 147, and its right edge stops at 16 + 147 + 110 =
 * 273, 8 short of the gate.
 */
const GATE_X = Math.round(CARD_WIDTH * 0.61);
const PILL_WIDTH = 110;
const PILL_X = 16;
/** Up to the gate, and out of the card. */
const BLOCKED_TRAVEL = GATE_X - 8 - PILL_X - PILL_WIDTH;
/**
 * Comes to 390, which takes a pill's right edge to 516, 56 beyond the card.
 */
const PASSING_TRAVEL = CARD_WIDTH + 56 - PILL_X - PILL_WIDTH;
/** Where what has passed stands for users who want no motion. */
const PASSED = GATE_X + 24 - PILL_X;

interface Pill {
  label: string;
  lane: 0 | 1 | 2;
  delay: number;
  allowed: boolean;
}

/**
 * Where two pills share a lane, one passes and one is blocked, so without motion they rest on
 * either side of the gate and don't overlap. The labels are React keys and must differ.
 */
const PILLS: readonly Pill[] = [
  { label: "screen viewed", lane: 0, delay: 0, allowed: true },
  { label: "your typed text", lane: 1, delay: 1200, allowed: false },
  { label: "drill finished", lane: 2, delay: 2400, allowed: true },
  { label: "app version", lane: 1, delay: 4000, allowed: true },
  { label: "replays", lane: 0, delay: 4200, allowed: false },
];

/** Shows what leaves the user's machine, and what is kept from it. */
export const DataGate = () => (
  <div aria-hidden="true" className="relative h-[168px] overflow-hidden border-b bg-muted/40">
    <ScreenLabel className="absolute start-4 top-3.5">Your machine</ScreenLabel>
    <ScreenLabel className="absolute end-4 top-3.5">Analytics</ScreenLabel>
    <div
      className="absolute top-9 bottom-3.5 w-[3px] rounded-full bg-foreground/25"
      style={{ left: GATE_X }}
    />
    {PILLS.map(({ label, lane, delay, allowed }) => (
      <span
        key={label}
        className={cn(
          "absolute grid h-7 place-items-center rounded-full border font-medium text-xs",
          allowed
            ? "gate-pill-passing border-success/60 bg-success/8 text-success motion-reduce:translate-x-(--passed)"
            : "gate-pill-blocked border-destructive/60 bg-destructive/8 text-destructive motion-reduce:translate-x-(--travel)",
        )}
        style={
          {
            left: PILL_X,
            top: LANE_TOP[lane],
            width: PILL_WIDTH,
            animationDelay: `${delay}ms`,
            "--travel": `${allowed ? PASSING_TRAVEL : BLOCKED_TRAVEL}px`,
            "--passed": `${PASSED}px`,
          } as CSSProperties
        }
      >
        {label}
      </span>
    ))}
  </div>
);
