/*
 * A typist's measured assessment becomes four weeks of drills, each with a passage, instructions
 * and marks to pass. The findings decide the focus (keys, pairs, fingers, marks) and the purpose
 * of each week; planDrill then turns a kind of drill and the focus into an idea, writePassage
 * finds its text, and setMark derives the marks from a forecast for that very text. The drills
 * must be made in the order of the days, because they share a record of texts used, passages typed
 * and turns taken by each kind. The finished plan is checked against the schema before it is
 * returned.
 */
import {
  clamp,
  errorRate,
  FINGER_SKILLS,
  type FingerSkill,
  findOwnKey,
  type KeyboardLayout,
} from "@quillfield/engine";
import {
  type OnboardingProfile,
  type PlannerPlan,
  PlannerPlanSchema,
} from "@quillfield/validators/roadmap";
import { choosePassage, levelOf, levelsBetween } from "../assessment/choose-passage";
import {
  ACCURATE,
  findFindings,
  findLead,
  findWorst,
  hasWeakness,
  type Lead,
} from "../assessment/findings";
import type { Measurement, Reading } from "../assessment/measure-typing";
import type { CoachLanguage } from "../languages/languages";
import { LEVELS } from "../languages/texts/typing-texts";
import type { CoachVoice, WeekPurpose } from "../languages/voices/coach-voice";
import {
  DAYS,
  type DrillIdea,
  type DrillKind,
  lettersOf,
  type PlanFocus,
  planDrill,
} from "./drill-kinds";
import { createForecast } from "./forecast";
import { gatherTexts, isPractisable, type UsedTexts, writeDrill } from "./write-drill";

const KEYS = 6;
const PAIRS = 5;
/**
 * Turns words per minute into characters per minute, the unit in which passages are measured here.
 */
const CHARACTERS_A_WORD = 5;
/**
 * Bounds for the length asked of a drill, in characters. A passage can still run over them, as
 * texts are taken whole.
 */
const SHORTEST = 180;
const LONGEST = 1100;
const MAX_ROUNDS = 4;
/** So often typed, a pair's time can be relied on. */
const PAIR_TRIES = 4;

/**
 * How each week's marks stand to what the same text would give today: below that speed at first,
 * for aim comes before pace, and with ever less of the way to the final accuracy left to go.
 */
const WEEKLY_MARKS = [
  { pace: 0.85, wayLeft: 0.75, slack: 3 },
  { pace: 0.92, wayLeft: 0.55, slack: 2 },
  { pace: 1, wayLeft: 0.35, slack: 2 },
  { pace: 1.05, wayLeft: 0.15, slack: 1 },
] as const;

export interface Typist {
  profile: OnboardingProfile;
  layout: KeyboardLayout;
  /** Over all passages of the assessment. */
  wpm: number;
  accuracy: number;
  consistency: number | null;
  typing: Measurement;
  /** The passages of the assessment. */
  typed: readonly string[];
}

/**
 * The planner's plan with the text to type added to each drill.
 */
type WrittenPlan = Omit<PlannerPlan, "weeks"> & {
  weeks: (Omit<PlannerPlan["weeks"][number], "drills"> & {
    drills: (PlannerPlan["weeks"][number]["drills"][number] & { passage: string })[];
  })[];
};

/** What the four weeks are for, by what holds this typist back. */
export function choosePurposes(
  typist: Typist,
): [keyof CoachVoice["plan"]["opening"], WeekPurpose, WeekPurpose, WeekPurpose] {
  // Comes before any finding: below 15 words per minute the weeks are the same whatever the lead
  // is.
  if (typist.wpm < 15) return ["map", "aim", "join", "use"];
  switch (findLead(typist).matter) {
    case "hurry":
    case "aim":
      return ["control", "aim", "join", "use"];
    case "stops":
      return ["pace", "join", "burst", "use"];
    case "none":
      return ["join", "burst", "pace", "use"];
    default:
      return ["aim", "join", typist.accuracy >= ACCURATE ? "burst" : "pace", "use"];
  }
}

/** Higher for who has more to gain, and as the typist wants it. */
function findTargets({ profile: { goal }, wpm, accuracy }: Typist): PlannerPlan["targets"] {
  // At 30 words per minute the growth is 1.25; with speed as the goal that makes 1.3 and a target
  // of 39, with comfort 1.22 and 37. An accuracy of 92.6 rounds to 93, plus one is 94, and the
  // clamp lifts it to 95.
  const growth = wpm < 25 ? 1.35 : wpm < 40 ? 1.25 : wpm < 60 ? 1.15 : 1.08;
  const wanted = { speed: 0.05, accuracy: 0, comfort: -0.03 }[goal];
  return {
    netWpm: Math.max(10, Math.round(wpm * (growth + wanted))),
    accuracy: clamp(Math.round(accuracy) + 1, 95, goal === "accuracy" ? 99 : 98),
  };
}

/**
 * Four weeks of drills for one typist. The same figures give the same plan; nothing in it is drawn
 * by lot.
 */
export function writePlan({ voice, texts }: CoachLanguage, typist: Typist): WrittenPlan {
  const { profile, wpm, accuracy, typing } = typist;
  const lead = findLead(typist);
  const material = gatherTexts(texts);
  const focus = findFocus(typist, lead, (unit) => isPractisable(material, unit));
  const targets = findTargets(typist);
  const purposes = choosePurposes(typist);
  const [opening] = purposes;
  const forecast = createForecast(typist);
  // Shared by all drills of the plan: pick lowers the worth of a text by a quarter for each time
  // it was used, so repeats come late but remain possible when little else fits.
  const used: UsedTexts = new Map();
  // A copy, since writePassage adds to it and the typist's own list must stay as it is.
  const typed = [...typist.typed];
  const turns = new Map<DrillKind, number>();

  // The floor of 5 keeps this above zero, for the minutes of a round are found by dividing by it.
  const perMinute = Math.max(wpm, 5) * CHARACTERS_A_WORD;
  // A third of the day's time, so that a text can be typed about three times: 36 words per minute
  // are 180 characters, and ten minutes ask for 600. At 12 words and five minutes it would be 100,
  // which is raised to 180.
  const length = clamp((perMinute * profile.minutesPerDay) / 3, SHORTEST, LONGEST);

  const level = levelOf(wpm);
  // The nearest level comes first. The filter has made a new array, so sorting it leaves LEVELS
  // untouched.
  const ownTexts = LEVELS.filter((each) => levelsBetween(each, level) <= 1)
    .sort((a, b) => levelsBetween(a, level) - levelsBetween(b, level))
    .map((each) => texts.passages[each][profile.typesMost]);
  // The easy ones have too few marks to practise them on.
  const { emails, chat } = texts.passages[level === "hard" ? "hard" : "medium"];

  function writePassage({ units, source }: DrillIdea): string {
    if (source === "passage") {
      // Asked only when the typist has already had each of the own texts, in the assessment or on
      // an earlier day.
      const measured = { wpm, suspects: focus.keys.slice(0, 3) };
      const passage =
        ownTexts.find((own) => !typed.includes(own)) ??
        choosePassage(texts, { profile, measured, typed });
      // Has to be noted at once, or the next drill of this source would get the same passage
      // again.
      typed.push(passage);
      if (units.length === 0) return passage;
      // The drill part gets at least half the usual length, even after a long passage: with 600
      // asked for and a passage of 500 it is 300, not 100.
      const rest = {
        length: Math.max(length - passage.length, length / 2),
        used,
        withWords: false,
      };
      return [passage, writeDrill(material, units, rest)].filter(Boolean).join("\n");
    }
    // The sources differ in one pool only: “names” swaps the words for names, and “passages” adds
    // an email and a chat, each of which pick takes whole like a single sentence.
    const from = {
      words: material,
      sentences: material,
      names: { ...material, words: texts.names },
      passages: { ...material, sentences: [...material.sentences, emails, chat] },
    }[source];
    const withWords = source === "words" || source === "names";
    return writeDrill(from, units, { length, used, withWords });
  }

  // With a target of 97 and a forecast of 89, the first week leaves 0.75 of the 8 points and asks
  // for 91. With a forecast of 96 only 0.75 would be left, so the slack of 3 applies and the mark
  // is 94. A forecast of 40 words per minute gives a first mark of 34.
  function setMark(
    passage: string,
    { pace, wayLeft, slack }: (typeof WEEKLY_MARKS)[number],
  ): { passWpm: number; passAccuracy: number } {
    const today = forecast(passage);
    const left = Math.max(slack, (targets.accuracy - today.accuracy) * wayLeft);
    return {
      passWpm: Math.max(5, Math.round(today.wpm * pace)),
      passAccuracy: Math.floor(targets.accuracy - left),
    };
  }

  const weeks = purposes.map((purpose, index) => ({
    week: index + 1,
    ...voice.plan.weeks[purpose],
    drills: DAYS[purpose].map((kind, day) => {
      // Counted over all weeks, not within one, so that a kind which comes back later goes on with
      // its next turn instead of repeating the first.
      const turn = turns.get(kind) ?? 0;
      turns.set(kind, turn + 1);
      const idea = planDrill(kind, turn, voice, focus);
      const passage = writePassage(idea);
      const roundMinutes = passage.length / perMinute;
      // A text of 600 characters takes 3.3 minutes at 180 a minute, which makes three rounds in
      // ten minutes. A check is typed once, however much time is left.
      const rounds =
        kind === "check"
          ? 1
          : clamp(Math.round(profile.minutesPerDay / roundMinutes), 1, MAX_ROUNDS);
      // Weeks and days count from one. A check asks for the plan's own targets, whatever the week;
      // other drills get the marks of their week.
      return {
        week: index + 1,
        day: day + 1,
        title: idea.title,
        skills: idea.skills,
        minutes: clamp(Math.round(roundMinutes * rounds), 1, profile.minutesPerDay),
        instructions: rounds > 1 ? `${idea.text} ${voice.plan.rounds(rounds)}` : idea.text,
        ...(kind === "check"
          ? { passWpm: targets.netWpm, passAccuracy: targets.accuracy }
          : setMark(passage, WEEKLY_MARKS[index] ?? WEEKLY_MARKS[3])),
        passage,
      };
    }),
  }));

  const plan = {
    title: writeTitle(),
    overview: [
      voice.plan.start(Math.round(wpm), Math.round(accuracy)),
      // Misses all over needn't come from hurry, as that opening says.
      lead.matter === "aim" && opening === "control" ? "" : voice.plan.opening[opening],
      hasWeakness(findFindings(typing, null)) ? voice.plan.follows : "",
      voice.plan.target(targets.netWpm, targets.accuracy),
    ]
      .filter(Boolean)
      .join(" "),
    weeks,
    targets,
  };
  // Called only for the check: its result isn't used, so the plan goes back as it was built,
  // passages included.
  PlannerPlanSchema.parse(plan);
  return plan;

  function writeTitle(): string {
    // Who hurries knows the keys.
    if (lead.matter === "hurry") return voice.plan.plainTitle;
    const findings = findFindings(typing, null);
    const named = [...findings.missed, findWorst(typing, findings), findings.slow].map(
      (key) => key?.unit,
    );
    // Going through the focus keeps its order and leaves out keys that were found weak but have
    // too few words to be practised.
    const keys = focus.keys.filter((key) => named.includes(key)).slice(0, 3);
    return keys.length > 0 ? voice.plan.title(keys) : voice.plan.plainTitle;
  }
}

function findFocus(
  { typing, layout }: Typist,
  lead: Lead,
  isPractisable: (unit: string) => boolean,
): PlanFocus {
  const leading = "key" in lead ? [lead.key] : [];
  const weakestFirst = [...leading, ...findFindings(typing, null).missed, ...typing.keys];
  // A Set keeps the first place of a unit, so a key in several lists ranks by the most urgent one.
  // Filtering before the cut to KEYS stops an unpractisable key from taking a place.
  const keys = [...new Set(weakestFirst.map(({ unit }) => unit))].filter(isPractisable);
  const pairs = typing.pairs.filter(
    ({ unit, tries }) =>
      tries >= PAIR_TRIES &&
      isPractisable(unit) &&
      // What a pair's drill says is about two keys and their fingers.
      [...unit].every((letter) => findOwnKey(letter, layout)),
  );
  // The slowest key would end them all.
  const endings = new Map(pairs.toReversed().map(({ unit }) => [unit.slice(1), unit]));
  const { capitals, punctuation } = typing.skills;
  // A skill without a reading counts as free of errors. On a tie, also when both are absent,
  // capitals come first.
  const rate = (unit: typeof capitals) => (unit ? errorRate(unit) : 0);
  // Of the pairs with the same second letter only the first in the list stays: endings is filled
  // from the back, so earlier pairs overwrite later ones. From “th”, “sh” and “he” the focus keeps
  // “th” and “he”.
  return {
    layout,
    keys: keys.slice(0, KEYS),
    pairs: pairs
      .flatMap(({ unit }) => (endings.get(unit.slice(1)) === unit ? unit : []))
      .slice(0, PAIRS),
    fingers: rankFingers(typing.keys, layout),
    marks:
      rate(punctuation) > rate(capitals)
        ? ["punctuation", "capitals"]
        : ["capitals", "punctuation"],
    pressedFor: typing.pressedFor,
  };
}

/** By what their letters cost together. A finger with a single letter has the drills of that key. */
function rankFingers(keys: readonly Reading[], layout: KeyboardLayout): FingerSkill[] {
  // Summed, not averaged: two letters with tolls of 3 and 4 put their finger before one whose
  // letters cost 6 in all.
  const tollOf = (finger: FingerSkill) =>
    keys
      .filter(({ unit }) => findOwnKey(unit, layout)?.finger === finger)
      .reduce((sum, { toll }) => sum + toll, 0);
  return FINGER_SKILLS.filter((finger) => lettersOf(layout, finger).length > 1)
    .map((finger) => ({ finger, toll: tollOf(finger) }))
    .sort((a, b) => b.toll - a.toll)
    .map(({ finger }) => finger);
}
