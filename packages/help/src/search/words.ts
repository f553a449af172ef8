/** As the index splits its texts. */
const BETWEEN_WORDS = /[\n\r\p{Z}\p{P}]+/u;

const ENDING = /(?:ies|ing|est|ed|er|es|s|e|y)$/;
const SHORTEST_STEM = 3;

export const wordsIn = (text: string): string[] =>
  text
    .toLowerCase()
    .split(BETWEEN_WORDS)
    .filter((word) => word !== "");

/** What a word's forms begin with: "delet" of "deleting", "run" of "running". */
export function stemOf(word: string): string {
  const stem = word.replace(ENDING, "").replace(/([^aeiouls])\1$/, "$1");
  return stem.length < SHORTEST_STEM ? word : stem;
}
