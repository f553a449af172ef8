/*
 * Holds the drawings for the volume badges; most are a number over a rule, made by num.
 */
import { box, circle, polygon } from "@quillfield/design-system/geometry";
import { Fill, Line, num } from "../glyph-parts";

/**
 * Labels of three characters take size 26 instead of 30 to fit. In iron_fingers the outlined boxes
 * are 26 wide plus a line of 5, which matches the filled ones at 31.
 */
export const VOLUME_GLYPHS = {
  warming_up: num("10"),
  century_club: num("100", 26),
  iron_fingers: (
    <>
      <Line d={box(48.5, 48.5, 26, 26, 6) + box(85.5, 85.5, 26, 26, 6)} />
      <Fill d={box(83, 46, 31, 31, 8) + box(46, 83, 31, 31, 8)} />
    </>
  ),
  marathoner: num("1K"),
  chars_25k: num("25K", 26),
  chars_100k: (
    <>
      <Line d="M80 60A44 44 0 0 0 46 54V100A44 44 0 0 1 80 108A44 44 0 0 1 114 100V54A44 44 0 0 0 80 60" />
      <Line paint="accent" width={7} d="M80 61V106" />
    </>
  ),
  chars_1m: num("1M"),
  two_hours: (
    <>
      <Line d={circle(80, 80, 33)} />
      <Line paint="accent" width={7} d="M80 59V80L94 72" />
    </>
  ),
  ten_hours: (
    <>
      <Line width={7} d="M54 48H106M54 112H106" />
      <Line d="M60 48V58L80 80L100 58V48M60 112V102L80 80L100 102V112" />
      <Fill d={polygon([80, 90], [96, 108], [64, 108])} />
    </>
  ),
  fifty_hours: num("50h", 26),
};
