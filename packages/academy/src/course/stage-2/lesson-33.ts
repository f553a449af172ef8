import type { WrittenLesson } from "../course-types";

export const lesson33: WrittenLesson = {
  title: "The signs above the digits",
  kind: "symbols",
  skills: ["symbols"],
  passWpm: 27,
  screens: [
    {
      kind: "warmup",
      label: "The keys beneath the signs",
      note: "Every sign in this lesson sits on a digit you can find: go up as for the digit, with the Shift of the other hand held down. So first the digits, from left to right.",
      body: [
        "23 emails, 45 files, 67 notes, 89 tabs and 0 ideas",
        "Press 2, then 3. For a person, press 4 and wait 5 days.",
        "6 or 7 people phoned; 8 or 9 of them were Colin.",
      ],
    },
    {
      kind: "isolate",
      label: "@ # $ % with the right Shift",
      note: "The left hand climbs, so the right one holds. They lie on 2, 3, 4 and 5. A British keyboard has @ beside the semicolon and # next to Enter; use the keys as yours prints them.",
      body: [
        "22@@ 33## 44$$ 55%%",
        "@home @work @school #tea #cake #monday",
        "$44 a pot, $4 a cup, 5% off on Fridays",
        "100% sure, 50% right, $0 won",
      ],
    },
    {
      kind: "isolate",
      label: "^ & * ( ) with the left Shift",
      note: "The right hand's turn, on 6, 7, 8, 9 and 0. The round brackets lie side by side: the ring finger opens, the little finger closes, and Shift comes up for the words in between.",
      body: [
        "66^^ 77&& 88** 99(( 00))",
        "salt & pepper & (perhaps) a few chips",
        "open daily* (*except today)",
        "(^.^) is a cat; (*.*) is a cat that has seen a dog",
      ],
    },
    {
      kind: "blend",
      label: "Signs at work",
      note: "Before the line starts, look through it for the odd characters. A sign you've seen coming costs half of one that jumps out at you.",
      body: [
        "Invoice #302: $48.50, less 10% (paid in coins)",
        "Umbrella lost? Write to umbrellas@example.com (24 hours).",
        "B&B, 2 rooms* from $65 (*one of them is the shed)",
        "2^10 is 1024: close enough to 1000 to start arguments.",
      ],
    },
    {
      kind: "timed",
      label: "Which finger works hardest?",
      note: "Percentages run digit, digit, sign: let go of Shift before the space. The figures are counts of English text, and may tell you why some of your fingers tire first.",
      body: [
        "Q: Which letter do we type most? A: E (12.7%).",
        "Then come T (9.1%) & A (8.2%). Z hardly gets up.",
        "The left hand strikes 59% of all letters, the right hand 41%.",
        "The #1 finger* is the left index, with 22%.",
        "* Thumbs not counted. They have 1 key & no complaints.",
        "Letters for E: fanmail@example.com (no $ please)",
      ],
    },
  ],
};
