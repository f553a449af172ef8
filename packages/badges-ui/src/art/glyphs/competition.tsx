/*
 * Holds the drawings for the competition badges, which badge-glyph merges into the map of all
 * glyphs. Each is a static element made of lines, fills and labels in the medal's 160-unit space,
 * coloured through classes. Where shapes overlap, the order of the elements is part of the
 * drawing: a "cut" shape takes the plate's colour and so looks like a hole, but it hides just what
 * was painted before it. Moving one ahead of its neighbours makes the hole vanish.
 */
import { box, burst, circle, softPolygon, sparkle } from "@quillfield/design-system/geometry";
import { Fill, Label, Line } from "../glyph-parts";
import { BOLT } from "../shared-shapes";

// biome-ignore format: up the left wall, along the battlements, down the right wall
const CASTLE = softPolygon(
  2,
  [48, 112], [48, 70], [59, 70], [59, 79], [70, 79], [70, 70],
  [90, 70], [90, 79], [101, 79], [101, 70], [112, 70], [112, 112],
);

/**
 * Round caps lengthen dashes by the line's width: road_warrior's "9 14" at width 7 shows marks of
 * 16 with gaps of 7. In hypercharged the bolt shrinks to .72, so its tip at y 44 lands at 54.08,
 * inside the ring. Globetrotter's ring comes last to cover the ends of the lines that meet it at
 * 47 and 113. Ribbons in weekly_warrior and podium_finisher come first, so the disc hides their
 * upper ends. Dynasty's gate runs to 115, past the wall's foot at 112, so no sliver is left below
 * it. The bars of podium_regular and point_scorer all end at 112.
 */
export const COMPETITION_GLYPHS = {
  first_heat: (
    <>
      <Fill d={softPolygon(3, [60, 48], [114, 66], [60, 84])} />
      <Line width={7} d="M58 48V112" />
    </>
  ),
  regular_competitor: (
    <>
      <Line width={7} d="M66 92V108" />
      <Fill d={softPolygon(4, [46, 70], [64, 70], [92, 52], [92, 108], [64, 90], [46, 90])} />
      <Line d="M102 66A20 20 0 0 1 102 94" />
    </>
  ),
  season_veteran: (
    <>
      <Line d="M46 58H114V71A9 9 0 0 0 114 89V102H46V89A9 9 0 0 0 46 71Z" />
      <Line paint="accent" d="M88 64V98" dashes="3 7" />
    </>
  ),
  special_guest: (
    <>
      <Fill d={sparkle(74, 86, 30)} />
      <Fill paint="ink" d={sparkle(102, 58, 14)} />
    </>
  ),
  globetrotter: (
    <>
      <Line paint="accent" d="M80 47A38 38 0 0 0 80 113A38 38 0 0 0 80 47M47 80H113" />
      <Line d={circle(80, 80, 33)} />
    </>
  ),
  speed_demon: <Fill d={BOLT} />,
  hypercharged: (
    <>
      <Line d={circle(80, 80, 32)} />
      <g transform="translate(80 80) scale(.72) translate(-80 -80)">
        <Fill d={BOLT} />
      </g>
    </>
  ),
  weekly_warrior: (
    <>
      <Line width={9} d="M60 48L80 78L100 48" />
      <Fill d={circle(80, 93, 22)} />
      <Fill paint="cut" d={circle(80, 93, 9)} />
    </>
  ),
  podium_regular: (
    <>
      <Fill paint="ink" d={box(44, 84, 25, 28) + box(91, 94, 25, 18)} />
      <Fill d={box(67, 60, 26, 52)} />
      <Line paint="cut" d="M76 74L81 70V86" />
    </>
  ),
  hall_of_famer: (
    <>
      <Fill d={softPolygon(3, [80, 46], [116, 68], [44, 68])} />
      <Line width={7} d="M57 78V100M80 78V100M103 78V100" />
      <Line width={7} d="M49 111H111" />
    </>
  ),
  champion: (
    <>
      <Fill
        d={softPolygon(3, [46, 56], [64, 72], [80, 48], [96, 72], [114, 56], [106, 98], [54, 98])}
      />
      <Fill paint="cut" d={circle(80, 84, 6)} />
      <Line width={7} d="M57 109H103" />
    </>
  ),
  dynasty: (
    <>
      <Fill d={CASTLE} />
      <Fill paint="cut" d="M70 115V100A10 10 0 0 1 90 100V115Z" />
      <Line d="M80 78V48" />
      <Fill paint="ink" d={softPolygon(2, [80, 46], [98, 54], [80, 62])} />
    </>
  ),
  throwdown_rookie: (
    <>
      <Label y={92} size={34}>
        VS
      </Label>
      <Line paint="accent" d="M56 106H104" />
    </>
  ),
  first_place: (
    <>
      <Line d="M62 56H49A16 16 0 0 0 64 76M98 56H111A16 16 0 0 1 96 76" />
      <Fill d="M60 47H100V68A20 20 0 0 1 60 68Z" />
      <Line width={7} d="M80 88V106M64 111H96" />
    </>
  ),
  triple_threat: (
    <>
      <Fill d={circle(80, 62, 16)} />
      <Fill paint="ink" d={circle(62, 95, 16) + circle(98, 95, 16)} />
    </>
  ),
  road_warrior: (
    <>
      <Line width={7} d="M68 48L48 112M92 48L112 112" />
      <Line width={7} paint="accent" d="M80 50V112" dashes="9 14" />
    </>
  ),
  podium_finisher: (
    <>
      <Line width={9} d="M68 86L60 112M92 86L100 112" />
      <Fill d={softPolygon(3, ...burst(10, 27, 22, [80, 70]))} />
      <Fill paint="cut" d={circle(80, 70, 10)} />
    </>
  ),
  ringmaster: (
    <>
      <Fill d={softPolygon(4, [56, 48], [104, 48], [100, 102], [60, 102])} />
      <Line paint="cut" width={7} d="M56 88H104" />
      <Line width={9} d="M50 106H110" />
    </>
  ),
  team_player: (
    <>
      <Line d="M80 46L110 57V78A36 36 0 0 1 80 114A36 36 0 0 1 50 78V57Z" />
      <Line paint="accent" width={7} d="M67 80L77 90L95 70" />
    </>
  ),
  league_founder: (
    <>
      <Fill d={box(64, 46, 32, 32, 5)} />
      <Fill paint="ink" d={box(46, 82, 32, 32, 5) + box(82, 82, 32, 32, 5)} />
    </>
  ),
  league_veteran: (
    <>
      <Line width={7} d="M49 49L92 92M111 49L68 92" />
      <Line paint="accent" width={7} d="M86 105L105 86M96 96L110 110M74 105L55 86M64 96L50 110" />
    </>
  ),
  point_scorer: (
    <>
      <Fill paint="ink" d={box(48, 90, 18, 22) + box(71, 71, 18, 41)} />
      <Fill d={box(94, 52, 18, 60)} />
    </>
  ),
};
