import type { WrittenLesson } from "../course-types";

export const lesson20: WrittenLesson = {
  title: "Twenty words a minute without looking",
  kind: "assessment",
  skills: ["home_row"],
  passWpm: 20,
  screens: [
    {
      kind: "warmup",
      label: "Loosen up",
      note: "Nothing new today. Sit as you always sit, find the ridges, and type this as if nobody were counting.",
      body: [
        "there is no rush. the kettle is on.",
        "the cat has taken the good chair, so we will use the other one.",
      ],
    },
    {
      kind: "prose",
      label: "Small true things",
      note: "A rehearsal at the length of a short letter. Find the pace at which you could go on for an hour; that's the one to take into the next screen.",
      body: [
        "sharks are older than trees.",
        "they had the sea for ages before anybody could offer them shade.",
        "a fluffy white cloud can weigh as much as a herd of elephants.",
        "it stays up because its drops are tiny and the air below is rising.",
        "a group of flamingos is called a flamboyance.",
        "somebody at the dictionary was having a good day.",
      ],
    },
    {
      kind: "timed",
      label: "Twenty lessons ago",
      note: "This one decides the lesson: twenty words a minute, with ninety-five strokes in a hundred right. Take back what you notice at once and let the rest go. If it doesn't work out today, try again tomorrow, rested.",
      body: [
        "twenty lessons ago you had two keys, f and j, with a ridge on each.",
        "x and z were only a rumour.",
        "on some days your fingers were quick, and on others they got lost.",
        "it is hard to see a skill grow. it is the same with a child.",
        "nothing seems to change, and then the trousers are too short.",
        "so go back to the first lesson tomorrow and type it once more.",
        "those two keys used to take every bit of attention you had.",
        "now you can type them and think about lunch.",
      ],
    },
    {
      kind: "checklist",
      label: "What your hands do when nobody watches",
      note: "Type a few lines of anything, then answer.\n• Do your eyes drop to the keys? For which letter? That one opens your next session.\n• After Enter or Backspace, do your index fingers find the ridges by themselves?\n• Does the left hand take B, and the right hand Y?\n• Are your shoulders as low as when you sat down?\n\nWhere the answer is no, repeat that key's lesson before you go on. And start writing your short messages this way. Your old way will be faster for a few weeks yet, and that's how people slide back into it.",
    },
  ],
};
