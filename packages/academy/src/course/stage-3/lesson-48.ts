import type { WrittenLesson } from "../course-types";

export const lesson48: WrittenLesson = {
  title: "A hundred words, half the page",
  kind: "words",
  skills: ["home_row"],
  passWpm: 45,
  screens: [
    {
      kind: "warmup",
      label: "Talk without content",
      note: "You've met the ten words that make up a quarter of all English text. A hundred make up half. They should cost you nothing: no spelling and no thinking. What you save on them is there for the other half.",
      body: [
        "What have you got to do with it?",
        "I would if I could, but I have no time.",
        "It is what it is, and that was that.",
      ],
    },
    {
      kind: "words",
      label: "The hundred, in company",
      note: "Runs of the most common words, arranged so that they almost mean something. Read each line as you would hear it across a room, and let the fingers mumble along.",
      body: [
        "now and then one of them would come back",
        "if not you then who and if not now when",
        "as good as any other and better than most",
        "after all these years we still want to know",
        "he said she said and then they all said it",
        "up and down and in and out and back again",
        "the first to go and the last to know",
        "give and take and a way with people",
      ],
    },
    {
      kind: "burst",
      label: "Twelve short dashes",
      note: "Type a line in one go, faster than is quite safe; stop before Enter, drop your shoulders, then the next. Afterwards take Repeat and run the list again with no stops, clean. That run is the one to pass.",
      body: [
        "that was the way",
        "this is for you",
        "they will be there",
        "what do you think",
        "we have to go now",
        "she said it first",
        "if I were you",
        "from time to time",
        "all of us know",
        "how about some work",
        "look at the other one",
        "come back with me",
      ],
    },
    {
      kind: "timed",
      label: "Only common words",
      note: "This whole text is made of the hundred most common words and their forms. Nothing in it deserves a second look, so don't give it one: keep your eyes moving to the right.",
      body: [
        "There is no time, people say. But there is. It comes in, one day after the",
        "other, and no one can take it from you or give it back. What you can do is",
        "look at how you use it. I know what you will say: not now, after work. But",
        "after work there is other work, and then it is two years on, and you",
        "think, what did I want to do with my day? So go out and see some people.",
        "Make the first one a good one. The work will be there when you get back.",
      ],
    },
  ],
};
