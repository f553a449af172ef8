import { pick, type Random } from "@quillfield/game-sdk";
import { createTexts, type GhostKind, RING_WORDS } from "./texts";

export const GHOSTS_AN_HOUR = 5;
/** The hours of a night; then the next one begins. */
export const NIGHT_HOURS = 6;
/** The light that each hour of the first night asks for. */
const QUOTAS = [10, 20, 40, 65, 100, 135];
const LATER_STEP = 15;
/** For a ring closed by its last word. */
export const FULL_RING_LIGHT = 10;
/** For each ghost that an hour had left when its light was together. */
export const SPARE_GHOST_LIGHT = 10;

/** The kind that each hour brings along. */
const NEWCOMERS: readonly GhostKind[] = ["wisp", "echo", "twin", "stilt", "crier", "hush"];

export interface Ring {
  kind: GhostKind;
  words: string[];
  /** The word under way, and how many of its letters are typed; then comes the space. */
  word: number;
  letter: number;
  /** One for each letter of the words done. */
  light: number;
}

export type Fate = "caught" | "escaped";
export type Next = "ghost" | "hour" | "dark";

const quotaOf = (hour: number) =>
  QUOTAS[hour] ?? (QUOTAS.at(-1) ?? 0) + (hour - QUOTAS.length + 1) * LATER_STEP;

/** The rules of a night: words light a ring of candles, and one wrong letter puts them all out. */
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
    tally: new Map<GhostKind, Record<Fate, number>>(),
    ring: null as unknown as Ring,

    quota: () => quotaOf(hunt.hour),
    atWordEnd: () => hunt.ring.letter === (hunt.ring.words[hunt.ring.word] ?? "").length,

    /** Answers whether the letter was right, and how the ghost went if that settled it. */
    type(character: string): { correct: boolean; fate: Fate | null } {
      const { ring } = hunt;
      const word = ring.words[ring.word] ?? "";
      if (character !== (word[ring.letter] ?? " "))
        return { correct: false, fate: settle("escaped") };
      if (hunt.atWordEnd()) {
        ring.word += 1;
        ring.letter = 0;
        return { correct: true, fate: null };
      }
      ring.letter += 1;
      if (!hunt.atWordEnd()) return { correct: true, fate: null };
      ring.light += word.length;
      if (ring.word < RING_WORDS - 1) return { correct: true, fate: null };
      ring.light += FULL_RING_LIGHT;
      return { correct: true, fate: settle("caught") };
    },

    /** Keeps the ring's light; possible between two words only. */
    close: (): Fate | null => (hunt.atWordEnd() ? settle("caught") : null),
    /** The ghost leaves by itself when nobody types. */
    slip: (): Fate => settle("escaped"),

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

  function settle(fate: Fate): Fate {
    const { kind, light } = hunt.ring;
    hunt.fates.push(fate);
    hunt.kinds.push(kind);
    const counts = hunt.tally.get(kind) ?? { caught: 0, escaped: 0 };
    counts[fate] += 1;
    hunt.tally.set(kind, counts);
    if (fate === "caught") {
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
    return { kind, words: textsFor(kind), word: 0, letter: 0, light: 0 };
  }

  hunt.ring = nextRing();
  return hunt;
}

export type Hunt = ReturnType<typeof createHunt>;
