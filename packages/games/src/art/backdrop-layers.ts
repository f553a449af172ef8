import type { BodyName } from "./bodies";

interface BackdropLayer {
  art: BodyName;
  /** In rem. */
  width: number;
  /** From the edges, in percent. */
  place: { top: number; left?: number; right?: number };
  opacity: number;
  /** How far it lags behind over the whole scroll, in percent of the scene's height. */
  shift: number;
  /** Of its own motion, in seconds, with the time that it starts in. */
  cycle: [length: number, started: number];
  /** Its radius in pixels, negative the other way round; without one, the body floats. */
  orbit?: number;
}

/** What drifts behind the games, from the top of the screen to its end. */
export const BACKDROP_LAYERS: readonly BackdropLayer[] = [
  {
    art: "planet",
    place: { top: 7, right: 9 },
    width: 11,
    opacity: 0.2,
    shift: 26,
    cycle: [70, 9],
    orbit: 34,
  },
  {
    art: "planetBlue",
    place: { top: 16, left: 6 },
    width: 6,
    opacity: 0.16,
    shift: 24,
    cycle: [63, 31],
    orbit: -22,
  },
  {
    art: "planetWarm",
    place: { top: 27, right: 27 },
    width: 4,
    opacity: 0.14,
    shift: 22,
    cycle: [58, 24],
    orbit: 18,
  },
  {
    art: "asteroidA",
    place: { top: 34, left: 29 },
    width: 2,
    opacity: 0.26,
    shift: 20,
    cycle: [37, 18],
    orbit: -44,
  },
  {
    art: "planetAmber",
    place: { top: 43, left: 13 },
    width: 7,
    opacity: 0.18,
    shift: 18,
    cycle: [52, 5],
    orbit: 30,
  },
  {
    art: "shard",
    place: { top: 50, right: 13 },
    width: 4,
    opacity: 0.22,
    shift: 16,
    cycle: [17, 7],
  },
  {
    art: "planetBlue",
    place: { top: 59, right: 36 },
    width: 9,
    opacity: 0.2,
    shift: 14,
    cycle: [46, 12],
    orbit: 28,
  },
  {
    art: "asteroidB",
    place: { top: 66, left: 43 },
    width: 2,
    opacity: 0.28,
    shift: 12,
    cycle: [26, 3],
    orbit: 50,
  },
  { art: "gem", place: { top: 73, left: 8 }, width: 3.5, opacity: 0.22, shift: 10, cycle: [13, 2] },
  {
    art: "planetWarm",
    place: { top: 80, right: 7 },
    width: 8,
    opacity: 0.2,
    shift: 8,
    cycle: [41, 27],
    orbit: -26,
  },
  {
    art: "asteroidA",
    place: { top: 88, right: 45 },
    width: 2.5,
    opacity: 0.3,
    shift: 6,
    cycle: [31, 13],
    orbit: 58,
  },
  {
    art: "planetAmber",
    place: { top: 93, left: 22 },
    width: 5,
    opacity: 0.17,
    shift: 4,
    cycle: [35, 20],
    orbit: -24,
  },
];
