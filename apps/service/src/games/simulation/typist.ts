import type { Random } from "@quillfield/game-sdk/random";

export interface Typist {
  /** Words per minute, slips and their correction not counted. */
  speed: number;
  /** The share of the keys that go wrong. */
  slips: number;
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

/** Somebody who corrects each slip at once, on a clock of their own. */
export function createHands({ speed, slips }: Typist, random: Random) {
  const hands = {
    at: 0,
    read() {
      hands.at += READING_MS;
    },
    wait(seconds: number) {
      hands.at += seconds * 1_000;
    },
    /** Moves on to the next key, which may be a slip, and answers it. */
    hit(wanted: string): string {
      hands.at += (12_000 / speed) * (0.6 + 0.8 * random());
      return random() < slips ? "~" : wanted;
    },
    /** The key that takes a slip back. */
    correct() {
      hands.at += (12_000 / speed) * 1.5;
    },
  };
  return hands;
}

export type Hands = ReturnType<typeof createHands>;
