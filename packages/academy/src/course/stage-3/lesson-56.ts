import type { WrittenLesson } from "../course-types";

export const lesson56: WrittenLesson = {
  title: "Assessment: sixty words a minute",
  kind: "assessment",
  skills: ["home_row"],
  passWpm: 60,
  screens: [
    {
      kind: "warmup",
      label: "Hands first, speed later",
      note: "Nothing new today: you show what the stage has left in your hands. Type these lines slowly enough to make no mistake at all. If one slips in, take the next line slower still.",
      body: [
        "Warm the pot before the tea goes in.",
        "Walk the horse before you ask it to run.",
        "Read the question before you admire your answer.",
      ],
    },
    {
      kind: "timed",
      label: "Why ships have knots",
      note: "The target is 60 words a minute at 97%. That leaves you about one slip in each half line, so a single mistake is no reason to hurry. Start below your speed and let it come to you; if it doesn't work out, rest before you try again.",
      body: [
        "How do you measure speed at sea, where there is nothing to drive past?",
        "The sailors of the old days threw a piece of wood over the stern. It was",
        "tied to a long line, and as the ship sailed on, the wood stayed more or",
        "less where it had landed and pulled the line off its reel. The line had",
        "knots in it at equal distances. One man let it run through his fingers",
        "and counted, while another watched the sand in a small glass. When the",
        "sand was out, the number of knots was the speed. Ships and aircraft",
        "still give their speed in knots, though the string and the sand are",
        "gone. The piece of wood was called the log. What it told them went into",
        "the log book, beside the weather and the quarrels. So when you log in to",
        "a computer, you are writing your name in the diary of a ship.",
      ],
    },
    {
      kind: "checklist",
      label: "What this stage was about",
      note: "Answer from the last run, not from your best day.\n• I can type THE, AND or -ING without knowing which fingers did it.\n• My eyes were ahead of my hands for most of the text.\n• At the ends of the lines I went on without a pause.\n• After a mistake I mended it and took up the same pace again.\n• My shoulders are where they were when I started.\n• I didn't look down, except perhaps for a quotation mark.\n\nTwo noes are normal. Write them down: the next stage is about your own weak spots, and you've just found the first. If looking down is one of them, deal with it before anything else. A cloth over the hands for a week works, and costs nothing.",
    },
  ],
};
