/*
 * Holds the drawings for the speed badges, again as layers that take their colours from the
 * medal's classes.
 */
import { circle, polar, softPolygon, sparkle } from "@quillfield/design-system/geometry";
import { Fill, Label, Line } from "../glyph-parts";

/** Eight teeth, each a little narrower at its end. */
const GEAR = softPolygon(
  3,
  ...Array.from({ length: 8 }, (_, tooth) => tooth * 45).flatMap((angle) => [
    polar(angle - 13, 25),
    polar(angle - 9, 35),
    polar(angle + 9, 35),
    polar(angle + 13, 25),
  ]),
);

/**
 * First_gear paints a hole of radius 15 over the gear and then a hub of 9, which leaves a ring of
 * 6 in the plate's colour. The bars of storm shorten from 56 to 46, 31 and 15; they lie 15 apart
 * at a width of 9, so 6 stays free between them. Takeoff's cut line has to follow the fill that it
 * creases.
 */
export const SPEED_GLYPHS = {
  first_gear: (
    <>
      <Fill paint="ink" d={GEAR} />
      <Fill paint="cut" d={circle(80, 80, 15)} />
      <Fill d={circle(80, 80, 9)} />
    </>
  ),
  takeoff: (
    <>
      <Fill d={softPolygon(2, [108, 47], [48, 66], [68, 76], [82, 100])} />
      <Line paint="cut" width={4} d="M68 77L100 54" />
      <Line d="M60 111H100" />
    </>
  ),
  cruising: (
    <>
      <Line width={7} d="M48 65H85A9.5 9.5 0 1 0 75.5 55.5" />
      <Line width={7} paint="accent" d="M48 80H112" />
      <Line width={7} d="M48 95H91A9.5 9.5 0 1 1 81.5 104.5" />
    </>
  ),
  storm: (
    <>
      <Line width={9} d="M52 51H108" />
      <Line width={9} paint="accent" d="M60 66H106" />
      <Line width={9} d="M68 81H99" />
      <Line width={9} paint="accent" d="M73 96H88" />
      <Fill paint="ink" d={circle(75, 110, 4.5)} />
    </>
  ),
  supersonic: (
    <>
      <Fill d={circle(96, 64, 18)} />
      <Line width={7} d="M75 85L51 109M70 66L55 81M94 90L79 105" />
    </>
  ),
  lightspeed: (
    <>
      <Fill d={sparkle(88, 80, 28)} />
      <Line d="M47 66H68M47 80H55M47 94H68" />
    </>
  ),
  clean_century: (
    <>
      <Line paint="accent" d={circle(80, 80, 31)} />
      <Label y={88} size={22}>
        100
      </Label>
    </>
  ),
};
