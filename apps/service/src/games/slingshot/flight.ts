import { pick, type Random, shuffle } from "@quillfield/game-sdk";
import { LETTER_GROUPS, type LetterGroup } from "./texts";

export const TANKS = 3;
/** So many launches without a mistake, one after the other, fill a tank. */
export const CLEAN_FOR_TANK = 3;

const LONGEST_JUMP = 10;
/** A jump ends where the next launch still asks for most of the speed just shown. */
const JUMP_SHARE = 0.7;
/** From here on phrases are long, and from here on a short one follows: a sprint of some 5 seconds. */
const LONG_FROM = 36;
const PAIRED_FROM = 64;

/** The speed, in words per minute, that it takes to leave a world. */
export const pullOf = (world: number) => 8 * 1.03 ** world;

/** Words per minute of so many right letters; the first key only starts the clock. */
const speedOf = (letters: number, milliseconds: number) =>
  milliseconds > 0 ? (Math.max(0, letters - 1) * 12_000) / milliseconds : 0;

export interface Launch {
  speed: number;
  pull: number;
  from: number;
  /** The world reached; where it started when the speed wasn't enough. */
  to: number;
  /** For each world on the way: 3 for a clean launch, one fewer for each mistake. */
  stars: number;
  tank: "lost" | "filled" | null;
}

export interface Burn {
  text: string;
  group: LetterGroup;
  typed: number;
  mistakes: number;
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
    /** Clean launches in a row since the last tank. */
    clean: 0,
    topSpeed: 0,
    burn: null as unknown as Burn,
    groupOf: (world: number) => order[world % order.length] as LetterGroup,

    /** The speed so far, and how much of the phrase the world's pull has covered by now. */
    progress(at: number) {
      const { startedAt, typed, mistakes, text } = flight.burn;
      if (startedAt === null) return { speed: 0, pulled: 0 };
      const elapsed = at - startedAt;
      const letters = (elapsed * pullOf(flight.world)) / 12_000 + 1;
      return {
        speed: speedOf(typed - mistakes, elapsed),
        pulled: Math.min(1, letters / text.length),
      };
    },

    /** Answers whether the letter was right, and the launch once the phrase is through. */
    type(character: string, at: number): { correct: boolean; launch: Launch | null } {
      const { burn } = flight;
      burn.startedAt ??= at;
      const correct = character === burn.text[burn.typed];
      burn.typed += 1;
      if (!correct) burn.mistakes += 1;
      return { correct, launch: burn.typed < burn.text.length ? null : launch(at) };
    },

    /** The letter groups typed in this run with their mean speeds, the fastest first. */
    groupSpeeds: () =>
      [...speeds]
        .map(([{ letters }, all]) => ({
          letters,
          speed: all.reduce((sum, speed) => sum + speed, 0) / all.length,
        }))
        .sort((a, b) => b.speed - a.speed),
  };

  function launch(at: number): Launch {
    const { burn, world: from } = flight;
    const speed = speedOf(burn.typed - burn.mistakes, at - (burn.startedAt ?? at));
    const pull = pullOf(from);
    speeds.set(burn.group, [...(speeds.get(burn.group) ?? []), speed]);
    flight.topSpeed = Math.max(flight.topSpeed, speed);

    let tank: Launch["tank"] = null;
    const away = speed >= pull;
    const stars = away ? Math.max(0, 3 - burn.mistakes) : 0;
    if (away) {
      flight.world += 1;
      while (flight.world - from < LONGEST_JUMP && pullOf(flight.world + 1) <= speed * JUMP_SHARE) {
        flight.world += 1;
      }
      flight.score += (flight.world - from) * (100 + stars * 20);
    } else {
      flight.tanks -= 1;
      tank = "lost";
    }
    flight.clean = away && burn.mistakes === 0 ? flight.clean + 1 : 0;
    if (flight.clean === CLEAN_FOR_TANK) {
      flight.clean = 0;
      if (flight.tanks < TANKS) {
        flight.tanks += 1;
        tank = "filled";
      }
    }
    flight.burn = nextBurn();
    return { speed, pull, from, to: flight.world, stars, tank };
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
    return { text: [first, ...second].join(" "), group, typed: 0, mistakes: 0, startedAt: null };
  }

  flight.burn = nextBurn();
  return flight;
}

export type Flight = ReturnType<typeof createFlight>;
