/** Phrases around a group of letters that fingers learn to type as one movement. */
export interface LetterGroup {
  /**
   * Shown on the world and looked up in each phrase to mark the letters there. The search is
   * exact, so a phrase without them, or with them in capitals, gets no mark.
   */
  letters: string;
  /**
   * Dealt alone before world 36, and from world 64 on as the second half after a long phrase. A
   * failed launch also uses one up, since the same world then deals again; once all have been used
   * in a run, they repeat.
   */
  short: readonly string[];
  /**
   * Dealt from world 36 on. In world 64 and beyond a short one is joined on with a space, as in "a
   * station in motion one lion", and both count as a single phrase with a single clock.
   */
  long: readonly string[];
}

/**
 * A comma with a space separates phrases, so no phrase can contain that pair itself. "here she is,
 * her father" gives two phrases; a separator at the very end would add an empty one.
 */
const group = (letters: string, short: string, long: string): LetterGroup => ({
  letters,
  short: short.split(", "),
  long: long.split(", "),
});

/**
 * The order here doesn't matter, as each run shuffles a copy and goes round it: with 16 groups,
 * world 16 has the letters of world 0 again. Typed characters are compared one by one, so capitals
 * or accents in a phrase would have to be typed exactly. Phrases are remembered by their text
 * alone, so one listed under two groups would count as used for both.
 */
export const LETTER_GROUPS: readonly LetterGroup[] = [
  group(
    "the",
    "the other one, over there, then the sun, bathe there",
    "neither here nor there, the weather over there, they gather together, the other brother, bathe in the ether, whether they see them",
  ),
  group(
    "ing",
    "sing along, king of spring, bring string, a long wing",
    "singing in the evening, bring nothing to the king, waiting for the spring, something is missing, reading and writing, a ring of shining things",
  ),
  group(
    "and",
    "hand in hand, sand on land, a grand band, a brand stand",
    "stand on the sand, land on the island, a thousand candles, understand the wand, hand over the candy, wander around the land",
  ),
  group(
    "ion",
    "set in motion, one lion, next station, a million lions",
    "a station in motion, a million questions, action and reaction, attention to the lion, the region in question, a version of the mission",
  ),
  group(
    "her",
    "here she is, her father, where else, other herbs",
    "her mother and father, gather the others here, another summer here, where the heron lives, rather here than there, whichever her brother has",
  ),
  group(
    "ent",
    "rent a tent, sent a cent, went gently, spent it all",
    "sent from the centre, the agent went silent, spent the entire rent, twenty tents at the event, a recent moment, the scent of fresh mint",
  ),
  group(
    "ear",
    "hear a bear, near the ear, early years, dear heart",
    "a clear year appears, the bear is near the pear, learn to hear early, wear it near the heart, search the whole earth, no fear and no tears",
  ),
  group(
    "ght",
    "right light, a bright night, sight of eight, fight tight",
    "the right light tonight, bright thoughts at night, caught sight of a knight, straight to the right, the weight of the fright, eight nights of light",
  ),
  group(
    "est",
    "rest and nest, test the rest, west is best, the best guest",
    "the nearest forest, the greatest guest, rest west of the nest, the best of the harvest, an honest request, the quest to the west",
  ),
  group(
    "all",
    "call them all, a tall wall, a small hall, all fall down",
    "all walls fall at last, a small hall for all, it finally falls, call for the tall one, the ball in the valley, a gallon for us all",
  ),
  group(
    "our",
    "four hours, your hour, pour ours out, tour the court",
    "your journey is ours, four hours of yours, pour out our flour, a tour of the court, an hour for the course, our source of courage",
  ),
  group(
    "ver",
    "never ever, over a river, every verb, very clever",
    "never over the river, every silver cover, discover the river, over and over again, several clever verses, the fever is over",
  ),
  group(
    "ain",
    "rain again, main train, plain grain, a long chain",
    "the train in the rain, again on the mountain, explain it again, certain to remain, the captain complained, a chain of plain paint",
  ),
  group(
    "ate",
    "a late date, a hot plate, late at the gate, hate water",
    "they ate late at the gate, create a later date, water on the plate, a private debate, the latest climate, skate to the gate",
  ),
  group(
    "ome",
    "come home, some come home, a round dome, home from rome",
    "some come home late, a moment at home, welcome to the dome, something from home, become someone new, the comet comes home",
  ),
  group(
    "str",
    "a strong string, a straight street, strip and strap, a stray strand",
    "a strong string strap, straight down the street, a strange stream, stretch and stay strong, the orchestra strikes, a strict instruction",
  ),
];
