import {
  addInto,
  addLatency,
  compareText,
  createTextMap,
  emptyUnit,
  errorRate,
  FINGER_SKILLS,
  type FingerSkill,
  findOwnKey,
  getUnit,
  histogramPercentile,
  type KeyboardLayout,
  type KeystrokeLog,
  mean,
  type SkillTag,
  skillStatsFromUnits,
  type TextMap,
  type UnitStats,
} from "@quillfield/engine";
import { readTries, type Try } from "./read-tries";

/** Noticing a miss, taking it back and typing on costs about as much as four strokes. */
const STROKES_PER_MISS = 4;
/** So many tries of the average rate are added to each unit, so that one slip proves nothing. */
const DOUBT = 4;
const FASTEST_SHARE = 1 / 3;
const PACE_STROKES = 4;
const MIN_MISSES = 6;
/** It takes more to say that misses don't come from hurry. */
const MANY_MISSES = 12;

export interface Reading<Unit extends string = string> {
  unit: Unit;
  tries: number;
  misses: number;
  /** The median of the right ones; 0 without any. */
  latencyMs: number;
  /** What one stroke of it costs beyond a usual one, in milliseconds. */
  cost: number;
  /** What all its strokes cost beyond the typist's average: a rare key weighs little. */
  toll: number;
}

export interface Measurement {
  tries: number;
  misses: number;
  /** The time of a usual stroke. */
  typicalMs: number;
  /** Letters in either case, those with the greatest toll first. */
  keys: Reading[];
  /** Two different letters in a row, the slowest first. */
  pairs: Reading[];
  fingers: Reading<FingerSkill>[];
  /** What was mostly pressed in place of a key that was missed. */
  pressedFor: ReadonlyMap<string, string>;
  /** Whether misses come clearly more often in fast stretches; null when that can't be told. */
  isRushing: boolean | null;
  /** How much longer the first letter of a word takes than the others. */
  wordStartRatio: number;
  skills: Partial<Record<SkillTag, UnitStats>>;
}

const isLetter = (character: string) => /^\p{L}$/u.test(character);

function count(unit: UnitStats, { isRight, latencyMs }: Try): void {
  unit.attempts += 1;
  if (!isRight) unit.errors += 1;
  else if (latencyMs) addLatency(unit, latencyMs);
}

/** What the logs of one typist say about keys, pairs, fingers and pace, all runs together. */
export function measureTyping(logs: readonly KeystrokeLog[], layout: KeyboardLayout): Measurement {
  const runs = logs.map(readTries);
  const tries = runs.flat();
  const all = emptyUnit();
  const characters = createTextMap<UnitStats>();
  const keys = createTextMap<UnitStats>();
  const pairs = createTextMap<UnitStats>();
  const fingers = createTextMap<UnitStats>();
  const sameFinger = emptyUnit();
  const starts = emptyUnit();
  const inner = emptyUnit();

  for (const attempt of tries) {
    const { expected, previous } = attempt;
    if (expected.trim() === "") continue;
    const position = findOwnKey(expected, layout);
    const finger = position?.finger;
    const previousFinger = findOwnKey(previous, layout)?.finger;
    count(all, attempt);
    if (finger) {
      count(getUnit(characters, expected), attempt);
      count(getUnit(fingers, finger), attempt);
    }
    if (finger && finger === previousFinger && expected !== previous) count(sameFinger, attempt);
    if (!isLetter(expected)) continue;
    const isStart = previous.trim() === "";
    count(isStart ? starts : inner, attempt);
    // Neither the pause before a word nor Shift or an accent says how well the key is known.
    const isPlain = !isStart && position?.shifted === false;
    const stroke = isPlain ? attempt : { ...attempt, latencyMs: null };
    count(getUnit(keys, expected.toLowerCase()), stroke);
    const pair = (previous + expected).toLowerCase();
    if (isLetter(previous) && pair[0] !== pair[1]) count(getUnit(pairs, pair), stroke);
  }

  const typicalMs = histogramPercentile(all, 50);
  const read = <Unit extends string>(units: TextMap<UnitStats>) =>
    readUnits<Unit>(units, { typicalMs, missRate: errorRate(all) });
  return {
    tries: all.attempts,
    misses: all.errors,
    typicalMs,
    keys: read(keys).sort((a, b) => b.toll - a.toll || compareText(a.unit, b.unit)),
    pairs: read(pairs).sort(
      (a, b) => slownessOf(b, typicalMs) - slownessOf(a, typicalMs) || compareText(a.unit, b.unit),
    ),
    fingers: read<FingerSkill>(fingers).filter(({ unit }) => FINGER_SKILLS.includes(unit)),
    pressedFor: findPressed(tries),
    isRushing: findRushing(runs),
    wordStartRatio: histogramPercentile(starts, 50) / (histogramPercentile(inner, 50) || 1),
    skills: withSameFinger(skillStatsFromUnits(characters, layout), sameFinger),
  };
}

/** How much more time than a usual stroke it takes; little for what was seldom typed. */
const slownessOf = (
  { latencyMs, tries }: Pick<Reading, "latencyMs" | "tries">,
  typicalMs: number,
) => latencyMs && ((latencyMs - typicalMs) * tries) / (tries + DOUBT);

function readUnits<Unit extends string>(
  units: TextMap<UnitStats>,
  { typicalMs, missRate }: { typicalMs: number; missRate: number },
): Reading<Unit>[] {
  const readings = Object.entries(units).map(([unit, stats]) => {
    const { attempts: tries, errors: misses } = stats;
    const latencyMs = histogramPercentile(stats, 50);
    const likelyRate = (misses + DOUBT * missRate) / (tries + DOUBT);
    const cost =
      likelyRate * STROKES_PER_MISS * typicalMs + slownessOf({ latencyMs, tries }, typicalMs);
    return { unit: unit as Unit, tries, misses, latencyMs, cost };
  });
  const all = readings.reduce((sum, { tries }) => sum + tries, 0) || 1;
  const average = readings.reduce((sum, { cost, tries }) => sum + cost * tries, 0) / all;
  return readings.map((reading) => ({
    ...reading,
    toll: (reading.cost - average) * reading.tries,
  }));
}

/** Only what explains at least half of the misses, and two of them. */
function findPressed(tries: readonly Try[]): Map<string, string> {
  const misses = Map.groupBy(
    tries.filter(({ isRight, expected }) => !isRight && isLetter(expected)),
    ({ expected }) => expected.toLowerCase(),
  );
  const found = new Map<string, string>();
  for (const [key, ofKey] of misses) {
    const byPressed = Map.groupBy(ofKey, ({ pressed }) => pressed.toLowerCase());
    const [most] = [...byPressed].sort(([, a], [, b]) => b.length - a.length);
    if (!most || !isLetter(most[0]) || most[0] === key) continue;
    if (most[1].length >= Math.max(2, ofKey.length / 2)) found.set(key, most[0]);
  }
  return found;
}

function findRushing(runs: readonly (readonly Try[])[]): boolean | null {
  const paced = runs.flatMap((tries) =>
    tries.flatMap(({ isRight }, index) => {
      const before = tries.slice(Math.max(0, index - PACE_STROKES), index);
      const latencies = before.flatMap(({ latencyMs }) => latencyMs ?? []);
      return latencies.length === PACE_STROKES ? [{ isRight, paceMs: mean(latencies) }] : [];
    }),
  );
  const misses = paced.filter(({ isRight }) => !isRight).length;
  if (misses < MIN_MISSES) return null;
  const fastest = paced
    .toSorted((a, b) => a.paceMs - b.paceMs)
    .slice(0, Math.round(paced.length * FASTEST_SHARE));
  const fastMisses = fastest.filter(({ isRight }) => !isRight).length;
  // Some bunch up by chance alone; twice their spread is no chance any more.
  const expected = misses * FASTEST_SHARE;
  const spread = Math.sqrt(expected * (1 - FASTEST_SHARE));
  if (fastMisses >= expected + 2 * spread) return true;
  return misses >= MANY_MISSES && fastMisses <= expected ? false : null;
}

function withSameFinger(skills: Measurement["skills"], sameFinger: UnitStats) {
  return sameFinger.attempts > 0 ? { ...skills, same_finger_bigram: sameFinger } : skills;
}

/** The skills of several attempts as one. */
export function mergeSkills(parts: readonly Measurement["skills"][]): Measurement["skills"] {
  const merged: Measurement["skills"] = {};
  for (const part of parts) {
    for (const [skill, unit] of Object.entries(part) as [SkillTag, UnitStats][]) {
      merged[skill] ??= emptyUnit();
      addInto(merged[skill], unit);
    }
  }
  return merged;
}
