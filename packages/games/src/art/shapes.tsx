import { tint } from "@quillfield/design-system";
import { type Point, polygon } from "@quillfield/design-system/geometry";

/** The night behind all drawings of the games, whatever the theme. */
export const NIGHT = "#0E1526";

export interface Shades {
  light: string;
  base: string;
  dark: string;
  deep: string;
}

/** One colour in the light that falls on every drawing from the upper left. */
export const shadesOf = (color: string): Shades => ({
  light: tint(color, 55, "white"),
  base: color,
  dark: tint(color, 68, NIGHT),
  deep: tint(color, 38, NIGHT),
});

interface FillProps {
  d: string;
  color: string;
  opacity?: number;
}

export const Fill = ({ d, color, opacity }: FillProps) => (
  <path d={d} opacity={opacity} style={{ fill: color }} />
);

interface StrokeProps extends FillProps {
  width: number;
  dashes?: string;
}

export const Stroke = ({ d, color, width, dashes, opacity }: StrokeProps) => (
  <path
    d={d}
    fill="none"
    opacity={opacity}
    strokeWidth={width}
    strokeDasharray={dashes}
    strokeLinecap="round"
    strokeLinejoin="round"
    style={{ stroke: color }}
  />
);

/** The side of a ball that lies in the shade. */
export function ballShade([x, y]: Point, radius: number): string {
  const corner = radius * Math.SQRT1_2;
  const inner = radius * 1.22;
  return `M${x + corner} ${y - corner}A${radius} ${radius} 0 0 1 ${x - corner} ${y + corner}A${inner} ${inner} 0 0 0 ${x + corner} ${y - corner}Z`;
}

/** A band around a ball, between two heights from its middle, hanging a little. */
export function ballBand([x, y]: Point, radius: number, top: number, bottom: number): string {
  const edge = (height: number) => Math.sqrt(radius ** 2 - height ** 2);
  const sag = radius * 0.08;
  return [
    `M${x - edge(top)} ${y + top}`,
    `Q${x} ${y + top + sag} ${x + edge(top)} ${y + top}`,
    `A${radius} ${radius} 0 0 1 ${x + edge(bottom)} ${y + bottom}`,
    `Q${x} ${y + bottom + sag} ${x - edge(bottom)} ${y + bottom}`,
    `A${radius} ${radius} 0 0 1 ${x - edge(top)} ${y + top}Z`,
  ].join("");
}

interface FacetsProps {
  colors: readonly string[];
  faces: readonly (readonly Point[])[];
}

/** A cut stone: each face in the colour of its place. */
export const Facets = ({ faces, colors }: FacetsProps) =>
  faces.map((corners, index) => (
    <Fill key={polygon(...corners)} d={polygon(...corners)} color={colors[index] ?? NIGHT} />
  ));
