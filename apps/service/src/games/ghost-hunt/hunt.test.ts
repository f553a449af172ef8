import { createRandom } from "@quillfield/game-sdk/random";
import { describe, expect, test } from "vitest";
import { createHunt, FULL_RING_LIGHT, GHOSTS_AN_HOUR, type Hunt, SPARE_GHOST_LIGHT } from "./hunt";
import { createTexts, type GhostKind, RING_WORDS } from "./texts";

const type = (hunt: Hunt, keys: string) => {
  for (const key of keys) {
    if (key === "<") hunt.back();
    else hunt.type(key, 0);
  }
};

/** Types the next so many words of the ring and answers the light that they are worth. */
function typeWords(hunt: Hunt, count: number): number {
  const { ring } = hunt;
  const words = ring.words.slice(ring.word, ring.word + count);
  type(hunt, words.join(" "));
  return words.join("").length;
}

/** Lets so many words go wrong, each in its first letter. */
function slip(hunt: Hunt, count: number) {
  for (let word = 0; word < count; word++) type(hunt, "# ");
}

describe("a ring of candles", () => {
  test("is closed between words, and keeps a light for each letter", () => {
    const hunt = createHunt(createRandom(1));
    const light = typeWords(hunt, 2);
    hunt.type(" ", 0);
    expect(hunt.close()).toBeNull();
    const more = typeWords(hunt, 1);
    expect(hunt.close()).toBe("caught");
    expect(hunt.light).toBe(light + more);
  });

  test("closes itself with its last word, for some light more", () => {
    const hunt = createHunt(createRandom(1));
    const light = typeWords(hunt, RING_WORDS);
    expect(hunt.fates).toEqual(["caught"]);
    expect(hunt.light).toBe(light + FULL_RING_LIGHT);
  });

  test.each([
    ["left as it is", (word: string) => `#${word.slice(1)} `],
    ["taken back", (word: string) => `#<${word} `],
    ["a letter too many", (word: string) => `${word}# `],
    ["a letter too many, taken back", (word: string) => `${word}#< `],
    ["a letter too few", (word: string) => `${word.slice(0, -1)} `],
  ])("has one candle fewer for a slip: %s", (_how, keysFor) => {
    const hunt = createHunt(createRandom(1));
    const { ring } = hunt;
    type(hunt, keysFor(ring.words[0] ?? ""));
    expect([ring.word, ring.light, ring.slips]).toEqual([1, 0, 1]);
    const light = typeWords(hunt, RING_WORDS - 1);
    expect([hunt.fates, hunt.light]).toEqual([["caught"], light]);
  });

  test("is lost by typing on and on without a space", () => {
    const hunt = createHunt(createRandom(1));
    type(hunt, "#".repeat(30));
    expect(hunt.fates[0]).toBe("escaped");
  });

  test("is lost to a ghost that was startled too often, and only late in the night", () => {
    const hunt = createHunt(createRandom(1));
    slip(hunt, RING_WORDS - 1);
    expect(hunt.fates).toEqual([]);
    typeWords(hunt, 1);
    expect(hunt.fates).toEqual(["caught"]);

    while (hunt.hour < 5) {
      hunt.next();
      typeWords(hunt, RING_WORDS);
    }
    hunt.next();
    const bears = hunt.nerve();
    typeWords(hunt, 2);
    type(hunt, " ");
    const before = hunt.fates.length;
    slip(hunt, bears);
    expect(hunt.fates).toHaveLength(before);
    slip(hunt, 1);
    expect(hunt.fates.at(-1)).toBe("escaped");
  });
});

describe("an hour", () => {
  test("is over once its light is together, and each ghost left counts", () => {
    const hunt = createHunt(createRandom(1));
    typeWords(hunt, RING_WORDS);
    const { light } = hunt;
    expect(hunt.next()).toBe("hour");
    expect(hunt.total).toBe(light + (GHOSTS_AN_HOUR - 1) * SPARE_GHOST_LIGHT);
    expect([hunt.hour, hunt.light, hunt.fates]).toEqual([1, 0, []]);
  });

  test("ends the night when its ghosts are gone without enough light", () => {
    const hunt = createHunt(createRandom(1));
    const went = Array.from({ length: GHOSTS_AN_HOUR }, () => {
      hunt.leave();
      return hunt.next();
    });
    expect(went).toEqual(["ghost", "ghost", "ghost", "ghost", "dark"]);
  });
});

const KINDS: GhostKind[] = ["wisp", "echo", "twin", "stilt", "crier", "hush"];

test.each(KINDS)("every ring of the %s has eight words that any keyboard can type", (kind) => {
  const textFor = createTexts(createRandom(2));
  for (let ring = 0; ring < 30; ring++) {
    const words = textFor(kind);
    expect(words).toHaveLength(RING_WORDS);
    expect(words.join("")).toMatch(/^[!-~]+$/);
  }
});
