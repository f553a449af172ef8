/*
 * Draws planets, asteroids, a shard and a gem as SVG elements, from flat shapes laid over one
 * another. Small components turn a few numbers into fills and strokes, and the constants below use
 * them with fixed measures when the module loads. SVG paints in document order, so the order
 * inside each component makes the depth. The finished drawings are collected under names in one
 * record, and two of them are exported on their own as well.
 */
import { signal } from "@quillfield/design-system";
import { CENTER, circle, polar, softPolygon } from "@quillfield/design-system/geometry";
import type { ReactNode } from "react";
import { ballBand, ballShade, Facets, Fill, type Shades, Stroke, shadesOf } from "./shapes";

interface BallProps {
  shades: Shades;
  radius: number;
  /**
   * Heights from the ball's middle, positive downwards. Both must stay within the radius, since
   * `ballBand` takes the root of radius² - height²: at radius 44 a top of -24 reaches about 36.9
   * to each side, while 45 would put NaN into the path.
   */
  bands?: readonly (readonly [top: number, bottom: number])[];
  /**
   * Positions on the canvas, not offsets from the middle like the bands.
   */
  spots?: readonly (readonly [x: number, y: number, radius: number])[];
}

/**
 * The shade comes last so that it darkens bands and spots too. Bands are keyed by their top and
 * spots by their position, so neither may repeat within one ball.
 */
const Ball = ({ shades, radius, bands = [], spots = [] }: BallProps) => (
  <>
    <Fill d={circle(...CENTER, radius)} color={shades.base} />
    {bands.map(([top, bottom]) => (
      <Fill key={top} d={ballBand(CENTER, radius, top, bottom)} color={shades.dark} opacity={0.6} />
    ))}
    {spots.map(([x, y, size]) => (
      <Fill key={`${x} ${y}`} d={circle(x, y, size)} color={shades.dark} opacity={0.75} />
    ))}
    <Fill d={ballShade(CENTER, radius)} color={shades.deep} opacity={0.55} />
  </>
);

/** An orbit seen from a little above; the front half passes before what it surrounds. */
const orbit = (half: "back" | "front", width: number, height: number) =>
  `M${80 - width} 80A${width} ${height} 0 0 ${half === "back" ? 1 : 0} ${80 + width} 80`;

interface RingedProps {
  ring: string;
  children: ReactNode;
}

/**
 * The ball has to stand between the two halves: it hides the back one and is crossed by the front
 * one. The rotation holds the children too, so their bands tilt with the ring.
 */
const Ringed = ({ ring, children }: RingedProps) => (
  <g transform="rotate(-20 80 80)">
    <Stroke d={orbit("back", 68, 18)} color={ring} width={7} opacity={0.6} />
    {children}
    <Stroke d={orbit("front", 68, 18)} color={ring} width={7} />
  </g>
);

/**
 * Names and colours are matched by position alone. The cast only restores the length that `map`
 * loses, so a swapped pair would still compile.
 */
const [pink, blue, orange, amber, slate, cyan, purple] = [
  signal.pink,
  signal.blue,
  signal.orange,
  signal.amber,
  signal.slate,
  signal.cyan,
  signal.purple,
].map(shadesOf) as [Shades, Shades, Shades, Shades, Shades, Shades, Shades];

/**
 * Corners stand at equal angles, seven radii about 51.4 degrees apart. The lit face repeats the
 * outline at 78 percent around a point further up and left, which leaves a dark rim at the lower
 * right.
 */
const Rock = ({ radii, spots }: { radii: readonly number[] } & Pick<BallProps, "spots">) => {
  const corners = radii.map((radius, index) => polar((index * 360) / radii.length, radius));
  const lit = radii.map((radius, index) =>
    polar((index * 360) / radii.length, radius * 0.78, [74, 73]),
  );
  return (
    <>
      <Fill d={softPolygon(16, ...corners)} color={slate.dark} />
      <Fill d={softPolygon(14, ...lit)} color={slate.base} />
      {spots?.map(([x, y, size]) => (
        <Fill key={`${x} ${y}`} d={circle(x, y, size)} color={slate.dark} />
      ))}
    </>
  );
};

/**
 * Colours belong to faces by index, and a face without one would turn NIGHT. Neighbours repeat the
 * same corners, so a moved corner must be moved in each face that has it.
 */
export const GEM = (
  <Facets
    colors={[purple.light, pink.light, purple.base, purple.base, pink.base, purple.dark]}
    faces={[
      [
        [50, 34],
        [80, 34],
        [60, 62],
        [26, 62],
      ],
      [
        [80, 34],
        [110, 34],
        [134, 62],
        [100, 62],
      ],
      [
        [80, 34],
        [100, 62],
        [60, 62],
      ],
      [
        [26, 62],
        [60, 62],
        [80, 132],
      ],
      [
        [60, 62],
        [100, 62],
        [80, 132],
      ],
      [
        [100, 62],
        [134, 62],
        [80, 132],
      ],
    ]}
  />
);

/**
 * The ring reaches 68 from the middle and the ball 44, which leaves a gap at both ends.
 */
export const PLANET = (
  <Ringed ring={cyan.light}>
    <Ball
      shades={pink}
      radius={44}
      bands={[
        [-24, -12],
        [4, 12],
      ]}
    />
  </Ringed>
);

/** What drifts behind the games, each on a canvas of 160 by 160. */
export const BODIES = {
  planet: PLANET,
  planetBlue: (
    <Ball
      shades={blue}
      radius={62}
      bands={[
        [-40, -26],
        [-8, 8],
        [28, 38],
      ]}
    />
  ),
  planetWarm: (
    <Ball
      shades={orange}
      radius={62}
      spots={[
        [58, 56, 13],
        [96, 78, 8],
        [66, 100, 10],
      ]}
    />
  ),
  planetAmber: (
    <Ringed ring={amber.light}>
      <Ball shades={amber} radius={44} bands={[[-14, -4]]} />
    </Ringed>
  ),
  asteroidA: (
    <Rock
      radii={[60, 52, 64, 50, 60, 46, 62]}
      spots={[
        [62, 60, 10],
        [88, 84, 7],
      ]}
    />
  ),
  asteroidB: (
    <Rock
      radii={[48, 62, 68, 52, 44, 60]}
      spots={[
        [74, 78, 11],
        [54, 56, 6],
      ]}
    />
  ),
  shard: (
    <Facets
      colors={[cyan.light, cyan.base, cyan.dark]}
      faces={[
        [
          [86, 12],
          [62, 50],
          [76, 66],
        ],
        [
          [62, 50],
          [76, 66],
          [68, 148],
          [50, 100],
        ],
        [
          [86, 12],
          [76, 66],
          [68, 148],
          [104, 70],
        ],
      ]}
    />
  ),
  gem: GEM,
} satisfies Record<string, ReactNode>;

/**
 * `satisfies` checks the values but keeps the literal keys; annotated as a Record, this type would
 * widen to string.
 */
export type BodyName = keyof typeof BODIES;
