import type { WrittenLesson } from "../course-types";

export const lesson29: WrittenLesson = {
  title: "3 and 8",
  kind: "numbers",
  newKeys: ["3", "8"],
  skills: ["number_row", "left_middle", "right_middle"],
  passWpm: 24,
  screens: [
    {
      kind: "warmup",
      label: "Middle fingers, then old digits",
      note: "The middle fingers are the longest, so their digits come easiest: D goes up to 3, K up to 8. Loosen them on E and I, with the four digits you have in between.",
      body: [
        "Eddie decided: iced cider, diced kiwi.",
        "Nick picked 45 chickens; Cindy checked 67 eggs.",
        "I liked 5 kinds of rice, 4 kinds of pickle and 7 kinds of ice.",
      ],
    },
    {
      kind: "isolate",
      label: "Straight up from D and K",
      note: "The finger uncurls up to the digit and curls back, and the hand hardly stirs. Try it once in the air over the keys before you start.",
      body: [
        "de3d ki8k de33 ki88",
        "3 dice, 8 kings, 33 deer and 88 kites",
        "at 8, 3 cats; at 38, 8 cats; at 83, enough cats",
        "chapter 3, line 8: the king liked his cider iced",
      ],
    },
    {
      kind: "blend",
      label: "Sizes and scores",
      note: "In a score like 8-3 the right hand goes up twice, for the 8 and for the hyphen. Let it stay up there between the two; it saves a trip.",
      body: [
        "Shoes 38, hat 58, sleeve 63: a person of parts.",
        "We won 8-3, lost 3-8 and drew 3-3, all in 48 hours.",
        "Room 83 is on floor 3. Room 38 is on floor 8. Ask Kevin.",
        'Page 346, line 8: "Chapter 5 was a mistake."',
      ],
    },
    {
      kind: "timed",
      label: "The choir",
      note: "Count the numbers you get right without looking. If it's most of them, the row is yours; the rest is repetition.",
      body: [
        "Our choir has 38 singers and 83 opinions.",
        "Of the 8 tenors, 3 can read music and 5 follow the 3.",
        "We start at 7:35 sharp, because Karl's bus comes at 7:33.",
        "Last week we sang in a hall with 385 seats, for 8 people.",
        "We sang everything we had, and all 8 stayed for soup.",
      ],
    },
  ],
};
