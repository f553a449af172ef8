import type { FingerSkill } from "@quillfield/engine";
import type { Measurement, Reading } from "./measure-typing";

const UNEVEN = 65;
/** The first letter of a word takes everybody longer, but no more than half as long again. */
const WORD_PAUSE = 1.8;
/** Misses in a hundred keys. */
const WEAK_HAND = 4;
const SLOW = 1.5;
const SLOW_TRIES = 4;
/** Below it, nothing but aim matters. */
const AIM_FIRST = 94;
export const ACCURATE = 97;

export interface Findings {
  /** Missed far more often than the others, and more than chance would have it. */
  missed: Reading[];
  slow: Reading | undefined;
  slowPair: Reading | undefined;
  /** One that misses on several of its keys. */
  finger: Reading<FingerSkill> | undefined;
  /** One that misses much more than the other, while no single finger of it does. */
  hand: { weaker: "left" | "right"; percent: number; otherPercent: number } | undefined;
  pausesBeforeWords: boolean;
  isUneven: boolean;
}

const missRate = ({ misses, tries }: Pick<Reading, "misses" | "tries">) => misses / (tries || 1);

/** What stands out of a typist's figures enough to be worth a sentence. */
export function findFindings(typing: Measurement, consistency: number | null): Findings {
  const usual = missRate(typing);
  const mostMissed = Math.max(0, ...typing.keys.map(({ misses }) => misses));
  const isSlow = ({ latencyMs, tries }: Reading) =>
    tries >= SLOW_TRIES && latencyMs > typing.typicalMs * SLOW;
  const finger = typing.fingers
    .toSorted((a, b) => b.misses - a.misses)
    .find(({ misses }) => misses >= mostMissed + 2 && misses >= typing.misses * 0.35);
  return {
    missed: typing.keys.filter((key) => {
      const byChance = usual * key.tries;
      return (
        key.misses >= Math.max(2, byChance + 1 + Math.sqrt(byChance)) &&
        missRate(key) >= Math.max(0.1, usual * 1.8)
      );
    }),
    slow: typing.keys.find(isSlow),
    slowPair: typing.pairs.find((pair) => pair.misses === 0 && isSlow(pair)),
    finger,
    hand: finger ? undefined : findWeakHand(typing),
    pausesBeforeWords: typing.wordStartRatio >= WORD_PAUSE,
    isUneven: consistency !== null && consistency < UNEVEN,
  };
}

/** Whether anything but hurry and pauses holds the typist back. */
export const hasWeakness = ({ missed, slow, finger, hand }: Findings): boolean =>
  missed.length > 0 || Boolean(slow ?? finger ?? hand);

/** What holds a typist back most. Whatever the coach says or plans starts from it. */
export type Lead =
  | { matter: "hurry" | "aim" | "hand" | "stops" | "none" }
  | { matter: "key" | "slow"; key: Reading };

export function findLead({
  typing,
  accuracy,
  consistency,
}: {
  typing: Measurement;
  accuracy: number;
  consistency: number | null;
}): Lead {
  const findings = findFindings(typing, consistency);
  const { hand, slow, pausesBeforeWords, isUneven } = findings;
  const worst = findWorst(typing, findings);
  const isAccurate = accuracy >= ACCURATE;
  // A key behind half of the misses isn't known, at whatever speed.
  const isOneKey = worst !== undefined && worst.misses >= typing.misses / 2;
  if (typing.isRushing && !isAccurate && !isOneKey) return { matter: "hurry" };
  if (pausesBeforeWords && isAccurate) return { matter: "stops" };
  if (worst && worst.misses >= 3) return { matter: "key", key: worst };
  if (accuracy < AIM_FIRST) return { matter: "aim" };
  if (hand) return { matter: "hand" };
  if (isUneven || pausesBeforeWords) return { matter: "stops" };
  if (slow) return { matter: "slow", key: slow };
  return worst ? { matter: "key", key: worst } : { matter: "none" };
}

/** The key to speak of first. Where a finger is weak all over, it needn't stand out by itself. */
export const findWorst = (
  { keys }: Measurement,
  { missed, finger }: Findings,
): Reading | undefined => missed[0] ?? (finger && keys.find(({ misses }) => misses >= 3));

function findWeakHand({ fingers }: Measurement): Findings["hand"] {
  const [left, right] = (["left", "right"] as const).map((hand) => {
    const ofHand = fingers.filter(({ unit }) => unit.startsWith(hand));
    const misses = ofHand.reduce((sum, finger) => sum + finger.misses, 0);
    const tries = ofHand.reduce((sum, finger) => sum + finger.tries, 0);
    return { hand, misses, percent: Math.round(missRate({ misses, tries }) * 100) };
  });
  if (!left || !right) return undefined;
  const [weaker, other] = left.percent >= right.percent ? [left, right] : [right, left];
  const isWeak = weaker.misses >= 5 && weaker.percent >= Math.max(WEAK_HAND, other.percent * 2);
  if (!isWeak) return undefined;
  return { weaker: weaker.hand, percent: weaker.percent, otherPercent: other.percent };
}
