import type { WrittenLesson } from "../course-types";

export const lesson46: WrittenLesson = {
  title: "One finger, two keys: up and down",
  kind: "sfb",
  skills: ["same_finger_bigram"],
  passWpm: 42,
  screens: [
    {
      kind: "warmup",
      label: "Sold in October",
      note: "In ED, LO or KI the same finger has to strike both keys, so nothing can overlap and the finger must travel. Curl it or stretch it, and leave the hand where it is. ED is the one you'll meet most, since stories are told in the past.",
      body: [
        "The old cottage was sold in October.",
        "The new people painted it yellow and mended the locks.",
        "They were asked to look after the swallows, and they agreed.",
      ],
    },
    {
      kind: "sfb",
      label: "Curl and stretch",
      note: "The bare pair first, four times and unhurried, then words. Attend to the hand for one line, with your eyes on the text: if all of it jumps, the finger is being lazy. These pairs are slow for everybody, so aim for even.",
      deck: ["ed", "de", "ce", "ec", "lo", "ol", "ki", "ik", "ws", "sw"],
      body: [
        "ed ed ed ed used wanted needed bedded",
        "de de de de side under garden decide",
        "ce ce ce ce rice dance certain voice",
        "ec ec ec ec echo second direct December",
        "lo lo lo lo slow lodge colour follow",
        "ol ol ol ol cold gold soldier polish",
        "ki ki ki ki skin king kitten asking",
        "ik ik ik ik like bike strike hiking",
        "ws ws ws ws news cows windows",
        "sw sw sw sw swim sweet answer",
      ],
    },
    {
      kind: "timed",
      label: "The clock that moved house",
      note: "A story told in the past tense is full of ED. Let the finger slide down from E to D without lifting high, and don't rush the letter before it to make up the time.",
      body: [
        "The old clock had followed the family through five houses. It needed",
        "no winding, since it had never worked. Visitors admired it, and one",
        "offered to buy it. Then, one cold December evening, it ticked. The",
        "children stopped eating. Father looked at the clock and declared that",
        "something must have moved inside. Slowly, he opened the door. A mouse",
        "looked out, annoyed, and closed it again. The next day they oiled the",
        "hinges for her, and went on asking the neighbours for the time.",
      ],
    },
  ],
};
