import {
  type ComputedMetrics,
  findOwnKey,
  type KeyboardLayout,
  type SkillTag,
} from "@quillfield/engine";
import { type AttemptAnalysis, AttemptAnalysisSchema } from "@quillfield/validators/roadmap";
import type { CoachVoice } from "../languages/voices/coach-voice";
import type { Typist } from "../plan/write-plan";
import {
  ACCURATE,
  type Findings,
  findFindings,
  findLead,
  findWorst,
  hasWeakness,
  type Lead,
} from "./findings";
import type { Measurement, Reading } from "./measure-typing";

const SUMMARY_LENGTH = 700;
/** So many tries make a reading that can be relied on. */
const SURE_TRIES = 900;

/**
 * A coach's reading of one passage. `typist` is known by all passages of the run so far, `earlier`
 * by those before this one.
 */
export function writeAnalysis(
  voice: CoachVoice,
  {
    metrics,
    typist,
    earlier,
  }: {
    metrics: ComputedMetrics;
    typist: Pick<Typist, "typing" | "accuracy" | "consistency" | "layout">;
    earlier: Measurement | null;
  },
): AttemptAnalysis {
  const { typing, layout } = typist;
  const findings = findFindings(typing, typist.consistency);
  const lead = findLead(typist);
  const fingersOf = (keys: readonly Reading[]): SkillTag[] => [
    ...new Set(keys.flatMap(({ unit }) => findOwnKey(unit, layout)?.finger ?? [])),
  ];
  const weak = [...findings.missed, ...(findings.slow ? [findings.slow] : [])];
  return AttemptAnalysisSchema.parse({
    headline: writeHeadline(voice, lead, findings),
    summary: fit([
      voice.figures(Math.round(metrics.wpmNet), Math.round(metrics.accuracy)),
      ...explain(voice, { typing, earlier, findings, lead }),
    ]),
    strengths: findStrengths(voice, metrics),
    weaknesses: findings.missed.slice(0, 3).flatMap((key) => {
      const evidence = voice.missed(key.unit, key.misses, key.tries);
      return fingersOf([key]).map((skill) => ({ skill, evidence }));
    }),
    weakSkills: fingersOf(weak).slice(0, 5),
    nextFocus: fingersOf([...weak, ...typing.keys]).slice(0, 3),
    coachingTip: findTip(voice, lead, layout),
    confidence: Math.min(1, typing.tries / SURE_TRIES),
  } satisfies AttemptAnalysis);
}

function writeHeadline({ headline }: CoachVoice, lead: Lead, { hand }: Findings): string {
  switch (lead.matter) {
    case "hurry":
      return headline.rushing;
    case "aim":
      return headline.aimFirst;
    case "stops":
      return headline.uneven;
    case "hand":
      return hand ? headline.hand(hand.weaker) : headline.clean;
    case "key":
    case "slow":
      return headline[lead.matter](lead.key.unit);
    case "none":
      return headline.clean;
  }
}

/** The sentences behind the figures, what matters most first. */
function explain(
  voice: CoachVoice,
  {
    typing,
    earlier,
    findings,
    lead,
  }: { typing: Measurement; earlier: Measurement | null; findings: Findings; lead: Lead },
): string[] {
  const { missed, slow, slowPair, finger, hand, pausesBeforeWords, isUneven } = findings;
  const worst = findWorst(typing, findings);
  const second = missed[1];
  const ofKeys: string[] = [];
  if (worst) {
    ofKeys.push(voice.missed(worst.unit, worst.misses, worst.tries));
    const pressed = typing.pressedFor.get(worst.unit);
    if (pressed) ofKeys.push(voice.instead(pressed));
  }
  if (second) ofKeys.push(voice.alsoMissed(second.unit, second.misses, second.tries));
  if (typing.isRushing === false && worst) ofKeys.push(voice.unhurried);

  const typicalMs = Math.round(typing.typicalMs);
  const lame = slow ?? slowPair;
  const ofSlowness = lame ? [voice.slow(lame.unit, Math.round(lame.latencyMs), typicalMs)] : [];
  const ofStops: string[] = [];
  if (pausesBeforeWords) ofStops.push(voice.stopsBeforeWords);
  else if (isUneven) ofStops.push(voice.stopsInWords);
  const ofHands: string[] = [];
  if (finger) {
    ofHands.push(voice.finger(voice.fingers[finger.unit], finger.misses, typing.misses));
  } else if (hand && (!worst || worst.misses < typing.misses / 2)) {
    ofHands.push(voice.hands(hand.weaker, hand.percent, hand.otherPercent));
  }
  const topics: [Lead["matter"], string[]][] = [
    ["key", ofKeys],
    ["slow", ofSlowness],
    ["stops", ofStops],
    ["hand", ofHands],
  ];
  const sentences = [
    ...(lead.matter === "hurry" ? [voice.rushing] : []),
    ...topics.flatMap(([matter, said]) => (matter === lead.matter ? said : [])),
    ...topics.flatMap(([matter, said]) => (matter === lead.matter ? [] : said)),
  ];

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

function findTip({ tips, fingers }: CoachVoice, lead: Lead, layout: KeyboardLayout): string {
  switch (lead.matter) {
    case "hurry":
    case "aim":
      return tips.hurry;
    case "stops":
      return tips.stops;
    case "key":
    case "slow": {
      const { unit } = lead.key;
      const position = findOwnKey(unit, layout);
      return position ? tips.key(unit, fingers[position.finger]) : tips.ease;
    }
    default:
      return tips.ease;
  }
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
