import { pick, type Random } from "@quillfield/game-sdk/random";
import { createTexts, type GhostKind, RING_WORDS } from "./texts";

export const GHOSTS_AN_HOUR = 5;
/** The hours of a night; then the next one begins. */
export const NIGHT_HOURS = 6;
/** The light that each hour of the first night asks for. */
const QUOTAS = [10, 20, 35, 55, 80, 110];
/** Less than five rings are worth, whatever words come up: without a slip no hour is lost. */
const HIGHEST_QUOTA = 150;
const LATER_STEP = 5;
/** For a ring closed by its last word, when all its candles burn. */
export const FULL_RING_LIGHT = 10;
/** For each ghost that an hour had left when its light was together. */
export const SPARE_GHOST_LIGHT = 10;

/** How long a ghost takes to go, and a new hour to be told. */
export const SETTLE_SECONDS = 0.95;
export const HOUR_SECONDS = 2.6;

/** The words that a ghost lets go wrong before it leaves, by the hour: at first, as many as it has. */
const NERVES = [RING_WORDS, RING_WORDS, RING_WORDS, 3, 2, 2, 2, 2, 2, 2, 2, 2];

/** A ghost leaves somebody who types on like this without a space. */
const MOST_SURPLUS = 12;

/** The kind that each hour brings along. */
const NEWCOMERS: readonly GhostKind[] = ["wisp", "echo", "twin", "stilt", "crier", "hush"];

export interface Ring {
  kind: GhostKind;
  words: string[];
  /** The word under way, and how many of its letters are typed; then comes the space. */
  word: number;
  letter: number;
  /** Letters too many after the word. */
  surplus: number;
  /** Whether the word under way has gone wrong: its candle stays dark. */
  slipped: boolean;
  /** For each word so far, whether its candle burns. */
  candles: boolean[];
  /** One for each letter of the words whose candles burn. */
  light: number;
  /** Words gone wrong. */
  slips: number;
  /** What the ghost has left, in milliseconds, at its last key; it starts with the first one. */
  patience: number;
  lastKeyAt: number | null;
}

export type Fate = "caught" | "escaped";
export type Next = "ghost" | "hour" | "dark";

const quotaOf = (hour: number) =>
  QUOTAS[hour] ??
  Math.min(HIGHEST_QUOTA, (QUOTAS.at(-1) ?? 0) + (hour - QUOTAS.length + 1) * LATER_STEP);

/** How long a ghost waits for the next key, in milliseconds. */
const patienceIn = (hour: number) => Math.max(4_000, 9_000 - hour * 800);

/** The speed, in words per minute, that keeps a ghost of a later night from losing its patience. */
export const paceIn = (hour: number) => (hour < NIGHT_HOURS ? 0 : 14 * 1.4 ** (hour - NIGHT_HOURS));

/** The rules of a night: words light a ring of candles, and a slip leaves one dark. */
export function createHunt(random: Random) {
  const textsFor = createTexts(random);
  const hunt = {
    hour: 0,
    /** How each ghost of this hour went. */
    fates: [] as Fate[],
    kinds: [] as GhostKind[],
    /** Of this hour, and of the whole night. */
    light: 0,
    total: 0,
    tally: new Map<GhostKind, { caught: number; slips: number }>(),
    ring: null as unknown as Ring,

    quota: () => quotaOf(hunt.hour),
    nerve: () => NERVES[hunt.hour] ?? 1,
    atWordEnd: () => hunt.ring.letter === (hunt.ring.words[hunt.ring.word] ?? "").length,

    /** Answers whether the key was right, and how the ghost went if that settled it. */
    type(character: string, at: number): { correct: boolean; fate: Fate | null } {
      const { ring } = hunt;
      const word = ring.words[ring.word] ?? "";
      const expected = word[ring.letter] ?? " ";
      const correct = character === expected;
      wait(at, correct);
      if (character === " " && (correct || ring.letter > 0)) {
        if (!correct) slip();
        return { correct, fate: hunt.isStartled() ? settle("escaped") : nextWord() };
      }
      if (!correct) {
        slip();
        if (hunt.isStartled()) return { correct, fate: settle("escaped") };
      }
      if (hunt.atWordEnd()) {
        ring.surplus += 1;
        return { correct, fate: ring.surplus < MOST_SURPLUS ? null : settle("escaped") };
      }
      ring.letter += 1;
      if (!hunt.atWordEnd()) return { correct, fate: null };
      if (!ring.slipped) {
        ring.candles[ring.word] = true;
        ring.light += word.length;
      }
      return { correct, fate: ring.word === RING_WORDS - 1 ? finishRing() : null };
    },

    /** Takes back a letter of the word under way. Its candle stays dark if it has gone wrong. */
    back(): boolean {
      const { ring } = hunt;
      if (ring.letter === 0) return false;
      if (ring.surplus > 0) {
        ring.surplus -= 1;
        return true;
      }
      putOut();
      ring.letter -= 1;
      return true;
    },

    isStartled: () => hunt.ring.slips > hunt.nerve(),

    /** What the ghost has left of its patience, from 1 down to 0. */
    patience(at: number): number {
      const { lastKeyAt, patience } = hunt.ring;
      if (lastKeyAt === null) return 1;
      return Math.max(0, (patience - (at - lastKeyAt)) / patienceIn(hunt.hour));
    },

    /** Keeps the ring's light; possible after a word only. */
    close: (): Fate | null => (hunt.atWordEnd() && hunt.ring.light > 0 ? settle("caught") : null),
    /** The ghost leaves by itself. */
    leave: (): Fate => settle("escaped"),

    /** Goes on after a ghost: to the next one, to the next hour, or to the end. */
    next(): Next {
      const spare = GHOSTS_AN_HOUR - hunt.fates.length;
      if (hunt.light < hunt.quota()) {
        if (spare === 0) return "dark";
        hunt.ring = nextRing();
        return "ghost";
      }
      hunt.total += spare * SPARE_GHOST_LIGHT;
      hunt.hour += 1;
      hunt.fates = [];
      hunt.kinds = [];
      hunt.light = 0;
      hunt.ring = nextRing();
      return "hour";
    },
  };

  /** A right key calms the ghost: wholly in the first night, later by what the hour's pace allows. */
  function wait(at: number, correct: boolean) {
    const { ring, hour } = hunt;
    const full = patienceIn(hour);
    const left = ring.patience - (at - (ring.lastKeyAt ?? at));
    const pace = paceIn(hour);
    const gain = pace === 0 ? full : 12_000 / pace;
    ring.patience = correct ? Math.min(full, left + gain) : left;
    ring.lastKeyAt = at;
  }

  function putOut() {
    const { ring } = hunt;
    if (!ring.candles[ring.word]) return;
    ring.candles[ring.word] = false;
    ring.light -= (ring.words[ring.word] ?? "").length;
  }

  function slip() {
    const { ring } = hunt;
    if (ring.slipped) return;
    putOut();
    ring.slipped = true;
    ring.slips += 1;
    countFor(ring.kind).slips += 1;
  }

  function nextWord(): Fate | null {
    const { ring } = hunt;
    if (ring.word === RING_WORDS - 1) return finishRing();
    Object.assign(ring, { word: ring.word + 1, letter: 0, surplus: 0, slipped: false });
    return null;
  }

  function finishRing(): Fate {
    const { ring } = hunt;
    if (ring.slips === 0) ring.light += FULL_RING_LIGHT;
    return settle(ring.light > 0 ? "caught" : "escaped");
  }

  function countFor(kind: GhostKind) {
    const counts = hunt.tally.get(kind) ?? { caught: 0, slips: 0 };
    hunt.tally.set(kind, counts);
    return counts;
  }

  function settle(fate: Fate): Fate {
    const { kind, light } = hunt.ring;
    hunt.fates.push(fate);
    hunt.kinds.push(kind);
    if (fate === "caught") {
      countFor(kind).caught += 1;
      hunt.light += light;
      hunt.total += light;
    }
    return fate;
  }

  function nextRing(): Ring {
    const known = NEWCOMERS.slice(0, hunt.hour + 1);
    // The newcomer opens its hour and comes back once more.
    const isNew = hunt.hour < NEWCOMERS.length && hunt.fates.length % 3 === 0;
    const kind = (isNew ? known.at(-1) : pick(known, random)) as GhostKind;
    return {
      kind,
      words: textsFor(kind),
      word: 0,
      letter: 0,
      surplus: 0,
      slipped: false,
      candles: [],
      light: 0,
      slips: 0,
      patience: patienceIn(hunt.hour),
      lastKeyAt: null,
    };
  }

  hunt.ring = nextRing();
  return hunt;
}

export type Hunt = ReturnType<typeof createHunt>;
