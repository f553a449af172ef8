/*
 * Holds the drawings for the journey badges, in the same square as the other glyphs. The medallion
 * shrinks them to 0.82 for its diamond, lines included, so a width of 7 shows as 5.74 and the edge
 * at 44 moves to 50.48.
 */
import { circle, polygon, softPolygon } from "@quillfield/design-system/geometry";
import { Fill, Label, Line } from "../glyph-parts";

/**
 * The halves mirror each other around x 80, where lifelong_learner cuts the spine from 72 to 112.
 */
const BOOK =
  "M80 72A44 44 0 0 0 46 66V104A44 44 0 0 1 80 112A44 44 0 0 1 114 104V66A44 44 0 0 0 80 72Z";

/**
 * The dashes "2 11" in first_steps are 7 wide with round caps, so they show as marks of 9 with
 * gaps of 4. Graduate's cut line lies over the cap but under the board, which sets the two apart.
 * In halfway_there the ring follows the half disc and covers its curved edge, as both have a
 * radius of 33. Opposite corners of pathfinder's needle add up to 160, which centres it on the
 * pin.
 */
export const JOURNEY_GLYPHS = {
  first_steps: (
    <>
      <Line width={7} d="M56 108Q88 110 94 96" dashes="2 11" />
      <Fill paint="ink" d={circle(54, 108, 7)} />
      <Fill d="M94 92L77 70A20 20 0 1 1 111 70Z" />
      <Fill paint="cut" d={circle(94, 60, 7)} />
    </>
  ),
  pathfinder: (
    <>
      <Line d={circle(80, 80, 33)} />
      <Fill d={softPolygon(2, [98, 62], [89, 89], [62, 98], [71, 71])} />
      <Fill paint="cut" d={circle(80, 80, 4)} />
    </>
  ),
  week_one: (
    <>
      <Line d="M54 104V56A8 8 0 0 1 62 48H106V112H62A8 8 0 0 1 62 96H106" />
      <Fill d={polygon([78, 46], [94, 46], [94, 80], [86, 72], [78, 80])} />
    </>
  ),
  halfway_there: (
    <>
      <Fill d="M80 47A33 33 0 0 0 80 113Z" />
      <Line d={circle(80, 80, 33)} />
    </>
  ),
  graduate: (
    <>
      <Fill paint="ink" d="M58 74H102V100A40 40 0 0 1 58 100Z" />
      <Line paint="cut" width={9} d="M44 70L80 88L116 70" />
      <Fill d={softPolygon(3, [80, 48], [118, 67], [80, 86], [42, 67])} />
      <Line d="M112 72V98" />
    </>
  ),
  lifelong_learner: (
    <>
      <Fill d={BOOK} />
      <Line paint="cut" d="M80 72V112" />
      <Line d="M80 46V56M60 50L64 58M100 50L96 58" />
    </>
  ),
  mode_explorer: (
    <>
      <Fill d={softPolygon(4, [64, 86], [96, 86], [107, 108], [53, 108])} />
      <Line d="M68 48H92M72 48V70L50 106A4 4 0 0 0 54 112H106A4 4 0 0 0 110 106L88 70V48" />
    </>
  ),
  duration_explorer: (
    <>
      <Line d={circle(80, 84, 29)} />
      <Line width={7} d="M72 46H88M104 56L108 60" />
      <Line paint="accent" width={7} d="M80 68V84L90 90" />
    </>
  ),
  polyglot: (
    <>
      <Line d="M54 50H106A8 8 0 0 1 114 58V92A8 8 0 0 1 106 100H80L64 113V100H54A8 8 0 0 1 46 92V58A8 8 0 0 1 54 50Z" />
      <Label accent y={84} size={22}>
        Aa
      </Label>
    </>
  ),
  gamer: (
    <>
      <Line d="M64 57H96A18 18 0 0 1 113 70L117 97A9 9 0 0 1 101 101L94 93H66L59 101A9 9 0 0 1 43 97L47 70A18 18 0 0 1 64 57Z" />
      <Line paint="accent" d="M64 67V83M56 75H72" />
      <Fill d={circle(91, 80, 4.5) + circle(101, 70, 4.5)} />
    </>
  ),
};
