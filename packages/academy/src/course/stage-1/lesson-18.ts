import type { WrittenLesson } from "../course-types";

export const lesson18: WrittenLesson = {
  title: "Z and slash: the alphabet is complete",
  kind: "down-pinky",
  newKeys: ["Z", "/"],
  skills: ["bottom_row", "left_pinky", "right_pinky"],
  passWpm: 19,
  screens: [
    {
      kind: "warmup",
      label: "Twenty-eight keys down",
      note: "Two to go. X and the full stop are still fresh, so let the ring fingers have the first minute.",
      body: [
        "the taxi was late. the exam was not.",
        "relax. an extra box of tea exists.",
        "we expected six guests. sixteen came.",
      ],
    },
    {
      kind: "isolate",
      label: "The last two",
      note: "Z is below A, the slash below the semicolon. Tuck the little finger in, and let the hand tip with it if it must. If nothing appears at all, you've pressed Shift.",
      body: [
        "zzz zzz /// /// zzz ///",
        "zoo zoo zip zip a/z a/z",
        "zz zz // // zz //",
        "up/down zoom/zoom zzzz",
      ],
    },
    {
      kind: "anchor",
      label: "Under the little fingers",
      note: "Down from the edge of the home row, and back up. An X for Z, or a full stop for the slash, and the ring finger is being helpful again.",
      body: [
        "aza ;/; azaz ;/;/",
        "zap; lazy; plaza; amaze;",
        "haze; a/z; glaze; a/z;",
        "a lazy plaza; a hazy maze; a/z;",
      ],
    },
    {
      kind: "blend",
      label: "Either/or",
      note: "No space on either side of a slash. It saves a word and costs a reach, so it's rarer than you would think.",
      body: [
        "and/or yes/no he/she",
        "on/off true/false in/out",
        "day/night, sweet/sour, lost/found",
        "please tick yes/no and/or perhaps.",
      ],
    },
    {
      kind: "words",
      label: "Dozens of puzzles",
      note: "Z is among the rarest letters there are. It will stay a little slow, and that won't matter: you can type a page and meet it once.",
      body: [
        "size zero lazy dozen prize",
        "puzzle dizzy fizz breeze",
        "a frozen pizza, a crazy zebra, a quiz",
        "the wizard dozed. the lizard seized his prize.",
      ],
    },
    {
      kind: "timed",
      label: "What stripes are for",
      note: "The horses in coats are real; so is the study. You now have every letter there is, and from here on it's a matter of practice and of not looking.",
      body: [
        "nobody is sure why a zebra has stripes. the best guess is flies.",
        "researchers put zebra coats on horses, and fewer flies landed.",
        "the dizzy pattern seems to spoil their final approach.",
        "as for the white/black or black/white puzzle, there is an answer.",
        "shave a zebra and you will find that the skin is black all over.",
      ],
    },
  ],
};
