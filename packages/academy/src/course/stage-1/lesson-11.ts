import type { WrittenLesson } from "../course-types";

export const lesson11: WrittenLesson = {
  title: "W and O: the ring fingers climb",
  kind: "up-ring",
  newKeys: ["W", "O"],
  skills: ["top_row", "left_ring", "right_ring"],
  passWpm: 13,
  screens: [
    {
      kind: "warmup",
      label: "Tea at the seaside",
      note: "Reach for T and Y, and feel the ridge afterwards. The ring fingers go up next, and they climb better beside an index finger that stands firm.",
      body: ["they stay at the seaside; tea is at eight", "the sky is grey; the fish is fried"],
    },
    {
      kind: "isolate",
      label: "Ring fingers, upwards",
      note: "W is above S, O above L. The ring finger can't climb without lifting its neighbours a little, so don't try to hold them down. Only make sure that it lands alone.",
      body: ["www ooo ww oo w o w o", "ow wo oow wwo wow", "owo wow oooo wwww ow wo"],
    },
    {
      kind: "anchor",
      label: "One of these is a word",
      note: 'The left hand types "sws", which means nothing. The right hand answers with the same movement and seems to find it funny.',
      body: [
        "sws lol sws lol",
        "slow lows solo owls",
        "swallow; loss; follow",
        "follow us; swallow slowly; lol",
      ],
    },
    {
      kind: "alternate",
      label: "Low, slow, flow",
      note: "W and O keep meeting in words, in either order. Your fingers know both keys; it's your eyes that have to catch which comes first.",
      body: [
        "two word work world",
        "low slow flow grow glow",
        "who owes two owls",
        "how low; how slow; how does it grow",
      ],
    },
    {
      kind: "blend",
      label: "O and U",
      note: "The pair OU owes its place among the commonest to one word: you. Roll it inwards, ring finger to index finger, and keep the middle finger out of it, or you get an I.",
      body: [
        "you your hour house",
        "out route fourth thought",
        "would you set out for your house",
        "you ought to; so would your tutor",
      ],
    },
    {
      kind: "words",
      label: "The small words",
      note: "Words like these hold every sentence together, and you'll type them more often than any others. Type each as one gesture, the way you write your initials.",
      body: [
        "to of or for so do go",
        "who how was were with",
        "what to do; who was it for",
        "so that is how it was; what a story",
      ],
    },
    {
      kind: "timed",
      label: "Why owls turn their heads",
      note: "An owl's eyes are fixed in its skull. If O turns into I or P today, the finger is guessing: take one line slowly and let it feel its way up from L.",
      body: [
        "owls look wise; the truth is rather odd",
        "their eyes are far too large to roll",
        "so to follow a rustle the whole head has to rotate",
        "it goes left; it goes right; it looks at its tail",
        "all the while the rest of the owl sits still",
      ],
    },
  ],
};
