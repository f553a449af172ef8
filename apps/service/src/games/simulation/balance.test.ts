import { expect, test } from "vitest";
import { GAMES, simulate } from "./simulate";

const RUNS = 60;

test.each(GAMES)("$title keeps a learner for some minutes", (game) => {
  const { minutes } = simulate(game, { speed: 30, slips: 0.06 }, RUNS);
  expect(minutes[0]).toBeGreaterThan(1.2);
  expect(minutes[1]).toBeLessThan(7);
});

test.each(GAMES)("$title ends for everybody, and never by luck for the faultless", (game) => {
  for (const speed of [15, 60, 120]) {
    const { reached, minutes } = simulate(game, { speed, slips: 0 }, RUNS);
    const [low = 0, middle = 0] = reached;
    expect(low).toBeGreaterThanOrEqual(middle * 0.85);
    expect(minutes[2]).toBeLessThan(12);
  }
});
