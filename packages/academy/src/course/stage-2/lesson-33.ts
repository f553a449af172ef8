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
        "write to me @work, or find me @home",
        "#tea at four, #cake at five, #bed at six",
        "$4 a cup, $44 a pot, and 5% off on Fridays",
        "she was 100% sure and about 50% right",
      ],
    },
    {
      kind: "isolate",
      label: "^ & * ( ) with the left Shift",
      note: "The right hand's turn, on 6, 7, 8, 9 and 0. The round brackets lie side by side: the ring finger opens, the little finger closes, and Shift comes up for the words in between.",
      body: [
        "66^^ 77&& 88** 99(( 00))",
        "salt & pepper & (perhaps) a few chips",
        "open every day* (*except when we're shut)",
        "a small ^ marks the place where a word is missing",
        "bring a coat (it rains) and a book (it rains a lot)",
      ],
    },
    {
      kind: "blend",
      label: "Signs at work",
      note: "Before the line starts, look through it for the odd characters. A sign you've seen coming costs half of one that jumps out at you.",
      body: [
        "Invoice #302: two nights, $48.50, less 10% (paid in coins)",
        "Lost an umbrella? Write to umbrellas@example.com.",
        "B&B with two rooms* and a view (*one of them is the shed)",
        "2^10 is 1024: close enough to 1000 to start arguments.",
      ],
    },
    {
      kind: "timed",
      label: "Which finger works hardest?",
      note: "Percentages run digit, digit, sign: let go of Shift before the space. The figures are counts of English text, and may tell you why some of your fingers tire first.",
      body: [
        "Q: Which letter do we type most? A: It's E (12.7%).",
        "T comes next (9.1%), then A (8.2%). Z hardly gets up.",
        "The left hand strikes 59% of all letters, the right one 41%.",
        "The busiest finger* is the left index, with 22% of the work.",
        "* Thumbs not counted. They share one key & don't complain.",
        "Questions? Write to letters@example.com, or ask in Room #8.",
      ],
    },
  ],
};
