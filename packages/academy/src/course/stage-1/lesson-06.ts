import type { WrittenLesson } from "../course-types";

export const lesson06: WrittenLesson = {
  title: "G and H: sideways and back",
  kind: "index-lateral",
  newKeys: ["G", "H"],
  skills: ["home_row", "left_index", "right_index"],
  passWpm: 10,
  screens: [
    {
      kind: "warmup",
      label: "Eight keys, eight fingers",
      note: "This is the last screen on which every finger has just one key. Enjoy how little your hands have to do.",
      body: ["a lass adds dal; a lad asks", "dads fall; flasks fall; all fall"],
    },
    {
      kind: "isolate",
      label: "Into the gap between your hands",
      note: "G is one key to the right of F, H one to the left of J. The index finger leans over and the palm stays where it is. These are the first letters that make a finger leave its home.",
      body: ["gg hh gg hh g h g h", "ggg hhh hh gg hhh ggg", "gggg hh gg hhhh g h"],
    },
    {
      kind: "anchor",
      label: "Has the hand come along?",
      note: "After each reach you strike the little finger's key. If your A comes out as S, the whole left hand slid over to G; if the semicolon comes out as L, the right one followed H.",
      body: ["fgf a jhj ; fgf a jhj ;", "fga jh; fga jh;", "gfa hj; agfa ;hj; gfa hj;"],
    },
    {
      kind: "alternate",
      label: "How a laugh is typed",
      note: "H is on the right, A and G are on the left. Let the hands take turns and the laugh comes out by itself.",
      body: ["gh hg gh hg ghg hgh", "ha ha ha; aha; ha ha ha", "hah; aha; gaga; ha ha"],
    },
    {
      kind: "blend",
      label: "One letter makes another word",
      note: 'Put G in front of "lad" and he is glad. Type the first word, feel what is added, and let the rest run as before.',
      body: [
        "lad glad; lass glass; lag flag",
        "all hall; as has; ad had",
        "ash lash flash; ash gash; ah aha",
      ],
    },
    {
      kind: "words",
      label: "Has, had, half",
      note: 'Small words that you\'ll type for the rest of your life. After G or H the index finger touches its ridge again before the next stroke; in "half" and "glad" there\'s time enough.',
      body: [
        "has had half hall shall",
        "gas gala saga flags halls",
        "half a glass; half a hall; a glad dad",
      ],
    },
    {
      kind: "timed",
      label: "The gala",
      note: "A party on ten keys. Only the index fingers swing; everybody else stands still and holds a glass. Use each semicolon to read the next few words.",
      body: [
        "a hall; a gala; a lass has a flag",
        "lads dash; a glass falls; a lad has a gash",
        "dad had half a salad; a lad had half",
        "a sad lad; a glad lass; a gala has all",
      ],
    },
  ],
};
