import type { ThrowdownFinalStanding } from "@quillfield/validators/throwdowns";
import type { Racer } from "./racer";

/** The final order: by the best finished attempt, then by how far the others came. */
export function rankRacers(racers: readonly Racer[], textLength: number): ThrowdownFinalStanding[] {
  const finished = racers
    .flatMap((racer) => (racer.best ? [{ racer, best: racer.best }] : []))
    .sort((a, b) => b.best.score - a.best.score || a.best.at - b.best.at);
  const others = racers.filter(({ best }) => !best).sort((a, b) => b.furthest - a.furthest);

  return [
    ...finished.map(({ racer, best }, index) => ({
      userId: racer.userId,
      displayName: racer.displayName,
      finishRank: index + 1,
      wpm: Math.round(best.wpm),
      accuracy: best.accuracy,
      attemptsUsed: racer.attemptsUsed,
      completion: 100,
    })),
    ...others.map((racer) => ({
      userId: racer.userId,
      displayName: racer.displayName,
      finishRank: null,
      wpm: 0,
      accuracy: null,
      attemptsUsed: racer.attemptsUsed,
      // A last character left untyped is no whole text.
      completion: Math.min(99, Math.floor((racer.furthest / textLength) * 100)),
    })),
  ];
}
