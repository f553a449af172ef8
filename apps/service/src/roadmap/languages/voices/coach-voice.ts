import type { FingerSkill, RowSkill } from "@quillfield/engine";

/** What a week is for. */
export type WeekPurpose = "map" | "control" | "aim" | "join" | "pace" | "burst" | "use";

interface Heading {
  theme: string;
  goal: string;
}

interface DrillWords {
  title: string;
  text: string;
}

/**
 * The coach's sentences in one language. Keys and pairs come as they are typed; fingers by the name
 * under `fingers`.
 */
export interface CoachVoice {
  fingers: Readonly<Record<FingerSkill, string>>;
  headline: {
    key(key: string): string;
    rushing: string;
    /** For many misses that nothing else explains. */
    aimFirst: string;
    hand(weaker: "left" | "right"): string;
    uneven: string;
    slow(key: string): string;
    clean: string;
  };

  /** Of the passage just typed. */
  figures(wpm: number, accuracy: number): string;
  // From here on, of all passages so far.
  missed(key: string, misses: number, tries: number): string;
  alsoMissed(key: string, misses: number, tries: number): string;
  instead(pressed: string): string;
  slow(unit: string, ms: number, typicalMs: number): string;
  finger(finger: string, misses: number, allMisses: number): string;
  hands(weaker: "left" | "right", weakerPercent: number, otherPercent: number): string;
  rushing: string;
  /** Misses that don't come from hurry. */
  unhurried: string;
  stopsBeforeWords: string;
  stopsInWords: string;
  cleared(key: string): string;
  clean: string;

  strengths: { accurate: string; even: string; corrected: string };
  tips: {
    hurry: string;
    stops: string;
    key(key: string, finger: string): string;
    ease: string;
  };

  plan: {
    title(keys: readonly string[]): string;
    plainTitle: string;
    start(wpm: number, accuracy: number): string;
    /** Why the plan opens as it does. */
    opening: Readonly<Record<"map" | "control" | "aim" | "join" | "pace", string>>;
    follows: string;
    target(wpm: number, accuracy: number): string;
    weeks: Readonly<Record<WeekPurpose, Heading>>;
    rounds(count: number): string;
  };
  drills: {
    key(key: string, finger: string): DrillWords;
    /** How a finger gets from its home key to one of the row, or to the one beside it. */
    reach: Readonly<Record<RowSkill | "sideways", string>>;
    watch(pressed: string): string;
    keys(keys: readonly string[]): DrillWords;
    finger(finger: string): DrillWords;
    rows: Readonly<Record<"home_row" | "top_row" | "bottom_row", DrillWords>>;
    pair(pair: string): DrillWords;
    sameFinger(pair: string): DrillWords;
    pairs(pairs: readonly string[]): DrillWords;
    control(key: string): DrillWords;
    flow(key: string): DrillWords;
    burst(pair: string): DrillWords;
    capitals: DrillWords;
    punctuation: DrillWords;
    text(key: string): DrillWords;
    check: DrillWords;
  };
}

/** Quotes a key, and lists several, as the language does. */
export function quoting(language: string, [open, close]: readonly [open: string, close: string]) {
  const format = new Intl.ListFormat(language);
  const quote = (unit: string) => open + unit + close;
  return { quote, list: (units: readonly string[]) => format.format(units.map(quote)) };
}
