import { pick, type Random, shuffle } from "@quillfield/game-sdk/random";
import { LETTER_GROUPS, type LetterGroup } from "./texts";

export const TANKS = 3;
/** So many launches that get away, one after the other, fill a tank. */
const AWAY_FOR_TANK = 3;
/** For each world passed. */
const WORLD_SCORE = 180;
/** The ship falls back under somebody who types on like this past the end of a phrase. */
const MOST_SURPLUS = 10;

const LONGEST_JUMP = 5;
/** A jump ends where the next launch still asks for most of the speed just shown. */
const JUMP_SHARE = 0.7;
/** From here on phrases are long, and from here on a short one follows: a sprint of some 5 seconds. */
const LONG_FROM = 36;
const PAIRED_FROM = 64;

/** The speed, in words per minute, that it takes to leave a world; the first ones hold few beginners. */
export const pullOf = (world: number) => 8 * 1.03 ** world - 3 * 0.8 ** world;

/** Words per minute of so many right letters; the first key only starts the clock. */
const speedOf = (letters: number, milliseconds: number) =>
  milliseconds > 0 ? (Math.max(0, letters - 1) * 12_000) / milliseconds : 0;

export interface Launch {
  speed: number;
  pull: number;
  from: number;
  /** The world reached; where it started when the speed wasn't enough. */
  to: number;
  tank: "lost" | "filled" | null;
}

export interface Burn {
  text: string;
  group: LetterGroup;
  /** For each letter typed, whether it is right; there may be some too many. */
  letters: boolean[];
  /** On the run's clock; `null` before the first key. */
  startedAt: number | null;
}

/** The rules of a run: each phrase typed throws the ship as far as it was fast. */
export function createFlight(random: Random) {
  const order = shuffle(LETTER_GROUPS, random);
  const used = new Set<string>();
  const speeds = new Map<LetterGroup, number[]>();
  const flight = {
    world: 0,
    tanks: TANKS,
    score: 0,
    /** Launches in a row that got away, since the last tank. */
    away: 0,
    topSpeed: 0,
    burn: null as unknown as Burn,
    groupOf: (world: number) => order[world % order.length] as LetterGroup,

    /** The speed so far, and how much of the phrase the world's pull has covered by now. */
    progress(at: number) {
      const { startedAt, letters: typed, text } = flight.burn;
      if (startedAt === null) return { speed: 0, pulled: 0 };
      const elapsed = at - startedAt;
      const letters = (elapsed * pullOf(flight.world)) / 12_000 + 1;
      return {
        speed: speedOf(typed.filter(Boolean).length, elapsed),
        pulled: Math.min(1, letters / text.length),
      };
    },

    /**
     * Answers whether the letter was right, and the launch if there is one: as soon as every letter of
     * the phrase is right.
     */
    type(character: string, at: number): { correct: boolean; launch: Launch | null } {
      const { text, letters } = flight.burn;
      flight.burn.startedAt ??= at;
      const correct = character === text[letters.length];
      letters.push(correct);
      const isReady = flight.isThrough() && letters.every(Boolean);
      const isLost = letters.length === text.length + MOST_SURPLUS;
      return { correct, launch: isReady || isLost ? launch(at, isReady) : null };
    },

    /** Takes back the last letter, and answers whether there was one. */
    back: (): boolean => flight.burn.letters.pop() !== undefined,

    /** Whether nothing is left to type; a wrong letter then waits to be mended. */
    isThrough: () => flight.burn.letters.length >= flight.burn.text.length,

    /** The letter groups typed in this run with their mean speeds, the fastest first. */
    groupSpeeds: () =>
      [...speeds]
        .map(([{ letters }, all]) => ({
          letters,
          speed: all.reduce((sum, speed) => sum + speed, 0) / all.length,
        }))
        .sort((a, b) => b.speed - a.speed),
  };

  function launch(at: number, isReady: boolean): Launch {
    const { burn, world: from } = flight;
    const speed = isReady ? flight.progress(at).speed : 0;
    const pull = pullOf(from);
    if (isReady) speeds.set(burn.group, [...(speeds.get(burn.group) ?? []), speed]);
    flight.topSpeed = Math.max(flight.topSpeed, speed);

    let tank: Launch["tank"] = null;
    if (speed >= pull) {
      flight.world += 1;
      while (flight.world - from < LONGEST_JUMP && pullOf(flight.world + 1) <= speed * JUMP_SHARE) {
        flight.world += 1;
      }
      flight.score += (flight.world - from) * WORLD_SCORE;
      flight.away += 1;
    } else {
      flight.tanks -= 1;
      flight.away = 0;
      tank = "lost";
    }
    if (flight.away === AWAY_FOR_TANK) {
      flight.away = 0;
      if (flight.tanks < TANKS) {
        flight.tanks += 1;
        tank = "filled";
      }
    }
    flight.burn = nextBurn();
    return { speed, pull, from, to: flight.world, tank };
  }

  /** A phrase that hasn't been in this run, as long as there is one. */
  function deal(texts: readonly string[]): string {
    const fresh = texts.filter((text) => !used.has(text));
    const text = pick(fresh.length > 0 ? fresh : texts, random);
    used.add(text);
    return text;
  }

  function nextBurn(): Burn {
    const { world } = flight;
    const group = flight.groupOf(world);
    const first = deal(world < LONG_FROM ? group.short : group.long);
    const second = world < PAIRED_FROM ? [] : [deal(group.short)];
    return {
      text: [first, ...second].join(" "),
      group,
      letters: [],
      startedAt: null,
    };
  }

  flight.burn = nextBurn();
  return flight;
}

export type Flight = ReturnType<typeof createFlight>;
