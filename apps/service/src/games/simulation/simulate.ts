import { createRandom, type Random } from "@quillfield/game-sdk/random";
import { simulateFlight } from "./simulate-flight";
import { simulateHunt } from "./simulate-hunt";
import { simulatePost } from "./simulate-post";
import type { SimulatedRun, Typist } from "./typist";

interface SimulatedGame {
  title: string;
  /** What its way is measured in. */
  stage: string;
  play(typist: Typist, random: Random): SimulatedRun;
}

export const GAMES: readonly SimulatedGame[] = [
  { title: "Ghost Hunt", stage: "hours", play: simulateHunt },
  { title: "Slingshot", stage: "worlds", play: simulateFlight },
  { title: "Postmark", stage: "parcels", play: simulatePost },
];

/** Of so many runs, the one that a tenth stay below, the middle one, and the one that a tenth exceed. */
export function simulate(game: SimulatedGame, typist: Typist, runs: number) {
  const played = Array.from({ length: runs }, (_, seed) => game.play(typist, createRandom(seed)));
  const spread = (figure: (run: SimulatedRun) => number) => {
    const inOrder = played.map(figure).sort((a, b) => a - b);
    return [0.1, 0.5, 0.9].map((share) => inOrder[Math.floor(share * runs)] ?? 0);
  };
  return {
    minutes: spread(({ seconds }) => seconds / 60),
    reached: spread(({ reached }) => reached),
    score: spread(({ score }) => score)[1] ?? 0,
  };
}
