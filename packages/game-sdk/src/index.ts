export { element } from "./element";
export { nameOfKey } from "./keys";
export { type GameDefinition, playGame } from "./play-game";
export { createRandom, pick, type Random, shuffle } from "./random";
export { noteAt } from "./sound";
export type { Frame } from "./stage";
