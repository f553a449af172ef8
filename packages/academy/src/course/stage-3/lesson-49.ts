import type { WrittenLesson } from "../course-types";

export const lesson49: WrittenLesson = {
  title: "See the word, skip the spelling",
  kind: "words",
  skills: ["home_row"],
  passWpm: 47,
  screens: [
    {
      kind: "warmup",
      label: "Before the shop opens",
      note: "You don't read PEOPLE letter by letter, and you needn't type it that way. Look at a word once, know it, and let your eyes go on while the fingers do what they have done before. Going back for a second look is the habit to drop.",
      body: [
        "The market opens early, but the bread is always earlier.",
        "People bring their own baskets and their own opinions.",
        "Somebody's little brother usually falls asleep under a table.",
      ],
    },
    {
      kind: "words",
      label: "Familiar faces",
      note: "The next few hundred common words, one small scene to a line and no punctuation. Give each word one glance. When you catch yourself checking a spelling, that word goes on your list for later.",
      body: [
        "children running through an empty building",
        "another letter without a single question",
        "mother always thought the river was higher",
        "everyone knows someone who knows the answer",
        "several people followed the wrong family home",
        "dinner together before the second half",
        "perhaps the music sounded better outside",
        "nothing happened until the following summer",
      ],
    },
    {
      kind: "burst",
      label: "Five words and a breath",
      note: "Each line is five ordinary words. Take them at a run: one glance a word, no going back, and what you fumble stays fumbled. Then take Repeat and do it again, clean enough to pass.",
      body: [
        "never trust a quiet kitchen",
        "bring water for the horses",
        "Sunday morning smells of toast",
        "my sister paints old chairs",
        "leave the window open tonight",
        "cold hands make slow work",
        "ask the woman in yellow",
        "both boats came home late",
        "who ate the green ones",
        "the doctor sang all evening",
      ],
    },
    {
      kind: "timed",
      label: "The bus to the sea",
      note: "Dialogue changes direction at every line, so the next speaker is worth a glance before this one has finished. The quotation marks need Shift: the hand that isn't striking holds it.",
      body: [
        '"Is this the bus to the sea?"',
        '"On Sundays it is."',
        '"What is it today?"',
        '"Thursday. Today it goes to the hospital and back."',
        '"My brother has never seen the sea."',
        '"How old is your brother?"',
        '"Seventy-four. He\'s the one with the bucket."',
        "The driver looked in his mirror for a moment.",
        '"Sit down, both of you," he said. "After the hospital',
        "I have an hour for lunch, and I'm not very hungry.\"",
      ],
    },
  ],
};
