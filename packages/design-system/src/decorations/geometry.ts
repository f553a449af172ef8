export type Point = readonly [x: number, y: number];

/** The middle of a drawing, whose canvas is 160 by 160. */
export const CENTER: Point = [80, 80];

const round = (value: number) => Math.round(value * 10) / 10;

/** The point at a distance from the center, at an angle in degrees, clockwise from straight up. */
export function polar(angle: number, radius: number, [x, y]: Point = CENTER): Point {
  const radians = (angle * Math.PI) / 180;
  return [round(x + radius * Math.sin(radians)), round(y - radius * Math.cos(radians))];
}

/** Corners that alternate between two radii, the first of them straight up. */
export const burst = (tips: number, outer: number, inner: number, center?: Point): Point[] =>
  Array.from({ length: tips * 2 }, (_, corner) =>
    polar((corner * 180) / tips, corner % 2 === 0 ? outer : inner, center),
  );

/** Stands on a tip. */
export const hexagon = (radius: number): Point[] =>
  [0, 60, 120, 180, 240, 300].map((angle) => polar(angle, radius));

export const polygon = (...corners: readonly Point[]): string => `M${corners.join("L")}Z`;

/** A polygon whose corners are cut off by a curve. */
export function softPolygon(radius: number, ...corners: readonly Point[]): string {
  const towards = ([x, y]: Point, [toX, toY]: Point) => {
    const length = Math.hypot(toX - x, toY - y);
    const share = Math.min(radius / length, 0.5);
    return [round(x + (toX - x) * share), round(y + (toY - y) * share)];
  };
  const curves = corners.map((corner, index) => {
    const before = corners.at(index - 1) as Point;
    const after = corners[(index + 1) % corners.length] as Point;
    return `${towards(corner, before)}Q${corner} ${towards(corner, after)}`;
  });
  return `M${curves.join("L")}Z`;
}

export const circle = (x: number, y: number, radius: number): string =>
  `M${x - radius} ${y}a${radius} ${radius} 0 1 0 ${radius * 2} 0a${radius} ${radius} 0 1 0 ${-radius * 2} 0Z`;

export const box = (x: number, y: number, width: number, height: number, radius = 3): string =>
  softPolygon(radius, [x, y], [x + width, y], [x + width, y + height], [x, y + height]);

/** Four points, the sides between them drawn in towards the middle. */
export function sparkle(x: number, y: number, radius: number): string {
  const waist = round(radius * 0.16);
  return [
    `M${x} ${y - radius}`,
    `Q${x + waist} ${y - waist} ${x + radius} ${y}`,
    `Q${x + waist} ${y + waist} ${x} ${y + radius}`,
    `Q${x - waist} ${y + waist} ${x - radius} ${y}`,
    `Q${x - waist} ${y - waist} ${x} ${y - radius}Z`,
  ].join("");
}
