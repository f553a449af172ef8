/*
 * Draws a decorative sky from two masked star layers and a list of drifting bodies. The markup
 * passes positions, widths and timings on as inline styles and CSS variables, while the imported
 * stylesheet holds the classes that use them. A negative delay starts a body partway through its
 * cycle: [20, 5] begins 5 s into 20 s. The sign of an orbit gives its direction, so -30 becomes
 * 30px run in reverse.
 */
import type { CSSProperties } from "react";
import { BACKDROP_LAYERS } from "../art/backdrop-layers";
import { BODIES } from "../art/bodies";
import { STARFIELD_SIZE, starfield } from "../art/starfield";
import "./games-backdrop.css";

/**
 * Undefined is passed through so that React leaves the property out, and a body can be placed from
 * one side alone. Zero still gives "0%".
 */
const percent = (value: number | undefined) => (value === undefined ? undefined : `${value}%`);

/** The night sky behind the games, which moves with the scrolling. */
export const GamesBackdrop = () => (
  <div aria-hidden="true" className="games-backdrop">
    {([0, 1] as const).map((half) => (
      <div
        key={half}
        className="games-stars"
        style={{
          maskImage: starfield(half),
          maskSize: `${STARFIELD_SIZE.width}px ${STARFIELD_SIZE.height}px`,
        }}
      />
    ))}
    {BACKDROP_LAYERS.map(({ art, place, width, opacity, shift, cycle, orbit }) => (
      <div
        key={place.top}
        className="games-body"
        style={
          {
            top: percent(place.top),
            left: percent(place.left),
            right: percent(place.right),
            width: `${width}rem`,
            opacity,
            "--shift": `${shift}cqh`,
          } as CSSProperties
        }
      >
        <svg
          viewBox="0 0 160 160"
          aria-hidden="true"
          focusable="false"
          className={orbit ? "games-orbit" : "games-float"}
          style={
            {
              "--orbit": `${Math.abs(orbit ?? 0)}px`,
              animationDuration: `${cycle[0]}s`,
              animationDelay: `${-cycle[1]}s`,
              animationDirection: (orbit ?? 0) < 0 ? "reverse" : undefined,
            } as CSSProperties
          }
        >
          {BODIES[art]}
        </svg>
      </div>
    ))}
  </div>
);
