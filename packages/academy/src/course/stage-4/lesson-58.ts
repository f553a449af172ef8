import type { WrittenLesson } from "../course-types";

export const lesson58: WrittenLesson = {
  title: "Mend one key",
  kind: "remediate",
  skills: ["home_row"],
  passWpm: 65,
  screens: [
    {
      kind: "warmup",
      label: "A patient piano tuner",
      note: "Pick one key, the worst on your paper, and leave the others alone for a week. Two repairs at once and you won't know which of them worked. The tuner in these lines has the right idea.",
      body: [
        "The piano tuner strikes one note, and listens, and strikes it again.",
        "He doesn't mind that the other keys are waiting.",
        "By the time he leaves, that note is the best in the house.",
      ],
    },
    {
      kind: "prose",
      label: "What kind of weak?",
      note: 'Ask first in which way the key is weak.\n\nSlow but right: the finger isn\'t sure of the way. Go from its home key to the key and back, twenty times, eyes shut.\n\nQuick but wrong: watch the run under Replays and see which key lights up instead. If it was the key next door, your hand had drifted, and the cure is to find F and J again. If it was the same finger of the other hand, E for I or D for K, the two are mixed up in your head. Type words that have both: "side", "desk", "kind".\n\nThen find five words with your key at the front, in the middle and at the end. Type them under Custom before each day\'s practice. No change after a week? You\'ve treated the wrong cause, so look again.',
    },
    {
      kind: "isolate",
      label: "The usual suspects",
      note: "One line for each letter that gets into trouble most. When you've passed, copy the line of your own key and type that one alone, every day this week. A few minutes are enough.",
      body: [
        "Bob's baby rabbit nibbled a big blue cabbage.",
        "Cecil can catch a cricket ball in a copper colander.",
        "Jack and Jill just enjoy objecting to the judge.",
        "Kate kept a black duck in the back of the kiosk.",
        "Pip the puppy popped up under a pile of paper plates.",
        "The queen asked a quiet question about squash.",
        "Eve drove seven lively vans over five rivers.",
        "We saw two owls in the window of a widow in Warwick.",
        "Max mixed six extra boxes of wax for the taxi.",
        "Why did my boys try yellow jelly on your birthday?",
        "Lizzie the zebra dozed in a hazy maze.",
      ],
    },
  ],
};
