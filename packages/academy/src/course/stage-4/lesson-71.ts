import type { WrittenLesson } from "../course-types";

export const lesson71: WrittenLesson = {
  title: "Under examination",
  kind: "cert",
  skills: ["home_row"],
  passWpm: 98,
  screens: [
    {
      kind: "warmup",
      label: "Face down on the table",
      note: "An examination adds one thing to typing: it matters. Hands go cold and people start too fast. What helps is a routine that you follow each time, so that on the day itself you have something familiar to do.",
      body: [
        "Put your bag under the chair and your coat on the back of it.",
        "The paper lies in front of you, face down.",
        "There is enough time. Nobody in the room believes it, but there is.",
      ],
    },
    {
      kind: "prose",
      label: "How such a test is run",
      note: "Typing tests for a job or a certificate differ, so read the rules. Most have this in common: a text you haven't seen, some minutes of typing, and a speed from which the mistakes left in the text are taken off.\n\nRehearse it like this.\n• Sit as you'll sit there, and use a keyboard like theirs if you can.\n• Warm up for two minutes, then let the hands rest in your lap.\n• Type the first two lines slower than you want to.\n• Mend a slip if you notice it at once. If you see it a line later, leave it.\n• Nothing to drink, and no second try.\n\nThe next screen is your rehearsal. Do it once today. If you don't pass, come back tomorrow: no examiner lets you try again at once.",
    },
    {
      kind: "timed",
      label: "Who pays for a letter?",
      note: "Treat this as the real thing. Hands in your lap, one breath, and begin slower than you want to. There's nothing to look at until the last full stop.",
      body: [
        "Before the postage stamp was introduced, a letter was usually paid for by",
        "the person who received it. The price depended on the distance and on the",
        "number of sheets, and it was high enough to make a working family think",
        "twice at the door. The public soon found ways around it. Some travellers",
        "agreed with their relatives on small marks on the outside of the letter. A",
        "cross beside the name might mean that all was well, a circle that money",
        "was needed. The family looked at the cover, read the message, handed the",
        "letter back to the postman, and paid nothing. The reform that followed was",
        "simple. Within the country, every letter up to a certain weight would cost",
        "the same, and the sender would pay in advance. To prove it, a small piece",
        "of printed paper was stuck to the corner. It has been there ever since.",
      ],
    },
  ],
};
