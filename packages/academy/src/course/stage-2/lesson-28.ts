import type { WrittenLesson } from "../course-types";

export const lesson28: WrittenLesson = {
  title: "4, 5, 6 and 7",
  kind: "numbers",
  newKeys: ["4", "5", "6", "7"],
  skills: ["number_row", "left_index", "right_index"],
  passWpm: 24,
  screens: [
    {
      kind: "warmup",
      label: "Index fingers only",
      note: "The digits are two rows above home, and each belongs to the finger below it. The index fingers get two each. Every letter below is theirs, to loosen them for the climb.",
      body: [
        "thumb rhythm myth hymn fury turf",
        "Ruth hung my rug. My truth hurt Burt.",
        "But, Ruth: try my hut, try my gym, hum my hymn.",
      ],
    },
    {
      kind: "isolate",
      label: "Up two rows and back",
      note: "F, R, 4 is one slanting line and J, U, 7 another, both leaning left. 5 and 6 lie between them, and 6 is the long reach. Go up in one movement, without a stop on the row between.",
      body: [
        "f44f j77j f55f j66j",
        "4 forks, 5 flutes, 6 jars and 7 jugs",
        "44 feet of rope for 55 goats",
        "buy 4 and get 5; fry 6 and try 7",
        "first 47, then 56, then home again",
      ],
    },
    {
      kind: "blend",
      label: "Buses, flats and flour",
      note: 'Read the whole number before you strike its first digit. "Forty-seven" is one thing to remember; a 4 and a 7 are two.',
      body: [
        "Bus 47 stops at Gate 5. Bus 56 just slows down.",
        "Flat 7, 64 Mill Lane: ring twice, then shout.",
        "Sift 75 g of flour, add 45 g of butter and 6 spoons of milk.",
        "Open 4:45 to 7:45, or until the buns are gone.",
      ],
    },
    {
      kind: "timed",
      label: "The 4:56 train",
      note: "When a number comes, slow down for it and keep the letters at their pace. Nobody types digits as fast as words, and nobody has to.",
      body: [
        "The 4:56 train left at 5:47.",
        "In seat 54 sat a man with 7 pineapples.",
        "In seat 55 sat a woman who had counted 6.",
        "They argued for 45 minutes and 56 miles.",
        "The boy in seat 56 said nothing: his mouth was full.",
      ],
    },
  ],
};
