/** Can be typed on every layout, and is long enough for half a minute. */
export const WARM_UP_PASSAGE =
  "Before the town wakes, a baker unlocks her door and lights the oven. The dough has rested overnight, and now it is smooth, round and ready. She shapes each loaf with the same two moves, never hurried and never slow. By seven the street smells of fresh bread, and the first customers are waiting. Nobody there sees her hands at work, yet everybody knows when a good day has begun.";

export interface WordChunk {
  start: number;
  characters: string;
}

/** Cuts a text behind every space, so that lines break only between words. */
export function chunkWords(text: string): WordChunk[] {
  return [...text.matchAll(/[^ ]* ?/g)]
    .filter(([characters]) => characters !== "")
    .map(({ 0: characters, index }) => ({ start: index, characters }));
}
