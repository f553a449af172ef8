import {
  type ComputedMetrics,
  type FingerSkill,
  type KeyboardLayout,
  LAYOUT_MAPS,
  type SkillTag,
  skillsForChar,
} from "@quillfield/engine";
import { type AttemptAnalysis, AttemptAnalysisSchema } from "@quillfield/validators/roadmap";
import type { CoachVoice } from "../languages/voices/coach-voice";
import type { Measurement, Reading } from "./measure-typing";

const SUMMARY_LENGTH = 700;
const UNEVEN = 65;
/** The first letter of a word takes everybody longer, but no more than half as long again. */
const WORD_PAUSE = 1.8;
/** Misses in a hundred keys. */
const WEAK_HAND = 4;
const SLOW = 1.5;
const SLOW_TRIES = 4;
/** So many tries make a reading that can be relied on. */
const SURE_TRIES = 900;
const AIM_FIRST = 94;
const ACCURATE = 97;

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

/**
 * A coach's reading of one passage. `typing` is of all passages of the run so far, `earlier` of
 * those before this one.
 */
export function writeAnalysis(
  voice: CoachVoice,
  {
    metrics,
    typing,
    earlier,
    layout,
  }: {
    metrics: ComputedMetrics;
    typing: Measurement;
    earlier: Measurement | null;
    layout: KeyboardLayout;
  },
): AttemptAnalysis {
  const findings = findFindings(typing, metrics.consistency);
  const skillsOf = (keys: readonly Reading[]): SkillTag[] => [
    ...new Set(keys.flatMap(({ unit }) => skillsForChar(unit, layout).slice(1, 2))),
  ];
  const weak = [...findings.missed, ...(findings.slow ? [findings.slow] : [])];
  return AttemptAnalysisSchema.parse({
    headline: writeHeadline(voice, { typing, findings, accuracy: metrics.accuracy }),
    summary: fit([
      voice.figures(Math.round(metrics.wpmNet), Math.round(metrics.accuracy)),
      ...explain(voice, { typing, earlier, findings }),
    ]),
    strengths: findStrengths(voice, metrics),
    weaknesses: findings.missed.slice(0, 3).flatMap((key) => {
      const evidence = voice.missed(key.unit, key.misses, key.tries);
      return skillsOf([key]).map((skill) => ({ skill, evidence }));
    }),
    weakSkills: skillsOf(weak).slice(0, 5),
    nextFocus: skillsOf([...weak, ...typing.keys]).slice(0, 3),
    coachingTip: findTip(voice, { typing, findings, accuracy: metrics.accuracy, layout }),
    confidence: Math.min(1, typing.tries / SURE_TRIES),
  } satisfies AttemptAnalysis);
}

function writeHeadline(
  { headline }: CoachVoice,
  { typing, findings, accuracy }: { typing: Measurement; findings: Findings; accuracy: number },
): string {
  const { hand, pausesBeforeWords, isUneven, slow } = findings;
  const worst = findWorst(typing, findings);
  if (pausesBeforeWords && accuracy >= ACCURATE) return headline.uneven;
  if (worst && worst.misses >= 3) return headline.key(worst.unit);
  if (typing.isRushing && accuracy < 96) return headline.rushing;
  if (accuracy < AIM_FIRST) return headline.aimFirst;
  if (hand) return headline.hand(hand.weaker);
  if (isUneven || pausesBeforeWords) return headline.uneven;
  if (slow) return headline.slow(slow.unit);
  return worst ? headline.key(worst.unit) : headline.clean;
}

/** The sentences behind the figures, what matters most first. */
function explain(
  voice: CoachVoice,
  {
    typing,
    earlier,
    findings,
  }: { typing: Measurement; earlier: Measurement | null; findings: Findings },
): string[] {
  const { missed, slow, slowPair, finger, hand, pausesBeforeWords, isUneven } = findings;
  const worst = findWorst(typing, findings);
  const second = missed[1];
  const sentences: string[] = [];
  if (worst) {
    sentences.push(voice.missed(worst.unit, worst.misses, worst.tries));
    const pressed = typing.pressedFor.get(worst.unit);
    if (pressed) sentences.push(voice.instead(pressed));
  }
  if (second) sentences.push(voice.alsoMissed(second.unit, second.misses, second.tries));
  if (typing.isRushing) sentences.push(voice.rushing);
  else if (typing.isRushing === false && worst) sentences.push(voice.unhurried);
  const typicalMs = Math.round(typing.typicalMs);
  const lame = slow ?? slowPair;
  if (lame) sentences.push(voice.slow(lame.unit, Math.round(lame.latencyMs), typicalMs));
  if (pausesBeforeWords) sentences.push(voice.stopsBeforeWords);
  else if (isUneven) sentences.push(voice.stopsInWords);
  if (finger) {
    sentences.push(voice.finger(voice.fingers[finger.unit], finger.misses, typing.misses));
  } else if (hand && (!worst || worst.misses < typing.misses / 2)) {
    sentences.push(voice.hands(hand.weaker, hand.percent, hand.otherPercent));
  }
  const cleared = earlier && findCleared(typing, earlier);
  // What was just counted against a key can't be taken back in the same breath.
  if (cleared && cleared !== worst?.unit && cleared !== second?.unit) {
    sentences.push(voice.cleared(cleared));
  }
  if (!lame && !hasWeakness(findings)) sentences.push(voice.clean);
  return sentences;
}

/** A key that was missed in the passages before and never in this one. */
function findCleared(typing: Measurement, earlier: Measurement): string | undefined {
  return earlier.keys.find((before) => {
    const now = typing.keys.find(({ unit }) => unit === before.unit);
    return (
      before.misses >= 2 && now && now.misses === before.misses && now.tries >= before.tries + 3
    );
  })?.unit;
}

function findStrengths({ strengths }: CoachVoice, metrics: ComputedMetrics): string[] {
  return [
    metrics.accuracy >= ACCURATE && strengths.accurate,
    metrics.consistency !== null && metrics.consistency >= 80 && strengths.even,
    metrics.uncorrectedErrors === 0 && strengths.corrected,
  ].filter((strength) => strength !== false);
}

function findTip(
  { tips, fingers }: CoachVoice,
  {
    typing,
    findings: { missed, pausesBeforeWords, slow },
    accuracy,
    layout,
  }: { typing: Measurement; findings: Findings; accuracy: number; layout: KeyboardLayout },
): string {
  const ofKey = (key: Reading | undefined) => {
    const position = key && LAYOUT_MAPS[layout].get(key.unit);
    return position && tips.key(key.unit, fingers[position.finger]);
  };
  const hurries = accuracy < 96 && typing.isRushing;
  const mayHurry = accuracy < AIM_FIRST && missed.length !== 1 && typing.isRushing === null;
  if (hurries || mayHurry) return tips.hurry;
  if (pausesBeforeWords) return tips.stops;
  return ofKey(missed[0] ?? slow) ?? tips.ease;
}

/** As many of the sentences as the record takes. */
function fit(sentences: readonly string[]): string {
  let text = "";
  for (const sentence of sentences) {
    const longer = text ? `${text} ${sentence}` : sentence;
    if (longer.length <= SUMMARY_LENGTH) text = longer;
  }
  return text;
}
