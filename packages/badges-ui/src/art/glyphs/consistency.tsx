/*
 * Holds the drawings for the consistency badges; two of them share the calendar, and unbroken uses
 * one link twice.
 */
import { box, circle, softPolygon } from "@quillfield/design-system/geometry";
import { Fill, Label, Line } from "../glyph-parts";
import { STAR } from "../shared-shapes";

/**
 * Path data can be joined end to end because each piece starts with its own M. The last three
 * pieces are the header rule and the two rings.
 */
const CALENDAR = `${box(48, 54, 64, 58, 8)}M48 70H112M64 47V58M96 47V58`;

/** Open where the other link, which is the same turned around, passes over it. */
const LINK = "M85.7 77.3A13 13 0 0 1 73 93H55A13 13 0 0 1 55 67H69";

/**
 * The turns of -45 and 135 in unbroken differ by 180 degrees, so each link's opening faces the
 * other link. The calendar of regular has three dots at 83 and two at 98.
 */
export const CONSISTENCY_GLYPHS = {
  on_fire: (
    <>
      <Fill d="M84 44Q86 58 98 68Q108 78 108 89A28 28 0 0 1 52 89Q52 76 62 66Q64 76 72 76Q82 62 84 44Z" />
      <Fill paint="ink" d="M80 82Q92 92 92 101A12 12 0 0 1 68 101Q68 92 80 82Z" />
    </>
  ),
  steadfast: (
    <>
      <Fill paint="ink" d={softPolygon(3, [44, 114], [74, 66], [88, 88], [96, 78], [116, 114])} />
      <Line d="M74 68V46" />
      <Fill d={softPolygon(2, [76, 44], [100, 53], [76, 62])} />
    </>
  ),
  unbroken: (
    <>
      <g transform="rotate(-45 80 80)">
        <Line width={7} d={LINK} />
      </g>
      <g transform="rotate(135 80 80)">
        <Line paint="accent" width={7} d={LINK} />
      </g>
    </>
  ),
  legendary: <Fill d={STAR} />,
  regular: (
    <>
      <Line d={CALENDAR} />
      <Fill
        d={
          [64, 80, 96].map((x) => circle(x, 83, 4.5)).join("") +
          circle(64, 98, 4.5) +
          circle(80, 98, 4.5)
        }
      />
    </>
  ),
  century_of_days: (
    <>
      <Line d={CALENDAR} />
      <Label accent y={99} size={19}>
        100
      </Label>
    </>
  ),
  devoted: <Fill d="M80 114L49 83A21.9 21.9 0 0 1 80 52A21.9 21.9 0 0 1 111 83Z" />,
};
