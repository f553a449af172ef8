/*
 * Tests flights by typing whole phrases with made-up times, so that speeds are exact and nothing
 * waits. `fly` types without mistakes at a given speed, while `typeKeys` plays a string of keys
 * that may hold mistakes and corrections. Fixed seeds make the phrases repeat.
 */
import { createRandom } from "@quillfield/game-sdk/random";
import { expect, test } from "vitest";
import { createFlight, type Flight, type Launch, pullOf, TANKS } from "./flight";
import { LETTER_GROUPS } from "./texts";

/** Types the phrase at a speed in words per minute. */
function fly(flight: Flight, speed: number): Launch {
  for (const [index, letter] of [...flight.burn.text].entries()) {
    // Five letters count as a word, so a letter takes 12,000 ms divided by the speed: 200 ms at 60
    // words per minute.
    const { launch } = flight.type(letter, 1_000 + (index * 12_000) / speed);
    if (launch) return launch;
  }
  throw new Error("The phrase didn't fly");
}

test.each([
  [pullOf(0) * 0.98, 0],
  [pullOf(0) * 1.02, 1],
  [10, 2],
  [200, 5],
])("a launch at %d words per minute reaches world %i", (speed, world) => {
  const launch = fly(createFlight(createRandom(1)), speed);
  expect(launch.speed).toBeCloseTo(speed);
  expect(launch.to).toBe(world);
});

/** Types keys of which "<" takes back, by default ten a second, and answers the launches. */
function typeKeys(flight: Flight, keys: string, strokeMs = 100): Launch[] {
  // `flatMap` drops the empty arrays, so keys without a launch leave no trace in the answer.
  return [...keys].flatMap((key, index) => {
    if (key !== "<") return flight.type(key, index * strokeMs).launch ?? [];
    flight.back();
    return [];
  });
}

test.each([
  ["at once", (text: string) => `#<${text}`],
  ["in the last letter", (text: string) => `${text.slice(0, -1)}#<${text.slice(-1)}`],
  ["from the end", (text: string) => `#${text.slice(1)}${"<".repeat(text.length)}${text}`],
  ["after letters too many", (text: string) => `${text.slice(0, -1)}###<<<${text.slice(-1)}`],
])("a mistake mended %s costs its time alone", (_when, keysFor) => {
  const flight = createFlight(createRandom(1));
  const { text } = flight.burn;
  expect(flight.back()).toBe(false);
  const keys = keysFor(text);
  const [launch, ...more] = typeKeys(flight, keys);
  expect(more).toEqual([]);
  // Keys 100 ms apart make 120 words per minute, stretched by the extra keys. With 11 letters,
  // "#<" in front makes 13 keys, and 10 * 120 / 12 = 100.
  expect(launch?.speed).toBeCloseTo(((text.length - 1) * 120) / (keys.length - 1));
});

test("a beginner who sees a slip late still gets away from the first world", () => {
  const flight = createFlight(createRandom(1));
  const { text } = flight.burn;
  // The fourth letter is wrong and two more follow before all three are taken back. At 1,200 ms a
  // key this is 10 words per minute, less the time for the 6 extra keys.
  const [launch] = typeKeys(
    flight,
    `${text.slice(0, 3)}#${text.slice(4, 6)}<<<${text.slice(3)}`,
    1_200,
  );
  expect(launch?.to).toBe(1);
});

test("a phrase with a mistake in it waits to be mended, and is lost by typing on and on", () => {
  const flight = createFlight(createRandom(1));
  const { text } = flight.burn;
  expect(typeKeys(flight, `#${text.slice(1)}`)).toEqual([]);
  expect(flight.isThrough()).toBe(true);
  // Exactly one launch is expected, so the keys left over from the twenty must not set off
  // another.
  expect(typeKeys(flight, "#".repeat(20))).toEqual([expect.objectContaining({ tank: "lost" })]);
});

test("tanks go with slow launches and come back after three fast ones", () => {
  const flight = createFlight(createRandom(1));
  expect(fly(flight, 1).tank).toBe("lost");
  expect(flight.tanks).toBe(TANKS - 1);
  // The array's calls run in order on the same flight, so the third fast launch is the one that
  // fills the tank.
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
      // Small letters and spaces alone, and at least 8 of them.
      expect(phrase).toMatch(/^[a-z ]{8,}$/);
    }
  },
);
