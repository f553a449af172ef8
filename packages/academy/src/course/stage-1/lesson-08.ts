import type { WrittenLesson } from "../course-types";

export const lesson08: WrittenLesson = {
  title: "R and U: up from the ridges",
  kind: "up-index",
  newKeys: ["R", "U"],
  skills: ["top_row", "left_index", "right_index"],
  passWpm: 11,
  screens: [
    {
      kind: "warmup",
      label: "If your eyes keep dropping",
      note: "Lay a tea towel over your hands. It looks silly, it costs nothing, and typing teachers have used something like it for generations. After a few lines the eyes give up.",
      body: ["she feels ill; his eggs fell", "a sleigh slides; he hides a dish"],
    },
    {
      kind: "isolate",
      label: "A short hop from F and J",
      note: "R is above F, U above J, both a shade to the left. These are your quickest fingers, and they overshoot: T or Y on the screen means that you leaned too far inwards.",
      body: ["rrr uuu rr uu r u r u", "uuu rr uuu rr ur ru", "rrru uuur rur uru ru ur"],
    },
    {
      kind: "anchor",
      label: "There and back to the ridge",
      note: "The same finger now has three keys, and the ridge is in the middle of them. You should feel it between any two reaches.",
      body: ["frf juj frfr juju", "fur jug fur jug ruff", "surf; jugs; fir; judge; rug"],
    },
    {
      kind: "alternate",
      label: "Guru, rural, hurrah",
      note: 'R on the left, U on the right, and words that can\'t get enough of them. "Rural" is hard to say and easy to type.',
      body: [
        "ur ru ur ru urur",
        "guru rural hurrah",
        "rude rush ruler usual",
        "a rural guru rushed; hurrah",
      ],
    },
    {
      kind: "blend",
      label: "Er and re",
      note: "Two of the commonest letter pairs in English, and neighbours on the keyboard. Put the two fingers down one after the other, without a gap, in either direction.",
      body: [
        "er her here; re red real",
        "rider reader leader ruler",
        "here are her free fresh figures",
        "her hired reader is here",
      ],
    },
    {
      kind: "words",
      label: "Words with U in the middle",
      note: "U hides inside words, where the eye skips it. Spell these under your breath as you go.",
      body: [
        "us use used sure fuel full",
        "rule guard guide huge sugar",
        "judge argue figure failure",
        "sugar is useful; glue is useful here",
      ],
    },
    {
      kind: "timed",
      label: "The lifeguard",
      note: "A story with one big wave in it. When a word goes well, don't celebrate by rushing the next.",
      body: [
        "a surfer rides a huge surge; he falls",
        "he gurgles; a seagull laughs",
        "a lifeguard hears; she hurries",
        "she hauls; he is as red as her flag",
        "he said a shark had his leg; he has his legs",
      ],
    },
  ],
};
