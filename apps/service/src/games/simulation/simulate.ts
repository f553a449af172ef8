import { createRandom, type Random } from "@quillfield/game-sdk/random";
import { simulateFlight } from "./simulate-flight";
import { simulateHunt } from "./simulate-hunt";
import { simulatePost } from "./simulate-post";
import type { SimulatedRun, Typist } from "./typist";

interface SimulatedGame {
  title: string;
  /** What its way is measured in. */
  stage: string;
  /** What a run may last, whoever plays; luck may take one in ten beyond it, either way. */
  minutes: readonly [shortest: number, longest: number];
  play(typist: Typist, random: Random): SimulatedRun;
}

export const GAMES: readonly SimulatedGame[] = [
  { title: "Ghost Hunt", stage: "hours", minutes: [3, 5], play: simulateHunt },
  { title: "Slingshot", stage: "worlds", minutes: [1, 4.5], play: simulateFlight },
  { title: "Postmark", stage: "parcels", minutes: [2, 5], play: simulatePost },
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
    /** The mean: a middle run would hide what moves few of them. */
    score: played.reduce((sum, { score }) => sum + score, 0) / runs,
  };
}
