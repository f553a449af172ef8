/*
 * Deals the words that a ghost of a given kind carries, eight at a time. The lists are split once,
 * when the module loads; `createTexts` then returns a function that keeps one shuffled stock per
 * kind and takes the next entries from its front. Three kinds draw eight separate entries, the
 * others draw one whole sentence and cut it into words. Chance comes from the `random` passed in.
 */
import { pick, type Random, shuffle } from "@quillfield/game-sdk/random";

/** Each ghost is a way to mistype. */
export type GhostKind = "wisp" | "echo" | "twin" | "stilt" | "crier" | "hush";

/**
 * Sets how many entries "echo", "stilt" and "twin" get. The sentences don't follow it: their eight
 * words stand in the text, so another number here needs other sentences too.
 */
export const RING_WORDS = 8;

/**
 * Without `trim`, the line break after the opening backtick would give an empty first sentence.
 */
const lines = (text: string) => text.trim().split("\n");
const words = (text: string) => text.trim().split(/\s+/);

/** Sentences of eight words. */
const SENTENCES = {
  wisp: lines(`
the old house creaks when the wind turns
a cold draught moves along the narrow hall
there is a light under the cellar door
the stairs count one step more at night
dust lies on every chair but this one
the clock has stopped but it still ticks
a curtain moves and the window is shut
someone has left the kettle on the stove
the rain taps a rhythm on the roof
a door that was open is now closed
the piano plays one note and then waits
the mirror is slow to let you go
the garden gate swings though nobody came in
a chair rocks gently by the cold fire
the cat looks at something behind your back
the candle leans away from the empty bed
footsteps cross the attic and do not return
the key turns by itself in the lock
the moon draws a window on the floor
a small bell rings in the servants wing`),
  crier: lines(`
Who's there? It's only me, Mr. Pike said.
"Room 9," she whispered, "is never, ever empty."
Mind the stairs, Ada! There are 13, remember?
Don't open it. Please, Tom: don't open it.
Lord Ashby (1702-1761) still asks for his tea.
Is that you, Clara? No answer; just rain.
At 3:15 the Duke's portrait winked. Did you?
"Leave," it said. "Leave, or stay for good."
Dr. Moss heard 2 knocks, then 3, then...
Whose coat is this? It isn't yours, Ben.
The sign read: "Guests, please leave by midnight."
Aunt Vera's room is locked. Isn't it, Hugo?
Four clocks, four times: 1:05, 2:40, 6:00, 9:30.
"Ah," said Mrs. Quill, "you've met the gardener."`),
  hush: lines(`
hold your breath and listen for the steps
it knows your name but not your face
look at the floor and walk on slowly
the word you want is already gone again
keep one hand on the wall and move
what you saw a moment ago still counts
think of a tune and do not hum
it only takes the words you look at
read once and trust your hands to follow
the dark has room for one more guest
say it in your head before you type
close your eyes and the room is bigger`),
} as const;

const DOUBLED = words(`
letter summer coffee hollow pebble mirror cellar carrot ribbon puddle kettle saddle slipper button
whisper parrot valley balloon address success possess dinner rabbit hammer cotton attic narrow
twinned settee committee millennium accommodate embarrass necessary occurred assess bookkeeper
goddess happiness illness sorrow sheriff soccer bottle battle barrel berry cherry ferry lesson
villa village collapse collect connect correct current different difficult suggest support tomorrow`);

const LONG = words(`
candlelight floorboards housekeeper extraordinary chandelier underneath wallpaper grandmother
conservatory thunderstorm silhouette whispering apparition disappeared neighbourhood photograph
architecture staircase cobblestone imagination handwriting unfortunately butterflies somewhere
moonlight procession graveyard inheritance mysterious telephone approximately temperature
afterwards everywhere spiderweb laboratory instrument completely eavesdropping understanding`);

/** Words that the eye takes for one another. */
const LOOKALIKES = words(`
quiet-quite form-from trial-trail angel-angle diary-dairy casual-causal united-untied sacred-scared
silver-sliver desert-dessert martial-marital breath-breathe loose-lose clam-calm bread-beard
stake-skate spilt-split lamp-palm tired-tried though-through where-were then-than wander-wonder
ghost-goths bolt-blot tide-tied sauce-cause slate-stale reins-resin unite-untie parties-pirates
expect-except adapt-adopt affect-effect brake-break cloths-clothes corps-corpse`).map((pair) =>
  pair.split("-"),
);

/** Gives each ghost its eight words, without repeats until all of a kind have been out. */
export function createTexts(random: Random) {
  // Belongs to one call of `createTexts`, so two callers with functions of their own don't use up
  // each other's words.
  const waiting = new Map<GhostKind, string[]>();

  // Takes the next `count` entries, and shuffles the full list anew when fewer are left. The 40
  // long words last for exactly five deals; of the 62 doubled ones six remain after the seventh
  // deal, and the eighth sets them aside and starts afresh. `all` has to hold at least `count`
  // entries, or the deal comes out short.
  function deal(kind: GhostKind, all: readonly string[], count: number): string[] {
    const left = waiting.get(kind) ?? [];
    const stock = left.length >= count ? left : shuffle(all, random);
    waiting.set(kind, stock.slice(count));
    return stock.slice(0, count);
  }

  return (kind: GhostKind): string[] => {
    switch (kind) {
      case "echo":
        return deal(kind, DOUBLED, RING_WORDS);
      case "stilt":
        return deal(kind, LONG, RING_WORDS);
      case "twin": {
        // One of each pair: which one, only reading tells.
        const pairs = deal(
          kind,
          LOOKALIKES.map((pair) => pair.join("-")),
          RING_WORDS,
        );
        // Pairs are joined for `deal`, which handles plain strings, and parted again here. As a
        // pair is one entry, "quiet" and "quite" can't meet in the same ring.
        return pairs.map((pair) => pick(pair.split("-"), random));
      }
      default:
        // Here `kind` is narrowed to the keys of `SENTENCES`, so a new ghost with neither a case
        // nor a list won't compile. The cut is at single spaces, which leaves punctuation on its
        // word.
        return (deal(kind, SENTENCES[kind], 1)[0] ?? "").split(" ");
    }
  };
}
