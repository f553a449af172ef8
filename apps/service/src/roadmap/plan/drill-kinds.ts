import {
  type FingerSkill,
  findOwnKey,
  type KeyboardLayout,
  type KeyPosition,
  LAYOUT_MAPS,
  type SkillTag,
} from "@quillfield/engine";
import type { CoachVoice, WeekPurpose } from "../languages/voices/coach-voice";
import { CAPITALS, type DrillUnit, PUNCTUATION_MARKS } from "./write-drill";

/** What a plan is written about, the weakest first in each list. */
export interface PlanFocus {
  layout: KeyboardLayout;
  keys: readonly string[];
  pairs: readonly string[];
  fingers: readonly FingerSkill[];
  /** Capitals and punctuation, the weaker first. */
  marks: readonly ("capitals" | "punctuation")[];
  pressedFor: ReadonlyMap<string, string>;
}

export interface DrillIdea {
  title: string;
  text: string;
  skills: SkillTag[];
  /** What the drill's text is to be full of; nothing in particular for an empty list. */
  units: readonly DrillUnit[];
  /** Where its text comes from, beside the sentences of the language. */
  source: "words" | "sentences" | "names" | "passages" | "passage";
}

export type DrillKind =
  | "home_row"
  | "top_row"
  | "bottom_row"
  | "key"
  | "keys"
  | "finger"
  | "pair"
  | "pairs"
  | "control"
  | "flow"
  | "burst"
  | "marks"
  | "text"
  | "check";

/** Each week goes from single things to their mix. */
export const DAYS: Readonly<Record<WeekPurpose, readonly DrillKind[]>> = {
  map: ["home_row", "top_row", "bottom_row", "key", "keys"],
  control: ["control", "control", "finger", "control", "keys"],
  aim: ["key", "key", "key", "finger", "keys"],
  join: ["pair", "pair", "finger", "pair", "pairs"],
  pace: ["flow", "flow", "marks", "flow", "keys"],
  burst: ["burst", "burst", "marks", "burst", "pairs"],
  use: ["text", "marks", "keys", "text", "check"],
};

const fingersOf = (units: readonly string[], layout: KeyboardLayout): SkillTag[] => [
  ...new Set(units.flatMap((unit) => findOwnKey(unit, layout)?.finger ?? [])),
];

/** A letter without a key of its own is put together, as symbols are. */
const skillsOf = (units: readonly string[], layout: KeyboardLayout): SkillTag[] => {
  const fingers = fingersOf(units, layout).slice(0, 3);
  return fingers.length > 0 ? fingers : ["symbols"];
};

/** Where a finger goes from its home key. The index fingers have a second one beside it. */
function reachOf(
  key: string,
  position: KeyPosition,
  layout: KeyboardLayout,
): keyof CoachVoice["drills"]["reach"] {
  if (position.row !== "home_row") return position.row;
  const ofFinger = [...LAYOUT_MAPS[layout]].flatMap(([character, { row, finger, shifted }]) =>
    row === "home_row" && finger === position.finger && !shifted ? character : [],
  );
  const home = ofFinger.at(position.finger === "right_index" ? -1 : 0);
  return key === home ? "home_row" : "sideways";
}

/** The plain letters of the layout that a finger or a row has. */
export function lettersOf(layout: KeyboardLayout, skill: SkillTag): string[] {
  return [..."abcdefghijklmnopqrstuvwxyz"].filter((letter) => {
    const position = findOwnKey(letter, layout);
    return position?.finger === skill || position?.row === skill;
  });
}

/** The weakest, with two others that change from one time to the next. */
function mix(units: readonly string[], turn: number): string[] {
  const [weakest = "e", ...others] = units;
  const start = (turn * 2) % Math.max(1, others.length);
  return [weakest, ...others.slice(start, start + 2)];
}

/** The `turn`th drill of a kind in a plan: the weakest things come first, and then come again. */
export function planDrill(
  kind: DrillKind,
  turn: number,
  { drills, fingers }: CoachVoice,
  focus: PlanFocus,
): DrillIdea {
  const { layout, keys, pairs } = focus;
  const at = <Item>(list: readonly Item[]) => list[turn % list.length];
  const ofUnits = (units: readonly string[], source: DrillIdea["source"] = "words") => ({
    skills: skillsOf(units.join("").split(""), layout),
    units,
    source,
  });
  const key = at(keys) ?? "e";
  const pair = at(pairs) ?? "th";

  switch (kind) {
    case "home_row":
    case "top_row":
    case "bottom_row": {
      const units = lettersOf(layout, kind);
      return { ...drills.rows[kind], skills: [kind], units, source: "words" };
    }
    case "key": {
      const position = findOwnKey(key, layout);
      if (!position) return { ...drills.control(key), ...ofUnits([key]) };
      const { finger, row } = position;
      const { title, text } = drills.key(key, fingers[finger]);
      const pressed = focus.pressedFor.get(key);
      const sentences = [
        text,
        drills.reach[reachOf(key, position, layout)],
        pressed && drills.watch(pressed),
      ];
      return {
        title,
        text: sentences.filter(Boolean).join(" "),
        skills: [finger, row],
        units: [key],
        source: "words",
      };
    }
    case "keys": {
      const mixed = mix(keys, turn);
      return { ...drills.keys(mixed), ...ofUnits(mixed) };
    }
    case "finger": {
      const finger = at(focus.fingers) ?? "left_ring";
      return {
        ...drills.finger(fingers[finger]),
        skills: [finger],
        units: lettersOf(layout, finger),
        source: "words",
      };
    }
    case "pair": {
      const [first, second] = fingersOf(pair.split(""), layout);
      if (second) return { ...drills.pair(pair), ...ofUnits([pair]) };
      const skills: SkillTag[] = ["same_finger_bigram", ...(first ? [first] : [])];
      return { ...drills.sameFinger(pair), skills, units: [pair], source: "words" };
    }
    case "pairs": {
      const mixed = mix(pairs, turn);
      return { ...drills.pairs(mixed), ...ofUnits(mixed) };
    }
    case "control":
    case "flow":
      return { ...drills[kind](key), ...ofUnits([key], "sentences") };
    case "burst":
      return { ...drills.burst(pair), ...ofUnits([pair]) };
    case "marks": {
      const skill = at(focus.marks) ?? "capitals";
      return skill === "capitals"
        ? { ...drills.capitals, skills: [skill], units: [CAPITALS], source: "names" }
        : {
            ...drills.punctuation,
            skills: [skill],
            units: [PUNCTUATION_MARKS],
            source: "passages",
          };
    }
    case "text":
      return { ...drills.text(key), ...ofUnits([key], "passage") };
    case "check":
      return { ...drills.check, ...ofUnits(keys.slice(0, 3)), units: [], source: "passage" };
  }
}
