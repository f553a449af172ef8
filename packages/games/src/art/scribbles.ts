import { circle, type Point, polygon, sparkle } from "@quillfield/design-system/geometry";

const line = (points: readonly Point[]) =>
  `M${points.map(([x, y]) => `${x.toFixed(1)} ${y.toFixed(1)}`).join("L")}`;

/** A stroke drawn in one go, by where the pen is at each moment from 0 to 1. */
const pen = (at: (time: number) => Point, steps = 64) =>
  line(Array.from({ length: steps + 1 }, (_, step) => at(step / steps)));

const turn = (time: number) => time * 2 * Math.PI;

/** Round the same middle, never quite on the same way. */
const rounds = (count: number, width: number, height: number, drift: number) =>
  pen((time) => {
    const angle = turn(time * count) - 2;
    const wander = 1 + drift * Math.sin(angle * 0.5 + 1);
    return [50 + width * wander * Math.cos(angle), 50 + height * wander * Math.sin(angle)];
  }, 96);

/** Loops on the way from left to right. */
const rolling = (count: number, width: number, height: number) =>
  pen((time) => {
    const angle = turn(time * count);
    return [12 + 76 * time + width * Math.sin(angle), 50 + height * Math.cos(angle)];
  }, 120);

const waves = (height: number, count: number, y: number) =>
  pen((time) => [10 + 80 * time, y + height * Math.sin(turn(time * count))]);

const arc = (radius: number) =>
  pen((time) => [22 + radius * Math.cos(turn(time / 4)), 78 - radius * Math.sin(turn(time / 4))]);

const grid = [26, 50, 74];

/** One mark a game, as a line on a canvas of 100 by 100. Their order decides which game has which. */
export const SCRIBBLES = {
  arcs: [24, 42, 60].map(arc).join(""),
  arrowCurve: `${pen((time) => [14 + 70 * time, 80 - 62 * time ** 0.45])}M64 10L85 18L74 38`,
  arrowHook: "M16 26H58A22 22 0 0 1 58 70H26M42 54L24 70L42 86",
  arrowWave: `${pen((time) => [10 + 78 * time, 54 + 16 * Math.sin(turn(time * 1.75))])}M74 22L90 38L74 54`,
  circleScribble: rounds(2.2, 36, 36, 0.1),
  coil: rolling(4, 13, 13),
  dots: grid.flatMap((x) => grid.map((y) => `M${x} ${y}h.1`)).join(""),
  ellipseScribble: rounds(2.2, 42, 24, 0.12),
  hatch: [0, 1, 2, 3, 4].map((step) => `M${16 + step * 14} 82L${28 + step * 14} 18`).join(""),
  loops: rolling(3, 17, 28),
  ring: circle(50, 50, 34),
  rings: circle(37, 50, 25) + circle(63, 50, 25),
  sparkle: sparkle(44, 54, 36) + sparkle(82, 20, 13),
  squiggle: "M12 66L28 32L42 68L56 30L70 66L88 32",
  triangle: polygon([50, 16], [86, 80], [14, 80]),
  wave: [34, 50, 66].map((y) => waves(7, 2, y)).join(""),
} as const;

export type ScribbleMask = keyof typeof SCRIBBLES;

const MASKS = Object.keys(SCRIBBLES) as ScribbleMask[];
/** In degrees, to either side. */
const MAX_TILT = 22;

/** The mark that a game always has, and how it leans. */
export function pickScribble(gameId: string): { mask: ScribbleMask; tilt: number } {
  const hash = hashOf(gameId);
  return {
    mask: MASKS[hash % MASKS.length] as ScribbleMask,
    tilt: ((hash >>> 12) % (2 * MAX_TILT + 1)) - MAX_TILT,
  };
}

/** FNV-1a over UTF-16 units, from a start of its own: another would redraw every card. */
export function hashOf(text: string): number {
  let hash = 0x9dc5811c;
  for (let index = 0; index < text.length; index += 1) {
    hash = Math.imul(hash ^ text.charCodeAt(index), 16_777_619);
  }
  return hash >>> 0;
}
