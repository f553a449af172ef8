/*
 * Turns a keystroke log into statistics per character, per pair of characters and per word. Both
 * aggregators start from one shared pass that drops backspaces and other events, and gives each
 * remaining keystroke its predecessor and its latency. They differ in the unit a keystroke is
 * charged to. Units are created on first use and then changed in place, so repeated text adds up
 * in one object.
 */
import { assertMonotonic, createActiveClock, pauseIntervals } from "./active-time";
import type { KeystrokeLog, KeystrokeRecord } from "./keystroke-log";
import { createTextMap, type TextMap } from "./text-map";
import { addLatency, getUnit, type UnitStats } from "./unit-stats";

/** The units of `keys` and `bigrams` are the characters that the text asked for. */
export function aggregateUnits(log: KeystrokeLog): {
  keys: TextMap<UnitStats>;
  bigrams: TextMap<UnitStats>;
} {
  const keys = createTextMap<UnitStats>();
  const bigrams = createTextMap<UnitStats>();
  for (const { record, previous, latencyMs } of scoredKeystrokes(log)) {
    if (record.category === "extra") continue;
    countKeystroke(getUnit(keys, record.expected), record, latencyMs);
    // The index test leaves retries out: a "b" typed again at index 0 follows a record that is
    // also at 0, not at -1. An extra key in between breaks the pair too, because it is then
    // `previous`.
    if (previous && previous.category !== "extra" && previous.index === record.index - 1) {
      countKeystroke(getUnit(bigrams, previous.expected + record.expected), record, latencyMs);
    }
  }
  return { keys, bigrams };
}

export function aggregateWords(log: KeystrokeLog): TextMap<UnitStats> {
  const words = createTextMap<UnitStats>();
  const keystrokes = scoredKeystrokes(log);
  // Maps each source position to the shared unit of its word, so both times "the" occurs lead to
  // the same object. Separators get no entry and are skipped below.
  const unitAt = new Map<number, UnitStats>();
  for (const { text, indices } of findWords(keystrokes.map(({ record }) => record))) {
    const unit = getUnit(words, text);
    for (const index of indices) unitAt.set(index, unit);
  }
  for (const { record, latencyMs } of keystrokes) {
    const unit = record.category === "extra" ? undefined : unitAt.get(record.index);
    if (unit) countKeystroke(unit, record, latencyMs);
  }
  return words;
}

/** True for whitespace and for the empty text. */
export function isSeparator(character: string): boolean {
  return character.trim() === "";
}

interface ScoredKeystroke {
  record: KeystrokeRecord;
  previous: KeystrokeRecord | undefined;
  /** Since the previous scored key; none for equal times or across a pause. */
  latencyMs: number | undefined;
}

function scoredKeystrokes(log: KeystrokeLog): ScoredKeystroke[] {
  assertMonotonic(log);
  const intervals = pauseIntervals(log);
  const toActive = createActiveClock(intervals);

  const keystrokes: ScoredKeystroke[] = [];
  let previous: KeystrokeRecord | undefined;
  let previousActiveMs = 0;
  let nextPause = 0;
  for (const record of log) {
    if (record.kind !== "keystroke" || record.category === "backspace") continue;
    const activeMs = toActive(record.timestampMs);
    let latencyMs: number | undefined;
    if (previous) {
      const since = previous.timestampMs;
      // The cursor only moves forward, past pauses that began before the previous key. With keys
      // at 0, 1000 and 1100 and a pause at 100, the second key gets no latency; for the third, the
      // pause is passed and 100 ms count.
      while ((intervals[nextPause]?.startMs ?? Number.POSITIVE_INFINITY) < since) nextPause++;
      const paused =
        (intervals[nextPause]?.startMs ?? Number.POSITIVE_INFINITY) < record.timestampMs;
      if (!paused && activeMs > previousActiveMs) latencyMs = activeMs - previousActiveMs;
    }
    keystrokes.push({ record, previous, latencyMs });
    // Extra keys land here as well, so the next latency runs from them.
    previous = record;
    previousActiveMs = activeMs;
  }
  return keystrokes;
}

function countKeystroke(
  unit: UnitStats,
  record: KeystrokeRecord,
  latencyMs: number | undefined,
): void {
  unit.attempts += 1;
  if (record.category !== "correct") unit.errors += 1;
  if (latencyMs !== undefined) addLatency(unit, latencyMs);
}

interface TypedWord {
  text: string;
  indices: number[];
}

/** The words of the source text, as far as they were typed. */
function findWords(keystrokes: readonly KeystrokeRecord[]): TypedWord[] {
  const expectedAt = new Map<number, string>();
  for (const { category, index, expected } of keystrokes) {
    if (category !== "extra" && !expectedAt.has(index)) expectedAt.set(index, expected);
  }

  const words: TypedWord[] = [];
  let word: TypedWord | undefined;
  let previousIndex: number | undefined;
  // Sorted by number, since the default order would put 10 before 2.
  for (const index of [...expectedAt.keys()].sort((a, b) => a - b)) {
    const character = expectedAt.get(index) ?? "";
    // A gap in the typed positions ends a word just as a separator does: letters at 0, 1 and 3
    // make two words.
    if (index - 1 !== previousIndex || isSeparator(character)) word = undefined;
    if (!isSeparator(character)) {
      if (!word) {
        word = { text: "", indices: [] };
        words.push(word);
      }
      word.text += character;
      word.indices.push(index);
    }
    previousIndex = index;
  }
  return words;
}
