/*
 * Looks a drawing up by name and renders its paths as an svg hidden from assistive technology,
 * filled with the current colour unless a path brings its own fill.
 */
import type { CSSProperties } from "react";
import { cn } from "../cn";
import { type ScribbleName, scribbles } from "./scribbles";

export interface ScribbleProps {
  name: ScribbleName | (string & {});
  color?: string | undefined;
  className?: string;
  /** In degrees. */
  rotate?: number;
  flip?: boolean;
  style?: CSSProperties;
}

/** A decorative mark in one colour. A name without a drawing shows nothing. */
export function Scribble({ name, color, className, rotate, flip, style }: ScribbleProps) {
  if (!Object.hasOwn(scribbles, name)) return null;
  const { viewBox, paths } = scribbles[name as ScribbleName];
  // CSS applies the rightmost function first, so the mark is mirrored and then turned: 9 with flip
  // gives "rotate(9deg) scaleX(-1)".
  const transform = [rotate ? `rotate(${rotate}deg)` : "", flip ? "scaleX(-1)" : ""]
    .filter(Boolean)
    .join(" ");
  return (
    <svg
      aria-hidden="true"
      focusable="false"
      data-slot="scribble"
      viewBox={viewBox}
      className={cn("pointer-events-none h-auto", className)}
      style={{ transform: transform || undefined, color, ...style }}
    >
      {paths.map((path) => (
        <path key={path.d} fill="currentColor" {...path} />
      ))}
    </svg>
  );
}
