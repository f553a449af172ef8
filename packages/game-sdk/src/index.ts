export { element } from "./element";
export {
  type Figure,
  type GameDefinition,
  playGame,
  type Round,
  type RoundTools,
} from "./play-game";
export { createRandom, pick, type Random, shuffle } from "./random";
export type { Sound, Voice } from "./sound";
export type { Frame } from "./stage";
export type { TypedLine } from "./typed-line";
