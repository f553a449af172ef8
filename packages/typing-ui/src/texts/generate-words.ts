const MIN_TIMED_WORDS = 100;
const FASTEST_WORDS_PER_MINUTE = 300;

/** Random words joined by single spaces, the same one never twice in a row. */
export function generateWords(
  words: readonly string[],
  count: number,
  random: () => number = Math.random,
): string {
  const picked: string[] = [];
  for (let position = 0; position < count; position += 1) {
    const index = Math.floor(random() * words.length);
    const isRepeat = words[index] === picked.at(-1);
    picked.push(words[isRepeat ? (index + 1) % words.length : index] ?? "");
  }
  return picked.join(" ");
}

/** Enough words that nobody reaches the end of a timed text. */
export function timedWordCount(durationSeconds: number): number {
  return Math.max(MIN_TIMED_WORDS, Math.ceil((durationSeconds / 60) * FASTEST_WORDS_PER_MINUTE));
}

export function pickRandom<T>(pool: readonly T[]): T {
  const picked = pool[Math.floor(Math.random() * pool.length)];
  if (picked === undefined) throw new Error("empty content pool");
  return picked;
}
