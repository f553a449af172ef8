/*
 * Paints the keyboard data as SVG, one group for each key, tinted by its finger. The colour is
 * looked up by finger code and mixed with white twice, pale for the face and nearly full for the
 * outline. What is printed depends on whether the key has a name or a character. The x and y of a
 * key identify it to React, because names such as "Shift" occur twice.
 */
import { FigurePlate } from "./figure-plate";
import { FINGER_COLOR, PLATE } from "./finger-colors";
import { type FigureKey, figure } from "./keyboard-figure";
import { mixWhite } from "./mix-white";

/**
 * Half of this is taken off each side of a cell, so a key 54 wide is drawn 47 wide.
 */
const GAP = 7;
const FILL_MIX = 0.46;
const STROKE_MIX = 0.95;
/**
 * Compared with the printed label, so these must be capitals.
 */
const HOME_RIDGE: readonly string[] = ["F", "J"];
/**
 * "up" is measured from the bottom of the cell: for F that puts the bar at 128 + 54 - 11 = 171.
 */
const RIDGE = { w: 18, h: 3.5, rx: 1.75, up: 11 } as const;

/** Every key in the colour of the finger that types it. */
export function KeyboardMap({ title }: { title: string }) {
  return (
    <FigurePlate title={title} viewBox={figure.viewBox} ground={PLATE.paper}>
      {figure.keys.map((key) => (
        <Key key={`${key.x} ${key.y}`} figureKey={key} />
      ))}
    </FigurePlate>
  );
}

function Key({ figureKey: key }: { figureKey: FigureKey }) {
  const color = FINGER_COLOR[key.finger];
  const center = key.x + key.w / 2;
  return (
    <g fill={PLATE.ink} fontWeight={700} textAnchor="middle">
      <rect
        x={key.x + GAP / 2}
        y={key.y + GAP / 2}
        width={key.w - GAP}
        height={key.h - GAP}
        rx={key.rx + GAP / 2}
        fill={mixWhite(color, FILL_MIX)}
        stroke={mixWhite(color, STROKE_MIX)}
        strokeWidth={2}
      />
      {"wide" in key ? (
        <text x={center} y={key.y + 31} fontSize={13}>
          {key.wide}
        </text>
      ) : (
        <>
          {HOME_RIDGE.includes(key.label) && (
            <HomeRidge x={center - RIDGE.w / 2} y={key.y + key.h - RIDGE.up} />
          )}
          {key.shift && (
            <text x={center} y={key.y + 22} fontSize={14} fontWeight={600} opacity={0.75}>
              {key.shift}
            </text>
          )}
          <text x={center} y={key.y + (key.shift ? 44 : 34)} fontSize={23}>
            {key.label}
          </text>
        </>
      )}
    </g>
  );
}

/** The bar that a finger feels on its home key. */
function HomeRidge({ x, y }: { x: number; y: number }) {
  // The dark copy lies one unit lower and is painted first, so it shows as a shadow under the
  // light bar.
  const bar = { x, width: RIDGE.w, height: RIDGE.h, rx: RIDGE.rx };
  return (
    <>
      <rect {...bar} y={y + 1} fill={PLATE.ink} opacity={0.45} />
      <rect {...bar} y={y} fill={PLATE.paper} />
    </>
  );
}
