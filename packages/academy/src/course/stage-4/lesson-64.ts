import type { WrittenLesson } from "../course-types";

export const lesson64: WrittenLesson = {
  title: "What a mistake costs",
  kind: "accuracy",
  skills: ["home_row"],
  passWpm: 80,
  screens: [
    {
      kind: "warmup",
      label: "The price of a slip",
      note: "One wrong key costs you three strokes: the slip, Backspace, and the right one. The pause in which you notice costs more than all of them. At 98% you may slip once in fifty keys. Type as if each slip had a price, because it does.",
      body: [
        "One teaspoon in the evening, after food. Not one teacup.",
        "Shake the bottle before use. Do not shake the patient.",
        "Keep in a cool, dry place, out of the reach of uncles.",
      ],
    },
    {
      kind: "prose",
      label: "Corrections",
      note: "A slip that makes another real word is the worst kind, since no spelling checker will find it. These pairs differ by two letters that changed places. Look closely, and let the eyes set the pace.",
      body: [
        "The parish magazine regrets the following errors.",
        "The choir sang sacred music. It was not scared, or not at first.",
        "Mr and Mrs Dunn were united in June. They have not been untied.",
        "The vicar keeps a diary. It is Mrs Ames who keeps the dairy.",
        "The walk follows the old trail. Nobody will be on trial.",
        "The new curate is an angel, whatever his angle may be.",
        "The evening was quiet, and not, as we said, quite.",
        "Thanks go to all who filled in the form from the bank.",
        "The talk on martial arts will help no one with marital ones.",
        "The front seats are reserved. They have not been reversed.",
      ],
    },
    {
      kind: "timed",
      label: "The most expensive word in print",
      note: "One clean run. When you feel a slip coming, ease off for a word instead of pushing through. The story shows what a single missing word can do, and it has only three letters.",
      body: [
        "In the reign of Charles the First, the royal printers in London",
        "brought out a new edition of the Bible. It was a large job, set by",
        "hand, letter by letter, and somebody was tired. When the sheets were",
        "bound and sold, readers who got as far as the Ten Commandments found",
        'that one of them had changed. The word "not" was missing, and the line',
        "now told them, in fine clear type, that they should commit adultery.",
        "The king was not amused. The printers were called before a court and",
        "fined, and the copies were hunted down and destroyed. A few escaped,",
        "and libraries look after them today like jewels. It is known as the",
        "Wicked Bible, and it remains the best argument ever printed for",
        "reading a page once more before it leaves the house.",
      ],
    },
  ],
};
