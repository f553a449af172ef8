/*
 * Plays the hunt through its own methods, key by key, and checks what comes out. The random source
 * is seeded, so the words are the same on each run, and the clock is just a number handed in, so
 * no test waits. The helpers type and typeWords do the typing, and startLate raises the quota
 * where a test needs a whole ring to stay open.
 */
import { createRandom } from "@quillfield/game-sdk/random";
import { describe, expect, test } from "vitest";
import { CANDLE_SECONDS, createHunt, FULL_RING_LIGHT, HOUR_LIGHT, type Hunt } from "./hunt";
import { createTexts, type GhostKind, RING_WORDS } from "./texts";

/**
 * In milliseconds, the unit in which the hunt is told the time.
 */
const CANDLES = CANDLE_SECONDS * 1_000;

/** A hunt at an hour that asks for more than one ring's light. */
function startLate(): Hunt {
  // Hour 8 asks for 10 × 1.3^8, rounded to 82. The first hour's 10 would close the ring after the
  // first few words. The ring itself was made before the hour is changed, so it is still a
  // first-hour one.
  const hunt = createHunt(createRandom(1));
  hunt.hour = 8;
  return hunt;
}

/** Types keys of which "<" takes back, until the ghost goes. */
const type = (hunt: Hunt, keys: string, at = 0) => {
  for (const key of keys) {
    if (key === "<") hunt.back();
    else if (hunt.type(key, at).fate) return;
  }
};

/** Types the next so many words of the ring and answers the light that they are worth. */
function typeWords(hunt: Hunt, count: number): number {
  // The words are copied out before typing moves ring.word on. No space follows the last one, so
  // it is left under way with its candle burning.
  const { ring } = hunt;
  const words = ring.words.slice(ring.word, ring.word + count);
  type(hunt, words.join(" "));
  return words.join("").length;
}

describe("a ring of candles", () => {
  test("closes itself with its last word, for some light more", () => {
    const hunt = startLate();
    const light = typeWords(hunt, RING_WORDS);
    expect(hunt.fates).toEqual(["caught"]);
    expect([hunt.light, hunt.total]).toEqual([light + FULL_RING_LIGHT, light + FULL_RING_LIGHT]);
  });

  test.each([
    ["a slip left as it is", (word: string) => `#${word.slice(1)}`, false],
    ["a slip taken back", (word: string) => `#<${word}`, true],
    ["a slip taken back late", (word: string) => `#${word.slice(1)}<<<<<<<<<<<<<<<${word}`, true],
    ["a letter too many", (word: string) => `#${word}`, false],
    [
      "letters too many, taken back",
      (word: string) => `${word.slice(0, -1)}###<<<${word.slice(-1)}`,
      true,
    ],
    ["a letter too few", (word: string) => word.slice(0, -1), false],
  ])("has a candle for each word that is right when it is left: %s", (_how, keysFor, burns) => {
    // The last place is tested apart because it ends differently: a right last word closes the
    // ring by itself, while a wrong one needs the space added at the end of the keys.
    for (const place of [0, RING_WORDS - 1]) {
      const hunt = startLate();
      const { words } = hunt.ring;
      const keys = words.map((word, index) => (index === place ? keysFor(word) : word));
      type(hunt, `${keys.join(" ")} `);
      const lit = words.filter((_, index) => burns || index !== place).join("").length;
      expect([hunt.fates, hunt.light]).toEqual([["caught"], lit + (burns ? FULL_RING_LIGHT : 0)]);
    }
  });

  test("is lost by typing on and on without a space, with some of the time", () => {
    const hunt = startLate();
    typeWords(hunt, 1);
    // The twelfth surplus letter drives the ghost off, and the rest is not typed. The candle lit
    // by the first word then counts for nothing, and 10 of the 180 seconds are gone.
    type(hunt, ` ${"#".repeat(30)}`);
    expect([hunt.fates[0], hunt.light]).toEqual(["escaped", 0]);
    expect(hunt.timeLeft(0)).toBeLessThan(CANDLE_SECONDS);
  });
});

describe("an hour", () => {
  test("is over as soon as its light is together", () => {
    const hunt = createHunt(createRandom(1));
    const before = hunt.quota();
    typeWords(hunt, RING_WORDS);
    const { light, total } = hunt;
    // The ring closes with the word that reaches the quota, and typing stops there, so the light
    // goes over by less than that word's length.
    expect(light).toBeLessThan(before + 20);
    expect(hunt.next(0)).toBe("hour");
    expect([hunt.total, hunt.hour, hunt.light]).toEqual([total + HOUR_LIGHT, 1, 0]);
    expect(hunt.quota()).toBeGreaterThan(before);
  });
});

test("the house goes dark when the candles are down, and what burns by then counts", () => {
  const hunt = startLate();
  // The first key starts the clock at 5 s, not at 0, so the candles last until 185 s. Taking the
  // slip back neither stops nor restarts it.
  type(hunt, "#", 5_000);
  type(hunt, "<", CANDLES);
  const light = typeWords(hunt, 2);
  expect(hunt.timeLeft(CANDLES + 4_000)).toBe(1);
  expect(hunt.timeLeft(CANDLES + 5_000)).toBe(0);
  expect([hunt.close(), hunt.total]).toEqual(["caught", light]);
  expect(hunt.next(CANDLES + 4_000)).toBe("ghost");
  expect(hunt.next(CANDLES + 5_000)).toBe("dark");
});

const KINDS: GhostKind[] = ["wisp", "echo", "twin", "stilt", "crier", "hush"];

test.each(KINDS)("every ring of the %s has eight words that any keyboard can type", (kind) => {
  const textFor = createTexts(createRandom(2));
  for (let ring = 0; ring < 30; ring++) {
    const words = textFor(kind);
    expect(words).toHaveLength(RING_WORDS);
    // The range holds the visible ASCII characters and leaves out the space, which would end a
    // word too early.
    expect(words.join("")).toMatch(/^[!-~]+$/);
  }
});
