import type { WrittenLesson } from "../course-types";

export const lesson54: WrittenLesson = {
  title: "Look one word ahead",
  kind: "span",
  skills: ["home_row"],
  passWpm: 57,
  screens: [
    {
      kind: "warmup",
      label: "Blue soup",
      note: "In lesson 37 your eyes went a few letters ahead. At this speed a few letters last half a second, so now the eyes belong on the next word. Any closer and you stop at every space; much further and you lose your place.",
      body: [
        "Whoever reads the second half of the sentence first",
        "will not be surprised when the soup turns out to be blue.",
        "Everybody else should put down the spoon.",
      ],
    },
    {
      kind: "prose",
      label: "Sentences that change their minds",
      note: "Each of these leads you one way and turns. If your eyes are a word ahead, the turn costs nothing. If you have to stop and look back, you were reading with your fingers.",
      body: [
        "My uncle left the army and his left boot in Gibraltar.",
        "The judge asked for silence and a cheese sandwich.",
        "While Anna dressed the baby slept on the hall carpet.",
        "She broke the record, the needle and finally the gramophone.",
        "The old train the young, and the young train at night.",
        "He waved to his wife, who was, he now saw, a scarecrow.",
        "We fed her dog biscuits, and the dog watched us do it.",
        "The captain went down with his ship and a heavy cold.",
      ],
    },
    {
      kind: "burst",
      label: "Read, look away, type",
      note: "Read a whole line, then look at the wall and type it. The line stays in your head longer than you expect. So your eyes can leave early. Tried it? Then pass the list in the usual way.",
      body: [
        "the cat owns the good chair",
        "rain stopped play at four",
        "he sold his boat to a nun",
        "keep the receipt, not the lamp",
        "two spoons and no soup",
        "her hat arrived before she did",
        "the moon is closer tonight",
        "never wake a sleeping cook",
        "someone has polished the goat",
        "the piano will not fit",
      ],
    },
    {
      kind: "timed",
      label: "From the train window",
      note: "The text tells you where to put your eyes. Try it as you go: rest them a word beyond the caret, and leave the hands to finish what you've already read.",
      body: [
        "Sit by the window of a train and look straight down at the gravel. It",
        "is a blur, and after a minute you feel ill. Now lift your eyes to the",
        "fence: the posts go past one by one, too fast to count. Look further,",
        "at the farm beyond the fields, and you have time to see that the",
        "washing is out and that somebody has left the gate open. Nothing has",
        "slowed down except your eyes. Drivers learn the same lesson in their",
        "first week, when they stare at the road just in front of the wheels",
        "and wander from side to side. Look well ahead, says the instructor,",
        "and the car, to everybody's surprise, goes straight.",
      ],
    },
  ],
};
