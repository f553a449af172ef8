/*
 * Builds the plain shape objects that the posture figure is made of, along with the geometry to
 * place them. Nothing is rendered here: colours stay palette roles and arrowheads stay requests
 * until the diagram resolves them. Simple builders make single shapes, and limbs pair a part with
 * a wider light halo beneath it. Angles are in degrees and grow clockwise, because y grows
 * downward.
 */
import type { PaintRole } from "./palette";

interface ShapeAttributes {
  x1?: number;
  y1?: number;
  x2?: number;
  y2?: number;
  x?: number;
  y?: number;
  width?: number;
  height?: number;
  rx?: number;
  cx?: number;
  cy?: number;
  r?: number;
  d?: string;
  /** A role of the palette, or a paint. */
  fill?: string;
  stroke?: string;
  strokeWidth?: number;
  strokeLinecap?: "butt" | "round";
  strokeDasharray?: string;
  opacity?: number;
  /** Any value attaches an arrowhead. */
  markerStart?: string;
  markerEnd?: string;
}

export interface Shape {
  tag: "line" | "rect" | "circle" | "path";
  attrs: ShapeAttributes;
}

export type Point = readonly [x: number, y: number];
/**
 * Fill and stroke are left out, so extra attributes cannot replace the role passed as an argument.
 * They are spread last and can replace other defaults, such as the round cap of a curve.
 */
type Paint = Omit<ShapeAttributes, "fill" | "stroke">;

/**
 * Width of the light edge on either side of a part: an arm 36 wide gets a halo of 43.
 */
const HALO = 3.5;

/**
 * One decimal keeps the coordinates short.
 */
const round = (value: number) => Math.round(value * 10) / 10;

/** The point at this distance and angle, in degrees clockwise from the right. */
export function polar([x, y]: Point, distance: number, degrees: number): Point {
  const angle = (degrees * Math.PI) / 180;
  return [round(x + distance * Math.cos(angle)), round(y + distance * Math.sin(angle))];
}

/**
 * Between -180 and 180, negative when the second point lies higher. From the eye to the screen it
 * is about 17.5.
 */
export const angleTo = ([x1, y1]: Point, [x2, y2]: Point): number =>
  (Math.atan2(y2 - y1, x2 - x1) * 180) / Math.PI;

export const line = (
  [x1, y1]: Point,
  [x2, y2]: Point,
  stroke: PaintRole,
  strokeWidth: number,
  paint: Paint = {},
): Shape => ({ tag: "line", attrs: { x1, y1, x2, y2, stroke, strokeWidth, ...paint } });

export const dashed = (from: Point, to: Point, stroke: PaintRole, dash: string, width = 1.8) =>
  line(from, to, stroke, width, { strokeDasharray: dash });

export const rect = (
  [x, y]: Point,
  width: number,
  height: number,
  fill: PaintRole,
  paint: Paint = {},
): Shape => ({ tag: "rect", attrs: { x, y, width, height, fill, ...paint } });

export const circle = ([cx, cy]: Point, r: number, fill: PaintRole, paint: Paint = {}): Shape => ({
  tag: "circle",
  attrs: { cx, cy, r, fill, ...paint },
});

export const area = (d: string, fill: PaintRole, paint: Paint = {}): Shape => ({
  tag: "path",
  attrs: { d, fill, ...paint },
});

export const curve = (
  d: string,
  stroke: PaintRole,
  strokeWidth: number,
  paint: Paint = {},
): Shape => ({
  tag: "path",
  attrs: { d, fill: "none", stroke, strokeWidth, strokeLinecap: "round", ...paint },
});

/**
 * The halo must come first, as joined picks the two by position.
 */
type HaloAndPart = readonly [halo: Shape, part: Shape];

export const limb = (from: Point, to: Point, width: number, paint: PaintRole): HaloAndPart => [
  line(from, to, "keycap", width + 2 * HALO, { strokeLinecap: "round" }),
  line(from, to, paint, width, { strokeLinecap: "round" }),
];

/** Grown together: the halo sets the whole off from what it covers, not its parts from each other. */
export const joined = (...parts: readonly HaloAndPart[]): Shape[] => [
  ...parts.map(([halo]) => halo),
  ...parts.map(([, part]) => part),
];

/** The angle at a joint, from one of its limbs clockwise to the other. */
export function angleArc(joint: Point, radius: number, from: number, to: number): Shape {
  const [x1, y1] = polar(joint, radius, from);
  const [x2, y2] = polar(joint, radius, to);
  // The flags "0 1" ask for the short arc, drawn clockwise. For the sight angle, with a radius of
  // 176, it runs from (528, 168) to (519.9, 220.8).
  return curve(`M ${x1} ${y1} A ${radius} ${radius} 0 0 1 ${x2} ${y2}`, "annotation", 3.2);
}
