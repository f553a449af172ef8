import { createRandom } from "@quillfield/game-sdk/random";
import { describe, expect, test } from "vitest";
import { createFlight, type Flight, type Launch, pullOf, TANKS } from "./flight";
import { LETTER_GROUPS } from "./texts";

/** Types the phrase at a speed in words per minute, with so many mistakes at its start. */
function fly(flight: Flight, speed: number, mistakes = 0): Launch {
  const { text } = flight.burn;
  for (const [index, letter] of [...text].entries()) {
    const key = index < mistakes ? "#" : letter;
    const { launch } = flight.type(key, 1_000 + (index * 12_000) / speed);
    if (launch) return launch;
  }
  return flight.launch();
}

describe("a launch", () => {
  test.each([
    [pullOf(0) * 0.98, 0],
    [pullOf(0) * 1.02, 1],
    [13, 4],
    [200, 10],
  ])("at %d words per minute reaches world %i", (speed, world) => {
    const launch = fly(createFlight(createRandom(1)), speed);
    expect(launch.speed).toBeCloseTo(speed);
    expect(launch.to).toBe(world);
  });

  test("is slower and worth less with each mistake", () => {
    const clean = createFlight(createRandom(1));
    const careless = createFlight(createRandom(1));
    const [best, worse] = [fly(clean, 60), fly(careless, 60, 2)];
    expect(worse.speed).toBeLessThan(best.speed);
    expect([best.stars, worse.stars]).toEqual([3, 1]);
    expect(careless.score).toBeLessThan(clean.score);
  });
});

test("a mistake that is taken back costs its time alone, also in the last letter", () => {
  const flight = createFlight(createRandom(1));
  const { text } = flight.burn;
  expect(flight.back()).toBe(false);
  const keys = ["#", "<", ...text.slice(0, -1), "#", "<", text.slice(-1)];
  const launches = keys.flatMap((key, index) => {
    if (key !== "<") return flight.type(key, index * 100).launch ?? [];
    flight.back();
    return [];
  });
  expect(launches).toEqual([expect.objectContaining({ stars: 3 })]);
  expect(launches[0]?.speed).toBeCloseTo(((text.length - 1) * 120) / (keys.length - 1));
  expect(flight.clean).toBe(1);
});

test("tanks go with slow launches and come back after three clean ones", () => {
  const flight = createFlight(createRandom(1));
  expect(fly(flight, 1).tank).toBe("lost");
  expect(flight.tanks).toBe(TANKS - 1);
  expect([fly(flight, 90).tank, fly(flight, 90).tank, fly(flight, 90).tank]).toEqual([
    null,
    null,
    "filled",
  ]);
  expect(flight.tanks).toBe(TANKS);
});

test.each(LETTER_GROUPS)(
  "every phrase of “$letters” has its letters",
  ({ letters, short, long }) => {
    for (const phrase of [...short, ...long]) {
      expect(phrase).toContain(letters);
      expect(phrase).toMatch(/^[a-z ]{8,}$/);
    }
  },
);
