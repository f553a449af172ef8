/*
 * Plays every game with simulated typists of four speeds and five habits, then checks how long the
 * runs last and how the scores rank.
 */
import { expect, test } from "vitest";
import { GAMES, simulate } from "./simulate";

/**
 * The seeds are 0 to 79 for every typist, so results repeat. The spread takes the sorted runs 8,
 * 40 and 72.
 */
const RUNS = 80;
const SPEEDS = [15, 25, 50, 100];

test.each(GAMES)("$title is fair to typists of every speed and accuracy", (game) => {
  const results = SPEEDS.map((speed) => {
    const play = (slips: number, mends: "at once" | "late" | "never" = "at once") =>
      simulate(game, { speed, slips, mends }, RUNS);
    return {
      faultless: play(0),
      careful: play(0.03),
      hasty: play(0.08),
      late: play(0.08, "late"),
      careless: play(0.08, "never"),
    };
  });
  const [shortest, longest] = game.minutes;

  for (const { faultless, careful, hasty, late, careless } of results) {
    for (const { minutes } of [faultless, careful, hasty, late, careless]) {
      expect(minutes[0]).toBeGreaterThan(shortest);
      expect(minutes[2]).toBeLessThan(longest);
    }
    // Nobody without a slip is out by bad luck.
    expect(faultless.reached[0]).toBeGreaterThanOrEqual((faultless.reached[1] ?? 0) * 0.85);

    const scores = [faultless, careful, hasty, late, careless].map(({ score }) => score);
    // `toSorted` copies, so this compares the order as played with the sorted one; equal scores
    // pass.
    expect(scores).toEqual(scores.toSorted((a, b) => b - a));
  }
  for (const kind of ["faultless", "careful", "hasty", "late", "careless"] as const) {
    const scores = results.map((result) => result[kind].score);
    expect(scores).toEqual(scores.toSorted((a, b) => a - b));
  }
});
