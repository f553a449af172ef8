import type { TypingTexts } from "../languages/texts/typing-texts";

const WORDS_SHARE = 0.35;
const REPEAT_PENALTY = 0.75;
/** So many first letters in common make two words forms of one. */
const STEM = 4;
const MIN_WORDS = 8;

export interface DrillTexts {
  words: readonly string[];
  sentences: readonly string[];
}

/** What a plan has used already, so that a later day brings other texts where there are any. */
export type UsedTexts = Map<string, number>;

/** A letter or a pair in either case, or a pattern for whatever isn't one. */
export type DrillUnit = string | RegExp;

export const CAPITALS = /\p{Lu}/gu;
export const PUNCTUATION_MARKS = /[.,;:!?'"()-]/g;

const countOf = (text: string, unit: DrillUnit): number =>
  typeof unit === "string"
    ? text.toLowerCase().split(unit).length - 1
    : (text.match(unit)?.length ?? 0);

/** The share of a text's characters that belong to one of the units. */
export const density = (text: string, units: readonly DrillUnit[]): number =>
  units.reduce(
    (sum, unit) => sum + countOf(text, unit) * (typeof unit === "string" ? unit.length : 1),
    0,
  ) / text.length;

/** Whether a language has enough words for a drill on this letter or pair. */
export const isPractisable = ({ words }: DrillTexts, unit: string): boolean =>
  words.filter((word) => countOf(word, unit) > 0).length >= MIN_WORDS;

/**
 * A text to type that leans on the given letters or pairs: a line of words, then sentences. The
 * units take turns, so that a rare one gets as much room as a common one.
 */
export function writeDrill(
  texts: DrillTexts,
  units: readonly DrillUnit[],
  {
    length,
    used = new Map(),
    withWords = true,
  }: { length: number; used?: UsedTexts; withWords?: boolean },
): string {
  const words = withWords
    ? pick(texts.words, units, { length: length * WORDS_SHARE, used, isKin: haveOneStem })
    : [];
  const line = words.join(" ");
  const sentences = pick(texts.sentences, units, { length: length - line.length, used });
  return [line, joinSentences(sentences)].filter(Boolean).join("\n");
}

/** A letter ends with a name, and what follows it starts a line of its own. */
const joinSentences = (sentences: readonly string[]) =>
  sentences.reduce((text, next) => text + (/[.!?]$/.test(text) ? " " : "\n") + next, "").trim();

/** The texts that hold most of the unit whose turn it is, until they are long enough together. */
function pick(
  pool: readonly string[],
  units: readonly DrillUnit[],
  {
    length,
    used,
    isKin = (text, other) => text === other,
  }: { length: number; used: UsedTexts; isKin?: (text: string, other: string) => boolean },
): string[] {
  const candidates = pool.flatMap((text) => {
    const counts = units.map((unit) => countOf(text, unit));
    const total = counts.reduce((sum, count) => sum + count, 0);
    if (total === 0) return [];
    // By the root of the length: by the length itself the shortest words would always win.
    const worth = (liking(text) * REPEAT_PENALTY ** (used.get(text) ?? 0)) / Math.sqrt(text.length);
    return [{ text, values: counts.map((count) => (count + total / 8) * worth) }];
  });

  const chosen: string[] = [];
  let written = 0;
  for (let turn = 0; written < length; turn++) {
    let best: { text: string; value: number } | undefined;
    for (const { text, values } of candidates) {
      const value = values[turn % units.length] ?? 0;
      if (value <= (best?.value ?? 0) || chosen.some((other) => isKin(text, other))) continue;
      best = { text, value };
    }
    if (!best) break;
    chosen.push(best.text);
    used.set(best.text, (used.get(best.text) ?? 0) + 1);
    written += best.text.length + 1;
  }
  return chosen;
}

/** Between 0.8 and 1.2, the same for a text every time: equals would come in the list's order. */
function liking(text: string): number {
  let hash = 7;
  for (let index = 0; index < text.length; index++) {
    hash = (hash * 31 + text.charCodeAt(index)) % 1009;
  }
  return 0.8 + (0.4 * hash) / 1009;
}

const haveOneStem = (word: string, other: string) =>
  word.slice(0, STEM).toLowerCase() === other.slice(0, STEM).toLowerCase();

/** All that a language offers for drills; the words of its sentences count as well. */
export function gatherTexts({ sentences, words }: TypingTexts): DrillTexts {
  const inSentences = sentences.flatMap(
    (sentence) => sentence.match(/(?<= )\p{Ll}+(?=[ ,.])/gu) ?? [],
  );
  return {
    words: [...new Set([...words, ...inSentences])].filter((word) => /^\p{L}{3,9}$/u.test(word)),
    sentences,
  };
}
