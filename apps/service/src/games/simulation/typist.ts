import type { Random } from "@quillfield/game-sdk/random";

export interface Typist {
  /** Words per minute, slips and their correction not counted. */
  speed: number;
  /** The share of the keys that go wrong. */
  slips: number;
  /** When a slip is taken back: after it, some letters later, or not at all. */
  mends: "at once" | "late" | "never";
}

/** What became of a run, with the time that the player spent on it in seconds. */
export interface SimulatedRun {
  seconds: number;
  score: number;
  /** How far it got: worlds, hours, trains. */
  reached: number;
}

/** Longer than anybody plays: a run that gets here wasn't going to end. */
export const LONGEST_RUN = 3_600;

/** Before the first key of something new. */
const READING_MS = 700;
/** Figures, signs and capitals take so much longer than small letters, and go wrong more often. */
const SIGN_EFFORT = 1.6;
/** Who sees a slip late has typed so much since, the slip included. */
export const LATE = 3;

/** Somebody at a keyboard, on a clock of their own. */
export function createHands({ speed, slips, mends }: Typist, random: Random) {
  const stroke = 12_000 / speed;
  /** Letters typed since the first slip that still stands, itself included. */
  let astray = 0;
  const hands = {
    at: 0,
    read() {
      astray = 0;
      hands.at += READING_MS;
    },
    wait(seconds: number) {
      hands.at += seconds * 1_000;
    },
    /** Moves on to the next key, which may be a slip, and answers it. */
    hit(wanted: string): string {
      const effort = /[a-z ]/.test(wanted) ? 1 : SIGN_EFFORT;
      hands.at += stroke * effort * (0.6 + 0.8 * random());
      return random() < slips * effort ? "~" : wanted;
    },
    /**
     * Answers how many letters are taken back after a key: back to the slip, once it is seen. Late
     * means at the end of a word at the latest, and where the game doesn't go on everybody looks.
     */
    mend(wasRight: boolean, isEnd: boolean, isStuck = false): number {
      if (!wasRight || astray > 0) astray += 1;
      const isSeen = mends === "at once" || (mends === "late" && (isEnd || astray === LATE));
      if (astray === 0 || !(isSeen || isStuck)) return 0;
      const count = astray;
      astray = 0;
      hands.at += stroke * (0.5 + count);
      return count;
    },
  };
  return hands;
}

export type Hands = ReturnType<typeof createHands>;
