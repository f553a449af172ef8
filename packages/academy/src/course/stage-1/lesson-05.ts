import type { WrittenLesson } from "../course-types";

export const lesson05: WrittenLesson = {
  title: "The home row, from anywhere",
  kind: "review",
  skills: ["home_row"],
  passWpm: 9,
  screens: [
    {
      kind: "warmup",
      label: "Leave the keyboard and come back",
      note: "Before you start, scratch your ear or pick up your cup, then find home again without looking. At a desk you do that all day long, and the ridges make it cheap.",
      body: ["ask all lads; ask a lass", "a salad falls; dad falls", "all fall; alas"],
    },
    {
      kind: "isolate",
      label: "Each finger in its turn",
      note: "Each finger strikes four times before the next one has its turn. Listen to them: the finger that sounds late or faint is the one to warm up first tomorrow.",
      body: ["aaaa ssss dddd ffff", ";;;; llll kkkk jjjj", "ffdd ssaa jjkk ll;; ffjj"],
    },
    {
      kind: "alternate",
      label: "From the edges in, and out again",
      note: "One finger of each hand, from the little fingers to the ridges and back. The others stay down on their keys; if one of them lifts every time, it's trying to help.",
      body: ["a; sl dk fj fj dk sl a;", ";a ls kd jf jf kd ls ;a", "as ;l df kj fd jk sa l;"],
    },
    {
      kind: "words",
      label: "A menu, and a way to take things back",
      note: "You may correct slips from now on. Backspace is at the right end of the number row: the right little finger goes there, takes the letter back, and comes home by the ridge. If you only notice a slip a word later, leave it. Correcting mends the text, but not your accuracy: a wrong stroke counts there either way.",
      body: [
        "dal; salsa; alfalfa salad",
        "a flask; a salad; a dal",
        "all add salsa; a lad adds dal",
      ],
    },
    {
      kind: "timed",
      label: "The skald",
      note: "A skald was a poet at a Norse court, and the only kind of poet that the home row can spell. Read each word to its end before you begin it.",
      body: [
        "a skald asks a lass; a lass asks a lad",
        "all lads ask a skald; alas a skald falls",
        "sad lads; sad lass; a sad salad",
        "a skald adds a flask; all ask",
      ],
    },
  ],
};
