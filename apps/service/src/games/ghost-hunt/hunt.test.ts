import { createRandom } from "@quillfield/game-sdk";
import { describe, expect, test } from "vitest";
import { createHunt, FULL_RING_LIGHT, GHOSTS_AN_HOUR, type Hunt, SPARE_GHOST_LIGHT } from "./hunt";
import { createTexts, type GhostKind, RING_WORDS } from "./texts";

/** Types the next so many words of the ring and answers the light that they are worth. */
function typeWords({ ring, type }: Hunt, count: number): number {
  const words = ring.words.slice(ring.word, ring.word + count);
  for (const letter of words.join(" ")) type(letter);
  return words.join("").length;
}

describe("a ring of candles", () => {
  test("is closed between words, and keeps a light for each letter", () => {
    const hunt = createHunt(createRandom(1));
    const light = typeWords(hunt, 2);
    hunt.type(" ");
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

  test.each(["#", " "])("is lost with one wrong key, %j", (key) => {
    const hunt = createHunt(createRandom(1));
    typeWords(hunt, 3);
    hunt.type(" ");
    expect(hunt.type(key)).toEqual({ correct: false, fate: "escaped" });
    expect(hunt.total).toBe(0);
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
      hunt.slip();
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
