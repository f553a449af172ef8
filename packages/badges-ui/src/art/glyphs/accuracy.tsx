/*
 * Holds the drawings for the accuracy badges, built from the shared line, fill and label parts.
 * Their classes leave the colours to the medal, and later shapes cover earlier ones.
 */
import { circle, hexagon, polygon, softPolygon } from "@quillfield/design-system/geometry";
import { Fill, Label, Line } from "../glyph-parts";
import { TARGET_TICKS } from "../shared-shapes";

/**
 * Keys are badge ids. In sharpshooter the cut line must come between the rings and the arrow: it
 * is 9 wide under a line of 5, which leaves a gap of 2 on either side. Marksman's outer ring
 * reaches 32 + 3.5 = 35.5 from the centre, just within the square from 44 to 116.
 */
export const ACCURACY_GLYPHS = {
  steady_hand: (
    <>
      <Line width={7} d={circle(80, 80, 23)} />
      <Line width={7} d={TARGET_TICKS} />
      <Fill d={circle(80, 80, 9)} />
    </>
  ),
  sharpshooter: (
    <>
      <Line d={circle(74, 86, 27)} />
      <Line paint="accent" d={circle(74, 86, 13)} />
      <Line paint="cut" width={9} d="M84 76L100 60" />
      <Line d="M74 86L112 48M100 48V60H112" />
    </>
  ),
  marksman: (
    <>
      <Line width={7} d={circle(80, 80, 32)} />
      <Line width={7} paint="accent" d={circle(80, 80, 19)} />
      <Fill d={circle(80, 80, 8)} />
    </>
  ),
  diamond_fingers: (
    <>
      <Fill d={softPolygon(3, [60, 52], [100, 52], [116, 73], [80, 114], [44, 73])} />
      <Line paint="cut" width={4} d="M44 73H116M66 73L80 102L94 73L80 52L66 73" />
    </>
  ),
  flawless_25: (
    <>
      <Line paint="accent" d={polygon(...hexagon(35))} />
      <Label y={89} size={26}>
        25
      </Label>
    </>
  ),
  in_the_groove: (
    <>
      <Line width={7} d="M48 80A16 28 0 0 1 80 80A16 28 0 0 0 112 80" />
      <Fill d={circle(64, 81, 7) + circle(96, 79, 7)} />
    </>
  ),
  unshakeable: (
    <>
      <Fill d={softPolygon(5, [44, 103], [48, 76], [66, 55], [92, 51], [112, 70], [116, 103])} />
      <Line paint="cut" width={4} d="M90 50L82 66L94 76L90 86M47 82L60 88L59 96" />
      <Line d="M46 112H114" />
    </>
  ),
};
