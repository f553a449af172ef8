import type { WrittenLesson } from "../course-types";

export const lesson07: WrittenLesson = {
  title: "E and I: the first step up",
  kind: "up-middle",
  newKeys: ["E", "I"],
  skills: ["top_row", "left_middle", "right_middle"],
  passWpm: 10,
  screens: [
    {
      kind: "warmup",
      label: "Index fingers out and home",
      note: "G and H once more before you leave the row. If you have to think about which is which, take the first line at half speed.",
      body: ["a glad lad has half a flask", "shall dad dash; dad shall; ha ha"],
    },
    {
      kind: "isolate",
      label: "Stretch the finger, leave the hand",
      note: "E is above D and a shade to the left; I is above K in the same way. Stretch the middle finger until its tip lands there, and keep your palm where it was.",
      body: ["eee iii ee ii ee ii", "e i e i eee iii e i", "iiee eeii iei eie ei ie"],
    },
    {
      kind: "anchor",
      label: "Up from D, up from K",
      note: "The finger climbs one key and drops back onto its own. If W or O appears, the ring finger reached as well; if R or U does, the index finger was quicker.",
      body: ["ded kik ded kik deed kiki", "did; die; eke; kid; deed", "dike; keel; died; elk"],
    },
    {
      kind: "alternate",
      label: "Twins in opposite hands",
      note: 'E and I are one movement made by two hands, which is why they like to swap. After a swap, say "left" for the next E and "right" for the next I.',
      body: ["ei ie ei ie lie die", "side life hide file idle", "ideal field; idea; aisle"],
    },
    {
      kind: "blend",
      label: "Yesterday's verbs",
      note: "The first word of each pair is today, the second is yesterday. Often the only difference is a vowel, so watch the middle of the word.",
      body: [
        "hide hid; slide slid; lead led",
        "feed fed; flee fled; fall fell",
        "he hides; he hid; she leads; she led",
      ],
    },
    {
      kind: "words",
      label: "Short words with E",
      note: "E is the commonest letter in English: about one in eight. From today your left middle finger is one of the busiest you have.",
      body: [
        "he she his if is like see",
        "all feel safe said lake egg",
        "he sees a leaf; she likes his desk",
      ],
    },
    {
      kind: "timed",
      label: "Skiing with geese",
      note: "Whole sentences now. Read as far as the semicolon, then type as far as the semicolon.",
      body: [
        "she has a sled; he has a hillside",
        "he said he slid half a field; she sighed",
        "geese like his legs; he flees like a kid",
        "all legs heal; he likes geese less",
      ],
    },
  ],
};
