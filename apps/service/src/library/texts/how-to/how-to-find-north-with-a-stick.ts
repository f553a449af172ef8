/*
 * Gives short English instructions for finding north from a moving shadow, as a typed constant.
 */
import type { WrittenText } from "../written-text";

/**
 * The first stone marks west and the second east, so left foot on the first means facing north.
 * Swapping the feet would point the reader south.
 */
export const howToFindNorthWithAStick: WrittenText = {
  id: "how-to-find-north-with-a-stick",
  name: "How to find north with a stick",
  level: "easy",
  bodies: {
    en: `
      Around the middle of a sunny day, push a straight stick upright into level ground. Put
      a stone exactly where the tip of its shadow falls. Have something to eat. After half
      an hour the shadow has moved, and you put a second stone at the new tip.

      The sun goes from east to west, so the shadow goes the other way. Stand with your left
      foot at the first stone and your right foot at the second. You are looking north, on
      either side of the equator.
    `,
  },
};
