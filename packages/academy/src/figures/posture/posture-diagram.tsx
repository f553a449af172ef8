/*
 * Turns the posture data into one SVG. Shapes are painted first, in the order of their list, and
 * the labels and callout numbers follow, so text is never covered by a shape. Palette roles become
 * real paints here, and arrowhead requests become references to markers defined in the same
 * drawing.
 */
import { createElement, useId } from "react";
import { FigurePlate } from "../figure-plate";
import { colour, PALETTE } from "./palette";
import { figure } from "./posture-figure";
import type { Shape } from "./shapes";

/**
 * 858 is the width of the figure's viewBox and must change along with it. With an authored width
 * of 542 the factor is about 1.58, so a size of 11 becomes 17.4 units.
 */
const U = 858 / figure.authoredWidth;

/** A type size, chosen in pixels at the figure's authored width, in units of the drawing. */
const u = (size: number): number => Math.round(size * U * 10) / 10;

/** Somebody seated at a desk, with the angles and distances to aim for. */
export function PostureDiagram({ title }: { title: string }) {
  // Two figures on a page must not share their arrowheads.
  const id = useId();
  const arrow = { start: `${id}-arrow-start`, end: `${id}-arrow` };
  return (
    <FigurePlate title={title} viewBox={figure.viewBox} ground={PALETTE.keycap}>
      <defs>
        <Arrowhead id={arrow.end} refX={8.5} points="0,0 9,4.5 0,9" />
        <Arrowhead id={arrow.start} refX={0.5} points="9,0 0,4.5 9,9" />
      </defs>
      {figure.drawing.map((shape, at) => drawShape(shape, at, arrow))}
      <g fill={PALETTE.ink}>
        {figure.labels.map(({ x, y, anchor, size, weight = 700, text }) => (
          <text
            key={`${x} ${y}`}
            x={x}
            y={y}
            textAnchor={anchor}
            fontSize={u(size)}
            fontWeight={weight}
            letterSpacing={text === "EYE LEVEL" ? u(1) : undefined}
          >
            {text}
          </text>
        ))}
        {figure.callouts.map(({ n, x, y }) => (
          <text key={n} x={x} y={y} textAnchor="middle" fontSize={u(11)} fontWeight={800}>
            {n}
          </text>
        ))}
      </g>
    </FigurePlate>
  );
}

/**
 * The marker values in the data merely ask for an arrowhead; what they say is replaced by the ids
 * of this drawing. Paints that are not set are left out. The index can serve as key because the
 * list is constant.
 */
function drawShape({ tag, attrs }: Shape, key: number, arrow: { start: string; end: string }) {
  const { fill, stroke, markerStart, markerEnd, ...rest } = attrs;
  return createElement(tag, {
    ...rest,
    key,
    ...(fill !== undefined && { fill: colour(fill) }),
    ...(stroke !== undefined && { stroke: colour(stroke) }),
    ...(markerStart !== undefined && { markerStart: `url(#${arrow.start})` }),
    ...(markerEnd !== undefined && { markerEnd: `url(#${arrow.end})` }),
  });
}

/**
 * The two heads are drawn in opposite directions, since "auto" turns a marker along the line
 * without reversing it at the start. User space units keep a head at 9 whatever the stroke width.
 */
function Arrowhead({ id, refX, points }: { id: string; refX: number; points: string }) {
  return (
    <marker
      id={id}
      markerWidth={9}
      markerHeight={9}
      refX={refX}
      refY={4.5}
      orient="auto"
      markerUnits="userSpaceOnUse"
    >
      <polygon points={points} fill={PALETTE.annotation} />
    </marker>
  );
}
