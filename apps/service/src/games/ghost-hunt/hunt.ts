import { pick, type Random } from "@quillfield/game-sdk/random";
import { createTexts, type GhostKind, RING_WORDS } from "./texts";

/** The hours of a night; then the next one begins. */
export const NIGHT_HOURS = 6;
/** How long the candles burn, for everybody, and what a ghost that gets away takes of it. */
export const CANDLE_SECONDS = 180;
export const ESCAPE_SECONDS = 10;

/** The light that the first hour asks for, and how many times as much each later one does. */
const FIRST_QUOTA = 10;
const GROWTH = 1.3;

/** For a ring whose candles all burn. */
export const FULL_RING_LIGHT = 10;
/** For an hour whose light came together. */
export const HOUR_LIGHT = 80;

/** How long a ghost takes to go, and a new hour to be told. */
export const SETTLE_SECONDS = 0.95;
export const NEWS_SECONDS = 2.6;

/** A ghost leaves somebody who types on like this without a space. */
const MOST_SURPLUS = 12;

/** The kind that each hour brings along. */
const NEWCOMERS: readonly GhostKind[] = ["wisp", "echo", "twin", "stilt", "crier", "hush"];

export interface Ring {
  kind: GhostKind;
  words: string[];
  /** The word under way, and what is typed of it; then comes the space. */
  word: number;
  typed: string;
  /** For each word so far, whether its candle burns. */
  candles: boolean[];
}

export type Fate = "caught" | "escaped";
export type Next = "ghost" | "hour" | "dark";

/** The rules of a hunt: words light rings of candles, for as long as the candles last. */
export function createHunt(random: Random) {
  const textsFor = createTexts(random);
  /** When the first key came, by the run's clock, and what escapes have taken since. */
  let startedAt: number | null = null;
  let taken = 0;
  /** Ghosts met in this hour. */
  let met = 0;

  const hunt = {
    hour: 0,
    /** How each ghost of the night went. */
    fates: [] as Fate[],
    kinds: [] as GhostKind[],
    /** What this hour has, and the score of the whole night. */
    light: 0,
    total: 0,
    tally: new Map<GhostKind, { caught: number; slips: number }>(),
    ring: null as unknown as Ring,

    quota: () => Math.round(FIRST_QUOTA * GROWTH ** hunt.hour),
    /** The seconds that the candles still burn; they are lit with the first key. */
    timeLeft: (at: number) =>
      Math.max(0, CANDLE_SECONDS - taken - (at - (startedAt ?? at)) / 1_000),
    /** Letters too many after the word under way. */
    surplus: () => Math.max(0, hunt.ring.typed.length - word().length),

    isFull: () => hunt.ring.candles.filter(Boolean).length === RING_WORDS,

    /** One for each letter of the words whose candles burn, and some for a full ring. */
    ringLight(): number {
      const { words, candles } = hunt.ring;
      const lit = words.filter((_, index) => candles[index]).join("");
      return lit.length + (hunt.isFull() ? FULL_RING_LIGHT : 0);
    },

    /** Answers whether the key was right, and how the ghost went if that settled it. */
    type(character: string, at: number): { correct: boolean; fate: Fate | null } {
      const { ring } = hunt;
      startedAt ??= at;
      const correct = character === (word()[ring.typed.length] ?? " ");
      if (!correct && word().startsWith(ring.typed)) countFor(ring.kind).slips += 1;
      if (character === " " && ring.typed !== "") {
        if (ring.word === RING_WORDS - 1) return { correct, fate: hunt.close() };
        Object.assign(ring, { word: ring.word + 1, typed: "" });
        return { correct, fate: null };
      }
      ring.typed += character;
      if (hunt.surplus() === MOST_SURPLUS) return { correct, fate: settle("escaped") };
      light();
      const isDone = ring.candles[RING_WORDS - 1] || hunt.light + hunt.ringLight() >= hunt.quota();
      return { correct, fate: isDone ? hunt.close() : null };
    },

    /** Takes back a letter of the word under way. */
    back(): boolean {
      const { ring } = hunt;
      if (ring.typed === "") return false;
      ring.typed = ring.typed.slice(0, -1);
      light();
      return true;
    },

    /** Keeps the light of the candles that burn. */
    close: (): Fate => settle(hunt.ringLight() > 0 ? "caught" : "escaped"),

    /** Goes on after a ghost: to the next one, to the next hour, or to the end. */
    next(at: number): Next {
      const isBright = hunt.light >= hunt.quota();
      if (isBright) {
        hunt.total += HOUR_LIGHT;
        hunt.hour += 1;
        hunt.light = 0;
        met = 0;
      }
      if (hunt.timeLeft(at) === 0) return "dark";
      hunt.ring = nextRing();
      return isBright ? "hour" : "ghost";
    },
  };

  const word = () => hunt.ring.words[hunt.ring.word] ?? "";

  /** The candle of the word under way burns while the word stands there as it should. */
  function light() {
    const { ring } = hunt;
    ring.candles[ring.word] = ring.typed === word();
  }

  function countFor(kind: GhostKind) {
    const counts = hunt.tally.get(kind) ?? { caught: 0, slips: 0 };
    hunt.tally.set(kind, counts);
    return counts;
  }

  function settle(fate: Fate): Fate {
    const { kind } = hunt.ring;
    hunt.fates.push(fate);
    hunt.kinds.push(kind);
    if (fate === "caught") {
      countFor(kind).caught += 1;
      hunt.light += hunt.ringLight();
      hunt.total += hunt.ringLight();
    } else taken += ESCAPE_SECONDS;
    return fate;
  }

  function nextRing(): Ring {
    const known = NEWCOMERS.slice(0, hunt.hour + 1);
    // The newcomer opens its hour and comes back once more.
    const isNew = hunt.hour < NEWCOMERS.length && met % 3 === 0;
    met += 1;
    const kind = (isNew ? known.at(-1) : pick(known, random)) as GhostKind;
    return { kind, words: textsFor(kind), word: 0, typed: "", candles: [] };
  }

  hunt.ring = nextRing();
  return hunt;
}

export type Hunt = ReturnType<typeof createHunt>;
