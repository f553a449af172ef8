/*
 * Holds the cover drawings for games without a cover of their own, and picks one by game id. Each
 * drawing is a constant SVG element made of fills and strokes, where later shapes cover earlier
 * ones. The theme list joins a drawing to three colours, and the id's hash modulo the list's
 * length selects the entry. The same id therefore keeps its theme only as long as the list keeps
 * its length and order.
 */
import { signal } from "@quillfield/design-system";
import {
  box,
  circle,
  polar,
  polygon,
  softPolygon,
  sparkle,
} from "@quillfield/design-system/geometry";
import type { ReactNode } from "react";
import { GEM, PLANET } from "./bodies";
import { hashOf } from "./scribbles";
import { Fill, NIGHT, Stroke, shadesOf } from "./shapes";

const PAPER = "#F4F7FB";
const blue = shadesOf(signal.blue);
const purple = shadesOf(signal.purple);
const teal = shadesOf(signal.teal);
const amber = shadesOf(signal.amber);
const slate = shadesOf(signal.slate);
/**
 * `amber` already names a set of shades here, so the plain signal colour goes by `gold`.
 */
const { amber: gold, pink, cyan, emerald } = signal;

/**
 * The stick is drawn before its red knob, and the deck before both, so that each covers the foot
 * of the last.
 */
const ARCADE = (
  <>
    <Fill d={softPolygon(6, [40, 12], [120, 12], [120, 148], [40, 148])} color={blue.dark} />
    <Fill d={box(46, 20, 68, 16, 4)} color={gold} />
    <Fill d={box(48, 44, 64, 46, 5)} color={NIGHT} />
    <Fill d={polygon([80, 54], [90, 74], [80, 69], [70, 74])} color={cyan} />
    <Fill d={circle(62, 58, 2.5) + circle(99, 62, 2.5) + circle(94, 80, 2.5)} color={PAPER} />
    <Fill d={softPolygon(4, [36, 96], [124, 96], [132, 116], [28, 116])} color={blue.light} />
    <Stroke d="M58 108V94" color={NIGHT} width={4} />
    <Fill d={circle(58, 91, 6)} color={signal.red} />
    <Fill d={circle(86, 106, 5) + circle(102, 106, 5)} color={blue.deep} />
    <Fill d={box(66, 126, 28, 10, 3)} color={blue.deep} />
  </>
);

/**
 * Ellipses from large to small, each covering the middle of the one before. The number is half the
 * height, and 0.72 of it half the width: 62 gives 44.64, so the path starts at x 35.36 and returns
 * there in two half arcs.
 */
const PORTAL = (
  <>
    {[62, 50, 38, 26].map((height, index) => (
      <Fill
        key={height}
        d={`M${80 - height * 0.72} 80a${height * 0.72} ${height} 0 1 0 ${height * 1.44} 0a${height * 0.72} ${height} 0 1 0 ${-height * 1.44} 0Z`}
        color={[purple.light, purple.base, purple.dark, NIGHT][index] ?? NIGHT}
      />
    ))}
    <Fill d={sparkle(80, 80, 17)} color={PAPER} />
    <Fill d={sparkle(26, 44, 9) + sparkle(134, 112, 11)} color={gold} />
    <Fill d={circle(130, 42, 3.5) + circle(32, 118, 3.5)} color={PAPER} />
  </>
);

/**
 * The title bar is rounded at all four corners. The plain strip from 44 to 52 squares off the
 * lower two, so that the bar ends in a straight edge.
 */
const TERMINAL = (
  <>
    <Fill d={box(16, 30, 128, 100, 9)} color={NIGHT} />
    <Fill d={softPolygon(9, [16, 30], [144, 30], [144, 52], [16, 52])} color={teal.dark} />
    <Fill d="M16 44H144V52H16Z" color={teal.dark} />
    <Fill d={circle(30, 41, 4)} color={signal.red} />
    <Fill d={circle(43, 41, 4)} color={gold} />
    <Fill d={circle(56, 41, 4)} color={signal.green} />
    <Stroke d="M32 70L46 80L32 90" color={teal.light} width={6} />
    <Stroke d="M58 90H84" color={PAPER} width={6} />
    <Fill d={box(94, 72, 13, 22, 2)} color={cyan} />
    <Stroke d="M32 112H68M80 112H118" color={slate.base} width={6} />
  </>
);

/**
 * The rows mix numbers and strings, so TypeScript sees either type in each place; `Number` and
 * `String` settle that without changing a value. A knob is 18 wide and starts 9 left of its track:
 * at x 38 it spans 29 to 47.
 */
const PANEL = (
  <>
    <Fill d={box(14, 26, 132, 108, 12)} color={slate.dark} />
    {[
      [38, 62, cyan],
      [62, 92, gold],
      [86, 48, pink],
    ].map(([x, y, color]) => (
      <g key={x}>
        <Stroke d={`M${x} 44V116`} color={NIGHT} width={6} />
        <Fill d={box(Number(x) - 9, Number(y) - 5, 18, 12, 3)} color={String(color)} />
      </g>
    ))}
    <Fill d={circle(120, 62, 15)} color={NIGHT} />
    <Stroke d={`M120 62L${polar(40, 10, [120, 62])}`} color={PAPER} width={4} />
    <Fill d={circle(112, 100, 5.5)} color={emerald} />
    <Fill
      d={circle(128, 100, 5.5) + circle(112, 116, 5.5) + circle(128, 116, 5.5)}
      color={slate.base}
    />
  </>
);

/**
 * The light outline lies below and stays visible as a rim. The two inner halves meet at x 80, so
 * both need the same top and bottom points.
 */
const SHIELD = (
  <>
    <Fill d="M80 12L134 32V76Q134 122 80 148Q26 122 26 76V32Z" color={amber.light} />
    <Fill d="M80 26L122 42V76Q122 111 80 133Z" color={amber.dark} />
    <Fill d="M80 26L38 42V76Q38 111 80 133Z" color={amber.base} />
    <Stroke d="M58 80L74 96L104 62" color={PAPER} width={11} />
  </>
);

/**
 * In every entry of the list, `glow` repeats one of the two colours `from` and `to`.
 */
interface CoverTheme {
  /** On a canvas of 160 by 160. */
  art: ReactNode;
  from: string;
  to: string;
  glow: string;
}

/** The covers of games that bring none. */
export const COVER_THEMES: readonly CoverTheme[] = [
  { art: ARCADE, from: signal.blue, to: signal.purple, glow: signal.blue },
  { art: PORTAL, from: signal.purple, to: signal.slateDark, glow: signal.purple },
  { art: PLANET, from: signal.pink, to: signal.cyan, glow: signal.pink },
  { art: TERMINAL, from: signal.slate, to: signal.teal, glow: signal.teal },
  { art: GEM, from: signal.purple, to: signal.pink, glow: signal.purple },
  { art: PANEL, from: signal.cyan, to: signal.emerald, glow: signal.cyan },
  { art: SHIELD, from: signal.amber, to: signal.orange, glow: signal.amber },
];

/** The same for a game every time. */
export const pickCoverTheme = (gameId: string): CoverTheme =>
  COVER_THEMES[hashOf(gameId) % COVER_THEMES.length] as CoverTheme;
