import type { WrittenLesson } from "../course-types";

export const lesson67: WrittenLesson = {
  title: "The other keyboard",
  kind: "keypad",
  skills: ["home_row"],
  passWpm: 88,
  screens: [
    {
      kind: "warmup",
      label: "Where the five has a bump",
      note: "The keypad has a home row of its own: index, middle and ring finger on 4, 5 and 6, with a bump on the 5. The thumb takes 0, the little finger Enter. It pays when many figures come in a row. No keypad? Then type today's figures on the number row.",
      body: [
        "One loaf, sliced. Two pears, ripe. A ball of string.",
        "Half a cabbage, and the other half for the rabbit.",
        "Thank you for shopping with us. Please mind the bicycle.",
      ],
    },
    {
      kind: "isolate",
      label: "The night porter's report",
      note: "Each figure ends its line, without a full stop, so take Enter on the keypad too and find J again by its ridge. The speed target leaves room for a few such trips only. To learn the pad properly, add up old till receipts in a calculator.",
      body: [
        "Quiet night. At eleven a gentleman asked me to wake him before the birds",
        "do. I said that we have no contract with the birds. He is in 456",
        "At midnight the lady with the harp rang to say that she could hear a harp.",
        "I told her that the sound carries, and moved her politely to 654",
        "At two the lift stopped between floors with a wedding cake in it. The",
        "cake was on its way up. Its owner was not. I have put a sign on the",
        "door and a fork in 545",
        "Towards morning somebody slid a note under my door. It said, thank you for",
        "the peace and quiet, and was signed by all the guests in 564",
        "The birds began before I could wake the gentleman. He says he will",
        "be writing to them.",
      ],
    },
    {
      kind: "timed",
      label: "Things that were counted",
      note: "Now with all ten digits: from the home row the fingers go up to 7, 8 and 9 and down to 1, 2 and 3. Decide while you're still typing the words that the hand is going to travel. The trip itself is short; it's the surprise that takes time.",
      body: [
        "My grandfather counted things. He did not collect them, and he did not",
        "want them, he only wished to know how many there were. The stairs of the",
        "church tower came to 218",
        "He counted the windows of the town hall on his way to work, and again on",
        "his way home, in case one had been added. There were always 97",
        "When he was ill, the doctor told him to rest and think of nothing. He",
        "thought of nothing for a while, and then he counted every flower on the",
        "wallpaper. He told us the result with shining eyes. It was 30456",
        "After the funeral we found a notebook in his desk. There were pages and",
        "pages of figures in it, in his small, neat hand, with the date beside",
        "each. On the last page he had written down his grandchildren. He had",
        "counted us twice, to be sure, and we were all there.",
      ],
    },
  ],
};
